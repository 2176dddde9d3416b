namespace tenzo_16AI;

/// <summary>The one game in progress. The computer tries its moves on this very board and puts everything back.</summary>
public static class Database
{
    public static readonly int[] board = new int[Data.boardSize];

    public static DifficultyLevel Level = DifficultyLevel.HARD;
    public static bool isTopPlayerTurn;
    public static ushort countMoves;

    /// <summary>The two ends of the computer's last move; zeros after a chain.</summary>
    public static byte[] lastMove = [0, 0];

    /// <summary>Whether the computer's last step was a bait. The two points stay those of the latest bait.</summary>
    public static bool isLastMoveAggressive;
    public static int aggressiveMoveFrom, aggressiveMoveAt;

    static readonly int[] backupBoard = new int[Data.boardSize];

    public static Player SideToMove => isTopPlayerTurn ? Player.TOP : Player.BOTTOM;

    public static void Reset()
    {
        isTopPlayerTurn = false;
        countMoves = 0;
        lastMove = [0, 0];
    }

    public static void ForgetBait() => (isLastMoveAggressive, aggressiveMoveFrom, aggressiveMoveAt) = (false, 0, 0);

    public static void BackupBoard() => board.CopyTo(backupBoard, 0);

    public static void RestoreBoard() => backupBoard.CopyTo(board, 0);
}
