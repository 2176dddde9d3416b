namespace Two048;

/// <summary>Turns the arrow keys, and drags that begin on it, into directions. It lies under the buttons.</summary>
sealed class InputRecognition : Node
{
    /// <summary>In world units.</summary>
    const float ShortestSwipeSquared = .1f;

    static readonly (Key Key, Direction Direction)[] Arrows =
        [(Key.Right, Direction.RIGHT), (Key.Left, Direction.LEFT), (Key.Up, Direction.UP), (Key.Down, Direction.DOWN)];

    public event Action<Direction>? OnSwipe;

    protected override Gestures TakenGestures => Gestures.Drag;

    /// <summary>None for a way that is too short. Up has the widest sector, right the narrowest.</summary>
    public static Direction? DirectionOf(Vector2 way)
    {
        if (way.LengthSquared() < ShortestSwipeSquared)
            return null;

        return ((way.Degrees() + 360) % 360) switch
        {
            < 40 or >= 320 => Direction.RIGHT,
            < 140 => Direction.UP,
            < 230 => Direction.LEFT,
            _ => Direction.DOWN,
        };
    }

    protected override void OnEndDrag(PointerEvent pointer)
    {
        if (!GameInput.WasInterrupted && DirectionOf(pointer.World - Screen.ToWorld(pointer.PressPosition)) is { } direction)
            OnSwipe?.Invoke(direction);
    }

    protected override void OnFrame()
    {
        foreach (var (key, direction) in Arrows)
        {
            if (GameInput.KeyWentDown(key))
                OnSwipe?.Invoke(direction);
        }
    }
}
