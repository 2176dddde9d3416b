namespace Tavo.Platform;

/// <summary>Lines of points in a plane, for profiles, walls and slabs. On the ground they count x and z.</summary>
public static class Outlines
{
    /// <summary>Rounds each corner, beginning <paramref name="radius"/> before it.</summary>
    public static Vector2[] Softened(IReadOnlyList<Vector2> points, float radius, bool closed = false, int steps = 5)
    {
        List<Vector2> soft = [];
        for (int i = 0; i < points.Count; i++)
        {
            var corner = points[i];
            if (radius <= 0 || !closed && (i == 0 || i == points.Count - 1))
            {
                soft.Add(corner);
                continue;
            }
            var (from, to) = (Towards(points[(i + points.Count - 1) % points.Count]), Towards(points[(i + 1) % points.Count]));
            for (float step = 0; step <= steps; step++)
                soft.Add(Vector2.Lerp(Vector2.Lerp(from, corner, step / steps), Vector2.Lerp(corner, to, step / steps), step / steps));

            Vector2 Towards(Vector2 next) => Vector2.Lerp(corner, next, Math.Min(.49f, radius / Vector2.Distance(corner, next)));
        }
        return [.. soft];
    }

    /// <summary>A smooth curve through the points.</summary>
    public static Vector2[] Spline(IEnumerable<Vector2> points, int steps = 12) =>
        [.. new Route3([.. points.Select(point => point.AtHeight(0))], smooth: true, steps).Points.Select(Maths3.OnGround)];

    public static Vector2[] Arc(Vector2 centre, float radius, float from, float to, int steps) =>
        [.. Enumerable.Range(0, steps + 1).Select(step => centre + radius * Way(float.Lerp(from, to, step / (float)steps)))];

    /// <summary>A rectangle with round corners, round the origin.</summary>
    public static Vector2[] Oblong(float width, float depth, float radius, int steps = 8)
    {
        var inner = new Vector2(width / 2 - radius, depth / 2 - radius);
        Vector2[] corners = [new(1, 1), new(-1, 1), new(-1, -1), new(1, -1)];
        return [.. corners.SelectMany((corner, i) => Arc(corner * inner, radius, 90 * i, 90 * (i + 1), steps))];
    }

    /// <summary>The house flower, with notches <paramref name="depth"/> of the radius deep.</summary>
    public static Vector2[] Scallop(float radius, int petals, float depth = .12f, int steps = 8) =>
    [
        .. Enumerable.Range(0, petals * steps).Select(i =>
            Way(360f * i / (petals * steps)) * radius * (1 - depth + depth * MathF.Abs(float.SinPi(i / (float)steps)))),
    ];

    /// <summary>Twice the area; positive when the outline runs anticlockwise.</summary>
    internal static float Winding(IReadOnlyList<Vector2> outline) =>
        outline.Select((point, i) => Vector2.Cross(point, outline[(i + 1) % outline.Count])).Sum();

    /// <summary>At each point the way to the right of the line, lengthened in bends so that a wall keeps its width.</summary>
    internal static Vector2[] Sideways(IReadOnlyList<Vector2> line, bool closed)
    {
        var ways = new Vector2[line.Count];
        for (int i = 0; i < line.Count; i++)
        {
            var arriving = closed || i > 0 ? Along(i + line.Count - 1) : Along(0);
            var leaving = closed || i < line.Count - 1 ? Along(i) : arriving;
            var middle = Unit(arriving + leaving);
            ways[i] = new Vector2(middle.Y, -middle.X) / Math.Max(.5f, Vector2.Dot(middle, arriving));
        }
        return ways;

        Vector2 Along(int from) => Unit(line[(from + 1) % line.Count] - line[from % line.Count]);
    }

    static Vector2 Unit(Vector2 vector) => vector.AtHeight(0).Normalised().OnGround();

    static Vector2 Way(float degrees) => new(float.CosPi(degrees / 180), float.SinPi(degrees / 180));
}
