namespace Tavo.Platform;

/// <summary>A rectangle round its position.</summary>
public sealed class Box2 : Polygon2
{
    public Box2(Vector2 size) : base(new Vector2[4]) => Size = size;

    public Vector2 Size
    {
        get => corners[0] * 2;
        set
        {
            var half = Vector2.Abs(value) / 2;
            (corners[0], corners[1], corners[2], corners[3]) = (half, half with { X = -half.X }, -half, half with { Y = -half.Y });
            reach = half.Length();
        }
    }

    /// <summary>How far this box could move along <paramref name="way"/> (of length 1) before it touched a shape.</summary>
    public Hit2? Cast(Shape2 other, Vector2 way, float length)
    {
        if (Vector2.Distance(Position, other.Position) > Reach + other.Reach + length)
            return null;
        if (Touches(other))
            return new Hit2(other, 0, Position, -way);

        var hit = other is Polygon2 polygon ? CastAt(polygon, way) : CastAt((Circle2)other, way);
        return hit?.Distance <= length ? hit : null;
    }

    private protected override bool ContainsLocal(Vector2 point) =>
        MathF.Abs(point.X) <= corners[0].X && MathF.Abs(point.Y) <= corners[0].Y;

    private protected override (float, Vector2)? EnterLocal(Vector2 from, Vector2 way) => Entry(from, way, corners[0]);

    /// <summary>A ray is in the box from its later entry into, until its earlier exit from, the two bands that cross there.</summary>
    static (float Distance, Vector2 Normal)? Entry(Vector2 from, Vector2 way, Vector2 half)
    {
        var near = new Vector2(MathF.CopySign(half.X, way.X), MathF.CopySign(half.Y, way.Y));
        Vector2 entries = (-near - from) / way, exits = (near - from) / way;
        float entry = float.MaxNumber(entries.X, entries.Y), exit = float.MinNumber(exits.X, exits.Y);
        if (!(entry >= 0 && entry <= exit && float.IsFinite(entry)))
            return null;

        return (entry, entry == entries.X ? new(-MathF.Sign(way.X), 0) : new(0, -MathF.Sign(way.Y)));
    }

    /// <summary>Two outlines meet first with a corner of the one or of the other.</summary>
    Hit2? CastAt(Polygon2 polygon, Vector2 way)
    {
        Hit2? first = null;
        for (int index = 0; index < CornerCount; index++)
            first = polygon.Ray(Corner(index), way, first?.Distance ?? float.PositiveInfinity) ?? first;
        for (int index = 0; index < polygon.CornerCount; index++)
        {
            if (Ray(polygon.Corner(index), -way, first?.Distance ?? float.PositiveInfinity) is { } back)
                first = new Hit2(polygon, back.Distance, polygon.Corner(index), -back.Normal);
        }
        return first;
    }

    /// <summary>Seen from the box, the circle's middle runs into the box grown by the radius, with round corners.</summary>
    Hit2? CastAt(Circle2 circle, Vector2 way)
    {
        Vector2 from = ToLocal(circle.Position), back = Turned(-way, back: true), half = corners[0];
        float distance = MathF.Min(
            Entry(from, back, half + new Vector2(circle.Radius, 0))?.Distance ?? float.PositiveInfinity,
            Entry(from, back, half + new Vector2(0, circle.Radius))?.Distance ?? float.PositiveInfinity);
        foreach (var corner in corners)
            distance = MathF.Min(distance, Circle2.Entry(from - corner, back, circle.Radius) ?? float.PositiveInfinity);
        if (float.IsInfinity(distance))
            return null;

        var middle = from + back * distance;
        var normal = Turned(Vector2.Normalize(Vector2.Clamp(middle, -half, half) - middle));
        return new Hit2(circle, distance, circle.Position + normal * circle.Radius, normal);
    }
}
