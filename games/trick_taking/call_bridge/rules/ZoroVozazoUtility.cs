/*
 * Picks a bot's card from its hand, grouped by suit. An empty trick goes to Lead; otherwise the
 * bot follows suit if it can, and trumps or discards if it cannot. The wantsTricks flag decides
 * between trying to win and playing low.
 */
using VELTO_KIT;
using static VELTO_KIT.TrumpPlay;

namespace ZoroVozazo;

/// <summary>The computer's play. It spends no high card that could still be beaten, and ducks once it has tricks enough.</summary>
public static class ZoroVozazoUtility
{
    public static ICard ChooseCard(List<ICard> cards, List<RoundData> finishedTricks, RoundData trick, bool wantsTricks)
    {
        var hand = new HandBySuits(cards);
        if (trick.IsEmpty)
            return Lead(hand, finishedTricks, wantsTricks);

        var suit = hand[trick.LedSuit];
        if (suit.Count == 0)
            return wantsTricks ? hand.TrumpOrDiscard(trick.IsCut, trick.ValueToBeat) : hand.PlayAnyLowestCard();
        return wantsTricks ? TryToWin(suit, finishedTricks, trick) : PlayLowestCard(suit);
    }

    static ICard Lead(HandBySuits hand, List<RoundData> finishedTricks, bool wantsTricks)
    {
        var suit = hand.SuitToLead(finishedTricks);
        // An ace is led even when no more tricks are wanted; another top card needs both
        // wantsTricks and CheckPrevData.
        if (suit[0].Value == CardValue.Ace || (wantsTricks && CheckPrevData(suit[0], finishedTricks)))
            return suit[0];
        // A suit of three or more gives its third card; a shorter one gives way to the hand's
        // lowest.
        return suit is [_, _, var third, ..] ? third : hand.PlayAnyLowestCard();
    }

    static ICard TryToWin(List<ICard> suit, List<RoundData> finishedTricks, RoundData trick)
    {
        var cheapestWinner = GetPlayCardIndex(suit, trick.IsCut, trick.ValueToBeat);
        if (cheapestWinner < 0)
            return PlayLowestCard(suit);
        // Nobody plays after the last card, so the cheapest winner is enough. Earlier, only a top
        // card that passes CheckPrevData is spent, and none on a trick already cut.
        if (trick.AwaitsLastCard)
            return suit[cheapestWinner];
        return !trick.IsCut && CheckPrevData(suit[0], finishedTricks) ? suit[0] : PlayLowestCard(suit);
    }
}
