namespace Tavo.Platform;

/// <summary>What a seat or the dealer says, in a capsule that is as wide as its words, round the node's middle.</summary>
public class Speech(string text = "") : Node, IWorded
{
    const float LineStep = 1.25f;

    (string? Text, (string, string) Lines) broken;

    public string Text { get; set; } = text;

    public float TextSize { get; set; } = 25;

    /// <summary>For the one saying that counts.</summary>
    public bool Gold { get; set; }

    /// <summary>The point that it comes from, counted from the middle with y up; none for no tail.</summary>
    public Vector2? Tail { get; set; }

    /// <summary>Words that are wider than this take two lines.</summary>
    public float Widest { get; init; } = float.PositiveInfinity;

    /// <summary>Of the capsule, without its tail.</summary>
    public Vector2 BodySize
    {
        get
        {
            var (first, second) = Lines;
            float words = MathF.Max(TextBlock.Measure(first, Style), TextBlock.Measure(second, Style));
            return new(MathF.Ceiling(MathF.Max(Size.X, words + 2 * TextSize)), TextSize * (second == "" ? 2.1f : 2.1f + LineStep));
        }
    }

    TextStyle Style => TextStyle.OnCream(TextSize) with { Colour = Gold ? Palette.TextOnGold : Palette.TextOnCream };

    (string First, string Second) Lines => (broken.Text == Text ? broken : broken = (Text, Break(Text))).Lines;

    bool IWorded.Reads(string text) => Text == text;

    protected override void Draw(Painter painter)
    {
        var size = BodySize;
        var beyond = Vector2.Abs(Tail ?? default) - size / 2;
        painter.Kept(Rect.Around(Size / 2, size), (Gold, Tail), 7 + MathF.Max(0, MathF.Max(beyond.X, beyond.Y)), PaintBody);

        var (first, second) = Lines;
        var apart = new Vector2(0, second == "" ? 0 : TextSize * LineStep / 2);
        painter.Text(first, Size / 2 - apart, Style);
        painter.Text(second, Size / 2 + apart, Style);
    }

    /// <summary>At the blank that is nearest to the middle.</summary>
    (string, string) Break(string words)
    {
        if (TextBlock.Measure(words, Style) <= Widest || !words.Contains(' '))
            return (words, "");

        int blank = Enumerable.Range(0, words.Length).Where(at => words[at] == ' ').MinBy(at => Math.Abs(2 * at - words.Length));
        return (words[..blank].TrimEnd(), words[blank..].TrimStart());
    }

    static void PaintBody(Painter painter, Rect box, (bool Gold, Vector2? Tail) look)
    {
        var (top, bottom, contour) = look.Gold
            ? (Ramp.Gold.Light, Ramp.Gold.Base, Ramp.Gold.Deep)
            : (Surfaces.PaperTop, Ramp.Cream.Base, Surfaces.PaperContour);
        float radius = box.Height / 2;
        var body = Shape.Rectangle(box, radius);
        if (look.Tail is { } way)
            body = body.Union(TailTo(box.Centre + way with { Y = -way.Y }, box));

        painter.Fill(box.Moved(0, 6), radius, Surfaces.PaperShadow.WithAlpha(.35f));
        painter.Stroke(body, contour, 6);
        painter.Fill(body, Brush.Vertical(top, bottom).Over(box));
    }

    static Shape TailTo(Vector2 tip, Rect box)
    {
        var middle = box.Centre;
        if (tip.Y > box.Y && tip.Y < box.Bottom)
        {
            float side = tip.X < middle.X ? box.X + box.Height * .36f : box.Right - box.Height * .36f;
            return Shape.Polygon(new(side, middle.Y - 13), tip, new(side, middle.Y + 13));
        }

        float reach = MathF.Max(0, (box.Width - box.Height) / 2);
        float root = middle.X + Math.Clamp((tip.X - middle.X) * .6f, -reach, reach);
        float edge = tip.Y < middle.Y ? box.Y + 4 : box.Bottom - 4;
        return Shape.Polygon(new(root - 15, edge), tip, new(root + 15, edge));
    }
}
