namespace ChessLogicProtocol;

/// <summary>Hears the answers to commands, before <see cref="LogicProtocol.Task"/> returns. Take only those that you need.</summary>
public interface ICehssCallbacks
{
    /// <summary>An error's code and text, and the command that was refused.</summary>
    void Message(int i, string s, string s1) { }

    void BoardInfo(bool isValid) { }

    /// <param name="positions">From and to; in castling then the rook's. Empty when the move was refused.</param>
    /// <param name="needPromotePawn">The move named a piece, and the pawn has already become it.</param>
    void MoveInfo(bool success, List<string> positions, bool enpassant, string enpassantSquare, bool needPromotePawn) { }

    void CutPiece(char piece) { }

    /// <summary>A pawn waits on its last rank for "promote".</summary>
    void PromotePown() { }

    void PromotePownResult(bool success) { }

    void KingCheckInfo(bool isGameDraw, King whoChecked, string position, bool isCheckMate) { }

    void UndoRedo(bool isUndo, bool success, char resetPiece, List<string> lastMove, string pgn) { }

    void ResetBoard() { }

    void SelectedSquare(List<string> list) { }

    void MovesHistory(List<string> list) { }

    void WhosTurn(bool isWhiteTurn) { }

    /// <param name="move">None when the side has no legal move.</param>
    void RandomMove(string? move) { }

    void BoardFEN(string fen) { }
}
