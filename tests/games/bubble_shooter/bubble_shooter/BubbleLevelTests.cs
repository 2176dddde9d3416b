/*
 * Checks the level data of the bubble shooter: the hand-made levels, the ones that GridCreator
 * builds, and the points, limits and shapes that go into them. Whole levels are played in
 * HeadlessGame, without a scene, and NothingHangsFree then compares the field with the list of
 * active bubbles. Chance comes from seeded Random objects, so a failure can be repeated from its
 * seed.
 */
using BubbleShooter;
using Shape = BubbleShooter.Shape;

namespace Tavo.Tests.Bubbles;

public sealed class BubbleLevelTests
{
    [Fact]
    public void EveryHandMadeLevelHangsTogetherAndIsWon()
    {
        Assert.Equal(40, LevelText.AllLevels.Count);
        foreach (var (index, level) in LevelText.AllLevels.Index())
        {
            var game = new HeadlessGame(level);
            Assert.True(NothingHangsFree(game), $"Level {index + 1} has bubbles in the air");
            game.PlayToTheEnd(new Random(1));
            Assert.True(game.IsWon, $"Level {index + 1} was not won");
        }
    }

    /// <summary>
    /// Distinct keeps the first appearance of each kind while the levels are read in order. Moving
    /// a level, or bringing a kind in earlier, can therefore change the sequence, which must match
    /// GridData.serialType.
    /// </summary>
    [Fact]
    public void TheKindsComeInTheOrderInWhichTheyAreEarned() =>
        Assert.Equal(GridData.serialType, LevelText.AllLevels.SelectMany(level => level.types).Distinct().Cast<BubbleType>());

    [Theory]
    [InlineData((int)Difficulty.EASY)]
    [InlineData((int)Difficulty.MEDIUM)]
    [InlineData((int)Difficulty.HARD)]
    public void InGeneratedLevelsEveryShotEndsWithNothingInTheAir(int difficulty)
    {
        for (int seed = 0; seed < 12; seed++)
        {
            // The same Random builds the level and then plays it, so the seed in the message
            // brings back both.
            var chance = new Random(seed);
            var level = GridCreator.CreateNewPGLevel(new() { realUser = false, difficulty = (Difficulty)difficulty }, new(), chance);
            Assert.DoesNotContain(level.types.Take(22), type => (BubbleType)type is BubbleType.DIAMOND or BubbleType.COUNTER_BUBBLE);

            var game = new HeadlessGame(level);
            game.PlayToTheEnd(chance, carelessShare: .5f, () => Assert.True(NothingHangsFree(game), $"Seed {seed}: {game.Text}"));
        }
    }

    [Theory]
    [InlineData(200, 8, 18, 9)]
    [InlineData(20, 10, 20, 0)]
    public void TheRecordDecidesHowOftenALevelIsHard(int played, int hard, int medium, int unlocked)
    {
        var decision = new DecisionMacking(new(played), new(), new Random(1));
        // Of 5000 levels, 50 are one percent, so 400 hard ones give 8, and a drift of 1.5 points
        // is let through.
        var levels = Enumerable.Range(0, 5000).Select(_ => decision.CreateNewLevelInfo()).ToLookup(level => level.difficulty);

        Assert.Equal(hard, levels[Difficulty.HARD].Count() / 50f, 1.5f);
        Assert.Equal(medium, levels[Difficulty.MEDIUM].Count() / 50f, 1.5f);
        Assert.Equal(unlocked, levels[Difficulty.HARD].First().maxUnlockType);
        Assert.Equal(Math.Min(2, unlocked), levels[Difficulty.EASY].First().maxUnlockType);
    }

    [Fact]
    public void ShotsStarsAndLimitsFollowFromTheRows()
    {
        var decision = new DecisionMacking(new(), new() { difficulty = Difficulty.EASY }, new Random(1));
        // Assert.All would pass on an empty list, but Contains and the index below need at least
        // one level of 12 rows among the 300.
        var twelveRows = Enumerable.Range(0, 300).Select(_ => decision.CreateNewLevelInfo()).Where(level => level.maxRow == 12).ToList();
        Assert.All(twelveRows, level => Assert.Equal((50, 14160), (level.totalShootBubble, level.maxPointForLevel)));
        Assert.Contains(twelveRows, level => level.pointPerStars[0] == 2407);
        // With eleven cells to a row these are columns 3 and 7 of rows 0, 4 and 8: 47 is 4 * 11 +
        // 3.
        Assert.Equal([3, 7, 47, 51, 91, 95], twelveRows[0].shapeStartIndexs);

        var shared = new PG_LevelInfo { maxRow = 18, typeList = { BubbleType.NORMAL, BubbleType.STONE, BubbleType.ICE, BubbleType.SLIME } };
        var limits = Enumerable.Range(0, 20).Select(_ => decision.GetSpecialBubbleLimit(BubbleType.STONE, shared));
        Assert.Equal([13, 16], limits.Distinct().Order());
    }

    // Cells are counted row by row, eleven to a row, in an area of five rows.
    [Theory]
    [InlineData((int)Shape.LINE_A, 3, 4, new[] { 3, 13, 24, 34, 14, 26, 37 })]
    [InlineData((int)Shape.LINE_LR, 7, 6, new[] { 7, 8, 9, 10, 11, 12 })]
    [InlineData((int)Shape.LINE_V, 3, 4, new[] { 3 })]
    [InlineData((int)Shape.LINE_L, 3, 2, new[] { 3, 14, 25, 26 })]
    [InlineData((int)Shape.LINE_L, 3, 5, new[] { 3, 14, 25, 36, 47 })]
    [InlineData((int)Shape.CIRCLE, 3, 0, new[] { 3, 2, 4, -8, 14, -9, 13 })]
    [InlineData((int)Shape.DRAW_Z, 3, 3, new[] { 3, 4, 5, 15, 16, 17 })]
    [InlineData((int)Shape.STONE_Z_TB, 3, 0, new[] { 3, 13, 25, 35 })]
    [InlineData((int)Shape.STONE_Z_LR, 3, 0, new[] { 3, 4, 15, 16 })]
    [InlineData((int)Shape.BIG_DIAMOND, 3, 2, new[] { 3, 13, 14, 25 })]
    [InlineData((int)Shape.TRI_ANGLE, 3, 2, new[] { 3, 13, 24, 25, 26, 14 })]
    public void AShapeTakesItsCells(int shape, int start, int length, int[] cells)
    {
        var grid = new float[55];
        var painter = new DrawShape(grid, grid.Length);
        painter.Draw((Shape)shape, start, length, bubble: 1);

        Assert.Equal(cells, painter.shapeCellList);
        // Each painted cell adds 1 to the sum. The circle from cell 3 lists seven cells, but -8
        // and -9 lie above the grid, so its sum is 5.
        Assert.Equal(cells.Count(cell => cell >= 0), grid.Sum());
    }

    /// <summary>
    /// Bubbles hold on through a chain of occupied cells that begins in the top row. SetEquals
    /// looks both ways, so a loose bubble fails and so does one that is missing from
    /// activeBubbleList.
    /// </summary>
    static bool NothingHangsFree(HeadlessGame game) =>
        HelperMethods.Spread(game.Field.Row(0).Where(cell => cell.IsOccupied), cell => cell.IsOccupied)
            .SetEquals(game.State.activeBubbleList);
}
