/*
 * Plays gin rummy on the real table through the test driver, with taps, drags and waiting. A test
 * reopens the table with a seed, usually stacks the closed pile before the deal, waits until the
 * game accepts input, and then compares scores, hands and piles. The state lives in the current
 * RummyGameManager, which is replaced when the person goes on to another hand, so Game looks it up
 * anew on each use.
 */
using Rummy;
using VELTO_KIT;
using static Tavo.Tests.Rummies.GinRulesTests;

namespace Tavo.Tests.Rummies;

public class GinTableTests : RummyTableTest
{
    const int SampleHands = 10;
    /// <summary>
    /// All ten cards are matched: a spade run of four and two runs of three.
    /// </summary>
    const string Gin = "AS 2S 3S 4S 5D 6D 7D 9C 10C JC";
    /// <summary>
    /// No two cards share a value, and those of one suit are at least two apart, so nothing is
    /// matched.
    /// </summary>
    const string Loose = "KS 9S 7S QD 10D 8D 6C 4C JH 2H";

    public GinTableTests() => Driver.OpenGame("gin_rummy");

    static RummyGameManager Game => RummyGameManager.instance!;

    static RummyControls Controls => Game.ui.Controls;

    static (int Person, int Bot) Totals => (Game.Person.Score, Game.Bot.Score);

    /// <summary>
    /// The totals are read before play and compared with the gains worked out from both hands'
    /// final points, so a hand scored twice or not at all would show.
    /// </summary>
    [Fact]
    public void Every_hand_ends_with_each_card_in_one_place_and_is_scored_once()
    {
        for (var seed = 0; seed < SampleHands; seed++)
        {
            Reopen(seed);
            Driver.Frames();
            var before = Totals;
            PlayToTheEnd(AssertNoCardIsLost);

            var (person, bot) = RummyUtility.Gains(Game.Person.totalPoint, Game.Bot.totalPoint);
            Assert.Equal((before.Person + person, before.Bot + bot), Totals);
        }
    }

    /// <summary>
    /// The loser's 66 points go to the winner in both hands. The first 66 leaves the match open and
    /// offers "Next hand"; the second makes 132, which ends it, and the new match starts at 0 to 0.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_match_is_carried_across_its_hands_and_the_next_starts_at_nothing(bool personWins)
    {
        // 66 points, none of which can be laid off on the other hand.
        const string Poor = "KS 9S 7S QD 10D 2D 6C 4C 6H 2H";
        Reopen(seed: 1);
        for (var hand = 0; hand < 2; hand++)
        {
            Stack(personWins ? Gin : Poor, personWins ? Poor : Gin, open: "KH", next: "8H");
            Driver.Until(() => Controls.ginButton.Interactable || Controls.passButton.Interactable);
            Driver.Wait(1);
            Assert.Equal(personWins ? (66 * hand, 0) : (0, 66 * hand), Totals);
            // With the winning cards at the bot, the person only passes and the bot then ends the
            // hand on its own turn.
            Driver.Tap(personWins ? "Gin" : "Pass");
            GoOn(hand == 0 ? "Next hand" : "Play again", hand == 0 ? null : personWins ? "You win!" : "Good try!");
        }

        Driver.Wait(.5f);
        Assert.Equal((0, 0), Totals);
    }

    [Fact]
    public void Nothing_answers_during_the_deal_or_after_the_bots_call()
    {
        Reopen(seed: 1);
        Stack("KS KD KC QS QD QC 7H 8H 9H 8D", Gin, open: "2H", next: "5H");
        // Taps and drags during the deal must change nothing: afterwards the person has ten cards
        // and the round is still 0.
        TouchEverythingUntil(() => Game.distibutionDone);
        Driver.Until(() => Game.gamePlayActive);
        Assert.Equal((10, 0), (Game.Person.cardsList.Count, Game.gameRound));

        Driver.Tap("Pass");
        Driver.Tap("Sort");
        Assert.False(Controls.knockButton.Interactable);
        Driver.Until(() => Game.Caller != null);
        Assert.True(Game.ui.rummyOppCall.Active);
        TouchEverythingUntil(() => Game.ui.IsResultShown);

        // The eight of diamonds is laid off, which leaves the person no points either.
        Assert.Equal((Game.Bot, (0, 0), 1), (Game.Caller, Totals, Game.gameRound));
    }

    /// <summary>
    /// A time-out first draws and then discards for the person. After 10.5 seconds it has done
    /// neither, after 11.4 only the draw, after 12.5 both. The person then makes the next move, and
    /// the two further seconds show whether a leftover step still runs.
    /// </summary>
    [Theory]
    [InlineData(10.5f, 0)]
    [InlineData(11.4f, 1)]
    [InlineData(12.5f, 2)]
    public void The_persons_own_move_cancels_what_a_time_out_has_left(float seconds, int stepsTaken)
    {
        BeginSecondTurn();
        // Sorted, so that only the cards held are compared and not their order.
        var hand = Text(RummyUtility.SortCard(Game.Person.cardsList));
        Driver.Wait(seconds);
        if (stepsTaken == 0)
            Driver.Tap(Game.Deck.Closed.DesignPosition);
        if (stepsTaken == 1)
            Game.CardInput(Game.Person.cardsList[0]);
        Driver.Wait(2);

        AssertNoCardIsLost();
        Assert.Equal(stepsTaken == 0 ? (11, 1) : (10, 2), (Game.Person.cardsList.Count, Game.gameRound));
        // Only the full time-out gives back the same ten cards. In the other cases the person has
        // eleven, or has given up the first card and kept the drawn one.
        Assert.Equal(stepsTaken == 2, hand == Text(RummyUtility.SortCard(Game.Person.cardsList)));
    }

    [Fact]
    public void Cards_land_where_they_are_dragged_and_a_knock_throws_the_highest()
    {
        Reopen(seed: 1);
        Stack("2S 3S 5S 5D 9D KD 9C KC 9H 3H", "7S JS AD 7D JD 2C 4C 6C 8H QH", open: "4S", next: "AH");
        Driver.Until(() => Game.gamePlayActive);
        // The first turn offers the open card only, so this tap on the closed pile draws nothing.
        Driver.Tap(Game.Deck.Closed.DesignPosition);
        Assert.False(Game.Person.cardMoveActive);

        Carry(Game.Deck.openCardsDeck[0].Face, (FaceOf("3S").DesignPosition + FaceOf("5S").DesignPosition) / 2);
        Assert.Equal("2S 3S 4S 5S", Text(Game.Person.AllmatchCardList));
        Assert.False(Controls.passButton.Interactable);

        Carry(FaceOf("9H"), FaceOf("9C").DesignPosition);
        Carry(FaceOf("9D"), FaceOf("KD").DesignPosition);
        // The nines now lie side by side and form a meld, which moves ahead of the unmatched
        // cards.
        Assert.Equal("2S 3S 4S 5S 9D 9C 9H 5D KD KC 3H", Text(Game.Person.cardsList));

        Driver.Tap("Knock");
        Driver.Wait(.4f);
        // The unmatched cards are 5D, KD, KC and 3H, 28 points. Knocking throws KD, which leaves
        // 18.
        Assert.True(Driver.Shows("18"));
        Driver.Until(() => Game.ui.IsResultShown);
        Assert.Equal(("KD", 18), (Text(Game.Deck.openCardsDeck), Game.Person.totalPoint));
    }

    [Fact]
    public void A_shaky_click_on_a_pile_splits_no_meld()
    {
        Reopen(seed: 1);
        Stack("2S 3S 4S 5D 6D 7D 9C 10C JC 3H", "7S JS AD 9D JD 2C 4C 6C 8H QH", open: "KH", next: "AH");
        Driver.Until(() => Game.gamePlayActive);
        // The drag is short, so it counts as a click: KH joins at the end instead of landing among
        // the melds.
        Carry(Game.Deck.openCardsDeck[0].Face, Game.Deck.Open.DesignPosition + new Vector2(-110, -20));

        Assert.Equal("2S 3S 4S 5D 6D 7D 9C 10C JC 3H KH", Text(Game.Person.cardsList));
    }

    static CardVisual FaceOf(string card) => Game.Person.cardsList.First(held => Text([held]) == card).Face;

    /// <summary>
    /// The words are the person's ten cards, the bot's ten, the open card and the next one to draw.
    /// The deal must not have begun, so call this right after Reopen or GoOn.
    /// </summary>
    static void Stack(string person, string bot, string open, string next) =>
        PutOnTop(Game.Deck.hideCardsDeck, $"{person} {bot} {open} {next}", card => Text([card]));

    static void AssertNoCardIsLost()
    {
        List<RummyCard> all =
        [
            .. Game.Deck.hideCardsDeck, .. Game.Deck.openCardsDeck, .. Game.Deck.usedCards,
            .. Game.Person.cardsList, .. Game.Bot.cardsList,
        ];
        // The count alone would miss a card that lies in two places while another is lost; the
        // distinct count catches that.
        Assert.Equal((52, 52), (all.Count, all.Distinct().Count()));
    }

    void BeginSecondTurn()
    {
        Reopen(seed: 1);
        Stack(Loose, "AS 3S 5S JS 2D 4D 8C 10C KC 6H", open: "QH", next: "9H");
        Driver.Until(() => Game.gamePlayActive);
        Driver.Tap("Pass");
        Driver.Until(() => Game.IsPersonToAct);
    }

    void GoOn(string button, string? shownBefore)
    {
        // The old table is kept for comparison, because the next Stack must not reach the finished
        // one.
        var table = Game;
        Driver.Until(() => Game.ui.IsResultShown);
        Driver.Wait(.5f);
        Assert.True(shownBefore == null || Driver.Shows(shownBefore));
        Driver.Tap(button);
        Driver.Until(() => RummyGameManager.instance is { } next && next != table);
    }

    void TouchEverythingUntil(Func<bool> done)
    {
        Node[] targets = [Game.Deck.Open, Game.Deck.Closed, Game.ui.Rack, Controls.knockButton, Controls.sortButton, Controls.passButton];
        for (var touch = 0; !done(); touch++)
        {
            Assert.True(touch < 1000);
            var place = targets[touch % targets.Length].DesignPosition;
            // Every fifth touch is a drag to the open pile. As there are six targets, each of them
            // is both tapped and dragged within thirty touches.
            Driver.Perform(touch % 5 == 0 ? Gesture.Drag(place, Game.Deck.Open.DesignPosition) : Gesture.Tap(place));
            AssertNoCardIsLost();
        }
    }
}
