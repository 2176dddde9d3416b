/*
 * Composes the picture from one cached drawing, which holds the glow, the tilted board, four men
 * and all the shadows, and from live nodes over it: the knight and three twinkles. Only the live
 * nodes move, so the drawing need not be painted again for a jump.
 */
using Tavo.Kit;

namespace ChessGame;

/// <summary>The menu's picture: a corner of the board, the two courts on it, and a knight who cannot stand still.</summary>
sealed class ChessMenuToy : Node
{
    /// <summary>
    /// Half is two squares and a border of 20, 196 in all, so the board's top is 392 wide around
    /// four squares of 88.
    /// </summary>
    const float Side = 88, Half = 2 * Side + 20, KnightGrid = 196;

    static readonly Vector2 KnightFoot = new(384, 778);

    /// <summary>From back to front.</summary>
    static readonly (char Letter, float X, float Y, float Grid)[] men =
        [('q', 452, 650, 290), ('K', 272, 664, 316), ('r', 552, 722, 150), ('P', 170, 716, 140)];

    readonly Picture knight = new(ChessArt.Man('N'))
    {
        Size = ChessArt.ManSize(KnightGrid),
        Pivot = ChessArt.Foot,
        Place = Place.At(KnightFoot),
    };

    public ChessMenuToy()
    {
        FillsParent = true;
        Children =
        [
            new Drawing(Paint) { Box = new(60, 250, 600, 650), Cached = true },
            knight,
            new Twinkle(40) { Place = Place.At(186, 376) },
            new Twinkle(28) { Place = Place.At(574, 500) },
            new Twinkle(28) { Place = Place.At(372, 330) },
        ];
    }

    /// <summary>
    /// The jump ends where it began, so it is a hop on the spot.
    /// </summary>
    protected override void OnStarted() =>
        Every(2.6f, () => knight.JumpTo(knight.Position, 36, .45f).SetEase(Ease.Linear), firstAfter: .9f);

    static void Paint(Painter painter)
    {
        // Undoes the corner of the drawing's box, so that the men and KnightFoot share the
        // coordinates in which the knight's node is placed.
        painter.Translate(-60, -250);
        painter.Glow(new(360, 500), 240, Colour.Hex(0xFFF3B8, .55f));
        new LyingBoard(new(360, 690), Degrees: 45, Squash: .56f).Paint(painter, Half, radius: 30, PaintTop);
        foreach (var (letter, x, y, grid) in men)
        {
            PaintShadow(painter, new(x, y), grid);
            ChessArt.PaintMan(painter, letter, new(x, y), grid);
        }
        // The knight's shadow belongs to the drawing and not to his node, so it stays on the
        // ground while he jumps.
        PaintShadow(painter, KnightFoot, KnightGrid);
    }

    static void PaintShadow(Painter painter, Vector2 foot, float grid) =>
        painter.Draw(ChessArt.Shadow, foot + new Vector2(.05f, -.01f) * grid, .84f * grid);

    /// <summary>
    /// The origin is the middle of the board, hence the squares start at -176, two of them to each
    /// side.
    /// </summary>
    static void PaintTop(Painter painter)
    {
        var top = Rect.Around(Vector2.Zero, new Vector2(2 * Half));
        painter.Fill(top, 30, Brush.Vertical(Ramp.Wood.Light, Ramp.Wood.Base));
        painter.Fill(top.Grown(-16), 12, ChessArt.Joints);
        ChessArt.PaintSquares(painter, new Vector2(-2 * Side), count: 4, Side);
    }
}
