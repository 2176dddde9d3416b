using System.Numerics;
using VELTO_KIT;
using VELTO_KIT.Patience;

namespace ClassicSolitaire;

/// <summary>
/// Looks for a shortest series of moves that gets the game further: the last one turns up a card, plays one from stock or waste,
/// or brings more cards home than there are. Cards are numbers, four to a rank from the aces up: clubs, spades, diamonds, hearts.
/// </summary>
sealed class WaySearch
{
    const int Home = -1, Gap = -2;
    const ulong Aces = 0xF, Black = 0x3_3333_3333_3333, Red = 0xC_CCCC_CCCC_CCCC, FirstOfPairs = 0x5_5555_5555_5555;

    /// <summary>Where each card may lie in a column: on either of two cards, or as a king in a gap.</summary>
    static readonly int[][] Beds = [.. Enumerable.Range(0, KlondikeRules.PackSize).Select(BedsOf)];

    readonly PatienceCard[] cards = new PatienceCard[KlondikeRules.PackSize];
    readonly List<(Position Position, int Before, int Card, int Target)> reached = [];

    /// <summary>Stock and waste, of which each card comes to the top in time.</summary>
    readonly ulong reserve;

    /// <summary>The cards at home and in the columns' runs.</summary>
    readonly ulong open;

    /// <summary>Those of them that begin a run.</summary>
    readonly ulong bases;

    /// <summary>Those of the bases that turn up a card by leaving.</summary>
    readonly ulong lids;

    readonly int columns;

    WaySearch(KlondikeRules rules)
    {
        reserve = SetOf(rules.deck.Concat(rules.emptyDeck));
        open = SetOf(rules.upperSlots.SelectMany(slot => slot));
        var start = new Position(open, 0, 0);
        foreach (var column in rules.lowerSlots.Where(column => column.Top is not { FaceUp: false }))
        {
            columns++;
            var run = column[KlondikeRules.RunStart(column)..];
            open |= SetOf(run);
            bases |= SetOf(run.Take(1));
            if (run.Count < column.Count)
                lids |= SetOf(run[..1]);
            foreach (var (bed, card) in run.Zip(run.Skip(1)))
                start = start.With(NumberOf(card), NumberOf(bed));
        }
        reached.Add((start, 0, 0, 0));
    }

    /// <summary>None means that nothing gets the game any further.</summary>
    public static List<WayStep>? Find(KlondikeRules rules)
    {
        var search = new WaySearch(rules);
        return search.IsHopeless() ? null : search.ShortestWay();
    }

    static int NumberOf(PatienceCard card) =>
        4 * (card.Rank - 1) + (card.IsRed ? 2 : 0) + (card.CardType is CardType.SPADE or CardType.HEART ? 1 : 0);

    static int[] BedsOf(int card)
    {
        var first = card / 4 * 4 + (card % 4 < 2 ? 6 : 4);
        return first < KlondikeRules.PackSize ? [first, first + 1] : [Gap];
    }

    static bool Has(ulong set, int card) => (set >> card & 1) != 0;

    /// <summary>For each card the other of its rank and colour.</summary>
    static ulong Twins(ulong set) => (set & FirstOfPairs) << 1 | (set >> 1 & FirstOfPairs);

    ulong SetOf(IEnumerable<PatienceCard> some)
    {
        var set = 0UL;
        foreach (var card in some)
        {
            cards[NumberOf(card)] = card;
            set |= 1UL << NumberOf(card);
        }
        return set;
    }

    /// <summary>
    /// Twins lie on the same two beds, and change over whenever one is free. So it is enough to know who is at home and who begins
    /// a run. Trying every order of the others could take hundreds of thousands of positions before it gave up.
    /// </summary>
    bool IsHopeless()
    {
        var start = reached[0].Position.AtHome;
        var known = new HashSet<(ulong AtHome, ulong Bases)> { (start, bases) };
        var untried = new Stack<(ulong AtHome, ulong Bases)>(known);
        while (untried.TryPop(out var here))
        {
            var lying = open & ~here.AtHome;
            var riders = lying & ~here.Bases;
            var carried = (riders & Black) << 6 | (riders & Red) << 2;
            var full = (carried & Twins(carried)) | ((carried | Twins(carried)) & ~Twins(lying));
            foreach (var (card, target) in MovesFrom(here.AtHome, lying & ~full, BitOperations.PopCount(here.Bases)))
            {
                if (IsProgress(card, target, here.AtHome))
                    return false;

                var (home, begun) = (here.AtHome & ~(1UL << card), here.Bases & ~(1UL << card));
                var there = (home | (target == Home ? 1UL << card : 0), begun | (target == Gap ? 1UL << card : 0));
                if (known.Add(there))
                    untried.Push(there);
            }
        }
        return true;
    }

    List<WayStep>? ShortestWay()
    {
        var known = new HashSet<Position> { reached[0].Position };
        for (var at = 0; at < reached.Count; at++)
        {
            var here = reached[at].Position;
            var lying = open & ~here.AtHome;
            var inUse = BitOperations.PopCount(lying) - BitOperations.PopCount(here.Covered);
            foreach (var (card, target) in MovesFrom(here.AtHome, lying & ~here.Covered, inUse))
            {
                if (IsProgress(card, target, here.AtHome))
                    return WayTo(at, card, target);

                var there = here.With(card, target);
                if (known.Add(there))
                    reached.Add((there, at, card, target));
            }
        }
        return null;
    }

    bool IsProgress(int card, int target, ulong atHome) => Has(reserve | lids, card)
        || (target == Home && BitOperations.PopCount(atHome) == BitOperations.PopCount(reached[0].Position.AtHome));

    /// <param name="tops">The cards in columns on which another may lie.</param>
    /// <param name="inUse">How many columns are.</param>
    IEnumerable<(int Card, int Target)> MovesFrom(ulong atHome, ulong tops, int inUse)
    {
        var nextAtHome = (atHome << 4 | Aces) & ~atHome & (tops | reserve);

        // Aces stay at home.
        var lastAtHome = atHome & ~(atHome >> 4) & ~Aces;
        for (var left = reserve | (open & ~atHome) | lastAtHome; left != 0; left &= left - 1)
        {
            var card = BitOperations.TrailingZeroCount(left);
            if (Has(nextAtHome, card))
                yield return (card, Home);
            foreach (var bed in Beds[card])
            {
                if (bed == Gap ? inUse < columns : Has(tops, bed))
                    yield return (card, bed);
            }
        }
    }

    List<WayStep> WayTo(int at, int card, int target)
    {
        List<WayStep> way = [];
        while (true)
        {
            way.Insert(0, new(cards[card], target < 0 ? null : cards[target], target == Home));
            if (at == 0)
                return way;

            (_, at, card, target) = reached[at];
        }
    }

    /// <summary>The columns' order is no part of it, and what lies on a card moves with it.</summary>
    /// <param name="Covered">The cards in columns that carry another.</param>
    /// <param name="BySecond">Those of them that carry the second of the two that they may carry.</param>
    readonly record struct Position(ulong AtHome, ulong Covered, ulong BySecond)
    {
        public Position With(int card, int target)
        {
            var (home, covered, second) = (AtHome & ~(1UL << card), Covered, BySecond);
            foreach (var bed in Beds[card])
            {
                if (bed != Gap && Has(covered, bed) && Has(second, bed) == (card % 2 == 1))
                    (covered, second) = (covered & ~(1UL << bed), second & ~(1UL << bed));
            }
            if (target == Home)
                home |= 1UL << card;
            else if (target != Gap)
                (covered, second) = (covered | 1UL << target, second | (ulong)(card % 2) << target);
            return new(home, covered, second);
        }
    }
}
