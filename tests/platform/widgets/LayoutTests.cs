/*
 * Checks the sizes and places that rows, columns and grids give their children, and that a layout
 * leaves a child alone while nothing it depends on changes.
 */
namespace Tavo.Tests;

public sealed class LayoutTests : InputTest
{
    [Fact]
    public void NestedLayoutsFitTheirShownChildrenWithinOneFrame()
    {
        var (left, middle, right) = (Box("Left", 100, 40), Box("Middle", 50, 90), Box("Right", 60, 20));
        var row = new Row { Gap = 10, Vertically = Justify.Start, Children = [left, middle, right] };
        var column = new Column { Padding = 5, Gap = 20, Children = [row, Box("Foot", 30, 30)] };
        Show(column);
        // Across it is 100 + 50 + 60, two gaps of 10 and twice the padding of 5; down it is 90 +
        // 20 + 30 + 10.
        Assert.Equal(new(240, 150), column.Size);

        middle.Active = false;
        Driver.Frames();
        Assert.Equal(new(180, 100), column.Size);
        Assert.Equal(new(55, 35), right.DesignPosition);
    }

    [Theory]
    [InlineData(0, 0, 3, 2)]
    [InlineData(2, 0, 2, 3)]
    [InlineData(0, 1, 5, 1)]
    public void AGridFillsRowByRow(int columns, int rows, int across, int down)
    {
        var grid = new Grid
        {
            Size = new(320, 0),
            CellSize = new(100),
            Gap = new(10),
            Columns = columns,
            Rows = rows,
            Children = [.. Enumerable.Range(0, 5).Select(index => new Node())],
        };
        Show(grid);
        Assert.Equal(down * 110 - 10, grid.Size.Y);
        // The last child has index 4. With three across it stands in column 1 of row 1, one step
        // of 110 right and one down, where y is negative.
        Assert.Equal(new Vector2(4 % across, -(4 / across)) * 110, grid.Children[4].Position - grid.Children[0].Position);
    }

    [Fact]
    public void AChildMayBeMovedWhileNothingElseChanges()
    {
        var child = Box("Child");
        Show(new Row { Children = [child] });
        child.Position = new(0, 30);
        Driver.Frames(2);
        Assert.Equal(new(0, 30), child.Position);
    }
}
