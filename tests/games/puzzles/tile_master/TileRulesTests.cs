/*
 * Tests the tile rules without a scene: which tiles cover which, how the tray groups and clears,
 * and how levels are read, written and generated. Levels come from short texts, from the made list
 * or from the seeded generator. IsWonWithCare plays a level to its end with CarefulPlayer, moving
 * tiles from a TileBoard to a TileTray, and so shows whether it can be won.
 */
using TileMaster;

namespace Tavo.Tests.TileMasters;

public sealed class TileRulesTests
{
    const int Icons = 14;

    [Theory]
    [InlineData(1, "0:0,0 0:0,1 0:1,0 0:1,1")]
    [InlineData(2, "1:0,0 1:0,1 1:1,0 1:1,1 0:1,1")]
    public void ATileCoversWhatItOverlaps(int layer, string covered)
    {
        // Blanks part the layers, here 4, 3 and 2 tiles wide. A layer lies half a tile further in
        // than the one below, so a tile covers four there, and two layers down just the one
        // straight beneath it, 0:1,1.
        var level = LevelText.Read("= Full\naaaa aaa aa\naaaa aaa aa\naaaa aaa\naaaa")[0];

        var under = level.TilesUnder(level.IndexToTileId(layer, 0, 0)).Select(level.TileIdToIndex);

        Assert.Equal(covered, string.Join(' ', under.Select(cell => $"{cell.Layer}:{cell.Row},{cell.Col}")));
    }

    [Fact]
    public void ATileComesFreeWithItsLastCover()
    {
        var board = new TileBoard(LevelText.Read("= Two covers\naaa bb\n...")[0]);

        // Tile 1 lies under both covers, so the first take frees only tile 0 and the second frees
        // 1 and 2.
        Assert.Equal([0], board.Take(board.Level.IndexToTileId(1, 0, 0)));
        Assert.Equal([1, 2], board.Take(board.Level.IndexToTileId(1, 0, 1)));
    }

    /// <summary>
    /// A new tile goes next to its equals, and a third one clears them: 1, 2, 3, 2, 3, 2 grows to
    /// 12233, then loses its 2s and leaves 133.
    /// </summary>
    [Theory]
    [InlineData("121", "112")]
    [InlineData("1211", "2")]
    [InlineData("123232", "133")]
    [InlineData("12345666", "12345")]
    public void TheTrayGroupsEqualTilesAndClearsTriples(string taken, string left)
    {
        var tray = new TileTray();
        foreach (char icon in taken)
            tray.TakeTriple(tray.Add(icon - '0'));

        Assert.Equal(left, string.Concat(tray.Icons));
    }

    [Fact]
    public void EveryMadeLevelIsWonAndReadsBackAsItIsWritten()
    {
        var levels = LevelText.Made;

        Assert.Equal([1, 2, 2, 2, 3, 3, 4, 4, 5, 6], levels.Select(level => level.Layers.Length));
        Assert.All(levels, level => Assert.True(IsWonWithCare(level), level.Name));
        Assert.All(levels, level => Assert.Equal(Contents(level), Contents(LevelText.Read(LevelText.Write(level))[0])));

        static IEnumerable<(int, int)> Contents(Level level) => level.Tiles.Select(id => (id, level[id]));
    }

    /// <summary>
    /// Level 50 is 49 of 199 steps along, and 6 + 244 × 49 / 199 is cut to 66. Level 0 counts as
    /// the first, and levels after 200 grow no further.
    /// </summary>
    [Theory]
    [InlineData(0, 6, 10)]
    [InlineData(50, 66, 81)]
    [InlineData(150, 188, 227)]
    [InlineData(200, 249, 300)]
    [InlineData(900, 249, 300)]
    public void TheNumberOfTilesGrowsUpToALimit(int levelNo, int least, int most) =>
        Assert.Equal((least, most), (LevelEditor.Distribute(1, 200, 6, 250, levelNo), LevelEditor.Distribute(1, 200, 10, 300, levelNo)));

    /// <summary>
    /// The size is tiles by icons, rounded up to a multiple of three: 249 / 21 is 11.9 and gives
    /// 12, but 249 / 20 is 12.45 and gives 15.
    /// </summary>
    [Theory]
    [InlineData(1, 6, 14, 3)]
    [InlineData(6, 249, 21, 12)]
    [InlineData(6, 249, 20, 15)]
    [InlineData(10, 252, 14, 18)]
    public void GroupsGrowWhenTheIconsRunOut(int layers, int tiles, int icons, int size) =>
        Assert.Equal(size, LevelEditor.GroupSize(layers, tiles, icons));

    [Fact]
    public void GeneratedLevelsComeInThreesFitTheBoardAndAreMostlyWon()
    {
        const int Count = 24;
        int won = 0;
        for (int seed = 0; seed < Count; seed++)
        {
            var level = new Level();
            // The 24 seeds spread the level numbers evenly from 10 to 299.
            LevelEditor.LevelGenerator(level, levelNo: 10 + seed * 289 / (Count - 1), Icons, new Random(seed));

            Assert.All(level.Tiles.CountBy(id => level[id]), icon => Assert.True(icon.Key <= Icons && icon.Value % 3 == 0));
            // The room spans the middles of the outermost tiles, hence one less than the columns
            // and rows.
            var room = Rect.Around(Vector2.Zero, new(level.MaxColumn - 1, level.MaxRow - 1));
            Assert.All(level.Tiles, id => Assert.True(room.Contains(level.PlaceOf(id))));
            Assert.InRange(level.MaxColumn, 2, 16);
            won += IsWonWithCare(level) ? 1 : 0;
        }

        Assert.True(won > Count / 2, $"{won} of {Count}");
    }

    static bool IsWonWithCare(Level level)
    {
        var (board, tray) = (new TileBoard(level), new TileTray());
        while (board.Level.Tiles.Any() && !tray.IsFull)
        {
            int tile = CarefulPlayer.Choose(board, tray);
            Assert.True(board.IsFree(tile));
            // The icon is read from the board, so the tray has to get it before Take removes the
            // tile.
            tray.TakeTriple(tray.Add(board.Level[tile]));
            board.Take(tile);
        }
        return tray.Icons.Count == 0;
    }
}
