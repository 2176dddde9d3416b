namespace PolygonMarge;

/// <param name="Group">The cells whose cards have merged; the first holds the new card.</param>
readonly record struct PMMerge(IReadOnlyList<PMCell> Group, int NewNumber)
{
    public int Points => Group.Count * NewNumber;
}

/// <summary>The nineteen cells, and the supply of cards that grows with the merges.</summary>
sealed class PMBoard
{
    const int SmallestGroup = 3;

    static readonly int[] RowLengths = [3, 4, 5, 4, 3];

    public PMBoard()
    {
        float rowStep = MathF.Sqrt(3) / 2;
        AllCells =
        [
            .. from row in RowLengths.Index()
               from column in Enumerable.Range(0, row.Item)
               select new PMCell(new(column - (row.Item - 1) / 2f, (RowLengths.Length / 2 - row.Index) * rowStep)),
        ];
        foreach (var cell in AllCells)
            cell.NearbyCells = [.. AllCells.Where(other => other != cell && Vector2.Distance(cell.Place, other.Place) < 1.1f)];
    }

    /// <summary>Row by row from the upper left.</summary>
    public IReadOnlyList<PMCell> AllCells { get; }

    /// <summary>The number whose merge widens the supply next.</summary>
    public int CurrentIncreamentRange { get; private set; } = 3;

    /// <summary>New cards stay below it.</summary>
    public int MaxNumber { get; private set; } = 3;

    public bool IsFull => AllCells.All(cell => cell.IsFilled);

    public int DrawNumber(Random chance) => chance.Range(1, MaxNumber);

    /// <summary>One step of a chain: if the cell's group is large enough, it becomes one card of the next number there.</summary>
    public PMMerge? MergeAt(PMCell cell)
    {
        var group = cell.SearchMatch();
        if (group.Count < SmallestGroup)
            return null;

        int number = cell.Number;
        if (number == CurrentIncreamentRange)
        {
            CurrentIncreamentRange++;
            MaxNumber++;
        }

        group.ForEach(member => member.Number = 0);
        cell.Number = number + 1;
        return new(group, cell.Number);
    }
}
