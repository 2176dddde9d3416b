namespace ZandolMatch3;

/// <summary>A place on the board: the row counts from left to right, the column from the bottom up.</summary>
public readonly record struct M3_CELLS(int row, int column)
{
    public bool IsWithin(int rows, int columns) => row >= 0 && row < rows && column >= 0 && column < columns;
}

/// <summary>The kind of a line. The values are its points.</summary>
public enum MatchBonus { ZERO = 0, PAIR = 10, COLOR = 20, RUN = 40, PURE_RUN = 60, TRIO = 100 }

/// <summary>The twelve lines through a cell: on each of four axes it is the middle or either end.</summary>
public enum DIRECTION
{
    CENTER_OBTUSE, TOP_OBTUSE, BOTTOM_OBTUSE,
    CENTER_VERTICAL, TOP_VERTICAL, BOTTOM_VERTICAL,
    CENTER_ACUTE, TOP_ACUTE, BOTTOM_ACUTE,
    CENTER_HORIZONTAL, LEFT_HORIZONTAL, RIGNT_HORIZONTAL,
    NULL_DIRECTION,
}

/// <summary>One line of three. The card that completed it comes last.</summary>
public readonly record struct Matches(IReadOnlyList<M3_CELLS> Cells, MatchBonus bonus);
