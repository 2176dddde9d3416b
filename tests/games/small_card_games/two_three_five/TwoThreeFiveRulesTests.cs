/*
 * Checks the rules and the bot of the three-seat trick game on written-out cards, without a table.
 * The helpers at the end turn text into hands and tricks. In a trick, the position of a card is
 * the seat that played it.
 */
using ThreeTwoFive;
using VELTO_KIT;

namespace Tavo.Tests.TwoThreeFive;

public sealed class TwoThreeFiveRulesTests
{
    /// <summary>
    /// With clubs led, CA wins from seat 1. In HK DA S8 no club trump was played, so the led HK
    /// beats the higher DA.
    /// </summary>
    [Theory]
    [InlineData("C9 CA C8", CardType.HEART, 1)]
    [InlineData("D10 S7 HA", CardType.SPADE, 1)]
    [InlineData("HK DA S8", CardType.CLUB, 0)]
    [InlineData("H8 H9 SA", CardType.HEART, 1)]
    public void TheHighestTrumpOrLedCardWins(string trick, CardType trump, int winner) =>
        Assert.Equal(winner, TrickOf(trick).Best(trump).Seat);

    /// <summary>
    /// Two equal pairs, C8 C9 and D8 D9, go to clubs.
    /// </summary>
    [Theory]
    [InlineData("C8 C9 H10 HJ HQ", CardType.HEART)]
    [InlineData("CA D8 D9 SK SA", CardType.SPADE)]
    [InlineData("C8 C9 D8 D9 H7", CardType.CLUB)]
    public void ABotChoosesItsWeightiestSuit(string cards, CardType trump) =>
        Assert.Equal(trump, ThreeTwoFiveBot.ChooseTrump(Cards(cards)));

    /// <summary>
    /// The seats owe 5, 3 and 2 tricks. With 7, 1 and 2 taken, seat 0 has two too many and seat 1
    /// two too few, so seat 0 pulls twice from seat 1, written 0:11.
    /// </summary>
    [Theory]
    [InlineData(7, 1, 2, "0:11")]
    [InlineData(3, 6, 1, "1:002")]
    [InlineData(6, 1, 3, "0:1 2:1")]
    [InlineData(5, 3, 2, "")]
    public void ExtraTricksBecomePulls(int person, int right, int left, string pulls)
    {
        var plan = Exchange.GetExchangeDatas([new(1, 5, person), new(1, 3, right), new(1, 2, left)]);
        Assert.Equal(pulls, string.Join(' ', plan.Select(entry => $"{entry.pullerIndex}:{string.Concat(entry.pullIndexces)}")));
    }

    // Spades are trump.
    [Theory]
    [InlineData("CA SA", "S7 S8 S9 S10 SJ SQ SK", "", "SA")]
    [InlineData("C8 DK SK", "S7 S8 S9 S10 SJ SQ SA DA", "", "DK")]
    [InlineData("C8 DA SK", "SA", "", "SK")]
    [InlineData("S8 SK", "", "", "S8")]
    [InlineData("CA HA S8", "", "", "HA")]
    [InlineData("C9 DK H9 S7", "", "", "C9")]
    [InlineData("CQ DK", "CA CK", "", "CQ")]
    [InlineData("C8 CA", "", "C9", "CA")]
    [InlineData("C8 CK", "", "C9", "C8")]
    [InlineData("C8 CA", "", "C9 DA", "C8")]
    [InlineData("C10 CK", "", "C9 S8", "C10")]
    [InlineData("C8 C10 CA", "", "C9 DQ", "C10")]
    [InlineData("C8 C10 CK", "", "C9 DQ", "CK")]
    [InlineData("D8 S9 S10", "", "C9 SK", "S9")]
    [InlineData("S7 S10 SA", "", "C9 S8", "S10")]
    [InlineData("D9 H8 HA", "", "C9", "H8")]
    public void ABotPlays(string hand, string gone, string trick, string choice)
    {
        // Each word of gone becomes a trick of one card. An empty string still splits into one
        // empty word, so the list then holds one trick without cards.
        List<RoundData> earlier = [.. gone.Split(' ').Select(TrickOf)];
        Assert.Equal(choice, TestCards.Text(new ThreeTwoFiveBot(Cards(hand), CardType.SPADE, earlier).ChooseCard(TrickOf(trick))));
    }

    /// <summary>
    /// C8 and D8 are equally low, and the later one, at index 1, is given.
    /// </summary>
    [Fact]
    public void ABotGivesBackTheLastOfItsLowestSideCards() =>
        Assert.Equal(1, ThreeTwoFiveBot.GetLowestNonTrumpCard(Cards("C8 D8 HA S7"), CardType.SPADE, new Random(1)));

    /// <summary>
    /// At 20, 20 and 15 the tie goes to seat 1, the later of the two.
    /// </summary>
    [Theory]
    [InlineData(20, 20, 15, 1)]
    [InlineData(21, 20, 19, 0)]
    public void OfEqualTotalsTheLastSeatWins(int person, int right, int left, int winner) =>
        Assert.Equal(winner, ThreeTwoFiveRules.MatchWinner([person, right, left]));

    static List<ICard> Cards(string cards) => TestCards.Of<ThreeTwoFiveCard>(cards);

    static RoundData TrickOf(string cards) => TestCards.Trick<ThreeTwoFiveCard>(cards);
}
