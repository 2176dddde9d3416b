/*
 * Plays thirteen-card rummy on the real table, by taps and drags through the test driver. Deal
 * stacks the person's hand, the cut card and the seat that moves first; OfferInPersonsTurn then
 * waits for the person's turn and puts a chosen card on the open pile. After the moves the tests
 * compare the groups on the rack, the piles, the buttons and the chips, which are kept in
 * Preferences and so outlast a table.
 */
using IndianRummy;
using VELTO_KIT;
using static Tavo.Tests.Rummies.IndianRummyRulesTests;

namespace Tavo.Tests.Rummies;

public class IndianRummyTableTests : RummyTableTest
{
    const int SampleGames = 6;

    public IndianRummyTableTests() => Driver.OpenGame("thirteen_card_rummy");

    static IndianRummyGameManager Game => IndianRummyGameManager.instance!;

    static string Groups => string.Join(" / ", Game.Person.allCards.Select(Text));

    static int Chips => Preferences.GetInt(IndianRummyProfileMenu.ChipsKey);

    [Fact]
    public void Every_game_ends_with_each_card_in_one_place_and_the_chips_counted()
    {
        for (var seed = 0; seed < SampleGames; seed++)
        {
            // The purse is set before the table opens, because the game takes its stake from it.
            // Even seeds start with no chips and odd ones with 50.
            Preferences.SetInt(IndianRummyProfileMenu.ChipsKey, seed % 2 * 50);
            Reopen(seed);
            PlayToTheEnd(() =>
            {
                List<IndianRummyCard> all =
                [
                    .. Game.Deck.hideCardDeck, .. Game.Deck.openCardDeck, .. Game.Deck.tempHideCardDeck,
                    .. Game.players.SelectMany(seat => seat.playerCards),
                ];
                // Both packs and the jokers must be there, with no card object in two places.
                Assert.Equal((106, 106), (all.Count, all.Distinct().Count()));
            });

            var isWon = Game.Person.HasWon;
            Assert.Contains(Game.players, seat => seat.HasWon);
            Assert.True(Driver.Shows(isWon ? "You Win" : "You Lost"));
            // An empty purse is filled to 100 before the stake of 10 is taken, so a loss leaves 90
            // or 40. The winner gets 10 for each player at the table.
            Assert.Equal((seed % 2 == 0 ? 100 : 50) - 10 + (isWon ? 10 * Game.players.Count : 0), Chips);
        }
    }

    [Fact]
    public void The_person_wins_by_a_draw_a_grouping_and_Show()
    {
        Deal("3S 4S 5S 6S 7D 8D 9D 2C 3C 4C 9H 10H QC", cut: "AD");
        OfferInPersonsTurn("JH");
        Driver.Tap(FaceOf("JH"));
        Driver.Wait(.4f);
        Assert.Equal("3S 4S 5S 6S / 7D 8D 9D / 2C 3C 4C QC / 9H 10H JH", Groups);

        Tap("2C 3C 4C");
        // Three cards are selected here, and a discard needs a single one.
        Assert.False(Game.menu.DiscardButton.Interactable);
        Driver.Tap("Group");
        Driver.Wait(.3f);
        // The new group goes to the front, and QC, left behind, becomes a group of its own.
        // Discarding it leaves thirteen cards in sequences.
        Assert.Equal("2C 3C 4C / 3S 4S 5S 6S / 7D 8D 9D / 9H 10H JH / QC", Groups);

        Tap("QC");
        Driver.Tap("Show");
        AssertWon();
    }

    /// <summary>
    /// Show depends on the grouping after the discard. The order within a group does not matter, so
    /// 3H 4H KH 2H wins without KH. From 3H to 7H either end can go, while a middle card would
    /// break the run.
    /// </summary>
    [Theory]
    [InlineData("3S 4S 5S 6S 7D 8D 9D 10C JC QC 3H 4H KH", "2H", "3S 4S 5S 6S / 7D 8D 9D / 10C JC QC / 2H 3H 4H / KH", "KH")]
    [InlineData("3S 4S 5S 6S 7D 8D 9D 10C JC QC 3H 4H KH", "2H", "3S 4S 5S 6S / 7D 8D 9D / 10C JC QC / 3H 4H KH 2H", "KH")]
    [InlineData("3S 4S 5S 7D 8D 9D 10C JC QC 3H 4H 5H 7H", "6H", "3S 4S 5S / 7D 8D 9D / 10C JC QC / 3H 4H 5H 6H 7H", "3H 7H")]
    public void Show_lights_exactly_for_the_cards_whose_discard_wins(string hand, string drawn, string groups, string winning)
    {
        Deal(hand, cut: "AD");
        OfferInPersonsTurn(drawn);
        Driver.Tap(FaceOf(drawn));
        Driver.Wait(.4f);
        var cards = Game.Person.playerCards;
        // The groups are set directly, so the test does not depend on how the drawn card was
        // placed.
        Game.Person.CardPositionUpdate([.. groups.Split(" / ").Select(group =>
            group.Split(' ').Select(word => cards.First(card => Text([card]) == word)).ToList())]);
        Driver.Wait(.3f);

        Assert.Equal(winning, Text(Game.Person.playerCards.FindAll(card =>
        {
            Driver.Tap(card.Face);
            var isLit = Game.menu.ShowButton.Interactable;
            // The second tap takes the selection back, so that the next card is tested alone.
            Driver.Tap(card.Face);
            return isLit;
        })));
    }

    /// <summary>
    /// The cut KD makes KC wild and worth nothing, so only 9H and 10H count at first, 19 points. KC
    /// dragged beside them completes the group and brings the hand to zero, whether or not it is
    /// the person's turn.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_hand_that_reaches_zero_by_a_drag_has_won_without_another_move(int seatToMove)
    {
        Deal("3S 4S 5S 6S 7D 8D 9D 2C 3C 4C 9H 10H KC", cut: "KD", seatToMove);
        Assert.Equal(19, Game.Person.Score);
        Driver.Until(() => Game.players[seatToMove].isTurn);

        Carry(FaceOf("KC"), FaceOf("10H").DesignPosition);
        Assert.Equal("3S 4S 5S 6S / 7D 8D 9D / 2C 3C 4C / 9H 10H KC", Groups);

        // The win must hold although the person goes on to break two groups and taps the closed
        // pile.
        Carry(FaceOf("3S"), FaceOf("9H").DesignPosition);
        Driver.Tap(Game.Deck.Closed.DesignPosition);
        AssertWon();
    }

    [Fact]
    public void A_card_dropped_on_the_open_pile_is_discarded_only_after_the_draw()
    {
        Deal("3S 5S 9S JS 7D 9D KD 2C 6C 10C 4H 8H QH", cut: "AD");
        Driver.Until(() => Game.Person.isTurn);
        Carry(FaceOf("7D"), Game.Deck.Open.DesignPosition);
        // Before the draw the dropped card returns to the hand, which keeps its thirteen cards.
        Assert.Equal(13, Game.Person.playerCards.Count);

        Driver.Tap(Game.Deck.Closed.DesignPosition);
        // The second tap must not draw again: the hand has 14 cards, not 15.
        Driver.Tap(Game.Deck.Closed.DesignPosition);
        Driver.Wait(.4f);
        Assert.Equal(14, Game.Person.playerCards.Count);

        Carry(FaceOf("3S"), Game.Deck.Open.DesignPosition);
        Assert.Equal(("3S", 13), (Text(Game.Deck.openCardDeck[^1..]), Game.Person.playerCards.Count));
        Driver.Until(() => Game.players[1].isTurn, within: 1);
    }

    /// <summary>
    /// Dropped on the rack, the card goes in beside 3S; dropped 280 above it, the card still leaves
    /// the pile but joins the last group.
    /// </summary>
    [Theory]
    [InlineData(0, "3S 4S 5S 9S JS / 7D 9D KD / 2C 6C 10C / 4H 8H QH")]
    [InlineData(280, "3S 5S 9S JS / 7D 9D KD / 2C 6C 10C / 4H 8H QH 4S")]
    public void A_piles_card_is_carried_to_a_place_on_the_rack_or_else_joins_the_last_group(float above, string groups)
    {
        Deal("3S 5S 9S JS 7D 9D KD 2C 6C 10C 4H 8H QH", cut: "AD");
        OfferInPersonsTurn("4S");

        // The row grows to both sides as it makes room.
        Carry(FaceOf("4S"), FaceOf("3S").DesignPosition + new Vector2(-20, above));

        Assert.Equal((groups, 14), (Groups, Game.Person.playerCards.Count));
        Assert.DoesNotContain(Game.Deck.openCardDeck, Game.Person.playerCards.Contains);
    }

    /// <summary>
    /// The top of the open pile is searched too, so a card can be found before and after it is
    /// drawn. With two packs the same word may fit two cards, and the hand's own comes first.
    /// </summary>
    static CardVisual FaceOf(string card) =>
        Game.Person.playerCards.Concat(Game.Deck.openCardDeck.TakeLast(1)).First(held => Text([held]) == card).Face;

    void Deal(string hand, string cut, int firstSeat = 0)
    {
        Preferences.SetInt(IndianRummyProfileMenu.ChipsKey, 100);
        Reopen(seed: 3);
        var pile = Game.Deck.hideCardDeck;
        PutOnTop(pile, hand, card => Text([card]));
        // The cut card is the one at index 0, the bottom of the closed pile. The swap comes after
        // the stacking and must be done before the deal.
        Game.Deck.Swap(0, pile.FindIndex(card => Text([card]) == cut));
        Driver.Until(() => Game.IsGameStart);
        // Set once the game has started, to decide whose turn comes first.
        Game.currentPlayer = firstSeat;
    }

    /// <summary>
    /// The card is moved and not created, so the piles stay complete. A copy must still be in the
    /// closed pile, or First throws.
    /// </summary>
    void OfferInPersonsTurn(string word)
    {
        Driver.Until(() => Game.Person.isTurn);
        var card = Game.Deck.hideCardDeck.First(card => Text([card]) == word);
        Game.Deck.RemoveHideCard(card);
        Game.Deck.PutOnOpenPile(card);
        Game.Deck.ShowPiles();
        card.ShowCard(true);
    }

    void Tap(string cards) => Array.ForEach(cards.Split(' '), card => Driver.Tap(FaceOf(card)));

    void AssertWon()
    {
        Driver.Until(() => Driver.Shows("You Win"), within: 8);
        Assert.True(Game.Person.HasWon);
        // Deal sets 100 chips and the stake takes 10, hence the 90 before the winnings.
        Assert.Equal(90 + 10 * Game.players.Count, Chips);
    }
}
