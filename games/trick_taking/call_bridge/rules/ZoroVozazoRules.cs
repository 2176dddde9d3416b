using VELTO_KIT;
using static VELTO_KIT.TrumpPlay;

namespace ZoroVozazo;

/// <summary>Call bridge on paper: what may be played, what it scores and who has won.</summary>
public static class ZoroVozazoRules
{
    public const int NoBid = 0;
    public const int LowestBid = 2;
    public const int HighestBid = 8;
    public const int WinningTotal = 13;

    public static bool HasBids(int finishedGames) => finishedGames > 0;

    /// <summary>Follow suit; without it, trump unless somebody has already.</summary>
    public static List<ICard> LegalCards(List<ICard> hand, List<RoundData> finishedTricks, RoundData trick)
    {
        if (trick.IsEmpty)
            return LegalLeads(hand, finishedTricks);

        var required = hand.FindAll(card => card.CardType == trick.LedSuit);
        if (required.Count == 0 && !trick.Cards.Any(IsSpade))
            required = hand.FindAll(IsSpade);
        return required.Count > 0 ? required : [.. hand];
    }

    /// <summary>A bid is made exactly or with one trick over, and the highest is worth the match. Without a bid, tricks count.</summary>
    public static int Score(int bid, int tricks)
    {
        if (bid < LowestBid)
            return tricks;
        if (tricks - bid is not (0 or 1))
            return -bid;
        return bid == HighestBid ? WinningTotal : bid;
    }

    /// <summary>Whether one more trick would do the score no harm.</summary>
    public static bool WantsTricks(int bid, int tricks) => bid < LowestBid || tricks <= bid;

    public static bool IsMatchOver(float[] totals) => totals.Max() >= WinningTotal;

    /// <summary>The person wins a tie.</summary>
    public static bool PersonWins(float[] totals) => totals[0] == totals.Max();
}
