namespace Tavo.Platform;

/// <summary>
/// The form of a solid. It is cut into triangles only when drawn, as finely as its size on the screen asks.
/// Forms given by numbers alone are shared; keep those made from points, since equal meshes are drawn in one call.
/// </summary>
public sealed partial class Mesh3
{
    static readonly RecentCache<object, Mesh3> shared = new(512);

    Mesh3(Func<MeshDetail, Triangles> cut) => Cut = cut;

    internal Func<MeshDetail, Triangles> Cut { get; }

    /// <summary>Set for a ball, which needs no triangles while it moves.</summary>
    internal float BallRadius { get; private init; }

    /// <summary>A square that the shader makes round.</summary>
    internal static Mesh3 BallSquare { get; } = new(_ => new Triangles().Skin([[new(-1, -1, 0), new(-1, 1, 0)], [new(1, -1, 0), new(1, 1, 0)]]));

    /// <summary>The cheapest of all forms, as long as its finish is plain.</summary>
    public static Mesh3 Ball(float radius) => shared.Get(("ball", radius), _ => new(Capsule(radius, 0).Cut) { BallRadius = radius });

    /// <summary>Upright; <paramref name="length"/> lies between the middles of its two round ends.</summary>
    public static Mesh3 Capsule(float radius, float length) => Shared(("capsule", radius, length), detail =>
    {
        int steps = (detail.Segments(radius) + 3) / 4;
        return Spin([.. Outlines.Arc(new(0, -length / 2), radius, -90, 0, steps), .. Outlines.Arc(new(0, length / 2), radius, 0, 90, steps)], detail);
    });

    /// <summary>A capsule that lies along x, so that a decal falls on its side.</summary>
    public static Mesh3 LyingCapsule(float radius, float length) => Shared(("lying capsule", radius, length), detail =>
    {
        var triangles = Capsule(radius, length).Cut(detail);
        for (int i = 0; i < triangles.Points.Count; i++)
            triangles.Points[i] = triangles.Points[i].Turned(Maths3.Euler(0, 0, 90));
        return triangles;
    });

    /// <summary>Upright round its middle; with another <paramref name="top"/> radius, a cone.</summary>
    public static Mesh3 Cylinder(float radius, float height, float bevel = .04f, float? top = null) =>
        Shared(("cylinder", radius, height, bevel, top),
            Lathe([new(0, -height / 2), new(radius, -height / 2), new(top ?? radius, height / 2), new(0, height / 2)], bevel).Cut);

    /// <summary>Lies flat.</summary>
    public static Mesh3 Ring(float radius, float tube) => Shared(("ring", radius, tube), detail =>
        Spin(Outlines.Arc(new(radius, 0), tube, 0, 360, detail.IsLean ? detail.Segments(tube / 3, least: 6) : 16), detail));

    /// <summary>A profile of radius and height, turned round the upright axis.</summary>
    /// <param name="sides">For a cut stone; none makes it round.</param>
    public static Mesh3 Lathe(IReadOnlyList<Vector2> profile, float rounding = 0, int? sides = null) =>
        new(detail => Spin(Outlines.Softened(profile, rounding, steps: detail.BevelSteps(rounding)), detail, sides));

    /// <summary>Round its middle. Without rounding its edges are hard and it can have no contour.</summary>
    /// <param name="taper">The share of x and z that is left at the top.</param>
    public static Mesh3 Box(float x, float y, float z, float rounding = .06f, Vector2? taper = null) =>
        Shared(("box", x, y, z, rounding, taper), detail =>
        {
            float radius = Math.Min(rounding, Math.Min(x, Math.Min(y, z)) / 2.02f);
            return CutBox(new(x, y, z), radius, taper ?? Vector2.One, radius <= 0 ? 0 : detail.IsLean ? 1 : 3);
        });

    /// <summary>A rough ball of eighty faces, for the finish with facets.</summary>
    public static Mesh3 Pebble(float radius) => Shared(("pebble", radius), _ => CutPebble(radius));

    /// <summary>A wall with round edges and ends, standing on a line on the ground.</summary>
    public static Mesh3 Rail(IReadOnlyList<Vector2> line, float width, float height, float rounding, bool closed = false) =>
        new(detail => CutRail(line, width, height, rounding, closed, detail));

    /// <summary>A slab standing on the ground. All of its outline must be in sight of its middle.</summary>
    public static Mesh3 Prism(IReadOnlyList<Vector2> outline, float height, float rounding = .05f) =>
        new(detail => CutPrism(outline, height, rounding, detail));

    /// <summary>Any outline that does not cross itself, without thickness, facing up.</summary>
    public static Mesh3 Sheet(IReadOnlyList<Vector2> outline) => new(_ => CutSheet(outline));

    static Mesh3 Shared(object key, Func<MeshDetail, Triangles> cut) => shared.Get(key, _ => new(cut));
}
