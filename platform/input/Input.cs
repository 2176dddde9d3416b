namespace Tavo.Platform;

public enum PointerCursor { Arrow, Hand, Text, Hidden }

/// <summary>
/// The one door for what a person does. Events wait here and are handled, in order, at the start of the next frame.
/// Positions are design units from the lower left; the mouse is finger 0.
/// </summary>
public static class Input
{
    enum Kind { Move, Press, Release, Leave, Wheel, KeyDown, KeyUp, Text, Composition, FocusLost }

    readonly record struct Event(Kind Kind, Vector2 Vector = default, int Finger = 0, KeyStroke Stroke = default, string Text = "");

    static readonly Queue<Event> waiting = [];
    static readonly List<Finger> fingers = [];

    /// <summary>The shape the mouse should have where it is now.</summary>
    public static PointerCursor Cursor => fingers.Find(static finger => finger.Id == 0)?.Cursor ?? PointerCursor.Arrow;

    /// <summary>Where on the screen text is being typed, for the system's input method; null while none is wanted.</summary>
    public static Rect? TextArea => Focus.Holder is ITextTaker ? Focus.Holder.ScreenBounds : null;

    public static void MovePointer(Vector2 position, int finger = 0) => waiting.Enqueue(new(Kind.Move, position, finger));

    public static void PressPointer(Vector2 position, int finger = 0) => waiting.Enqueue(new(Kind.Press, position, finger));

    public static void ReleasePointer(Vector2 position, int finger = 0) => waiting.Enqueue(new(Kind.Release, position, finger));

    /// <summary>The mouse left the window.</summary>
    public static void LeavePointer() => waiting.Enqueue(new(Kind.Leave));

    /// <summary>Up and right are positive; touch pads give fractions of a notch.</summary>
    public static void TurnWheel(Vector2 notches) => waiting.Enqueue(new(Kind.Wheel, notches));

    public static void PressKey(Key key, KeyModifiers modifiers = KeyModifiers.None, bool repeat = false) =>
        waiting.Enqueue(new(Kind.KeyDown, Stroke: new(key, modifiers, repeat)));

    public static void ReleaseKey(Key key) => waiting.Enqueue(new(Kind.KeyUp, Stroke: new(key)));

    public static void TypeText(string text) => waiting.Enqueue(new(Kind.Text, Text: text));

    /// <summary>Half-typed text of the input method; empty when it has none any more.</summary>
    public static void Compose(string text) => waiting.Enqueue(new(Kind.Composition, Text: text));

    /// <summary>The window lost the focus: all that is held is let go, without a click.</summary>
    public static void LoseFocus() => waiting.Enqueue(new(Kind.FocusLost));

    internal static void Dispatch()
    {
        Pointer.BeginFrame();
        Keys.BeginFrame();
        DoubleClick.BeginFrame();
        Focus.DropIfUnusable();
        while (waiting.TryPeek(out var next) && !MustWait(next))
            Log.Contain(static happened => Handle(happened), waiting.Dequeue());
        GameInput.LoseCoveredPresses();

        // Things also move under a pointer that rests.
        foreach (var finger in fingers)
            Log.Contain(static resting => resting.UpdateHover(), finger);
    }

    internal static void Reset()
    {
        waiting.Clear();
        fingers.Clear();
        Pointer.Reset();
        Keys.ReleaseAll();
        Keys.BeginFrame();
        Focus.Clear();
        BackKey.Reset();
        DoubleClick.Reset();
        Pressable.ForgetListeners();
    }

    /// <summary>A finger goes down or up at most once a frame, so that games which poll see both.</summary>
    static bool MustWait(Event next) => next.Kind switch
    {
        Kind.Release => Pointer.PhaseOf(next.Finger) == TouchPhase.Began,
        Kind.Press => Pointer.WentUp || Pointer.PhaseOf(next.Finger) is TouchPhase.Ended or TouchPhase.Cancelled,
        Kind.FocusLost => Pointer.WentDown,
        _ => false,
    };

    static void Handle(Event happened)
    {
        switch (happened.Kind)
        {
            case Kind.Move:
                Move(FingerWith(happened.Finger), happened.Vector);
                break;
            case Kind.Press:
                Press(FingerWith(happened.Finger), happened.Vector);
                break;
            case Kind.Release:
                Move(FingerWith(happened.Finger), happened.Vector);
                Release(FingerWith(happened.Finger), TouchPhase.Ended);
                break;
            case Kind.Leave:
                FingerWith(0).Leave();
                break;
            case Kind.Wheel:
                Pointer.Wheel += happened.Vector;
                FingerWith(0).TurnWheel(happened.Vector);
                break;
            case Kind.KeyDown:
                PressKey(happened.Stroke);
                break;
            case Kind.KeyUp:
                Keys.Release(happened.Stroke.Key);
                break;
            case Kind.Text:
                (Focus.Holder as ITextTaker)?.Type(happened.Text);
                break;
            case Kind.Composition:
                (Focus.Holder as ITextTaker)?.Compose(happened.Text);
                break;
            case Kind.FocusLost:
                Keys.ReleaseAll();
                fingers.ForEach(static finger => Release(finger, TouchPhase.Cancelled));
                break;
        }
    }

    static void Move(Finger finger, Vector2 position)
    {
        if (finger.Id != 0 && !finger.IsDown)
            return;

        Pointer.Move(finger.Id, position);
        finger.Move(position);
    }

    static void Press(Finger finger, Vector2 position)
    {
        if (finger.IsDown || (!Pointer.MultiTouch && Pointer.IsDown) || DoubleClick.HasSecondHalfAt(position))
            return;

        Pointer.Move(finger.Id, position);
        Pointer.Press(finger.Id, position);
        GameInput.NotePress(finger.Id, position);
        finger.Move(position);
        finger.Press();
    }

    static void Release(Finger finger, TouchPhase phase)
    {
        if (!finger.IsDown)
            return;

        Pointer.End(finger.Id, phase);
        finger.Release(mayClick: phase == TouchPhase.Ended);
        if (finger.Id != 0)
            finger.Leave();
    }

    static void PressKey(KeyStroke stroke)
    {
        if (stroke.Key == Key.Escape)
        {
            if (stroke.IsRepeat)
                return;

            if (Focus.Holder is ITextTaker)
                Focus.Clear();
            BackKey.Press();
        }
        else if (!Focus.Offer(stroke) && !stroke.IsRepeat)
        {
            Keys.Press(stroke.Key);
        }
    }

    static Finger FingerWith(int id)
    {
        foreach (var known in fingers)
        {
            if (known.Id == id)
                return known;
        }

        var finger = new Finger(id);
        fingers.Add(finger);
        return finger;
    }
}
