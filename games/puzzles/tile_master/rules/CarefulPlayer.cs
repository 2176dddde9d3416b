namespace TileMaster;

/// <summary>Works towards the triple that costs the fewest places in the tray, looking only a little way into the heap.</summary>
static class CarefulPlayer
{
    /// <summary>A tile under more than this many cannot be made out.</summary>
    const int MostCovers = 3;

    /// <summary>A free tile; the board must hold one.</summary>
    public static int Choose(TileBoard board, TileTray tray)
    {
        var level = board.Level;
        List<int> tiles = [.. level.Tiles];
        var covers = tiles.SelectMany(level.TilesUnder, (top, under) => (top, under)).ToLookup(pair => pair.under, pair => pair.top);

        var plans =
            from tile in tiles
            where board.CoverCount(tile) <= MostCovers
            group WayTo(tile) by level[tile] into ways
            let missing = TileTray.Triple - InTray(ways.Key)
            where ways.Count() >= missing
            select ways.OrderBy(way => way.Count).Take(missing).SelectMany(way => way).Distinct().ToList();

        // Of equal plans the one higher up is better: it uncovers more.
        var best = plans.MinBy(plan => (Cost(plan), -plan.Max())) ?? tiles;
        return best.Where(board.IsFree).MaxBy(tile => (InTray(level[tile]), tile));

        int InTray(int icon) => tray.Icons.Count(held => held == icon);

        // A tile that joins others in the tray is soon gone again; one of a new icon may stay for long.
        int Cost(List<int> plan) => plan.Count + 2 * plan.Select(tile => level[tile]).Distinct().Count(icon => InTray(icon) == 0);

        List<int> WayTo(int tile)
        {
            List<int> way = [tile];
            for (int next = 0; next < way.Count; next++)
                way.AddRange([.. covers[way[next]].Except(way)]);
            return way;
        }
    }
}
