using NineCardGame;
using VELTO_KIT;
using static VELTO_KIT.CardCombination;
using static VELTO_KIT.CardSlots;

namespace Ruzido;

/// <summary>Thirteen cards as three sets of three and one of four, of which the best three count.</summary>
public sealed class RuzidoUtil : ArrangingUtil
{
    /// <summary>The total that ends the match.</summary>
    public const int HAZAR_VALUE = 1000;

    public const int HandSize = 13;

    const int LastSetSize = 4, Tries = 5, PointsInPack = 360;

    public static bool IsMatchOver(Dictionary<int, int> totals) => totals.Values.Any(total => total >= HAZAR_VALUE);

    /// <summary>Whatever the bots have.</summary>
    public static bool HasPersonWon(Dictionary<int, int> totals) => totals.GetValueOrDefault(0) >= HAZAR_VALUE;

    /// <summary>Whether a match that goes on can stand like this after so many games.</summary>
    public static bool AreTotals(Dictionary<int, int> totals, int games) => totals.Keys.SequenceEqual([0, 1, 2, 3])
        && totals.Values.All(total => total is >= 0 and < HAZAR_VALUE)
        && totals.Values.Sum() == games * PointsInPack;

    public static int GetCombinationValue(NineCard? c1, NineCard? c2, NineCard? c3)
    {
        if (c1 == null || c2 == null || c3 == null)
            return 0;

        var sorted = SortRuzidoCard([c1, c2, c3], SortType.BY_RANK, 0, SortOrder.DESCENDING);
        var (high, middle, low) = (sorted[0].Rank, sorted[1].Rank, sorted[2].Rank);
        var combination = ClassOf(sorted);
        return combination switch
        {
            TROY => high * (int)TROY,
            COLOR_RUN or RUN => high * (int)combination + middle + low,
            COLOR => high * (int)COLOR + middle * 1000 + low * 100,
            PAIR => middle * (int)PAIR + (high == middle ? low : high),
            _ => high * (int)HIGH_CARD + middle * 10 + low,
        };
    }

    /// <summary>Of three cards, or of the best three of four.</summary>
    public static double ValueOf(IReadOnlyList<NineCard> set) =>
        set.Count == SetSize ? GetCombinationValue(set[0], set[1], set[2]) : ValueWithout(set, SpareOf(set));

    /// <param name="sorted">Three cards, the highest first.</param>
    public static bool IsRun(List<NineCard> sorted) => AreConsecutive(sorted) || IsAceThreeTwo(sorted);

    public static List<NineCard> SortRuzidoCard(List<NineCard> cardList, SortType key, int startIndex, SortOrder order) =>
        Sort(cardList, key, startIndex, order);

    public static int SortIndexByCombination(List<NineCard> cardlist, CardCombination combotype, int sealedIndex) =>
        Seal(cardlist, combotype, sealedIndex, ValueOf);

    /// <param name="_clientHand">The sets stand as the person made them, and are only put in order.</param>
    /// <param name="iterationCheck">The sets of the best sort are put in order too.</param>
    public static void ApplyBestCombo(ref List<NineCard> cardList, bool _clientHand, bool iterationCheck)
    {
        if (!_clientHand)
            BestSort(cardList, ValueOf);
        if (_clientHand || iterationCheck)
            OrderSets(ref cardList, HandSize, Tries, ValueOf, beforeTry: PutSpareCardLast);
    }

    public static CardSlotUI GetCardSlots_Division(int count, Vector2 holder = default)
    {
        var correction = count switch
        {
            4 => CARD_SPREAD_X / 2,
            7 => 3 - CARD_SPREAD_X / 4,
            10 => 1 - CARD_SPREAD_X / 2,
            13 => -25 - CARD_SPREAD_X * .75f,
            _ => 0,
        };
        return Division(count, holder + new Vector2(correction - CARD_SPREAD_X * count / 2, 0), LastSetSize);
    }

    public static void PrintCards(List<NineCard> cardList) =>
        Log.Info(string.Join('\n', cardList.Select(card => $"{card.ColorRank} {card.CardType} {card.Rank} {card.IndexPerHand}")));

    /// <summary>The card of four that does least for the set; of two such the later one.</summary>
    static int SpareOf(IReadOnlyList<NineCard> four) =>
        Enumerable.Range(0, LastSetSize).Reverse().MaxBy(spare => ValueWithout(four, spare));

    static double ValueWithout(IReadOnlyList<NineCard> four, int spare) => ValueOf([.. four.Where((_, place) => place != spare)]);

    /// <summary>It stays there when the sets change places, so the set that comes last may trade a card with it.</summary>
    static void PutSpareCardLast(List<NineCard> hand)
    {
        const int LastSet = HandSize - LastSetSize;
        SwapWith(hand, LastSet + SpareOf(hand[LastSet..HandSize]), HandSize - 1);
    }
}
