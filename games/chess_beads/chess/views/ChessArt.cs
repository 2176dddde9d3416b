/*
 * Draws the board and the marks in code and takes the men from one SVG file, where colour and name
 * select the picture. The marks go through Mark, which makes them one square in size, and all but
 * Chosen start from PaintFace, the raised tile that the board's squares also use. PaintSquares and
 * PaintMan take their place and size from the caller, so the menu can draw the same board and men
 * at another scale. A painter's y grows downwards, while Foot is measured from the bottom of the
 * picture.
 */
using Tavo.Kit;
using static ChessGame.Data;
using static ChessGame.Methods;

namespace ChessGame;

/// <summary>The board, its marks and its men.</summary>
public static class ChessArt
{
    /// <summary>Where a man's foot is in his picture, as a node's pivot.</summary>
    public static readonly Vector2 Foot = new(.5f, 1 / 12f);

    public static readonly Colour Light = HexaColor(boardWhite), Dark = HexaColor(boardBlack), Joints = Colour.Hex(0x2E3866);
    public static readonly Colour PaleLight = Colour.Hex(0xE8F4FA), PaleDark = Colour.Hex(0x6678B2);

    public static readonly Sprite Board = Sprite.Drawn(new Vector2(8 * dxy), painter =>
    {
        var floor = new Rect(new Vector2(8 * dxy));
        Grounds.PaintFrame(painter, floor, radius: 11, rim: 15);
        painter.Fill(floor, 10, Joints);
        PaintSquares(painter, Vector2.Zero, count: 8, dxy);
    }, bleed: 34);

    /// <summary>
    /// The square that was left has a dashed ring on the colour of the last move; the square that
    /// was reached has the colour alone, since a man stands on it.
    /// </summary>
    public static readonly Sprite From = Mark(painter =>
    {
        PaintLastMove(painter);
        painter.Ring(Middle, dxy * .2f, Colour.White.WithAlpha(.9f), 3.5f, dash: 3, gap: 7.4f);
    });

    public static readonly Sprite To = Mark(PaintLastMove);

    public static readonly Sprite InCheck = Mark(painter =>
    {
        PaintFace(painter, Square, Colour.Hex(0xFF8F84), HexaColor(checkColor), Ramp.Red.Shade);
        painter.Fill(Shape.Star(Middle.X, Middle.Y, dxy * .45f, points: 12, inner: .7f), Ramp.Red.Base, Ramp.Red.Glow, 2);
    });

    public static readonly Sprite Chosen = Mark(painter =>
    {
        painter.Fill(Square.Grown(-2), dxy * .1f, Brush.Radial(Colour.White, Colour.Hex(0xFFF3B8)));
        // Both strokes follow the same outline, so the white one, 11 wide, shows 2.5 on either
        // side of the coloured one, 6 wide.
        painter.Stroke(Square.Grown(-2.5f), dxy * .12f, Colour.White, 11);
        painter.Stroke(Square.Grown(-2.5f), dxy * .12f, HexaColor(selectColor), 6);
    });

    public static readonly Sprite MayGo = Mark(painter =>
    {
        PaintTarget(painter);
        // The same flower, 3 lower and painted first, is left showing as an edge beneath the white
        // one.
        painter.Fill(Shape.Flower(Middle.X, Middle.Y + 3, dxy * .2f, 8, .18f), Ramp.Blue.Shade);
        painter.Fill(Shape.Flower(Middle.X, Middle.Y, dxy * .2f, 8, .18f), Colour.White);
    });

    public static readonly Sprite MayTake = Mark(painter =>
    {
        PaintTarget(painter);
        // The path is the top left corner of a frame, and the quarter turns about the middle make
        // the other three. Its measures are fixed and do not follow dxy as the flower's radius
        // does.
        for (int degrees = 0; degrees < 360; degrees += 90)
        {
            using (painter.At(Middle, degrees: degrees))
                painter.Stroke(Shape.Parse("M-34 -18V-34H-18"), Colour.White, 5);
        }
    });

    public static readonly Sprite Shadow = Sprite.Drawn(new Vector2(84, 16), painter =>
        painter.Ellipse(42, 8, 42, 8, Palette.Shadow.WithAlpha(.3f)));

    static readonly Dictionary<char, string> names = new()
    {
        ['K'] = "King", ['Q'] = "Queen", ['R'] = "Rook", ['B'] = "Bishop", ['N'] = "Knight", ['P'] = "Pawn",
    };

    public static IEnumerable<Sprite> Men => "KQRBNPkqrbnp".Select(Man);

    static Rect Square => new(new Vector2(dxy));

    /// <summary>Of a square's face, which lies above its lip.</summary>
    static Vector2 Middle => new(dxy / 2, dxy / 2 - 2);

    /// <summary>
    /// Either case will do, but a letter outside the six throws, and that includes the blank a
    /// PieceScript holds before Become.
    /// </summary>
    public static string NameOf(char letter) => names[char.ToUpperInvariant(letter)];

    /// <summary>Capitals are white.</summary>
    public static Sprite Man(char letter) =>
        Sprite.Load($"games/chess_beads/chess/art/men.svg#{(char.IsUpper(letter) ? "white" : "black")}-{NameOf(letter).ToLower()}");

    /// <summary>The size of a man's picture when his grid of 100 is drawn at that size.</summary>
    public static Vector2 ManSize(float grid) => new(grid, 1.2f * grid);

    /// <summary>A side's pawn for its plate; the black one needs a light ground.</summary>
    public static Sprite Token(bool white) => Sprite.Drawn(white, new Vector2(36), static (painter, white) =>
    {
        // The disc's radius of 19 passes the edge of the 36 wide picture by 1, which the bleed
        // takes up. The black pawn is drawn smaller and higher than the white one, so that the
        // disc shows around him.
        if (!white)
            painter.Circle(18, 18, 19, Light);
        PaintMan(painter, white ? 'P' : 'p', new(18, white ? 36 : 32), white ? 46 : 37);
    }, bleed: 4);

    public static void PaintMan(Painter painter, char letter, Vector2 foot, float grid)
    {
        // The picture reaches 11/12 of its height above the foot and 1/12 below. With a grid of
        // 120 it is 144 high, from 132 above the foot to 12 below it.
        var size = ManSize(grid);
        painter.Draw(Man(letter), new Rect(foot.X - size.X / 2, foot.Y - (1 - Foot.Y) * size.Y, size.X, size.Y));
    }

    /// <summary>
    /// Squares count along the rows, eight to each, so 0 is light, 1 and 8 are dark and 9 is light
    /// again. PaintSquares colours by the same rule, and the two must agree.
    /// </summary>
    public static bool IsDark(int index) => (index / 8 + index % 8) % 2 == 1;

    public static void PaintSquares(Painter painter, Vector2 corner, int count, float side)
    {
        for (int index = 0; index < count * count; index++)
        {
            var (row, column) = Math.DivRem(index, count);
            var box = new Rect(corner.X + column * side, corner.Y + row * side, side, side);
            // Row and column are added because the index alone would repeat its colours in every
            // row when the count is even: with 4 squares a side, index 4 starts the second row and
            // has to be dark.
            bool isDark = (row + column) % 2 == 1;
            if (isDark)
                PaintFace(painter, box, Colour.Hex(0x7F92CA), PaleDark, Dark);
            else
                PaintFace(painter, box, PaleLight, Light, Colour.Hex(0xB2CCE0));

            var rim = (isDark ? Colour.Hex(0xB4C2EC) : Colour.White).WithAlpha(.7f);
            // The gleam along the top edge keeps 12% of the side clear at both ends, as the
            // corners are rounded by 10%.
            painter.Line(box.X + side * .12f, box.Y + 2.6f, box.Right - side * .12f, box.Y + 2.6f, rim, 2);
        }
    }

    /// <summary>
    /// The bleed leaves room for strokes that cross the square's edge, such as the wide one of
    /// Chosen.
    /// </summary>
    static Sprite Mark(Action<Painter> paint) => Sprite.Drawn(Square.Size, paint, bleed: 4);

    static void PaintLastMove(Painter painter) =>
        PaintFace(painter, Square, Colour.Hex(0xEBB8FF), HexaColor(highliter), Colour.Hex(0xB45EDC));

    static void PaintTarget(Painter painter) => PaintFace(painter, Square, Ramp.Blue.Light, HexaColor(validSquareColor), Ramp.Blue.Shade);

    static void PaintFace(Painter painter, Rect square, Colour top, Colour bottom, Colour lip)
    {
        var body = square.Grown(-1.2f);
        // The lip's colour fills the whole body first; the face over it is 3.6 shorter with the
        // same top, so the lip stays visible only along the bottom.
        painter.Fill(body, square.Width * .1f, lip);
        painter.Fill(body with { Height = body.Height - 3.6f }, square.Width * .1f, Brush.Vertical(top, bottom));
    }
}
