/*
 * Drives the three beads board with taps and swipes and compares the position, written as three
 * rows of points 0 to 8, with the expected one. StartWithRed chooses a mode and gets red on the
 * move, Play taps numbered points in pairs of bead and target, and At turns a point into screen
 * coordinates. Games between two people must stay unranked, while those against the computer are
 * ranked as won or lost.
 */
using TavoKit.Analytics;
using TavoUI;
using ThreeBeads;

namespace Tavo.Tests.ThreeBeadsGame;

public sealed class TBSceneTests() : BoardGameTest("three_beads")
{
    static TBGameManager Game => TBGameManager.instance!;

    static string Board => TBRulesTests.Picture(Game.board.Grid);

    [Fact]
    public void ABeadMovesOneStepByTwoTapsOrASwipeButNotByATapOnItsRim()
    {
        StartWithRed(TwoPlayers);
        Driver.Perform(Gesture.Tap(At(6) + new Vector2(0, 56)) with { Hold = .2f });
        Driver.Drag(At(0), At(3));
        Driver.Drag(At(6), At(7));
        Assert.Equal("bbb ... rrr", Board);

        Play(6, 3, 1, 4);
        Driver.Drag(At(7), At(7) + new Vector2(-70, 5));
        Driver.Wait(.6f);
        // Point 2 is two steps from 0, yet the last pair moves the bead only as far as 1, which
        // gives the leading .b. of the expected board.
        Play(2, 5, 6, 7, 0, 2);
        Assert.Equal(".b. rbb .rr", Board);
    }

    [Fact]
    public void ABeadHeldBesideItsMiddleGoesTheWayOfTheSwipe()
    {
        StartWithRed(TwoPlayers);
        var beside = new Vector2(25, 0);
        Driver.Drag(At(6) + beside, At(3) + beside);
        Assert.Equal("bbb r.. .rr", Board);
    }

    [Theory]
    [InlineData(new[] { 6, 4, 0, 3, 7, 6, 2, 5, 8, 7, 5, 8, 4, 2, 8, 5, 7, 4 }, "Player 1 wins!")]
    [InlineData(new[] { 7, 4, 0, 3, 4, 7, 2, 5, 7, 4, 1, 0, 4, 7, 0, 4 }, "Player 2 wins!")]
    public void BetweenTwoPeopleTheWinnerIsNamedAndNothingIsRanked(int[] taps, string words)
    {
        StartWithRed(TwoPlayers);
        Play(taps);
        Assert.Equal((1, 0), (SystemAnalyticsHandler.GamesCompleted.Count, SystemAnalyticsHandler.InteristitialAdCounter));
        Driver.Wait(1.5f);
        Assert.Equal(1, SystemAnalyticsHandler.InteristitialAdCounter);
        Assert.True(Driver.Shows(words));
        Assert.Empty(RankedResults);
    }

    [Fact]
    public void GamesAgainstTheComputerAreWonAndLostAndPlayAgainKeepsTheMode()
    {
        var player = new ImpatientPlayer(Driver);
        Choose(Computer);
        // The winner is not fixed here, so rounds go on until both a win and a loss have been
        // seen, with 30 results as the limit.
        while (RankedResults.Distinct().Count() < 2 && RankedResults.Count < 30)
        {
            player.FinishRound();
            Assert.Equal(RankedResults[^1] == 1 ? BoardGameResult.Win : BoardGameResult.Lose, EndPanel.Shown);
            Assert.True(Game.computer.isAIactive);
        }
        Assert.Equal([-1, 1], RankedResults.Distinct().Order());
    }

    static Vector2 At(int point) => Game.board.Grid.AllPoints[point].DesignPosition;

    void StartWithRed(string mode)
    {
        Choose(mode);
        // The other side may have the opening move, so the game is restarted until red is to play;
        // the tap lists above rely on that.
        while (!Game.isPlayerTurn)
        {
            Driver.Do(TBUIManager.instance!.OnRestartGame);
            Driver.Wait(2);
        }
    }

    void Play(params int[] taps)
    {
        foreach (int point in taps)
        {
            Driver.Tap(At(point));
            Driver.Wait(.6f);
        }
    }
}
