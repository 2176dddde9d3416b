namespace Tavo.Platform;

/// <summary>One step of a gesture.</summary>
/// <param name="Position">Design units from the lower left of the screen.</param>
/// <param name="Delta">In a drag, the way since its last step; at its beginning, the way since the press.</param>
/// <param name="Under">The topmost node that catches touches at <paramref name="Position"/>.</param>
public readonly record struct PointerEvent(int Finger, Vector2 Position, Vector2 Delta, Vector2 PressPosition, Node? Under)
{
    /// <summary>A hand slips while it clicks, but no farther than this.</summary>
    public const float SlipDistance = 28;

    public Vector2 Design => Screen.ToDesign(Position);

    public Vector2 World => Screen.ToWorld(Position);

    /// <summary>The position in a node's own units: from its pivot, y up, as its children's positions count.</summary>
    public Vector2 In(Node node) => node.DesignToLocal(Design);

    /// <summary>The position as the node paints: from its upper left, y down.</summary>
    public Vector2 OnDrawingOf(Node node) => node.PainterPoint(In(node));

    public Vector2 DeltaIn(Node node) => In(node) - node.DesignToLocal(Design - Delta);
}

/// <summary>Each kind of gesture goes to the node that was hit or to its closest ancestor that takes that kind.</summary>
[Flags]
public enum Gestures { None = 0, Press = 1, Click = 2, Drag = 4, Wheel = 8 }

enum PointerStep { Enter, Exit, Press, LosePress, Release, Click, BeginDrag, Drag, EndDrag }
