/*
 * Paints slab and tails through Kept, with the ramp as their key, and lays emblems and words over
 * them on each draw, so that new words leave the body as it is.
 */
namespace Tavo.Platform;

/// <summary>An announcement over a table: a slab with swallow-tail ends, a title and one line. Its size is the slab's.</summary>
public class Banner : Node, IWorded
{
    const float TailReach = 38, EmblemSize = 62, EmblemInset = 72;

    static readonly Shape Tail = Shape.Parse("M0 0h64v96h-64l24 -48z");

    public Banner(string title, Ramp ramp, string line = "")
    {
        (Title, Ramp, Line) = (title, ramp, line);
        Size = new(712, 110);
    }

    public string Title { get; set; }

    public string Line { get; set; }

    public Ramp Ramp { get; set; }

    /// <summary>Stands on both sides of the words.</summary>
    public Sprite? Emblem { get; set; }

    bool IWorded.Reads(string text) => Title == text || Line == text;

    protected override void Draw(Painter painter)
    {
        // The tails stick out of Area, so the bleed has to cover their reach and their outline.
        painter.Kept(Area, Ramp, TailReach + 3, PaintBody);

        var middle = new Vector2(Size.X / 2, Size.Y / 2 - 5);
        if (Emblem != null)
        {
            painter.Draw(Emblem, middle with { X = EmblemInset }, EmblemSize);
            painter.Draw(Emblem, middle with { X = Size.X - EmblemInset }, EmblemSize);
        }

        // At a width of 712 the words get 656 without an emblem, and 712 - 2 * 115 = 482 with one.
        float room = Size.X - 2 * (Emblem == null ? 28 : EmblemInset + EmblemSize / 2 + 12);
        var titleStyle = TextStyle.Outlined(38, Ramp) with { Drop = .07f, Puff = .03f };
        painter.Text(Title, middle.X, middle.Y - (Line.Length > 0 ? 14 : 0), titleStyle, maxWidth: room);
        painter.Text(Line, middle.X, middle.Y + 28, new TextStyle(21, Ramp == Ramp.Gold ? Palette.TextOnGold : Ramp.Glow), maxWidth: room);
    }

    static void PaintBody(Painter painter, Rect box, Ramp ramp)
    {
        float top = box.Bottom - 86;
        // Each tail is 64 wide and reaches out 38; the slab must come after them to cover the
        // inner 26.
        painter.Fill(Tail.Moved(-TailReach, top), ramp.Shade, ramp.Deep, 4);
        // Mirroring puts the tail at -64 to 0, so it is moved by its outer end.
        painter.Fill(Tail.Transformed(Matrix3x2.CreateScale(-1, 1)).Moved(box.Right + TailReach, top), ramp.Shade, ramp.Deep, 4);
        painter.Slab(box, ramp);
        painter.Highlight(24, 16, 15, 8);
    }
}
