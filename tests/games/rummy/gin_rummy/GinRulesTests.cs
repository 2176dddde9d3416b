/*
 * Checks the gin rummy rules without a table: finding melds, laying off, sorting, and the bot's
 * draw and discard. Hands are written as words such as "5S KD", turned into cards by Of and into a
 * matched hand by Hand, and the results are turned back into words by Text or Groups, so expected
 * values are plain strings. The order of the words matters, because melds are looked for among
 * neighbouring cards.
 */
using Rummy;
using Cards = System.Collections.Generic.List<Rummy.RummyCard>;

namespace Tavo.Tests.Rummies;

public class GinRulesTests
{
    /// <summary>
    /// A run may rise or fall, but does not pass from king to ace. A run of four comes back as two
    /// overlapping threes, while a set that needs a card of a run is left out: with 3S 4S 5S 5H 5D
    /// the fives count only once 5C gives them three of their own.
    /// </summary>
    [Theory]
    [InlineData("3S 4S 5S 5H 5D", "3S 4S 5S")]
    [InlineData("3S 4S 5S 5H 5D 5C", "3S 4S 5S 5H 5D 5C")]
    [InlineData("KS AS 2S 9H", "")]
    [InlineData("9H 3S 2S AS", "3S 2S AS")]
    [InlineData("4D 5D 6D 7D", "4D 5D 6D 5D 6D 7D")]
    [InlineData("4D 5D KS 6D", "")]
    public void Melds_are_found_where_their_cards_lie_side_by_side(string hand, string found) =>
        Assert.Equal(found, Text(RummyUtility.CheckCardMatch(Of(hand))));

    /// <summary>
    /// The points are what the person still holds after laying off. In the first case 4S and 8S go
    /// to the ends of 5S 6S 7S, but 9S stays and costs 9, since an end takes one card.
    /// </summary>
    [Theory]
    [InlineData("5S 6S 7S KD", "4S 8S 9S", "4S 8S", 9)]
    [InlineData("7S 6S 5S KD", "8S 4S 4H", "8S 4S", 4)]
    [InlineData("2H 3H 4H 5H 9S 9D 9C JC QC KC", "AH 9H 10C 8D", "AH 9H 10C", 8)]
    [InlineData("2H 5S KD", "3H KS", "", 13)]
    [InlineData("7S 8S 9S 9D 10D JD 2C", "6S 10S QD AH", "6S 10S QD", 1)]
    [InlineData("7S 7H 7D 2C", "8S 8D 7C", "7C", 16)]
    public void Unmatched_cards_are_laid_off_on_the_ends_of_melds(string bots, string persons, string laidOff, int points)
    {
        // The ends of the melds must be noted for both hands before CheckEndMatchcard compares
        // them.
        var (bot, person) = (Hand(bots, isBot: true), Hand(persons));
        RummyUtility.AddMatchEndCards(bot);
        RummyUtility.AddMatchEndCards(person);

        Assert.Equal(laidOff, Text(RummyUtility.CheckEndMatchcard(bot, person).Select(layOff => layOff.Card)));
        Assert.Equal(points, person.GetTotalPoint());
    }

    /// <summary>
    /// In the first case 7S goes to the run, which leaves 7D and 7H unmatched. An expected text
    /// that ends in " / " means that no card is left over.
    /// </summary>
    [Theory]
    [InlineData("7H 5S 7D KC 7S 2D KH 6S KS 3C", "5S 6S 7S / KS KC KH / 2D 7D 3C 7H")]
    [InlineData("2S 3S 4S 5S 9S 9D 9C 9H KH JH QH", "2S 3S 4S 5S / 9S 9D 9C 9H / JH QH KH / ")]
    [InlineData("7S 8S 9S 4D 4C 4H JS KD 4S 10S 6S", "6S 7S 8S 9S 10S JS / 4D 4C 4H 4S / KD")]
    public void Sort_gathers_runs_before_sets_and_lengthens_them(string cards, string sorted)
    {
        var hand = Hand(cards);
        hand.GatherMelds();
        Assert.Equal(sorted, Groups(hand));
    }

    /// <summary>
    /// In the first two cases 6S would fit the run as well as the sixes, and it stays where it was.
    /// In the last, 9S meets 10S and JS once the threes between them are a meld.
    /// </summary>
    [Theory]
    [InlineData("3S 4S 5S KD 6S 6D 6H", "KD", "3S 4S 5S / 6S 6D 6H / ")]
    [InlineData("3S 4S 5S 6S KD 6D 6H", "KD", "3S 4S 5S 6S / 6D 6H")]
    [InlineData("3S 4S 5S 6S 7S KD", "5S", "3S 4S 6S 7S KD")]
    [InlineData("9S 3D 3H 3C 10S JS KD", "KD", "3D 3H 3C / 9S 10S JS / ")]
    public void The_persons_meld_stays_one_until_a_card_leaves_it(string cards, string discard, string left)
    {
        var hand = Hand(cards);
        hand.GiveUp(hand.cardsList.Find(card => Text([card]) == discard)!);
        Assert.Equal(left, Groups(hand));
    }

    [Fact]
    public void A_card_that_is_put_down_where_it_lay_may_leave_its_meld_for_a_better_one()
    {
        var hand = Hand("3S 4S 5S 6S KD 6D 6H");
        hand.GiveUp(hand.cardsList[4]);
        // After KD has gone, index 3 is 6S, so the card moves to its own place. That alone
        // regroups the hand, and 6S completes the sixes while the run keeps three cards.
        hand.Move(hand.cardsList[3], 3);
        Assert.Equal("3S 4S 5S / 6S 6D 6H / ", Groups(hand));
    }

    [Theory]
    [InlineData("5S 9D KC", "6S", true)]
    [InlineData("5S 9D KC", "9H", true)]
    [InlineData("5S 9D KC", "7S", false)]
    public void The_bot_takes_an_open_card_that_has_a_partner(string hand, string open, bool takesIt)
    {
        var (piles, top) = (new RummyPiles(), Of(open)[0]);
        piles.AddOpenCardDeck(top);

        Assert.Equal(takesIt, Hand(hand, isBot: true).DrawFrom(piles) == top);
    }

    [Fact]
    public void With_eleven_matched_cards_the_bot_gives_up_the_end_of_a_long_meld()
    {
        // The melds have 3, 5 and 3 cards, so only the run of five can lose one and leave ten
        // matched.
        var bot = Hand("9S 9D 9C 2H 3H 4H 5H 6H JC QC KC", isBot: true);
        bot.GiveUp(bot.ChooseDiscard(new Random(1)));

        Assert.True(bot.HasGin);
        Assert.Equal("9S 9D 9C 3H 4H 5H 6H JC QC KC", Text(bot.AllmatchCardList));
    }

    [Fact]
    public void The_bot_counts_no_meld_that_borrows_a_card_from_another()
    {
        var bot = Hand("3S 4S 5S", isBot: true);
        bot.cardsList.AddRange(Of("6S 6H 6D 7D 8D"));
        // The slice is 6S 6H 6D. The diamonds 6D 7D 8D would need 6D a second time, so 7D and 8D
        // stay uncounted.
        bot.AddMatchCard(bot.cardsList[3..6]);
        bot.CheckMatch();

        Assert.Equal("3S 4S 5S 6S 6H 6D", Text(bot.AllmatchCardList));
    }

    internal static string Text(IEnumerable<RummyCard> cards) =>
        string.Join(' ', cards.Select(card => RummyTableTest.Write(card.cardTypeIndex, card.cardValue)));

    /// <summary>The melds and then the unmatched cards.</summary>
    static string Groups(RummyHand hand) => string.Join(" / ", hand.Melds.Append(hand.playableCardList).Select(Text));

    static Cards Of(string cards) => [.. RummyTableTest.Read(cards).Select(card => new RummyCard(card.Suit, card.Value))];

    /// <summary>
    /// Setting cardsList finds no melds by itself, hence the CheckMatch before the hand is
    /// returned.
    /// </summary>
    static RummyHand Hand(string cards, bool isBot = false)
    {
        var hand = new RummyHand(isBot) { cardsList = Of(cards) };
        hand.CheckMatch();
        return hand;
    }
}
