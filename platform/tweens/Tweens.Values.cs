/*
 * Builds tweens that carry one value of a target to a goal. Except for Animate, the calls end in
 * Between, which joins a getter, a setter, a goal rule, a mix and a distance into a ShareTween.
 * Start and goal are worked out together by Between's Measure, not when the method is called, so a
 * delayed tween sets out from where the node stands by then. The node methods only supply the
 * property to read and write and, for relative ways, a goal counted from the start.
 */
namespace Tavo.Platform;

// Plain ways from the value at the tween's start to a given one.
public static partial class Tweens
{
    /// <summary>Any change at all: <paramref name="show"/> gets the eased share from 0 to 1.</summary>
    public static Tween Animate(this SceneObject target, float seconds, Action<float> show) => new ShareTween(target, seconds, null, show);

    /// <summary>
    /// The getter hands back the fixed number, so the way starts at it whatever the target shows at
    /// that moment.
    /// </summary>
    public static Tween TweenValue(this SceneObject target, float from, float to, float seconds, Action<float> set) =>
        target.TweenValue(() => from, set, to, seconds);

    /// <summary>
    /// The goal rule ignores the start here, and the distance is taken without sign, so a way down
    /// counts as long as the same way up.
    /// </summary>
    public static Tween TweenValue(this SceneObject target, Func<float> get, Action<float> set, float to, float seconds) =>
        Between(target, get, set, _ => to, seconds, float.Lerp, (from, end) => MathF.Abs(end - from));

    public static Tween TweenValue(this SceneObject target, Func<Vector2> get, Action<Vector2> set, Vector2 to, float seconds) =>
        Between(target, get, set, _ => to, seconds, Vector2.Lerp, Vector2.Distance);

    /// <summary>
    /// Colours report a distance of 1 however far apart they are.
    /// </summary>
    public static Tween TweenValue(this SceneObject target, Func<Colour> get, Action<Colour> set, Colour to, float seconds) =>
        Between(target, get, set, _ => to, seconds, Colour.Lerp, (_, _) => 1);

    /// <summary>
    /// A Layout around the node does not pull it back, because the state it compares holds its
    /// children's sizes and pivots but not their positions.
    /// </summary>
    public static Tween MoveTo(this Node node, Vector2 position, float seconds) =>
        node.TweenValue(() => node.Position, value => node.Position = value, position, seconds);

    /// <summary>
    /// The way is added to the measured start: a node called at x 10 with a way of 5, but standing
    /// at 20 when the tween begins, ends at 25.
    /// </summary>
    public static Tween MoveBy(this Node node, Vector2 way, float seconds) =>
        Between(node, () => node.Position, value => node.Position = value, from => from + way, seconds, Vector2.Lerp, Vector2.Distance);

    /// <summary>
    /// The setter reads the position again at each step and replaces X alone, so a MoveYTo or other
    /// code can change Y meanwhile without being overwritten.
    /// </summary>
    public static Tween MoveXTo(this Node node, float x, float seconds) =>
        node.TweenValue(() => node.Position.X, value => node.Position = node.Position with { X = value }, x, seconds);

    public static Tween MoveYTo(this Node node, float y, float seconds) =>
        node.TweenValue(() => node.Position.Y, value => node.Position = node.Position with { Y = value }, y, seconds);

    public static Tween MoveAnchoredTo(this Node node, Vector2 position, float seconds) =>
        node.TweenValue(() => node.AnchoredPosition, value => node.AnchoredPosition = value, position, seconds);

    public static Tween MoveAnchoredXTo(this Node node, float x, float seconds) => node.TweenValue(
        () => node.AnchoredPosition.X, value => node.AnchoredPosition = node.AnchoredPosition with { X = value }, x, seconds);

    public static Tween MoveAnchoredYTo(this Node node, float y, float seconds) => node.TweenValue(
        () => node.AnchoredPosition.Y, value => node.AnchoredPosition = node.AnchoredPosition with { Y = value }, y, seconds);

    /// <summary>To a place on the screen, such as another node's <see cref="Node.DesignPosition"/>.</summary>
    public static Tween MoveDesignTo(this Node node, Vector2 position, float seconds) =>
        node.TweenValue(() => node.DesignPosition, value => node.DesignPosition = value, position, seconds);

    public static Tween MoveWorldTo(this Node node, Vector2 position, float seconds) =>
        node.TweenValue(() => node.WorldPosition, value => node.WorldPosition = value, position, seconds);

    /// <summary>
    /// Y is read afresh in world terms at each step and written back with the new X.
    /// </summary>
    public static Tween MoveWorldXTo(this Node node, float x, float seconds) =>
        node.TweenValue(() => node.WorldPosition.X, value => node.WorldPosition = node.WorldPosition with { X = value }, x, seconds);

    public static Tween MoveWorldYTo(this Node node, float y, float seconds) =>
        node.TweenValue(() => node.WorldPosition.Y, value => node.WorldPosition = node.WorldPosition with { Y = value }, y, seconds);

    /// <summary>To an angle by the shorter way round.</summary>
    public static Tween RotateTo(this Node node, float degrees, float seconds) =>
        Turn(node, from => from + MathF.IEEERemainder(degrees - from, 360), seconds);

    /// <summary>Through any angle, whole turns included.</summary>
    public static Tween RotateBy(this Node node, float degrees, float seconds) => Turn(node, from => from + degrees, seconds);

    /// <summary>
    /// Both axes get the same goal but keep their own starts: from (1, .5) to 2 they arrive
    /// together after different ways.
    /// </summary>
    public static Tween ScaleTo(this Node node, float scale, float seconds) => node.ScaleTo(new Vector2(scale), seconds);

    public static Tween ScaleTo(this Node node, Vector2 scale, float seconds) =>
        node.TweenValue(() => node.Scale, value => node.Scale = value, scale, seconds);

    public static Tween ScaleXTo(this Node node, float x, float seconds) =>
        node.TweenValue(() => node.Scale.X, value => node.Scale = node.Scale with { X = value }, x, seconds);

    public static Tween ScaleYTo(this Node node, float y, float seconds) =>
        node.TweenValue(() => node.Scale.Y, value => node.Scale = node.Scale with { Y = value }, y, seconds);

    /// <summary>
    /// A child's size is part of the state a Layout compares, so inside one the siblings are placed
    /// anew while this runs.
    /// </summary>
    public static Tween ResizeTo(this Node node, Vector2 size, float seconds) =>
        node.TweenValue(() => node.Size, value => node.Size = value, size, seconds);

    /// <summary>
    /// The clamp holds back an ease that overshoots as well as a goal out of range: from 0 to 1.5
    /// the node is opaque after two thirds of the eased way and stays so.
    /// </summary>
    public static Tween FadeTo(this Node node, float opacity, float seconds) =>
        node.TweenValue(() => node.Opacity, value => node.Opacity = Math.Clamp(value, 0, 1), opacity, seconds);

    /// <summary>
    /// Mixes angles as plain numbers, so the aim must already have settled which way round to go.
    /// RotateTo from 350 to 10 aims at 350 + 20 = 370, and the rotation ends at 370, not 10.
    /// </summary>
    static ShareTween Turn(Node node, Func<float, float> aim, float seconds) =>
        Between(node, () => node.Rotation, value => node.Rotation = value, aim, seconds, float.Lerp, (from, to) => MathF.Abs(to - from));

    /// <summary>
    /// The aim turns the measured start into the goal, which lets absolute and relative ways share
    /// this one method.
    /// </summary>
    static ShareTween Between<T>(
        SceneObject target, Func<T> get, Action<T> set, Func<T, T> aim, float seconds, Func<T, T, float, T> mix, Func<T, T, float> distance)
        where T : struct
    {
        // Shared by both closures: Measure fills them and the share callback reads them, so
        // Measure has to run before the first share is shown.
        T from = default, to = default;
        // At exactly 1 the goal itself is set, free of any rounding in the mix. Shares beyond 1,
        // as an overshooting ease gives, still go through the mix.
        return new ShareTween(target, seconds, Measure, share => set(share == 1 ? to : mix(from, to, share)));

        float Measure()
        {
            // The start has to be read first, since the goal may be counted from it.
            from = get();
            to = aim(from);
            return distance(from, to);
        }
    }
}
