/*
 * Paints two faint ellipses of heart glyphs around the table's centre, the outer one larger in
 * radius and smaller in glyph.
 */
using Tavo.Kit;

namespace Hearts;

/// <summary>What is woven into the hearts table: two rings of hearts.</summary>
static class HeartsFelt
{
    const int HeartsInRing = 18;

    public static void Weave(Painter painter)
    {
        painter.Fade(.1f);
        Ring(painter, radii: new(420, 236), size: 44, phase: 0);
        Ring(painter, radii: new(482, 286), size: 26, phase: .5f);
    }

    static void Ring(Painter painter, Vector2 radii, float size, float phase)
    {
        for (var index = 0; index < HeartsInRing; index++)
        {
            // Eighteen hearts stand 20 degrees apart; a phase of .5 shifts a ring by 10, so the
            // outer hearts fall between the inner ones.
            var angle = MathF.Tau * (index + phase) / HeartsInRing;
            var place = Grounds.TableCentre + radii * new Vector2(MathF.Cos(angle), MathF.Sin(angle));
            using (painter.At(place, degrees: float.RadiansToDegrees(angle) + 90))
                painter.Draw(CardArt.Glyph(Suit.Heart), Vector2.Zero, size);
        }
    }
}
