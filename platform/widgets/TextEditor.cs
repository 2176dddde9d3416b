using System.Globalization;

namespace Tavo.Platform;

/// <summary>One line of text with a caret and a selection. It steps and cuts by whole characters, as a reader sees them.</summary>
sealed class TextEditor
{
    public string Text { get; private set; } = "";

    public int Caret { get; private set; }

    /// <summary>The end of the selection that stays while the caret moves.</summary>
    public int Anchor { get; private set; }

    /// <summary>The greatest length; 0 for none.</summary>
    public int Limit { get; set; }

    public int SelectionStart => Math.Min(Caret, Anchor);

    public int SelectionEnd => Math.Max(Caret, Anchor);

    public bool HasSelection => Caret != Anchor;

    public string Selection => Text[SelectionStart..SelectionEnd];

    /// <summary>Every place where the caret can stand.</summary>
    public int[] Stops => [.. StringInfo.ParseCombiningCharacters(Text), Text.Length];

    public void SetText(string text)
    {
        SelectAll();
        Insert(text);
    }

    /// <summary>Replaces the selection by as much of the text as the limit allows.</summary>
    public void Insert(string text)
    {
        text = string.Concat(text.ReplaceLineEndings(" ").Replace('\t', ' ').Where(letter => !char.IsControl(letter)));
        int room = Math.Max(0, Limit - Text.Length + Selection.Length);
        if (Limit > 0 && text.Length > room)
            text = text[..StringInfo.ParseCombiningCharacters(text).Last(start => start <= room)];

        int start = SelectionStart;
        Text = Text[..start] + text + Text[SelectionEnd..];
        MoveTo(start + text.Length);
    }

    /// <summary>Removes the selection, or else what lies one step back (-1) or ahead (1).</summary>
    public void Erase(int direction, bool byWord)
    {
        if (!HasSelection)
            Step(direction, byWord, select: true);
        Insert("");
    }

    public void MoveTo(int index, bool select = false)
    {
        Caret = index;
        if (!select)
            Anchor = index;
    }

    public void Step(int direction, bool byWord, bool select)
    {
        if (HasSelection && !select)
            MoveTo(direction < 0 ? SelectionStart : SelectionEnd);
        else if (direction < 0)
            MoveTo(Stops.LastOrDefault(stop => stop < Caret && (!byWord || StartsWord(stop))), select);
        else
            MoveTo(Stops.FirstOrDefault(stop => stop > Caret && (!byWord || EndsWord(stop)), Text.Length), select);
    }

    public void SelectAll() => (Anchor, Caret) = (0, Text.Length);

    public void SelectWord()
    {
        Anchor = Stops.LastOrDefault(stop => stop <= Caret && StartsWord(stop));
        Caret = Stops.FirstOrDefault(stop => stop > Anchor && EndsWord(stop), Text.Length);
    }

    bool StartsWord(int index) => !IsBlank(index) && IsBlank(index - 1);

    bool EndsWord(int index) => IsBlank(index) && !IsBlank(index - 1);

    bool IsBlank(int index) => index < 0 || index >= Text.Length || char.IsWhiteSpace(Text[index]);
}
