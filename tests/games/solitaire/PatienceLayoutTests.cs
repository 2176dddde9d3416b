/*
 * Checks two parts shared by the patiences: how a column squeezes a long pile into its tray, and
 * how the record of best results is kept in the player settings.
 */
using VELTO_KIT.Patience;

namespace Tavo.Tests.Solitaires;

public sealed class PatienceLayoutTests : SceneTest
{
    [Theory]
    [InlineData(0, 2)]
    [InlineData(5, 7)]
    [InlineData(5, 13)]
    [InlineData(5, 40)]
    public void ALongPileStaysInTheTrayAndCoversNoIndex(int down, int up)
    {
        var pile = new Pile("Pile");
        pile.AddRange(Enumerable.Range(0, down + up).Select(index => new PatienceCard { FaceUp = index >= down }));
        var view = new ColumnView(pile, 100, top: 0, 132, bottom: 594);

        var (first, last) = (view.SpotOf(0), view.SpotOf(pile.TopIndex));
        // From the upper edge of the first card to the lower edge of the last, the pile may take
        // up the tray's 594, with a little room for rounding.
        Assert.InRange(first.Position.Y - last.Position.Y + last.Size.Y, 0, 594.01f);
        // The strip left visible of the card below the top must be about 27 to 36 percent of a
        // card's height.
        Assert.InRange((view.SpotOf(pile.TopIndex - 1).Position.Y - last.Position.Y) / last.Size.Y, .269f, .361f);
    }

    [Fact]
    public void TheRecordKeepsTheLeastAndSurvivesNonsense()
    {
        // Neither a negative count of moves nor an absurd time may stand as a best result.
        VELTO_KIT.PlayerSettings.Save("TEST", new PLAYER_DATA { gamePlayed = 3, lowestMovesTaken = -4, leastTimeTaken = 1e30f });
        var record = new PatienceStatistics("TEST");
        record.PreSyncData();
        foreach (var (moves, seconds) in new[] { (150, 4000), (120, 3725), (130, 3800) })
        {
            record.LowestMoveTaken(moves);
            record.LeastTimeTaken(seconds);
        }

        // A second object reads the record, so the values must have been stored. The least time,
        // 3725 seconds, is 1 hour, 2 minutes and 5 seconds.
        var stored = new PatienceStatistics("TEST").GetPlayerData();
        Assert.Equal((3, 120, "01:02:05"), (stored.gamePlayed, stored.lowestMovesTaken, PatienceHud.GetTimeString(stored.leastTimeTaken)));
    }
}
