/*
 * Lays out and paints the field's single line of text. Draw paints the well, then clips and shifts
 * the painter so that x 0 is where the text begins, and marks and text are drawn from there. The
 * line is built on first use, with the composition inserted at the caret, and kept until
 * LayOutAnew drops it. LayOutAnew must therefore run after a change to text, caret, composition or
 * style. IndexAt undoes Draw's shift to turn a pointer into an index.
 */
namespace Tavo.Platform;

public partial class TextField
{
    const float FocusSeconds = .12f;
    const float BlinkSeconds = 1.06f;
    const float CaretWidth = 3;
    const float ClearRadius = 19;

    static readonly Shape Lens = Shape.Parse("M-1.5-7.5A6 6 0 1 1-1.6-7.5M3 3L8 8");

    Glide use;
    TextStyle? ownStyle;
    TextBlock? line;
    float lastEditTime;
    float scroll;

    public TextStyle Style
    {
        get => ownStyle ?? (IsSearch ? TextStyle.OnCream(25) : TextStyle.OnCream(23, FontWeight.SemiBold));
        set
        {
            ownStyle = value;
            LayOutAnew();
        }
    }

    /// <summary>For a short entry: it stands in the middle. A placeholder stays at the left, after the caret.</summary>
    public bool IsCentred { get; init; }

    /// <summary>For a placeholder that would not fit in the style of the entry.</summary>
    public TextStyle? PlaceholderStyle { get; init; }

    /// <summary>The text with what the input method is composing at the caret.</summary>
    TextBlock Line => line ??= new TextBlock(Text.Insert(editor.Caret, composition), Style);

    float CaretX => Line.CaretX(editor.Caret + composition.Length);

    /// <summary>
    /// In a search field of 380 by 60 the box runs from 72 to 314, which leaves the right end to
    /// the clear button around x 348.
    /// </summary>
    Rect TextBox => IsSearch ? new(72, 0, Size.X - 72 - Size.Y - 6, Size.Y) : new(Margin, 0, Size.X - 2 * Margin, Size.Y);

    bool ShowsPlaceholder => Line.Text == "" && Placeholder != "";

    float Margin => IsCentred && !ShowsPlaceholder ? MathF.Max(22, (Size.X - Line.Width) / 2 - CaretWidth) : 22;

    Vector2 ClearCentre => new(Size.X - Size.Y / 2 - 2, Size.Y / 2 + 1);

    protected override void Draw(Painter painter)
    {
        PaleIfDisabled(painter);
        ControlArt.Well(painter, Area, IsSearch ? Size.Y / 2 : 18, HoverShare, Posed == WidgetPose.Focused ? 1 : use.Value);
        if (IsSearch)
            DrawSearchSigns(painter);

        var box = TextBox;
        float middle = Size.Y / 2 + 1;
        painter.Clip(box.Grown(CaretWidth + 1));
        painter.Translate(box.X - scroll, middle);

        // Drawn before the text, so that the selection lies beneath the letters.
        if (IsFocused)
            DrawMarks(painter);
        if (ShowsPlaceholder)
            painter.Text(Placeholder, CaretWidth, 0, PlaceholderStyle ?? Style with { Colour = ControlArt.Hint }, TextAlign.Left, box.Width);
        else
            painter.Draw(Line, new(0, -Line.Height / 2));
    }

    /// <summary>
    /// Left empty because the well already shows the focus through its last argument.
    /// </summary>
    private protected override void DrawFocus(Painter painter) { }

    void DrawSearchSigns(Painter painter)
    {
        ControlArt.Sign(painter, Lens, 40, Size.Y / 2 + 1, 30, IsFocused ? Ramp.Blue.Shade : Colour.Hex(0xB08A5A));
        if (Text == "")
            return;

        bool isAimedAt = IsHovered && IsOnClearButton(Pointer.Position);
        painter.Circle(ClearCentre, ClearRadius, isAimedAt ? ControlArt.Contour : ControlArt.Groove);
        ControlArt.Sign(painter, ControlArt.Cross, ClearCentre.X, ClearCentre.Y, 22, ControlArt.Paper);
    }

    void DrawMarks(Painter painter)
    {
        float caret = CaretX;
        float height = Style.Size * 1.3f;
        float anchor = Line.CaretX(editor.Anchor);
        // The anchor may lie on either side of the caret. While composing, the caret stands after
        // the composed text, so the span underlines it.
        var span = new Rect(MathF.Min(anchor, caret), -height / 2, MathF.Abs(caret - anchor), height);
        if (composition != "")
            painter.Fill(span with { Y = height / 2, Height = 2 }, 1, Ramp.Blue.Base);

        // Counted from the last edit, so the caret shows for the first .64 of each 1.06 seconds
        // and stays visible during typing.
        if (editor.HasSelection)
            painter.Fill(span.Grown(2), 6, Ramp.Blue.Light.WithAlpha(.45f));
        else if (Posed == WidgetPose.Focused || (Clock.RealTime - lastEditTime) % BlinkSeconds < BlinkSeconds * .6f)
            painter.Fill(new Rect(caret - 1, -height / 2, CaretWidth, height), CaretWidth / 2, Ramp.Blue.Base);
    }

    /// <summary>Also slides a long text so that the caret stays in sight.</summary>
    void LayOutAnew()
    {
        line?.Release();
        line = null;
        if (Focus.Holder != this)
        {
            scroll = 0;
            return;
        }

        float room = MathF.Max(0, TextBox.Width);
        float most = MathF.Max(0, Line.CaretX(Line.Text.Length) - room);
        // The inner clamp brings the caret into the box, the outer one leaves no gap after the
        // text. With room 200, text 500 and caret 450, a scroll of 0 becomes 250.
        scroll = Math.Clamp(Math.Clamp(scroll, CaretX - room, CaretX), 0, most);
    }

    /// <summary>
    /// The line may be longer than Text by the composition, hence the upper bound.
    /// </summary>
    int IndexAt(PointerEvent pointer) => Math.Min(Line.IndexAt(pointer.OnDrawingOf(this).X - TextBox.X + scroll), Text.Length);

    bool IsOnClearButton(Vector2 screenPoint) =>
        IsSearch && Text != "" && PainterPoint(DesignToLocal(Screen.ToDesign(screenPoint))).X > TextBox.Right;
}
