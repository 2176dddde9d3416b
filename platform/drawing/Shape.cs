/*
 * Wraps Skia paths as immutable outlines with their bounds worked out once. Simple outlines are
 * traced into a builder, whose detached path the private constructor takes over. Transforms and
 * combinations leave their operands alone and return a new shape. Parsed paths and flowers come
 * from caches, so equal requests may share one instance, and its path must not be altered or
 * disposed.
 */
using SkiaSharp;

namespace Tavo.Platform;

/// <summary>An outline that never changes: make it once, then fill, stroke or clip with it.</summary>
public sealed class Shape
{
    static readonly RecentCache<string, Shape> parsed = new(256);
    static readonly RecentCache<(Vector2 Centre, float Radius, int Petals, float Depth), Shape> flowers = new(128);

    /// <summary>
    /// Tight bounds follow the curve itself, not control points lying outside it.
    /// </summary>
    Shape(SKPath path) => (Path, Bounds) = (path, path.TightBounds.ToRect());

    public Rect Bounds { get; }

    internal SKPath Path { get; }

    /// <summary>From SVG path data, such as "M0 0L10 20Z".</summary>
    public static Shape Parse(string data) => parsed.Get(data, static data =>
        new Shape(SKPath.ParseSvgPathData(data) ?? throw new FormatException($"Not a path: {data}")));

    public static Shape Rectangle(Rect rect, float radius = 0) => Build(path => path.AddRoundRect(rect.ToSkia(), radius, radius));

    public static Shape Circle(float x, float y, float radius) => Build(path => path.AddCircle(x, y, radius));

    public static Shape Ellipse(Rect box) => Build(path => path.AddOval(box.ToSkia()));

    public static Shape Polygon(params ReadOnlySpan<Vector2> corners) => Through(corners, closed: true);

    public static Shape Polyline(params ReadOnlySpan<Vector2> points) => Through(points, closed: false);

    /// <summary>The house ornament: arcs bulging from a circle, with notches <paramref name="depth"/> of the radius deep.</summary>
    public static Shape Flower(float x, float y, float radius, int petals = 12, float depth = .12f) =>
        flowers.Get((new(x, y), radius, petals, depth), static key => MakeFlower(key.Centre, key.Radius, key.Petals, key.Depth));

    /// <summary>A star with one point straight up; <paramref name="inner"/> is the notches' share of the radius.</summary>
    public static Shape Star(float x, float y, float radius, int points = 5, float inner = .52f)
    {
        var corners = new Vector2[points * 2];
        // Corners alternate between point and notch, starting at minus a quarter turn, which is up
        // where y grows downward. Five points give ten corners, 36 degrees apart.
        for (int i = 0; i < corners.Length; i++)
            corners[i] = new Vector2(x, y) + Direction(MathF.PI * i / points - MathF.PI / 2) * radius * (i % 2 == 0 ? 1 : inner);
        return Polygon(corners);
    }

    public Shape Moved(float x, float y) => Transformed(Matrix3x2.CreateTranslation(x, y));

    /// <summary>
    /// Scales about the origin, so a shape lying elsewhere also moves.
    /// </summary>
    public Shape Scaled(float factor) => Transformed(Matrix3x2.CreateScale(factor));

    public Shape Transformed(Matrix3x2 matrix) => Build(path => path.AddPath(Path, matrix.ToSkia()));

    public Shape Union(Shape other) => Combine(other, SKPathOp.Union);

    public Shape Without(Shape hole) => Combine(hole, SKPathOp.Difference);

    /// <summary>
    /// A null result from Skia becomes an empty shape.
    /// </summary>
    Shape Combine(Shape other, SKPathOp operation) => new(Path.Op(other.Path, operation) ?? new SKPath());

    static Shape MakeFlower(Vector2 centre, float radius, int petals, float depth) => Build(path =>
    {
        float notch = radius * (1 - depth);
        float step = MathF.Tau / petals;
        // The arc's radius is .56 of the chord between two notches; below half, it could not span
        // them. For radius 100, 12 petals and depth .12, notches lie at 88, the chord is 45.6 and
        // the bulge 25.5, so petals reach about 99.
        float bulge = 2 * notch * MathF.Sin(step / 2) * .56f;
        path.MoveTo(centre.X + notch, centre.Y);
        for (int i = 1; i <= petals; i++)
        {
            var next = centre + Direction(i * step) * notch;
            path.ArcTo(bulge, bulge, 0, SKPathArcSize.Small, SKPathDirection.Clockwise, next.X, next.Y);
        }
        path.Close();
    });

    static Shape Through(ReadOnlySpan<Vector2> points, bool closed)
    {
        // A lambda can't capture a span, so this doesn't go through Build.
        using var builder = new SKPathBuilder();
        builder.AddPoly(points.ToSkia(), closed);
        return new Shape(builder.Detach());
    }

    static Shape Build(Action<SKPathBuilder> trace)
    {
        using var builder = new SKPathBuilder();
        trace(builder);
        return new Shape(builder.Detach());
    }

    static Vector2 Direction(float radians) => new(MathF.Cos(radians), MathF.Sin(radians));
}
