namespace Tavo.Platform;

public enum TouchPhase { Began, Moved, Stationary, Ended, Cancelled }

/// <summary>One finger in this frame; the mouse is finger 0 while its button is held.</summary>
/// <param name="Position">Design units from the lower left.</param>
/// <param name="Delta">The way it went in this frame.</param>
public readonly record struct Touch(int Id, Vector2 Position, Vector2 Delta, TouchPhase Phase)
{
    public bool HasEnded => Phase is TouchPhase.Ended or TouchPhase.Cancelled;
}

/// <summary>The pointer as games read it, frame by frame. Widgets do not block it: for that, see <see cref="GameInput"/>.</summary>
public static class Pointer
{
    static readonly List<Touch> touches = [];

    /// <summary>Where the mouse or the first finger is, in design units from the lower left.</summary>
    public static Vector2 Position { get; private set; }

    public static Vector2 WorldPosition => Screen.ToWorld(Position);

    /// <summary>True for the one frame of the press; never together with <see cref="WentUp"/>.</summary>
    public static bool WentDown => touches is [{ Phase: TouchPhase.Began }, ..];

    /// <summary>True from the frame of the press until the frame before the release.</summary>
    public static bool IsDown => touches is [{ HasEnded: false }, ..];

    public static bool WentUp => touches is [{ HasEnded: true }, ..];

    /// <summary>The fingers on the screen, oldest first. A lifted finger stays for the frame in which it ended.</summary>
    public static IReadOnlyList<Touch> Touches => touches;

    /// <summary>Notches that the wheel turned in this frame; up is positive.</summary>
    public static Vector2 Wheel { get; internal set; }

    /// <summary>When off, a second finger is ignored. It is on again after every scene change.</summary>
    public static bool MultiTouch { get; set; } = true;

    internal static void BeginFrame()
    {
        Wheel = Vector2.Zero;
        touches.RemoveAll(static touch => touch.HasEnded);
        for (int index = 0; index < touches.Count; index++)
            touches[index] = touches[index] with { Delta = Vector2.Zero, Phase = TouchPhase.Stationary };
    }

    internal static TouchPhase? PhaseOf(int finger) => IndexOf(finger) is >= 0 and var index ? touches[index].Phase : null;

    internal static void Press(int finger, Vector2 position) => touches.Add(new(finger, position, Vector2.Zero, TouchPhase.Began));

    internal static void Move(int finger, Vector2 position)
    {
        int index = IndexOf(finger);
        if (index == 0 || touches.Count == 0)
            Position = position;
        if (index < 0 || touches[index].HasEnded || touches[index].Position == position)
            return;

        var touch = touches[index];
        var phase = touch.Phase == TouchPhase.Began ? TouchPhase.Began : TouchPhase.Moved;
        touches[index] = new(finger, position, touch.Delta + position - touch.Position, phase);
    }

    internal static void End(int finger, TouchPhase phase)
    {
        int index = IndexOf(finger);
        touches[index] = touches[index] with { Phase = phase };
    }

    internal static void Reset()
    {
        touches.Clear();
        Position = Wheel = Vector2.Zero;
    }

    static int IndexOf(int finger)
    {
        for (int index = 0; index < touches.Count; index++)
        {
            if (touches[index].Id == finger)
                return index;
        }
        return -1;
    }
}
