using ChessLogicProtocol;
using static ChessGame.Data;

namespace ChessGame;

// The computer's turn: the position goes out, a move comes back.
public sealed partial class BoardScript
{
    const float EngineStartDelay = .01f;

    ConnectionToAI? ai;

    /// <summary>From a person's move until the computer has been given the position.</summary>
    bool sendFenToEngine;
    bool isAiPromotePawn;
    char aiPromotePiece = ' ';

    public void MoveAiTarget(MoveAi moveAi)
    {
        if (!IsComputersTurn || gameOver || PlayForComputer(moveAi))
            return;

        Log.Error($"The rules refuse the computer's move {moveAi.move} in {ChessBoard.Instance.GetBoardFEN()}");
        Send(isWhiteTurn ? "random_move white" : "random_move black");
    }

    /// <summary>Stands in for a move that the rules have refused, so that the game goes on.</summary>
    public void RandomMove(string? move)
    {
        if (move != null && IsComputersTurn)
            PlayForComputer(new MoveAi(move, isPromote: move.Contains('='), promotePiece: move[^1]));
    }

    public void BoardFEN(string fen)
    {
        Log.Info($"FEN Called: {sendFenToEngine}");
        if (!sendFenToEngine)
            return;

        sendFenToEngine = false;
        Log.Info($"FEN form protocal: {fen}");
        ai?.SetFanBoard(fen);
    }

    /// <summary>Ends the search and drops any reply that is on its way.</summary>
    public void DismissComputer()
    {
        CancelCalls(ConnectEngine);
        CancelCalls(SendPosition);
        ai?.Disconnect();
        ai = null;
    }

    void ConnectEngine()
    {
        ai = new ConnectionToAI();
        Log.Info($"Chess Engine Connection Info: {ai.ConnectEngine(IsBottomWhite, aiThinkTime, elo)}");
    }

    /// <summary>By then the verdict on the move is in, and a game that it has ended has dismissed the computer.</summary>
    void AskComputerSoon()
    {
        sendFenToEngine = true;
        CancelCalls(SendPosition);
        After(delayTime2, SendPosition);
    }

    void SendPosition()
    {
        if (!needPromotePawn)
            Send("chess fen");
    }

    bool PlayForComputer(MoveAi moveAi)
    {
        Log.Info($"move Ai: {moveAi.move}");
        int movesBefore = totalMove;
        (isAiPromotePawn, aiPromotePiece) = (moveAi.isPromote, moveAi.promotePiece);
        Send($"move {moveAi.move}");
        return totalMove > movesBefore;
    }

    void PromoteForComputer(PieceScript pawn)
    {
        // The bridge takes any pawn's capture for a promotion, to the digit of its rank.
        char letter = aiPromotePiece;
        if (Pieces.promote.Contains(letter))
            After(moveTime, () => Crown(pawn, Fun.RealPieceFor(letter, pawn.isWhite)));
    }
}
