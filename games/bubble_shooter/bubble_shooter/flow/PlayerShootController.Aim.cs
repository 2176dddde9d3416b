namespace BubbleShooter;

// Aiming: by a press, by a mouse that hovers, or in the first level by the hand that shows how.
sealed partial class PlayerShootController
{
    const float TutorialWaitTime = 3, HandReach = 2, HandHeight = .617f;

    /// <summary>A press that began on the playfield is held.</summary>
    bool MouseDown;

    /// <summary>This frame's aim has a path, so a release may fire.</summary>
    bool CanShoot;

    /// <summary>The line follows a mouse once it has moved, and never a finger that was lifted long ago.</summary>
    bool isHovering;

    /// <summary>Seconds for which the player could have aimed, and did not.</summary>
    float idleSeconds;

    Vector2 lastPointer = Pointer.Position;

    ShotPath Path => field ??= new ShotPath(Grid.Field);

    bool IsTutorialOn => play.Hand.Active;

    public void ResetTutorial()
    {
        idleSeconds = 0;
        if (!IsTutorialOn)
            return;

        play.Hand.KillTweens();
        play.Hand.Active = false;
    }

    protected override void OnFrame()
    {
        bool hasMoved = Pointer.Position != lastPointer;
        (lastPointer, CanShoot) = (Pointer.Position, false);
        play.AimLine.Dots.Clear();
        if (!_isGameOn)
            return;

        isHovering |= hasMoved;
        if (GameInput.WentDown && BubbleUIManager.Instance!.isMenuPanelActive)
            BubbleUIManager.Instance.ButtonPressed_MenuButton();
        else
            MouseDown |= GameInput.WentDown;
        if (State.currentLevel == 0)
            AwaitTutorial(isIdle: !hasMoved && !Pointer.IsDown && !GameInput.IsCovered);

        if (State.readyForShoot && AimPoint() is { } point)
            HandleTouchMove(point);
        if (MouseDown && !GameInput.IsDown)
            HandleTouchUp();
    }

    Vector2? AimPoint() =>
        GameInput.IsCovered ? null
        : IsTutorialOn ? play.Hand.WorldPosition
        : MouseDown || (isHovering && GameInput.IsPointerFree) ? Pointer.WorldPosition
        : null;

    void HandleTouchMove(Vector2 point)
    {
        if (!Path.AimAt(point))
            return;

        movingArrow(point);
        play.AimLine.Colour = HelperMethods.ShootBubbleColorToColor(Colors.Current, State.shootBubbleType);
        Path.DrawPaths(play.AimLine.Dots, State.shortRay, AimLine.DotCount);
        CanShoot = Path.Dots.Count >= 2;
    }

    void HandleTouchUp()
    {
        MouseDown = false;
        if (CanShoot && GameInput.WentUp)
            ShootBubble();
    }

    void movingArrow(Vector2 point) => play.Launcher.TurnTo(point - ShotPath.Muzzle);

    /// <summary>The hand comes when the player has been idle for a while.</summary>
    void AwaitTutorial(bool isIdle)
    {
        if (!isIdle)
            ResetTutorial();
        else if (!IsTutorialOn && (idleSeconds += Clock.Delta) >= TutorialWaitTime)
            StartTut_Invoke();
    }

    void StartTut_Invoke()
    {
        play.Hand.WorldPosition = new(0, HandHeight);
        play.Hand.Active = true;
        StartTutorial();
    }

    void StartTutorial() => play.Hand.MoveWorldXTo(HandReach, 1).SetEase(Ease.Linear).OnComplete(() =>
        play.Hand.MoveWorldXTo(-HandReach, 2).Sway(Ease.Linear));
}
