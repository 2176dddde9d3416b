using static IndianRummy.IndianRummyUtility;
using Cards = System.Collections.Generic.List<IndianRummy.IndianRummyCard>;

namespace IndianRummy;

// What a bot decides. It sees its own cards and the open one, nothing else.
public partial class IndianRummyHand
{
    /// <summary>The open card that was last taken because it lowered the score; it is never given back.</summary>
    public IndianRummyCard? lastAddCard;

    /// <summary>The score that the hand would have had with the last open card.</summary>
    public int TempScore;

    /// <summary>The candidates of the last discard.</summary>
    public Cards unmatchingCards = [];

    /// <summary>Whether the open card is a joker or completes a group.</summary>
    public bool OpenDeckCheck(IndianRummyCard top)
    {
        if (top.jokerCard)
            return true;
        return !playerCards.Exists(top.IsTwinOf)
            && Unfinished(AiCardsCheck(playerCards)).Exists(group => IndianRummyUtility.OpenDeckCheck([.. group, top]));
    }

    public IndianRummyCard? DrawFrom(IndianRummyPiles piles)
    {
        if (piles.openCardDeck is not [.., var top])
            return piles.GetHideDeckCard();

        var groups = AiCardsCheck([.. playerCards, top]);
        TempScore = GetScore(GetComboList(groups), groups);
        if (TempScore < Score)
            return lastAddCard = piles.GetOpenDeckCard();
        return (OpenDeckCheck(top) ? null : piles.GetHideDeckCard()) ?? piles.GetOpenDeckCard();
    }

    /// <summary>The highest card of the groups that lead nowhere.</summary>
    public IndianRummyCard ChooseDiscard(Random chance)
    {
        var groups = AiCardsCheck(playerCards);
        var (unfinished, leftover) = (Unfinished(groups), groups[^1]);
        var spoiled = Spare(unfinished.Where(group => group.Count >= ShortestMeld).SelectMany(group => group));
        Cards[] candidates =
        [
            spoiled,
            Spare(leftover),
            [.. unfinished.Where(group => group.Count == 1).SelectMany(group => group)],
            [.. unfinished.SelectMany(group => group)],
        ];
        unmatchingCards = candidates.FirstOrDefault(cards => cards.Count > 0) ?? [];

        var choice = unmatchingCards.Count >= 2 ? ByValue(unmatchingCards)[^1]
            : leftover.Count > 0 ? leftover[^1]
            : (playerCards = ByValue(playerCards))[^1];
        return choice != lastAddCard ? choice : chance.Pick(spoiled.Count >= 2 ? spoiled : Spare(playerCards));
    }

    static List<Cards> Unfinished(List<Cards> groups) => groups.FindAll(group => !IndianRummyUtility.OpenDeckCheck(group));

    static Cards ByValue(Cards cards) => [.. cards.OrderBy(card => card.cardValue)];

    Cards Spare(IEnumerable<IndianRummyCard> cards) => [.. cards.Where(card => card != lastAddCard && !card.jokerCard)];
}
