namespace ZandolMatch3;

/// <summary>The board on paper: which card lies where, and what a card would score.</summary>
public sealed class CardGrid(int rows, int columns)
{
    /// <summary>The points of a card that scores nowhere.</summary>
    public const int NoScore = -10000;

    /// <summary>Where the first four cards lie.</summary>
    public static readonly IReadOnlyList<M3_CELLS> Opening = [new(2, 3), new(3, 3), new(2, 2), new(3, 2)];

    readonly ZI_Card?[,] cards = new ZI_Card?[rows, columns];
    readonly List<M3_CELLS> filled = [], edge = [];

    readonly List<M3_CELLS> open =
        [.. from column in Enumerable.Range(0, columns) from row in Enumerable.Range(0, rows) select new M3_CELLS(row, column)];

    public IReadOnlyList<M3_CELLS> OpenCells => open;

    /// <summary>In the order in which they were filled.</summary>
    public IReadOnlyList<M3_CELLS> CloseCells => filled;

    /// <summary>The empty cells that touch a card, in the order in which they came to. Ties between moves go by it.</summary>
    public IReadOnlyList<M3_CELLS> EdgeCells => edge;

    public bool IsFull => open.Count == 0;

    /// <summary>None in an empty cell and off the board.</summary>
    public ZI_Card? this[M3_CELLS cell] => Holds(cell) ? cards[cell.row, cell.column] : null;

    public bool Holds(M3_CELLS cell) => cell.IsWithin(rows, columns);

    public void Place(M3_CELLS cell, ZI_Card card)
    {
        cards[cell.row, cell.column] = card;
        open.Remove(cell);
        filled.Add(cell);
        UpdateEdgeCells(cell);
    }

    public void UpdateEdgeCells(M3_CELLS cell)
    {
        for (int across = -1; across <= 1; across++)
        {
            for (int up = -1; up <= 1; up++)
            {
                var neighbour = new M3_CELLS(cell.row + across, cell.column + up);
                if (Holds(neighbour) && this[neighbour] == null && !edge.Contains(neighbour))
                    edge.Add(neighbour);
            }
        }
        edge.Remove(cell);
    }

    /// <summary>The full lines through a cell.</summary>
    public List<Matches> LinesThrough(M3_CELLS cell, bool worthlessToo = false) =>
    [
        .. from direction in Enum.GetValues<DIRECTION>()
           let line = ZI_Utility.GetCellsByDirectionAndMain(direction, cell)
           where line.Count > 0 && line.TrueForAll(place => this[place] != null)
           let bonus = (MatchBonus)ZI_Utility.GetMatchScore(line, cards)
           where worthlessToo || bonus != MatchBonus.ZERO
           select new Matches(line, bonus),
    ];

    /// <summary>The edge cell in which a card's lines add up to the most, the extra bonus aside.</summary>
    public (M3_CELLS? Cell, int Points) BestEdgeCell(ZI_Card card)
    {
        (M3_CELLS? Cell, int Points) best = (null, NoScore);
        foreach (var cell in edge)
        {
            cards[cell.row, cell.column] = card;
            int points = ZI_Utility.GetTotalMatchesBonus(LinesThrough(cell));
            cards[cell.row, cell.column] = null;
            if (points > 0 && points > best.Points)
                best = (cell, points);
        }
        return best;
    }
}
