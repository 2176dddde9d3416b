/*
 * Turns a typed move into a MoveReport by matching its text against the board and the side to
 * move, both reached through the static imports. GetMoveReport turns away hopeless texts, then
 * StoreMoveReportData hands the rest to the reader for pieces, castling or pawns. The piece and
 * pawn readers work back from the target to a start square, and Between accepts the pair only if
 * the expected piece stands there. A report therefore holds only for the board as it was at the
 * call.
 */
using static ChessLogicProtocol.Fun;
using static ChessLogicProtocol.LogicData;

namespace ChessLogicProtocol;

/// <summary>Reads short and long move texts (e4, exd8=Q, Nbd2, Ng1f3, O-O) and finds the piece meant. It changes nothing.</summary>
public static class MoveInfo
{
    public static MoveReport GetMoveReport(string? pgn)
    {
        if (pgn is not { Length: > 1 } || pgn.Contains('`'))
            return MoveReport.Unreadable;

        // While needPromotePown is set, no text is read and the callback is invoked instead. A
        // failed reading also carries its text, but on a copy, so the shared Unreadable stays
        // blank.
        if (!needPromotePown)
            return StoreMoveReportData(pgn) with { pgn = pgn };

        callbacks?.PromotePown();
        return MoveReport.Unreadable;
    }

    /// <summary>The four squares of a castling, whatever stands on them.</summary>
    public static MoveReport CastlingWay(string castling, bool isWhite) => castling == Pieces.ShortCastling
        ? CastlingHelperMethod(HomeRank(isWhite), Pieces.kingRook, Pieces.kingKingSite, Pieces.rookKingSite)
        : CastlingHelperMethod(HomeRank(isWhite), Pieces.queenRook, Pieces.kingQueenSite, Pieces.rookQueenSite);

    static MoveReport StoreMoveReportData(string pgn)
    {
        // Case matters here: "Bxc3" is a bishop's move, "bxc3" a pawn's. Castling is compared in
        // capitals, so "o-o" is read too.
        if (Pieces.pieces.Contains(pgn[0]))
            return ActionForPowerPiece(pgn);

        string capitals = pgn.ToUpperInvariant();
        return Pieces.castling.Contains(capitals) ? ActionForCastling(capitals) : ActionForPown(pgn);
    }

    static MoveReport ActionForPowerPiece(string pgn)
    {
        char piece = RealPiece(pgn[0]);
        string rest = pgn.Contains(Pieces.plusStr) ? pgn[1..^1] : pgn[1..];
        if (rest.Length < 2 || GetSquare(rest[^2..]) is not { invalid: false } end)
            return MoveReport.Unreadable;

        // What stands before the target, up to an "x", is the hint: "bxd2" leaves "b", "g1f3"
        // leaves "g1", "f3" leaves nothing. A hint of two letters names the start outright, and
        // only the piece on it is checked.
        string hint = rest[..^2].Split(Pieces.cutStr)[0];
        if (hint.Length == 2)
            return Between(piece, GetSquare(hint), end);

        // Without a hint: whatever an enemy of the same kind could capture from there.
        var candidates = hint switch
        {
            [>= 'a' and <= 'h' and var file] => SearchPieceAtColumn(piece, file).ConvertAll(rank => GetSquare(file, rank)),
            [var rank] => SearchPieceAtRow(piece, rank).ConvertAll(file => GetSquare(file, rank)),
            _ when pgn[0] == Pieces.K => KingSquares(end, !isWhiteTurn, searchKing: true),
            _ => SquaresOf(pgn[0], end, !isWhiteTurn),
        };
        // The first candidate that may legally reach the target wins, so a pinned twin is passed
        // over.
        return Between(piece, candidates.FirstOrDefault(CanGo, unknownSquare), end);

        bool CanGo(Square from) => Piece(from) == piece && SelectPiece.Instance.GetSelectedMoveSquares(from).Contains(end);
    }

    static MoveReport ActionForCastling(string pgn)
    {
        var way = CastlingWay(pgn, isWhiteTurn) with { piece = RealPiece(Pieces.K), castlingMove = pgn };
        // With king or rook away from home the report stays valid and castling, but both
        // destinations become unknown.
        bool areHome = Piece(way.start) == way.piece && Piece(way.start2) == RealPiece(Pieces.R);
        return areHome ? way : way with { end = unknownSquare, end2 = unknownSquare };
    }

    static MoveReport CastlingHelperMethod(char row, char rook, char newKing, char newRook) => new()
    {
        isValid = true,
        isCastling = true,
        start = GetSquare(Pieces.king, row),
        end = GetSquare(newKing, row),
        start2 = GetSquare(rook, row),
        end2 = GetSquare(newRook, row),
    };

    /// <summary>
    /// A promotion is read from the inside out: "exd8=Q" first yields the capture "exd8", then
    /// Promotion adds the queen.
    /// </summary>
    static MoveReport ActionForPown(string pgn) => pgn switch
    {
        [_, _] => PawnStep(GetSquare(pgn)),
        [.. var move, '=', var piece] => Promotion(ActionForPown(move), piece),
        [var file, 'x', _, _, ..] when !pgn.Contains(Pieces.equalStr) => PawnCapture(file, GetSquare(pgn[2..])),
        _ => MoveReport.Unreadable,
    };

    static MoveReport PawnStep(Square end)
    {
        if (end.invalid || !IsEmpty(end))
            return MoveReport.Unreadable;

        var start = Behind(end, isWhiteTurn);
        // For e4 with e3 empty, White's pawn is sought on e2; a pawn on e3 is found first and
        // moves one step.
        if (IsEmpty(start) && end.position[1] == (isWhiteTurn ? '4' : '5'))
            start = Behind(start, isWhiteTurn);
        return Between(RealPiece(Pieces.P), start, end);
    }

    static MoveReport PawnCapture(char file, Square end)
    {
        // Rows count down from rank 8, so a white pawn comes from the higher row: "exd5" has its
        // target in row 3 and its start in row 4, e4.
        var start = GetSquare(file - 'a', end.row + (isWhiteTurn ? 1 : -1));
        return IsEmpty(end) && EnPassantTarget(start) != end ? MoveReport.Unreadable : Between(RealPiece(Pieces.P), start, end);
    }

    /// <summary>
    /// Refusing a move that already promotes makes "e8=Q=R" unreadable.
    /// </summary>
    static MoveReport Promotion(MoveReport move, char piece) =>
        move is { isValid: true, isPromote: false } && IsOnEndRank(move.end) && Pieces.promote.Contains(piece)
            ? move with { piece = piece, isPromote = true }
            : MoveReport.Unreadable;

    static MoveReport Between(char piece, Square start, Square end) => Piece(start) == piece && !end.invalid
        ? new MoveReport { isValid = true, piece = piece, start = start, end = end }
        : MoveReport.Unreadable;
}
