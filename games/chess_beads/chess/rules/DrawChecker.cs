namespace ChessLogicProtocol;

/// <summary>The two draws of this game. Repetition and the fifty moves are none.</summary>
public sealed class DrawChecker
{
    public static DrawChecker Instance { get; } = new();

    /// <summary>The side has no legal move.</summary>
    public bool IsDraw(bool isWhiteSite) =>
        GetTargetPieces(isWhiteSite).TrueForAll(square => SelectPiece.Instance.GetSelectedMoveSquares(square).Count == 0);

    /// <summary>Neither king has more than one bishop or knight left beside it.</summary>
    public bool IsDrawForPiece() => CannotMate(isWhite: true) && CannotMate(isWhite: false);

    public List<Square> GetTargetPieces(bool isWhite) => Fun.PiecesOf(isWhite);

    bool CannotMate(bool isWhite) =>
        GetTargetPieces(isWhite).ConvertAll(Fun.Kind).FindAll(kind => kind != Pieces.K) is [] or [Pieces.B or Pieces.N];
}
