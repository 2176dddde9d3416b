/*
 * Checks that a turn to landscape and back restores the window's old place, unless it was moved in
 * between.
 */
namespace Tavo.Tests;

public sealed class WindowPlacesTests
{
    static readonly Rect Room = new(0, 0, 1920, 1080), Start = new(21, 40, 559, 994);

    [Theory]
    [InlineData(0, 21)]
    [InlineData(100, 620)]
    public void BackInAnOrientationTheWindowIsWhereItWasUnlessItWasMoved(float movedBy, float expectedX)
    {
        var places = new WindowPlaces();
        places.Leave(Orientation.Portrait, Start);
        var wide = places.Enter(Orientation.Landscape, new(1600, 900), Room);
        places.Arrive(wide);

        places.Leave(Orientation.Landscape, wide.Moved(movedBy, 0));

        // A moved window keeps its centre instead: 100 + 800 - 559 / 2 is 620.5, which comes out
        // as 620.
        Assert.Equal(expectedX, places.Enter(Orientation.Portrait, Start.Size, Room).X);
    }
}
