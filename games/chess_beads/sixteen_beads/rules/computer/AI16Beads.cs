namespace SixteenBeads.tenzo_16AI;

/// <summary>The way in for the game: sets up the board, and plays the top side's turn when asked.</summary>
public static class AI16Beads
{
    internal static I16BeadsCallback? _callback;

    public static void StartAI(I16BeadsCallback callback, DifficultyLevel level)
    {
        _callback = callback;
        Database.Reset();
        LoadLevel(level);
        Array.Copy(Data.newBoard, Database.board, Data.boardSize);
    }

    public static void LoadLevel(DifficultyLevel level) => Database.Level = level;

    public static void ThinkNewMove()
    {
        byte[] move = Decision.GetMove();
        if (move.Length == 0)
        {
            _callback?.GameOver(Database.isTopPlayerTurn);
            return;
        }

        Database.lastMove = move is [var from, var to] ? [from, to] : [0, 0];
        Activity.MoveBead(move);
        _callback?.Move(move);
    }
}
