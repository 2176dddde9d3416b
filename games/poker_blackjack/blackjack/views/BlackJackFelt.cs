using Tavo.Kit;

namespace TAVO_BlackJack;

/// <summary>What is woven into the royal felt, and where the chips lie on it, from the upper left.</summary>
public static class BlackJackFelt
{
    public static readonly Vector2 PotSpot = new(410, 300), InsuranceSpot = new(1190, 300), BetSpot = new(800, 664);

    const float SpotRadius = 74, NameRadius = 860, LetterDegrees = 2.6f;
    const string Name = "BLACKJACK";

    public static void Weave(Painter painter)
    {
        var gold = Ramp.Gold.Light;
        var line = Shape.Parse("M90 124C400 582 1200 582 1510 124");
        painter.Stroke(line, gold.WithAlpha(.7f), 3);
        painter.Stroke(line.Moved(0, 72), gold.WithAlpha(.7f), 3);

        foreach (var (place, letter) in Name.Index())
        {
            using var turned = painter.At(800, 503 - NameRadius, degrees: LetterDegrees * (Name.Length / 2 - place));
            painter.Text($"{letter}", 0, NameRadius, new TextStyle(44, gold.WithAlpha(.85f), FontWeight.ExtraBold));
        }

        Spot(painter, PotSpot, "");
        Spot(painter, InsuranceSpot, "Insurance");
        Spot(painter, BetSpot, "");
        painter.Fade(.035f);
        painter.Draw(Grounds.Rangoli, new Vector2(800, 420), 660);
    }

    static void Spot(Painter painter, Vector2 middle, string word)
    {
        var flower = Shape.Flower(middle.X, middle.Y, SpotRadius, 16, .06f);
        painter.Fill(flower, Palette.Shadow.WithAlpha(.16f), Colour.White.WithAlpha(.38f), 3);
        painter.Ring(middle, SpotRadius - 15, Colour.White.WithAlpha(.2f), 2.5f);
        painter.Text(word, middle, new TextStyle(21, Colour.Hex(0xD8E6FF)));
    }
}
