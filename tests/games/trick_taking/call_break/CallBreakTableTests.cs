/*
 * Plays call break at a real table and resumes it from prepared saves. Saved turns a list of game
 * results into the text of a save file, which Reopen loads, so a test can start from whatever
 * totals it needs. The tests then read the dealt hands, the score boards or the open panels.
 */
using CallBreak;
using TavoKit.Analytics;
using VELTO_KIT;
using App = TavoKit.GameManagementSystem.GameManager;

namespace Tavo.Tests.CallBreak;

public sealed class CallBreakTableTests() : TrumpTableTest("call_break")
{
    protected override bool ShouldBeOver => Results.Count == 5;

    [Fact]
    public void TheDealAfterAResumeFavoursTheSeatThatIsBehind()
    {
        // Seat 2 is behind with -4 and seat 0 ahead with 8. The same save is reopened for ten
        // deals, because a single shuffle proves little: the sum must exceed 20, over two tricks a
        // deal.
        var saved = Saved([8, 3, -4, 5]);
        var lead = 0;
        for (var deal = 0; deal < 10; deal++)
        {
            Reopen(saved);
            lead += Strength(Players[2]) - Strength(Players[0]);
        }
        Assert.True(lead > 20, $"The last seat's hands were stronger by {lead} tricks only");

        static int Strength(Player seat) => CallBreakUtility.GetCardPackStrength(seat.GetCards());
    }

    [Fact]
    public void TotalsAreExactAndThePersonWinsATie()
    {
        // Five saved games complete the match, so the final board shows at once. Seat 0 has 1.1 +
        // 1.1 + 1.1 + 1 + 1 = 5.3 and seat 1 reaches 5.3 too. The board shows seat 1 last.
        Reopen(Saved([1.1m, 3.3m, -2, 1], [1.1m, 1, 2, 1], [1.1m, -1, -1, 1], [1, 1, 1, -3], [1, 1, 1, 1]));
        Assert.Equal(["5.3", "1.0", "1.0", "5.3"], UI.FinalScoreBoard.scores.Select(score => score.Text));
        Assert.Equal(1, UI.FinalScoreBoard.status);

        Reopen(Saved([-2, 2, 1, 1], [2, -2, 1, 1]));
        Assert.Equal(["0.0", "2.0", "2.0", "0.0"], UI.ScoreBoard.TotalScores.Select(total => total.Text));
    }

    [Fact]
    public void AMatchForWatchingNeedsNoBidAndClosesItself()
    {
        ((CallBreakGame)Match.m_Game).isTvMatch = true;
        Play(until: () =>
        {
            // Checked on every poll while the game exists, so a panel that opens briefly also
            // fails the test.
            Assert.False(App.Instance!.CurrentGame != null && (UI.bidPanel.IsOpen || IsOver));
            return App.Instance.CurrentGame == null;
        });
        Assert.Empty(SystemAnalyticsHandler.GamesCompleted);
    }

    string Saved(params decimal[][] games)
    {
        // Splits points as the save holds them: 3.3 becomes score 3 and extra 3. Just one decimal
        // digit survives, so inputs need to stay below ten extras.
        var results = games.Select(points => new GameData
        {
            scoreOfAllPlayers = points.Select(one => (int)one).Index().ToDictionary(),
            extraDataOfAllPlayers = points.Select(one => (float)Math.Abs(one % 1 * 10)).Index().ToDictionary(),
        });
        SaveFile.Write(new CallBreakGameData { AllGameData = [.. results] });
        return DataFolder.ReadText(File)!;
    }
}
