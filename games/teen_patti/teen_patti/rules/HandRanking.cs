using VELTO_KIT;

namespace TeenPattie;

/// <summary>The six kinds of hand. Each one's number is its strength.</summary>
public enum HandCategory { HighCard = 200, Pair = 300, Color = 400, Run = 500, StraightFlush = 600, Trail = 800 }

/// <summary>What three cards are worth. They are held from the highest to the lowest.</summary>
public static class HandRanking
{
    /// <summary>The strength and the order value of a seat that has packed.</summary>
    public const int Packed = -1;

    public static bool IsSameRank(IReadOnlyList<ICard> cards) => cards.All(card => card.Value == cards[0].Value);

    public static bool IsSameSuit(IReadOnlyList<ICard> cards) => cards.All(card => card.CardType == cards[0].CardType);

    public static bool IsPair(IReadOnlyList<ICard> cards) => cards.DistinctBy(card => card.Value).Count() < cards.Count;

    /// <summary>The ace also runs with the two and the three, but not round the corner from the king.</summary>
    public static bool IsConsecutiveCard(IReadOnlyList<ICard> cards) =>
        (cards[0].Value, cards[1].Value, cards[2].Value) is (CardValue.Ace, 3, 2)
        || (!IsPair(cards) && cards.Max(card => card.Value) - cards.Min(card => card.Value) == 2);

    public static HandCategory CategoryOf(IReadOnlyList<ICard> cards) =>
        IsSameRank(cards) ? HandCategory.Trail
        : IsConsecutiveCard(cards) ? (IsSameSuit(cards) ? HandCategory.StraightFlush : HandCategory.Run)
        : IsSameSuit(cards) ? HandCategory.Color
        : IsPair(cards) ? HandCategory.Pair
        : HandCategory.HighCard;

    public static string NameOf(HandCategory category) => category switch
    {
        HandCategory.HighCard => "High Card",
        HandCategory.StraightFlush => "Straight Flush",
        _ => category.ToString(),
    };

    /// <summary>Orders the hands of one category. A pair counts before its third card, however high that is.</summary>
    public static int OrderValue(IReadOnlyList<ICard> cards)
    {
        var (high, middle, low) = (cards[0].Value, cards[1].Value, cards[2].Value);
        if (middle == low)
            (high, low) = (low, high);
        return 1000 * high + 100 * middle + 10 * low;
    }

    /// <summary>Above 0 when the first hand is the better one, and 0 when the two would share a pot.</summary>
    public static int Compare(IReadOnlyList<ICard> one, IReadOnlyList<ICard> other) =>
        (CategoryOf(one), OrderValue(one)).CompareTo((CategoryOf(other), OrderValue(other)));

    /// <summary>Of equal hands the lowest seat is named, but among mere high cards the last winner keeps the lead.</summary>
    public static int Winner(IReadOnlyList<int> strengths, IReadOnlyList<int> orderValues, int lastWinner)
    {
        var hands = strengths.Zip(orderValues).ToList();
        var best = hands.Max();
        return best.First == (int)HandCategory.HighCard && hands[lastWinner] == best ? lastWinner : hands.IndexOf(best);
    }
}
