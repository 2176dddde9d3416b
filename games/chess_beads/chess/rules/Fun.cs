using static ChessLogicProtocol.LogicData;

namespace ChessLogicProtocol;

/// <summary>Squares and what stands on them. Whatever lies off the board is the unknown square, which is always empty.</summary>
public static partial class Fun
{
    public const int Side = 8;

    public static void LoadSquares()
    {
        for (int index = 0; index < Side * Side; index++)
        {
            var (row, col) = Math.DivRem(index, Side);
            squares.Add(new Square(row, col, $"{Pieces.scaleABC[col]}{Pieces.scale123[row]}"));
        }

        Array.ConvertAll(["f1", "f8", "d1", "d8"], (string name) => GetSquare(name)).CopyTo(kingJump, 0);
        Array.ConvertAll(["g1", "g8", "c1", "c8"], (string name) => GetSquare(name)).CopyTo(kingDrop, 0);
    }

    public static Square GetSquare(int index) => index >= 0 && index < squares.Count ? squares[index] : unknownSquare;

    /// <summary>Reads the first two characters.</summary>
    public static Square GetSquare(string position) => position is [var file, var rank, ..] ? GetSquare(file, rank) : unknownSquare;

    public static Square GetSquare(char colC, char rowC) => GetSquare(colC - 'a', '8' - rowC);

    public static Square GetSquare(int col, int row) =>
        col is >= 0 and < Side && row is >= 0 and < Side ? GetSquare(row * Side + col) : unknownSquare;

    public static int Index(string position) => ('8' - position[1]) * Side + position[0] - 'a';

    public static bool Valid(char colC, char rowC) => colC is >= 'a' and <= 'h' && rowC is >= '1' and <= '8';

    public static char Piece(Square s) => s.invalid ? Pieces.empty : ChessBoard.Instance.board[s.row, s.col];

    /// <summary>The capital letter of the piece on a square, whoever owns it.</summary>
    public static char Kind(Square s) => char.ToUpperInvariant(Piece(s));

    public static bool IsEmpty(Square s) => Piece(s) == Pieces.empty;

    public static void SetPiece(Square s, char piece)
    {
        if (!s.invalid)
            ChessBoard.Instance.board[s.row, s.col] = piece;
    }

    /// <summary>The letter in the case of the side to move.</summary>
    public static char RealPiece(char piece) => RealPieceFor(piece, isWhiteTurn);

    public static char RealPieceFor(char piece, bool isWhite) => isWhite ? char.ToUpperInvariant(piece) : char.ToLowerInvariant(piece);

    public static bool IsWhitePiece(char piece) => char.IsAsciiLetterUpper(piece);

    public static PieceType PieceInfo(char piece) => piece switch
    {
        Pieces.empty => PieceType.EMPTY,
        Pieces.K or Pieces.k => PieceType.KING,
        _ => char.IsAsciiLetterLower(piece) ? PieceType.BLACK_PIECE : PieceType.WHITE_PIECE,
    };

    public static List<string> Positions(List<Square> squares) => squares.ConvertAll(square => square.position);

    public static bool IsAllEmptySquares(List<Square> squares) => squares.TrueForAll(IsEmpty);

    /// <summary>The larger of the distances in rows and in columns, which is a king's steps, or else the smaller.</summary>
    public static int Distance(Square start, Square end, bool max)
    {
        if (start.invalid || end.invalid)
            return -1;

        var (rows, columns) = (Math.Abs(start.row - end.row), Math.Abs(start.col - end.col));
        return max ? Math.Max(rows, columns) : Math.Min(rows, columns);
    }

    /// <summary>The files on which the side to move has such a piece on one rank.</summary>
    public static List<char> SearchPieceAtRow(char piece, char row) =>
        [.. Pieces.scaleABC.Where(file => Piece(GetSquare(file, row)) == RealPiece(piece))];

    /// <summary>The ranks on which the side to move has such a piece on one file.</summary>
    public static List<char> SearchPieceAtColumn(char piece, char col) =>
        [.. Pieces.scale123.Where(rank => Piece(GetSquare(col, rank)) == RealPiece(piece))];

    public static List<Square> SearchPieceOnBoard(char piece) => squares.FindAll(square => Piece(square) == piece);

    public static Square KingOf(bool isWhite) =>
        SearchPieceOnBoard(RealPieceFor(Pieces.K, isWhite)).LastOrDefault(unknownSquare);

    public static List<Square> PiecesOf(bool isWhite) =>
        squares.FindAll(square => !IsEmpty(square) && IsWhitePiece(Piece(square)) == isWhite);

    public static void DoCatlingAbilityFalse() => (isWhiteTurn ? ref whiteCastlingAbility : ref blackCastlingAbility) = false;

    /// <summary>Stands a piece on a square, or a space to lift one, until the trial is disposed.</summary>
    public static Trial Suppose(Square square, char piece)
    {
        var trial = new Trial(square, Piece(square));
        SetPiece(square, piece);
        return trial;
    }

    public readonly struct Trial(Square square, char before) : IDisposable
    {
        public void Dispose() => SetPiece(square, before);
    }
}
