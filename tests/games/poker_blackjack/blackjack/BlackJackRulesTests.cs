/*
 * Checks the blackjack rules without a table: how a hand counts, when the dealer draws or stops,
 * and how the shoe deals on when the pack runs out.
 */
using NineCardGame;
using TAVO_BlackJack;

namespace Tavo.Tests.BlackJack;

public sealed class BlackJackRulesTests
{
    [Theory]
    [InlineData("S5 H6", "11")]
    [InlineData("SA H6", "17/7")]
    [InlineData("SA HK", "21")]
    [InlineData("SA HA", "12")]
    [InlineData("SA HA CK", "12")]
    [InlineData("SA H9 C5", "15")]
    public void WhatAHandCounts(string cards, string shown) => Assert.Equal(shown, $"{HandValue.Of(TestCards.Of<NineCard>(cards))}");

    /// <summary>
    /// The same six cards, worth 17, win against 19 when the client's hand is not split, but draw
    /// on against 19 when it is; there, six cards worth 18 win.
    /// </summary>
    [Theory]
    [InlineData("SK H7", 17, false, DealerVerdict.Draws)]
    [InlineData("SK H8", 18, false, DealerVerdict.Push)]
    [InlineData("SK H9", 20, false, DealerVerdict.Draws)]
    [InlineData("SK H3", 12, false, DealerVerdict.Wins)]
    [InlineData("SK HA", 21, false, DealerVerdict.Natural)]
    [InlineData("SK H5 C6", 21, false, DealerVerdict.Push)]
    [InlineData("S2 H2 C3 D3 S3 H4", 19, false, DealerVerdict.Wins)]
    [InlineData("S2 H2 C3 D3 S3 H4", 17, false, DealerVerdict.Push)]
    [InlineData("S2 H2 C3 D3 S3 H4", 19, true, DealerVerdict.Draws)]
    [InlineData("S2 H2 C3 D3 S4 H4", 19, true, DealerVerdict.Wins)]
    public void TheDealersPlay(string cards, int client, bool isSplit, DealerVerdict verdict) =>
        Assert.Equal(verdict, HouseRules.JudgeDealer(TestCards.Of<NineCard>(cards), client, isSplit));

    [Fact]
    public void AHandThatOutlastsThePackGetsNoCardTwice()
    {
        // After 37 draws 15 cards are left, so the 40 that follow need 25 from the cleared ones.
        // They must all differ, which fails if a card of the current hand goes back into play.
        var pack = NineCardDeck.NewPack();
        var shoe = new Shoe(pack, cards => cards.Reverse());
        for (var card = 0; card < 37; card++)
            shoe.Draw();
        Assert.False(shoe.ClearTable());

        Assert.Equal(40, Enumerable.Range(0, 40).Select(_ => shoe.Draw()).Distinct().Count());
        Assert.True(shoe.ClearTable());
        Assert.Equal((0, 52), (shoe.CardCount, pack.Distinct().Count()));
    }
}
