/*
 * Checks dragging, flicking, the wheel and snapping on a page that scrolls down and holds a row
 * that scrolls across. The constructor builds both, and every button in them counts into clicks.
 * The page's content is 4400 high in a view of 400, so its offset ends at 4000.
 */
namespace Tavo.Tests;

public sealed class ScrollTests : InputTest
{
    readonly ScrollView page;
    readonly ScrollView row;
    int clicks;

    public ScrollTests()
    {
        row = new ScrollView(ScrollAxes.Horizontal) { Size = new(600, 400), Content = Button(3000, 400) };
        page = new ScrollView { Size = new(600, 400), Content = new Column { Children = [row, Button(600, 4000)] } };
        Show(page);
    }

    [Theory]
    [InlineData(-120, 30, 120, 0)]
    [InlineData(-30, 120, 0, 120)]
    public void TheWholeDragGoesToTheViewOfItsFirstAxis(float x, float y, float across, float down)
    {
        Swipe(new(0, 0), new(x, y), rest: .5f);
        Driver.Wait(1);
        // The lesser part of the drag is dropped, not handed to the other view.
        Assert.Equal(across, row.Offset.X, .5f);
        Assert.Equal(down, page.Offset.Y, .5f);
        Assert.Equal(0, clicks);
    }

    [Fact]
    public void AFlickFliesOnAndTheTouchThatStopsItIsNoClick()
    {
        Swipe(new(0, -100), new(0, 100));
        Driver.Wait(.3f);
        // The finger moved only 200, so the rest is flight.
        Assert.InRange(page.Offset.Y, 450, 800);

        TapAt(0, 0);
        Assert.False(page.IsMoving);
        TapAt(0, 0);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void TheEndsGiveAndSpringBack()
    {
        PressAt(0, 100);
        MoveTo(0, -100);
        // Pulled 200 beyond the start, the page follows by about half at most.
        Assert.InRange(page.Offset.Y, -110, -50);
        ReleaseAt(0, -100);
        Driver.Wait(1);
        Assert.Equal(1, page.VerticalPosition);

        page.VerticalPosition = .1f;
        Swipe(new(0, -150), new(0, 150), frames: 3);
        Driver.Until(() => !page.IsMoving, within: 2);
        Assert.Equal(4000, page.Offset.Y);
    }

    [Fact]
    public void TurnsOfTheWheelAddUpAndMoveThePageUnderARow()
    {
        MoveTo(0, 0);
        Input.TurnWheel(new(0, -1));
        Driver.Frames(2);
        Assert.InRange(page.Offset.Y, 1, 100);
        Input.TurnWheel(new(0, -1));
        Driver.Wait(1);
        // Each turn is worth 130. The second comes while the first is still under way and must add
        // to what is left.
        Assert.Equal((260, 0), (page.Offset.Y, row.Offset.X));
    }

    [Fact]
    public void SnappingRestsOnAStep()
    {
        row.SnapStep = 540;
        Swipe(new(100, 0), new(-60, 0));
        Driver.Wait(1);
        Assert.Equal(540, row.Offset.X);
    }

    [Fact]
    public void APositionSetRightAfterTheContentGrewCountsTheNewContent()
    {
        var last = page.Content.Add(Box("Last", 600, 100));
        page.VerticalPosition = 0;
        // The new box is 100 high and ends at the lower edge, 200 below the middle, so its centre
        // is at -150.
        Assert.Equal(-150, last.DesignPosition.Y, .01f);

        last.Destroy();
        Driver.Wait(1);
        Assert.Equal(4000, page.Offset.Y);
    }

    [Fact]
    public void RestingUnderThePointerAllocatesNothing()
    {
        MoveTo(0, 0);
        // Lets the first frames settle before the bytes are counted.
        Driver.Frames(5);
        long before = GC.GetAllocatedBytesForCurrentThread();
        Driver.Frames(20);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    Pressable Button(float width, float height) => new() { Size = new(width, height), OnClick = () => clicks++ };
}
