namespace Connect4;

/// <summary>Where things lie on the standing board, counted from its upper left. Every layer of the board has its size.</summary>
readonly record struct C4Layout(int rows, int columns)
{
    public const float Cell = 90;
    public const float HoleRadius = Cell * .405f;

    /// <summary>The disc's face is 0.82 of a cell; its contour lies hidden behind the rim of the hole.</summary>
    public const float DiscSize = Cell * .92f;

    /// <summary>The lane above the board, where a disc waits.</summary>
    public const float WaitingY = -84;

    const float Rim = 18, FootOverhang = 7, FootHeight = 118;

    public Vector2 Size => Foot.Max;

    public Rect Cells => new(FootOverhang + Rim, Rim, columns * Cell, rows * Cell);

    public Rect Frame => Cells.Grown(Rim);

    public Rect Foot => new(0, Cells.Bottom, Frame.Width + 2 * FootOverhang, FootHeight);

    /// <summary>The columns and the lane above them.</summary>
    public Rect TouchArea => Cells with { Y = WaitingY - Cell, Height = Frame.Bottom - WaitingY + Cell };

    /// <summary>Row by row from the top.</summary>
    public IEnumerable<C4Cell> AllCells()
    {
        for (int row = 0; row < rows; row++)
        {
            for (int column = 0; column < columns; column++)
                yield return new C4Cell(row, column);
        }
    }

    public float MiddleOf(int column) => Cells.X + (column + .5f) * Cell;

    public Vector2 CentreOf(C4Cell cell) => new(MiddleOf(cell.column), Cells.Y + (cell.row + .5f) * Cell);

    public Place PlaceOf(C4Cell cell) => Place.At(MiddleOf(cell.column), CentreOf(cell).Y);

    public Place PlaceAbove(int column) => Place.At(MiddleOf(column), WaitingY);
}
