namespace TavoLobbyV2;

/// <summary>Lays tiles out in one long row, or three to a row in a grid without holes.</summary>
public sealed class TileGrid : Node
{
    public const int Columns = 3;
    public const float Margin = 24, Gap = 15;

    /// <summary>Below each tile, for its contour and shadow.</summary>
    public const float ShadowRoom = 8;

    const float RowGap = 10;

    IEnumerable<GameButton> Tiles => Children.OfType<GameButton>().Where(tile => tile.Active);

    /// <summary>How many tiles each row holds. A last tile that would stand alone takes one from the row above.</summary>
    public static IEnumerable<int> RowLengths(int count)
    {
        while (count > 0)
        {
            int length = count == Columns + 1 ? 2 : Math.Min(Columns, count);
            count -= length;
            yield return length;
        }
    }

    /// <summary>One of the equal parts of a row, between its margins.</summary>
    public static Rect Cell(Rect row, int column, int columns)
    {
        float step = (row.Width - 2 * Margin + Gap) / columns;
        return row with { X = MathF.Round(Margin + column * step), Width = MathF.Floor(step - Gap) };
    }

    /// <summary>Tiles of a short row share its whole width.</summary>
    /// <param name="count">Only so many of the tiles; the others stay where they are.</param>
    public void LayOutGrid(float width, float top, float tileHeight, int count = int.MaxValue)
    {
        var tiles = new Queue<GameButton>(Tiles.Take(count));
        float y = top;
        foreach (int length in RowLengths(tiles.Count))
        {
            for (int column = 0; column < length; column++)
                Put(tiles.Dequeue(), Cell(new(0, y, width, tileHeight), column, length));
            y += tileHeight + ShadowRoom + RowGap;
        }
        Size = new(width, MathF.Max(top, y - RowGap));
    }

    public void LayOutRow(float top, Vector2 tileSize, float height, float gap = Gap)
    {
        float x = Margin;
        foreach (var tile in Tiles)
        {
            Put(tile, new(x, top, tileSize.X, tileSize.Y));
            x += tileSize.X + gap;
        }
        Size = new(x - gap + Margin, height);
    }

    static void Put(GameButton tile, Rect box)
    {
        tile.Box = box;
        tile.Resize(box.Size);
    }
}
