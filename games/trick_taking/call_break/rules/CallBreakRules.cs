using VELTO_KIT;
using static VELTO_KIT.TrumpPlay;

namespace CallBreak;

/// <summary>Call break on paper: who gets which hand, what may be played, what it scores and who has won.</summary>
public static class CallBreakRules
{
    public const int Games = 5;
    public const int LowestBid = 1;
    public const int HighestBid = 8;
    public const int HighestBidScore = 13;

    /// <summary>The hands in seat order: the lower a seat's total, the stronger its hand. Equal totals keep seat order.</summary>
    public static List<List<ICard>> CatchUp(List<List<ICard>> hands, decimal[] totals, Func<List<ICard>, int> strengthOf)
    {
        // A strength is partly chance and is taken anew for each comparison, which a library's sort would not put up with.
        List<List<ICard>> strongestFirst = [.. hands];
        for (var place = 0; place < hands.Count - 1; place++)
        {
            for (var rival = place + 1; rival < hands.Count; rival++)
            {
                if (strengthOf(strongestFirst[place]) < strengthOf(strongestFirst[rival]))
                    (strongestFirst[place], strongestFirst[rival]) = (strongestFirst[rival], strongestFirst[place]);
            }
        }

        var lowestFirst = Enumerable.Range(0, totals.Length).OrderBy(seat => totals[seat]);
        return [.. lowestFirst.Zip(strongestFirst).OrderBy(dealt => dealt.First).Select(dealt => dealt.Second)];
    }

    /// <summary>Follow suit, and beat the trick while it holds no spade; without the suit, trump high enough if possible.</summary>
    public static List<ICard> LegalCards(List<ICard> hand, RoundData trick)
    {
        if (trick.IsEmpty)
            return [.. hand];

        var holdsSpade = trick.Cards.Any(IsSpade);
        var following = hand.FindAll(card => card.CardType == trick.LedSuit);
        var required = following.Count > 0
            ? following.FindAll(card => holdsSpade || card.Value > trick.ValueToBeat)
            : hand.FindAll(card => IsSpade(card) && (!holdsSpade || card.Value > trick.ValueToBeat));

        if (required.Count > 0)
            return required;
        return following.Count > 0 ? following : [.. hand];
    }

    /// <summary>The bid, or its negative when it was missed, and the tricks taken above it.</summary>
    public static (int Score, int Extra) Score(int bid, int tricks) =>
        tricks < bid ? (-bid, 0) : (bid == HighestBid ? HighestBidScore : bid, tricks - bid);

    /// <summary>The extra tricks stand behind the point as they are written, so eleven of them make .11.</summary>
    public static decimal Points(int score, int extra) => score + extra / (extra < 10 ? 10m : 100m);

    /// <summary>The person wins a tie.</summary>
    public static bool PersonWins(decimal[] totals) => totals[0] == totals.Max();
}
