/*
 * Watches a pressed pointer and reports at most one swipe for each start. SwipeStart notes the
 * place and arms the handler, Follow waits until the pointer is far enough away and then raises
 * OnSwipe, and SwipeReset disarms it silently. StepOf turns a direction into a grid step.
 */
namespace CandyMatch;

enum SwipeData { NONE, LEFT, RIGHT, UP, DOWN }

/// <summary>Turns a pressed pointer's way into one direction. Places are in cells, y up.</summary>
sealed class SwipeHandler
{
    const float maxSwipeLength = .3f;

    Vector2 firstTouchPosition;
    bool _isControlling;

    public event Action<SwipeData>? OnSwipe;

    public static (int Across, int Up) StepOf(SwipeData direction) => direction switch
    {
        SwipeData.LEFT => (-1, 0),
        SwipeData.RIGHT => (1, 0),
        SwipeData.UP => (0, 1),
        SwipeData.DOWN => (0, -1),
        _ => (0, 0),
    };

    public void SwipeStart(Vector2 place) => (firstTouchPosition, _isControlling) = (place, true);

    public void SwipeReset() => _isControlling = false;

    public void Follow(Vector2 place)
    {
        var distance = place - firstTouchPosition;
        // The longer axis decides, not the diagonal: a way of (.25, .25) is still too short.
        if (!_isControlling || MathF.Max(MathF.Abs(distance.X), MathF.Abs(distance.Y)) <= maxSwipeLength)
            return;

        // Disarmed before the event, so further dragging cannot raise a second swipe.
        _isControlling = false;
        SwipeEnd(place);
    }

    void SwipeEnd(Vector2 finalTouchPosition) => OnSwipe?.Invoke(SwipeCalculate(CalculateAngle(finalTouchPosition - firstTouchPosition)));

    static float CalculateAngle(Vector2 distance) => (float)double.RadiansToDegrees(Math.Atan2(distance.Y, distance.X));

    /// <summary>
    /// The arms narrow from the top down. A way of (.1, .4) is about 76 degrees, which is not above
    /// 135 but above 45, so it is UP.
    /// </summary>
    static SwipeData SwipeCalculate(float swipeAngle) => swipeAngle switch
    {
        > 135 or <= -135 => SwipeData.LEFT,
        > 45 => SwipeData.UP,
        > -45 => SwipeData.RIGHT,
        < -45 => SwipeData.DOWN,
        _ => SwipeData.NONE,
    };
}
