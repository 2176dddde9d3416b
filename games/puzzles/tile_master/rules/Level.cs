namespace TileMaster;

/// <summary>A cell holds 0 for no tile, else its tile's icon from 1. A row without tiles may have no cells at all.</summary>
sealed record Row(int[] Col);

sealed record BlockLayer(Row[] Row);

/// <summary>Layers of tiles from the bottom up. Each lies half a tile further in, and has one row and one column fewer.</summary>
sealed class Level
{
    public string Name = "";
    public int MaxRow, MaxColumn;
    public BlockLayer[] Layers = [];

    /// <summary>The ids of all tiles: layer by layer from the bottom, row by row.</summary>
    public IEnumerable<int> Tiles =>
        from layer in Layers.Index()
        from row in layer.Item.Row.Index()
        from cell in row.Item.Col.Index()
        where cell.Item > 0
        select IndexToTileId(layer.Index, row.Index, cell.Index);

    public int this[int tileId]
    {
        get
        {
            var (layer, row, col) = TileIdToIndex(tileId);
            return Layers[layer].Row[row].Col[col];
        }
        set
        {
            var (layer, row, col) = TileIdToIndex(tileId);
            Layers[layer].Row[row].Col[col] = value;
        }
    }

    public int IndexToTileId(int layer, int row, int col) => col + MaxColumn * (row + layer * MaxRow);

    public (int Layer, int Row, int Col) TileIdToIndex(int tileId)
    {
        var (layer, rest) = Math.DivRem(tileId, MaxRow * MaxColumn);
        return (layer, rest / MaxColumn, rest % MaxColumn);
    }

    /// <summary>In tiles from the middle of the board, y up.</summary>
    public Vector2 PlaceOf(int tileId)
    {
        var (layer, row, col) = TileIdToIndex(tileId);
        return new(col - (MaxColumn - 1) / 2f + layer / 2f, (MaxRow - 1) / 2f - row - layer / 2f);
    }

    /// <summary>The tiles of lower layers that a tile overlaps.</summary>
    public IEnumerable<int> TilesUnder(int tileId)
    {
        var (top, topRow, topCol) = TileIdToIndex(tileId);
        for (int depth = 1; depth <= top; depth++)
        {
            // Every second layer down lies exactly beneath; the others are shifted, and are touched in four cells.
            var rows = Layers[top - depth].Row;
            int near = depth / 2, far = near + depth % 2;
            for (int row = topRow + near; row <= topRow + far && row < rows.Length; row++)
            {
                for (int col = topCol + near; col <= topCol + far && col < rows[row].Col.Length; col++)
                {
                    if (rows[row].Col[col] > 0)
                        yield return IndexToTileId(top - depth, row, col);
                }
            }
        }
    }

    /// <summary>Gives the level a new size, without any tile.</summary>
    public void Reset(int layers, int rows, int columns)
    {
        (MaxRow, MaxColumn) = (rows, columns);
        Layers = [.. Enumerable.Range(0, layers).Select(EmptyLayer)];

        BlockLayer EmptyLayer(int layer) => new([.. Enumerable.Range(0, rows - layer).Select(_ => new Row(new int[columns - layer]))]);
    }

    /// <summary>A working copy, in which every row has all its cells.</summary>
    public Level CopyLevel()
    {
        var copy = new Level { Name = Name };
        copy.Reset(Layers.Length, MaxRow, MaxColumn);
        foreach (int tileId in Tiles)
            copy[tileId] = this[tileId];
        return copy;
    }

    /// <summary>Takes the cells from the rows without tiles, as a level is stored.</summary>
    public void DropEmptyRows()
    {
        foreach (var layer in Layers)
        {
            for (int row = 0; row < layer.Row.Length; row++)
            {
                if (layer.Row[row].Col.All(cell => cell == 0))
                    layer.Row[row] = new([]);
            }
        }
    }
}
