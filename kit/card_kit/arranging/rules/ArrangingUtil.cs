using NineCardGame;

namespace VELTO_KIT;

/// <summary>The weight of each class of three cards. Every value of a class is at least twice its weight.</summary>
public enum CardCombination { TROY = 100_000_000, COLOR_RUN = 10_000_000, RUN = 1_000_000, COLOR = 10_000, PAIR = 1000, HIGH_CARD = 100 }

public enum SortType { BY_COLOR = 0, BY_RANK = 1 }

public enum SortOrder { ASCENDING = 0, DESCENDING = 1 }

/// <summary>
/// The rules that the games share in which a hand is split into sets of three. A card's slot is its
/// <see cref="NineCard.IndexPerHand"/>. Each game derives its own rules, and adds what three cards are worth.
/// </summary>
public abstract class ArrangingUtil
{
    public const int SetSize = 3;

    /// <summary>The passes of the best sort: the order that brings a class's cards side by side, and the class.</summary>
    static readonly (SortType Key, CardCombination Class)[] passes =
    [
        (SortType.BY_RANK, CardCombination.TROY),
        (SortType.BY_COLOR, CardCombination.COLOR_RUN),
        (SortType.BY_RANK, CardCombination.RUN),
        (SortType.BY_COLOR, CardCombination.COLOR),
        (SortType.BY_RANK, CardCombination.PAIR),
    ];

    public delegate double SetValue(IReadOnlyList<NineCard> set);

    public static string GetNameByCombo(double combo) => combo switch
    {
        >= 2 * (int)CardCombination.TROY => "Troy",
        >= 2 * (int)CardCombination.COLOR_RUN => "Color-Run",
        >= 2 * (int)CardCombination.RUN => "Run",
        >= 2 * (int)CardCombination.COLOR => "Color",
        >= 2 * (int)CardCombination.PAIR => "Pair",
        _ => "High-Card",
    };

    public static int GetScoreFromCardList(IEnumerable<NineCard> cardList) => cardList.Sum(card => card.Rank < 10 ? 5 : 10);

    /// <summary>The hand in threes from the front. A card that is left over joins the last set.</summary>
    public static List<List<NineCard>> SetsOf(List<NineCard> hand)
    {
        var sets = hand.Count / SetSize;
        return [.. Enumerable.Range(0, sets).Select(set => hand[(set * SetSize)..(set == sets - 1 ? ^0 : (set + 1) * SetSize)])];
    }

    /// <summary>An exchange sort. It is not stable, and the best sort depends on where it leaves equal ranks.</summary>
    /// <param name="changeIndex">The slots stay with the positions instead of moving with the cards.</param>
    public static List<NineCard> Sort(List<NineCard> cards, SortType key, int start, SortOrder order, bool changeIndex = false)
    {
        for (var first = start; first < cards.Count; first++)
        {
            for (var later = first + 1; later < cards.Count; later++)
            {
                var rise = KeyOf(cards[later]) - KeyOf(cards[first]);
                if (order == SortOrder.DESCENDING ? rise <= 0 : rise >= 0)
                    continue;

                if (changeIndex)
                    SwapWith(cards, first, later);
                else
                    (cards[first], cards[later]) = (cards[later], cards[first]);
            }
        }
        return cards;

        int KeyOf(NineCard card) => key == SortType.BY_RANK ? card.Rank : card.ColorRank;
    }

    /// <summary>Each of the two positions keeps its slot.</summary>
    public static void SwapWith(List<NineCard> list, int i1, int i2)
    {
        (list[i1], list[i2]) = (list[i2], list[i1]);
        (list[i1].IndexPerHand, list[i2].IndexPerHand) = (list[i2].IndexPerHand, list[i1].IndexPerHand);
    }

    public static void RefreshIndexPerHand(List<NineCard> cardList)
    {
        foreach (var (position, card) in cardList.Index())
            card.IndexPerHand = position;
    }

    /// <summary>Replaces the list by one in the order of the slots. A slot that no card holds is skipped.</summary>
    public static void RearrangeViaUIIndex(ref List<NineCard> cardList)
    {
        var old = cardList;
        cardList = [.. Enumerable.Range(0, old.Count).Select(slot => old.Find(card => card.IndexPerHand == slot)).OfType<NineCard>()];
        old.Clear();
    }

    public static void AssignNewIndex(List<NineCard> cardList, int previousSetIndex, int newStartIndex)
    {
        for (var card = 0; card < SetSize; card++)
            cardList[previousSetIndex + card].IndexPerHand = newStartIndex + card;
    }

    public static void ShiftCardsToFitBestGroup(List<NineCard> cardList, int sealedIndex, int startIndex)
    {
        for (var card = 0; card < SetSize; card++)
            SwapWith(cardList, startIndex + card, sealedIndex + card);
    }

    /// <summary>Between sets of one value: whether the second is at least as high, card by card.</summary>
    public static bool GetExplicitWinner(IEnumerable<NineCard> list1, IEnumerable<NineCard> list2)
    {
        return RanksOf(list2).SequenceCompareTo(RanksOf(list1)) >= 0;

        static int[] RanksOf(IEnumerable<NineCard> set) => [.. set.Select(card => card.Rank).OrderDescending()];
    }

    /// <summary>The seat with the best set. Of two that are alike in everything, the later one wins.</summary>
    public static int WinnerOf(RoundData round, SetValue valueOf) => round.playedCards
        .Select(played => (Seat: played.Key, Set: played.Value.Cast<NineCard>().ToList()))
        .Select(played => (played.Seat, played.Set, Value: valueOf(played.Set)))
        .Aggregate((leader, next) =>
            next.Value > leader.Value || (next.Value == leader.Value && GetExplicitWinner(leader.Set, next.Set)) ? next : leader)
        .Seat;

    public static int PointsOf(RoundData round) => round.playedCards.Values.Sum(set => GetScoreFromCardList(set.Cast<NineCard>()));

    /// <param name="sorted">Three cards, the highest first.</param>
    protected static CardCombination ClassOf(IReadOnlyList<NineCard> sorted)
    {
        var isColor = sorted[0].CardType == sorted[1].CardType && sorted[1].CardType == sorted[2].CardType;
        if (sorted[0].Rank == sorted[2].Rank)
            return CardCombination.TROY;
        if (AreConsecutive(sorted) || IsAceThreeTwo(sorted))
            return isColor ? CardCombination.COLOR_RUN : CardCombination.RUN;
        if (isColor)
            return CardCombination.COLOR;
        return sorted[0].Rank == sorted[1].Rank || sorted[1].Rank == sorted[2].Rank ? CardCombination.PAIR : CardCombination.HIGH_CARD;
    }

    protected static bool AreConsecutive(IReadOnlyList<NineCard> sorted) =>
        sorted[0].Rank - sorted[1].Rank == 1 && sorted[1].Rank - sorted[2].Rank == 1;

    protected static bool IsAceThreeTwo(IReadOnlyList<NineCard> sorted) => sorted is [{ Rank: CardValue.Ace }, { Rank: 3 }, { Rank: 2 }];

    /// <summary>Pulls the best three neighbours up to the finished sets, for as long as they are of the class or better.</summary>
    /// <returns>The first position after the finished sets.</returns>
    protected static int Seal(List<NineCard> cards, CardCombination least, int sealedIndex, SetValue valueOf, int step = 1)
    {
        while (true)
        {
            var (best, start) = (0.0, -1);
            for (var window = sealedIndex; window + SetSize <= cards.Count; window += step)
            {
                if (valueOf(cards.GetRange(window, SetSize)) is var value && value > best)
                    (best, start) = (value, window);
            }
            if (best <= 2 * (int)least)
                return sealedIndex;

            ShiftCardsToFitBestGroup(cards, sealedIndex, start);
            sealedIndex += SetSize;
        }
    }

    /// <summary>Splits a hand into strong sets, class by class. It finds only what lies side by side after a sort.</summary>
    protected static void BestSort(List<NineCard> cards, SetValue valueOf)
    {
        var sealedIndex = 0;
        foreach (var (key, least) in passes)
        {
            Sort(cards, key, sealedIndex, SortOrder.DESCENDING);
            sealedIndex = Seal(cards, least, sealedIndex, valueOf);
        }
        RefreshIndexPerHand(cards);
    }

    /// <summary>
    /// Puts the sets in order, the strongest first; equal ones keep theirs. A hand that does not come to rest within its
    /// tries, or is too short, gets the best sort instead.
    /// </summary>
    /// <param name="beforeTry">May rearrange the cards within their sets.</param>
    protected static void OrderSets(
        ref List<NineCard> cards, int handSize, int tries, SetValue valueOf, Action<List<NineCard>>? beforeTry = null)
    {
        RefreshIndexPerHand(cards);
        if (cards.Count < handSize)
        {
            Log.Error($"EXCEPTION:: On player card sort {cards.Count} cards are no whole hand");
            BestSort(cards, valueOf);
            return;
        }

        for (var tried = 0; tried < tries; tried++)
        {
            beforeTry?.Invoke(cards);
            var values = cards.Chunk(SetSize).Take(handSize / SetSize).Select(set => valueOf(set)).ToList();
            var order = Enumerable.Range(0, values.Count).OrderByDescending(set => values[set]).ToList();
            if (order.SequenceEqual(order.Order()))
            {
                Log.Info($"The sets are in order after {tried} tries");
                return;
            }

            foreach (var (place, set) in order.Index())
                AssignNewIndex(cards, set * SetSize, place * SetSize);
            RearrangeViaUIIndex(ref cards);
        }

        Log.Warning("couldn't get the best result, so giving best sort");
        BestSort(cards, valueOf);
    }
}
