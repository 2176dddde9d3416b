namespace Connect4;

/// <summary>
/// The computer's look-ahead: every line of play to a fixed depth, always valued for the index <c>round</c>.
/// A sure win later counts as much as a win at once.
/// </summary>
static partial class C4Utility
{
    /// <summary>The column of a choice in a position that is already finished.</summary>
    public const int NoColumn = C4Board.EMPTY;

    public readonly record struct Choice(int Column, int Value);

    public static Choice MaximizePlay(C4Board board, int depth, int columns, ref int iterations, int round) =>
        Search(board, depth, columns, ref iterations, round, maximizing: true);

    public static Choice MinimizePlay(C4Board board, int depth, int columns, ref int iterations, int round) =>
        Search(board, depth, columns, ref iterations, round, maximizing: false);

    static Choice Search(C4Board board, int depth, int columns, ref int iterations, int round, bool maximizing)
    {
        var best = new Choice(NoColumn, board.Score(round));
        if (board.IsFinished(depth, best.Value))
            return best;

        for (int column = 0; column < columns; column++)
        {
            var trial = board.Copy();
            if (!trial.Place(column))
                continue;

            iterations++;
            int value = Search(trial, depth - 1, columns, ref iterations, round, !maximizing).Value;
            bool isBetter = maximizing ? value > best.Value : value < best.Value;
            if (best.Column == NoColumn || isBetter || (value == best.Value && board.game.TieBreak.Next(2) == 0))
                best = new Choice(column, value);
        }
        return best;
    }
}
