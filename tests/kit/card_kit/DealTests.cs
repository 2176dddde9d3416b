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

        Assert.DoesNotContain(cards.Index(), entry => entry.Index == entry.Item);
        Assert.Equal(Enumerable.Range(0, count), cards.Order());
    }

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
    [InlineData("D5 DK HA D9", CardType.NONE, 3)]
    [InlineData("D5 S2 DA S3", CardType.SPADE, 1)]
    [InlineData("S5 HA S4 S2", CardType.SPADE, 2)]
    public void TheBestCardOfATrick(string cards, CardType trump, int winner) =>
        Assert.Equal(winner, Trick<PlainCard>(cards, leader: 2).Best(trump).Seat);
}
