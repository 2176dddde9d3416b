namespace TileMaster;

/// <summary>The tiles that still lie on the board, and which of them are free.</summary>
sealed class TileBoard
{
    /// <summary>For each cell, how many tiles of higher layers overlap it.</summary>
    readonly int[] _tileConnectivity;

    public TileBoard(Level level)
    {
        Level = level.CopyLevel();
        _tileConnectivity = new int[Level.Layers.Length * Level.MaxRow * Level.MaxColumn];
        foreach (int tileId in Level.Tiles)
            UpdateConnectivity(tileId, +1);
    }

    /// <summary>A working copy: the cell of a tile that is taken becomes 0.</summary>
    public Level Level { get; }

    public int CoverCount(int tileId) => _tileConnectivity[tileId];

    public bool IsFree(int tileId) => CoverCount(tileId) < 1;

    /// <summary>Takes a tile away, and answers those that it has set free.</summary>
    public List<int> Take(int tileId)
    {
        Level[tileId] = 0;
        UpdateConnectivity(tileId, -1);
        return [.. Level.TilesUnder(tileId).Where(IsFree)];
    }

    void UpdateConnectivity(int tileId, int delta)
    {
        foreach (int under in Level.TilesUnder(tileId))
            _tileConnectivity[under] += delta;
    }
}
