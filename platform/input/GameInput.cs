namespace Tavo.Platform;

/// <summary>
/// <see cref="Pointer"/> and <see cref="Keys"/> without what is meant for a widget or a dialog. A press belongs to the game
/// or not from its first frame to its release, wherever it goes. A game loses its press when a dialog opens over it or the
/// window loses the focus: it is down no more and never goes up, for nobody meant to let go.
/// </summary>
public static class GameInput
{
    static readonly HashSet<int> gameFingers = [];

    public static bool WentDown => Pointer.WentDown && Owns(Pointer.Touches[0]);

    public static bool IsDown => Pointer.IsDown && Owns(Pointer.Touches[0]);

    public static bool WentUp => Pointer.WentUp && Owns(Pointer.Touches[0]);

    /// <summary>Whether a press at the pointer would be the game's: for aiming and lighting up under a mouse that hovers.</summary>
    public static bool IsPointerFree => IsFree(Pointer.Position);

    /// <summary>Whether a dialog, a modal panel, an ad or the loading overlay lies over the game.</summary>
    public static bool IsCovered => Cover != null;

    /// <summary>At the end of a drag: a dialog has opened over it or the window has lost the focus, so nobody meant to let go.</summary>
    public static bool WasInterrupted => IsCovered || Pointer.Touches is [{ Phase: TouchPhase.Cancelled }, ..];

    public static bool Owns(Touch touch) => touch.Phase != TouchPhase.Cancelled && gameFingers.Contains(touch.Id);

    public static bool KeyWentDown(Key key) => Keys.WentDown(key) && !IsCovered;

    public static bool KeyIsDown(Key key) => Keys.IsDown(key) && !IsCovered;

    /// <summary>What lies over the game.</summary>
    internal static Node? Cover => CoverOf(HitTest.At(Screen.Size / 2));

    internal static void NotePress(int finger, Vector2 position) =>
        _ = IsFree(position) ? gameFingers.Add(finger) : gameFingers.Remove(finger);

    internal static void LoseCoveredPresses()
    {
        if (Pointer.Touches.Count > 0 && gameFingers.Count > 0 && IsCovered)
            gameFingers.Clear();
    }

    /// <summary>The veil, panel or canvas over the game that a node is or belongs to.</summary>
    internal static Node? CoverOf(Node? node) =>
        node is null or Veil or Panel { Modal: true } or Canvas { Layer: > Layer.TablePanels } ? node : CoverOf(node.TouchParent);

    static bool IsFree(Vector2 point)
    {
        var hit = HitTest.At(point);
        return new Rect(Screen.Size).Contains(point) && CoverOf(hit) == null && !IsWithinWidget(hit);
    }

    static bool IsWithinWidget(Node? node) => node != null && (node is Widget || IsWithinWidget(node.TouchParent));
}
