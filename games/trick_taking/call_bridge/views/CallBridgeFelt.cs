/*
 * Paints faint decoration around the centre of the table. The rangoli comes first, then two gold
 * ovals, then the suit glyphs between them. The saved state keeps the rangoli's fade from the
 * ovals and glyphs.
 */
using Tavo.Kit;

namespace ZoroVozazo;

/// <summary>What is woven into the call bridge table: a round ornament inside a chain of the four suits.</summary>
static class CallBridgeFelt
{
    const int Links = 24;

    static readonly Vector2 Radii = new(430, 226);
    static readonly Suit[] Suits = [Suit.Spade, Suit.Diamond, Suit.Club, Suit.Heart];

    public static void Weave(Painter painter)
    {
        using (painter.Save())
        {
            painter.Fade(.07f);
            painter.Draw(Grounds.Rangoli, Grounds.TableCentre, 390);
        }

        foreach (var margin in new[] { -30, 30 })
        {
            // One oval is larger and one smaller than the ellipse on which the glyphs sit.
            var band = Shape.Ellipse(Rect.Around(Grounds.TableCentre, 2 * Radii).Grown(margin));
            painter.Stroke(band, Ramp.Gold.Light.WithAlpha(.28f), 3);
        }

        painter.Fade(.13f);
        for (var link = 0; link < Links; link++)
        {
            // Link 0 lies at the right end, the links are 15 degrees apart, and each suit comes up
            // six times.
            var (sine, cosine) = MathF.SinCos(MathF.Tau * link / Links);
            painter.Draw(CardArt.Glyph(Suits[link % Suits.Length]), Grounds.TableCentre + Radii * new Vector2(cosine, sine), 32);
        }
    }
}
