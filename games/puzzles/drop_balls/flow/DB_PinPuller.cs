/*
 * Turns touches into pulled pins. In every frame that is not locked, each touch goes to Follow,
 * which makes a DB_TouchHandler when the touch begins, feeds it world points while it lasts and
 * drops it at the end. The handler remembers the pins under its first point and, once the swipe is
 * long enough, unpins at most one of them and reports to OnSwipeByFinger, which raises Pulled. The
 * same list of pins also serves the light under the pointer.
 */
namespace DropBalls;

/// <summary>Gives each finger, and the mouse as finger 0, a handler of its own.</summary>
sealed class DB_PinPuller : Singleton<DB_PinPuller>
{
    public readonly List<DB_Pin> Pins = [];

    public required Camera3 mainCamera;
    public Vector3 ExtraForwardVector = new(0, 0, 10);
    public float PinMovingSpeed = 7;

    readonly Dictionary<int, DB_TouchHandler> HandlersWithID = [];

    public static DB_PinPuller? instance => Instance;

    public event Action? Pulled;

    public bool isTouchLocked { get; private set; }

    public bool IsOverPin { get; private set; }

    public void LockTouch()
    {
        isTouchLocked = true;
        // Presses under way are forgotten, so a finger still down after UnlockTouch does nothing
        // until it begins a new touch.
        HandlersWithID.Clear();
    }

    public void UnlockTouch() => isTouchLocked = false;

    public void OnSwipeByFinger(int fingerID)
    {
        HandlersWithID.Remove(fingerID);
        Pulled?.Invoke();
    }

    protected override void OnFrame()
    {
        // The lock is tested before each touch, so a LockTouch called while one finger is followed
        // stops the rest in the same frame.
        for (int index = 0; index < Pointer.Touches.Count && !isTouchLocked; index++)
            Follow(Pointer.Touches[index]);

        bool isPointing = !isTouchLocked && GameInput.IsPointerFree;
        IsOverPin = false;
        foreach (var pin in Pins)
        {
            bool isLit = isPointing && pin.Contains(InWorld(Pointer.Position));
            pin.IsLit = isLit;
            IsOverPin |= isLit;
        }
    }

    void Follow(Touch touch)
    {
        bool isOwn = GameInput.Owns(touch);
        if (isOwn && touch.Phase == TouchPhase.Began)
            (HandlersWithID[touch.Id] = new(this, touch.Id)).OnTouchDown(InWorld(touch.Position));
        else if (isOwn)
            HandlersWithID.GetValueOrDefault(touch.Id)?.OnTouchMove(InWorld(touch.Position));

        // A touch that is no longer owned counts as lifted, even if the finger is still down.
        if ((touch.HasEnded || !isOwn) && HandlersWithID.Remove(touch.Id, out var handler))
            handler.OnTouchUp();
    }

    Vector3 InWorld(Vector2 screenPoint) => mainCamera.FromScreen(screenPoint + ExtraForwardVector.AsVector2(), ExtraForwardVector.Z);
}

/// <summary>One press: it selects the pins under it, and its swipe pulls the first of them that goes that way.</summary>
sealed class DB_TouchHandler(DB_PinPuller puller, int FingerID)
{
    List<DB_Pin> SelectedPins = [];
    Vector3 InputWorldPos;
    bool _isVib;

    public void OnTouchDown(Vector3 point) => (InputWorldPos, SelectedPins) = (point, puller.Pins.FindAll(pin => pin.Contains(point)));

    public void OnTouchMove(Vector3 point)
    {
        if (SelectedPins.Count == 0)
            return;
        if (!_isVib)
            VibrationSystem.instance?.Vibrate(VibrationSystem.DurationType.MINIMAL);
        _isVib = true;
        if (Vector3.Distance(point, InputWorldPos) > PinRules.SwipeLength)
            Decide(point);
    }

    public void OnTouchUp() => SelectedPins.Clear();

    void Decide(Vector3 end)
    {
        // Subtracting two local points cancels the pin's position and leaves the swipe in the
        // pin's own axes. A swipe of (.3, .1) normalises to about (.95, .32) and pulls; (.3, .2)
        // is .55 sideways and does not.
        var pulled = SelectedPins.Find(pin => PinRules.Pulls(pin.GetLocalPos(end) - pin.GetLocalPos(InputWorldPos)));
        if (pulled != null)
        {
            pulled.Unpin(puller.PinMovingSpeed);
            puller.OnSwipeByFinger(FingerID);
        }
        else
        {
            SelectedPins[0].Shake(new(.025f, .025f, 0), .25f, shakesPerSecond: 16);
        }
        // With nothing selected, later moves return at once, so a press is judged only once,
        // whether it pulled or shook.
        SelectedPins.Clear();
    }
}
