/*
 * Checks call bridge scoring, legal cards, the bot's play and the winner of a match directly on
 * the rule methods. Cards and tricks are parsed from text and the answers compared as text. The
 * past of a deal is given as one earlier trick, which is enough to show whether spades have been
 * played and which high cards are gone.
 */
using VELTO_KIT;
using ZoroVozazo;
using static Tavo.Tests.TestCards;

namespace Tavo.Tests.CallBridge;

public sealed class CallBridgeRulesTests
{
    /// <summary>
    /// A club trick cut with S5. Passed as the earlier trick, it makes leading a spade legal;
    /// without it a spade may be led when the hand holds nothing else.
    /// </summary>
    const string Broken = "C2 C3 C4 S5";

    /// <summary>
    /// One trick above the bid is allowed, two are not: bid 4 gives 4 for 4 or 5 tricks and -4 for
    /// 6. Bid 8 scores 13 but fails the same way at 10. A bid of 0 scores the tricks taken.
    /// </summary>
    [Theory]
    [InlineData(0, 6, 6)]
    [InlineData(4, 3, -4)]
    [InlineData(4, 4, 4)]
    [InlineData(4, 5, 4)]
    [InlineData(4, 6, -4)]
    [InlineData(8, 9, 13)]
    [InlineData(8, 10, -8)]
    public void AGameScores(int bid, int tricks, int score) => Assert.Equal(score, ZoroVozazoRules.Score(bid, tricks));

    /// <summary>
    /// A hand without the led suit must play a spade, but after H5 S3 the trick is already cut and
    /// SA S2 D4 are all legal.
    /// </summary>
    [Theory]
    [InlineData("", "", "SA H9", "H9")]
    [InlineData("", "", "SA S2", "SA S2")]
    [InlineData(Broken, "", "SA H9", "SA H9")]
    [InlineData("", "H5", "SA HK H2", "HK H2")]
    [InlineData("", "H5", "SA S2 D4", "SA S2")]
    [InlineData("", "H5 S3", "SA S2 D4", "SA S2 D4")]
    public void LegalCards(string before, string trick, string hand, string legal) =>
        Assert.Equal(legal, Text(ZoroVozazoRules.LegalCards(Cards(hand), [Trick(before)], Trick(trick))));

    [Theory]
    [InlineData("", "", "SA HK H9 H5 H2 D3", 0, "H5")]
    [InlineData("", "", "SA HK H9 D3", 0, "H9")]
    [InlineData(Broken, "", "SA HK H9", 0, "SA")]
    [InlineData("HA H3 H4 H6", "", "HK H9 H5 H2", 3, "HK")]
    [InlineData("HA H3 H4 H6", "", "HK H9 H5 H2", 4, "H5")]
    [InlineData("", "H5 H6 H7", "HA H9 H2", 3, "H9")]
    [InlineData("", "H5 H6 H7", "HA H9 H2", 4, "H2")]
    [InlineData("", "H5", "HA H9 H2", 0, "HA")]
    [InlineData("", "H5", "HK H9 H2", 0, "H2")]
    [InlineData("", "H5", "S9 S3 D4", 3, "S3")]
    [InlineData("", "H5", "S9 S3 D4", 4, "D4")]
    [InlineData("", "H5 S4", "S9 S3 D4", 0, "S9")]
    public void ABotThatBidThreePlays(string before, string trick, string hand, int won, string expected)
    {
        // The bid is 3, so at 3 tricks won the bot still plays to win, as one extra does no harm,
        // and at 4 it gives way: on H5 H6 H7 it plays H9 first and H2 later.
        var card = ZoroVozazoUtility.ChooseCard(Cards(hand), [Trick(before)], Trick(trick), ZoroVozazoRules.WantsTricks(3, won));
        Assert.Equal(expected, Text(card));
    }

    [Fact]
    public void TheHighestTotalWinsAndThePersonWinsATie()
    {
        // Seat 0 is the person. One point behind loses, an equal top total wins.
        Assert.False(ZoroVozazoRules.PersonWins([13, 14, 14, 9]));
        Assert.True(ZoroVozazoRules.PersonWins([14, 14, 9, 13]));
    }

    static List<ICard> Cards(string cards) => Of<ZoroVozazoCard>(cards);

    static RoundData Trick(string cards) => Trick<ZoroVozazoCard>(cards);
}
