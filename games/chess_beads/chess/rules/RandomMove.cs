namespace ChessLogicProtocol;

/// <summary>Lists a side's legal moves as texts, and draws one.</summary>
public sealed class RandomMove
{
    public static RandomMove Instance { get; } = new();

    static Random random => Chance.Source;

    public string? GetRandomMove(bool isMoveForWhite) =>
        GetAllValidMoves(GetTargetPieces(isMoveForWhite)) is [_, ..] moves ? random.Pick(moves) : null;

    public List<Square> GetTargetPieces(bool isWhite) => Fun.PiecesOf(isWhite);

    /// <summary>A promotion is listed once, with a piece drawn by chance.</summary>
    public List<string> GetAllValidMoves(List<Square> selectSquares) =>
    [
        .. from start in selectSquares
           from end in SelectPiece.Instance.GetSelectedMoveSquares(start)
           let promotes = Fun.Kind(start) == Pieces.P && Fun.IsOnEndRank(end)
           select TextOf(Fun.Kind(start), start.position, end.position) + (promotes ? $"={random.Pick(Pieces.promote)}" : ""),
    ];

    /// <summary>The long form that the reader takes, without a promotion's piece.</summary>
    public static string TextOf(char kind, string from, string to) => (kind, to[0] - from[0]) switch
    {
        (Pieces.P, 0) => to,
        (Pieces.P, _) => $"{from[0]}{Pieces.cutStr}{to}",
        (Pieces.K, 2) => Pieces.ShortCastling,
        (Pieces.K, -2) => Pieces.LongCastling,
        _ => $"{kind}{from}{to}",
    };
}
