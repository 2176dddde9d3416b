namespace Tavo.Platform;

/// <summary>Its children in equal cells, row by row from the upper left.</summary>
public class Grid(string? name = null) : Layout(name)
{
    /// <summary>Children are given this size. Without it they keep their own, in cells as large as the largest.</summary>
    public Vector2? CellSize { get; set; }

    public Vector2 Gap { get; set; }

    /// <summary>0 takes as many as <see cref="Rows"/> asks for, or else as many as fit the width.</summary>
    public int Columns { get; set; }

    /// <summary>Counts only while <see cref="Columns"/> is 0.</summary>
    public int Rows { get; set; }

    private protected override int Settings => HashCode.Combine(CellSize, Gap, Columns, Rows);

    private protected override Vector2 Measure(List<Node> nodes)
    {
        if (nodes.Count == 0)
            return Vector2.Zero;

        var cell = CellFor(nodes);
        int columns = ColumnsFor(nodes.Count, cell);
        return new Vector2(columns, (nodes.Count + columns - 1) / columns) * (cell + Gap) - Gap;
    }

    private protected override void PlaceItems(List<Node> nodes, Rect block)
    {
        var cell = CellFor(nodes);
        int columns = ColumnsFor(nodes.Count, cell);
        for (int index = 0; index < nodes.Count; index++)
        {
            var node = nodes[index];
            var corner = block.Min + new Vector2(index % columns, index / columns) * (cell + Gap);
            node.Size = CellSize ?? node.Size;
            Put(node, Rect.Around(corner + cell / 2, node.Size));
        }
    }

    Vector2 CellFor(List<Node> nodes)
    {
        var largest = Vector2.Zero;
        foreach (var node in nodes)
            largest = Vector2.Max(largest, node.Size);
        return CellSize ?? largest;
    }

    int ColumnsFor(int count, Vector2 cell)
    {
        if (Columns > 0)
            return Columns;
        if (Rows > 0 || FitsWidth)
            return (int)MathF.Ceiling(count / MathF.Max(1, Rows));
        return Math.Max(1, (int)((Size.X - Padding.Total.X + Gap.X + .01f) / MathF.Max(1, cell.X + Gap.X)));
    }
}
