/*
 * Decides which meld a group forms, for the type kept in an IndianRummyCardGroup. GetGroupType
 * runs GroupTypeCheck with a low ace, then if need be with a high one; each run sorts the cards,
 * and TypeOf weighs the jokers against the gaps. IndianRummyUtility and this class call each
 * other's checks, and none of them changes a card.
 */
using static IndianRummy.IndianRummyCard;
using static IndianRummy.IndianRummyUtility;
using Cards = System.Collections.Generic.List<IndianRummy.IndianRummyCard>;

namespace IndianRummy;

public enum RummyCardGroupType
{
    /// <summary>
    /// NOT_CORRENT must stay first, because GetGroupType reads 0 as no meld.
    /// </summary>
    NOT_CORRENT, FRIST_LIFE_NEEDED, SECOND_LIFE_NEEDED, FRIST_LIFE, SECOND_LIFE, SET, IMPURE_SEQUNCE, PURE_SEQUNCE,
}

/// <summary>The type that a group's record carries. Labels and score do not depend on it.</summary>
public static class IndianRummyNewUtillity
{
    const int MostJokers = 4;

    /// <summary>
    /// Q K A of one suit has 10 gaps with a low ace and none with a high one, so the second try
    /// finds the pure sequence.
    /// </summary>
    public static RummyCardGroupType GetGroupType(Cards group) =>
        (RummyCardGroupType)(GroupTypeCheck(group) is var low and not 0 ? low : GroupTypeCheck(group, HighAce));

    /// <summary>The number of a <see cref="RummyCardGroupType"/>.</summary>
    public static int GroupTypeCheck(Cards group, int aceValue = Ace) => (int)TypeOf(Sorted(group, aceValue), aceValue);

    public static bool IsDoubleCards(Cards cards) => DoubleCardCheck(cards);

    public static bool IsSameSuitCards(Cards cards) => SameTypeCardCheck(cards);

    /// <summary>
    /// True for an empty list, since cards[0] is then never read.
    /// </summary>
    public static bool IsSameValueCards(Cards cards) => cards.TrueForAll(card => card.cardValue == cards[0].cardValue);

    public static List<Cards> SortCard(Cards hand) => IndianRummyUtility.SortCard(hand);

    static RummyCardGroupType TypeOf(Cards sorted, int aceValue)
    {
        var naturals = sorted.FindAll(card => !card.jokerCard);
        var (jokers, gaps) = (sorted.Count - naturals.Count, Gaps(naturals, aceValue));

        if (sorted.Count < ShortestMeld || IsDoubleCards(naturals))
            return RummyCardGroupType.NOT_CORRENT;
        if (gaps == 0 && IsSameSuitCards(sorted))
            return RummyCardGroupType.PURE_SEQUNCE;
        // 5, 6 and 8 of one suit with a printed joker pass: one gap, one joker.
        if (gaps >= 1 && jokers >= gaps && jokers <= MostJokers && IsSameSuitCards(naturals))
            return RummyCardGroupType.IMPURE_SEQUNCE;
        return sorted.Count <= LongestSet && IsSameValueCards(naturals) ? RummyCardGroupType.SET : RummyCardGroupType.NOT_CORRENT;
    }
}
