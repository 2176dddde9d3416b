namespace Tavo.Platform;

// The tweens of nodes in space. Positions and turns are the parent's, unless the name says world.
public static partial class Tweens
{
    public static Tween TweenValue(this SceneObject target, Func<Vector3> get, Action<Vector3> set, Vector3 to, float seconds) =>
        Between(target, get, set, _ => to, seconds, Vector3.Lerp, Vector3.Distance);

    public static Tween MoveTo(this Node3 node, Vector3 position, float seconds) =>
        node.TweenValue(() => node.Position, value => node.Position = value, position, seconds);

    public static Tween MoveBy(this Node3 node, Vector3 way, float seconds) =>
        Between(node, () => node.Position, value => node.Position = value, from => from + way, seconds, Vector3.Lerp, Vector3.Distance);

    public static Tween MoveYTo(this Node3 node, float y, float seconds) =>
        node.TweenValue(() => node.Position.Y, value => node.Position = node.Position with { Y = value }, y, seconds);

    public static Tween MoveWorldTo(this Node3 node, Vector3 position, float seconds) =>
        node.TweenValue(() => node.WorldPosition, value => node.WorldPosition = value, position, seconds);

    /// <summary>By the shorter way round.</summary>
    public static Tween RotateTo(this Node3 node, Quaternion rotation, float seconds) =>
        Between(node, () => node.Rotation, value => node.Rotation = value, _ => rotation, seconds, Quaternion.Slerp, DegreesBetween);

    /// <summary>About one of its own axes, through any angle.</summary>
    public static Tween RotateBy(this Node3 node, Vector3 axis, float degrees, float seconds)
    {
        Quaternion from = default;
        return new ShareTween(node, seconds, Measure, share => node.Rotation = from * Maths3.Turn(axis, degrees * share));

        float Measure()
        {
            from = node.Rotation;
            return MathF.Abs(degrees);
        }
    }

    public static Tween ScaleTo(this Node3 node, float scale, float seconds) => node.ScaleTo(new Vector3(scale), seconds);

    public static Tween ScaleTo(this Node3 node, Vector3 scale, float seconds) =>
        node.TweenValue(() => node.Scale, value => node.Scale = value, scale, seconds);

    /// <summary>Along a route in the world, at even speed before the ease; it ends exactly on the last point.</summary>
    /// <param name="lookAhead">If given, the node's z faces the point that lies this share of the route further on.</param>
    public static Tween FollowPath(this Node3 node, Route3 route, float seconds, float? lookAhead = null) =>
        new ShareTween(node, seconds, () => route.Length, share =>
        {
            node.WorldPosition = route.At(share).Position;
            if (lookAhead is not { } ahead)
                return;
            float from = Math.Min(share, 1 - ahead);
            var way = ahead > 0 ? route.At(from + ahead).Position - route.At(from).Position : route.At(share).Direction;
            if (way != default)
                node.WorldRotation = Maths3.Facing(way);
        });

    /// <summary>Swells by a share of its size and settles. Only the picture changes, never a body.</summary>
    public static Tween PunchScale(this Node3 node, float growth, float seconds, int swings = 1) =>
        Jolt(node, seconds, share => node.swell = growth * Swing(share, swings));

    /// <summary>The picture trembles within <paramref name="strength"/> on each axis, ever less.</summary>
    public static Tween Shake(this Node3 node, Vector3 strength, float seconds, int shakesPerSecond = 10) => Jolt(node, seconds, share =>
        node.jolt = strength * (1 - share) * Vector3.Sin(share * seconds * shakesPerSecond * MathF.Tau * new Vector3(1, 1.37f, .79f)));

    static float DegreesBetween(Quaternion from, Quaternion to) =>
        float.RadiansToDegrees(2 * MathF.Acos(Math.Min(1, MathF.Abs(Quaternion.Dot(from, to)))));
}
