namespace BoxLine;

enum BLSwipeDirection { Right, Left, Up, Down, None }

// A tap or the start of a swipe draws the side nearest to the pointer. Points are in world units.
sealed partial class BLBoardManager
{
    /// <summary>A press that moves further than this is a swipe.</summary>
    const float SwipeDistance = .3f;

    /// <summary>A swipe whose unit vector has more than this of both axes is diagonal, and draws nothing.</summary>
    const float DiagonalShare = .6f;

    bool isTapDown, isSwiped;
    Vector2 startPos;
    BLSwipeDirection swipeDirection = BLSwipeDirection.None;
    BLDot? LastHoveringDot, pointedDot;

    public static Direction DetectDirection(Vector2 from, Vector2 to) => Directions.Of(to - from);

    /// <summary>Shows where a line would go, unless that side is drawn already.</summary>
    public void OnHover(BLBox box, Direction direction)
    {
        view.LineIndicator.Active = !box.isDirectionBooked(direction);
        view.LineIndicator.Sprite = BLArt.GhostLine(LineColour);
        LayOnSide(view.LineIndicator, box, direction);
    }

    protected override void OnFrame()
    {
        var pointer = Pointer.WorldPosition;
        if (!AwaitsLine)
            ForgetPress();
        else if (GameInput.WentDown)
            BeginDrag(pointer);
        else if (GameInput.IsDown && isTapDown && !isSwiped)
            Drag(pointer);
        else if (GameInput.WentUp)
            Release(pointer);
        else if (!GameInput.IsDown)
            ForgetPress();

        bool isAiming = AwaitsLine && GameInput.IsPointerFree && (!Pointer.IsDown || (isTapDown && !isSwiped));
        Preview(isAiming ? pointer : null);
    }

    void BeginDrag(Vector2 pointer)
    {
        isTapDown = view.GridBG.Holds(pointer);
        isSwiped = false;
        startPos = pointer;
    }

    void Drag(Vector2 pointer)
    {
        Highlight(DotAt(pointer));
        if (Vector2.Distance(startPos, pointer) <= SwipeDistance)
            return;

        isSwiped = true;
        Highlight(null);
        var way = Vector2.Normalize(pointer - startPos);
        if (MathF.Min(MathF.Abs(way.X), MathF.Abs(way.Y)) > DiagonalShare)
            return;

        swipeDirection = Directions.Of(way) switch
        {
            Direction.Right => BLSwipeDirection.Right,
            Direction.Left => BLSwipeDirection.Left,
            Direction.Up => BLSwipeDirection.Up,
            _ => BLSwipeDirection.Down,
        };

        // A quick hand is at the next dot or beyond it within one frame: what counts is where the swipe began to be one.
        EndDrag(startPos + way * SwipeDistance);
    }

    void Release(Vector2 pointer)
    {
        // The last stretch of a swipe may come in the same frame as its release.
        if (isTapDown && !isSwiped)
            Drag(pointer);
        if (isTapDown && !isSwiped)
            EndDrag(pointer);
        ForgetPress();
    }

    void EndDrag(Vector2 pointer)
    {
        if (SideAt(pointer) is { Box: { } box } side)
            DrawLine(box, side.direction);
    }

    void ForgetPress()
    {
        isTapDown = false;
        Highlight(null);
    }

    void Highlight(BLDot? dot)
    {
        if (dot == LastHoveringDot)
            return;

        LastHoveringDot?.GetBackToDefaultColor();
        LastHoveringDot = dot;
        dot?.HighLightNearbyDots();
    }

    /// <summary>Answers a pointer that could draw: a dot under it swells, anywhere else the line that it would draw shows.</summary>
    void Preview(Vector2? pointer)
    {
        var dot = pointer == null ? null : DotAt(pointer.Value);
        if (dot != pointedDot)
        {
            pointedDot?.ShowPointedAt(false);
            pointedDot = dot;
            dot?.ShowPointedAt(true);
        }

        if (pointer != null && SideAt(pointer.Value) is { Box: { } box } side)
            OnHover(box, side.direction);
        else
            view.LineIndicator.Active = false;
        view.GridBG.OffersMove = view.LineIndicator.Active;
    }

    BLDot? DotAt(Vector2 point)
    {
        for (int index = 0; index < Dots.Count; index++)
        {
            if (Dots[index].ContainsPoint(point))
                return Dots[index];
        }
        return null;
    }

    /// <summary>The side of the nearest box that faces a point; none on a dot or off the board.</summary>
    BLTurnData SideAt(Vector2 point)
    {
        if (!view.GridBG.Holds(point) || DotAt(point) != null)
            return BLTurnData.None;

        var nearest = Boxes[0, 0];
        foreach (var box in Boxes)
        {
            if (DistanceTo(box) < DistanceTo(nearest))
                nearest = box;
        }
        return new(nearest, DetectDirection(nearest.rectTransform.WorldPosition, point));

        float DistanceTo(BLBox box) => Vector2.DistanceSquared(box.rectTransform.WorldPosition, point);
    }
}
