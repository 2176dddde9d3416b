namespace VELTO_KIT;

/// <summary>
/// The row of buttons along the foot of a table, centred below the hand. A button that can't be used now keeps its
/// place (<see cref="Widget.Interactable"/>); one that is deactivated gives it up. The row starts in sight.
/// </summary>
public class ButtonRow : Row
{
    const float Height = 80, MainHeight = 92, AboveEdge = 20, BelowEdge = -124;

    Tween? slide;

    public ButtonRow()
    {
        Gap = 18;
        Vertically = Justify.End;
        Pivot = new(.5f, 0);
        Place = Place.Bottom.Up(AboveEdge);
    }

    /// <summary>From the order to slide in until the order to slide out.</summary>
    public bool IsIn { get; private set; } = true;

    public static Button Plain(string text, Ramp ramp, float width = 190, Sprite? sign = null) =>
        new(text, ramp, sign) { Size = new(width, Height), TextSize = 29 };

    public static Button Square(string name, Sprite sign, Ramp? ramp = null) => new(sign, ramp ?? Ramp.Blue, Height) { Name = name };

    /// <summary>The taller button in the middle, for a <see cref="Button.Caption"/> over an amount.</summary>
    public static Button Main(string name, Ramp ramp, float width = 248) =>
        new("", ramp) { Name = name, Size = new(width, MainHeight), Lip = 8 };

    public Tween SlideIn(float seconds = .3f) => Slide(isIn: true, seconds).SetEase(Ease.OutCubic);

    /// <summary>The buttons stop answering at once, so that a double click gives one answer.</summary>
    public Tween SlideOut(float seconds = .2f) => Slide(isIn: false, seconds);

    /// <summary>Out of sight at once.</summary>
    public void Hide() => SlideOut(0);

    Tween Slide(bool isIn, float seconds)
    {
        slide?.Kill();
        Interactive = IsIn = isIn;
        return slide = this.MoveAnchoredYTo(isIn ? AboveEdge : BelowEdge, seconds);
    }
}
