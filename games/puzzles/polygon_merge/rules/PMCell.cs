namespace PolygonMarge;

/// <summary>One hexagon of the board, point up.</summary>
/// <param name="place">From the middle of the board, y up, in steps from a cell to its neighbour.</param>
sealed partial class PMCell(Vector2 place)
{
    public Vector2 Place => place;

    public IReadOnlyList<PMCell> NearbyCells { get; set; } = [];

    /// <summary>Of the card that lies here; 0 for none.</summary>
    public int Number { get; set; }

    public bool IsFilled => Number > 0;

    /// <summary>This cell, and all that are joined to it through cards of its number.</summary>
    public List<PMCell> SearchMatch()
    {
        List<PMCell> group = [];
        Visit(this);
        return group;

        void Visit(PMCell cell)
        {
            group.Add(cell);
            foreach (var neighbour in cell.NearbyCells)
            {
                if (neighbour.Number == Number && !group.Contains(neighbour))
                    Visit(neighbour);
            }
        }
    }
}
