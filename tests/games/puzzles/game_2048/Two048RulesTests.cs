/*
 * Checks the 2048 rules on bare grids: how a line slides and merges, when a full grid is stuck,
 * and which direction a drag means. Cells hold exponents, so 1 stands for a tile of 2, and 0 is an
 * empty cell.
 */
using Two048;

namespace Tavo.Tests.Two048s;

public sealed class Two048RulesTests
{
    /// <summary>Exponents, read from the side that the tiles move to.</summary>
    [Theory]
    [InlineData("1120", "3000", 2)]
    [InlineData("1012", "3000", 2)]
    [InlineData("1111", "2200", 2)]
    [InlineData("2110", "2200", 1)]
    [InlineData("1211", "1220", 1)]
    [InlineData("0102", "1200", 0)]
    public void ALineSlidesAndMergesAlikeInEveryDirection(string before, string after, int merges)
    {
        foreach (var direction in Enum.GetValues<Direction>())
        {
            var grid = new NumberGrid();
            bool isRow = direction is Direction.LEFT or Direction.RIGHT;
            int[] steps = direction is Direction.LEFT or Direction.UP ? [0, 1, 2, 3] : [3, 2, 1, 0];
            // The line is listed from the side that the tiles move to, so one expected text fits
            // all four directions. Merging starts at that side: 1211 becomes 1220. A merged tile
            // does not merge again in the same move: 2110 gives 2200 and not 3000.
            Cell[] line = [.. steps.Select(step => isRow ? new Cell(1, step) : new Cell(step, 1))];
            foreach (var (cell, exponent) in line.Zip(before))
                grid[cell] = exponent - '0';

            var slides = grid.SwipeGrid(direction);

            Assert.Equal((after, merges), (string.Concat(line.Select(cell => grid[cell])), slides.Count(slide => slide.Merges)));
        }
    }

    /// <summary>
    /// The second grid has an empty cell, the third two equal tiles side by side in the last row,
    /// and the fourth two equal ones above each other in the last column.
    /// </summary>
    [Theory]
    [InlineData("1212212112122121", true)]
    [InlineData("1212212112122120", false)]
    [InlineData("1212212112122133", false)]
    [InlineData("1212212112132123", false)]
    public void AFullGridIsStuckOnlyWithoutEqualNeighbours(string exponents, bool isStuck)
    {
        var grid = new NumberGrid();
        foreach (var (cell, exponent) in grid.Cells.Zip(exponents))
            grid[cell] = exponent - '0';

        Assert.Equal(isStuck, grid.IsStuck);
    }

    [Theory]
    [InlineData(39, 1, "RIGHT")]
    [InlineData(41, 1, "UP")]
    [InlineData(141, 1, "LEFT")]
    [InlineData(231, 1, "DOWN")]
    [InlineData(321, 1, "RIGHT")]
    [InlineData(90, .31f, "")]
    public void ADragGoesByItsSector(float degrees, float length, string direction)
    {
        // Angles turn from right towards up. The border between right and up lies between 39 and
        // 41 degrees, and 321 is the same as -39, so it is still right.
        var way = length * new Vector2(float.CosPi(degrees / 180), float.SinPi(degrees / 180));

        Assert.Equal(direction, $"{InputRecognition.DirectionOf(way)}");
    }
}
