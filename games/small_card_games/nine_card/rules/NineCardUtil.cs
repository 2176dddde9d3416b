using VELTO_KIT;
using static VELTO_KIT.CardCombination;
using static VELTO_KIT.CardSlots;

namespace NineCardGame;

/// <summary>Nine cards as three hands of three. Two rounds won take the game.</summary>
public sealed class NineCardUtil : ArrangingUtil
{
    public const int HandSize = 9, Nobody = -1;

    const int RoundsToWin = 2, Tries = 6;

    /// <summary><see cref="Nobody"/> when three seats have won a round each.</summary>
    public static int WinnerOfGame(Dictionary<int, int> roundsWon) =>
        roundsWon.Keys.FirstOrDefault(seat => roundsWon[seat] >= RoundsToWin, Nobody);

    /// <param name="_isAllowedToChangeIndex">The three share out their slots anew, the first to the highest card.</param>
    public static float GetCombinationValue(NineCard c1, NineCard c2, NineCard c3, bool _isAllowedToChangeIndex)
    {
        var sorted = SortNineCard([c1, c2, c3], SortType.BY_RANK, 0, SortOrder.DESCENDING, _isAllowedToChangeIndex);
        var (high, middle, low) = (sorted[0].Rank, sorted[1].Rank, sorted[2].Rank);
        var combination = ClassOf(sorted);
        return combination switch
        {
            TROY => high * (int)TROY,
            COLOR_RUN or RUN or COLOR => high * (int)combination + middle + low,
            PAIR => middle * (int)PAIR + high + low,
            _ => middle / 10f + high * (int)HIGH_CARD + low / 100f,
        };
    }

    public static double ValueOf(IReadOnlyList<NineCard> set) => GetCombinationValue(set[0], set[1], set[2], false);

    public static bool IsRun(List<NineCard> _sortedCList, CardCombination _cType) =>
        (_cType == RUN && AreConsecutive(_sortedCList)) || IsAceThreeTwo(_sortedCList);

    public static List<NineCard> SortNineCard(List<NineCard> cardList, SortType st, int startIndex, SortOrder order, bool changeIndex) =>
        Sort(cardList, st, startIndex, order, changeIndex);

    /// <param name="isDivided">Only whole hands are looked at, not every three neighbours.</param>
    public static int SortIndexByCombination(List<NineCard> cardlist, CardCombination combotype, int sealedIndex, bool isDivided) =>
        Seal(cardlist, combotype, sealedIndex, ValueSortingSlots, isDivided ? SetSize : 1);

    /// <param name="_clientHand">The hands stand as the person made them, and are only put in order.</param>
    /// <param name="iterationCheck">The hands of the best sort are put in order too.</param>
    public static void ApplyBestCombo(ref List<NineCard> cardList, bool _clientHand, bool iterationCheck)
    {
        if (!_clientHand)
            BestSort(cardList, ValueOf);
        if (_clientHand || iterationCheck)
            OrderSets(ref cardList, HandSize, Tries, ValueSortingSlots);
    }

    public static bool DoesIndexExistInArray(int[] _arr, int _i) => _arr.Contains(_i);

    public static CardSlotUI GetCardSlots_Division(int _cardCount, Vector2 pivot = default)
    {
        var correction = _cardCount switch { 3 => 35.5f, 6 => 29.5f, 9 => -38.5f, _ => 0 };
        return Division(_cardCount, pivot + new Vector2(correction - CARD_SPREAD_X * (_cardCount / 2 + .5f), 0), lastSet: 1);
    }

    static double ValueSortingSlots(IReadOnlyList<NineCard> set) => GetCombinationValue(set[0], set[1], set[2], true);
}
