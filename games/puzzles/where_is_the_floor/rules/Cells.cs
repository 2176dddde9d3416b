namespace Where_is_the_floor;

enum CellType
{
    none,
    First_Floor,
    Second_Floor,
    Non_Dropable,
    Dropable,
    Dropable_Border,
    Non_Dropable_Border,
    Dropable_With_Diamond,
    Non_Dropable_With_Diamond,
}

/// <summary>A cell. Rows run away from the player and columns to the left, one unit each.</summary>
readonly record struct Grid(short Row, short Column)
{
    public Grid(int _row, int _col) : this((short)_row, (short)_col) { }

    public IEnumerable<Grid> Neighbours => [new(Row + 1, Column), new(Row, Column - 1), new(Row, Column + 1), new(Row - 1, Column)];

    public static Grid NewGrid(int _row, int _col) => new(_row, _col);

    public void CopyTo(ref Grid grid2) => grid2 = this;
}

/// <summary>A run of equal cells along the first one's row and down its column; both counts include the first.</summary>
readonly record struct CellInfo(CellType cellType, Grid StartingGrid, Grid TotalConsumes)
{
    public IEnumerable<Grid> Cells
    {
        get
        {
            yield return StartingGrid;
            for (int step = 1; step < TotalConsumes.Column; step++)
                yield return new Grid(StartingGrid.Row, StartingGrid.Column + step);
            for (int step = 1; step < TotalConsumes.Row; step++)
                yield return new Grid(StartingGrid.Row + step, StartingGrid.Column);
        }
    }
}

/// <param name="FloorPosition">The world's x and z.</param>
readonly record struct FloorInfo(CellType FloorType, Vector2 FloorPosition);

/// <summary>The cells within some rows and columns, ends included. Beyond the grid it is empty.</summary>
readonly record struct Window(int startRow, int endRow, int startCol, int endCol)
{
    public bool Holds(int row, int column) => row >= startRow && row <= endRow && column >= startCol && column <= endCol;
}
