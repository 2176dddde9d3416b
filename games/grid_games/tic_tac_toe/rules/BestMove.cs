namespace TicTacToe;

/// <summary>A move with the value that the search gave it.</summary>
readonly record struct BestMove(int score, int row_index, int column_index)
{
    public static int SortByScore(BestMove a, BestMove b) => a.score.CompareTo(b.score);
}
