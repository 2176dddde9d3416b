using static Connect4.C4Layout;

namespace Connect4;

/// <summary>The pictures of the board. Those that take a layout are as large as the whole board.</summary>
static class C4Art
{
    public const float Corner = Cell * .3f;
    public const float Contour = 3.5f;

    const float Lip = 11;

    static readonly Ramp Enamel = Ramp.Blue;
    static readonly Colour Inside = Colour.Hex(0x0A2C5F), HoleShade = Colour.Hex(0x1A0A2C, .36f);

    /// <summary>The gold flower round a winning disc.</summary>
    public static Sprite WinMark { get; } = Sprite.Drawn(new Vector2(Cell * 1.2f), painter =>
    {
        painter.Translate(new Vector2(Cell * .6f));
        var ring = Shape.Flower(0, 0, Cell * .56f, petals: 12, depth: .1f).Without(Shape.Circle(0, 0, HoleRadius + 1));
        painter.Fill(ring, Brush.Vertical(Ramp.Gold.Glow, Ramp.Gold.Light, Ramp.Gold.Base), Ramp.Gold.Deep, 4);
    }, bleed: 4);

    /// <summary>The light behind a winning disc. It reaches far beyond its cell.</summary>
    public static Sprite WinGlow { get; } = Sprite.Drawn(new Vector2(Cell), painter =>
    {
        var centre = new Vector2(Cell / 2);
        painter.Glow(centre, Cell, Ramp.Gold.Light.WithAlpha(.9f), core: .38f);
        painter.Rays(centre, Cell, Ramp.Gold.Glow.WithAlpha(.8f), count: 10);
    }, bleed: Cell / 2);

    /// <summary>What shows through the empty holes.</summary>
    public static Sprite Back(C4Layout layout) =>
        Sprite.Drawn(layout, layout.Size, static (painter, layout) => painter.Fill(layout.Frame, Corner, Inside));

    /// <summary>The front with its holes.</summary>
    public static Sprite Face(C4Layout layout) => Sprite.Drawn(layout, layout.Size, PaintFace, bleed: 4);

    /// <summary>The band of light on one column, with its holes left out.</summary>
    public static Sprite ColumnLight(C4Layout layout) =>
        Sprite.Drawn(layout, new Vector2(Cell, layout.Frame.Height), static (painter, layout) =>
        {
            painter.Translate(-layout.Cells.X, 0);
            var band = new Rect(layout.Cells.X + 2, 4, Cell - 4, layout.Frame.Height - Lip - 8);
            painter.Fill(Shape.Rectangle(band, 18).Without(Holes(layout, HoleRadius + 1)), Enamel.Glow.WithAlpha(.42f));
        });

    static void PaintFace(Painter painter, C4Layout layout)
    {
        var frame = layout.Frame;
        var front = frame with { Height = frame.Height - Lip };
        var holes = Holes(layout, HoleRadius);
        painter.Fill(Shape.Rectangle(frame.Grown(Contour), Corner + Contour).Without(holes), Enamel.Deep);
        painter.Fill(Shape.Rectangle(frame, Corner).Without(holes), Enamel.Shade);
        painter.Fill(Shape.Rectangle(front, Corner).Without(holes), Brush.Vertical(Enamel.Light, Enamel.Base));
        painter.RimLight(front, Corner, Enamel.Glow.WithAlpha(.85f));
        painter.Highlight(frame.X + 21, frame.Y + 12, length: 16, thickness: 7.6f);

        // The board is thick: each hole has a shadow at its top and a lit edge at its foot.
        var hole = Shape.Circle(0, 0, HoleRadius);
        var shadow = hole.Without(hole.Moved(0, HoleRadius * .17f));
        var litEdge = hole.Without(hole.Moved(0, -HoleRadius * .12f));
        foreach (var cell in layout.AllCells())
        {
            using var inCell = painter.At(layout.CentreOf(cell));
            painter.Fill(shadow, HoleShade);
            painter.Fill(litEdge, Brush.Vertical(Enamel.Base, Enamel.Glow));
            painter.Stroke(hole, Enamel.Deep, 2.6f);
        }
    }

    static Shape Holes(C4Layout layout, float radius) => layout.AllCells()
        .Select(layout.CentreOf)
        .Select(centre => Shape.Circle(centre.X, centre.Y, radius))
        .Aggregate((holes, hole) => holes.Union(hole));
}
