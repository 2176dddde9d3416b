namespace Tavo.Platform;

/// <summary>What a seat or the dealer says: one line in a capsule that is as wide as its words, round the node's middle.</summary>
public class Speech(string text = "") : Node, IWorded
{
    public string Text { get; set; } = text;

    public float TextSize { get; set; } = 25;

    /// <summary>For the one saying that counts.</summary>
    public bool Gold { get; set; }

    /// <summary>The point that it comes from, counted from the middle with y up; none for no tail.</summary>
    public Vector2? Tail { get; set; }

    bool IWorded.Reads(string text) => Text == text;

    protected override void Draw(Painter painter)
    {
        var style = TextStyle.OnCream(TextSize) with { Colour = Gold ? Palette.TextOnGold : Palette.TextOnCream };
        var size = new Vector2(MathF.Ceiling(MathF.Max(Size.X, TextBlock.Measure(Text, style) + 2 * TextSize)), TextSize * 2.1f);
        var beyond = Vector2.Abs(Tail ?? default) - size / 2;
        painter.Kept(Rect.Around(Size / 2, size), (Gold, Tail), 7 + MathF.Max(0, MathF.Max(beyond.X, beyond.Y)), PaintBody);
        painter.Text(Text, Size / 2, style);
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
