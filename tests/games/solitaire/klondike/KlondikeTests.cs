/*
 * Checks Klondike: the deal, the score, undo, hurried input, hints and the automatic finish. Most
 * tests lay out a few cards with Arrange and compare piles and counters after real gestures. Tap
 * and Drag wait for rest, whereas Driver.Perform returns earlier and is used where the next input
 * has to meet a card in flight. Cards that play no part lie face down, in the stock or, if the
 * stock matters, in column 7 under an open card.
 */
using ClassicSolitaire;
using VELTO_KIT.Patience;

namespace Tavo.Tests.Solitaires;

public sealed class KlondikeTests() : PatienceTest<CSGameManager>("klondike")
{
    static KlondikeRules Rules => Game.rules;

    static Pile Stock => Rules.deck;

    /// <summary>
    /// The rules call the waste emptyDeck, hence the name EmptyDeck in the hints.
    /// </summary>
    static Pile Waste => Rules.emptyDeck;

    [Fact]
    public void WithoutSwappingTheHiddenCardsAreAlwaysTheSame()
    {
        var rules = new KlondikeRules();
        rules.deck.AddRange(new KlondikeDeal().Pack(new(7)).Select(ClassicSolitaireCard.Of));
        foreach (var column in rules.DealingOrder)
            rules.deck.PassTop(column);

        string[] hidden = ["", "HA", "DK D7", "CQ C6 DA", "DJ D5 SK S9", "C10 C4 HQ H8 S5", "D9 D3 SJ S7 H4 H2"];
        // Leaving out the open card at the end of each column leaves 0 to 6 hidden cards, 21 in
        // all.
        Assert.Equal(hidden, rules.lowerSlots.Select(column => TestCards.Text(column.SkipLast(1))));
        // The 28 cards of the columns are dealt off the top, so index 23 is the top of the 24 left
        // in the stock.
        Assert.Equal(new(CARDS.JACK, CARD_TYPE.DIAMOND), new KlondikeDeal { debugMode = true }.Pack(new(7))[23]);
    }

    [Fact]
    public void WithSwappingAnyCardMayLieAnywhereAndMostGamesCanBeWon()
    {
        var (deal, chance) = (new KlondikeDeal { randomSwapping = true }, new Random(7));
        var packs = Enumerable.Range(0, 300).Select(_ => deal.Pack(chance)).ToList();
        Assert.All(packs, pack => Assert.Equal(52, pack.Distinct().Count()));
        // Among 300 packs some card must come up at least 6 times at a place, as 52 times 5 is
        // only 260. More than 30 would show a card that is bound to its place.
        Assert.InRange(Enumerable.Range(0, 52).Max(place => packs.CountBy(pack => pack[place]).Max(card => card.Value)), 6, 30);
        // The range is 55 to 78 percent of the packs; the fixed seed makes the result repeatable.
        Assert.InRange(packs.Count(Rehearsal.IsWon), 165, 235);
    }

    [Fact]
    public void OnlyTheWayFromWasteToColumnAndTheCardsAtHomeScore()
    {
        Arrange(Stock, (Home(3), "HA"), (Waste, "D9 H2"), (Column(1), "S3"), (Column(2), "S10"), (Column(4), "CK"), (Column(5), "CJ"));
        // Drops steps recorded before the layout was arranged, so that Undo reaches only moves
        // made here.
        Game.undoManager.undoStack.Clear();
        Tap(Waste);
        // Each card at home counts 10, the arranged HA included, which makes 20. D9 then earns 5
        // on its way from waste to column. Undo takes those 5 back and one point more: 25 becomes
        // 19.
        Assert.Equal(("HA H2", (20, 0)), (Text(Home(3)), Counters));
        Tap(Waste);
        Assert.Equal(("S10 D9", (25, 0)), (Text(Column(2)), Counters));
        Press("Undo");
        Assert.Equal(("D9", (19, 1)), (Text(Waste), Counters));
        Drag(Waste, 0, Column(2));
        Assert.Equal(("S10 D9", (24, 2)), (Text(Column(2)), Counters));

        // H2 leaves home and its 10 points go with it, 24 to 14. Sending it home and back again
        // changes nothing but the moves.
        Tap(Home(3));
        Assert.Equal(("S3 H2", (14, 3)), (Text(Column(1)), Counters));
        Tap(Column(1));
        Drag(Home(3), 1, Column(1));
        Assert.Equal(("S3 H2", (14, 5)), (Text(Column(1)), Counters));
        // The king goes to the empty column 3 and back. Moves between columns earn nothing.
        Tap(Column(4));
        Drag(Column(3), 0, Column(4));
        Assert.Equal(("CK", (14, 7)), (Text(Column(4)), Counters));
    }

    [Fact]
    public void OneUndoTakesBackAllThatFollowedFromAMoveForOnePoint()
    {
        Arrange(Stock, (Column(1), "c5 da H8 S7"), (Column(2), "C9"), (Waste, "D6"));
        Game.undoManager.undoStack.Clear();
        // An eight may not go to an empty column, so neither counter moves.
        Drag(Column(1), 2, Column(3));
        Assert.Equal((0, 0), Counters);
        // Taking H8 and S7 away turns DA, which goes home by itself for 10 points, and then C5 is
        // turned. All this counts as one move.
        Drag(Column(1), 2, Column(2));
        Assert.Equal(("C5", "DA", (10, 1)), (Text(Column(1)), Text(Home(1)), Counters));
        Drag(Waste, 0, Column(2));
        Assert.Equal(("C9 H8 S7 D6", (15, 2)), (Text(Column(2)), Counters));
        Press("Undo");
        Assert.Equal((9, 3), Counters);
        // One press takes back the run, both turned cards and the ace. The moves rise by four,
        // from 3 to 7, while the score stops at 0.
        Press("Undo");
        Assert.Equal(("c5 da H8 S7", (0, 7)), (Text(Column(1)), Counters));

        // The full 5 points show that no debt was kept below zero.
        Drag(Waste, 0, Column(1));
        Assert.Equal((5, 8), Counters);
    }

    [Fact]
    public void AnUndoWhileTheScoreIsUsedUpIsNoGain()
    {
        Arrange(Stock, (Home(3), "HA H2"), (Column(1), "S3"), (Column(7), "SK"));
        // Two cards at home make 20, less 12 is 8. Without H2 the sum is -2, reported as 0. The
        // end at 7 is 8 less a single point although Undo was pressed twice, so the press at zero
        // cost nothing.
        Game.uiManager.scoreValue = -12;
        Tap(Home(3));
        Tap(Stock);
        Press("Undo");
        Assert.Equal(0, Counters.Score);
        Press("Undo");
        Assert.Equal(("HA H2", 7), (Text(Home(3)), Counters.Score));
    }

    [Fact]
    public void AStockThatIsStillFlyingBackGivesItsTopCard()
    {
        Arrange(Column(7), (Waste, "D9 H5 C3"));
        // Does not wait for rest, so the second tap meets the cards on their way back. The waste
        // returns in reverse order, which puts D9 on top of the stock.
        Driver.Perform(Table.TapOn(Stock));
        Tap(Stock);
        Assert.Equal(("c3 h5", "D9", 2), (Text(Stock), Text(Waste), Counters.Moves));
    }

    [Fact]
    public void ClicksFasterThanTheStockDrawsAllCount()
    {
        Arrange(Column(7), (Column(7), "SK"), (Stock, "s2 s3 s4 s5 s6 s7 s8"));
        for (var click = 0; click < 5; click++)
        {
            // The clicks come 0.05 seconds apart and must be kept until their turn comes, not
            // dropped.
            Driver.Perform(Table.TapOn(Stock));
            Driver.Wait(.05f);
        }
        AwaitRest();
        Assert.Equal((5, 5), (Waste.Count, Counters.Moves));
    }

    [Fact]
    public void HurriedClicksAllDrawAlsoWhenTheMouseSlips()
    {
        Arrange(Column(7), (Column(7), "SK"), (Stock, "s2 s3 s4 s5 s6"));
        var place = Table.TapOn(Stock).From;
        // Four of the five presses draw: a slip of 14 or 20 still passes for a click, 60 does not.
        foreach (var slip in (float[])[0, 20, 0, 14, 60])
        {
            Driver.Press(place);
            Driver.Move(place + new Vector2(0, slip));
            Driver.Release(place + new Vector2(0, slip));
            Driver.Wait(.1f);
        }
        Assert.Equal(4, Waste.Count);
    }

    [Fact]
    public void ACardThatIsLetGoUnderTheExitQuestionGoesBack()
    {
        Arrange(Stock, (Column(1), "H8"), (Column(2), "C9"));
        var drag = Table.DragOf(Column(1), 0, Column(2));
        Driver.Press(drag.From);
        Driver.Move(drag.To);
        // The exit question opens while H8 is held over C9. The move would be allowed, yet letting
        // go must not make it.
        Driver.Key(Key.Escape);
        Driver.Wait(.5f);
        Driver.Release(drag.To);
        AwaitRest();
        Assert.Equal(("H8", "C9"), (Text(Column(1)), Text(Column(2))));
    }

    [Fact]
    public void ClicksOnTheStockThatStillWaitAreDroppedUnderTheExitQuestion()
    {
        Arrange(Column(7), (Column(7), "SK"), (Stock, "s2 s3 s4 s5 s6 s7 s8"));
        for (var click = 0; click < 5; click++)
            Driver.Perform(Table.TapOn(Stock));
        // Some clicks may have drawn already, so the count at this moment is what must not change.
        // The second Escape closes the question again.
        var drawn = Waste.Count;
        Driver.Key(Key.Escape);
        Driver.Wait(2);
        Driver.Key(Key.Escape);
        AwaitRest();
        Assert.Equal(drawn, Waste.Count);
    }

    [Fact]
    public void ADragBegunWhileACardFliesTakesHoldWhenItHasLanded()
    {
        Arrange(Stock, (Column(1), "S9"), (Column(2), "H8"), (Column(3), "C7"));
        var drag = Table.DragOf(Column(3), 0, Column(1));
        Driver.Perform(Table.TapOn(Column(2)));
        // H8 is flying to S9 and input is locked. C7 fits only after H8 has landed, so the drag
        // must wait and then still be carried out.
        Assert.False(Game.inputManager.isPlayable);
        Driver.Perform(Gesture.Route([drag.From, drag.To], seconds: .5f));
        AwaitRest();
        Assert.Equal("S9 H8 C7", Text(Column(1)));
    }

    [Theory]
    [InlineData("c2 H8", "C9", "DA", false)]
    [InlineData("S9 H8", "C9", "DA", true)]
    [InlineData("H8", "C9", "DA", true)]
    [InlineData("HK", "C9", "DA", true)]
    [InlineData("D8 C7", "H8", "DA D2 D3 D4 D5 D6 D7", false)]
    [InlineData("D8 C7", "H9", "DA D2 D3 D4 D5 D6 D7", true)]
    [InlineData("D8 C7", "H8 S7", "DA D2 D3 D4 D5 D6 D7", true)]
    [InlineData("c2 S6", "C8", "DA D2 D3 D4 D5 D6 D7", false)]
    [InlineData("c2 S6", "C9", "DA D2 D3 D4 D5 D6 D7", true)]
    public void AHintEndsTheGameOnlyWhenNoSeriesOfMovesGetsItFurther(string first, string second, string home, bool isLost)
    {
        // In S9 H8 with C9, the eight can merely change columns, so the game is lost; with c2
        // below it, the move turns a card. In c2 S6 with C8, the way is longer: D7 comes back from
        // home onto C8, takes S6, and c2 is turned.
        Arrange(Column(7), (Column(1), first), (Column(2), second), (Home(1), home), (Column(7), "S2"));
        Game.hintManager.GenerateHint();
        var before = Game.uiManager.GetCurrentPlayTime();
        Press("Hint");
        Game.hintManager.StartHintAnimation();

        Assert.Equal((isLost, !isLost), (Driver.Shows("No more moves!"), Table.Ghosts.IsShowing));
        Assert.Equal(isLost ? [-1] : [], RankedResults);
        // A hint adds ten seconds to the time. The second request adds ten more while the game
        // goes on, but nothing once it is lost.
        Assert.Equal(isLost ? 1 : 2, (int)(Game.uiManager.GetCurrentPlayTime() - before) / 10);
    }

    [Fact]
    public void TheStockComesBeforeMovesThatOnlyShiftRuns()
    {
        Arrange(Column(7), (Column(7), "S2"), (Column(1), "H8"), (Column(2), "C9"), (Column(3), "DQ"), (Stock, "sj"));
        // H8 could go to C9, but that turns no card and frees no column of use, so drawing is
        // suggested first.
        Assert.Equal(["Deck EmptyDeck", "Lower1 Lower2"], Suggested());
    }

    [Fact]
    public void AWayBackFromHomeIsSuggestedStepByStepUntilThePlayerLeavesIt()
    {
        // D3 must come back from home onto C4 so that C2, the second card of the stock, finds a
        // place on it.
        Arrange(Column(7), (Column(7), "S2"), (Home(1), "DA D2 D3"), (Column(1), "C4"), (Column(2), "H9"), (Stock, "s6 c2 sj"));
        string[] start = ["Upper1 Lower1"], turn = ["Deck EmptyDeck"];
        Assert.Equal(start, Suggested());
        Drag(Home(1), 2, Column(1));
        Assert.Equal(turn, Suggested());
        // Sending D3 home again undoes the first step, so the way starts anew.
        Tap(Column(1));
        Assert.Equal(start, Suggested());

        Drag(Home(1), 2, Column(1));
        Tap(Stock);
        Assert.Equal(turn, Suggested());
        Tap(Stock);
        Assert.Equal(["EmptyDeck Lower1"], Suggested());
        // With C2 back in the stock the player has left the way, and D3 may be sent home again.
        Press("Undo");
        Assert.Contains("Lower1 Upper1", Suggested());
    }

    [Fact]
    public void AutoCompleteIsOfferedOnlyWhileItCanFinishAndWinsOnce()
    {
        string[] suits = ["SHSH", "HSHS", "CDCD", "DCDC"], ranks = ["K", "Q", "J", "10", "9", "8", "7", "6", "5", "4", "3", "2", "A"];
        var runs = suits.Select(suit => string.Join(' ', ranks.Select((rank, index) => suit[index % 2] + rank))).ToList();
        // The four runs hold all 52 cards. The last six characters cut C2 and DA off the fourth,
        // and these two form the stock with DA on top.
        Arrange(Stock, (Column(1), runs[0]), (Column(2), runs[1]), (Column(3), runs[2]), (Column(4), runs[3][..^6]), (Stock, "c2 da"));
        Tap(Stock);
        Tap(Stock);
        // DA has gone home by itself. C2 on the waste still prevents the offer; it appears when C2
        // is played and goes when Undo brings it back.
        Assert.Equal(("C2", false), (Text(Waste), Driver.CanTap("Auto-complete")));
        Tap(Waste);
        Assert.True(Driver.CanTap("Auto-complete"));
        Press("Undo");
        Assert.False(Driver.CanTap("Auto-complete"));
        Tap(Waste);
        Press("Auto-complete");

        Driver.Until(() => Driver.Shows("You win!"), within: 2);
        Assert.Equal([1], RankedResults);
        Assert.Equal(["game_start", "game_end"], Counted("classic_solitaire").Select(row => row.counter));
        // Taken before the restart, after which Game finds a new game with its own clock.
        var time = Game.uiManager.GetCurrentPlayTime();
        ShowScoresAfterRestartOfTheApp();
        var record = Game.settingsManager.playerData;
        // The new game counts as the second one played. The high score is 52 cards at 10 points,
        // less one for the undo: 519.
        Assert.Equal((2, 1, 519, time), (record.gamePlayed, record.gameWon, record.highScore, record.leastTimeTaken));
        // A longer time must not replace the best one.
        Game.settingsManager.EnterBestTime(time + 1);
        Assert.Equal(time, Game.settingsManager._bestTime);
    }

    static IEnumerable<string> Suggested()
    {
        // The hints are worked out afresh, so that they fit the piles as they lie now.
        Game.hintManager.GenerateHint();
        return Game.hintManager.hintList.Select(hint => $"{hint.src.Name} {hint.dst.Name}");
    }

    /// <summary>
    /// Homes and columns are numbered from 1 in the tests, the lists from 0.
    /// </summary>
    static Pile Home(int number) => Rules.upperSlots[number - 1];

    static Pile Column(int number) => Rules.lowerSlots[number - 1];
}
