namespace Connect4;

/// <summary>
/// A match on paper: its measures, its board and how it stands. Index 0 is the device's player, who always opens;
/// index 1 is the computer or the second person.
/// </summary>
class C4Rules
{
    public int rows = 6;
    public int columns = 7;

    /// <summary>How many half-moves the computer looks ahead.</summary>
    public int depth = 4;

    /// <summary>What four in a row are worth.</summary>
    public int score = 100000;

    /// <summary>The trial placements of the last search.</summary>
    public int iterations;

    public C4Board board;
    public C4Status status;

    /// <summary>The cells of the four that was found last, also by a search: read it right after <see cref="Judge"/>.</summary>
    public List<C4Cell> winning_array = [];
    public readonly List<C4Cell> winning_array_human = [];
    public readonly List<C4Cell> winning_array_cpu = [];

    public C4Rules(Random chance)
    {
        TieBreak = chance;
        board = C4Board.Empty(this);
    }

    /// <summary>Decides between columns of equal value.</summary>
    public Random TieBreak { get; }

    public bool gameFinish => status != C4Status.Playing;

    public static int SwitchRound(int round) => round == 0 ? 1 : 0;

    public void ClearBoard()
    {
        board = C4Board.Empty(this);
        status = C4Status.Playing;
    }

    /// <summary>How the match stands. A four in the last free cell is no tie.</summary>
    public C4Status Judge()
    {
        int value = board.Score(0);
        if (value == score)
            return C4Status.PlayerHasFour;
        if (value == -score)
            return C4Status.OpponentHasFour;
        return board.IsFull() ? C4Status.Tie : C4Status.Playing;
    }

    /// <summary>The computer's column for the side to move.</summary>
    public int ChooseColumn()
    {
        iterations = 0;
        return C4Utility.MaximizePlay(board, depth, columns, ref iterations, board.player).Column;
    }
}
