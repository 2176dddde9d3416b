/*
 * Checks the shipped levels and the drawing of bead sizes without opening a scene.
 */
namespace BeadSort.Tests;

public sealed class BeadRulesTests
{
    [Fact]
    public void EveryLevelHasJustTheBeadsThatItsHoldersWaitFor()
    {
        var levels = LevelText.Shipped;
        Assert.Equal((25, 20, 120), (levels.Count, levels.Min(level => level.maxBeadCount), levels.Max(level => level.maxBeadCount)));
        Assert.Equal(6, levels.SelectMany(level => level.allHolderData).DistinctBy(holder => holder.beadHolderType).Count());
        // A level with more or fewer beads than its holders have room for could not be filled
        // exactly.
        Assert.All(levels, level => Assert.Equal(level.maxBeadCount, level.allHolderData.Sum(holder => holder.maxBeadCount)));
    }

    [Theory]
    [InlineData(29, 12, new[] { 1f })]
    [InlineData(30, 15, new[] { 1.25f })]
    [InlineData(30, 16, new[] { .85f, 1.1f })]
    public void LaterLevelsHaveBeadsOfOtherSizes(int level, int maxBeadCount, float[] sizes)
    {
        var chance = new Random(1);
        // Twenty draws from a fixed seed must show every listed size and no other. At level 30, 15
        // beads give 1.25 alone, while 16 give a mix of .85 and 1.1.
        Assert.Equal(sizes, Enumerable.Range(0, 20).Select(_ => BeadRules.DrawSize(chance, level, maxBeadCount)).Distinct().Order());
    }
}
