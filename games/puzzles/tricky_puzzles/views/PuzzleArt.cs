/*
 * Supplies the puzzle's pictures: things come from an SVG file, the rest is painted in code. Where
 * a painted picture varies, Sprite.Drawn takes the varying value and hands it to a static painter,
 * which can capture nothing, so all that the picture depends on must be in that value. Depth comes
 * from painting a darker copy lower down and the face over it, and the bleed gives room to what
 * reaches beyond the sprite's size. PaintShelf differs: it paints straight into the stall's
 * drawing.
 */
using Tavo.Kit;

namespace TrickyPuzzle;

static class PuzzleArt
{
    public static Sprite Erase { get; } = Sprite.Drawn(new Vector2(24), painter =>
    {
        var key = Shape.Parse("M8.4 4H20Q23 4 23 7V17Q23 20 20 20H8.4L1 12Z");
        var cross = Shape.Parse("M10.4 9.8l1.6-1.6 2.2 2.2 2.2-2.2 1.6 1.6-2.2 2.2 2.2 2.2-1.6 1.6-2.2-2.2-2.2 2.2-1.6-1.6 2.2-2.2Z");
        // The cross is cut out of the key, so the button's colour shows through it.
        painter.Fill(key.Without(cross), Colour.White);
    });

    /// <summary>
    /// The name is the word from the puzzle's text, so each word used there needs a shape of that
    /// id in the SVG file.
    /// </summary>
    public static Sprite Thing(string name) => Sprite.Load($"games/puzzles/tricky_puzzles/art/things.svg#{name}");

    public static Sprite Sign(Arithmetics sign) => Sprite.Drawn(sign, new Vector2(44), static (painter, sign) =>
    {
        // The strokes are drawn around 0,0 and moved to 22,22, the middle of the 44 square. EQUAL
        // takes the default branch.
        var strokes = Shape.Parse(sign switch
        {
            Arithmetics.PLUS => "M-14 0H14M0 -14V14",
            Arithmetics.MINUS => "M-14 0H14",
            Arithmetics.MULTIPLICATION => "M-11 -11L11 11M11 -11L-11 11",
            Arithmetics.DIVISION => "M8 -16L-8 16",
            _ => "M-14 -8H14M-14 8H14",
        });
        painter.Stroke(strokes.Moved(22, 25), Colour.Hex(0xE3BD85), 9.5f);
        painter.Stroke(strokes.Moved(22, 22), Ramp.Ink.Base, 9.5f);
    }, bleed: 3);

    /// <summary>A plain number on its little price board.</summary>
    public static Sprite Price(int number) => Sprite.Drawn(number, new Vector2(102, 92), static (painter, number) =>
    {
        var wood = Ramp.Wood;
        var slate = new Rect(11, 11, 80, 65);
        painter.Fill(new Rect(0, 0, 102, 92), 17, wood.Deep);
        painter.Fill(new Rect(3, 3, 96, 86), 14, wood.Shade);
        painter.Fill(new Rect(3, 3, 96, 81), 14, Brush.Vertical(wood.Light, wood.Base));
        painter.Line(17, 5, 85, 5, wood.Glow.WithAlpha(.8f), 2.4f);
        painter.Fill(slate, 8, Brush.Vertical(Colour.Hex(0x0A3550), Colour.Hex(0x12587A)));
        painter.Stroke(slate, 8, wood.Deep, 3);
        painter.Text($"{number}", slate.Centre, TextStyle.Plain(number < 100 ? 48 : 37, FontWeight.ExtraBold) with { Puff = .03f });
    });

    /// <summary>The flower at the end of the line that asks.</summary>
    public static Sprite Flower(string text, Ramp ramp) => Sprite.Drawn((text, ramp), new Vector2(116), static (painter, look) =>
    {
        var (text, ramp) = look;
        // Reaches 84 - 58 = 26 beyond the sprite's edge, just inside the bleed of 27.
        painter.Glow(new(58, 58), 84, ramp.Light.WithAlpha(.6f), core: .4f);
        painter.Fill(Shape.Flower(58, 63, 54, 12, .1f), ramp.Shade, ramp.Deep, 4);
        painter.Fill(Shape.Flower(58, 57, 54, 12, .1f), Brush.Vertical((0, ramp.Glow), (.35f, ramp.Light), (1, ramp.Base)), ramp.Deep, 4);
        var style = TextStyle.Outlined(text == "?" ? 68 : 48, ramp) with { Puff = .03f };
        painter.Text(text, 58, 56, style, maxWidth: 78);
    }, bleed: 27);

    /// <summary>A green rosette with a tick, or a red one with a cross.</summary>
    public static Sprite Marker(bool isRight) => Sprite.Drawn(isRight, new Vector2(200), static (painter, isRight) =>
    {
        var ramp = isRight ? Ramp.Green : Ramp.Red;
        var rosette = Shape.Flower(100, 100, 100, 16, .08f);
        // The lowest layer: it ends 20 below the 200 square, which the bleed of 26 takes in.
        painter.Fill(rosette.Moved(1, 20), Palette.Shadow.WithAlpha(.35f));
        painter.Fill(rosette.Moved(0, 9), ramp.Shade, ramp.Deep, 6);
        painter.Fill(rosette, Brush.Vertical(ramp.Light, ramp.Base), ramp.Deep, 6);
        painter.Ring(100, 100, 76, ramp.Glow.WithAlpha(.7f), 4);
        painter.Sign(isRight ? Signs.Tick : Signs.Close, new(100, 97), 125, ramp.Deep);
    }, bleed: 26);

    /// <summary>A board that reaches a little beyond the stall's sides.</summary>
    public static void PaintShelf(Painter painter, Rect board)
    {
        var wood = Ramp.Wood;
        painter.Fill(board.Grown(3), 10, wood.Deep);
        painter.Fill(board, 7, wood.Shade);
        // Six units shorter than the shade beneath, which stays visible as the board's lower edge.
        painter.Fill(board with { Height = board.Height - 6 }, 6, Brush.Vertical(wood.Light, wood.Base));
        painter.Line(board.X + 8, board.Y + 2, board.Right - 8, board.Y + 2, wood.Glow.WithAlpha(.8f), 2.4f);
    }
}
