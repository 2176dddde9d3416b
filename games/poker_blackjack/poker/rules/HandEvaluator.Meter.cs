using VELTO_KIT;

namespace PokerCardGame;

// The meter: a rough worth of a hand so far, which the person sees and the bots go by. It decides no pot.
public sealed partial class HandEvaluator
{
    public const int MeterPieces = 5;

    const int NoValue = -1;
    const double Top = CardValue.Ace, KickerScale = 10_000_000, AceToFive = 435.3571, WithDraw = 450, WithoutDraw = 300;

    /// <summary>How many pieces of the meter a value lights.</summary>
    public static int PiecesFor(float value)
    {
        var pieces = HelperMethods.Remap(value, 0, 1, 1, MeterPieces);
        var whole = (int)pieces;
        return Math.Min(MeterPieces, pieces - whole > .8f ? whole + 1 : whole);
    }

    /// <summary>The highest cards as the digits of a number to base 13, whose size grows with the whole list.</summary>
    public static double EvaluateRankByHighestCards(
        IReadOnlyList<ICard> cards, int limitCheck, int excludeCardValue = NoValue, int excludeCardValue2 = NoValue) => cards
        .Select(card => card.Value)
        .Where(value => value != excludeCardValue && value != excludeCardValue2)
        .OrderDescending()
        .Take(limitCheck)
        .Select((value, place) => Math.Pow(13, cards.Count - 1 - place) * (value - 2))
        .Sum() / KickerScale;

    /// <summary>The top of a straight flush in a suit of which the seat holds a card, or 0. The ace counts only high.</summary>
    public static int SortedGivenNumberOfCards(IReadOnlyList<ICard> cards, IReadOnlyList<ICard> playerCards)
    {
        var suited = LongestSuit(cards);
        var (top, length) = LongestRun(suited);
        return length >= HandSize && playerCards.Any(suited.Contains) ? top : 0;
    }

    public float TwoCardEvaluation(PokerSeat user)
    {
        var (first, second) = (user.Cards[0], user.Cards[1]);
        var (sum, gap, isSuited) = (first.Value + second.Value, Math.Abs(first.Value - second.Value), first.CardType == second.CardType);
        var score = gap switch
        {
            0 => 2 * sum + 52,
            1 => 2 * sum + 30 + (isSuited ? 15 : 0),
            _ => sum + sum / gap + (isSuited ? 15 : 5),
        };
        return (score - 5) / 115f;
    }

    /// <summary>From the hole cards and as much of the board as lies open on that street.</summary>
    public float PassedCardEvaluation(PokerSeat user, PlayerGameState stateIndex)
    {
        var open = stateIndex switch { PlayerGameState.FLOP => 3, PlayerGameState.TURN => 4, _ => HandSize };
        List<ICard> cards = [.. CardsOnTable.Take(open), .. user.Cards];
        (playerHandRank, var worth) = Worth(cards, user.Cards);

        // While cards are still to come, no hand is hopeless.
        if (stateIndex != PlayerGameState.RIVER && playerHandRank == HandRanks.HIGHCARD)
            worth = LongestSuit(cards).Count == 4 || LongestRun(cards).Length == 4 ? WithDraw : WithoutDraw;
        return (float)((worth - 5) / 895);
    }

    static (HandRanks, double) Worth(List<ICard> cards, IReadOnlyList<ICard> hole)
    {
        if (SortedGivenNumberOfCards(cards, hole) is > 0 and var top)
            return top == CardValue.Ace ? (HandRanks.ROYALFLUSH, 900) : (HandRanks.STRAIGHTFLUSH, top / Top * 99 + 800);

        var groups = cards.CountBy(card => card.Value).OrderByDescending(group => (group.Value, group.Key)).ToList();
        var ((first, firstSize), (second, secondSize)) = (groups[0], groups[1]);
        var suited = LongestSuit(cards);
        var run = LongestRun(cards);
        return (firstSize, secondSize) switch
        {
            (4, _) when hole.Any(card => card.Value == first) => (HandRanks.FOUROFAKIND, first / Top * 50 + 700 + Kickers(1, first)),
            (4, _) => (HandRanks.HIGHCARD, Kickers(5)),
            (3, >= 2) => (HandRanks.FULLHOUSE, first + 600 + second / Top),
            _ when suited.Count >= HandSize => (HandRanks.FLUSH, 500 + EvaluateRankByHighestCards(suited[..HandSize], HandSize)),
            _ when run.Length >= HandSize => (HandRanks.STRAIGHT, run.Top / Top * 99 + 400),
            _ when run == (5, 4) && cards.Exists(card => card.Value == CardValue.Ace) => (HandRanks.STRAIGHT, AceToFive),
            (3, _) => (HandRanks.THREEOFAKIND, first / Top * 50 + 300 + Kickers(7, first)),
            (2, 2) => (HandRanks.DOUBLEPAIR, (first * first + second * second) / 392d * 50 + 200 + Kickers(7, first, second)),
            (2, _) => (HandRanks.PAIR, 2 * first / Top * 50 + 100 + Kickers(3, first)),
            _ => (HandRanks.HIGHCARD, Kickers(5)),
        };

        double Kickers(int count, int without = NoValue, int nor = NoValue) => EvaluateRankByHighestCards(cards, count, without, nor);
    }

    /// <summary>The highest card first.</summary>
    static List<ICard> LongestSuit(IEnumerable<ICard> cards) =>
        [.. cards.GroupBy(card => card.CardType).MaxBy(suit => suit.Count())!.OrderByDescending(card => card.Value)];

    /// <summary>Of equally long runs the lower.</summary>
    static (int Top, int Length) LongestRun(IEnumerable<ICard> cards)
    {
        (int Top, int Length) best = default, run = default;
        foreach (var value in cards.Select(card => card.Value).Distinct().Order())
        {
            run = (value, value == run.Top + 1 ? run.Length + 1 : 1);
            if (run.Length > best.Length)
                best = run;
        }
        return best;
    }
}
