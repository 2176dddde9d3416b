namespace Connect4;

/// <summary>One hole of the board. Row 0 is at the top, column 0 at the left.</summary>
readonly record struct C4Cell(int row, int column);
