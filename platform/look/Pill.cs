namespace Tavo.Platform;

/// <summary>
/// A word or a number in a capsule: the cream score label, an enamel badge in a ramp ("NEW", a gold "Your turn"), or a sum
/// in <see cref="Ramp.Peacock"/>. The text follows its height; a long one widens the picture round its middle.
/// </summary>
public class Pill : Node, IWorded
{
    public Pill(string text = "", Ramp? ramp = null)
    {
        (Text, Ramp) = (text, ramp);
        Size = new(104, 42);
    }

    public string Text { get; set; }

    public Ramp? Ramp { get; set; }

    /// <summary>A picture before the text, such as the coin.</summary>
    public Sprite? Icon { get; set; }

    TextStyle Style =>
        Ramp == null ? new TextStyle(Size.Y * .595f, Palette.BlackSuit, FontWeight.ExtraBold)
        : Ramp == Ramp.Peacock ? new TextStyle(Size.Y * .625f, Colour.Hex(0xFFE27A), FontWeight.ExtraBold)
        : TextStyle.Outlined(Size.Y * .525f, Ramp);

    bool IWorded.Reads(string text) => Text == text;

    protected override void Draw(Painter painter)
    {
        var middle = Size / 2;
        float iconRoom = Icon == null ? 0 : Size.Y * .76f;
        float content = iconRoom + TextBlock.Measure(Text, Style);
        // Widths come in steps, so that a counting number does not make a new image each frame.
        float width = MathF.Max(Size.X, MathF.Ceiling((content + Size.Y * .7f) / 8) * 8);
        float left = middle.X - content / 2 - iconRoom * .12f;

        painter.Kept(Rect.Around(middle, Size with { X = width }), Ramp, Surfaces.SlabBleed,
            static (painter, box, ramp) => painter.Pill(box, ramp));
        if (Icon != null)
            painter.Draw(Icon, new Vector2(left + Size.Y * .33f, middle.Y), Size.Y * .68f);
        painter.Text(Text, left + iconRoom, middle.Y, Style, TextAlign.Left);
    }
}
