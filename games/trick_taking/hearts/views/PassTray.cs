/*
 * Draws the tray for the pass and points its arrows at the receiver. The constructor lays out the
 * slots and the backing once; Open(direction) then places and turns the arrows before it opens the
 * panel. Slots starts hidden and is switched separately from the tray.
 */
using Tavo.Kit;
using VELTO_KIT;

namespace Hearts;

/// <summary>The middle of the table during the pass: three places for cards, and arrows towards the seat that gets them.</summary>
public sealed class PassTray : Panel
{
    public const float CardWidth = 136;
    public const float CardStep = 162;

    const float ArrowStep = 30;

    /// <summary>
    /// Drawn pointing right, with its tip at (12, 0), which is the zero that the rotation in Open
    /// counts from.
    /// </summary>
    static readonly Shape chevron = Shape.Parse("M-12 -26l24 26l-24 26");

    /// <summary>The empty places.</summary>
    public readonly Node Slots = new("Slots") { Active = false };

    readonly Node arrows = new Drawing(PaintArrows) { Size = new(100, 70) };

    public PassTray() : base(PanelClip.Fade)
    {
        Modal = false;
        CardBuilder.WarmFaces(CardWidth);
        var card = new Vector2(CardWidth, CardWidth * 1.4f);
        // Counting from -1 centres the row: the places lie at -162, 0 and 162, leaving 26 between
        // cards 136 wide.
        for (var slot = -1; slot <= 1; slot++)
            Slots.Add(new Picture(CardArt.Slot) { Size = card, Position = new(slot * CardStep, 0) });

        Body.Add(new Drawing(PaintTray)
        {
            Size = new(3 * CardStep + 22, card.Y + 48),
            Place = Place.At(800, 406),
            Children = [Slots, arrows],
        });
    }

    public void Open(PassDirection direction)
    {
        arrows.Position = new Vector2(direction == PassDirection.Left ? -320 : 320, 8);
        // Right is 1 and gives 0 degrees, Across gives 90 and Left 180.
        arrows.Rotation = 90 * ((int)direction - 1);
        Open();
    }

    static void PaintTray(Painter painter, Rect box)
    {
        painter.Fill(box, 34, Colour.Hex(0x3A0418, .5f));
        // Half the line's width of 3 is taken off the box and the corner radius, so the stroke's
        // outer edge meets the fill's.
        painter.Stroke(box.Grown(-1.5f), 32.5f, Colour.Hex(0xFF9FB0, .4f), 3);
    }

    /// <summary>A light runs through them, the way that the cards will go.</summary>
    static void PaintArrows(Painter painter, Rect box)
    {
        for (var index = 0; index < 3; index++)
        {
            // The light swings between .4 and 1 every 1.2 seconds, and each arrow lags the one
            // before by a quarter of that, .3 seconds.
            var light = .7f + .3f * MathF.Sin(MathF.Tau * (Clock.Time / 1.2f - index / 4f));
            using (painter.At(box.Centre.X + (index - 1) * ArrowStep, box.Centre.Y))
                painter.Stroke(chevron, Ramp.Gold.Light.WithAlpha(light), 11);
        }
    }
}
