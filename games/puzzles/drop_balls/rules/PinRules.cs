namespace DropBalls;

/// <summary>Where a pin is gripped and which swipe pulls it. Points are the pin's own: its body lies along -x, its ring along +x.</summary>
static class PinRules
{
    /// <summary>A swipe is judged once, when it has grown longer than this.</summary>
    public const float SwipeLength = .3f;

    const float GripBeyondPivot = .45f, MostSideways = .4f;

    public static bool Grips(Vector2 point, float lengthX, float halfLengthY) =>
        MathF.Abs(point.Y) <= halfLengthY && point.X > lengthX && point.X < GripBeyondPivot;

    public static bool Pulls(Vector2 swipe) => Vector2.Normalize(swipe) is { X: > 0, Y: >= -MostSideways and <= MostSideways };
}
