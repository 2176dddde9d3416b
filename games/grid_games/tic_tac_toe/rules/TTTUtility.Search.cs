namespace TicTacToe;

// The computer's search. It knows only won, lost and open: a win counts the same however deep it lies.
static partial class TTTUtility
{
    public const int Bound = 9999;

    /// <summary>Their order decides between moves of equal value.</summary>
    public static readonly IReadOnlyList<Cell> Directions =
        [new(-1, 1), new(0, 1), new(1, 1), new(-1, 0), new(1, 0), new(-1, -1), new(0, -1), new(1, -1)];

    public static IEnumerable<Cell> Occupied(int[,] board, int rows, int columns) =>
        Cells(rows, columns).Where(cell => !IsMoveValid(board, cell.Row, cell.Column));

    public static bool IsFree(int[,] board, int rows, int columns, Cell cell) =>
        IsInValidRange(cell.Row, cell.Column, rows, columns) && IsMoveValid(board, cell.Row, cell.Column);

    /// <summary>The empty cells that touch a piece, each once, in the order in which they are first found.</summary>
    public static List<Cell> GetValidNeighbours(int[,] board, int rows, int columns)
    {
        List<Cell> neighbours = [];
        foreach (var piece in Occupied(board, rows, columns))
        {
            foreach (var direction in Directions)
            {
                var neighbour = piece.Moved(direction);
                if (IsFree(board, rows, columns, neighbour) && !neighbours.Contains(neighbour))
                    neighbours.Add(neighbour);
            }
        }
        return neighbours;
    }

    /// <summary>Tries its moves on the board itself and leaves it as it was.</summary>
    public static int MiniMaxABPruning(
        int[,] board, int rows, int columns, int depth, int alpha, int beta, bool maximizingPlayer, int playerIndex, int goalLength)
    {
        int standing = NewEval(board, playerIndex, rows, columns, goalLength);
        if (depth < 0 || standing != Open || !IsBoardHasRoom(board, rows, columns))
            return standing;

        int best = maximizingPlayer ? -Bound : Bound;
        foreach (var (row, column) in GetValidNeighbours(board, rows, columns))
        {
            board[row, column] = maximizingPlayer ? playerIndex : 1 - playerIndex;
            int value = MiniMaxABPruning(board, rows, columns, depth - 1, alpha, beta, !maximizingPlayer, playerIndex, goalLength);
            board[row, column] = Empty;

            if (maximizingPlayer)
            {
                best = Math.Max(best, value);
                alpha = Math.Max(alpha, best);
            }
            else
            {
                best = Math.Min(best, value);
                beta = Math.Min(beta, best);
            }
            if (alpha >= beta)
                break;
        }
        return best;
    }

    public static int NewEval(int[,] board, int playerValue, int rows, int columns, int goalLength)
    {
        foreach (var (row, column) in Occupied(board, rows, columns))
        {
            // A run begins with its first cell, so only that cell's owner can have one here.
            int owner = board[row, column];
            int result = owner == playerValue ? Won : Lost;
            if (RowCheck(board, row, column, owner, rows, goalLength, result) != Open
                || ColCheck(board, row, column, owner, columns, goalLength, result) != Open
                || DiagCheckAsc(board, row, column, owner, rows, columns, goalLength, result) != Open
                || DiagCheckDesc(board, row, column, owner, rows, columns, goalLength, result) != Open)
                return result;
        }
        return Open;
    }

    /// <summary>Through the rows: downwards.</summary>
    public static int RowCheck(int[,] board, int row, int column, int value, int dimension, int goalLength, int result) =>
        HasRun(board, dimension, board.GetLength(1), new(row, column), Down, value, goalLength) ? result : Open;

    /// <summary>Through the columns: to the right.</summary>
    public static int ColCheck(int[,] board, int row, int column, int value, int dimension, int goalLength, int result) =>
        HasRun(board, board.GetLength(0), dimension, new(row, column), Right, value, goalLength) ? result : Open;

    public static int DiagCheckAsc(int[,] board, int row, int column, int value, int rows, int columns, int goalLength, int result) =>
        HasRun(board, rows, columns, new(row, column), DownRight, value, goalLength) ? result : Open;

    public static int DiagCheckDesc(int[,] board, int row, int column, int value, int rows, int columns, int goalLength, int result) =>
        HasRun(board, rows, columns, new(row, column), UpRight, value, goalLength) ? result : Open;
}
