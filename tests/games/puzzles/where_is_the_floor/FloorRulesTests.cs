/*
 * Tests the floor game's rules without a scene: turning positions into cells, raising pillars by
 * kind and distance, filling runs of cells, and the way through the shipped levels. Heights are
 * measured from a sunk level of -4.
 */
namespace Where_is_the_floor.Tests;

public sealed class FloorRulesTests
{
    /// <summary>
    /// The row comes from z and the column from x, both without their sign, and height plays no
    /// part. 3.5 gives 3 and -2.5 gives 2, but -2.51 already gives 3.
    /// </summary>
    [Theory]
    [InlineData(-2.5f, 3.5f, 3, 2)]
    [InlineData(-2.51f, .2f, 0, 3)]
    [InlineData(1.2f, -4, 4, 1)]
    public void APositionLiesInTheNearestCellWithHalvesGoingDown(float x, float z, int row, int column) =>
        Assert.Equal(new Grid(row, column), PillarRules.GetGridFromPosition(new(x, 9, z)));

    [Theory]
    [InlineData("Non_Dropable", 7.8f, -4, false)]
    [InlineData("Non_Dropable", 4.8f, -2, false)]
    [InlineData("Non_Dropable_With_Diamond", 1.85f, 0, true)]
    [InlineData("Dropable", 6.4f, -4, false)]
    [InlineData("Dropable", .4f, 0, false)]
    [InlineData("Dropable_With_Diamond", .1f, .2f, false)]
    [InlineData("Non_Dropable_Border", 8, -4, false)]
    [InlineData("Non_Dropable_Border", 2, 0, false)]
    [InlineData("Dropable_Border", .85f, .8f, true)]
    public void PillarsRiseByTheirKindAndDistance(string type, float distance, float height, bool locks)
    {
        var risen = PillarRules.Rise(Enum.Parse<CellType>(type), distance, sunk: -4);
        Assert.Equal(height, risen.Height, .001f);
        Assert.Equal(locks, risen.Locks);
    }

    /// <summary>
    /// The cells form an L from the starting corner: (2, 2) and (2, 3) are left out.
    /// </summary>
    [Fact]
    public void ARunFillsItsFirstRowAndColumnOnly() => Assert.Equal(
        [new(1, 1), new(1, 2), new(1, 3), new Grid(2, 1)], new CellInfo(CellType.Dropable, new(1, 1), new(2, 3)).Cells);

    [Fact]
    public void EveryLevelHasAWayAndTheyGrowLonger()
    {
        // Single also demands exactly one first floor in a level. Neighbouring levels may have
        // ways of equal length.
        var lengths = floor_LevelManager.Shipped
            .Select(level => level.WayFrom(level.CellInfos.Single(info => info.cellType == CellType.First_Floor).StartingGrid).Count)
            .ToList();
        Assert.Equal((25, 15, 40), (lengths.Count, lengths[0], lengths[^1]));
        Assert.Equal(lengths.Order(), lengths);
    }
}
