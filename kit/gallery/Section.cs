/*
 * Draws a rounded, outlined backdrop with a marigold at its top left and writes the node's name
 * beside it as the heading.
 */
namespace Tavo.Kit.Gallery;

/// <summary>A captioned part of a gallery page.</summary>
sealed class Section(string caption) : Node(caption)
{
    protected override void Draw(Painter painter)
    {
        painter.Kept(Area, 30f, bleed: 0, static (painter, box, radius) =>
        {
            painter.Fill(box, radius, Palette.Shadow.WithAlpha(.28f));
            // Box and radius shrink by the same 1.5, which keeps the corners concentric.
            painter.Stroke(box.Grown(-1.5f), radius - 1.5f, Colour.Hex(0x5CC4CB, .35f), 2.5f);
            painter.Marigold(41, 38, 12);
        });
        painter.Text(Name, 64, 38, TextStyle.Plain(24, FontWeight.ExtraBold), TextAlign.Left);
    }
}
