/*
 * Paints the theme backgrounds at two sizes through one routine. Paint lays the sky gradient and
 * then the motif of the style; PaintScreen runs it enlarged for the full screen, and PaintPreview
 * runs it at natural size and puts a small board on top. The scattered motifs share one seeded
 * Random that Paint creates and hands down, so the order in which numbers are drawn from it is
 * part of the picture.
 */
using Tavo.Kit;
using TavoUI;

namespace Ludo;

/// <summary>The backgrounds of the themes.</summary>
static class ThemeScenery
{
    /// <summary>How much larger things are on the screen than in a preview.</summary>
    const float ScreenZoom = 1.7f;

    const float ScatterStep = 38, Border = 20;

    static readonly Ramp[] blossoms = [Ramp.Orange, Ramp.Gold, Ramp.Pink], sprinkles = [Ramp.Pink, Ramp.Teal, Ramp.Gold, Ramp.Cream];

    public static Sprite Rangoli { get; } = Sprite.Drawn(new Vector2(300), painter =>
        painter.Tinted(Grounds.Rangoli, new(150), 300, Ramp.Gold.Light.WithAlpha(.26f)));

    public static void PaintScreen(Painter painter, ThemeLook look)
    {
        var screen = new Rect(0, 0, 720, 1280);
        painter.Clip(screen);
        // Festival has its own night sky on the full screen and returns before Paint. Its preview
        // does go through Paint, where it gets the lattice of the default case.
        if (look.Style == ThemeStyle.Festival)
        {
            painter.Night(screen);
            painter.Glow(new(360, 620), 620, Palette.NightGlow.WithAlpha(.42f));
            return;
        }

        // The painter is enlarged and the rectangle shrunk by the same factor, about 424 by 753
        // here, so it still covers the screen while the motifs come out 1.7 times as large.
        painter.Scale(ScreenZoom);
        Paint(painter, new Rect(screen.Size / ScreenZoom), look);
    }

    public static void PaintPreview(Painter painter, ThemeLook look)
    {
        var box = new Rect(0, 0, 260, 222);
        painter.Clip(box, 17);
        Paint(painter, box, look);
        // Drawn before the board so that it lies behind it; it is null for styles other than
        // Palace.
        if (look.boardBgSprite is { } behind)
            painter.Draw(behind, box.Centre, 300);
        painter.Draw(look.boardSprite, box.Centre - new Vector2(0, 2), 180);
    }

    static void Paint(Painter painter, Rect box, ThemeLook look)
    {
        // Its own chance with a fixed seed: the same picture every time.
        var whim = new Random(7);
        painter.Fill(box, Brush.Vertical(Colour.Hex(look.Sky.Top), Colour.Hex(look.Sky.Foot)));
        switch (look.Style)
        {
            case ThemeStyle.Garden:
                PaintHedge(painter, box, whim);
                break;
            case ThemeStyle.Seaside:
                // One arc is 28 wide. The two spare arcs cover the rounding and the half-arc
                // shift: a width of 260 gives 9 + 2 = 11 arcs, or 308.
                var wave = Shape.Parse("M0 0" + string.Concat(Enumerable.Repeat("q14 14 28 0", (int)(box.Width / 28) + 2)));
                // Rows lie 26 apart, and odd ones move left by half an arc so that the crests
                // alternate.
                for (int row = 0; row * 26 < box.Height; row++)
                    painter.Stroke(wave.Moved(row % 2 * -14, 12 + row * 26), Colour.White.WithAlpha(.35f), 3);
                break;
            case ThemeStyle.Midnight:
                // Scattered is lazy, so the numbers for a spot and for the sparkle on it are drawn
                // in turn from the same whim. Turning the spots into a list first would change the
                // picture.
                foreach (var spot in Scattered(box, whim))
                    painter.Tinted(Pieces.Sparkle, spot, whim.Range(5f, 17f), Colour.White.WithAlpha(whim.Range(.35f, .9f)));
                break;
            case ThemeStyle.Sweets:
                foreach (var spot in Scattered(box, whim))
                {
                    using var dropped = painter.At(spot, degrees: whim.Range(0, 180));
                    painter.Fill(new Rect(-7, -2.5f, 14, 5), 2.5f, whim.Pick(sprinkles).Light);
                }

                break;
            default:
                painter.Lattice(box, Colour.White.WithAlpha(.08f), 28);
                break;
        }
    }

    static void PaintHedge(Painter painter, Rect box, Random whim)
    {
        // Keeps the spots outside the box shrunk by 40, which leaves a hedge along the edges. The
        // list is needed because the spots are used twice: a second run of the query would draw
        // new numbers and put the flowers away from their leaves.
        var spots = Scattered(box, whim).Where(spot => !box.Grown(-2 * Border).Contains(spot)).ToList();
        foreach (var spot in spots)
        {
            painter.Leaf(spot.X, spot.Y, 36, whim.Range(0, 360));
            painter.Leaf(spot.X, spot.Y, 30, whim.Range(0, 360));
        }

        // A coin toss per spot gives about half of them a flower, painted after the leaves so that
        // no leaf covers it.
        foreach (var spot in spots.Where(_ => whim.Next(2) == 0))
            painter.Marigold(spot.X, spot.Y, 10, whim.Pick(blossoms));
    }

    /// <summary>
    /// Yields a grid of spots with a little jitter. A 260 by 222 preview leaves 220 by 182 inside
    /// the border, which rounds to 6 by 5 steps and so 7 by 6 spots. The jitter of 11 stays below
    /// the border of 20, so spots remain inside the box. The box must be large enough for at least
    /// one step each way, since the counts are divisors.
    /// </summary>
    static IEnumerable<Vector2> Scattered(Rect box, Random whim)
    {
        var inner = box.Grown(-Border);
        var counts = Vector2.Round(inner.Size / ScatterStep);
        return
            from row in Enumerable.Range(0, (int)counts.Y + 1)
            from column in Enumerable.Range(0, (int)counts.X + 1)
            select inner.Min + inner.Size * new Vector2(column, row) / counts + new Vector2(whim.Range(-11f, 11f), whim.Range(-11f, 11f));
    }
}
