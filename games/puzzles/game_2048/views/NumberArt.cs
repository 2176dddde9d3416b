/*
 * Draws the tiles, the floor and the empty hollows of the 2048 board. TileOf makes a sprite for a
 * value through PaintTile, which takes its colour from RampOf and picks one of three looks by size
 * of the value. AllTiles lets the board prepare the listed sprites ahead, while PaintFloor and
 * PaintHollow serve the board's own drawing.
 */
using Tavo.Kit;

namespace Two048;

readonly record struct ColorByValue(int mValue, Ramp mColor);

/// <summary>Tiles are drawn 144 square: plain up to 64, with a flower from 128, with rays in a gold frame from 2048.</summary>
static class NumberArt
{
    const int FirstWithFlower = 128, FirstFramed = 2048;

    static readonly Rect Tile = new(0, 0, 144, 144);
    /// <summary>
    /// The lip of 12 takes the foot of the tile, so the face is 132 high and its middle lies at 66.
    /// </summary>
    static readonly Vector2 FaceMiddle = new(72, 66);

    /// <summary>By the number of digits.</summary>
    static readonly float[] NumberSizes = [84, 74, 58, 44, 37, 31];

    /// <summary>
    /// Must stay in ascending order, because RampOf takes the last entry that is not above the
    /// value. Colours come back from 4096 on, where the gold frame tells those tiles from the small
    /// ones.
    /// </summary>
    static readonly ColorByValue[] colorBoxDB =
    [
        new(2, Ramp.Cream), new(4, Ramp.Teal), new(8, Ramp.Blue), new(16, Ramp.Green), new(32, Ramp.Gold), new(64, Ramp.Red),
        new(128, Ramp.Pink), new(256, Ramp.Purple), new(512, Ramp.Navy), new(1024, Ramp.Slate), new(2048, Ramp.Orange),
        new(4096, Ramp.Teal), new(8192, Ramp.Blue), new(16384, Ramp.Green), new(32768, Ramp.Red), new(65536, Ramp.Purple),
        new(131072, Ramp.Ink),
    ];

    public static Sprite Roofs { get; } = Sprite.Load("games/puzzles/game_2048/art/roofs.svg");

    public static IEnumerable<Sprite> AllTiles => colorBoxDB.Select(entry => TileOf(entry.mValue));

    /// <summary>Values beyond the list keep its last colour.</summary>
    public static Ramp RampOf(int value) => colorBoxDB.Last(entry => entry.mValue <= value).mColor;

    public static Sprite TileOf(int value) => Sprite.Drawn(value, Tile.Size, PaintTile, Surfaces.SlabBleed);

    /// <summary>The wooden frame lies outside the box.</summary>
    public static void PaintFloor(Painter painter, Rect box)
    {
        Grounds.PaintFrame(painter, box, radius: 28);
        painter.Fill(box, 28, Brush.Vertical((0, Colour.Hex(0x072842)), (.04f, Colour.Hex(0x0A3550)), (1, Colour.Hex(0x082A44))));
    }

    public static void PaintHollow(Painter painter, Rect box)
    {
        var (ground, inlay) = (Colour.Hex(0x0E4664), Colour.Hex(0x145674));
        var middle = box.Centre + new Vector2(0, 2);
        // Three layers make the hollow: the light one shows as a thin edge at the foot, the dark
        // one as a shadow about 7 deep at the top, and the ground covers the rest.
        painter.Fill(box.Moved(0, 2), 26, Colour.Hex(0x2A7C96, .55f));
        painter.Fill(box.Moved(0, -1), 26, Colour.Hex(0x051E34));
        painter.Fill(box with { Y = box.Y + 6, Height = box.Height - 7 }, 25, ground);
        painter.Fill(Shape.Flower(middle.X, middle.Y, 38, 12, .1f), inlay);
        // The smaller flower in the ground colour cuts the inlay down to a ring.
        painter.Fill(Shape.Flower(middle.X, middle.Y, 24, 8, .18f), ground);
        painter.Circle(middle, 8, inlay);
    }

    static void PaintTile(Painter painter, int value)
    {
        var ramp = RampOf(value);
        bool isFramed = value >= FirstFramed;
        // A framed tile gives its slab to the gold, so its own colour moves to the inner face.
        painter.Slab(Tile, isFramed ? Ramp.Gold : ramp, radius: 26, lip: 12);
        if (isFramed)
        {
            PaintFramedFace(painter, ramp);
        }
        else if (value >= FirstWithFlower)
        {
            painter.Fill(Shape.Flower(FaceMiddle.X, FaceMiddle.Y, 59, 12, .1f), ramp.Glow.WithAlpha(.42f));
            painter.Fill(Shape.Flower(FaceMiddle.X, FaceMiddle.Y, 47, 12, .1f), ramp.Base.WithAlpha(.75f));
        }

        string number = $"{value}";
        // 128 has three digits and gets 58, 2048 gets 44. Numbers longer than the table keep its
        // last size, 31, and the width limit below still holds them.
        float size = NumberSizes[Math.Min(number.Length, NumberSizes.Length) - 1];
        var style = ramp == Ramp.Cream
            ? new TextStyle(size, Palette.Caption, FontWeight.ExtraBold) { Puff = .035f }
            : TextStyle.Outlined(size, ramp) with { OutlineWidth = .085f, Puff = .03f };
        painter.Text(number, FaceMiddle, style, maxWidth: 124);
        painter.Highlight(isFramed ? 28 : 18, isFramed ? 21 : 16);
    }

    static void PaintFramedFace(Painter painter, Ramp ramp)
    {
        var gold = Ramp.Gold;
        var face = Rect.Around(FaceMiddle, new(124, 112));
        painter.Fill(face.Grown(3), 21, gold.Deep);
        painter.Fill(face, 18, Brush.Vertical(ramp.Light, ramp.Base));
        // The clip keeps the rays, which reach 110 from the middle, inside the face; leaving the
        // block lifts it before the studs are drawn on the frame.
        using (painter.Save())
        {
            painter.Clip(face, 18);
            painter.Rays(FaceMiddle, 110, ramp.Glow.WithAlpha(.5f), 12, 7);
        }

        // The lower studs sit at 119, which is 13 above the lip: 144 - 12 - 13.
        foreach (var stud in new Vector2[] { new(13, 13), new(131, 13), new(13, 119), new(131, 119) })
        {
            painter.Fill(Shape.Flower(stud.X, stud.Y, 10, 8, .18f), gold.Light, gold.Deep, 2.4f);
            painter.Circle(stud, 3, gold.Shade);
        }
    }
}
