using static ChessLogicProtocol.Fun;

namespace ChessLogicProtocol;

/// <summary>Where a piece may legally go: its own way of moving, less what leaves its king in check, plus castling.</summary>
public sealed class SelectPiece
{
    public static SelectPiece Instance { get; } = new();

    static MoveFilter Filter => MoveFilter.Instance;

    public List<Square> GetSelectedMoveSquares(Square selected)
    {
        if (IsEmpty(selected))
            return [];

        bool isWhite = IsWhitePiece(Piece(selected));
        var report = Filter.GetKingReport(isWhite);
        if (!report.isValid || report.isCheckMate)
            return [];

        return Kind(selected) == Pieces.K ? SquaresOfKing(selected, isWhite) : SquaresOfOther(selected, isWhite, report);
    }

    /// <summary>How its own king would stand without this piece.</summary>
    public KingReport PinPieceReport(Square selected, bool isWhitePiece)
    {
        using var lifted = Suppose(selected, Pieces.empty);
        return Filter.GetKingReport(isWhitePiece);
    }

    static List<Square> SquaresOfKing(Square king, bool isWhite)
    {
        var steps = Filter.SafeSteps(isWhite, king);
        return [.. steps, .. GetCastlingSquares(isWhite).Where(landing => steps.Contains(CrossedFor(landing)))];

        static Square CrossedFor(Square landing) => LogicData.kingJump[Array.IndexOf(LogicData.kingDrop, landing)];
    }

    List<Square> SquaresOfOther(Square selected, bool isWhite, KingReport report)
    {
        var enPassant = EnPassantTarget(selected);
        var targets = SquaresOf(Kind(selected), selected, isWhite);
        targets.Remove(enPassant);

        // Without the piece, its pin shows as a check. One move can answer one check, never two.
        var without = PinPieceReport(selected, isWhite);
        if (without.isChecked)
            targets.RemoveAll(target => without.checkCount > 1 || !without.IsAnsweredOn(target));

        if (Filter.CanCaptureEnPassant(selected, report.king))
            targets.Add(enPassant);
        return targets;
    }
}
