using ChessLogicProtocol;
using static ChessGame.Data;

namespace ChessGame;

/// <summary>Between the squares of the screen and those of the rules, and from a touch to the board that answers it.</summary>
public static class Methods
{
    public delegate void Selected(PieceScript piece);

    public delegate void SelectedF(FrameScript frame);

    public delegate void Promote(char piece);

    public static event Selected? OnSelectedSquare;
    public static event SelectedF? OnSelectedFrame;
    public static event Promote? OnPromote;

    /// <summary>The frames that mark where the selected piece may go.</summary>
    public static IEnumerable<FrameScript> Targets => frames.Take((CheckFrame + 1)..(maxFrameUsed + 1));

    public static FrameScript? TargetOn(int index)
    {
        for (int number = CheckFrame + 1; number <= maxFrameUsed && number < frames.Count; number++)
        {
            if (frames[number].index == index)
                return frames[number];
        }
        return null;
    }

    /// <summary>The square at a position in the board's units, or -1 beside the board.</summary>
    public static int SquareAt(Vector2 position) =>
        Array.FindIndex(squarePositions, middle => Rect.Around(middle, new Vector2(dxy)).Contains(position));

    public static void SelectedSquare(PieceScript piece) => OnSelectedSquare?.Invoke(piece);

    public static void SelectedFrame(FrameScript frame) => OnSelectedFrame?.Invoke(frame);

    public static void OnPromotePawn(char c) => OnPromote?.Invoke(c);

    public static Colour HexaColor(string text) => Colour.Parse(text) ?? Colour.White;

    /// <summary>The name of a square of the screen, or "//". The bottom player's pieces always start at the bottom.</summary>
    public static string Position(int index) => index is >= 0 and < 64
        ? $"{Pieces.scaleABC[Turned(index) % 8]}{Pieces.scale123[Turned(index) / 8]}"
        : "//";

    public static int Index(string text) => text is [var file, var rank] && Fun.Valid(file, rank) ? Turned(Fun.Index(text)) : -1;

    /// <summary>Anything but a piece's letter changes nothing.</summary>
    public static void SetPiece(PieceScript piece, char letter)
    {
        if (pieces.Contains(char.ToUpperInvariant(letter)))
            piece.Become(letter);
    }

    public static PieceScript? GetPieceScript(int index, bool active) =>
        pieceScripts.Find(piece => piece.index == index && piece.isActive == active);

    public static PieceScript? GetPieceScriptById(int id, bool active) => GetPieceScript(id, active);

    public static void SetFrame(int index, int frameIndex, float delay = 0) => frames.ElementAtOrDefault(frameIndex)?.Mark(index, delay);

    /// <summary>Takes the targets away; with <paramref name="all"/> the marks of selection and check too.</summary>
    public static void ResetFrames(bool all)
    {
        foreach (var frame in all ? frames.Take(maxFrameUsed + 1) : Targets)
            frame.Park();
        maxFrameUsed = CheckFrame;
    }

    public static void SetHighliter(int index, bool isStart) => (isStart ? highlite1 : highlite2)?.Mark(index);

    /// <summary>The command that takes the selected piece to a frame. A pawn's new piece is asked for afterwards.</summary>
    public static string MoveQuery(FrameScript frame) =>
        $"{ChessLogicProtocol.Key.move} {RandomMove.TextOf(selectedPiece, selectedSquare, Position(frame.index))}";

    public static void BackupForUndo()
    {
        if (!backupForUndo)
            return;

        backupForUndo = false;
        backupInfos.Clear();
        backupInfos.AddRange(pieceScripts.Select(one => new PieceBackupInfo(one.isActive, one.piece, one.id, one.index, one.cutIndex)));
        undoRedoCutIndex = globalCutIndex;
    }

    public static void ReturnLastCutPiece()
    {
        if (pieceScripts.Find(piece => !piece.isActive && piece.cutIndex + 1 == undoRedoCutIndex) is not { } last)
            return;

        last.isActive = last.Active = true;
        undoRedoCutIndex--;
    }

    public static void ResetPiece(PieceScript piece) =>
        (piece.isWhite, piece.isActive, piece.piece, piece.id, piece.index, piece.cutIndex) = (false, true, ' ', 0, 0, 0);

    static int Turned(int index) => IsBottomWhite ? index : 63 - index;
}
