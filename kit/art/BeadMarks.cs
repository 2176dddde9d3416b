namespace Tavo.Kit;

/// <summary>What lies round a bead on a board of points and lines. The sizes suit a bead 75 across.</summary>
public static class BeadMarks
{
    public const float BeadSize = 75;

    /// <summary>The height of the box in which a rod has its usual thickness.</summary>
    public const float RodBox = 40;

    public static readonly Sprite Shadow = Sprite.Drawn(new Vector2(72, 56), painter =>
        painter.Ellipse(36, 28, 36, 28, Colour.Hex(0x5A3818, .35f)));

    /// <summary>Under a bead that may move.</summary>
    public static readonly Sprite MayMove = Sprite.Drawn(new Vector2(90), painter =>
    {
        painter.Circle(45, 45, 45, Gold.Deep);
        painter.Circle(45, 45, 43, Brush.Vertical(Gold.Glow, Gold.Light, Gold.Base));
    });

    /// <summary>On a point to which the chosen bead can step.</summary>
    public static readonly Sprite Target = Sprite.Drawn(new Vector2(60), painter =>
    {
        painter.Circle(30, 33, 27, Gold.Deep);
        painter.Fill(Shape.Circle(30, 30, 25), Brush.Vertical(Ramp.Cream.Light, Gold.Glow), Gold.Deep, 3.5f);
        painter.Ring(30, 30, 18, Gold.Base, 5);
    });

    static Ramp Gold => Ramp.Gold;

    /// <summary>A gold rod along the middle of a box, for the way from a bead to its target.</summary>
    public static void PaintRod(Painter painter, Rect box)
    {
        if (box.Width == 0)
            return;

        Vector2 from = new(box.X, box.Centre.Y), to = new(box.Right, box.Centre.Y);
        float thickness = box.Height / RodBox;
        painter.Line(from, to, Gold.Deep, 19 * thickness);
        painter.Line(from, to, Gold.Base, 12 * thickness);
        painter.Line(from, to, Gold.Light, 5 * thickness);
    }

    /// <summary>Stretches a node that paints a rod between two positions in its parent.</summary>
    public static void LayRod(Node rod, Vector2 from, Vector2 to, float height = RodBox)
    {
        var way = to - from;
        rod.Position = from + way / 2;
        rod.Size = new(way.Length(), height);
        rod.Rotation = way.Degrees();
    }
}
