/*
 * Plays the spider game through its own piles, buttons and hint manager and compares the outcome
 * with cards written as text. Most tests lay out a position with Arrange, act by a tap, a drag or
 * a button, then read the piles and Counters, which holds the score and then the moves. In card
 * text a small suit letter is a face-down card and a capital one lies face up. The opening deal is
 * also built on a separate SpiderRules, without the running game.
 */
using Spider;
using VELTO_KIT.Patience;

namespace Tavo.Tests.Solitaires;

public sealed class SpiderTests() : PatienceTest<GameManager>("spider")
{
    /// <summary>
    /// A run that lacks its ace: twelve cards, so one SA dropped on it completes thirteen and sends
    /// the run away.
    /// </summary>
    const string KingToTwo = "SK SQ SJ S10 S9 S8 S7 S6 S5 S4 S3 S2";

    static SpiderRules Rules => Game.rules;

    [Fact]
    public void UnmixedTheDealIsFixedAndMixedTheKingsStay()
    {
        var rules = new SpiderRules();
        rules.nowhere.AddRange(new SpiderDeal().Pack(new(1)).Select(SpiderCard.Of));
        rules.DealOpening();
        string[] piles =
        [
            "k 3 6 9 q 2", "q 2 5 8 j A", "j a 4 7 10 K", "10 k 3 6 9 Q", "9 q 2 5 8",
            "8 j a 4 7", "7 10 k 3 6", "6 9 q 2 5", "5 8 j a 4", "4 7 10 k 3",
        ];
        // The suit letter is stripped in both cases because the pack is all spades here; the case
        // of J, Q, K and A still tells which cards are face down.
        Assert.Equal(piles, rules.tableaus.Select(pile => Text(pile).Replace("s", "").Replace("S", "")));
        Assert.Equal("SJ S10 S9 S8 S7 S6 S5 S4 S3 S2", TestCards.Text(Enumerable.Reverse(rules.nowhere).Take(10)));

        // The running game is mixed, yet kings must lie where the unmixed deal above has them, for
        // example "10 k 3 6 9 Q" gives Pile(4)[1].
        Assert.All([Pile(1)[0], Pile(4)[1], Pile(7)[2], Pile(10)[3], Pile(3)[5], Rules.deck[^12]], card => Assert.True(card.IsKing));
    }

    [Fact]
    public void ADropThatFinishesARunScoresAndOneUndoTakesAllBack()
    {
        // KingToTwo[3..] cuts off "SK ", so pile 2 holds s9, queen to two and the ace. Dragging
        // from index 1 onto the king completes the run, and both cards left behind turn up.
        Arrange(Rules.deck, (Pile(1), "s5 SK"), (Pile(2), $"s9 {KingToTwo[3..]} SA"), (Pile(3), KingToTwo));
        Drag(Pile(2), 1, Pile(1));
        Assert.Equal(("S5", "S9", (600, 1)), (Text(Pile(1)), Text(Pile(2)), Counters));

        // Taking the run's points back from 50 would go below zero, so the expected 0 shows where
        // the score stops.
        Game.uiManager.scoreValue = 50;
        Press("Undo");
        Assert.Equal(("s5 SK", 13, (0, 5)), (Text(Pile(1)), Pile(2).Count, Counters));
    }

    [Fact]
    public void ATapTakesTheFirstPileEvenAnEmptyOneAndAGapStopsTheStock()
    {
        // Pile 2 is empty, so the stock must refuse the first tap. S7 then goes to that gap and
        // not to the S8 further on, and one move is counted for both taps.
        Arrange(Rules.deck, (Pile(1), "s2 S7"), (Pile(5), "S8"), (Pile(6), KingToTwo));
        Tap(Rules.deck);
        Tap(Pile(1));
        Assert.Equal(("S2", "S7", (499, 1)), (Text(Pile(1)), Text(Pile(2)), Counters));
        Press("Undo");
        Assert.Equal(("s2 S7", (497, 3)), (Text(Pile(1)), Counters));
    }

    [Fact]
    public void ADealCollectsEveryRunThatItFinishes()
    {
        // No pile is left empty, or the stock would refuse. The two aces fall on piles 1 and 2, so
        // 2 × 13 = 26 cards leave, and the score is 499 for the move plus 101 for each run.
        var piles = Rules.tableaus.Select(pile => (pile, pile.Number <= 2 ? KingToTwo : $"S{pile.Number}"));
        Arrange(Rules.deck, [.. piles, (Rules.deck, "sa sa")]);
        Tap(Rules.deck);
        Assert.Equal((26, (701, 1)), (Rules.emptyDeck.Count, Counters));
    }

    [Theory]
    [InlineData("S5 S4 S3 S2 SA", null)]
    [InlineData("S5 S4 S3 S2", "No more moves!")]
    public void PartOfARunThatServesAKingKeepsTheGameAlive(string run, string? reason)
    {
        // Jacks and nines find no open queen or ten. The run from S5 has no open six either, so
        // its ace, moved alone onto the S2 of pile 1, is the one move left; without that ace there
        // is none.
        var fillers = Rules.tableaus[2..].Select(pile => (pile, pile.Number < 7 ? "SJ" : "S9"));
        Arrange(Rules.emptyDeck, [(Pile(1), KingToTwo), (Pile(2), run), .. fillers]);
        Assert.Equal(reason, Rules.LossReason());
    }

    [Theory]
    [InlineData("S9 S9 S9", 10, "Tableau_2 Tableau_7")]
    [InlineData("S9 S9", 10, "Deck Tableau_1")]
    [InlineData("S9 S9", 9, "Tableau_2 Tableau_10")]
    public void TheStockIsDueBeforeARunCouldLeaveTooFewCardsForADeal(string second, int piles, string firstHint)
    {
        // Finishing the run takes 13 cards, and a deal needs ten. With three nines 12 + 3 + 8 = 23
        // leaves 10, so a nine may move first; with two, 22 leaves 9 and the stock comes first.
        // With nine piles the gap blocks the stock and must be filled before it.
        var others = Rules.tableaus[2..piles].Select(pile => (pile, pile.Number < 7 ? "SJ" : "S10"));
        Arrange(Rules.deck, [(Pile(1), KingToTwo), (Pile(2), second), .. others]);
        Game.hintManager.GenerateHint();
        var hint = Game.hintManager.hintList[0];
        Assert.Equal(firstHint, $"{hint.srcTableau.Name} {hint.dstTableau.Name}");
    }

    [Fact]
    public void ALossAndAWinAreEachCountedOnceAndKept()
    {
        // The ace completes the run and leaves S4 alone, too few cards for the stock that remains.
        Arrange(Rules.deck, (Pile(1), KingToTwo), (Pile(2), "S4 SA"));
        Tap(Pile(2));
        Assert.True(Driver.Shows("Not enough cards in tableaus!"));

        NewGame();
        Arrange(Rules.emptyDeck, (Pile(1), KingToTwo), (Pile(2), "SA"));
        Tap(Pile(2));
        Driver.Until(() => Driver.Shows("You win!"), within: 2);

        ShowScoresAfterRestartOfTheApp();
        var record = Game.settingsManager.playerData;
        Assert.Equal((3, 1, 1, 600, 1), (record.gamePlayed, record.gameWon, record.gameLost, record.highScore, record.lowestMovesTaken));
    }

    [Fact]
    public void TheCardUnderAHintsCopyCanBeTaken()
    {
        Arrange(Rules.deck, (Pile(1), "S7"), (Pile(2), "S8"), (Pile(3), KingToTwo));
        Game.hintManager.GenerateHint();
        Driver.Do(Game.hintManager.StartHintAnimation);
        Drag(Pile(1), 0, Pile(2));
        Assert.Equal(("S8 S7", false), (Text(Pile(2)), Table.Ghosts.IsShowing));
    }

    [Fact]
    public void RestartAsksBeforeAGameUnderWayIsGivenUp()
    {
        // Holds on to this game object, so that its end can be seen after the restart.
        var game = Game;
        Tap(Rules.deck);
        Press("Restart");
        Driver.TapAndSettle("No");
        Assert.True(game.IsAlive);

        Press("Restart");
        Driver.Tap("Yes");
        Driver.Until(() => !game.IsAlive, within: 5);
    }

    [Fact]
    public void TheDebugPanelShowsTheRecordOnlyWithItsSwitch()
    {
        const string Record = "GP: 1 ,GW: 0 ,GL: 0 ,HS: 0 ,LMT: 0 ,LTT: 00:00:00";
        Assert.Null(SceneManager.Find<DebugPanel>());
        Game.hintManager.DebugEnable = true;
        Driver.Do(Game.CreateGame);
        Assert.Equal(!OperatingSystem.IsWindows(), Driver.Shows(Record));
    }

    /// <summary>
    /// Piles count from 1, so Pile(3) is tableaus[2].
    /// </summary>
    static Pile Pile(int number) => Rules[number];
}
