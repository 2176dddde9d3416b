namespace Tavo.Platform;

/// <summary>Routes the gestures of one finger, or of the mouse, to the nodes that take them.</summary>
sealed class Finger(int id)
{
    const float DragDistance = 10;

    List<Node> hovered = [];
    List<Node> hoveredBefore = [];
    bool isOnScreen;
    bool isDragging;
    bool isStroke;
    Vector2 position;
    Vector2 pressPosition;
    Node? under;
    Node? hit;
    Node? pressed;
    Node? clickable;
    Node? dragged;
    Node? coverAtPress;

    public int Id => id;

    public bool IsDown { get; private set; }

    public PointerCursor Cursor
    {
        get
        {
            // What is only dragged, or read by a game that polls, takes no press and has its say all the same.
            var shown = (IsDown ? pressed : Nearest(under, Gestures.Press | Gestures.Click)) ?? FirstInteractive(IsDown ? hit : under);
            return shown is { IsAlive: true } ? shown.Cursor : PointerCursor.Arrow;
        }
    }

    public void Move(Vector2 to)
    {
        var delta = to - position;
        position = to;
        isOnScreen = true;
        UpdateHover();
        isStroke |= IsDown && Vector2.Distance(position, pressPosition) >= PointerEvent.SlipDistance;

        if (!IsDown || delta == Vector2.Zero || WasCovered())
            return;

        if (!isDragging && Vector2.Distance(position, pressPosition) >= DragDistance)
        {
            isDragging = true;
            delta = position - pressPosition;
            BeginDrag(Event(delta));
        }

        if (dragged is { IsActiveInScene: true })
            dragged.Receive(PointerStep.Drag, Event(delta));
    }

    public void Press()
    {
        IsDown = true;
        isDragging = isStroke = false;
        pressPosition = position;
        hit = under;
        coverAtPress = GameInput.Cover;
        Focus.NotePress(hit);

        if (IsPressHeldBack())
            return;

        clickable = Nearest(hit, Gestures.Click);
        pressed = Nearest(hit, Gestures.Press | Gestures.Click);
        pressed?.Receive(PointerStep.Press, Event());
    }

    public void Release(bool mayClick)
    {
        var pointer = Event();
        var (toRelease, toClick, toDrop) = (pressed, clickable, dragged);
        bool isClick = mayClick && toClick != null && Nearest(under, Gestures.Click) == toClick && !(isStroke && IgnoresStrokes(toClick));
        IsDown = false;
        hit = pressed = clickable = dragged = coverAtPress = null;

        // A button that acts when pressed may be gone by now.
        if (toClick is Pressable or Veil && (isClick || (mayClick && !isDragging)))
            DoubleClick.Note(toClick, position);

        // A node hidden meanwhile still hears the end of what it began, so that it can tidy up.
        toRelease?.Receive(PointerStep.Release, pointer);
        if (isClick && toClick!.IsActiveInScene)
            toClick.Receive(PointerStep.Click, pointer);
        toDrop?.Receive(PointerStep.EndDrag, pointer);
    }

    public void Leave()
    {
        isOnScreen = false;
        UpdateHover();
    }

    public void TurnWheel(Vector2 notches)
    {
        // Beside the screen the wheel works as over the nearest edge.
        var target = under ?? (isOnScreen ? HitTest.At(Vector2.Clamp(position, Vector2.One, Screen.Size - Vector2.One)) : null);
        for (var node = Nearest(target, Gestures.Wheel); node != null; node = Nearest(node.TouchParent, Gestures.Wheel))
        {
            if (node.OnWheel(notches))
                return;
        }
    }

    public void UpdateHover()
    {
        under = isOnScreen ? HitTest.At(position) : null;
        (hovered, hoveredBefore) = (hoveredBefore, hovered);
        for (var node = FirstInteractive(under); node != null; node = node.TouchParent)
            hovered.Add(node);

        foreach (var node in hoveredBefore)
        {
            if (!hovered.Contains(node))
                node.Receive(PointerStep.Exit, Event());
        }

        for (int index = hovered.Count - 1; index >= 0; index--)
        {
            if (!hoveredBefore.Contains(hovered[index]))
                hovered[index].Receive(PointerStep.Enter, Event());
        }
        hoveredBefore.Clear();
    }

    /// <summary>The node itself or its closest ancestor that takes one of the gestures.</summary>
    public static Node? Nearest(Node? from, Gestures wanted)
    {
        var node = FirstInteractive(from);
        while (node != null && (node.AllGestures & wanted) == 0)
            node = node.TouchParent;
        return node;
    }

    static bool IgnoresStrokes(Node? node) => node != null && (node.IgnoresStrokes || IgnoresStrokes(node.TouchParent));

    static Node? FirstInteractive(Node? from)
    {
        var first = from;
        for (var node = from; node != null; node = node.TouchParent)
        {
            if (!node.Interactive)
                first = node.TouchParent;
        }
        return first;
    }

    /// <summary>What a dialog has covered is dragged no further. What lay beside a veil from the start is not covered by it.</summary>
    bool WasCovered() =>
        hit != null && GameInput.Cover is { } cover && cover != coverAtPress && GameInput.CoverOf(hit) == null;

    bool IsPressHeldBack()
    {
        bool isHeldBack = false;
        for (var node = Nearest(hit, Gestures.Drag); node != null; node = Nearest(node.TouchParent, Gestures.Drag))
            isHeldBack |= node.OnPressWithin(Event());
        return isHeldBack;
    }

    void BeginDrag(PointerEvent pointer)
    {
        var nearest = hit is { IsActiveInScene: true } ? Nearest(hit, Gestures.Drag) : null;
        var willing = nearest;
        while (willing != null && !willing.WantsDrag(pointer))
            willing = Nearest(willing.TouchParent, Gestures.Drag);

        dragged = willing ?? nearest;
        if (dragged == null)
            return;

        clickable = null;
        if (pressed != dragged)
            pressed?.Receive(PointerStep.LosePress, pointer);
        dragged.Receive(PointerStep.BeginDrag, pointer);
    }

    PointerEvent Event(Vector2 delta = default) => new(id, position, delta, pressPosition, under);
}
