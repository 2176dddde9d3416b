/*
 * Checks the card match's rules on bare grids and plain functions, with no app running: what three
 * cards are worth, the order of edge cells, the bonus for several lines and how the wheel is read.
 */
using ZandolMatch3;

namespace Tavo.Tests;

public sealed class ZandolRulesTests
{
    [Theory]
    [InlineData("HA HK HQ", 60)]
    [InlineData("CK DK HK", 100)]
    [InlineData("CJ DK HQ", 40)]
    [InlineData("S2 S9 S5", 20)]
    [InlineData("HA DA CJ", 10)]
    [InlineData("H9 HA D9", 10)]
    [InlineData("SA H2 C9", 0)]
    [InlineData("S3 HA C2", 40)]
    [InlineData("SK HA C2", 0)]
    [InlineData("SK SA S2", 20)]
    public void ThreeCardsScoreByTheirKindAlongEveryAxis(string cards, int points)
    {
        foreach (var (across, up) in new[] { (1, 0), (0, 1), (1, 1), (1, -1) })
        {
            // The second card lies in the centre and the others one step to each side, so the axis
            // (1, -1) fills (0, 2), (1, 1) and (2, 0). Single also demands that each cell reports
            // exactly one line, even a worthless one.
            var grid = new CardGrid(3, 3);
            foreach (var (index, card) in cards.Split(' ').Index())
                grid.Place(new(1 + (index - 1) * across, 1 + (index - 1) * up), ZI_Card.Parse(card));

            Assert.All(grid.CloseCells, cell => Assert.Equal(points, (int)grid.LinesThrough(cell, worthlessToo: true).Single().bonus));
        }
    }

    [Fact]
    public void EdgeCellsKeepTheOrderInWhichTheyCameToTouchACard()
    {
        var grid = new CardGrid(5, 6);
        foreach (var (cell, card) in CardGrid.Opening.Zip(Tutorial.Cards()))
            grid.Place(cell, card);

        Assert.Equal("12 13 14 24 34 42 43 44 11 21 31 41", string.Join(' ', grid.EdgeCells.Select(cell => $"{cell.row}{cell.column}")));
    }

    /// <summary>
    /// From two lines on, the extra is the sum times the number of lines, as in 110 * 3 = 330.
    /// </summary>
    [Theory]
    [InlineData(1, 60, 0)]
    [InlineData(2, 20, 40)]
    [InlineData(2, 50, 100)]
    [InlineData(3, 110, 330)]
    public void OnlySeveralLinesEarnAnExtraBonus(int lines, int sum, int extra) =>
        Assert.Equal(extra, ZI_Utility.GetExtraBonus(lines, sum));

    /// <summary>
    /// The first two rows pin the border between segments: 89 degrees clockwise still reads 3, and
    /// 90 reads 0.
    /// </summary>
    [Theory]
    [InlineData(90, true, 0)]
    [InlineData(89, true, 3)]
    [InlineData(90, false, 0)]
    [InlineData(180, false, 3)]
    public void TheWheelIsReadInEitherDirection(float degrees, bool clockwise, int segment) =>
        Assert.Equal(segment, WheelRules.SegmentAt(degrees, segments: 4, offset: 0, clockwise));
}
