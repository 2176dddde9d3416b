/*
 * Picks a bot's card from its hand, the finished tricks and the one on the table. ChooseCard
 * splits on whether the bot leads or follows, and both ways use CheckPrevData on the finished
 * tricks to decide whether a high card is worth playing.
 */
using VELTO_KIT;
using static VELTO_KIT.TrumpPlay;

namespace CallBreak;

/// <summary>The computer's play. It sees its own hand and the tricks, as a person would.</summary>
public static class CallBreakUtility
{
    /// <summary>
    /// Partly chance, so two calls for the same hand may differ; don't sort by it with a library's
    /// sort.
    /// </summary>
    public static int GetCardPackStrength(List<ICard> hand) => HandStrength.Of(hand, Chance.Source);

    public static ICard ChooseCard(List<ICard> cards, List<RoundData> finishedTricks, RoundData trick)
    {
        var hand = new HandBySuits(cards);
        return trick.IsEmpty ? PlayFirstLogicalCard(hand, finishedTricks) : PlayLogicalCard(hand, finishedTricks, trick);
    }

    /// <summary>Of equal values the very first card, if it is among them, or else the last.</summary>
    static int GetMaxCardIndex(List<ICard> cards)
    {
        // Needs at least one card, as Max throws on an empty list. Values 12, 9, 12 give index 0,
        // while 9, 12, 12 give 2.
        var highest = cards.Max(card => card.Value);
        return cards[0].Value == highest ? 0 : cards.FindLastIndex(card => card.Value == highest);
    }

    static ICard PlayFirstLogicalCard(HandBySuits hand, List<RoundData> finishedTricks)
    {
        var highest = hand.Cards[GetMaxCardIndex(hand.Cards)];
        return CheckPrevData(highest, finishedTricks) ? highest : hand.PlayAnyLowestCard();
    }

    static ICard PlayLogicalCard(HandBySuits hand, List<RoundData> finishedTricks, RoundData trick)
    {
        var suit = hand[trick.LedSuit];
        if (suit.Count == 0)
            return hand.TrumpOrDiscard(trick.IsCut, trick.ValueToBeat);

        // A negative index means that no card of the suit wins, so the lowest is given away.
        var cheapestWinner = GetPlayCardIndex(suit, trick.IsCut, trick.ValueToBeat);
        if (cheapestWinner < 0)
            return PlayLowestCard(suit);

        // The top card is spent only when others have yet to play and no trump has cut the trick.
        // For the last to play, the cheapest winner does as well and saves the high card.
        var makesSure = !trick.AwaitsLastCard && !trick.IsCut && CheckPrevData(suit[0], finishedTricks);
        return suit[makesSure ? 0 : cheapestWinner];
    }
}
