using VELTO_KIT;

namespace TeenPattie;

public static class TeenPattieUtility
{
    // In seat order: a straight flush, a trail, a colour, a pair and a high card.
    static readonly (CardType Suit, int Value)[] CardPattern =
    [
        (CardType.HEART, 14), (CardType.HEART, 13), (CardType.HEART, 12),
        (CardType.CLUB, 7), (CardType.DIAMOND, 7), (CardType.SPADE, 7),
        (CardType.SPADE, 13), (CardType.SPADE, 9), (CardType.SPADE, 5),
        (CardType.CLUB, 9), (CardType.DIAMOND, 9), (CardType.HEART, 2),
        (CardType.DIAMOND, 13), (CardType.HEART, 9), (CardType.CLUB, 5),
    ];

    /// <summary>From the highest value to the lowest.</summary>
    public static List<ICard> QuickSort(IEnumerable<ICard> cards) => [.. cards.OrderByDescending(card => card.Value)];

    /// <summary>The estimate by which the deal is balanced. It counts tricks, so it is no measure of a hand's rank.</summary>
    public static int GetCardPackStrength(List<ICard> cards) => HandStrength.Of(cards, Chance.Source);

    /// <summary>Swaps each item with every later one that should come before it, so equal items may change places.</summary>
    public static void ExchangeSort<T>(IList<T> items, Func<T, T, bool> isOutOfOrder)
    {
        for (var first = 0; first < items.Count; first++)
        {
            for (var later = first + 1; later < items.Count; later++)
            {
                if (isOutOfOrder(items[first], items[later]))
                    (items[first], items[later]) = (items[later], items[first]);
            }
        }
    }

    /// <summary>For trying things out: brings a fixed deal to the top of a whole deck.</summary>
    public static void ForcedCard(List<ICard> cards)
    {
        foreach (var (place, wanted) in CardPattern.Index())
        {
            var found = cards.FindIndex(card => (card.CardType, card.Value) == wanted);
            (cards[place], cards[found]) = (cards[found], cards[place]);
        }
    }

    public static int GetMaxCardIndex(List<ICard> cards)
    {
        var highest = cards.Max(card => card.Value);
        return cards[0].Value == highest ? 0 : cards.FindLastIndex(card => card.Value == highest);
    }

    /// <summary>Spades, diamonds, clubs, hearts.</summary>
    public static List<ICard> ArrangeCards(List<ICard> cards) => new HandBySuits(cards).Cards;

    public static (int Aces, int Spades, int HighCards) CalculateAceTrumpHighCard(List<ICard> cards) => FairDeal.Count(cards);
}
