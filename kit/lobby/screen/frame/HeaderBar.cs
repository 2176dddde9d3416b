/*
 * Draws the bar across the top of the screen and takes the touches that land on it.
 */
namespace TavoLobbyV2;

/// <summary>The bare bar at the top of every lobby screen, with its garland.</summary>
public class HeaderBar : Node
{
    public const float Height = 112;

    public HeaderBar()
    {
        Box = new(0, 0, 720, Height);
        CatchesTouches = true;
    }

    /// <summary>
    /// The picture is 38 taller than the bar, which gives the garland room to hang below the edge.
    /// </summary>
    protected override void Draw(Painter painter) =>
        painter.Kept(Area with { Height = Height + 38 }, Height, bleed: 0, static (painter, box, height) =>
        {
            var bar = box with { Height = height };
            // Painted first, so that only the lowest 6 stay visible as a shadow.
            painter.Fill(bar.Moved(0, 6), Palette.Shadow.WithAlpha(.3f));
            painter.Fill(bar, Brush.Vertical(Colour.Hex(0x27A0B1), Colour.Hex(0x136C86)));
            painter.Fill(new Rect(0, height - 4, box.Width, 5), Ramp.Gold.Base);
            painter.Fill(new Rect(0, height, box.Width, 2), Ramp.Gold.Deep);
            painter.Garland(-12, box.Width + 12, height);
        });
}
