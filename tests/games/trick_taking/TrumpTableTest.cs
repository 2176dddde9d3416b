/*
 * Holds the tests shared by the trick games with spades as trump; a derived class supplies the
 * name and its rule for the end of a match. Play drives them: on each frame Act answers whatever
 * is open, and the given condition is checked until it holds. As Act makes the same choice in the
 * same position, a resumed game can be compared with its first course. Other tests follow the save
 * file through restarts, the resume question and the end of a match.
 */
using Tavo.Kit;
using TavoKit.Analytics;
using VELTO_KIT;
using App = TavoKit.GameManagementSystem.GameManager;

namespace Tavo.Tests;

/// <summary>What holds at every table that bids its tricks with spades as trump. Each game's tests derive from it.</summary>
public abstract class TrumpTableTest(string name) : CardTableTest<TrumpGameController, TrumpPlayer>(name)
{
    const int SampleMatches = 3;

    // A call bridge match in which all totals sink may never end.
    const int MostGames = 200;

    protected static TrumpTableUI UI => Match.uiManager;

    protected static List<GameData> Results => Match.mGameData.AllGameData;

    protected static bool IsOver => UI.FinalScoreBoard.Active;

    protected static IEnumerable<string> Labels => UI.Table.Labels.Select(label => label.Text);

    protected virtual TablePanel Board => UI.ScoreBoard;

    /// <summary>What the game's rule says of the results so far.</summary>
    protected abstract bool ShouldBeOver { get; }

    [Fact]
    public void WholeMatchesKeepTheRules()
    {
        for (var seed = 1; seed <= SampleMatches; seed++)
        {
            // Seeded before the table opens, so that each sample match can be repeated.
            Chance.Seed(seed);
            Reopen(null);
            Match.shouldSaveGameData = false;
            while (!IsOver && Results.Count < MostGames)
            {
                PlayOneGameByTheRules();
                // The final board is compared with the rule once the game count and the results
                // agree.
                Play(until: () => Match.gameCount == Results.Count);
                Assert.Equal(ShouldBeOver, IsOver);
            }
        }
    }

    [Fact]
    public void AMatchResumedFromASaveShowsTheSameAndEndsItsGameTheSame()
    {
        var saves = PlayTwoGames();
        // Keyed by the number of finished games; two different saves between games with the same
        // number would make ToDictionary throw.
        var ends = saves.Where(save => !save.IsInGame).ToDictionary(save => save.Games);

        foreach (var save in saves)
        {
            Reopen(save.Text);
            Match.shouldSaveGameData = false;
            Assert.Equal(save.Sight, Sight());
            // A save without bids is checked for its look alone.
            if (!save.HasBegun)
                continue;

            Play(until: () => Results.Count > save.Games);
            // A save made during game 2 has one finished game, so it must end with the sight
            // stored under 2.
            Assert.Equal(ends[save.Games + 1].Sight, Sight());
        }
    }

    [Fact]
    public void AMatchIsBookedOnceWhenItsLastGameIsScoredAndNotOfferedAgain()
    {
        Play(until: () => Results.Count > 0 && ShouldBeOver);
        // The save goes as soon as the last game is scored, before the final board is up, and
        // showing that board must not book the match again.
        Assert.False(DataFolder.Exists(File));
        Assert.Single(SystemAnalyticsHandler.GamesCompleted);
        Play(until: () => IsOver);
        Assert.Single(SystemAnalyticsHandler.GamesCompleted);
    }

    [Fact]
    public void AnOlderFileWithADecidedMatchLeadsToItsResult()
    {
        Play(until: () => Results.Count > 0 && ShouldBeOver);
        // Puts back a file for a match that is already decided. Opening it must lead to the final
        // board and remove the file, not offer to resume.
        SaveFile.Write(Match.mGameData);
        Reopen(DataFolder.ReadText(File));
        Assert.True(IsOver);
        Assert.False(DataFolder.Exists(File));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void GoingBackFromTheResumeQuestionKeepsTheMatch(bool byKey)
    {
        // Two finished tricks put the save in the middle of a game.
        Play(until: () => Match.mGameData.PreviousRoundData.Count == 2);
        var saved = DataFolder.ReadText(File);
        Driver.Restart();
        Driver.Open(Name);
        Driver.Until(() => Driver.CanTap("Resume"), within: 2);

        if (byKey)
            Driver.Key(Key.Escape);
        else
            Driver.Tap(UI.Corners.BackButton.DesignPosition);
        Driver.WaitForLobby();

        Assert.Null(App.Instance!.CurrentGame);
        Assert.Equal(saved, DataFolder.ReadText(File));
    }

    [Fact]
    public void ADoubleClickBidsOnceAndLabelsWaitForTheirSeats()
    {
        Play(until: () => Results.Count == 1 && UI.bidPanel.IsOpen);
        // In the second game seat 1 leads and the person comes last, and at this moment the
        // person's label alone is blank.
        Assert.Equal([true, false, false, false], Labels.Select(label => label == "--- / ---"));

        Driver.Wait(.5f);
        // Nine presses must end at a bid of 8, so those past the top change nothing.
        for (var press = 0; press < 9; press++)
            Driver.Tap("Plus");
        var button = UI.bidPanel.confirmBtn.DesignPosition;
        Driver.Tap(button);
        Driver.Tap(button);
        Driver.Until(() => Players[0].cardPool.ChoosableFaces.Any(), within: 5);

        Assert.Equal("0 / 8", Labels.First());
        // The three others have played before the person. Thirteen cards in seat 0 show that the
        // second tap did not play one.
        Assert.Equal([13, 12, 12, 12], Players.Select(seat => seat.GetCards().Count));
    }

    [Fact]
    public void ASaveWithABidOutOfRangeIsNotOffered()
    {
        Play(until: () => Match.mGameData.PreviousRoundData.Count == 2);
        // Saving is switched off first, so that the running game cannot write over the spoiled
        // file.
        Match.shouldSaveGameData = false;
        Match.mGameData.AllPlayerCallsInLastGame[1] = 99;
        SaveFile.Write(Match.mGameData);
        Driver.Restart();
        Driver.Open(Name);

        Assert.False(Driver.Shows("Resume"));
        // Two tricks had been played, so a full hand of thirteen means a fresh deal and not the
        // saved game.
        Assert.Equal(13, Players[0].GetCards().Count);
    }

    /// <summary>A person who bids the hint and always picks the same card of a hand; half a second passes with every frame.</summary>
    protected void Play(Func<bool> until) => Hurry(until, Act);

    protected virtual void Act()
    {
        // One action per call, and panels come before cards. When no card can be chosen MaxBy
        // gives null and the call does nothing.
        if (UI.bidPanel.IsOpen)
        {
            UI.bidPanel.hintBtn.Click();
            UI.bidPanel.confirmBtn.Click();
        }
        else if (Board.IsOpen)
        {
            Board.Stall.CloseButton!.Click();
        }
        else if (Players[0].cardPool.ChoosableFaces.MaxBy(face => face.Value) is { } face)
        {
            face.OnPointerClickEvent!();
        }
    }

    /// <summary>The names, the totals on the plates, and every word on the board.</summary>
    string Sight() => string.Join('|', UI.AvatarPos.Append(Board)
        .SelectMany(node => node.FindAll<Label>(includeInactive: true))
        .Select(label => label.Text));

    List<(string Text, int Games, bool IsInGame, bool HasBegun, string Sight)> PlayTwoGames()
    {
        List<(string Text, int, bool, bool, string)> saves = [];
        // The condition runs on every frame and doubles as a recorder: whenever the file's text
        // differs from the last one kept, it is stored with the sight of that same moment.
        Play(until: () =>
        {
            var record = Match.mGameData;
            var text = DataFolder.ReadText(File)!;
            if (saves.Count == 0 || text != saves[^1].Text)
                saves.Add((text, Results.Count, record.HasGameInProgress, record.AllPlayerCallsInLastGame.Count > 0, Sight()));
            return Results.Count == 2;
        });
        return saves;
    }

    void PlayOneGameByTheRules()
    {
        var finishedBefore = Results.Count;
        Assert.All(Players, seat => Assert.Equal(13, seat.GetCards().Count));

        List<RoundData> tricks = [];
        Play(until: () =>
        {
            // A full trick may lie on the table for several frames, so it is added once.
            if (Match.m_Game.m_Round.currentRoundData is { playedCards.Count: 4 } trick && !tricks.Contains(trick))
                tricks.Add(trick);
            return Results.Count > finishedBefore;
        });

        // 13 tricks of 4 different cards use up the pack.
        Assert.Equal(52, tricks.SelectMany(trick => trick.Cards).Distinct().Count());
        // The first lead moves on by one seat with each game: after 5 finished games it is seat 1.
        var leader = finishedBefore % 4;
        foreach (var (number, trick) in tricks.Index())
        {
            Assert.Equal(leader, trick.playedCards.Keys.First());
            foreach (var (seat, _) in trick.playedCards.Where(play => play.Value[0].CardType != trick.LedSuit))
                Assert.DoesNotContain(tricks[number..], later => later.playedCards[seat][0].CardType == trick.LedSuit);
            // The winner of a trick, with spades as trump, leads the next one.
            leader = trick.Best(CardType.SPADE).Seat;
        }
        Assert.Equal(13, Players.Sum(seat => seat.winCount));
    }
}
