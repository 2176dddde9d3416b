/*
 * Plays the three-seat trick game at the running table, through whole matches, resumed saves, the
 * exchange of cards and hasty input. Play is the motor: it acts for the person until a condition
 * holds, and the tests use that condition to watch or record the table on the way. WatchGame
 * collects the tricks of one game and checks them afterwards. Hands and Standing put the table
 * into text, so that two moments can be compared.
 */
using ThreeTwoFive;
using VELTO_KIT;

namespace Tavo.Tests.TwoThreeFive;

public sealed class TwoThreeFiveTableTests() : CardTableTest<ThreeTwoFiveGameController, ThreeTwoFivePlayer>("two_three_five")
{
    const int Matches = 4;

    static ThreeTwoFiveGameData Record => (ThreeTwoFiveGameData)Match.mGameData;

    static ThreeTwoFiveUIManager UI => Match.uIManager;

    static string Hands => string.Join('|', Players.Select(seat => TestCards.Text(ThreeTwoFiveUtility.SortCard(seat.distributedCards))));

    static string Standing => $"{string.Join(' ', Players.Select(seat => (seat.GetTrick(), seat.winCount, seat.total)))} "
        + $"{ThreeTwoFiveGame.selectedTrump} {UI.ScoreBoard.Heading} {UI.ScoreBoard.Rows.Count()}";

    [Fact]
    public void MatchesArePlayedByTheRules()
    {
        for (var match = 0; match < Matches; match++)
        {
            Reopen(null);
            Match.shouldSaveGameData = false;
            for (var game = 0; game < 6; game++)
            {
                // Play clicks the score board away. While it is still open, WatchGame would end at
                // once without a trick.
                Play(until: () => !UI.ScoreBoard.IsOpen);
                WatchGame(game);
            }

            Play(until: () => UI.FinalScoreBoard.Active);
            // Six games of ten tricks give 60 points.
            Assert.Equal(60, Players.Sum(seat => seat.total));
            // The person must be ahead of both bots; a shared lead counts as lost.
            Assert.Equal(Players.Skip(1).All(bot => bot.total < Players[0].total) ? 1 : 0, UI.FinalScoreBoard.status);
        }
    }

    [Fact]
    public void AMatchResumesFromEverySaveAsItStood()
    {
        List<(string Text, string Hands, string Standing)> saves = [];
        var lastSaved = "";
        Play(until: () =>
        {
            // Each new text of the save is kept with the hands and the standing seen at that
            // moment.
            if (DataFolder.ReadText(File) is { } text && text != lastSaved)
                saves.Add((lastSaved = text, Hands, Standing));
            return UI.FinalScoreBoard.Active;
        }, speed: 2);
        // A finished match leaves no save behind.
        Assert.False(DataFolder.Exists(File));

        foreach (var (number, save) in saves.Index())
        {
            Reopen(save.Text, resumes: false);
            // Read before the match resumes, because play may write a newer save over it.
            var saved = (ThreeTwoFiveGameData)SaveFile.Read(_ => true)!;
            Resume();
            if (saved.IsBetweenGames)
            {
                Assert.Equal(saved.AllPlayerTotals.Values, Players.Select(seat => seat.total));
                Assert.Equal(saved.AllGameData.Count, UI.ScoreBoard.Rows.Count());
            }
            else
            {
                // The next turn is asked for in the very frame of a save, and a bot answers at once.
                Assert.Equal(save.Standing, Standing);
                Assert.Equal(saved.selectedTrump, SceneManager.FindAll<ThreeTwoFiveTrumpHolder>().Single().Shown);
                if (saved.gameRoundCount == 0 && saved.CurrentRoundData.IsEmpty)
                    Assert.Equal(save.Hands, Hands);
            }

            // Playing all saves to the end would take long. From game counter 4 on, those at a
            // multiple of ten rounds go on, and of the rest each ninth: save 18 is played out,
            // save 19 is not.
            if (saved.gameCounter < 4 || (saved.gameRoundCount % 10 > 0 && number % 9 > 0))
                continue;
            Play(until: () => UI.FinalScoreBoard.Active);
            Assert.Equal((6, 60), (UI.ScoreBoard.Rows.Count(), Players.Sum(seat => seat.total)));
            // In the last game, index 5, seat 1 owes five tricks, seat 2 three and seat 0 two.
            Assert.Equal([2, 5, 3], Players.Select(seat => seat.GetTrick()));
        }
    }

    [Fact]
    public void AnExchangeIsNeitherSkippedNorRepeated()
    {
        // A hand of 11 shows a pull under way, so the save read next still has the exchange ahead
        // of it.
        Play(until: () => Players.Exists(seat => seat.distributedCards.Count == 11));
        var owed = DataFolder.ReadText(File);
        Play(until: () => Record.CardsExchanged);
        var (made, hands) = (DataFolder.ReadText(File), Hands);

        // The save from before the exchange must lead to a pull again, before any round is over.
        Reopen(owed);
        Play(until: () => Players.Exists(seat => seat.distributedCards.Count == 11));
        Assert.Equal(0, Record.gameRoundCount);

        Reopen(made);
        Assert.Equal(hands, Hands);
        // The wait also ends at an eleventh card, the sign of a second exchange. A first trick led
        // by the seat that owes five shows that play went straight on.
        Play(until: () => Record.gameRoundCount == 1 || Players.Exists(seat => seat.distributedCards.Count == 11));
        Assert.Equal(5, Players[Record.PreviousRoundData[0].playedCards.Keys.First()].GetTrick());
    }

    [Fact]
    public void AClickThatSlipsPullsACardFromAnotherSeat()
    {
        // In few matches the person takes more tricks than asked for.
        ThreeTwoFivePlayer? asked = null;
        // Tries seeds, playing up to a whole match for each, until the person may pull from
        // another seat.
        for (var seed = 8; asked == null; seed++)
        {
            Chance.Seed(seed);
            Reopen(null);
            Play(until: () => (asked = Players.Skip(1).FirstOrDefault(seat => seat.cardPool.ChoosableFaces.Any())) != null
                || UI.FinalScoreBoard.Active);
        }

        Driver.Wait(1);
        // The press slips by 9 both ways and is held for a moment, yet must count as a click: the
        // person then holds 11 cards and the other seat 9.
        var card = Gesture.Tap(asked.cardPool.ChoosableFaces.Last()).From;
        Driver.Perform(Gesture.Drag(card, card + new Vector2(9, 9)) with { Hold = .3f });
        Assert.Equal((11, 9), (Players[0].distributedCards.Count, asked.distributedCards.Count));
    }

    [Fact]
    public void OnlyTheFirstSuitPressedCounts()
    {
        Driver.Until(() => Driver.CanTap("Hearts"));
        Driver.Wait(.3f);
        Driver.Tap("Hearts");
        // Called directly, so that the second choice arrives even if its button can no longer be
        // tapped.
        UI.TrumpSelector.ClubClicked();
        Driver.Wait(3);

        Assert.Equal(CardType.HEART, ThreeTwoFiveGame.selectedTrump);
        Assert.Equal(CardType.HEART, SceneManager.FindAll<ThreeTwoFiveTrumpHolder>().Single().Shown);
    }

    [Fact]
    public void ASaveThatDoesNotAddUpIsDropped()
    {
        var saved = DataFolder.ReadText(File)!;
        // The counter now claims two games that the rest of the save does not bear out. The
        // replacement relies on the exact spelling of the field in the file.
        Reopen(saved.Replace("\"gameCounter\":0", "\"gameCounter\":2"), resumes: false);

        Driver.Until(() => Driver.CanTap("Hearts"));
        Assert.Equal("Round 1/6", UI.ScoreBoard.Heading);
    }

    static void WatchGame(int game)
    {
        List<RoundData> tricks = [];
        Play(until: () =>
        {
            // Within a pull one card is on loan; never more.
            if (!Record.CardsExchanged)
                Assert.All(Players, seat => Assert.InRange(seat.distributedCards.Count, 9, 11));
            // The condition runs many times while a full trick lies on the table, so a trick
            // already listed is not added again.
            if (Match.m_Game.m_Round.currentRoundData is { playedCards.Count: 3 } trick && !tricks.Contains(trick))
                tricks.Add(trick);
            return UI.ScoreBoard.IsOpen;
        });

        // Ten tricks of three different cards; this also proves that the watch missed none.
        Assert.Equal(30, tricks.SelectMany(trick => trick.Cards).Distinct().Count());
        // The seat that owes five leads first, and it moves back one seat per game: 0, 2, 1, then
        // 0 again.
        var leader = (3 - game % 3) % 3;
        Assert.Equal(5, Players[leader].GetTrick());
        foreach (var (number, trick) in tricks.Index())
        {
            Assert.Equal([leader, (leader + 1) % 3, (leader + 2) % 3], trick.playedCards.Keys);
            // A seat that did not follow suit must have had none of it, so the led suit may not
            // turn up among its cards from this trick on.
            foreach (var (seat, played) in trick.playedCards.Where(turn => turn.Value[0].CardType != trick.LedSuit))
                Assert.DoesNotContain(tricks[number..], later => later.playedCards[seat][0].CardType == trick.LedSuit);
            // The winner of a trick leads the next one.
            leader = trick.Best(ThreeTwoFiveGame.selectedTrump).Seat;
        }

        var won = Enumerable.Range(0, 3).Select(seat => tricks.Count(trick => trick.winnerPlayerIndex == seat));
        Assert.Equal(won, Record.AllGameData[game].scoreOfAllPlayers.Values);
    }

    /// <summary>The person takes whatever is offered, at random, and the table runs fast.</summary>
    static void Play(Func<bool> until, float speed = 5)
    {
        SceneManager.FindAll<TTFTimeStepSetter>().Single().timeScale = speed;
        // The order matters: an open score board is clicked away first, then trump is chosen, and
        // cards are clicked only when neither is waiting.
        Hurry(until, speed: speed, mostFrames: 10_000, act: () =>
        {
            if (UI.ScoreBoard.IsOpen)
                UI.ScoreBoard.ScoreBtn.Click();
            else if (UI.TrumpSelector.GetActivation())
                Chance.Pick(UI.TrumpSelector.FindAll<Button>()).Click();
            else if (Players.SelectMany(seat => seat.cardPool.ChoosableFaces).ToList() is [_, ..] faces)
                Chance.Pick(faces).OnPointerClickEvent!();
        });
    }
}
