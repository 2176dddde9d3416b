using static IndianRummy.IndianRummyCard;
using static IndianRummy.IndianRummyComboUI;
using Cards = System.Collections.Generic.List<IndianRummy.IndianRummyCard>;

namespace IndianRummy;

/// <summary>How one group is judged. Each check answers with the cards that it can cover; none changes a card.</summary>
public static partial class IndianRummyUtility
{
    public const int ShortestMeld = 3, LongestSet = 4;

    /// <summary>By suit, printed jokers last, and within a suit by value.</summary>
    public static Cards Sorted(IEnumerable<IndianRummyCard> cards, int aceValue = Ace) =>
        [.. cards.OrderBy(card => card.cardType).ThenBy(card => card.ValueWith(aceValue))];

    /// <summary>A pure sequence, a sequence with jokers, a set, or nothing.</summary>
    public static ComboType Classify(Cards group)
    {
        var cards = Sorted(group);
        if (cards.Count < ShortestMeld || DoubleCardCheck(cards))
            return ComboType.NotCorrect;

        // Wild twins pass the test for doubles, but only one of them can stand in its own place.
        if (IsAll(SequenceCheck(cards)) && SameTypeCardCheck(cards) && IsAll(cards.DistinctBy(card => card.cardValue)))
            return ComboType.FirstLife;
        if (IsAll(SequenceJokerCheck(cards)))
            return ComboType.SecondLife;
        return IsAll(SetCheck(cards)) || IsAll(SetJokerCheck(cards)) ? ComboType.Set : ComboType.NotCorrect;

        bool IsAll(IEnumerable<IndianRummyCard> covered) => covered.Count() == cards.Count;
    }

    /// <summary>Whether a group, with the open card in it, is a meld.</summary>
    public static bool OpenDeckCheck(Cards group) => Classify(group) != ComboType.NotCorrect;

    public static bool SetCard(IndianRummyCard a, IndianRummyCard b) => a.cardValue == b.cardValue || (a.jokerCard && b.jokerCard);

    public static bool SetJokerCard(IndianRummyCard a, IndianRummyCard b) => a.cardValue == b.cardValue || (a.jokerCard && !b.jokerCard);

    /// <summary>An ace is sorted low, so it is also the neighbour of the queen and the king.</summary>
    public static bool SequenceCard(IndianRummyCard a, IndianRummyCard b) =>
        a.cardType == b.cardType
        && (Math.Abs(a.cardValue - b.cardValue) == 1 || (a.cardValue, b.cardValue) is (Ace, Queen or King) or (Queen or King, Ace));

    public static bool DoubleCardCheck(Cards cards) => cards.Exists(card => !card.jokerCard && cards.Exists(card.IsTwinOf));

    public static bool SameTypeCardCheck(Cards cards) => cards.TrueForAll(card => card.cardType == cards[0].cardType);

    public static Cards SetCheck(Cards cards) => Chain(cards, SetCard);

    public static Cards SequenceCheck(Cards cards)
    {
        var sorted = Sorted(cards);
        return sorted is [{ cardValue: Ace } ace, .. var rest] && rest is [.., { cardValue: King }]
            ? [.. Chain(rest, SequenceCard), ace]
            : Chain(sorted, SequenceCard);
    }

    /// <summary>The cards that a sequence with jokers can cover.</summary>
    public static Cards JokerAceList(Cards cards, int aceValue = Ace)
    {
        var sorted = Sorted(cards, aceValue);
        var (jokers, naturals) = (sorted.FindAll(card => card.jokerCard), sorted.FindAll(card => !card.jokerCard));
        if (jokers.Count == 0 || !SameTypeCardCheck(naturals))
            return jokers;

        var steps = Neighbours(naturals).Where(pair => pair.Left.cardValue != pair.Right.cardValue);
        Cards covered = naturals.Count == 1 ? naturals : [.. steps.SelectMany(pair => new[] { pair.Left, pair.Right }).Distinct()];
        return jokers.Count >= Gaps(naturals, aceValue) ? [.. covered, .. jokers] : covered;
    }

    public static Cards SequenceJokerCheck(Cards cards) =>
        JokerAceList(cards) is var low && low.Count == cards.Count ? low : JokerAceList(cards, HighAce);

    /// <summary>The cards that a set with jokers can cover: its natural cards have one value and differ in suit.</summary>
    public static Cards SetJokerCheck(Cards cards)
    {
        if (cards.Count > LongestSet)
            return [];

        var (jokers, naturals) = (cards.FindAll(card => card.jokerCard), cards.FindAll(card => !card.jokerCard));
        return IndianRummyNewUtillity.IsSameValueCards(naturals) && !DoubleCardCheck(naturals) ? [.. naturals, .. jokers] : jokers;
    }

    /// <summary>How many cards are missing between the sorted neighbours of one suit.</summary>
    internal static int Gaps(Cards sorted, int aceValue) => Neighbours(sorted)
        .Where(pair => pair.Left.cardType == pair.Right.cardType)
        .Sum(pair => Math.Max(0, pair.Right.ValueWith(aceValue) - pair.Left.ValueWith(aceValue) - 1));

    static IEnumerable<(IndianRummyCard Left, IndianRummyCard Right)> Neighbours(Cards cards) => cards.Zip(cards.Skip(1));

    /// <summary>The cards from the start for as long as each fits the one before; none if the first two don't.</summary>
    static Cards Chain(Cards cards, Func<IndianRummyCard, IndianRummyCard, bool> fit)
    {
        var links = Neighbours(cards).TakeWhile(pair => fit(pair.Left, pair.Right)).Count();
        return links == 0 ? [] : cards[..(links + 1)];
    }
}
