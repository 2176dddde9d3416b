/*
 * Plays whole matches on a SmallTable and compares the words it logged with the expected story.
 * SitDown replaces the table by a new one, which may pick up the saved match, and Step runs the
 * parked continuations one by one. The saved file is the only thing carried from one table to the
 * next, so tests of resuming leave a table midway, sit down again and read the new story.
 */
using Tavo.Tests.AppKit;
using TavoKit.GameManagementSystem;
using VELTO_KIT;

namespace Tavo.Tests.CardKit;

public sealed class TableTests : ShellTest
{
    const string File = "small_sessionData.sav";

    // Seat 2 holds the highest cards, so it leads every second round.
    const string WholeMatch = "bid 0 1 2 2 0 1 board bid 1 2 0 2 0 1 board final";

    SmallTable table = null!;

    public TableTests()
    {
        Start();
        Open("table");
    }

    [Fact]
    public void TheStarterMovesOnAndTheWinnerLeads()
    {
        SitDown();
        // A game takes eight steps: the bid, six cards and the board. Two games make sixteen, and
        // "final" is logged without waiting.
        Step(16);

        Assert.Equal(WholeMatch, Story);
        Assert.False(DataFolder.Exists(File));
    }

    /// <summary>
    /// The new story begins with what was pending and gains a word for each of two steps. After 3
    /// steps seat 2 was awaited, hence "2 2 0". After 7 the first game was over, so the second
    /// one's bid follows; after 15 the match was decided and a new one begins.
    /// </summary>
    [Theory]
    [InlineData(1, "bid 0 1")]
    [InlineData(3, "2 2 0")]
    [InlineData(5, "0 1 board")]
    [InlineData(7, "bid 1 2")]
    [InlineData(11, "0 2 0")]
    [InlineData(15, "bid 0 1")]
    public void AMatchGoesOnWhereItWasLeftUntilItIsDecided(int steps, string expected)
    {
        SitDown();
        Step(steps);
        SitDown();
        Step(2);

        Assert.Equal(expected, Story);
        Assert.True(DataFolder.Exists(File));
    }

    [Fact]
    public void BidsPlayedCardsAndSharedCardsComeBack()
    {
        SitDown();
        Step(2);
        SitDown();

        Assert.Equal(7, ((IPlayerCall)table.Players[0]).Call);
        // Seat 0 has played one of its two cards, and the pool must show that one on the table as
        // well as the one in hand.
        Assert.Equal(2, table.Players[0].cardPool.InstantiatedCards.Count);
        Assert.Same(table.Players[2].GetCards()[1], ((SmallTable.Record)table.Controller.mGameData).Favourite);
    }

    [Fact]
    public void DecliningStartsAfresh()
    {
        SitDown();
        Step(10);
        SitDown(resume: false);
        Step(16);
        Assert.Equal(WholeMatch, Story);
    }

    /// <summary>
    /// Each row spoils the saved text in another way: closing braces gone, a card value that has no
    /// face, a winner beyond seats 0 to 2, and a wrong type name. The match must then start afresh
    /// with "bid 0".
    /// </summary>
    [Theory]
    [InlineData("}", "")]
    [InlineData("\"Value\":3", "\"Value\":1")]
    [InlineData("\"winnerPlayerIndex\":0", "\"winnerPlayerIndex\":3")]
    [InlineData("\"card\"", "\"System.Object\"")]
    public void ADamagedFileCountsAsNone(string sound, string damaged)
    {
        SitDown();
        Step(3);
        DataFolder.WriteText(File, DataFolder.ReadText(File)!.Replace(sound, damaged));
        SitDown();
        Step(1);
        Assert.Equal("bid 0", Story);
    }

    [Fact]
    public void PlayGoesOnWhenNothingCanBeSaved()
    {
        // A folder in the place of the file makes every attempt to write it fail.
        Directory.CreateDirectory(DataFolder.PathOf(File));
        SitDown();
        Step(16);
        Assert.Equal(WholeMatch, Story);
    }

    [Fact]
    public void ATableThatIsBeingRestartedWritesNothingMore()
    {
        SitDown();
        Step(2);
        Manager.ChangeGameState(new(StateChangeCommand.GAME_SCENE_RELOADED_IMMIDIATE));
        Step(6);
        // The two steps before the restart had saved the match, so the file must be removed and
        // the six later steps must not bring it back.
        Assert.False(DataFolder.Exists(File));
    }

    [Fact]
    public void ADismissedGameKeepsItsStarterAndASkippedOneIsScored()
    {
        SitDown();
        Step(2);
        // Seat 0 has played and seat 1 is awaited. The dismissed game begins again with seat 0 and
        // leaves no score; the skipped one is scored with the single round that seat 2 won.
        table.Game.Dismiss();
        Driver.Wait(5);
        Step(4);
        table.Game.Skip();
        Driver.Wait(2);

        Assert.Equal("bid 0 1 bid 0 1 2 2 board", Story);
        Assert.Equal(1, table.Controller.mGameData.AllGameData.Single().scoreOfAllPlayers[2]);
    }

    [Fact]
    public void ASecondCardFromOneSeatFailsLoudly()
    {
        SitDown();
        Step(1);
        var play = table.NextStep!;
        Step(1);
        // Seat 0 has already played through this step, so calling it again offers its second card
        // out of turn.
        play();
        Driver.Wait(1);
        Assert.Single(Driver.TakeErrors());
    }

    [Fact]
    public void ThePersonIsAlwaysAnsweredAndBotsDoNotInterrupt()
    {
        SitDown();
        var chat = ChatManager.instance!;
        chat.m_ReactionChance = 1;

        Assert.True(chat.TrytoBroadcastMessage(0, "Cry", table.Players[2]));
        Assert.False(chat.TrytoBroadcastMessage(1, "Wink"));
        // Long enough for the message and the reaction, which take one second each.
        Driver.Wait(2.1f);
        Assert.True(chat.TrytoBroadcastMessage(1, "Wink"));
        Driver.Wait(2.1f);

        Assert.Equal(["bid", "0 says Cry", "2 says re Cry", "1 says Wink"], table.Events);
    }

    string Story => string.Join(' ', table.Events);

    void SitDown(bool resume = true)
    {
        // The old table must be gone before the new one loads the match. There is none on the
        // first call.
        table?.DestroyNow();
        table = Driver.Show(new SmallTable(resume), Orientation.Landscape);
        Driver.Wait(3);
    }

    void Step(int count)
    {
        for (var step = 0; step < count; step++)
        {
            (var next, table.NextStep) = (table.NextStep, null);
            // The field was emptied before this call, because the step may park its successor
            // there. With nothing parked only the time passes.
            next?.Invoke();
            Driver.Wait(3);
        }
    }
}
