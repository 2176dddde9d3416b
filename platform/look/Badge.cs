/*
 * Draws a short text on a ball that stretches into a pill when the words need it, while the node's
 * own Size stays as set.
 */
namespace Tavo.Platform;

/// <summary>A number on a small ball in a white ring. Red unless a ramp is given.</summary>
public class Badge : Node, IWorded
{
    public Badge(string text = "", Ramp? ramp = null, float radius = 15)
    {
        (Text, Ramp) = (text, ramp ?? Ramp.Red);
        Size = new(2 * radius);
    }

    public string Text { get; set; }

    public Ramp Ramp { get; set; }

    bool IWorded.Reads(string text) => Text == text;

    protected override void Draw(Painter painter)
    {
        var style = new TextStyle(Size.Y * .575f, Colour.White, FontWeight.ExtraBold);
        // At radius 15 the type is 17.25 high with 9 units to spare, so text wider than 21 widens
        // the ball evenly to both sides.
        var size = Size with { X = MathF.Max(Size.X, MathF.Ceiling(TextBlock.Measure(Text, style) + Size.Y * .3f)) };
        painter.Kept(Rect.Around(Size / 2, size), Ramp, bleed: 4, static (painter, box, ramp) =>
        {
            painter.Fill(box.Grown(3), box.Height / 2 + 3, Colour.White);
            painter.Fill(box, box.Height / 2, Brush.Vertical(ramp.Light, ramp.Base, ramp.Shade));
        });
        painter.Text(Text, Size / 2, style);
    }
}
