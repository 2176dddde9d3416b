namespace TicTacToe;

/// <summary>A place on the board, or a step across it. Row 0 is the top row.</summary>
readonly record struct Cell(int Row, int Column)
{
    public Cell Moved(Cell step, int times = 1) => new(Row + step.Row * times, Column + step.Column * times);
}
