using Tavo.Kit;

namespace TileMaster;

/// <summary>
/// Levels as they are written down. The layers stand side by side, the lowest at the left; a letter from "a" is a tile's
/// icon and a dot is no tile. A line that begins with "=" names a level, one that begins with "#" is a comment.
/// </summary>
static class LevelText
{
    public static IReadOnlyList<Level> Made { get; } = Read(Assets.Text("games/puzzles/tile_master/levels/levels.txt"));

    public static IReadOnlyList<Level> Read(string text) => [.. LevelFile.Sections(text, "=").Select(ReadLevel)];

    public static string Write(Level level)
    {
        var lines = Enumerable.Range(0, level.MaxRow).Select(row => string.Join("  ", Cells(row)));
        return $"= {level.Name}\n{string.Join('\n', lines)}\n";

        IEnumerable<string> Cells(int row) =>
            from layer in level.Layers.Index()
            where row < layer.Item.Row.Length
            select string.Concat(layer.Item.Row[row].Col.Select(Letter)).PadRight(level.MaxColumn - layer.Index, '.');
    }

    static Level ReadLevel(string[] lines)
    {
        string[][] rows = [.. lines.Skip(1).Select(line => LevelFile.Words(line))];
        var level = new Level { Name = lines[0] };
        level.Reset(layers: rows[0].Length, rows.Length, columns: rows[0][0].Length);
        foreach (var (row, layers) in rows.Index())
        {
            foreach (var (layer, letters) in layers.Index())
                level.Layers[layer].Row[row] = new([.. letters.Select(letter => letter == '.' ? 0 : letter - 'a' + 1)]);
        }
        return level;
    }

    static char Letter(int icon) => icon == 0 ? '.' : (char)('a' + icon - 1);
}
