namespace Tavo.Platform;

// Ways with a shape. Positions are in the parent's units.
public static partial class Tweens
{
    /// <summary>From where the node stands through all points, at even speed before the ease.</summary>
    /// <param name="facing">If given, the node turns along the path; it is the direction its picture looks in, in degrees.</param>
    /// <param name="lookAhead">It faces the point that lies this share of the path further on, and so turns before a corner.</param>
    public static Tween FollowPath(
        this Node node, IReadOnlyList<Vector2> points, float seconds, bool smooth = false, float? facing = null, float lookAhead = 0)
    {
        Route3 route = null!;
        return new ShareTween(node, seconds, Measure, share =>
        {
            var (position, direction) = route.At(share);
            node.Position = position.AsVector2();
            if (lookAhead > 0 && route.At(share + lookAhead).Position - position is var ahead && ahead.LengthSquared() > 1e-6f)
                direction = ahead;
            if (facing is { } front && direction != default)
                node.Rotation = float.RadiansToDegrees(MathF.Atan2(direction.Y, direction.X)) - front;
        });

        float Measure() => (route = new Route3([.. points.Prepend(node.Position).Select(point => new Vector3(point, 0))], smooth)).Length;
    }

    /// <summary>To a position in equal hops of the given height.</summary>
    public static Tween JumpTo(this Node node, Vector2 position, float height, float seconds, int jumps = 1)
    {
        Vector2 from = default;
        return new ShareTween(node, seconds, () => Vector2.Distance(from = node.Position, position), share =>
        {
            float hop = share * jumps % 1;
            node.Position = Vector2.Lerp(from, position, share) + new Vector2(0, 4 * height * hop * (1 - hop));
        }).SetEase(Ease.Linear);
    }

    /// <summary>Out by <paramref name="way"/> and back in dying swings. Only the picture moves: the position stays as it is.</summary>
    public static Tween Punch(this Node node, Vector2 way, float seconds, int swings = 3) =>
        Jolt(node, seconds, share => node.joltOffset = way * Swing(share, swings));

    /// <summary>Swells by a share of its size and settles.</summary>
    public static Tween PunchScale(this Node node, float growth, float seconds, int swings = 1) =>
        Jolt(node, seconds, share => node.joltScale = new(growth * Swing(share, swings)));

    public static Tween PunchRotation(this Node node, float degrees, float seconds, int swings = 3) =>
        Jolt(node, seconds, share => node.joltRotation = degrees * Swing(share, swings));

    /// <summary>Trembles within <paramref name="strength"/> on each axis, ever less. Takes nothing from the source of chance.</summary>
    public static Tween Shake(this Node node, Vector2 strength, float seconds, int shakesPerSecond = 10) => Jolt(node, seconds, share =>
    {
        float phase = share * seconds * shakesPerSecond * MathF.Tau;
        node.joltOffset = strength * (1 - share) * new Vector2(MathF.Sin(phase), MathF.Sin(phase * 1.37f));
    });

    static Tween Jolt(Node node, float seconds, Action<float> show) =>
        new ShareTween(node, seconds, null, show) { ReturnsWhenKilled = true }.SetEase(Ease.Linear);

    /// <summary>Half waves that die away, the first of them reaching 1.</summary>
    static float Swing(float share, int swings) =>
        share >= 1 ? 0 : MathF.Sin(share * swings * MathF.PI) * MathF.Min(1, (1 - share) / (1 - .5f / swings));
}
