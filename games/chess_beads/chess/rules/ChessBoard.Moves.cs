/*
 * Plays a move in one pass: MovePiece checks it, notes what the old position tells, carries the
 * pieces, updates rights and counters, hands over the turn and has JudgeSideToMove look at the
 * opponent. That verdict is only stored, and ReportVerdict must be called to pass it on and clear
 * it. A pawn on its last rank without a chosen piece leaves needPromotePown set, and
 * PromotePownAtLastMove then completes the move, judging and reporting by itself.
 */
using static ChessLogicProtocol.Fun;
using static ChessLogicProtocol.LogicData;

namespace ChessLogicProtocol;

// Playing a move, and judging what it has done to the other side.
public sealed partial class ChessBoard
{
    /// <summary>A refused move changes nothing.</summary>
    public bool MovePiece(MoveReport mReport)
    {
        lastMove.Clear();
        if (!IsPlayable(mReport))
            return false;

        var (start, end) = (mReport.start, mReport.end);
        char kind = Kind(start);
        bool isDoubleStep = kind == Pieces.P && Distance(start, end, max: true) == 2;

        // From here to the record everything is read from the old position, so it has to come
        // before Carry.
        cutPiece = Piece(end);
        didEnPassant = EnPassantTarget(start) == end;
        enPassantCut = didEnPassant ? Behind(end, isWhiteTurn).position : "";
        isNeedPromotePawn = mReport.isPromote;
        needPromotePown = kind == Pieces.P && IsOnEndRank(end) && !mReport.isPromote;
        // The count before the record is added is that record's index, by which VictimOf finds it
        // again: the 11th half-move is noted as 10.
        if (didEnPassant)
            enPassantMoves.Add(moves.Count);
        moves.Add(RecordOf(mReport));

        SetPiece(GetSquare(enPassantCut), Pieces.empty);
        Carry(start, end, RealPiece(mReport.piece));
        if (mReport.isCastling)
            Carry(mReport.start2, mReport.end2, RealPiece(Pieces.R));

        if (kind == Pieces.K)
            DoCatlingAbilityFalse();
        // Both squares matter, as a capture can take a rook in its corner: a rook going from h1 to
        // h8 ends the king-side right of both colours.
        EndCastlingWithRookOf(start);
        EndCastlingWithRookOf(end);

        isEnPassant = isDoubleStep ? EnPassantOpen : EnPassantClosed;
        // EnPassandFen needs the mover's colour, so this stands before the turn changes. With no
        // enemy pawn beside the end, the FEN field becomes "-".
        if (!(isDoubleStep && (EnPassandFen(isLeft: true, end) || EnPassandFen(isLeft: false, end))))
            enPassantCutForFen = "-";
        fiftyMoveRule = kind == Pieces.P || cutPiece != Pieces.empty ? 0 : fiftyMoveRule + 1;
        countTotalFenMove += isWhiteTurn ? 0 : 1;
        isWhiteTurn = !isWhiteTurn;

        // Until its piece is chosen, a pawn on the last rank may be stalemate or mate alike.
        if (!needPromotePown)
            JudgeSideToMove();
        return true;
    }

    /// <summary>Notes the square passed by a double step, if an enemy pawn stands on that side of its end.</summary>
    public bool EnPassandFen(bool isLeft, Square end)
    {
        if (Piece(TargetSquare(end, isLeft ? Direction.Left : Direction.Right, 1)) != RealPieceFor(Pieces.P, !isWhiteTurn))
            return false;

        // After e2 to e4 with a black pawn on d4 this notes e3.
        enPassantCutForFen = Behind(end, isWhiteTurn).position;
        return true;
    }

    public void PromotePownAtLastMove(char piece)
    {
        needPromotePown = false;
        if (!Pieces.promote.Contains(piece) || LastArrival() is not { invalid: false } square)
        {
            callbacks?.PromotePownResult(false);
            return;
        }

        // The turn has already passed on, so the pawn belongs to the side that is not to move.
        SetPiece(square, RealPieceFor(piece, !isWhiteTurn));
        // The piece is written before judging, because JudgeSideToMove may add '+' or '#', and
        // RedoNormalMove looks for that mark at the very end.
        moves[^1] += Pieces.equalStr + piece;
        JudgeSideToMove();
        callbacks?.PromotePownResult(true);
        ReportVerdict(countsMaterial: false);
    }

    /// <summary>Tells of the check, mate or draw that the last move has brought, if any.</summary>
    public void ReportVerdict(bool countsMaterial)
    {
        if (invokeCheckMethod)
            callbacks?.KingCheckInfo(false, whichKingChecked, checkKingPosition, invokeCheckMateMethod);
        else if (invokeGameDraw || (countsMaterial && DrawChecker.Instance.IsDrawForPiece()))
            callbacks?.KingCheckInfo(true, King.NONE, " ", false);
        ClearVerdict();
    }

    static bool IsPlayable(MoveReport move)
    {
        if (!move.isValid || move.start.invalid || move.end.invalid)
            return false;

        // "Ke1g1" would leave the rook behind.
        if (Kind(move.start) == Pieces.K && !move.isCastling && Distance(move.start, move.end, max: true) > 1)
            return false;

        // In preSelectMode the target is not looked up among the legal squares, so only the tests
        // above apply.
        return preSelectMode || SelectPiece.Instance.GetSelectedMoveSquares(move.start).Contains(move.end);
    }

    static string RecordOf(MoveReport move)
    {
        if (move.isCastling)
            return move.castlingMove;

        // En passant ends on an empty square, so the captured pawn is named here: e5 to d6 gives
        // "Pe5d6xP".
        char captured = didEnPassant ? Pieces.P : Kind(move.end);
        return $"{Kind(move.start)}{move.start.position}{move.end.position}"
            + (captured == Pieces.empty ? Pieces.noneStr : Pieces.cutStr + captured)
            + (move.isPromote ? Pieces.equalStr + move.piece : Pieces.noneStr);
    }

    static void Carry(Square from, Square to, char piece)
    {
        SetPiece(from, Pieces.empty);
        SetPiece(to, piece);
        lastMove.Add(from.position);
        lastMove.Add(to.position);
    }

    /// <summary>Whatever leaves a corner or arrives there, its first rook is gone.</summary>
    static void EndCastlingWithRookOf(Square square)
    {
        whiteQueenSiteRookMove |= square.position == "a1";
        whiteKighSiteRookMove |= square.position == "h1";
        blackQueenSiteRookMove |= square.position == "a8";
        blackKighSiteRookMove |= square.position == "h8";
    }

    static void JudgeSideToMove()
    {
        var report = MoveFilter.Instance.GetKingReport(isWhiteTurn);
        (invokeCheckMethod, invokeCheckMateMethod) = (report.isChecked, report.isCheckMate);
        // Having no move is a draw only without check, so the search through the side's pieces is
        // skipped when its king is attacked.
        invokeGameDraw = !report.isChecked && DrawChecker.Instance.IsDraw(isWhiteTurn);
        checkKingPosition = report.king.position;
        whichKingChecked = report.isChecked ? KingFor(isWhiteTurn) : King.NONE;
        if (report.isChecked)
            moves[^1] += report.isCheckMate ? Pieces.hashStr : Pieces.plusStr;
    }

    static King KingFor(bool isWhite) => isWhite ? King.WHITE_KING : King.BLACK_KING;
}
