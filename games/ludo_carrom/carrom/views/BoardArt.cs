/*
 * Paints the board from shapes and gradients in layers that cover one another, so the order in
 * PaintTop matters: frame, sides, floor, baselines, rosette, pockets. Board puts a shadow and a
 * body beneath that top and is the sprite BoardView shows, while CarromMenuToy calls PaintTop
 * alone for its tilted board. A side or baseline is written once and repeated by AllRound, which
 * turns the painter, so its coordinates are those of one side only.
 */
namespace CARROM;

/// <summary>The board. What is printed on it is flat and pale, so that only pucks stand out.</summary>
public static class BoardArt
{
    const float Half = Measures.BoardSize / 2, Field = Measures.HalfField, Corner = 48;

    static readonly Colour Inlay = Colour.Hex(0x6B3A1C), Print = Colour.Hex(0x875A35), Rust = Colour.Hex(0xD8530F, .7f);
    /// <summary>
    /// Top has to stand above Board, whose initialiser reads Top.Size: static fields are set in the
    /// order in which they are written.
    /// </summary>
    static readonly Rect Top = Rect.Around(Vector2.Zero, new(2 * Half)), Floor = Rect.Around(Vector2.Zero, new(2 * Field));

    public static readonly Sprite Board = Sprite.Drawn(Top.Size, painter =>
    {
        // The body reaches 14 units further down than the top, so a strip of it stays in sight as
        // the board's thickness once PaintTop has covered the rest.
        var body = Top with { Height = Top.Height + 14 };
        // Moves the origin from the box's corner to its middle, round which PaintTop paints.
        painter.Translate(Half, Half);
        painter.Fill(body.Grown(-2).Moved(0, 16), Corner, Palette.Shadow.WithAlpha(.38f));
        painter.Fill(body.Grown(3.5f), Corner + 3, Wood.Deep);
        painter.Fill(body, Corner, Colour.Hex(0x6E3E1F));
        PaintTop(painter);
    }, bleed: 30);

    static Ramp Wood => Ramp.Wood;

    /// <summary>Paints round the origin.</summary>
    public static void PaintTop(Painter painter)
    {
        painter.Fill(Top, Corner, Brush.Vertical(Colour.Hex(0xC98748), Colour.Hex(0x9A5C2E)));
        painter.Stroke(Top.Grown(-3), Corner - 3, Wood.Glow.WithAlpha(.55f), 3);
        AllRound(painter, 4, PaintSide);
        PaintFloor(painter);
        AllRound(painter, 4, PaintBaseline);
        PaintRosette(painter);
        foreach (var pot in Measures.Pots)
        {
            using (painter.At(CarromArt.HoleOf(pot)))
                PaintHole(painter);
        }
    }

    static void AllRound(Painter painter, int times, Action<Painter> paint)
    {
        // Four times gives 0, 90, 180 and 270 degrees; eight times gives steps of 45. The 360f
        // keeps the division in floats.
        for (int turn = 0; turn < times; turn++)
        {
            using (painter.At(0, 0, degrees: 360f * turn / times))
                paint(painter);
        }
    }

    /// <summary>The upper side of the frame, with the cap at its left.</summary>
    static void PaintSide(Painter painter)
    {
        var (teal, groove) = (Ramp.Teal, Shape.Parse("M-232 -323H-34M34 -323H232"));
        painter.Stroke(groove, Wood.Deep.WithAlpha(.35f), 5);
        painter.Stroke(groove.Moved(0, 2), Wood.Glow.WithAlpha(.7f), 2.4f);
        painter.Fill(Shape.Flower(0, -323, 13, 8, .2f), Wood.Glow, Wood.Deep, 2);
        painter.Circle(0, -323, 4, Ramp.Red.Shade);

        // One cap per side makes four corners in four turns. Its arc of radius 48 matches Corner,
        // so the two have to change together.
        var cap = Shape.Parse("M-345 -258V-297A48 48 0 0 1 -297 -345H-258Q-244 -323 -258 -300L-300 -258Q-323 -244 -345 -258Z");
        painter.Fill(cap, Brush.Linear(Vector2.Zero, Vector2.One, teal.Base, teal.Shade), teal.Deep, 3.5f);
        painter.Stroke(Shape.Parse("M-339 -266V-297A42 42 0 0 1 -297 -339H-266"), teal.Glow.WithAlpha(.7f), 2.6f);
        foreach (var (x, y) in new[] { (-322, -272), (-272, -322), (-313, -313) })
            painter.Fill(Shape.Circle(x, y, 4.6f), Wood.Glow, teal.Deep, 2);
    }

    static void PaintFloor(Painter painter)
    {
        const float radius = 30;
        var polish = Brush.Radial(new(.5f), .72f, (0, Colour.Hex(0xFFE9BC)), (.6f, Colour.Hex(0xF7D79C)), (1, Colour.Hex(0xE9B974)));
        painter.Fill(Floor.Grown(5), radius + 5, Wood.Deep);
        painter.Fill(Floor, radius, polish);

        using var inside = painter.Save();
        painter.Clip(Floor, radius);
        // The fixed seed gives the same grain at each painting, so the board does not change its
        // look when it is drawn again.
        var grain = new Random(4);
        for (int y = -288; y < Field; y += 21)
        {
            // A vein starts at y and ends at most 6 units off it, with bends of up to 16: Next
            // leaves out its upper bound.
            var vein = Shape.Parse($"M-300 {y}C-120 {y + grain.Next(-16, 17)} 110 {y + grain.Next(-16, 17)} 300 {y + grain.Next(-6, 7)}");
            painter.Stroke(vein, Colour.Hex(0xC98A45, .1f), grain.Pick([1.4f, 2, 5]));
        }
        painter.Fill(Floor with { Height = 11 }, Inlay.WithAlpha(.26f));
        // This strip starts 11 units down, where the upper one ends, so the two sheer shades do
        // not add up in the corner. The clip cuts off what then hangs out below.
        painter.Fill(Floor.Moved(0, 11) with { Width = 6 }, Inlay.WithAlpha(.18f));
    }

    /// <summary>The lower baseline, with the arrow to the pocket at its right.</summary>
    static void PaintBaseline(Painter painter)
    {
        const float y = Measures.BaselineY, end = 176, line = 2.4f;
        painter.Line(-end, y - 16, end, y - 16, Print, line);
        painter.Line(-end, y + 15, end, y + 15, Print, 5);
        foreach (float x in new[] { -end, end })
        {
            painter.Ring(x, y, 15.5f, Print, line);
            PaintPetals(painter, new(x, y), 12.5f, Rust);
        }

        // The shaft runs along the diagonal to (122, 122), where the petals are set, and the large
        // arc bends round that point.
        painter.Stroke(Shape.Parse("M232 232L122 122M157 120A29 29 0 1 0 120 157"), Print, line);
        painter.Fill(Shape.Parse("M238 238L222 232L232 222Z"), Print, Print, 2);
        painter.Circle(157, 120, 3.6f, Print);
        painter.Circle(120, 157, 3.6f, Print);
        PaintPetals(painter, new(122), 13, Rust);
    }

    static void PaintRosette(Painter painter)
    {
        var (sand, pale, red) = (Colour.Hex(0xF0BE7A), Colour.Hex(0xFCE3B0), Colour.Hex(0xD24A40));
        painter.Fill(Shape.Flower(0, 0, 104, 24, .06f), sand, Colour.Hex(0x8A5A34), 2.6f);
        painter.Fill(Shape.Circle(0, 0, 89), pale, red, 4);
        // Half of the 45 degrees between petals, so these show in the gaps of the larger ones
        // painted next.
        using (painter.At(0, 0, degrees: 22.5f))
            PaintPetals(painter, Vector2.Zero, 76, sand);
        PaintPetals(painter, Vector2.Zero, 85, Colour.Hex(0xEE9160), edge: pale);
        painter.Fill(Shape.Circle(0, 0, 22), pale, red, 3);
        PaintPetals(painter, Vector2.Zero, 17, Rust);
    }

    static void PaintPetals(Painter painter, Vector2 centre, float radius, Colour colour, Colour? edge = null)
    {
        // The petal is 100 units long, hence the scale of radius / 100: a radius of 85 draws it at
        // .85.
        var petal = Shape.Parse("M0 0C-20 -35 -18 -80 0 -100C18 -80 20 -35 0 0Z");
        using (painter.At(centre, radius / 100))
            AllRound(painter, 8, turned => turned.Fill(petal, colour, edge ?? Colour.Clear, 2.4f));
    }

    static void PaintHole(Painter painter)
    {
        painter.Circle(0, 2.5f, 31, Colour.Hex(0xFFF3D6, .9f));
        painter.Circle(0, 0, 31, Wood.Deep);
        painter.Circle(0, 3, 27, Brush.Vertical(Colour.Hex(0x120803), Colour.Hex(0x3A2012)));

        // The brush is laid over one fixed box, so the lines share a single fade, from clear at
        // the top to strongest at the bottom.
        var net = Brush.Vertical(Wood.Base.WithAlpha(0), Wood.Base.WithAlpha(.8f)).Over(new(-30, -14, 60, 44));
        // Nothing in here undoes the clip. The caller's At scope has to end it before the next
        // pocket is painted.
        painter.Clip(Shape.Circle(0, 3, 27));
        for (int x = -39; x < 40; x += 13)
        {
            painter.Line(x - 30, -27, x + 30, 33, net, 1.5f);
            painter.Line(x + 30, -27, x - 30, 33, net, 1.5f);
        }
    }
}
