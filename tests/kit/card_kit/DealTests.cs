/*
 * Checks the rules of dealing and judging cards without a scene: shuffling, mending dull hands,
 * estimating a hand and finding the best card of a trick. Cards are written as suit and rank, such
 * as "S2", and turned into PlainCard objects by the TestCards helpers.
 */
using VELTO_KIT;
using static Tavo.Tests.TestCards;

namespace Tavo.Tests.CardKit;

public sealed class PlainCard : Card;

public sealed class DealTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    [InlineData(52)]
    public void AShuffleMovesEveryCardAndLosesNone(int count)
    {
        List<int> cards = [.. Enumerable.Range(0, count)];
        Util.Shuffle(cards);

        // No value may stay at its own index, which two cards can only meet by swapping. A single
        // card never could, so there is no row for it.
        Assert.DoesNotContain(cards.Index(), entry => entry.Index == entry.Item);
        Assert.Equal(Enumerable.Range(0, count), cards.Order());
    }

    /// <summary>
    /// In the first row CA goes to the end of the neighbour's hand and S2 comes back for it; the
    /// last row stays as dealt.
    /// </summary>
    [Theory]
    [InlineData("CA DA HA SA|S2 S3 CK DK", "DA HA SA S2|S3 CK DK CA")]
    [InlineData("CK C2 C3|DK S5 S6", "CK C3 S5|DK S6 C2")]
    [InlineData("S2 S3 C4|SK DQ S9", "S3 C4 SK|DQ S9 S2")]
    [InlineData("SK CK C2|DK D2 D3", "CK C2 D2|DK D3 SK")]
    [InlineData("CK C2|DK D2", "CK C2|DK D2")]
    public void ADullHandTradesWithItsNeighbour(string dealt, string mended)
    {
        List<List<ICard>> hands = [.. dealt.Split('|').Select(Of<PlainCard>)];
        FairDeal.Mend(hands);
        Assert.Equal(mended, string.Join('|', hands.Select(hand => Text(hand))));
    }

    [Theory]
    [InlineData(false, "C3 C4 SK")]
    [InlineData(true, "C4 SK DK")]
    public void AHandCountedOnceTradesAgainForWhatItHasJustGot(bool countsOnce, string mended)
    {
        // Without countsOnce there is one trade, C2 for SK. With it a second follows, C3 for DK.
        List<List<ICard>> hands = [Of<PlainCard>("C2 C3 C4"), Of<PlainCard>("SK DK SQ")];
        FairDeal.Mend(hands, countsOnce);
        Assert.Equal(mended, Text(hands[0]));
    }

    [Theory]
    [InlineData("SA SK SQ", 5)]
    [InlineData("HA C10 D2", 1)]
    [InlineData("S2 S3 S4 S5 C2 C3 C4 D2 D3 D4 H2 H3 H4", 1)]
    [InlineData("SA S5 S3 C2 C3 C4 C5 D2 D3 D4 H2 H3 H4", 2)]
    [InlineData("SK C2 C3 C4 C5 D2 D3 D4 D5 H2 H3 H4 H5", -3)]
    [InlineData("SA C2 C3 C4 C5 D2 D3 D4 D5 H2 H3 H4 H5", 1)]
    [InlineData("S2 CA CK C4 DK D2 D3 D4 D5 HK H3 H4 HQ", 3)]
    public void TheStrengthOfAHand(string hand, int leastTricks) =>
        Assert.Equal(leastTricks, Enumerable.Range(0, 9).Min(seed => HandStrength.Of(Of<PlainCard>(hand), new Random(seed))));

    /// <summary>
    /// The first card belongs to seat 2 and the seats run on from there: in the first row DK is the
    /// second card, hence seat 3.
    /// </summary>
    [Theory]
    [InlineData("D5 DK HA D9", CardType.NONE, 3)]
    [InlineData("D5 S2 DA S3", CardType.SPADE, 1)]
    [InlineData("S5 HA S4 S2", CardType.SPADE, 2)]
    public void TheBestCardOfATrick(string cards, CardType trump, int winner) =>
        Assert.Equal(winner, Trick<PlainCard>(cards, leader: 2).Best(trump).Seat);
}
