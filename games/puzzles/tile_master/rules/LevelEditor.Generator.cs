namespace TileMaster;

// Levels beyond the made ones. Every icon comes in threes, but nothing promises that they can be reached.
sealed partial class LevelEditor
{
    const int FirstLevel = 1, HardestLevel = 200;

    /// <summary>Fills an empty level. <paramref name="levelNo"/> counts from 0.</summary>
    public static void LevelGenerator(Level level, int levelNo, int iconCount, Random chance)
    {
        int layers = Between(Grown(1, 6), Grown(1, 10));
        int tiles = Between(Grown(6, 250), Grown(10, 300)) / TileTray.Triple * TileTray.Triple;

        int side = layers - 1 + Least(from: 1, top => GridOfLayersCanHold(layers, top, top) >= tiles);
        int rows = Between(side - 2, side + 2);
        int columns = Least(from: layers, column => GridOfLayersCanHold(layers, rows - layers + 1, column - layers + 1) >= tiles);
        level.Reset(layers, rows + 1, columns + 1);

        int groupSize = GroupSize(layers, tiles, iconCount);
        int[] icons = [.. Enumerable.Range(1, iconCount)];
        int[] cells = [.. AllCells(level)];
        chance.Shuffle(icons);
        chance.Shuffle(cells);
        for (int tile = 0; tile < tiles; tile++)
            level[cells[tile]] = icons[tile / groupSize];

        int Grown(int first, int hardest) => Distribute(FirstLevel, HardestLevel, first, hardest, levelNo);

        int Between(int least, int most) => chance.Range(least, most + 1);
    }

    /// <summary>Carries a value from one range into another, in single precision, and cuts off the fraction.</summary>
    public static int Distribute(float from1, float from2, float to1, float to2, float value) =>
        (int)(MathF.Abs(to2 - to1) / MathF.Abs(from2 - from1) * (Math.Clamp(value, from1, from2) - from1) + to1);

    /// <summary>The cells of all layers when the top one has these rows and columns.</summary>
    public static int GridOfLayersCanHold(int layers, int row, int column) =>
        Enumerable.Range(0, Math.Max(0, layers)).Sum(down => (row + down) * (column + down));

    /// <summary>How many tiles share an icon. The last group may be smaller.</summary>
    public static int GroupSize(int layers, int tiles, int iconCount)
    {
        int size = TileTray.Triple * Math.Max(1, 2 * layers / 3);
        bool iconsSuffice = tiles <= iconCount * size;
        return iconsSuffice ? size : TileTray.Triple * (int)MathF.Ceiling((float)tiles / iconCount / TileTray.Triple);
    }

    static int Least(int from, Func<int, bool> suffices) => Enumerable.InfiniteSequence(from, 1).First(suffices);

    static IEnumerable<int> AllCells(Level level) =>
        from layer in Enumerable.Range(0, level.Layers.Length)
        from row in Enumerable.Range(0, level.MaxRow - layer)
        from col in Enumerable.Range(0, level.MaxColumn - layer)
        select level.IndexToTileId(layer, row, col);
}
