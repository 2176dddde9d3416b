using Cards = System.Collections.Generic.List<IndianRummy.IndianRummyCard>;

namespace IndianRummy;

// How a hand is split into groups without the person: the bots' arrangement, and the first one by suit.
public static partial class IndianRummyUtility
{
    /// <summary>Sequences, equal values, gapped pairs, and last the cards that are left over, even if there are none.</summary>
    public static List<Cards> AiCardsCheck(Cards hand)
    {
        var groups = AutoSequenceCards(hand);
        groups.AddRange(AutoSetCards(Left()));
        groups.AddRange(AutoSequenceTwoCards(Left()));
        return [.. groups, Left()];

        Cards Left() => [.. hand.Except(groups.SelectMany(group => group))];
    }

    /// <summary>A long run gives up its wild cards, which are worth more elsewhere.</summary>
    public static List<Cards> AutoSequenceCards(Cards cards) => Arrange(
        Sorted(cards), SequenceCard, keep: run => run.Count > ShortestMeld ? run.FindAll(card => !card.jokerCard) : run, jokerPlace: 2);

    /// <summary>Twins leave a run, unless they are wild.</summary>
    public static List<Cards> AutoSetCards(Cards cards) => Arrange(
        [.. cards.OrderBy(card => card.cardValue)],
        SetCard,
        keep: run => run.FindAll(card => card is { jokerCard: true, cardValue: not 0 } || !run.Exists(card.IsTwinOf)),
        jokerPlace: 2);

    public static List<Cards> AutoSequenceTwoCards(Cards cards) => Arrange(
        Sorted(cards), (a, b) => a.cardType == b.cardType && Math.Abs(a.cardValue - b.cardValue) == 2, keep: run => run, jokerPlace: 1);

    /// <summary>One group for each suit that the hand holds, and one for its printed jokers.</summary>
    public static List<Cards> SortCard(Cards hand) => [.. Sorted(hand).GroupBy(card => card.cardType).Select(suit => suit.ToList())];

    /// <param name="keep">What is left of a run when it closes.</param>
    /// <param name="jokerPlace">Where a spare joker goes in a group of two.</param>
    static List<Cards> Arrange(Cards scan, Func<IndianRummyCard, IndianRummyCard, bool> fit, Func<Cards, Cards> keep, int jokerPlace)
    {
        List<Cards> groups = [];
        Cards run = [];
        foreach (var (left, right) in Neighbours(scan))
        {
            if (fit(left, right))
            {
                run = run.Count == 0 ? [left, right] : [.. run, right];
                continue;
            }
            if (keep(run) is { Count: >= 2 } group)
                groups.Add(group);
            run = [];
        }

        // The run that reaches the end counts only where there is no other.
        if (groups.Count == 0 && run.Count > 0)
            groups.Add(run);

        var jokers = scan.FindAll(card => card.jokerCard && !groups.Exists(group => group.Contains(card)));
        foreach (var (pair, joker) in groups.FindAll(group => group.Count == 2).Zip(jokers))
            pair.Insert(jokerPlace, joker);
        return groups;
    }
}
