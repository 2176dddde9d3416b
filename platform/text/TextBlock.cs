using System.Globalization;

namespace Tavo.Platform;

/// <summary>
/// Text laid out once, in a box from (0, 0) to <see cref="Size"/>. Every line has its capitals in its middle,
/// so centring the box centres the text as the eye expects.
/// </summary>
public sealed partial class TextBlock
{
    const float SmallestShare = .6f;
    const float Tolerance = .01f;

    readonly ShapedText shaped;
    readonly List<Line> lines = [];
    readonly float[] lefts;

    /// <param name="width">Lines wrap at this width.</param>
    /// <param name="rich">Reads the tags b, size and color. Never for what a player typed.</param>
    public TextBlock(
        string text, TextStyle style, float width = float.PositiveInfinity, TextAlign align = TextAlign.Left, bool rich = false)
        : this(Runs(text, style, rich), style, width, align)
    {
    }

    TextBlock(List<TextRun> runs, TextStyle style, float width, TextAlign align)
    {
        Style = style;
        shaped = new ShapedText(runs, style.Spacing);
        lefts = new float[Text.Length];
        BreakLines(width);
        Size = new Vector2(lines.Max(line => line.Width), lines[^1].Top + lines[^1].Height);
        for (int i = 0; i < lines.Count; i++)
        {
            lines[i] = lines[i] with { Left = (Size.X - lines[i].Width) * Share(align) };
            PlaceCharacters(lines[i]);
        }
    }

    /// <summary>What is shown: without tags, and shortened if it had to be.</summary>
    public string Text => shaped.Text;

    public TextStyle Style { get; }

    public Vector2 Size { get; }

    public float Width => Size.X;

    public float Height => Size.Y;

    public int LineCount => lines.Count;

    /// <summary>
    /// Text that stays inside a box: made smaller, down to <paramref name="smallest"/> of its size,
    /// and if that is not enough, cut short with an ellipsis. One line always has room in height.
    /// </summary>
    public static TextBlock Fit(
        string text, TextStyle style, Vector2 box, TextAlign align = TextAlign.Centre,
        bool wrap = false, bool rich = false, float smallest = SmallestShare)
    {
        var runs = Runs(text, style, rich);
        float share = 1;
        var block = Lay(runs);
        while ((!Fits(block) || block.splitsWord) && share > smallest)
        {
            share = Math.Max(smallest, share * (block.Width > box.X + Tolerance ? box.X / block.Width - .001f : .95f));
            block = Lay(runs);
        }
        if (Fits(block))
            return block;

        var cuts = Array.FindAll(StringInfo.ParseCombiningCharacters(block.Text), block.shaped.BeginsSign);
        var (fitting, tooLong) = (0, cuts.Length);
        while (tooLong - fitting > 1)
        {
            int middle = (fitting + tooLong) / 2;
            (fitting, tooLong) = Fits(Lay(Shortened(runs, cuts[middle]))) ? (middle, tooLong) : (fitting, middle);
        }
        return Lay(Shortened(runs, cuts.ElementAtOrDefault(fitting)));

        TextBlock Lay(List<TextRun> parts) => new(
            parts.ConvertAll(run => run with { Size = run.Size * share }),
            style with { Size = style.Size * share },
            wrap ? box.X : float.PositiveInfinity,
            align);

        // The air above the first line and below the last may reach out of the box.
        bool Fits(TextBlock candidate) => candidate.Width <= box.X + Tolerance
            && (candidate.LineCount == 1 || candidate.Height - (style.LineHeight - 1) * candidate.Style.Size <= box.Y + Tolerance);
    }

    /// <summary>The width of one plain line.</summary>
    public static float Measure(string text, TextStyle style) =>
        Painter.BlockOf(text, style, float.PositiveInfinity, TextAlign.Left).Width;

    /// <summary>Where a caret before the character at <paramref name="index"/> stands: its x, and the middle of its line.</summary>
    public Vector2 Caret(int index)
    {
        index = Math.Clamp(index, 0, Text.Length);
        int row = lines.Count - 1;
        while (lines[row].Start > index)
            row--;

        var line = lines[row];
        float x = index < line.End ? Edge(index, leading: true)
            : line.End > line.Start ? Edge(line.End - 1, leading: false)
            : line.Left;
        return new Vector2(x, line.Top + line.Height / 2);
    }

    public float CaretX(int index) => Caret(index).X;

    /// <summary>The caret position nearest to a point; never inside a sign made of several characters.</summary>
    public int IndexAt(float x, float y = 0)
    {
        var line = lines[Math.Max(0, lines.FindLastIndex(line => line.Top <= y))];
        int nearest = line.End;
        for (int i = line.Start; i < line.End; i += StringInfo.GetNextTextElementLength(Text, i))
        {
            if (shaped.BeginsSign(i) && Math.Abs(CaretX(i) - x) < Math.Abs(CaretX(nearest) - x))
                nearest = i;
        }
        return nearest;
    }

    /// <summary>
    /// Each visible letter as a block of its own, with the place of its middle: for arches and letters that move.
    /// In scripts whose letters join, a word stays in one piece.
    /// </summary>
    public IReadOnlyList<(TextBlock Letter, Vector2 Centre)> Letters()
    {
        var letters = new List<(TextBlock, Vector2)>();
        for (int i = 0, length; i < Text.Length; i += length)
        {
            length = StringInfo.GetNextTextElementLength(Text, i);
            if (char.IsWhiteSpace(Text[i]))
                continue;
            while (i + length < Text.Length && ShapedText.Joins(Text[i]) && ShapedText.Joins(Text[i + length]))
                length += StringInfo.GetNextTextElementLength(Text, i + length);

            var letter = new TextBlock(Text.Substring(i, length), Style);
            letters.Add((letter, new Vector2(lefts[i..(i + length)].Min() + letter.Width / 2, Caret(i).Y)));
        }
        return letters;
    }

    internal static float Share(TextAlign align) => (int)align / 2f;

    static List<TextRun> Runs(string text, TextStyle style, bool rich)
    {
        var whole = new TextRun(text, style.Size, style.Weight, null);
        return rich ? RichText.Parse(text, whole) : [whole];
    }

    static List<TextRun> Shortened(List<TextRun> runs, int length)
    {
        var kept = new List<TextRun>();
        foreach (var run in runs)
        {
            if (run.Text.Length >= length)
                return [.. kept, run with { Text = run.Text[..length].TrimEnd() + "…" }];
            kept.Add(run);
            length -= run.Text.Length;
        }
        return kept;
    }

    float Edge(int index, bool leading) =>
        lefts[index] + (leading == ShapedText.IsRightToLeft(Text[index]) ? shaped.Advances[index] : 0);
}
