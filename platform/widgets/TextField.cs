/*
 * Turns keys, typed text, input-method composition and pointer gestures into operations on a
 * TextEditor, which holds the text, caret and selection. Changes to these go through Edit, which
 * runs the operation, restarts the caret's blinking, lays the line out again and raises Changed
 * only if the text differs. What is being composed stays outside Text until Type delivers the
 * final text. Gaining or losing the focus discards it.
 */
namespace Tavo.Platform;

/// <summary>One line of text that a person types. A click or <see cref="Activate"/> gives it the keyboard.</summary>
public partial class TextField : Widget, ITextTaker
{
    const float DoubleClickSeconds = .4f;

    readonly TextEditor editor = new();
    string composition = "";
    /// <summary>
    /// Infinitely long ago, so the first press cannot count as a repeat.
    /// </summary>
    float lastPressTime = float.NegativeInfinity;
    int lastPressIndex;
    int pressesInARow;

    public TextField(string? name = null) : base(name) => Size = new(380, 60);

    /// <summary>Raised whenever the text really changes, by a person or by code.</summary>
    public event Action<string>? Changed;

    /// <summary>Enter was pressed. The field keeps its text and the focus.</summary>
    public event Action<string>? Submitted;

    /// <summary>The field lost the focus.</summary>
    public event Action<string>? EditingEnded;

    public string Text
    {
        get => editor.Text;
        set
        {
            if (value != editor.Text)
                Edit(() => editor.SetText(value));
        }
    }

    /// <summary>Shown while the field is empty.</summary>
    public string Placeholder { get; set; } = "";

    /// <summary>The greatest length of the text; 0 for none.</summary>
    public int Limit
    {
        get => editor.Limit;
        set
        {
            // Setting the same text again puts it through the editor under the new limit; Edit
            // then reports any difference.
            editor.Limit = value;
            Edit(() => editor.SetText(Text));
        }
    }

    /// <summary>
    /// Filters what is typed or pasted, keeping only 0 to 9. Text set by code does not pass through
    /// this filter.
    /// </summary>
    public bool DigitsOnly { get; set; }

    /// <summary>A pill with a lens at the left and, once there is text, a button that clears it.</summary>
    public bool IsSearch { get; init; }

    protected override Gestures TakenGestures => Gestures.Press | Gestures.Drag;

    protected internal override PointerCursor Cursor =>
        !Interactable ? PointerCursor.Arrow : IsOnClearButton(Pointer.Position) ? PointerCursor.Hand : PointerCursor.Text;

    /// <summary>Gives the field the keyboard, with the caret at the end.</summary>
    public void Activate()
    {
        Edit(() => editor.MoveTo(Text.Length));
        Focus.Give(this);
    }

    public void Deactivate()
    {
        if (Focus.Holder == this)
            Focus.Clear();
    }

    void ITextTaker.Type(string text) => Edit(() =>
    {
        // Cleared first, or the line would show the composed text beside the final one.
        composition = "";
        InsertAllowed(text);
    });

    void ITextTaker.Compose(string text) => Edit(() =>
    {
        composition = text;
        // Inserting nothing removes the selection, so the composition takes its place. An empty
        // composition leaves the editor alone.
        if (text != "")
            editor.Insert("");
    });

    protected internal override void OnFocusChanged(bool focused)
    {
        use.To(focused ? 1 : 0, FocusSeconds);
        // Runs for gain and loss alike: it drops an unfinished composition and lays the line out
        // for the new state. EditingEnded comes after it and so gets only the finished text.
        Edit(() => composition = "");
        if (!focused)
            Log.Contain(EditingEnded, Text);
    }

    protected override void OnPress(PointerEvent pointer)
    {
        if (!IsUsable)
            return;

        // Comes before the test for the clear button, so that clearing also leaves the field ready
        // for typing.
        Focus.Give(this);
        if (IsOnClearButton(pointer.Position))
        {
            Text = "";
            return;
        }

        int index = IndexAt(pointer);
        // Presses at the same index, each less than .4 seconds after the last, add up: the first
        // sets the caret, the second selects the word, the third and later ones select everything.
        bool isRepeat = index == lastPressIndex && Clock.RealTime - lastPressTime < DoubleClickSeconds;
        (pressesInARow, lastPressIndex, lastPressTime) = (isRepeat ? pressesInARow + 1 : 1, index, Clock.RealTime);
        Edit(() =>
        {
            editor.MoveTo(index);
            if (pressesInARow == 2)
                editor.SelectWord();
            else if (pressesInARow > 2)
                editor.SelectAll();
        });
    }

    /// <summary>
    /// Takes mainly horizontal drags, which select text, and declines mainly vertical ones. An
    /// exact diagonal counts as horizontal.
    /// </summary>
    protected internal override bool WantsDrag(PointerEvent pointer) =>
        IsUsable && MathF.Abs(pointer.Delta.X) >= MathF.Abs(pointer.Delta.Y);

    protected override void OnDrag(PointerEvent pointer)
    {
        // The anchor stays where the press put it, and only the caret follows the pointer.
        if (Focus.Holder == this)
            Edit(() => editor.MoveTo(IndexAt(pointer), select: true));
    }

    protected internal override bool OnKey(KeyStroke stroke)
    {
        // While the input method composes, the keys are its own.
        if (composition != "")
            return true;

        // A held Enter submits once, since its repeats are ignored.
        if (stroke.Key != Key.Enter)
            Edit(() => Apply(stroke));
        else if (!stroke.IsRepeat)
            Log.Contain(Submitted, Text);
        // Uses up keys that Apply has no case for as well.
        return true;
    }

    void Apply(KeyStroke stroke)
    {
        switch (stroke.Key)
        {
            case Key.Left or Key.Right:
                editor.Step(stroke.Key == Key.Left ? -1 : 1, byWord: stroke.Control, select: stroke.Shift);
                break;
            case Key.Home or Key.End:
                editor.MoveTo(stroke.Key == Key.Home ? 0 : Text.Length, select: stroke.Shift);
                break;
            case Key.Backspace or Key.Delete:
                editor.Erase(stroke.Key == Key.Backspace ? -1 : 1, byWord: stroke.Control);
                break;
            case Key.A when stroke.Control:
                editor.SelectAll();
                break;
            // The condition covers both keys, so without a selection the clipboard keeps its
            // content.
            case Key.C or Key.X when stroke.Control && editor.HasSelection:
                Desktop.Clipboard = editor.Selection;
                if (stroke.Key == Key.X)
                    editor.Insert("");
                break;
            case Key.V when stroke.Control:
                InsertAllowed(Desktop.Clipboard);
                break;
        }
    }

    void InsertAllowed(string text)
    {
        string allowed = DigitsOnly ? string.Concat(text.Where(char.IsAsciiDigit)) : text;
        // Inserting an empty string would erase the selection. With DigitsOnly, pasting "12a3"
        // inserts "123", while "abc" changes nothing.
        if (allowed != "")
            editor.Insert(allowed);
    }

    void Edit(Action change)
    {
        string before = Text;
        change();
        lastEditTime = Clock.RealTime;
        // Precedes Changed, so that a listener finds the layout up to date, and may itself set
        // Text.
        LayOutAnew();
        if (Text != before)
            Log.Contain(Changed, Text);
    }
}
