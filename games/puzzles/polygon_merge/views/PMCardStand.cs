/*
 * Lays out the fixed scenery for the loose cards: a flower stand, a ring and its label. The cards
 * themselves are not children made here; the two public spots tell where they belong, in this
 * node's units.
 */
namespace PolygonMarge;

/// <summary>Holds the loose cards: the current one on its flower, the next one in a ring beside it.</summary>
sealed class PMCardStand : Node
{
    public static readonly Vector2 CurrentSpot = new(0, -206), NextSpot = new(264, -240);

    public PMCardStand() => Children =
    [
        new FlowerStand(Ramp.Purple, 138) { Position = CurrentSpot },
        new Drawing(PaintRing) { Size = new(132), Position = NextSpot, Cached = true, Bleed = 48 },
        new Label("Next", TextStyle.Second(24, FontWeight.Bold)) { Position = NextSpot - new Vector2(0, 94) },
    ];

    static void PaintRing(Painter painter, Rect area)
    {
        float radius = area.Width / 2;
        painter.Circle(area.Centre + new Vector2(0, 4), radius, Palette.Shadow.WithAlpha(.35f));
        painter.Circle(area.Centre, radius, Colour.Hex(0x0A3550));
        painter.Ring(area.Centre, radius, Colour.Hex(0x4FA9BC), 3);

        var chevron = Shape.Parse("M0 -16L-13 0L0 16");
        // The chevrons point left, towards the flower, and lie outside the ring. The farther one
        // reaches -30 - 13 = -43, plus half its stroke, so the bleed of 48 is needed.
        painter.Stroke(chevron.Moved(-12, radius), Colour.White.WithAlpha(.35f), 6);
        painter.Stroke(chevron.Moved(-30, radius), Colour.White.WithAlpha(.7f), 6);
    }
}
