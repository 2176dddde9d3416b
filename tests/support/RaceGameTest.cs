using Tavo.Stage;
using TavoUI;
using Xunit;

namespace Tavo.Tests;

/// <summary>A dice game for two to four in the real app, standing in its own menu.</summary>
public abstract class RaceGameTest(string game) : BoardGameTest(game)
{
    protected const string PassAndPlay = "Pass and play";

    protected static RaceFrame Frame => SceneManager.Find<RaceFrame>()!;

    protected static IEnumerable<SeatPlate> TakenSeats => Frame.Table.Seats.Where(seat => seat.Active);

    /// <summary>Plays to the result, on which each seat must stand once.</summary>
    protected void PlayToTheEnd(int seats)
    {
        new ImpatientPlayer(Driver).PlayCalmly(() => Frame.Result.IsShown);
        Driver.Settle();
        Assert.Equal(seats, Frame.Result.Standings.Count);
        Assert.Distinct(Frame.Result.Standings.Select(standing => standing.Seat));
    }
}
