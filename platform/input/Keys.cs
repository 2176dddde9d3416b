namespace Tavo.Platform;

/// <summary>
/// The keyboard as games read it. A key that the focused widget used does not show here, and Escape never does:
/// see <see cref="BackKey"/>.
/// </summary>
public static class Keys
{
    static readonly HashSet<Key> held = [];
    static readonly HashSet<Key> pressed = [];

    public static bool IsDown(Key key) => held.Contains(key);

    /// <summary>True for the one frame in which the key was pressed.</summary>
    public static bool WentDown(Key key) => pressed.Contains(key);

    internal static void BeginFrame() => pressed.Clear();

    internal static void Press(Key key)
    {
        if (held.Add(key))
            pressed.Add(key);
    }

    internal static void Release(Key key) => held.Remove(key);

    internal static void ReleaseAll() => held.Clear();
}
