/*
 * Lays out and paints one screen of the map, which is stacked upwards as often as the levels
 * require. Row generates the winding path as points; Way joins six rows of it, Places spaces the
 * level stops along it, and Paint draws the path from the same points, so stops and flowers agree.
 * Four rows of 320 make the picture's height of 1280, which lets the path run on from one copy
 * into the next.
 */
using Tavo.Kit;
using Outline = Tavo.Platform.Shape;

namespace BubbleShooter;

/// <summary>The landscape of the map: one screen of lake, through which a string of marigolds winds in four rows.</summary>
static class Lake
{
    public const int LevelsInOneCopy = 20;

    const float Width = 720, Height = 1280, FirstRowY = 1196, RowGap = 320, HalfStraight = 110, BendRadius = RowGap / 2;

    /// <summary>The length of one straight with its bend, which holds five levels.</summary>
    const float Turn = 2 * HalfStraight + BendRadius * MathF.PI;

    /// <summary>From the row below the picture to the one above it, y down.</summary>
    static readonly Vector2[] Way = [.. Enumerable.Range(-1, 6).SelectMany(Row)];

    /// <summary>
    /// Must stay below Way, since static fields are initialised in textual order. A turn is about
    /// 723 long, so stops are about 145 apart. The first lies 30 before the end of the bend that
    /// starts below the picture, which puts it near the start of the lowest visible row.
    /// </summary>
    static readonly Vector2[] Places = [.. LevelMap.Spaced(Way, Turn / 5, first: Turn - 30).Take(LevelsInOneCopy)];

    static readonly (string Symbol, float X, float Y, float Scale)[] Sights =
    [
        ("pink-palace", 206, 1104, .92f), ("boat", 516, 776, 1), ("purple-palace", 166, 462, .88f),
        ("bloom", 464, 1056, .9f), ("bloom", 262, 730, .9f), ("bloom", 668, 880, .8f), ("bloom", 54, 900, .8f),
        ("bloom", 470, 410, .9f), ("bloom", 672, 580, .75f), ("bloom", 70, 1232, .85f), ("bloom", 290, 96, .9f), ("bloom", 664, 250, .8f),
        ("lamp", 672, 1216, .9f), ("lamp", 46, 540, .9f), ("lamp", 672, 690, .8f), ("lamp", 470, 110, .9f), ("lamp", 60, 280, .8f),
    ];

    public static Sprite Copy { get; } = Sprite.Drawn(new Vector2(Width, Height), Paint, bleed: 1);

    /// <summary>From the left edge, and up from the foot of the whole map.</summary>
    public static Vector2 PlaceOf(int levelIndex)
    {
        // The index counts from 0 and must not be negative. Index 23 gives copy 1 and place 3, so
        // Y is 2 * 1280 less that place's Y; the subtraction turns y down into y up.
        var (copy, place) = Math.DivRem(levelIndex, LevelsInOneCopy);
        return Places[place] with { Y = (copy + 1) * Height - Places[place].Y };
    }

    static IEnumerable<Vector2> Row(int row)
    {
        // Even rows run to the right and odd ones to the left. Row -1 also gets -1, because its
        // remainder is -1 and not 0.
        float y = FirstRowY - RowGap * row, side = row % 2 == 0 ? 1 : -1;
        yield return new(Width / 2 - side * HalfStraight, y);
        // Stops at 177 degrees, as the point at 180 is the first point of the next row and would
        // appear twice.
        for (int degrees = 0; degrees < 180; degrees += 3)
        {
            var (sin, cos) = float.SinCosPi(degrees / 180f);
            yield return new(Width / 2 + side * (HalfStraight + BendRadius * sin), y - BendRadius * (1 - cos));
        }
    }

    static void Paint(Painter painter)
    {
        var shore = Colour.Hex(0x0B4468);
        // Filled beyond the edges so that the bleed has colour too and no gap shows between
        // copies.
        painter.Fill(new Rect(0, 0, Width, Height).Grown(2), Brush.Horizontal(shore, Colour.Hex(0x14789A), shore));
        // A fixed seed puts the ripples in the same places at each painting.
        var scatter = new Random(6);
        for (int ripple = 0; ripple < 90; ripple++)
        {
            using var placed = painter.At(scatter.Range(-20, Width), scatter.Range(8, Height - 8));
            painter.Stroke(Outline.Parse("M0 0q9 7 18 0t18 0"), Palette.RimLine.WithAlpha(scatter.Range(.08f, .22f)), 3);
        }

        painter.Stroke(Outline.Polyline(Way), Palette.RimLine.WithAlpha(.13f), 104);
        // Fifty flowers to a turn is an even number, so gold and orange keep alternating across
        // the seam between copies.
        foreach (var (index, point) in LevelMap.Spaced(Way, Turn / 50).Index())
            painter.Marigold(point.X, point.Y + 16, 8, index % 2 == 0 ? Ramp.Gold : Ramp.Orange);
        foreach (var (symbol, x, y, scale) in Sights)
        {
            var sight = BubbleArt.Symbol(symbol, "lake");
            painter.Draw(sight, new Vector2(x, y), sight.Size.X * scale);
        }
    }
}
