namespace BeadSort;

/// <summary>Moves the head over the board by as much as the pointer moves, wherever that is.</summary>
abstract class HeadDrag : Component
{
    static readonly Vector2 Least = new(-4, -6.5f), Most = new(4, 5.5f);

    public float dragMultiplayer = 1, maxMovementPerFrame = 30;

    /// <summary>Chosen so that in a physics step the head goes as far on the screen as the pointer.</summary>
    public float movementSmoothing = .76f;

    public Vector2 touchStartPos;

    bool wasPressedOnHead;

    public event Action? onDragEnd;

    protected static MyGameManager Sucker => MyGameManager.Instance!;

    public void OnDragEnd() => onDragEnd?.Invoke();

    protected abstract void OnReleasedAfterPressOnHead();

    protected override void OnFrame()
    {
        if (GameInput.WentDown)
        {
            var ray = Node.FindAbove<SolidView>()!.Camera.RayAt(Pointer.Position);
            wasPressedOnHead = Node.FindAbove<Space3>()!.RayFirst(ray, length: 100, 1 << Layers.Bulb) != null;
        }
        else if (GameInput.WentUp && wasPressedOnHead)
        {
            OnReleasedAfterPressOnHead();
        }
    }

    protected void Follow(float seconds)
    {
        var way = Vector2.Clamp(Pointer.Position - touchStartPos, new(-maxMovementPerFrame), new(maxMovementPerFrame));
        if (way == default)
            return;
        touchStartPos = Pointer.Position;
        var at = Node3.Position.OnGround();
        var target = new Vector2(dragMultiplayer * (at.X + way.X), at.Y + way.Y * dragMultiplayer);
        var reached = Vector2.Lerp(at, target, Math.Clamp(seconds * movementSmoothing, 0, 1));
        Node3.Position = Vector2.Clamp(reached, Least, Most).AtHeight(Node3.Position.Y);
    }
}

/// <summary>The head sucks and follows from the press on an overlay until its release.</summary>
sealed class MyDraggable : HeadDrag
{
    public bool IsScreenOverlayTapped;

    public void ScreenOverlayDragStart()
    {
        IsScreenOverlayTapped = Sucker.SuckerActivated = true;
        touchStartPos = Pointer.Position;
    }

    public void ScreenOverlayDrag() => IsScreenOverlayTapped = GameInput.IsDown;

    public void ScreenOverlayDragEnd()
    {
        if (!IsScreenOverlayTapped)
            return;

        IsScreenOverlayTapped = Sucker.SuckerActivated = false;
        GameManager.instance.PlayBeadDropClip();
    }

    protected override void OnReleasedAfterPressOnHead() => OnDragEnd();

    /// <summary>A press may be older than the head.</summary>
    protected override void OnEnabled() => touchStartPos = Pointer.Position;

    protected override void OnFrame()
    {
        base.OnFrame();

        // Under a dialog the beads drop at once, and not at the release.
        if (!GameInput.IsDown)
            ScreenOverlayDragEnd();
    }

    protected override void OnPhysicsStep()
    {
        if (IsScreenOverlayTapped && GameInput.IsDown)
            Follow(Clock.PhysicsStep);
    }
}
