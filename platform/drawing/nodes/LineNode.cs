namespace Tavo.Platform;

/// <summary>A line through points given in the node's own units, y up: aiming lines, routes, ropes.</summary>
public class LineNode(string? name = null) : Node(name)
{
    readonly List<Vector2> traced = [];
    Shape? shape;

    public List<Vector2> Points { get; init; } = [];

    public Brush Brush { get; set; } = Colour.White;

    public float Width { get; set; } = 4;

    /// <summary>Joins the last point to the first.</summary>
    public bool Closed
    {
        get;
        set => (field, shape) = (value, null);
    }

    /// <summary>The length of a dash; 0 draws a solid line, a tiny one dots.</summary>
    public float Dash { get; set; }

    public float Gap { get; set; }

    /// <summary>Moves the dashes towards the last point, by this share of a dash and its gap.</summary>
    public float DashShift { get; set; }

    protected override void Draw(Painter painter)
    {
        if (Points.Count < 2)
            return;
        if (shape == null || !Points.SequenceEqual(traced))
        {
            traced.Clear();
            traced.AddRange(Points);
            shape = Closed ? Shape.Polygon([.. Points]) : Shape.Polyline([.. Points]);
        }
        painter.Translate(PainterPoint(default));
        painter.Scale(1, -1);
        painter.Stroke(shape, Brush, Width, Dash, Gap, DashShift);
    }
}
