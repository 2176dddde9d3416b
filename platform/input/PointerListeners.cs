namespace Tavo.Platform;

/// <summary>
/// What a component or lambda can hear of the pointer on a node and its children, in this order:
/// entered, pressed, drag began, dragged, released, then clicked or drag ended.
/// </summary>
public sealed class PointerListeners
{
    public event Action<PointerEvent>? Entered;
    public event Action<PointerEvent>? Exited;
    public event Action<PointerEvent>? Pressed;
    public event Action<PointerEvent>? Released;
    public event Action<PointerEvent>? Clicked;

    /// <summary>Listening to any part of a drag makes the node take drags, and a drag then cancels the click.</summary>
    public event Action<PointerEvent>? DragBegan;
    public event Action<PointerEvent>? Dragged;
    public event Action<PointerEvent>? DragEnded;

    internal Gestures Heard =>
        (Pressed != null || Released != null ? Gestures.Press : Gestures.None)
        | (Clicked != null ? Gestures.Click : Gestures.None)
        | (DragBegan != null || Dragged != null || DragEnded != null ? Gestures.Drag : Gestures.None);

    internal void Tell(PointerStep step, PointerEvent pointer)
    {
        var listeners = step switch
        {
            PointerStep.Enter => Entered,
            PointerStep.Exit => Exited,
            PointerStep.Press => Pressed,
            PointerStep.Release => Released,
            PointerStep.Click => Clicked,
            PointerStep.BeginDrag => DragBegan,
            PointerStep.Drag => Dragged,
            PointerStep.EndDrag => DragEnded,
            _ => null,
        };
        Log.Contain(listeners, pointer);
    }
}
