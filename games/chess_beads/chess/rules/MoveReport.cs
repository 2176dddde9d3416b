namespace ChessLogicProtocol;

/// <summary>A move text as it was understood. Whether the move is legal is judged when it is played.</summary>
public sealed record MoveReport
{
    public static readonly MoveReport Unreadable = new();

    public bool isValid, isCastling, isPromote;

    /// <summary>In the case of the side to move; for a promotion the new piece, as a capital.</summary>
    public char piece = Pieces.empty;

    public Square start = LogicData.unknownSquare, end = LogicData.unknownSquare;

    /// <summary>The rook's way in castling.</summary>
    public Square start2 = LogicData.unknownSquare, end2 = LogicData.unknownSquare;

    public string pgn = "", castlingMove = "";
}
