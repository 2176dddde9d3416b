/*
 * Sets up the opening position, checks its pieces, and writes the current position as FEN.
 * NewBoard fills the array and calls Reset, then CheckValidChessBoard rebuilds the squares list
 * and reports through callbacks. GetBoardFEN reads that list, so a board must have been set up
 * first.
 */
using System.Text;
using static ChessLogicProtocol.Fun;
using static ChessLogicProtocol.LogicData;

namespace ChessLogicProtocol;

/// <summary>The placement of the pieces, and all that changes it.</summary>
public sealed partial class ChessBoard
{
    static readonly string[] opening = ["rnbqkbnr", "pppppppp", "", "", "", "", "PPPPPPPP", "RNBQKBNR"];

    /// <summary>By row and column; a space is an empty square.</summary>
    public char[,] board = new char[Side, Side];

    public static ChessBoard Instance { get; } = new();

    /// <summary>
    /// Instance exists already, so this only stores the mode that IsPlayable reads.
    /// </summary>
    public static void CreateInstance(bool preSelectMode) => LogicData.preSelectMode = preSelectMode;

    public void NewBoard()
    {
        for (int row = 0; row < Side; row++)
        {
            foreach (var (col, piece) in opening[row].PadRight(Side, Pieces.empty).Index())
                board[row, col] = piece;
        }
        Reset();
        CheckValidChessBoard();
    }

    public void CheckValidChessBoard()
    {
        // The letters come row by row, so the first and last eight are the end ranks, where no
        // pawn may stand.
        var letters = board.Cast<char>().ToList();
        isBoardCreated = letters.Count(letter => letter == Pieces.K) == 1
            && letters.Count(letter => letter == Pieces.k) == 1
            && !letters.Take(Side).Concat(letters.TakeLast(Side)).Any(letter => char.ToUpperInvariant(letter) == Pieces.P);
        if (!isBoardCreated)
            board = new char[Side, Side];

        squares.Clear();
        LoadSquares();
        callbacks?.BoardInfo(isBoardCreated);
    }

    public string GetBoardFEN()
    {
        string placement = string.Join('/', squares.Chunk(Side).Select(RankText));
        string rights = string.Concat("KQkq".Where(right => HasCastlingRight(IsWhitePiece(right), right is Pieces.K or Pieces.k)));
        char side = isWhiteTurn ? 'w' : 'b';
        return $"{placement} {side} {(rights == "" ? "-" : rights)} {enPassantCutForFen} {fiftyMoveRule} {countTotalFenMove}";
    }

    static string RankText(Square[] rank)
    {
        // A digit at the end counts the current run of empty squares and grows in place: with only
        // a white pawn on the e-file, it climbs to 4, then P and a new run follow, giving "4P3".
        var text = new StringBuilder();
        foreach (var square in rank)
        {
            if (!IsEmpty(square))
                text.Append(Piece(square));
            else if (text.Length > 0 && char.IsAsciiDigit(text[^1]))
                text[^1]++;
            else
                text.Append('1');
        }
        return text.ToString();
    }
}
