using static Huntsman2D.Managers;

namespace Huntsman2D;

/// <summary>Turns the pointer into taps on the ground and on guards. Dragging keeps tapping.</summary>
sealed class InputManager : Singleton<InputManager>
{
    const float ControlDelay = 1.5f, LeastStep = .3f, GuardReach = .25f, GroundReach = .2f;

    public Action? onClickGround;
    public Action<EnemyEntity>? onClickEnemy;
    public Vector2 clickPosition;
    public bool hasControl;

    /// <summary>The pointer is over the header's buttons, where even a drag that began on the ground taps nothing.</summary>
    public bool pointerOutsideInputArea;

    /// <summary>On the screen, not in the world: the camera slides under a pointer that is held still, which is no new tap.</summary>
    Vector2? prevClickPos;

    public int TapsTaken { get; private set; }

    public bool IsListening => hasControl && !Game.isPlayerDead && !Game.isLevelComplete && !Game.isPaused;

    public void OnPointerEnter() => pointerOutsideInputArea = true;

    public void OnPointerExit() => pointerOutsideInputArea = false;

    protected override void OnStarted()
    {
        Pointer.MultiTouch = false;
        Level.onLevelStart += GiveControlOnLevelStart;
    }

    protected override void OnFrame()
    {
        var place = Pointer.WorldPosition;
        var guard = IsListening ? Level.Terrain.Touching(place, GuardReach, Terrain.EnemyMask)?.Owner as EnemyEntity : null;
        Level.Yard.Route.Hovered = guard != null && GameInput.IsPointerFree ? guard : null;
        if (!GameInput.IsDown)
        {
            prevClickPos = null;
            return;
        }
        if (!IsListening || pointerOutsideInputArea || (Pointer.Position - prevClickPos)?.Length() < LeastStep * Screen.UnitsPerWorld)
            return;
        if (guard == null && (Game.isFirst || !Level.Terrain.Ground.Grown(Terrain.WallThickness + GroundReach).Contains(place)))
            return;

        (clickPosition, prevClickPos) = (place, Pointer.Position);
        TapsTaken++;
        if (guard != null)
            onClickEnemy?.Invoke(guard);
        else
            onClickGround?.Invoke();
    }

    void GiveControlOnLevelStart()
    {
        if (!Game.isFirst)
            After(ControlDelay, InitialControlDelay);
    }

    void InitialControlDelay() => hasControl = true;
}
