namespace SixteenBeads.tenzo_16AI;

/// <summary>The one game in progress. The computer tries its moves on this very board and puts everything back.</summary>
public static class Database
{
    public static readonly int[] board = new int[Data.boardSize];

    public static DifficultyLevel Level = DifficultyLevel.HARD;
    public static bool isTopPlayerTurn;
    public static ushort countMoves;

    /// <summary>The two ends of the computer's last move; zeros after a chain.</summary>
    public static byte[] lastMove = [0, 0];

    static readonly int[] backupBoard = new int[Data.boardSize];

    /// <summary>The computer remembers its last bait from game to game.</summary>
    static readonly PerRun<Bait> bait = new(() => new());

    /// <summary>Whether the computer's last step was a bait. The two points stay those of the latest bait.</summary>
    public static ref bool isLastMoveAggressive => ref bait.Value.WasLastMove;

    public static ref int aggressiveMoveFrom => ref bait.Value.From;

    public static ref int aggressiveMoveAt => ref bait.Value.At;

    public static Player SideToMove => isTopPlayerTurn ? Player.TOP : Player.BOTTOM;

    public static void Reset()
    {
        isTopPlayerTurn = false;
        countMoves = 0;
        lastMove = [0, 0];
    }

    public static void ForgetBait() => bait.Forget();

    public static void BackupBoard() => board.CopyTo(backupBoard, 0);

    public static void RestoreBoard() => backupBoard.CopyTo(board, 0);

    sealed class Bait
    {
        public bool WasLastMove;
        public int From, At;
    }
}
