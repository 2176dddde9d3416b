using Tavo.Kit;

namespace CallBreak;

/// <summary>What is woven into the call break table: one flower under the trick.</summary>
static class CallBreakFelt
{
    public static void Weave(Painter painter)
    {
        var (x, y) = (Grounds.TableCentre.X, Grounds.TableCentre.Y);
        painter.Fill(Shape.Flower(x, y, 196, petals: 24, depth: .05f), Colour.White.WithAlpha(.06f));
        painter.Fade(.07f);
        painter.Draw(CardArt.Glyph(Suit.Spade), Grounds.TableCentre, 170);
    }
}
