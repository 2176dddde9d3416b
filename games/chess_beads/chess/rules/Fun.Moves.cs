/*
 * Lists the squares that a piece can reach on the shared board, read through Piece and the flags
 * in LogicData; nothing here changes either. SquaresOf picks the rule by letter: queen, rook and
 * bishop slide line by line through Slides, knight and king filter fixed steps, and pawns add
 * captures and en passant. Castling stands apart in GetCastlingSquares, which asks MoveFilter
 * about attacks. MoveFilter in turn looks outwards from a king with QueenSquares and
 * KnightSquares, so a change to these rules also changes what counts as check.
 */
using static ChessLogicProtocol.Direction;
using static ChessLogicProtocol.LogicData;

namespace ChessLogicProtocol;

// Where each piece can go by its own way of moving, before any thought of check. A king is never a target.
// The order counts: the reader of move texts takes the first piece that fits.
public static partial class Fun
{
    static readonly Direction[] straights = [Top, Right, Bottom, Left];
    static readonly Direction[] diagonals = [LeftTop, RightTop, LeftBottom, RightBottom];
    static readonly Direction[] kingSteps = [Top, Bottom, Left, Right, LeftTop, LeftBottom, RightTop, RightBottom];
    static readonly (int Col, int Row)[] knightJumps = [(-1, -2), (1, -2), (2, -1), (2, 1), (-1, 2), (1, 2), (-2, -1), (-2, 1)];

    /// <summary>
    /// Expects the capital letter, as Kind returns it; an unknown letter gives an empty list.
    /// Castling is not included.
    /// </summary>
    public static List<Square> SquaresOf(char kind, Square start, bool isWhite) => kind switch
    {
        Pieces.P => PawnSquares(start, isWhite),
        Pieces.N => KnightSquares(start, isWhite),
        Pieces.B => BishopSquares(start, isWhite),
        Pieces.R => RookSquares(start, isWhite),
        Pieces.Q => QueenSquares(start, isWhite),
        Pieces.K => KingSquares(start, isWhite, searchKing: false),
        _ => [],
    };

    public static List<Square> RookSquares(Square start, bool isWhite) => Slides(start, straights, isWhite);

    /// <summary>
    /// Sorting by distance mixes the four diagonals: from d4 on an open board, c5, e5, c3 and e3
    /// come before b6. Equal distances keep the order of the diagonals, since OrderBy is stable.
    /// </summary>
    public static List<Square> BishopSquares(Square start, bool isWhite) =>
        [.. Slides(start, diagonals, isWhite).OrderBy(square => Distance(start, square, max: true))];

    public static List<Square> QueenSquares(Square start, bool isWhite) =>
        [.. RookSquares(start, isWhite), .. BishopSquares(start, isWhite)];

    /// <summary>
    /// The unknown square has the coordinates of a8, so without the guard it would yield b6 and c7.
    /// </summary>
    public static List<Square> KnightSquares(Square start, bool isWhite) => start.invalid
        ? []
        : [.. knightJumps.Select(jump => GetSquare(start.col + jump.Col, start.row + jump.Row)).Where(to => IsTarget(to, isWhite))];

    /// <param name="searchKing">Counts the other king as a target, where otherwise the squares beside it are left out.</param>
    public static List<Square> KingSquares(Square start, bool isWhite, bool searchKing)
    {
        var other = KingOf(!isWhite);
        var neighbours = kingSteps.Select(way => TargetSquare(start, way, 1)).Where(square => !square.invalid);
        return searchKing
            ? [.. neighbours.Where(square => IsTarget(square, isWhite) || square == other)]
            : [.. neighbours.Where(square => IsTarget(square, isWhite) && !Touches(square, other))];
    }

    /// <summary>
    /// Unlike the other pieces, a pawn must really stand on the start square, or the list is empty.
    /// </summary>
    public static List<Square> PawnSquares(Square start, bool isWhite)
    {
        List<Square> targets = [];
        if (Piece(start) != RealPieceFor(Pieces.P, isWhite))
            return targets;

        // Row 0 is rank 8, so white pawns start on row 6 and black ones on row 1.
        int reach = start.row == (isWhite ? Side - 2 : 1) ? 2 : 1;
        // A blocked first square ends the walk: a piece on e3 keeps a pawn on e2 from e4 too.
        targets.AddRange(TargetSquares(start, Forward(isWhite)).Take(reach).TakeWhile(IsEmpty));

        Direction[] captures = isWhite ? [LeftTop, RightTop] : [RightBottom, LeftBottom];
        targets.AddRange(captures.Select(way => TargetSquare(start, way, 1)).Where(square => HoldsPrey(square, isWhite)));
        if (EnPassantTarget(start) is { invalid: false } passed)
            targets.Add(passed);
        return targets;
    }

    /// <summary>Where the pawn on a square could capture en passant; the unknown square if nowhere.</summary>
    public static Square EnPassantTarget(Square pawn)
    {
        // RealPiece follows isWhiteTurn, so only a pawn of the side to move can qualify.
        if (isEnPassant != EnPassantOpen || Piece(pawn) != RealPiece(Pieces.P))
            return unknownSquare;

        // After d7 to d5, a white pawn on e5 finds the arrival beside it in its row and gets d6,
        // one step forward from d5.
        var arrival = LastArrival();
        bool isBeside = arrival.row == pawn.row && Distance(arrival, pawn, max: true) == 1;
        return isBeside ? TargetSquare(arrival, Forward(isWhiteTurn), 1) : unknownSquare;
    }

    /// <summary>Where the last move on the board ended; unknown after castling.</summary>
    public static Square LastArrival() => moves is [.., { Length: > 4 } record] ? GetSquare(record[3], record[4]) : unknownSquare;

    /// <summary>Where the king would land in each castling that its rights, the free squares and the attackers allow.</summary>
    public static List<Square> GetCastlingSquares(bool isWhiteKing)
    {
        List<Square> landings = [];
        char rank = HomeRank(isWhiteKing);
        var king = GetSquare(Pieces.king, rank);
        // A king that is away from its home square or in check gets no castling on either side.
        if (Piece(king) != RealPieceFor(Pieces.K, isWhiteKing) || !MoveFilter.Instance.IsSafeForKing(isWhiteKing, king))
            return landings;

        if (HasCastlingRight(isWhiteKing, kingSide: true))
            GetCastlingSquares_Helper(isWhiteKing, landings, king, $"{Pieces.kingRook}{rank}", $"{Pieces.kingKingSite}{rank}");
        if (HasCastlingRight(isWhiteKing, kingSide: false))
            GetCastlingSquares_Helper(isWhiteKing, landings, king, $"{Pieces.queenRook}{rank}", $"{Pieces.kingQueenSite}{rank}");
        return landings;
    }

    public static bool HasCastlingRight(bool isWhite, bool kingSide) => isWhite
        ? whiteCastlingAbility && !(kingSide ? whiteKighSiteRookMove : whiteQueenSiteRookMove)
        : blackCastlingAbility && !(kingSide ? blackKighSiteRookMove : blackQueenSiteRookMove);

    static void GetCastlingSquares_Helper(bool isWhiteKing, List<Square> squares, Square kingSquare, string rook, string castling)
    {
        // Everything between king and rook must be empty, which on the queen's side includes a
        // square that the king does not cross. Touches is asked as well because IsSafeForKing
        // ignores the other king.
        var landing = GetSquare(castling);
        if (IsAllEmptySquares(GetAllSquares(kingSquare, GetSquare(rook)))
            && MoveFilter.Instance.IsSafeForKing(isWhiteKing, landing)
            && !Touches(landing, KingOf(!isWhiteKing)))
        {
            squares.Add(landing);
        }
    }

    static List<Square> Slides(Square start, Direction[] ways, bool isWhite)
    {
        List<Square> targets = [];
        foreach (var way in ways)
        {
            int range = 1;
            while (!RookPoints_Helper(targets, TargetSquare(start, way, range), isWhite))
                range++;
        }
        return targets;
    }

    /// <summary>One step of a slide; true when the line ends here.</summary>
    static bool RookPoints_Helper(List<Square> targets, Square square, bool isWhite)
    {
        if (IsTarget(square, isWhite))
            targets.Add(square);
        // The unknown square reads as empty, so the test for invalid is what stops a slide at the
        // edge; without it the loop in Slides would not end.
        return square.invalid || !IsEmpty(square);
    }

    static bool IsTarget(Square square, bool isWhite) => !square.invalid && (IsEmpty(square) || HoldsPrey(square, isWhite));

    /// <summary>
    /// PieceInfo answers KING for both kings, so neither is ever prey.
    /// </summary>
    static bool HoldsPrey(Square square, bool isWhite) =>
        PieceInfo(Piece(square)) == (isWhite ? PieceType.BLACK_PIECE : PieceType.WHITE_PIECE);

    /// <summary>
    /// Distance is -1 when either square is unknown, so a missing king touches nothing.
    /// </summary>
    static bool Touches(Square one, Square other) => Distance(one, other, max: true) is 0 or 1;
}
