using static ChessLogicProtocol.Fun;

namespace ChessLogicProtocol;

/// <summary>Check, mate and pins, found by looking outwards from the king.</summary>
public sealed class MoveFilter
{
    public static MoveFilter Instance { get; } = new();

    /// <param name="kingPosition">Where to suppose the king; the unknown square for where it stands.</param>
    /// <param name="shortReport">Finds only the checks.</param>
    /// <param name="autoReport">Goes beyond the checks only if there is one.</param>
    /// <param name="singleDefender">Is content with the first piece that can answer the check.</param>
    public KingReport GetKingReport(bool isWhiteKing, Square kingPosition, bool shortReport, bool autoReport, bool singleDefender)
    {
        var report = new KingReport(kingPosition.invalid ? KingOf(isWhiteKing) : kingPosition);
        if (!report.isValid)
            return report;

        var checkers = Attackers(isWhiteKing, report.king);
        report.checkFrom.AddRange(Positions(checkers));
        foreach (var checker in checkers.Where(checker => Pieces.attackKingFromFar.Contains(Kind(checker))))
            AddFrobiddenPoint(report, checker);
        if (shortReport || (autoReport && !report.isChecked))
            return report;

        report.obstacleSquares.AddRange(checkers.SelectMany(checker => Positions(GetAllSquares(report.king, checker))));
        report.kingSquares.AddRange(Positions(SafeSteps(isWhiteKing, report.king)));
        report.isCheckMate = report is { isChecked: true, kingSquares.Count: 0 }
            && (report.checkCount > 1 || IsCheckMateBySingleCheck(isWhiteKing, report, singleDefender));
        return report;
    }

    /// <summary>The report that play needs: the king where it stands, analysed if it is in check.</summary>
    public KingReport GetKingReport(bool isWhiteKing) =>
        GetKingReport(isWhiteKing, LogicData.unknownSquare, shortReport: false, autoReport: true, singleDefender: true);

    /// <summary>The other king does not count here.</summary>
    public bool IsSafeForKing(bool isWhiteKing, Square king) => Attackers(isWhiteKing, king).Count == 0;

    /// <summary>The king is lifted meanwhile, or it would shelter the square behind it.</summary>
    public List<Square> SafeSteps(bool isWhiteKing, Square king)
    {
        using var lifted = Suppose(king, Pieces.empty);
        return KingSquares(king, isWhiteKing, searchKing: false).FindAll(square => IsSafeForKing(isWhiteKing, square));
    }

    /// <summary>En passant empties two squares and fills a third, so only the position after it can tell.</summary>
    public bool CanCaptureEnPassant(Square pawn, Square king)
    {
        if (EnPassantTarget(pawn) is not { invalid: false } target)
            return false;

        bool isWhite = IsWhitePiece(Piece(pawn));
        using var arrived = Suppose(target, Piece(pawn));
        using var left = Suppose(pawn, Pieces.empty);
        using var captured = Suppose(Behind(target, isWhite), Pieces.empty);
        return IsSafeForKing(isWhite, king);
    }

    public bool IsCheckMateBySingleCheck(bool isWhiteKing, KingReport report, bool singleDefender)
    {
        foreach (char kind in Pieces.kingDdefender)
        {
            if (IsPieceCanSaveKing(isWhiteKing, report, kind, singleDefender) && singleDefender)
                break;
        }
        return report.kingDefenders.Count == 0;
    }

    public bool IsPieceCanSaveKing(bool isWhiteKing, KingReport report, char piece, bool singleDefender)
    {
        if (!Pieces.kingDdefender.Contains(piece))
            return false;

        var defenders = SearchPieceOnBoard(RealPieceFor(piece, isWhiteKing)).Where(CanAnswer);
        report.kingDefenders.AddRange(Positions([.. singleDefender ? defenders.Take(1) : defenders]));
        return report.kingDefenders.Count > 0;

        bool CanAnswer(Square from) => CanCaptureEnPassant(from, report.king)
            || (!IsThePieceKingDefender(report.king, from, isWhiteKing)
                && SquaresOf(piece, from, isWhiteKing).Exists(to => to != EnPassantTarget(from) && report.IsAnsweredOn(to)));
    }

    /// <summary>Whether the piece on <paramref name="defender"/> is pinned to its king.</summary>
    public bool IsThePieceKingDefender(Square king, Square defender, bool isWhiteKing) =>
        TargetSquares(king, GetDirection(king, defender)).FindAll(square => !IsEmpty(square)) is [var first, var second, ..]
        && first == defender
        && IsWhitePiece(Piece(second)) != isWhiteKing
        && SlidesTowards(second, king);

    public void AddFrobiddenPoint(KingReport report, Square s)
    {
        if (TargetSquare(report.king, Reverse(GetDirection(report.king, s)), 1) is { invalid: false } behind)
            report.forbiddenSquares.Add(behind.position);
    }

    static List<Square> Attackers(bool isWhiteKing, Square king) =>
    [
        .. QueenSquares(king, isWhiteKing).Where(from => SlidesTowards(from, king) || IsPawnAttack(from, king, isWhiteKing)),
        .. KnightSquares(king, isWhiteKing).Where(from => Kind(from) == Pieces.N),
    ];

    static bool SlidesTowards(Square from, Square king) =>
        (Kind(from), GetRB_Direction(from, king)) is (Pieces.Q, _) or (Pieces.R, Direction.Rook) or (Pieces.B, Direction.Bishop);

    static bool IsPawnAttack(Square from, Square king, bool isWhiteKing) =>
        Kind(from) == Pieces.P && Math.Abs(from.col - king.col) == 1 && from.row - king.row == (isWhiteKing ? -1 : 1);
}
