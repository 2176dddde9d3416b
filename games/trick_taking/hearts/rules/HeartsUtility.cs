using VELTO_KIT;

namespace Hearts;

/// <summary>Sorting and searching lists of cards.</summary>
public static class HeartsUtility
{
    /// <summary>Highest value first.</summary>
    public static List<ICard> QuickSort(List<ICard> cards) => [.. cards.OrderByDescending(card => card.Value)];

    /// <summary>Appends each card to the list of its suit and answers the joined hand.</summary>
    public static List<ICard> ArrangeCards(
        List<ICard> cards, List<ICard> clubList, List<ICard> diamondList, List<ICard> heartList, List<ICard> spadeList)
    {
        List<ICard>[] bySuit = [clubList, diamondList, heartList, spadeList];
        foreach (var card in cards)
            bySuit[(int)card.CardType].Add(card);
        return AddCardList(clubList, diamondList, heartList, spadeList);
    }

    /// <summary>The order in which a hand is held: black and red take turns.</summary>
    public static List<ICard> AddCardList(
        List<ICard> clubList, List<ICard> diamondList, List<ICard> heartList, List<ICard> spadeList) =>
        [.. spadeList, .. diamondList, .. clubList, .. heartList];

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
