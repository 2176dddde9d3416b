/*
 * Plays a fixed game once on a small tilted board between two large signs. When the node starts,
 * it lays the sticks, adds a piece for each move and schedules the strokes with After, so nothing
 * here consults the rules: the order in Moves alone makes the crosses win.
 */
using Tavo.Kit;

namespace TicTacToe;

/// <summary>What stands on the menu's flower: a tilted board that plays a short game, and a large sign at either foot.</summary>
sealed class TTTMenuToy : Node
{
    const float Side = 384, FirstMoveAt = .25f, MoveSeconds = .16f, SignSize = 78;

    static readonly BoardGrid Grid = new(new(Side), 3, 3);

    /// <summary>The crosses begin, and win along a diagonal.</summary>
    static readonly Cell[] Moves = [new(1, 1), new(0, 1), new(0, 0), new(2, 2), new(2, 0), new(1, 0), new(0, 2)];

    readonly Picture board = new(Grounds.Board(Grid.Size)) { Rotation = 7, Place = Place.Centre.Up(14) };

    public TTTMenuToy() => Children =
    [
        board,
        Companion(TTTArt.Cross, Place.Centre.Left(232).Down(196), tilt: 14),
        Companion(TTTArt.Circle, Place.Centre.Right(236).Down(178), tilt: -10),
    ];

    protected override void OnStarted()
    {
        // A cell is 128 wide, so its borders lie 64 to either side of the middle.
        foreach (float offset in new[] { -Side / 6, Side / 6 })
        {
            board.Add(Stick(new(0, offset), 0)).SendToBack();
            board.Add(Stick(new(offset, 0), 90));
        }

        foreach (var (index, cell) in Moves.Index())
        {
            var symbol = index % 2 == 0 ? SYMBOLS.CROSS : SYMBOLS.CIRCLE;
            var piece = board.Add(new TTTGamePiece());
            // The piece is on the board at once but paints nothing until Initiate starts its
            // strokes.
            After(FirstMoveAt + index * MoveSeconds, () => piece.Initiate(symbol, new(SignSize), Grid.CentreOf(cell)));
        }

        var strike = board.Add(new TTTSkrikePiece());
        // Starts at .25 + 8 * .16 = 1.53 seconds. The last cross begins at 1.21 and takes .3, so
        // it is complete by then.
        After(FirstMoveAt + (Moves.Length + 1) * MoveSeconds, () => strike.Initiate(default, Side * 1.25f, 45, Ramp.Pink.Base, null));
    }

    static Picture Stick(Vector2 position, float degrees) =>
        new(TTTArt.Stick) { Size = new(Side - 28, 12), KeepsAspect = false, Position = position, Rotation = degrees };

    static Picture Companion(Sprite sign, Place place, float tilt)
    {
        var picture = new Picture(sign) { Size = new(148), Place = place, Rotation = tilt };
        // The tilt also sets the time, 1.88 for 14 and 1.4 for -10, so the two signs do not move
        // in step.
        picture.RotateTo(tilt / 3, 1.6f + tilt / 50).Sway();
        return picture;
    }
}
