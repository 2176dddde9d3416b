using VELTO_KIT;

namespace Hearts;

/// <summary>Searching lists of cards.</summary>
public static class HeartsUtility
{
    /// <summary>Of equal values, the first.</summary>
    public static int GetMaxCardIndex(List<ICard> cards) => cards.Index().MaxBy(entry => entry.Item.Value).Index;

    /// <summary>Of equal values, the first.</summary>
    public static int GetMinCardIndex(List<ICard> cards) => cards.Index().MinBy(entry => entry.Item.Value).Index;

    /// <summary>Who takes the trick as it lies. There are no trumps.</summary>
    public static (int Seat, ICard Card) GetMaxCardHolderIndex(RoundData currentRoundData) => currentRoundData.Best();

    /// <summary>The numbers of aces, of spades and of cards above ten.</summary>
    public static int[] CalculateAceTrumpHigh(List<ICard> hand)
    {
        var (aces, spades, highCards) = FairDeal.Count(hand);
        return [aces, spades, highCards];
    }
}
