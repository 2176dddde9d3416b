using Tavo.Kit;
using static ThreeBeads.SwipeDirection;

namespace ThreeBeads;

/// <summary>Makes a direction of a swipe from a bead, or of a tap on it and then on an empty point.</summary>
public sealed class TBInputManager : Singleton<TBInputManager>
{
    /// <summary>In world units.</summary>
    const float SwipeLength = .4f;

    /// <summary>The share of a swipe that must go each way for it to count as a diagonal.</summary>
    const float Slant = .3f;

    public required TBBoardManager board;
    public required TBUIManager screens;

    public Point? SelectedPoint;
    public bool isInteractive = true;

    bool isPointerDown;
    Vector2 pressedAt;

    public static TBInputManager? instance => Instance;

    public static SwipeDirection DirectionOf(Vector2 way)
    {
        var unit = Vector2.Normalize(way);
        return (Step(unit.X), Step(unit.Y)) switch
        {
            (0, 1) => UpSwipe,
            (1, 1) => UpRightSwipe,
            (1, 0) => RightSwipe,
            (1, -1) => DownRightSwipe,
            (0, -1) => DownSwipe,
            (-1, -1) => DownLeftSwipe,
            (-1, 0) => LeftSwipe,
            (-1, 1) => UpLeftSwipe,
            _ => None,
        };

        static int Step(float share) => share >= Slant ? 1 : share <= -Slant ? -1 : 0;
    }

    public void OnPointerDown(Point point, Vector2 worldPosition)
    {
        if (!isInteractive)
            return;

        (isPointerDown, pressedAt) = (true, worldPosition);
        if (SelectedPoint != null && point.AssignedBead == null)
        {
            OnSwipe(SelectedPoint.WorldPosition, point.WorldPosition);
            return;
        }

        Deselect();
        SelectedPoint = point;
        if (point.AssignedBead is { IsHighlighted: true })
        {
            screens.BlinkPoint(point);
            board.HighLightEmptyPoints(point, point.FindNearbyEmptyPoints());
            Sounds.BeadLifted.Play();
        }
        else
        {
            RefuseIfOwn(point);
        }
    }

    public void OnPointerUp() => isPointerDown = false;

    public void OnSwipe(Vector2 from, Vector2 to)
    {
        var point = SelectedPoint;
        Deselect();
        if (point != null && !point.MoveBead(DirectionOf(to - from)))
            RefuseIfOwn(point);
    }

    protected override void OnFrame()
    {
        if (!isPointerDown || SelectedPoint is not { AssignedBead.IsHighlighted: true } point || GameInput.IsCovered)
            return;

        // A bead is wider than a swipe is long: a tap on its rim must not move it, nor a hold beside its middle bend the way.
        var pointer = Pointer.WorldPosition;
        if (Vector2.Distance(pointer, point.WorldPosition) > SwipeLength && Vector2.Distance(pointer, pressedAt) > SwipeLength)
            OnSwipe(pressedAt, pointer);
    }

    static void RefuseIfOwn(Point point)
    {
        if (!point.Holds(TBGameManager.instance!.CurrentTurn))
            return;

        point.AssignedBead!.Refuse();
        Sounds.Refused.Play();
    }

    void Deselect()
    {
        SelectedPoint = null;
        screens.StopBlinking();
        board.ClearHighlightedPoints();
    }
}
