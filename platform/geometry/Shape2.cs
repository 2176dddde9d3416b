namespace Tavo.Platform;

/// <summary>Where a ray or a moving box first meets a shape. One that starts inside meets it at distance 0.</summary>
public readonly record struct Hit2(Shape2 Shape, float Distance, Vector2 Point, Vector2 Normal);

/// <summary>A solid figure in the plane, in whatever units its <see cref="Shapes2"/> counts.</summary>
public abstract class Shape2
{
    (float Degrees, float Sin, float Cos) turn = (0, 0, 1);

    /// <summary>The shape has this node's position and rotation within its parent, and is off while the node is hidden.</summary>
    public Node? Follows { get; init; }

    public Vector2 Position
    {
        get => Follows?.Position ?? field;
        set;
    }

    /// <summary>Degrees, anticlockwise.</summary>
    public float Rotation
    {
        get => Follows?.Rotation ?? field;
        set;
    }

    public bool Enabled
    {
        get => field && Follows?.IsActiveInScene != false;
        set;
    } = true;

    /// <summary>From 0 to 31. Queries take a mask, in which this layer is <c>1 &lt;&lt; Layer</c>.</summary>
    public int Layer { get; set; }

    public string Tag { get; set; } = "";

    /// <summary>The game's own thing that the shape stands for.</summary>
    public object? Owner { get; set; }

    /// <summary>Hears from <see cref="Shapes2.Step"/> of each shape that it has begun to touch.</summary>
    public Action<Shape2>? Entered { get; set; }

    /// <summary>No part of the shape is further from its position.</summary>
    public abstract float Reach { get; }

    internal List<Shape2> Touched => field ??= [];

    public bool Contains(Vector2 point) => ContainsLocal(ToLocal(point));

    /// <param name="way">Of length 1.</param>
    public Hit2? Ray(Vector2 from, Vector2 way, float length = float.PositiveInfinity)
    {
        var start = ToLocal(from);
        if (ContainsLocal(start))
            return new Hit2(this, 0, from, -way);

        return EnterLocal(start, Turned(way, back: true)) is var (distance, normal) && distance <= length
            ? new Hit2(this, distance, from + way * distance, Turned(normal))
            : null;
    }

    public bool Touches(Shape2 other)
    {
        if (Vector2.Distance(Position, other.Position) > Reach + other.Reach)
            return false;

        return (this, other) switch
        {
            (Polygon2 one, Polygon2 two) => one.OutlineMeets(two) || one.Contains(two.Corner(0)),
            (Polygon2 polygon, Circle2 circle) => polygon.DistanceTo(circle.Position) <= circle.Radius,
            (Circle2, Polygon2) => other.Touches(this),
            _ => true,
        };
    }

    private protected abstract bool ContainsLocal(Vector2 point);

    /// <summary>For a ray that starts outside.</summary>
    private protected abstract (float Distance, Vector2 Normal)? EnterLocal(Vector2 from, Vector2 way);

    private protected Vector2 ToLocal(Vector2 point) => Turned(point - Position, back: true);

    private protected Vector2 Turned(Vector2 way, bool back = false)
    {
        float degrees = Rotation;
        if (degrees != turn.Degrees)
            turn = (degrees, float.SinPi(degrees / 180), float.CosPi(degrees / 180));

        float sin = back ? -turn.Sin : turn.Sin;
        return new(way.X * turn.Cos - way.Y * sin, way.X * sin + way.Y * turn.Cos);
    }

    internal static float Cross(Vector2 one, Vector2 two) => one.X * two.Y - one.Y * two.X;
}
