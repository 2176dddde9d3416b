using static TicTacToe.TTTUtility;

namespace TicTacToe;

/// <summary>One seat for one round, and the computer's way of choosing a move for it.</summary>
sealed class TTTPlayer(Random chance)
{
    public PLAYER_TYPE type = PLAYER_TYPE.NO_BRAIN;
    public SYMBOLS symble = SYMBOLS.NOT_ANYTHING;
    public int playerIndex = -1;
    public int decisionDepth = 1;
    public int goalLength = 3;

    /// <summary>The first move of a round is left to chance, which gives a person an opening.</summary>
    public bool firstAIDecision = true;

    public PLAYER_TYPE GetPlayerType() => type;

    public SYMBOLS GetPlayerSymbol() => symble;

    public void Init(PLAYER_TYPE type, SYMBOLS symble, int playerIndex, int decisionDepth, int goalLength)
    {
        this.type = type;
        this.symble = symble;
        this.playerIndex = playerIndex;
        this.decisionDepth = decisionDepth;
        this.goalLength = goalLength;
    }

    /// <summary>Hands over {row, column}. The frames that it waits are the pace of the game, not a need of the search.</summary>
    public IEnumerable<Wait> Decide(int[,] board, int rows, int columns, Action<int[]>? finishCallback)
    {
        yield return Wait.Frame;

        Cell move = new(-1, -1);
        if (firstAIDecision || IsBoardEmpty(board, rows, columns))
        {
            firstAIDecision = false;
            while (!IsFree(board, rows, columns, move))
                move = new(chance.Next(rows), chance.Next(columns));
        }
        else
        {
            foreach (var bestSoFar in Search(board, rows, columns))
            {
                move = new(bestSoFar.row_index, bestSoFar.column_index);
                yield return Wait.Frame;
                yield return Wait.Frame;
            }
        }

        yield return Wait.Frame;
        finishCallback?.Invoke([move.Row, move.Column]);
    }

    /// <summary>Looks round every piece, reporting after each direction and each piece. Of equal moves the first stays.</summary>
    IEnumerable<BestMove> Search(int[,] board, int rows, int columns)
    {
        var best = new BestMove(-Bound, -1, -1);
        HashSet<Cell> tried = [];
        foreach (var piece in Occupied(board, rows, columns).ToList())
        {
            foreach (var direction in Directions)
            {
                var cell = piece.Moved(direction);
                if (IsFree(board, rows, columns, cell))
                    Consider(cell);
                yield return best;
            }
            yield return best;
        }

        void Consider(Cell cell)
        {
            var (row, column) = cell;
            bool isNew = tried.Add(cell);
            TTTConsole.Out(nameof(TTTPlayer), isNew ? "Trying" : "Already tried", row, column);
            if (!isNew)
                return;

            board[row, column] = playerIndex;
            int score = MiniMaxABPruning(board, rows, columns, decisionDepth - 1, -Bound, Bound, false, playerIndex, goalLength);
            board[row, column] = Empty;
            if (score > best.score)
                best = new(score, row, column);
        }
    }
}
