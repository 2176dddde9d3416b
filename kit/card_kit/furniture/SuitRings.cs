/*
 * Fades the painter once, then sets the signs of both rings on ellipses about the table's centre.
 */
using Tavo.Kit;

namespace VELTO_KIT;

/// <summary>A weave for a table: two rings of one suit round the trick.</summary>
public static class SuitRings
{
    const int SignsInRing = 18;

    public static void Weave(Painter painter, Suit suit)
    {
        painter.Fade(.1f);
        Ring(painter, suit, radii: new(420, 236), size: 44, phase: 0);
        Ring(painter, suit, radii: new(482, 286), size: 26, phase: .5f);
    }

    static void Ring(Painter painter, Suit suit, Vector2 radii, float size, float phase)
    {
        for (var index = 0; index < SignsInRing; index++)
        {
            // Signs are 20 degrees apart (360 / 18), so a phase of .5 shifts the outer ring by 10,
            // half a step.
            var angle = MathF.Tau * (index + phase) / SignsInRing;
            var place = Grounds.TableCentre + radii * new Vector2(MathF.Cos(angle), MathF.Sin(angle));
            // A sign turns with its angle: in the inner ring 90 degrees at index 0, 110 at index
            // 1.
            using (painter.At(place, degrees: float.RadiansToDegrees(angle) + 90))
                painter.Draw(CardArt.Glyph(suit), Vector2.Zero, size);
        }
    }
}
