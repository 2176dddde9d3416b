namespace Two048;

/// <summary>Counted from the upper left.</summary>
readonly record struct Cell(int Row, int Column);

readonly record struct Slide(Cell From, Cell To, bool Merges);

/// <summary>The tiles as exponents: 0 is an empty cell, 1 a 2, 2 a 4.</summary>
sealed class NumberGrid(int size = 4)
{
    static readonly int[] NewTiles = [1, 1, 1, 1, 2, 2, 2, 2, 3, 3];

    readonly int[,] mGridPoints = new int[size, size];

    /// <summary>Row by row.</summary>
    public IReadOnlyList<Cell> Cells { get; } = [.. Enumerable.Range(0, size * size).Select(index => new Cell(index / size, index % size))];

    public bool IsStuck => Cells.All(cell => this[cell] != 0 && !HasEqualNeighbour(cell));

    public int this[Cell cell]
    {
        get => mGridPoints[cell.Row, cell.Column];
        set => mGridPoints[cell.Row, cell.Column] = value;
    }

    public static int ValueOf(int exponent) => exponent == 0 ? 0 : 1 << exponent;

    /// <summary>Puts a tile into an empty cell, if there is one. Without a preferred exponent it is a 2, a 4 or an 8.</summary>
    public Cell? SpawnRandom(Random chance, int preferredValue = 0)
    {
        List<Cell> empty = [.. Cells.Where(cell => this[cell] == 0)];
        if (empty.Count == 0)
            return null;

        var chosen = chance.Pick(empty);
        this[chosen] = preferredValue >= 1 ? preferredValue : chance.Pick(NewTiles);
        return chosen;
    }

    /// <summary>Answers what moved, in order. A tile that a merge has made may merge again with one further along its line.</summary>
    public List<Slide> SwipeGrid(Direction direction)
    {
        List<Slide> slides = [];
        for (int line = 0; line < size; line++)
        {
            for (int target = 0; target < size - 1; target++)
                Gather(direction, line, target, slides);
        }
        return slides;
    }

    void Gather(Direction direction, int line, int target, List<Slide> slides)
    {
        var to = CellOf(direction, line, target);
        for (int source = target + 1; source < size; source++)
        {
            var from = CellOf(direction, line, source);
            if (this[from] == 0)
                continue;

            bool merges = this[to] == this[from];
            if (this[to] != 0 && !merges)
                return;

            this[to] = merges ? this[from] + 1 : this[from];
            this[from] = 0;
            slides.Add(new(from, to, merges));
        }
    }

    /// <summary>Steps count from the side that the tiles move to.</summary>
    Cell CellOf(Direction direction, int line, int step) => direction switch
    {
        Direction.LEFT => new(line, step),
        Direction.RIGHT => new(line, size - 1 - step),
        Direction.UP => new(step, line),
        _ => new(size - 1 - step, line),
    };

    bool HasEqualNeighbour(Cell cell) =>
        (cell.Column + 1 < size && this[cell with { Column = cell.Column + 1 }] == this[cell])
        || (cell.Row + 1 < size && this[cell with { Row = cell.Row + 1 }] == this[cell]);
}
