namespace TicTacToe;

/// <param name="Round">Counted from 0.</param>
sealed record RoundOpening(int Round, int MaxRound, int[] Scores, int GoalLength, GAMEPLAY_MODE Mode, BOARD_MODE BoardMode);

/// <param name="Winner">A player's index, or <see cref="Nobody"/> after a draw.</param>
/// <param name="Symbols">What each player drew in this round.</param>
sealed record RoundResult(
    int Round, int MaxRound, int Winner, int[] Scores, GAMEPLAY_MODE Mode, SYMBOLS[] Symbols, BOARD_MODE BoardMode)
{
    public const int Nobody = -1;

    public bool IsLast => Round + 1 >= MaxRound;

    public int Leader => LeaderOf(Scores);

    public static int LeaderOf(int[] scores) => scores[0] == scores[1] ? Nobody : scores[0] > scores[1] ? 0 : 1;
}
