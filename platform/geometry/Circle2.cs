/*
 * Answers point and ray queries for a circle in coordinates round its middle; rotation therefore
 * changes no result.
 */
namespace Tavo.Platform;

public sealed class Circle2(float radius) : Shape2
{
    public float Radius { get; set; } = radius;

    public override float Reach => Radius;

    /// <summary>How far a ray from outside goes until it enters a circle round the origin.</summary>
    internal static float? Entry(Vector2 from, Vector2 way, float radius)
    {
        // With way of length 1, from (-5, 3) along (1, 0) and radius 5: ahead 5, aside -3, half
        // chord 4, so entry at 1.
        float ahead = -Vector2.Dot(from, way), aside = Cross(from, way);
        float halfChordSquared = radius * radius - aside * aside;
        return ahead < 0 || halfChordSquared < 0 ? null : MathF.Max(0, ahead - MathF.Sqrt(halfChordSquared));
    }

    private protected override bool ContainsLocal(Vector2 point) => point.LengthSquared() <= Radius * Radius;

    private protected override (float, Vector2)? EnterLocal(Vector2 from, Vector2 way) =>
        Entry(from, way, Radius) is { } distance ? (distance, (from + way * distance) / Radius) : null;
}
