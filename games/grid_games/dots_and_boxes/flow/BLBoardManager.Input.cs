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
        view.Preview(isAiming ? pointer : null, LineColour);
    }

    void BeginDrag(Vector2 pointer)
    {
        isTapDown = view.GridBG.Holds(pointer);
        isSwiped = false;
        startPos = pointer;
    }

    void Drag(Vector2 pointer)
    {
        view.Highlight(view.DotAt(pointer));
        if (Vector2.Distance(startPos, pointer) <= SwipeDistance)
            return;

        isSwiped = true;
        view.Highlight(null);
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
        if (view.SideAt(pointer) is { Box: { } box } side)
            DrawLine(box, side.direction);
    }

    void ForgetPress()
    {
        isTapDown = false;
        view.Highlight(null);
    }
}
