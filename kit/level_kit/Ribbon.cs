/*
 * Draws a slab with a forked tail at each side and one line of text on it. The body is painted
 * through a kept image and the words separately, so Text can change without touching the body.
 */
namespace Tavo.Kit;

/// <summary>A few words on a slab with swallow tails. Its size is the slab's.</summary>
public sealed class Ribbon : Node, IWorded
{
    const float TailReach = 40;

    readonly Ramp ramp;

    public Ribbon(string text, Ramp ramp, float width = 480, float height = 76)
    {
        (Text, this.ramp) = (text, ramp);
        Size = new(width, height);
    }

    public string Text { get; set; }

    bool IWorded.Reads(string text) => Text == text;

    protected override void Draw(Painter painter)
    {
        // Tails reach 40 past the slab and half their outline adds 2, so a bleed of 43 holds them.
        painter.Kept(Area, ramp, TailReach + 3, PaintBody);
        painter.Text(Text, Size.X / 2, Size.Y / 2 - 4, TextStyle.Outlined(Size.Y / 2, ramp), maxWidth: Size.X - 44);
    }

    static void PaintBody(Painter painter, Rect box, Ramp ramp)
    {
        float top = 20, bottom = box.Height + 12;
        var tail = Shape.Polygon(
            new(30, top), new(-TailReach, top), new(-20, (top + bottom) / 2), new(-TailReach, bottom), new(30, bottom));
        var cloth = Brush.Vertical(ramp.Base, ramp.Shade);
        painter.Fill(tail, cloth, ramp.Deep, 4);
        // Mirrors the left tail about the centre; the slab, painted next, covers both inner ends.
        painter.Fill(tail.Transformed(Matrix3x2.CreateScale(-1, 1, box.Centre)), cloth, ramp.Deep, 4);
        painter.Slab(box, ramp, radius: 20);
        painter.Highlight(18, 13);
    }
}
