/*
 * Checks the call break rules and the bot's choices without opening a table. Cards are written as
 * text such as "S2 H9", parsed into hands and tricks, passed to the static rule methods, and
 * turned back into text for comparison. The tests share nothing but the small parsing helper at
 * the end, so they can run in any order.
 */
using CallBreak;
using VELTO_KIT;
using static Tavo.Tests.TestCards;

namespace Tavo.Tests.CallBreak;

public sealed class CallBreakRulesTests
{
    /// <summary>
    /// Extra tricks are written as digits behind the point, not added as tenths: bid 1 with 11
    /// tricks has ten extras and gives 1.10, with 12 tricks 1.11. A bid of 8 that is made counts
    /// 13, a missed bid its own negative.
    /// </summary>
    [Theory]
    [InlineData(4, 6, 4.2)]
    [InlineData(5, 4, -5)]
    [InlineData(8, 8, 13)]
    [InlineData(8, 9, 13.1)]
    [InlineData(8, 7, -8)]
    [InlineData(1, 11, 1.1)]
    [InlineData(1, 12, 1.11)]
    public void AGameAdds(int bid, int tricks, decimal points)
    {
        var (score, extra) = CallBreakRules.Score(bid, tricks);
        Assert.Equal(points, CallBreakRules.Points(score, extra));
    }

    /// <summary>
    /// Rows are trick, hand, legal cards. The led suit must be followed with a higher card if there
    /// is one, but once a spade has cut the trick (H5 S2) any heart will do. A hand without the
    /// suit must overtrump if it can: on HK S9 just SA is legal, while S2 D4 leaves a free choice.
    /// </summary>
    [Theory]
    [InlineData("", "S2 H9 D4", "S2 H9 D4")]
    [InlineData("H5 H10", "SA HK HJ H2", "HK HJ")]
    [InlineData("HA", "SA HK H2", "HK H2")]
    [InlineData("H5 S2", "SA HK H2", "HK H2")]
    [InlineData("HK", "SA S2 D4", "SA S2")]
    [InlineData("HK S9", "SA S2 D4", "SA")]
    [InlineData("HK S9", "S2 D4", "S2 D4")]
    [InlineData("S9 S3", "SA S2 D4", "SA S2")]
    [InlineData("S9", "HA D4", "HA D4")]
    public void LegalCards(string trick, string hand, string legal) =>
        Assert.Equal(legal, Text(CallBreakRules.LegalCards(Cards(hand), Trick<CallBreakCard>(trick))));

    /// <summary>
    /// The first column is a finished trick the bot may remember: with HA gone, HK is led. On H5
    /// from a hand of HK H9 H2 the bot spares the king, since HA is still out.
    /// </summary>
    [Theory]
    [InlineData("", "", "SA DA HA", "SA")]
    [InlineData("", "", "S2 DA HA", "HA")]
    [InlineData("", "", "HK D9 D3 C5", "D3")]
    [InlineData("HA H2 H3 H4", "", "HK D9 D3", "HK")]
    [InlineData("", "H5 H6 H7", "HA H9 H2", "H9")]
    [InlineData("", "H5", "HA H9 H2", "HA")]
    [InlineData("", "H5", "HK H9 H2", "H9")]
    [InlineData("", "H5 S2", "HA H9 H2", "H2")]
    [InlineData("", "HK", "SA S3 D2", "S3")]
    [InlineData("", "HK S9", "SA SJ S3", "SJ")]
    [InlineData("", "HK S9", "S8 D7 D4 C2", "D4")]
    [InlineData("", "HK S9", "S8 S3", "S3")]
    public void TheBotPlays(string before, string trick, string hand, string expected) =>
        Assert.Equal(expected, Text(CallBreakUtility.ChooseCard(Cards(hand), [Trick<CallBreakCard>(before)], Trick<CallBreakCard>(trick))));

    [Fact]
    public void TheLowestTotalGetsTheStrongestHand()
    {
        List<List<ICard>> hands = [Cards("S3"), Cards("S5"), Cards("S2"), Cards("S4")];
        // The first card's value stands in for strength. Seat 2 at -4 gets S5, the tie at 3 gives
        // S4 to seat 1 before seat 3 with S3, and the leader gets S2.
        var dealt = CallBreakRules.CatchUp(hands, [12.1m, 3, -4, 3], hand => hand[0].Value);
        Assert.Equal("S2 S4 S5 S3", Text(dealt.Select(hand => hand[0])));
    }

    [Theory]
    [InlineData("SK C2 C3 D2 D3 H2 H3", 1, 1)]
    [InlineData("SA SK SQ S2 S3 S4 S5 HA", 7, 8)]
    public void ABidLiesBetweenOneAndEight(string hand, int least, int most)
    {
        // The call has a random part, so nine fixed seeds are tried and the smallest and largest
        // results compared.
        var bids = Enumerable.Range(0, 9).Select(seed => TrumpPlay.CalculateCall(Cards(hand), CallBreakRules.LowestBid, new Random(seed)));
        Assert.Equal((least, most), (bids.Min(), bids.Max()));
    }

    static List<ICard> Cards(string cards) => Of<CallBreakCard>(cards);
}
