/*
 * Turns presses, drags and keys into one stored number and draws it as a knob on a track. Input
 * ends in Value's setter, the one place that rounds, clamps, starts the knob's glide and raises
 * Changed; the setters of Min, Max and WholeSteps go through it too. Draw follows the gliding
 * share, while presses are measured from the stored one. OnPress has to come before OnDrag, as it
 * sets the grip that OnDrag subtracts.
 */
namespace Tavo.Platform;

/// <summary>A marigold on a track. It is as wide as its track; the knob travels between the middles of the round ends.</summary>
public class Slider : Widget
{
    protected const float TrackHeight = 22;

    const float StepSeconds = .09f;
    const float KeyShare = .05f;

    static readonly Sprite Knob = Sprite.Drawn(new(50), DrawKnob, bleed: 5);
    static readonly Brush Gold = Brush.Vertical(Ramp.Gold.Light, Ramp.Gold.Base, Ramp.Gold.Shade);
    static readonly TextStyle ChosenNumber = TextStyle.OnCream(21, FontWeight.ExtraBold);
    static readonly TextStyle OtherNumber = new(21, Colour.Hex(0xA07B4E));

    Glide shown;
    float stored;
    float grip;

    public Slider(string? name = null) : base(name)
    {
        Size = new(366, 64);
        TouchMargin = 14;
    }

    /// <summary>Raised whenever the stored value really changes, by a person or by code.</summary>
    public event Action<float>? Changed;

    /// <summary>Adds a listener from an initialiser.</summary>
    public Action<float> OnChange
    {
        init => Changed += value;
    }

    public float Min
    {
        get;
        set
        {
            field = value;
            // Sending the stored value through its setter again fits it to the new bound, so
            // moving a bound can raise Changed. What is cut off does not come back when the range
            // widens.
            Value = stored;
        }
    }

    public float Max
    {
        get;
        set
        {
            field = value;
            Value = stored;
        }
    } = 1;

    public bool WholeSteps
    {
        get;
        set
        {
            field = value;
            Value = stored;
        }
    }

    /// <summary>Kept within the range, so set the range first.</summary>
    public float Value
    {
        get => stored;
        set
        {
            float before = stored;
            // Rounding comes before clamping, so a fractional bound can itself be stored: with a
            // Max of 2.5, 3 becomes 2.5. The inner Max keeps Clamp from throwing while Min is
            // above Max; the result is then Min.
            stored = Math.Clamp(WholeSteps ? MathF.Round(value) : value, Min, MathF.Max(Min, Max));
            shown.To(Share, WholeSteps && IsActiveInScene ? StepSeconds : 0);
            if (stored != before)
                Log.Contain(Changed, stored);
        }
    }

    /// <summary>The value from 0 at <see cref="Min"/> to 1 at <see cref="Max"/>.</summary>
    public float Share
    {
        get => Max > Min ? (stored - Min) / (Max - Min) : 0;
        // Lerp runs on beyond 0 and 1, and Value clamps the result. With whole steps from 0 to 4,
        // a share of .3 gives 1.2, is stored as 1 and reads back as .25.
        set => Value = float.Lerp(Min, Max, value);
    }

    /// <summary>A dot for every whole value.</summary>
    public bool ShowsTicks { get; set; }

    /// <summary>The whole values written below the track, for use on cream.</summary>
    public bool ShowsNumbers { get; set; }

    protected override Gestures TakenGestures => Gestures.Press | Gestures.Drag;

    private protected override bool StaysPressedOutside => true;

    /// <summary>How far from its middle the knob can be taken hold of.</summary>
    protected virtual float KnobRadius => Knob.Size.X / 2;

    /// <summary>
    /// 344 at the default width of 366. It is at least 1 because OnDrag divides by it.
    /// </summary>
    float Travel => MathF.Max(1, Size.X - TrackHeight);

    /// <summary>Where the painter finds a share of the track.</summary>
    protected float XOf(float share) => TrackHeight / 2 + share * Travel;

    protected override void OnPress(PointerEvent pointer)
    {
        base.OnPress(pointer);

        // A knob taken by its edge does not jump.
        float fromKnob = pointer.OnDrawingOf(this).X - XOf(Share);
        // Taken 10 to the right of its middle, the knob keeps that distance throughout the drag. A
        // press beyond KnobRadius leaves no grip, and OnDrag brings the knob's middle to the
        // pointer at once.
        grip = MathF.Abs(fromKnob) <= KnobRadius ? fromKnob : 0;
        if (grip == 0)
            OnDrag(pointer);
    }

    protected override void OnDrag(PointerEvent pointer)
    {
        if (IsUsable)
            Share = (pointer.OnDrawingOf(this).X - grip - XOf(0)) / Travel;
    }

    protected internal override bool OnKey(KeyStroke stroke)
    {
        float step = WholeSteps ? 1 : (Max - Min) * KeyShare;
        float? wanted = stroke.Key switch
        {
            Key.Left or Key.Down => stored - step,
            Key.Right or Key.Up => stored + step,
            Key.Home => Min,
            Key.End => Max,
            _ => null,
        };
        // The setter stops a step at the end of the range, and the key still counts as taken
        // there. Other keys return false.
        Value = wanted ?? stored;
        return wanted != null;
    }

    protected override void Draw(Painter painter)
    {
        PaleIfDisabled(painter);
        float knob = XOf(shown.Value);
        var track = new Rect(0, (Size.Y - TrackHeight) / 2, Size.X, TrackHeight);
        painter.Fill(track.Grown(3), TrackHeight / 2 + 3, ControlArt.Contour);
        painter.Fill(track, TrackHeight / 2, ControlArt.Groove);
        painter.Fill(track with { Y = track.Y + 3, Height = TrackHeight - 3 }, TrackHeight / 2, Colour.Hex(0xE2BE88));
        painter.Fill(track with { Width = knob + TrackHeight / 2 }, TrackHeight / 2, Gold);
        painter.Fill(new Rect(7, track.Y + 4, knob - XOf(0), 4), 2, Colour.White.WithAlpha(.6f));
        if (ShowsTicks || ShowsNumbers)
            DrawSteps(painter, knob);

        var knobBox = Rect.Around(new(knob, Size.Y / 2), Knob.Size * (1 + .06f * HoverShare + .12f * PressDepth));
        painter.Draw(Knob, knobBox);
        if (IsFocused)
            ControlArt.FocusRing(painter, knobBox, knobBox.Width / 2);
    }

    /// <summary>
    /// Empty because Draw puts the ring around the knob instead.
    /// </summary>
    private protected override void DrawFocus(Painter painter) { }

    void DrawSteps(Painter painter, float knob)
    {
        // A range from .5 to 3 gives 1, 2 and 3. Max > Min keeps the division below from being by
        // zero.
        for (int step = (int)MathF.Ceiling(Min); step <= Max && Max > Min; step++)
        {
            float x = XOf((step - Min) / (Max - Min));
            if (ShowsTicks)
                painter.Circle(x, Size.Y / 2, 3.4f, (x < knob ? Colour.White : Colour.Hex(0xA67A45)).WithAlpha(.9f));
            // Compared with the stored value, so the number changes at once, while the dots change
            // as the gliding knob passes them.
            if (ShowsNumbers)
                painter.Text(step.ToString(), x, Size.Y / 2 + 42, step == stored ? ChosenNumber : OtherNumber);
        }
    }

    static void DrawKnob(Painter painter)
    {
        var orange = Ramp.Orange;
        // Reaches down to 53 in a box of 50, within the sprite's bleed of 5.
        painter.Circle(25, 30, 23, Palette.Shadow.WithAlpha(.25f));
        painter.Fill(Shape.Flower(25, 25, 25, 10, .14f), orange.Deep);
        painter.Fill(Shape.Flower(25, 25, 21.5f, 10, .14f), Brush.Vertical(orange.Light, orange.Base));
        painter.Circle(25, 25, 12, orange.Shade);
        painter.Circle(25, 25, 9, Ramp.Gold.Light);
        using (painter.At(17, 13, 1, -30))
            painter.Ellipse(0, 0, 5, 3, Colour.White.WithAlpha(.9f));
    }
}
