namespace BubbleShooter;

// Aiming: by a press, by a mouse that hovers, or in the first level by the hand that shows how.
sealed partial class PlayerShootController
{
    const float TutorialWaitTime = 3, HandReach = 2, HandHeight = .617f;

    /// <summary>A press that began on the playfield is held.</summary>
    bool MouseDown;

    /// <summary>The line follows a mouse once it has moved, and never a finger that was lifted long ago.</summary>
    bool isHovering;

    Vector2 lastPointer = Pointer.Position;

    ShotPath Path => field ??= new ShotPath(Grid.Field);

    bool IsTutorialOn => play.Hand.Active;

    public void ResetTutorial()
    {
        CancelCalls(StartTut_Invoke);
        play.Hand.KillTweens();
        play.Hand.Active = false;
    }

    protected override void OnFrame()
    {
        bool hasMoved = Pointer.Position != lastPointer;
        lastPointer = Pointer.Position;
        play.AimLine.Dots.Clear();
        if (!_isGameOn)
            return;

        isHovering |= hasMoved;
        MouseDown |= GameInput.WentDown;
        if (hasMoved || Pointer.IsDown)
            AwaitTutorial();

        bool isReleased = MouseDown && !GameInput.IsDown;
        if (State.readyForShoot && AimPoint() is { } point && HandleTouchMove(point) && isReleased)
            ShootBubble();
        MouseDown &= !isReleased;
    }

    Vector2? AimPoint() =>
        GameInput.IsCovered ? null
        : IsTutorialOn ? play.Hand.WorldPosition
        : MouseDown || (isHovering && GameInput.IsPointerFree) ? Pointer.WorldPosition
        : null;

    /// <summary>True when a shot could be fired towards the point.</summary>
    bool HandleTouchMove(Vector2 point)
    {
        if (!Path.AimAt(point))
            return false;

        play.Launcher.TurnTo(point - ShotPath.Muzzle);
        play.AimLine.Colour = BubbleArt.ColourOfShot(Colors.Current, State.shootBubbleType);
        Path.DrawPaths(play.AimLine.Dots, State.shortRay, AimLine.DotCount);
        return Path.Dots.Count >= 2;
    }

    /// <summary>The hand comes when the player has been idle for a while.</summary>
    void AwaitTutorial()
    {
        if (State.currentLevel != 0)
            return;

        ResetTutorial();
        After(TutorialWaitTime, StartTut_Invoke);
    }

    void StartTut_Invoke()
    {
        play.Hand.WorldPosition = new(0, HandHeight);
        play.Hand.Active = true;
        play.Hand.MoveWorldXTo(HandReach, 1).SetEase(Ease.Linear).OnComplete(() =>
            play.Hand.MoveWorldXTo(-HandReach, 2).SetEase(Ease.Linear).SetLoops(Tween.Forever, LoopType.BackAndForth));
    }
}
