namespace Tavo.Platform;

public partial class Node
{
    PointerListeners? listeners;
    bool? catchesTouches;

    /// <summary>
    /// Whether a touch on the node's rectangle stops here: set it on a veil or panel to swallow touches. Unless set, a node
    /// catches touches when it takes gestures or has been listened to.
    /// </summary>
    public bool CatchesTouches
    {
        get => catchesTouches ?? (listeners != null || TakenGestures != Gestures.None);
        set => catchesTouches = value;
    }

    /// <summary>When set, touches pass through this node and all below it as if they were not there.</summary>
    public bool LetsTouchesThrough { get; set; }

    /// <summary>When off, this node and all below it still catch touches but begin no gesture. Their look stays.</summary>
    public bool Interactive { get; set; } = true;

    /// <summary>A stroke over it, or anything below it, is no click: for what appears while a hand may still be steering.</summary>
    public bool IgnoresStrokes { get; set; }

    /// <summary>How far beyond its rectangle the node is still hit.</summary>
    public float TouchMargin { get; set; }

    /// <summary>Touching it, or anything below it, leads out of the game being played.</summary>
    public bool LeavesGame { get; set; }

    /// <summary>Touching it, or anything below it, gives up the match or level being played and begins another.</summary>
    public bool RestartsGame { get; set; }

    /// <summary>Listen here: <c>card.Touch.Dragged += pointer => card.WorldPosition = pointer.World</c>.</summary>
    public PointerListeners Touch => listeners ??= new();

    public bool IsInteractiveInScene => IsActiveInScene && Interactive && (TouchParent?.IsInteractiveInScene ?? true);

    /// <summary>What the node itself and its listeners take.</summary>
    public Gestures AllGestures => TakenGestures | (listeners?.Heard ?? Gestures.None);

    /// <summary>The upright box round the node, in design units from the lower left of the screen.</summary>
    public Rect ScreenBounds
    {
        get
        {
            var matrix = DesignMatrix;
            var centre = Screen.FromDesign(Vector2.Transform(LocalBounds.Centre, matrix));
            var across = Vector2.Abs(new Vector2(matrix.M11, matrix.M12) * Size.X);
            var upwards = Vector2.Abs(new Vector2(matrix.M21, matrix.M22) * Size.Y);
            return Rect.Around(centre, across + upwards);
        }
    }

    /// <summary>Gestures and group switches end at a canvas: a dialog is no part of what it happens to hang in.</summary>
    internal Node? TouchParent => this is Canvas ? null : Parent;

    /// <summary>A subclass names here the gestures whose handlers it overrides.</summary>
    protected virtual Gestures TakenGestures => Gestures.None;

    protected internal virtual PointerCursor Cursor =>
        (AllGestures & Gestures.Click) != 0 ? PointerCursor.Hand : PointerCursor.Arrow;

    /// <summary>Whether a point in the node's own units lies on it.</summary>
    protected internal virtual bool IsHitAt(Vector2 point) => Size != Vector2.Zero && LocalBounds.Grown(TouchMargin).Contains(point);

    protected virtual void OnPointerEnter(PointerEvent pointer) { }

    protected virtual void OnPointerExit(PointerEvent pointer) { }

    protected virtual void OnPress(PointerEvent pointer) { }

    /// <summary>A node above took the gesture as its drag: no click will come, though the release still does.</summary>
    protected virtual void OnPressLost(PointerEvent pointer) { }

    protected virtual void OnRelease(PointerEvent pointer) { }

    protected virtual void OnPointerClick(PointerEvent pointer) { }

    protected virtual void OnBeginDrag(PointerEvent pointer) { }

    protected virtual void OnDrag(PointerEvent pointer) { }

    protected virtual void OnEndDrag(PointerEvent pointer) { }

    /// <summary>False hands the whole drag to a node above that wants it, if there is one.</summary>
    protected internal virtual bool WantsDrag(PointerEvent pointer) => true;

    /// <summary>Told to a node that takes drags of every press on or below it; true keeps the press from reaching anyone.</summary>
    protected internal virtual bool OnPressWithin(PointerEvent pointer) => false;

    /// <summary>False passes the turn on to the nodes above.</summary>
    protected internal virtual bool OnWheel(Vector2 notches) => false;

    /// <summary>Asked to bring a node below it into sight.</summary>
    protected internal virtual void Reveal(Node node) { }

    internal void Receive(PointerStep step, PointerEvent pointer)
    {
        if (!IsAlive)
            return;

        Log.Contain(static call => call.Node.Handle(call.Step, call.Pointer), (Node: this, Step: step, Pointer: pointer));
        listeners?.Tell(step, pointer);
    }

    void Handle(PointerStep step, PointerEvent pointer)
    {
        switch (step)
        {
            case PointerStep.Enter: OnPointerEnter(pointer); break;
            case PointerStep.Exit: OnPointerExit(pointer); break;
            case PointerStep.Press: OnPress(pointer); break;
            case PointerStep.LosePress: OnPressLost(pointer); break;
            case PointerStep.Release: OnRelease(pointer); break;
            case PointerStep.Click: OnPointerClick(pointer); break;
            case PointerStep.BeginDrag: OnBeginDrag(pointer); break;
            case PointerStep.Drag: OnDrag(pointer); break;
            case PointerStep.EndDrag: OnEndDrag(pointer); break;
        }
    }
}
