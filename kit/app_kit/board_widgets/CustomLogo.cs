/// <summary>A title of several lines, each in its own size, over its shadow.</summary>
public sealed class CustomLogo : Node
{
    public readonly Label ActualText = new("", TextStyle.Outlined(64, Ramp.Red)) { Rich = true };
    public readonly Label ActualTextShadow = new("", TextStyle.Outlined(64, Palette.Shadow) with { Colour = Palette.Shadow })
    {
        Rich = true,
        Opacity = .35f,
        Place = Place.Centre.Down(6),
    };

    public FontWeight TextFont = FontWeight.ExtraBold;
    public string FirstLine = "";
    public List<string> OtherLines = [];
    public bool ShowShadow;
    public int LineSize = 64;

    /// <summary>By the index of the line; a missing size, or 0, is <see cref="LineSize"/>.</summary>
    public List<int> OtherLineSize = [];

    public float LineSpacing = 1.1f;

    public CustomLogo() => Children = [ActualTextShadow, ActualText];

    /// <summary>
    /// The fields are plain, so a change made after the start shows only once this is called again.
    /// </summary>
    public void ApplyChanges()
    {
        if (OtherLineSize.Count > OtherLines.Count)
            OtherLineSize.RemoveAt(OtherLineSize.Count - 1);

        // The copy replaces weight, size and spacing alone: each label keeps its own colours,
        // while text and shadow stay equal in measure.
        foreach (var label in new[] { ActualText, ActualTextShadow })
            label.Style = label.Style with { Weight = TextFont, Size = LineSize, LineHeight = LineSpacing };

        ActualText.Text = FirstLine + string.Concat(OtherLines.Select(Marked));
        ActualTextShadow.Text = ShowShadow ? ActualText.Text : "";
    }

    protected override void OnStarted() => ApplyChanges();

    /// <summary>
    /// An empty line adds nothing, not even a line break, yet it uses up its index: with the lines
    /// "" and "B" and the sizes 0 and 40, "B" is still set in 40.
    /// </summary>
    string Marked(string line, int index) =>
        string.IsNullOrEmpty(line) ? ""
        : OtherLineSize.ElementAtOrDefault(index) is > 0 and var size ? $"\n<size={size}>{line}</size>"
        : $"\n{line}";
}
