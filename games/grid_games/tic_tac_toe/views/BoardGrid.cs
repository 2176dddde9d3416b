namespace TicTacToe;

/// <summary>Where cells and lines lie on a board of this size: from its middle, y up.</summary>
readonly record struct BoardGrid(Vector2 Size, int Rows, int Columns)
{
    public Vector2 CellSize => Size / new Vector2(Columns, Rows);

    public Vector2 CentreOf(Cell cell) => FromLowerLeft(cell.Column + .5f, Rows - cell.Row - .5f);

    /// <summary>A point counted in cells.</summary>
    public Vector2 FromLowerLeft(float right, float up) => CellSize * new Vector2(right, up) - Size / 2;
}
