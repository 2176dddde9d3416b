using Tavo.Stage;
using TavoKit.GameManagementSystem;
using TavoUI;
using Xunit;

namespace Tavo.Tests;

/// <summary>A dice game for two to four in the real app, standing in its own menu.</summary>
public abstract class RaceGameTest(string game) : BoardGameTest(game)
{
    protected const string PassAndPlay = "Pass and play";

    protected static RaceFrame Frame => SceneManager.Find<RaceFrame>()!;

    protected static IEnumerable<SeatPlate> TakenSeats => Frame.Table.Seats.Where(seat => seat.Active);

    /// <summary>The back key must lead from a match to the menu, and from there to the lobby.</summary>
    protected void BackOutOfAMatch()
    {
        Choose(PassAndPlay, "2 players");
        LeaveByBackKey();
        Assert.True(Frame.Menu.Active);

        LeaveByBackKey();
        Assert.Null(GameManager.Instance!.CurrentGame);

        void LeaveByBackKey()
        {
            Driver.Key(Key.Escape);
            Driver.Settle();
            Choose("Yes");
        }
    }

    /// <summary>Plays to the result, on which each seat must stand once.</summary>
    protected void PlayToTheEnd(int seats)
    {
        new ImpatientPlayer(Driver).PlayCalmly(() => Frame.Result.IsShown);
        Driver.Settle();
        Assert.Equal(seats, Frame.Result.Standings.Count);
        Assert.Distinct(Frame.Result.Standings.Select(standing => standing.Seat));
    }
}
