/*
 * Paints the map's background and gives the places of the level stops. Both rest on Way, the one
 * curve of the lane: Stops spaces the levels along it, and PaintLane strokes and dots it, so
 * buttons and lane agree. Way measures up from the foot while the painter's y runs down, so
 * PaintLane turns each point over with Height - y.
 */
using Tavo.Kit;

namespace CandyMatch;

/// <summary>The map's ground: a lane that swings through the fair, with a stall, a wheel or a dish in each bend.</summary>
static class Lane
{
    /// <summary>
    /// Height is two whole waves, so the lane leaves the top at the same x and slope with which it
    /// enters the foot. A Height that is no multiple of Wave would break the join between copies.
    /// </summary>
    const float Width = 720, Wave = 682, Height = 2 * Wave, Swing = 205, LevelGap = 152, FirstLevel = 250;

    static readonly (float Y, int Colour, float Phase)[] Hills =
        [(310, 0x116880, 0), (620, 0x16828D, 2), (940, 0x137587, 4), (1220, 0x0F5A78, 1)];

    /// <summary>By their middles.</summary>
    static readonly (string Symbol, float X, float Y, float Scale)[] Sights =
    [
        ("red-booth", 160, 400, 1), ("wheel", 566, 660, 1), ("purple-booth", 150, 1050, .98f), ("dish", 590, 1256, 1),
        ("bush", 668, 880, .9f), ("bush", 56, 542, .8f), ("bush", 664, 444, .8f), ("bush", 60, 1200, .9f), ("bush", 90, 110, 1),
        ("lamp", 488, 1316, 1), ("lamp", 684, 1306, .9f), ("lamp", 310, 1006, .9f), ("lamp", 420, 686, .9f),
        ("lamp", 44, 776, .9f), ("lamp", 330, 336, .9f), ("lamp", 600, 120, 1),
    ];

    /// <summary>Its top meets its foot.</summary>
    public static Sprite Copy { get; } = Sprite.Drawn(new Vector2(Width, Height), Paint);

    /// <summary>From the left edge and up from the foot of the map.</summary>
    public static IEnumerable<Vector2> Stops => LevelMap.Spaced(Way(0, float.PositiveInfinity), LevelGap, FirstLevel);

    /// <summary>
    /// A point every 4 units. The lane is furthest left at 0 (360 - 205 = 155) and furthest right
    /// half a wave up, at 341 (565). With an infinite end the sequence never finishes, so Stops
    /// must be read lazily and cut off by its reader.
    /// </summary>
    static IEnumerable<Vector2> Way(float from, float to)
    {
        for (float up = from; up < to; up += 4)
            yield return new(Width / 2 + Swing * MathF.Sin(up / Wave * MathF.Tau - MathF.PI / 2), up);
    }

    static void Paint(Painter painter)
    {
        var area = new Rect(0, 0, Width, Height);
        painter.Clip(area);
        // The sky above the first ridge takes the colour of the last hill, which is the one at the
        // foot, so the seam between two copies doesn't show.
        painter.Fill(area, Colour.Hex(Hills[^1].Colour));
        foreach (var (y, colour, phase) in Hills)
        {
            // The ridge runs from x = -15 to 735, past both sides, and the polygon goes 9 below
            // the foot. The clip hides those edges, leaving just the ridge line in view.
            var ridge = Enumerable.Range(-1, 51).Select(step => new Vector2(15 * step, y + 34 * MathF.Sin(step / 8f + phase)));
            var hill = Shape.Polygon([new(-15, Height + 9), .. ridge, new(Width + 15, Height + 9)]);
            painter.Fill(hill, Colour.Hex(colour), Palette.NightGlow.WithAlpha(.22f), 3);
        }
        // 1364 / 22 = 62, so a whole number of tiles fills the height and the pattern meets itself
        // too.
        painter.Lattice(area, Colour.Hex(0x9FF3EE, .05f), tile: Height / 22);
        PaintLane(painter);

        foreach (var (symbol, x, y, scale) in Sights)
        {
            var sight = CandyArt.Symbol(symbol);
            painter.Draw(sight, Rect.Around(new(x, y), sight.Size * scale));
        }
    }

    static void PaintLane(Painter painter)
    {
        // Starts and ends 100 outside the picture, so that the ends of the thick strokes are
        // clipped away.
        var lane = Shape.Polyline([.. Way(-100, Height + 100).Select(point => point with { Y = Height - point.Y })]);
        painter.Stroke(lane.Moved(0, 16), Palette.Shadow.WithAlpha(.3f), 92);
        painter.Stroke(lane.Moved(0, 8), Surfaces.PaperContour, 88);
        painter.Stroke(lane, Surfaces.PaperContour, 88);
        painter.Stroke(lane.Moved(0, 8), Colour.Hex(0xD9AE72), 80);
        painter.Stroke(lane, Ramp.Cream.Base, 80);
        painter.Stroke(lane, Colour.Hex(0xF7DFB8), 56);
        foreach (var dot in LevelMap.Spaced(Way(0, Height), step: 19, first: 9))
            painter.Circle(dot.X, Height - dot.Y, 5, Ramp.Pink.Light);
    }
}
