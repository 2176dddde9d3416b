/*
 * Turns tagged text into runs of one look each. Parse scans the characters, and Apply decides
 * whether what stands between angle brackets is a tag. A stack holds the look from before each
 * open tag, so that closing the tag restores it whole.
 */
using System.Globalization;
using System.Text;

namespace Tavo.Platform;

/// <summary>A stretch of text with one look. Without a colour it takes the style's fill.</summary>
readonly record struct TextRun(string Text, float Size, FontWeight Weight, Colour? Colour);

/// <summary>Reads the tags b, size=25 and color=#rrggbb or #rrggbbaa. Any other tag stays text.</summary>
static class RichText
{
    public static List<TextRun> Parse(string text, TextRun look)
    {
        var runs = new List<TextRun>();
        var open = new Stack<(string Name, TextRun Before)>();
        var pending = new StringBuilder();
        for (int i = 0; i < text.Length; i++)
        {
            int end = text[i] == '<' ? text.IndexOf('>', i) : -1;
            if (end < 0 || Apply(text[(i + 1)..end], look, open) is not { } next)
            {
                // Only this character becomes text, not the whole failed tag, so a valid tag that
                // begins further inside is still found.
                pending.Append(text[i]);
                continue;
            }
            runs.Add(look with { Text = pending.ToString() });
            pending.Clear();
            (look, i) = (next, end);
        }
        // Added even when empty, so there is at least one run, also for empty text.
        runs.Add(look with { Text = pending.ToString() });
        return runs;
    }

    static TextRun? Apply(string tag, TextRun look, Stack<(string Name, TextRun Before)> open)
    {
        // Only the innermost tag can be closed; a closing tag out of order matches nothing below
        // and stays text.
        if (open.TryPeek(out var innermost) && tag == "/" + innermost.Name)
            return open.Pop().Before;

        var parts = tag.Split('=', 2);
        TextRun? next = parts switch
        {
            ["b"] => look with { Weight = look.Weight < FontWeight.Bold ? FontWeight.Bold : FontWeight.ExtraBold },
            ["size", var value] when float.TryParse(value, CultureInfo.InvariantCulture, out float size) && size is > 0 and < 1000 =>
                look with { Size = size },
            ["color", var value] when Colour.Parse(value.Trim('"')) is { } colour => look with { Colour = colour },
            _ => null,
        };
        if (next != null)
            open.Push((parts[0], look));
        return next;
    }
}
