/*
 * Checks the rules of thirteen-card rummy without a table: judging groups, labelling and scoring a
 * hand, the bot's choices, and the piles. Cards are written as words, with "Jk" for a printed
 * joker, and groups are separated by commas or slashes. Of makes new cards from the words, and
 * Text writes cards back for comparison, without showing whether they are wild.
 */
using IndianRummy;
using static IndianRummy.IndianRummyComboUI;
using static IndianRummy.IndianRummyComboUI.ComboType;
using static IndianRummy.RummyCardGroupType;
using Cards = System.Collections.Generic.List<IndianRummy.IndianRummyCard>;

namespace Tavo.Tests.Rummies;

public class IndianRummyRulesTests
{
    /// <summary>
    /// Each group is judged twice, and the two results can differ. A joker past the end, as in 5S
    /// 6S Jk, gives SecondLife but a record of NOT_CORRENT, while one in a gap, as in 5S 7S Jk,
    /// makes the record an impure sequence. A wild 6S in its own place keeps FirstLife, though the
    /// record is impure. One joker cannot fill the two gaps of 5S 8S, and a set needs different
    /// suits.
    /// </summary>
    [Theory]
    [InlineData("5S 6S 7S, AS 2S 3S, QS KS AS, JS QS KS AS", FirstLife, PURE_SEQUNCE)]
    [InlineData("5S 6Sw 7S", FirstLife, IMPURE_SEQUNCE)]
    [InlineData("5S 6S Jk, 5S 6S 7S Jk, 5S 6S 9Hw", SecondLife, NOT_CORRENT)]
    [InlineData("5S 7S Jk, 5S 8S Jk Jk, QS AS Jk", SecondLife, IMPURE_SEQUNCE)]
    [InlineData("7S Jk Jk", SecondLife, SET)]
    [InlineData("ASw ASw KS", SecondLife, PURE_SEQUNCE)]
    [InlineData("7S 7D 7C, 7S 7D 7C 7H, 7S 7D Jk, AS AD KDw", Set, SET)]
    [InlineData("KS AS 2S, 5S 8S Jk, 7S 7S 7D, 7S 7D 7C 7H Jk, 5S 6S 6S 7S, 7S 7D 9C 9H, 5S 6S", NotCorrect, NOT_CORRENT)]
    public void A_group_is_judged(string groups, ComboType combo, RummyCardGroupType record) => Assert.All(groups.Split(", "), group =>
    {
        Assert.Equal(combo, IndianRummyHand.GetCardGroupCombo(Of(group)));
        Assert.Equal(record, new IndianRummyCardGroup(Of(group)).GroupType);
    });

    /// <summary>
    /// Groups count against the hand until both lives are there. In the second case the second life
    /// is missing, so only the spades are free: 27 for the nines, 30 for the queens and 32 for the
    /// rest make 89. Aces and court cards count 10, jokers nothing. In the last case both lives
    /// exist, so only the 37 points of the wrong group remain.
    /// </summary>
    [Theory]
    [InlineData("3S 4S 5S / 7H 8H Jk / 9D 9C 9H / QS QD QC QH", "FirstLife SecondLife Set Set", 0)]
    [InlineData("3S 4S 5S / 9D 9C 9H / QS QD QC / AS KD 2C QH", "FirstLife SecondLifeNeeded SecondLifeNeeded NotCorrect", 89)]
    [InlineData("7H 8H Jk / 9D 9C 9H / AS KD 2C QH", "FirstLifeNeeded FirstLifeNeeded NotCorrect", 74)]
    [InlineData("3S 4S 5S / 7H 8H 9H / 2D Jk 4D / 5C 6C 7C 8C", "FirstLife SecondLife PureSequence ImpureSequence", 0)]
    [InlineData("3S 4S 5S / 9D 9C 9H / 2H Jk 4H / QC KD JS 7H", "FirstLife Set SecondLife NotCorrect", 37)]
    public void A_hand_is_labelled_and_scored(string groups, string labels, int score)
    {
        var hand = new IndianRummyHand();
        hand.Arrange([.. groups.Split(" / ").Select(Of)]);

        Assert.Equal((labels, score), (string.Join(' ', hand.comboTypes), hand.Score));
    }

    /// <summary>
    /// These are the groups of the fourth case above, where comboTypes has the last two names the
    /// other way round. Labels is what tells the pure sequence from the one with a joker.
    /// </summary>
    [Fact]
    public void The_plates_call_a_later_sequence_pure_only_if_it_is()
    {
        var hand = new IndianRummyHand();
        hand.Arrange([Of("3S 4S 5S"), Of("7H 8H 9H"), Of("2D Jk 4D"), Of("5C 6C 7C 8C")]);

        Assert.Equal([FirstLife, SecondLife, ImpureSequence, PureSequence], hand.Labels);
    }

    /// <summary>
    /// The last group holds what is left over, and is empty when all cards are placed. Two sevens
    /// of spades do not make a set with 7D, and a pair takes only one of two jokers.
    /// </summary>
    [Theory]
    [InlineData("3S 4S 5S 9D 9C 9H 2H 4H QC KD Jk JS 7H", "3S 4S 5S / 9D 9C 9H / 2H Jk 4H / QC KD JS 7H")]
    [InlineData("3S 4S 5S 9D KC 5H 6H 7H", "3S 4S 5S / 9D KC 5H 6H 7H")]
    [InlineData("8S 9S Jk", "8S 9S Jk / ")]
    [InlineData("4S 5S 6Sw 7S KH", "4S 5S 7S / 6S KH")]
    [InlineData("7S 7S 7D 9H", "7S 7S 7D 9H")]
    [InlineData("Jk Jk 2H 2D", "2H 2D Jk / Jk")]
    public void A_bot_splits_its_hand(string hand, string groups) =>
        Assert.Equal(groups, string.Join(" / ", IndianRummyUtility.AiCardsCheck(Of(hand)).Select(Text)));

    /// <summary>
    /// 10D lengthens 8D 9D and a joker fits anywhere, so both are taken. A second 9D completes
    /// nothing, and 6H has no partner.
    /// </summary>
    [Theory]
    [InlineData("3S 4S 5S 8D 9D 2C KH", "Jk", true)]
    [InlineData("3S 4S 5S 8D 9D 2C KH", "10D", true)]
    [InlineData("3S 4S 5S 8D 9D 2C KH", "9D", false)]
    [InlineData("3S 4S 5S 8D 9D 2C KH", "6H", false)]
    public void A_bot_takes_the_open_card_only_if_it_helps(string hand, string open, bool takesIt)
    {
        var (bot, piles, top) = (new IndianRummyHand { playerCards = Of(hand) }, new IndianRummyPiles(), Of(open)[0]);
        // The hand is grouped first, as DrawFrom is to judge the open card against these groups.
        bot.Arrange(IndianRummyUtility.AiCardsCheck(bot.playerCards));
        piles.PutOnOpenPile(top);

        Assert.Equal(takesIt, bot.DrawFrom(piles) == top);
    }

    /// <summary>
    /// Cards in groups and jokers are kept, so 2H goes although it is the lowest of its hand. If
    /// all cards are in one run, its highest end goes.
    /// </summary>
    [Theory]
    [InlineData("3S 4S 5S AD 9C KH Jk", "KH")]
    [InlineData("3S 4S 5S 8D 9D 10D 2H", "2H")]
    [InlineData("3S 4S 5S 6S", "6S")]
    public void A_bot_gives_up_its_highest_useless_card(string hand, string discard) =>
        Assert.Equal(discard, Text([new IndianRummyHand { playerCards = Of(hand) }.ChooseDiscard(new Random(1))]));

    [Theory]
    [InlineData("7H", 7)]
    [InlineData("Jk", 1)]
    public void The_cut_joker_makes_its_value_wild(string cut, int value)
    {
        var piles = new IndianRummyPiles();
        // Two packs and two jokers make 106 cards. A suit is worth 94, 44 for 2 to 9 and 50 for
        // the other five, and eight suits make 752.
        Assert.Equal((106, 752), (piles.hideCardDeck.Count, piles.allCards.Sum(card => card.point)));

        // The cut card is a new one and not taken from the pile, so all eight cards of its value
        // are still there. With the two printed jokers that makes ten. A printed joker as the cut
        // makes the aces wild.
        piles.fixedJokerCard = Of(cut)[0];
        piles.MakeAllJokerCard();

        var jokers = piles.hideCardDeck.FindAll(card => card.jokerCard);
        Assert.Equal(10, jokers.Count);
        Assert.All(jokers, card => Assert.True(card.point == 0 && (card.cardValue == value || card.cardValue == 0)));
    }

    [Fact]
    public void Old_discards_refill_the_closed_pile_above_its_bottom_card()
    {
        var piles = new IndianRummyPiles();
        var bottom = piles.hideCardDeck[0];
        for (var draws = 0; draws < 97; draws++)
            piles.PutOnOpenPile(piles.GetHideDeckCard()!);

        // Without a refill 9 of the 106 cards would be left after 97 draws, so 91 have come back.
        // The three piles still add up to 106.
        Assert.Equal((100, 5, 1), (piles.hideCardDeck.Count, piles.openCardDeck.Count, piles.tempHideCardDeck.Count));
        // The refill goes above index 0, so the bottom card stays the same object in the same
        // place.
        Assert.Same(bottom, piles.hideCardDeck[0]);
        Assert.All(piles.hideCardDeck, card => Assert.Equal(IndianRummyCard.CardHolder.HideDeck, card.cardHolder));
    }

    internal static string Text(IEnumerable<IndianRummyCard> cards) =>
        string.Join(' ', cards.Select(card => RummyTableTest.Write(card.cardTypeIndex, card.cardValue)));

    /// <summary>A "w" after a card makes it wild.</summary>
    static Cards Of(string cards) => [.. cards.Split(' ').Select(word =>
    {
        var (suit, value) = RummyTableTest.Read(word.TrimEnd('w')).Single();
        var card = new IndianRummyCard(suit, value);
        if (word.EndsWith('w'))
            card.MakeWild();
        return card;
    })];
}
