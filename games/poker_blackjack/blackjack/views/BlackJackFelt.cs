/*
 * Paints the fixed decoration of the table: two curved lines with lettering between them, three
 * chip spots and a faint pattern. Weave does it in one pass with the help of Letter and Spot.
 */
using Tavo.Kit;

namespace TAVO_BlackJack;

/// <summary>What is woven into the royal felt, and where the chips lie on it, from the upper left.</summary>
public static class BlackJackFelt
{
    /// <summary>
    /// TableChips places its stacks by these same points, so moving one shifts both the woven spot
    /// and its chips.
    /// </summary>
    public static readonly Vector2 PotSpot = new(410, 300), InsuranceSpot = new(1190, 300), BetSpot = new(800, 664);

    const float SpotRadius = 74, BandWidth = 78, BandRadius = 1000;
    const string Name = "BLACKJACK", HouseRule = "Dealer draws until ahead, or level at 18 or more  •  Six cards win";

    public static void Weave(Painter painter)
    {
        var gold = Ramp.Gold.Light;
        // The curve is lowest at its middle, at y 467.5, and its copy at 545.5. The lettering at
        // 487 and 522 has to stay between them.
        var line = Shape.Parse("M90 124C400 582 1200 582 1510 124");
        painter.Stroke(line, gold.WithAlpha(.7f), 3);
        painter.Stroke(line.Moved(0, BandWidth), gold.WithAlpha(.7f), 3);
        Letter(painter, Name, 487, new TextStyle(30, gold.WithAlpha(.85f), FontWeight.ExtraBold) { Spacing = .45f });
        Letter(painter, HouseRule, 522, new TextStyle(25, gold, FontWeight.SemiBold) { Spacing = .05f });

        Spot(painter, PotSpot, "");
        Spot(painter, InsuranceSpot, "Insurance");
        Spot(painter, BetSpot, "");
        painter.Fade(.035f);
        painter.Draw(Grounds.Rangoli, new Vector2(800, 420), 660);
    }

    /// <summary>Sets a line along the band. Its middle letter stands at this height.</summary>
    static void Letter(Painter painter, string text, float y, TextStyle style)
    {
        var block = new TextBlock(text, style);
        foreach (var (letter, centre) in block.Letters())
        {
            // The pivot lies 1000 above the line's middle. A letter 100 left of centre turns by
            // 0.1 radian, about 5.7 degrees, and so swings left and slightly up. The turn is
            // disposed after each letter, so turns do not add up.
            using var turned = painter.At(800, y - BandRadius, degrees: float.RadiansToDegrees((block.Width / 2 - centre.X) / BandRadius));
            painter.Draw(letter, new Vector2(0, BandRadius) - letter.Size / 2);
        }
    }

    static void Spot(Painter painter, Vector2 middle, string word)
    {
        var flower = Shape.Flower(middle.X, middle.Y, SpotRadius, 16, .06f);
        painter.Fill(flower, Palette.Shadow.WithAlpha(.16f), Colour.White.WithAlpha(.38f), 3);
        painter.Ring(middle, SpotRadius - 15, Colour.White.WithAlpha(.2f), 2.5f);
        painter.Text(word, middle, new TextStyle(21, Colour.Hex(0xD8E6FF)));
    }
}
