/*
 * Breaks the shaped text into lines and gives each character its left edge. BreakLines stacks
 * lines from the top through AddLine. Only then does the constructor know the block's width, so it
 * sets each line's Left afterwards and calls PlaceCharacters, which fills lefts for drawing and
 * carets.
 */
namespace Tavo.Platform;

public sealed partial class TextBlock
{
    const float NoticedWidth = 5;           // times the size of the text

    /// <summary>
    /// Set when a word was wider than a line; Fit then tries a smaller size.
    /// </summary>
    bool splitsWord;

    /// <summary>For each line long enough to catch the eye, how far down an edge goes through the middle of its small letters.</summary>
    internal IEnumerable<float> Cuts => lines
        .Where(line => line.Width > NoticedWidth * Style.Size)
        .Select(line => line.Baseline - TextStyle.SmallLettersMiddle * line.FontSize);

    void BreakLines(float width)
    {
        int start = 0;
        int afterBlank = 0;
        float used = 0;
        for (int i = 0; i < Text.Length; i++)
        {
            if (Text[i] == '\n')
            {
                AddLine(start, i);
                (start, used) = (i + 1, 0);
                continue;
            }
            // Blanks may hang over the edge, characters without width stay with the one before,
            // and a line keeps at least one character. It loops because the part carried over may
            // itself be too wide. With width 10 and letters of 3, "ab cdef" becomes "ab", "cde"
            // and "f".
            while (Text[i] != ' ' && shaped.Advances[i] > 0 && i > start && used + shaped.Advances[i] > width + Tolerance)
            {
                int next = afterBlank > start ? afterBlank : i;
                splitsWord |= afterBlank <= start;
                AddLine(start, start + Text.AsSpan(start..next).TrimEnd(' ').Length);
                (start, used) = (next, shaped.Width(next, i));
            }
            used += shaped.Advances[i];
            if (Text[i] == ' ')
                afterBlank = i + 1;
        }
        // Runs for empty text too, so there is at least one line, which the constructor relies on.
        AddLine(start, Text.Length);
    }

    void AddLine(int start, int end)
    {
        float size = end > start ? shaped.Sizes[start..end].Max() : Style.Size;
        float top = lines.Count > 0 ? lines[^1].Top + lines[^1].Height : 0;
        lines.Add(new Line(start, end, 0, top, shaped.Width(start, end), size * Style.LineHeight, size));
    }

    /// <summary>Sets characters from left to right, and each stretch of a right-to-left script the other way round.</summary>
    void PlaceCharacters(Line line)
    {
        float x = line.Left;
        for (int start = line.Start, end; start < line.End; start = end)
        {
            end = EndOfStretch(start, line.End);
            // Other characters form stretches of one, so only right-to-left text is reversed:
            // after an "a", two Hebrew letters of width 10 stand at 20 and 10 from the start of
            // the "a".
            for (int i = end - 1; i >= start; i--)
            {
                lefts[i] = x;
                x += shaped.Advances[i];
            }
        }
    }

    int EndOfStretch(int start, int limit)
    {
        int end = start + 1;
        if (!ShapedText.IsRightToLeft(Text[start]))
            return end;

        // Blanks and punctuation join the stretch only if another right-to-left letter follows;
        // trailing ones are left out. Digits and other letters end it.
        for (int i = end; i < limit; i++)
        {
            if (ShapedText.IsRightToLeft(Text[i]))
                end = i + 1;
            else if (char.IsLetterOrDigit(Text[i]))
                break;
        }
        return end;
    }

    readonly record struct Line(int Start, int End, float Left, float Top, float Width, float Height, float FontSize)
    {
        /// <summary>
        /// Puts the middle of the capitals at the middle of the line: at size 20 and height 27,
        /// 13.5 + 7.14 = 20.64 below the top.
        /// </summary>
        public float Baseline => Top + Height / 2 + TextStyle.CapitalsMiddle * FontSize;
    }
}
