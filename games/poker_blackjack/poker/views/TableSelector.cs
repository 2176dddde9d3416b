/*
 * Draws the pattern of the poker table's felt, picked from five painters when PokerPlayerVisuals
 * is built. Each painter adds its own ornament and calls Markings for the betting line and the
 * five card slots, which are the same on all. The slots come from PokerCardPool.BoardPlaces, so
 * they move with the cards, but middle and bettingLine are separate numbers that have to be kept
 * in step with them.
 */
using Tavo.Kit;

namespace PokerCardGame;

/// <summary>The five weaves of the felt. All have the betting line and the places of the board.</summary>
public static class TableSelector
{
    static readonly Vector2 middle = new(800, 352);
    static readonly Rect bettingLine = new(392, 194, 816, 316);
    static readonly Colour thread = Colour.White.WithAlpha(.08f);

    public static IReadOnlyList<Action<Painter>> tableBGs { get; } = [Rangoli, Sunburst, Ripples, FlowerBorder, Stars];

    public static Action<Painter> Pick() => Chance.Pick(tableBGs);

    static void Rangoli(Painter painter)
    {
        Markings(painter);
        painter.Fade(.06f);
        painter.Draw(Grounds.Rangoli, new Vector2(800, 440), 700);
    }

    static void Sunburst(Painter painter)
    {
        painter.Rays(middle, 760, Colour.White.WithAlpha(.09f), count: 24);
        Markings(painter);
    }

    static void Ripples(Painter painter)
    {
        for (var ring = 1; ring <= 5; ring++)
            painter.Stroke(bettingLine.Grown(48 * ring), bettingLine.Height / 2 + 48 * ring, thread, 7, dash: 2, gap: 18);
        Markings(painter);
    }

    static void FlowerBorder(Painter painter)
    {
        const int Flowers = 26;
        for (var flower = 0; flower < Flowers; flower++)
        {
            // The angle is in half turns, so 2 * flower / 26 goes round once without setting a
            // flower on the first again.
            var (sine, cosine) = float.SinCosPi(2f * flower / Flowers);
            var at = new Vector2(800 + 560 * cosine, 452 + 296 * sine);
            painter.Fill(Shape.Flower(at.X, at.Y, 30, 9, .2f).Without(Shape.Circle(at.X, at.Y, 11)), thread);
        }
        Markings(painter);
    }

    static void Stars(Painter painter)
    {
        for (var row = 0; row < 6; row++)
        {
            // Odd rows start 72 further right, half the spacing, so the stars are staggered.
            for (var x = 108f + row % 2 * 72; x < 1500; x += 144)
            {
                var at = new Vector2(x, 108 + 144 * row);
                // Leaves the board clear: in the second row the stars from x = 468 to 1188 are
                // left out.
                if (!bettingLine.Grown(20).Contains(at))
                    painter.Fill(Shape.Star(at.X, at.Y, 24, points: 8), thread);
            }
        }
        Markings(painter);
    }

    static void Markings(Painter painter)
    {
        painter.Stroke(bettingLine, 158, Ramp.Gold.Light.WithAlpha(.5f), 3);
        painter.Stroke(bettingLine.Grown(-12), 146, Colour.White.WithAlpha(.12f), 2.5f);
        foreach (var place in PokerCardPool.BoardPlaces)
        {
            // A slot is 124 wide and a board card 132, so a dealt card covers its width.
            var slot = Rect.Around(place, new Vector2(124, 175));
            painter.Fill(slot, 13, Palette.Shadow.WithAlpha(.16f));
            painter.Stroke(slot, 13, Colour.White.WithAlpha(.38f), 3, dash: 13, gap: 11);
        }
    }
}
