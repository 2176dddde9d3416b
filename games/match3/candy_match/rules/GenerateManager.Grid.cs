/*
 * Prepares a level's grid before play: its tiles, a floor under each tile that is not blank, the
 * highest candy cell of each column and the pool of candies. The board's width and height must be
 * set first, since they size both grid and pool. The floors come after the tiles, whose types and
 * portals they read, and laying them also marks the tiles where cherries and hazelnuts are
 * collected.
 */
namespace CandyMatch;

// The empty grid of a level, and the pool that fills it.
sealed partial class GenerateManager
{
    /// <summary>The highest cell of each column that can hold a candy at the start.</summary>
    public IReadOnlyList<(int Column, int Row)> _generateRowPositons { get; private set; } = [];

    public Tile[,] GenerateTile()
    {
        var tiles = new Tile[_board.Width, _board.Height];
        for (int column = 0; column < _board.Width; column++)
        {
            for (int row = 0; row < _board.Height; row++)
                tiles[column, row] = new Tile(_board, column, row);
        }
        return tiles;
    }

    public void GenerateBackgroundTile()
    {
        foreach (var tile in _board.Tiles.Where(tile => tile.m_Type != TileType.BLANK))
        {
            var floor = new BackgroundTile(_board, tile);
            floor.SetImage((tile.column + tile.row) % 2);
            _board.AllBackgroundTile.Add(floor);
        }
        BackgroundTileTypeUpdate();
        GenerateRowPositon();
    }

    public void GenerateCandyQueue()
    {
        // A 9 by 9 board gets 100 candies for its 81 cells. NewCandy dequeues without a check, so
        // the pool must not run dry.
        for (int count = (_board.Width + 1) * (_board.Height + 1); count > 0; count--)
            _board.CandyQueue.Enqueue(new Candy(_board));
    }

    void BackgroundTileTypeUpdate()
    {
        foreach (var floor in _board.AllBackgroundTile)
        {
            var tile = floor.Tile;
            // End positions are numbered column by column from the bottom: with a height of 9,
            // column 2 and row 3 give 21.
            tile.IsDownPosition = _board.Finder.IsEndPosition(tile.column * _board.Height + tile.row);
            floor.SetBackgroundTileType(tile switch
            {
                { IsDownPosition: true } => BackgroundTileType.DOWN_POSITION,
                { IsPortalEntry: true } => BackgroundTileType.PORTAL_END,
                { IsPortalExit: true } => BackgroundTileType.PORTAL_HEAD,
                _ => BackgroundTileType.NONE,
            });
        }
    }

    void GenerateRowPositon() => _generateRowPositons =
    [
        .. _board.Tiles
            .Where(tile => tile is { HoldsCandy: true, m_Type: not TileType.PORTAL })
            .GroupBy(tile => tile.column, (column, tiles) => (column, tiles.Max(tile => tile.row))),
    ];
}
