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
    const ulong Aces = 0xF;

    /// <summary>Where each card may lie in a column: on either of two cards, or as a king in a gap.</summary>
    static readonly int[][] Beds = [.. Enumerable.Range(0, KlondikeRules.PackSize).Select(BedsOf)];

    readonly PatienceCard[] cards = new PatienceCard[KlondikeRules.PackSize];
    readonly List<(Position Position, int Before, int Card, int Target)> reached = [];

    /// <summary>Stock and waste, of which each card comes to the top in time.</summary>
    readonly ulong reserve;

    /// <summary>The cards at home and in the columns' runs.</summary>
    readonly ulong open;

    /// <summary>Those of them that turn up a card by leaving.</summary>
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
            if (run.Count < column.Count)
                lids |= SetOf(run[..1]);
            foreach (var (bed, card) in run.Zip(run.Skip(1)))
                start = start.With(NumberOf(card), NumberOf(bed));
        }
        reached.Add((start, 0, 0, 0));
    }

    /// <summary>None means that nothing gets the game any further.</summary>
    public static List<WayStep>? Find(KlondikeRules rules) => new WaySearch(rules).Find();

    static int NumberOf(PatienceCard card) =>
        4 * (card.Rank - 1) + (card.IsRed ? 2 : 0) + (card.CardType is CardType.SPADE or CardType.HEART ? 1 : 0);

    static int[] BedsOf(int card)
    {
        var first = card / 4 * 4 + (card % 4 < 2 ? 6 : 4);
        return first < KlondikeRules.PackSize ? [first, first + 1] : [Gap];
    }

    static bool Has(ulong set, int card) => (set >> card & 1) != 0;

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

    List<WayStep>? Find()
    {
        var start = reached[0].Position;
        var known = new HashSet<Position> { start };
        for (var at = 0; at < reached.Count; at++)
        {
            var here = reached[at].Position;
            foreach (var (card, target) in MovesFrom(here))
            {
                if (Has(reserve | lids, card) || (target == Home && here.CountAtHome == start.CountAtHome))
                    return WayTo(at, card, target);

                var there = here.With(card, target);
                if (known.Add(there))
                    reached.Add((there, at, card, target));
            }
        }
        return null;
    }

    IEnumerable<(int Card, int Target)> MovesFrom(Position here)
    {
        var lying = open & ~here.AtHome;
        var tops = lying & ~here.Covered;
        var hasGap = BitOperations.PopCount(lying) - BitOperations.PopCount(here.Covered) < columns;
        var nextAtHome = (here.AtHome << 4 | Aces) & ~here.AtHome;

        // Aces stay at home.
        var lastAtHome = here.AtHome & ~(here.AtHome >> 4) & ~Aces;
        for (var left = reserve | lying | lastAtHome; left != 0; left &= left - 1)
        {
            var card = BitOperations.TrailingZeroCount(left);
            if (Has(nextAtHome & (tops | reserve), card))
                yield return (card, Home);
            foreach (var bed in Beds[card])
            {
                if (bed == Gap ? hasGap : Has(tops, bed) && !IsIdle(card, bed))
                    yield return (card, bed);
            }
        }

        // Changing over between its two beds is of use only when the one that it leaves can go home. Without this the search
        // would go through every order of the cards before it gave up: dozens of times as many positions.
        bool IsIdle(int card, int bed) => here.Carries(bed ^ 1, card) && !Has(nextAtHome, bed ^ 1);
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
        public int CountAtHome => BitOperations.PopCount(AtHome);

        public bool Carries(int bed, int card) => Has(Covered, bed) && Has(BySecond, bed) == (card % 2 == 1);

        public Position With(int card, int target)
        {
            var (home, covered, second) = (AtHome & ~(1UL << card), Covered, BySecond);
            foreach (var bed in Beds[card])
            {
                if (bed != Gap && Carries(bed, card))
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
