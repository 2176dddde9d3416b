/*
 * Creates boards, answers questions about single cells and looks for finished lines. FindWinner
 * runs one check per direction, and each check goes through Scan, which takes the occupied cells
 * in turn as the start of a line and lets HasRun follow it. The computer's search shares HasRun,
 * the cell tests and the step constants. Nothing is kept between calls: the position lives in the
 * array that is passed in, and a found line goes into the caller's marks.
 */
namespace TicTacToe;

/// <summary>The rules. A board is indexed [row, column]; a cell is <see cref="Empty"/> or holds its owner's index, 0 or 1.</summary>
static partial class TTTUtility
{
    public const int Empty = -1;

    /// <summary>What a position is worth to the player who asks.</summary>
    public const int Won = 10, Lost = -10, Open = 0;

    /// <summary>
    /// Rows count downwards, so Down adds one to the row. The four steps used by FindWinner lead to
    /// cells that come later in reading order, so a scan meets a line at its first cell.
    /// </summary>
    static readonly Cell Right = new(0, 1), Down = new(1, 0), DownRight = new(1, 1), DownLeft = new(1, -1), UpRight = new(-1, 1);

    public static int[,] NewBoard(int rows, int columns)
    {
        // A new array holds zeros, and 0 is a player's index. Without this loop the board would be
        // full of player 0's pieces.
        var board = new int[rows, columns];
        foreach (var (row, column) in Cells(rows, columns))
            board[row, column] = Empty;
        return board;
    }

    /// <summary>Row by row, from the upper left.</summary>
    public static IEnumerable<Cell> Cells(int rows, int columns) =>
        Enumerable.Range(0, rows * columns).Select(index => new Cell(index / columns, index % columns));

    public static bool IsInValidRange(int row, int column, int rows, int columns) =>
        row >= 0 && row < rows && column >= 0 && column < columns;

    /// <summary>
    /// Does not check the range; a cell off the array throws. IsFree tests the range first for that
    /// reason.
    /// </summary>
    public static bool IsMoveValid(int[,] board, int row, int column) => board[row, column] == Empty;

    public static bool IsBoardHasRoom(int[,] board, int rows, int columns) =>
        Cells(rows, columns).Any(cell => IsMoveValid(board, cell.Row, cell.Column));

    public static bool IsBoardEmpty(int[,] board, int rows, int columns) => !Occupied(board, rows, columns).Any();

    /// <summary>The player who has a line, if any. Of two lines made by one move, the later scan's is left in the marks.</summary>
    public static int? FindWinner(int[,] board, int rows, int columns, int goalLength, Cell[] marks)
    {
        // The scans ask on behalf of player 0, so Won stands for player 0 and Lost for player 1.
        // The array evaluates all four, even after one has found a line.
        int[] scans =
        [
            HorizontalCheck(board, rows, columns, 0, goalLength, marks),
            VerticalCheck(board, rows, columns, 0, goalLength, marks),
            LeftDiagonals(board, rows, columns, 0, goalLength, marks),
            RightDiagonals(board, rows, columns, 0, goalLength, marks),
        ];
        return scans.Contains(Won) ? 0 : scans.Contains(Lost) ? 1 : null;
    }

    public static int HorizontalCheck(int[,] board, int rows, int columns, int playerIndex, int goalLength, Cell[] marks) =>
        Scan(board, rows, columns, Right, playerIndex, goalLength, marks);

    public static int VerticalCheck(int[,] board, int rows, int columns, int playerIndex, int goalLength, Cell[] marks) =>
        Scan(board, rows, columns, Down, playerIndex, goalLength, marks);

    public static int LeftDiagonals(int[,] board, int rows, int columns, int playerIndex, int goalLength, Cell[] marks) =>
        Scan(board, rows, columns, DownRight, playerIndex, goalLength, marks);

    public static int RightDiagonals(int[,] board, int rows, int columns, int playerIndex, int goalLength, Cell[] marks) =>
        Scan(board, rows, columns, DownLeft, playerIndex, goalLength, marks);

    /// <summary>
    /// Returns at the first line in reading order. The marks need room for goalLength cells and
    /// stay untouched if there is no line. A start at (0, 2) with DownLeft and a goal of 3 gives
    /// (0, 2), (1, 1), (2, 0).
    /// </summary>
    static int Scan(int[,] board, int rows, int columns, Cell step, int playerIndex, int goalLength, Cell[] marks)
    {
        foreach (var start in Occupied(board, rows, columns))
        {
            int owner = board[start.Row, start.Column];
            if (!HasRun(board, rows, columns, start, step, owner, goalLength))
                continue;

            for (int index = 0; index < goalLength; index++)
                marks[index] = start.Moved(step, index);
            return owner == playerIndex ? Won : Lost;
        }
        return Open;
    }

    static bool HasRun(int[,] board, int rows, int columns, Cell start, Cell step, int owner, int length)
    {
        for (int index = 0; index < length; index++)
        {
            var (row, column) = start.Moved(step, index);
            // The range test must come first, because it guards the array access.
            if (!IsInValidRange(row, column, rows, columns) || board[row, column] != owner)
                return false;
        }
        return true;
    }
}
