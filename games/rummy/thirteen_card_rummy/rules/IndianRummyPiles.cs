using static IndianRummy.IndianRummyCard;

namespace IndianRummy;

/// <summary>The cards that are in no hand. In each pile the last card is the top one.</summary>
public class IndianRummyPiles
{
    const int Packs = 2, MostOpenCards = 5, RefillAt = 9;

    public readonly List<IndianRummyCard> hideCardDeck = [], openCardDeck = [];

    /// <summary>All but the printed jokers.</summary>
    public readonly List<IndianRummyCard> allCards = [];

    /// <summary>Discards that were pushed off the open pile and wait to go back into the closed one.</summary>
    public readonly List<IndianRummyCard> tempHideCardDeck = [];

    /// <summary>The cut joker: the closed pile's bottom card, once it is turned up.</summary>
    public IndianRummyCard? fixedJokerCard;

    public IndianRummyPiles()
    {
        CreateCards();
        ShuffleCards();
    }

    public void ShuffleCards() => Util.Shuffle(hideCardDeck);

    public void Swap(int a, int b) => (hideCardDeck[a], hideCardDeck[b]) = (hideCardDeck[b], hideCardDeck[a]);

    /// <summary>The bottom card is never drawn.</summary>
    public IndianRummyCard? GetHideDeckCard()
    {
        if (hideCardDeck is not [_, .., var top])
            return null;
        RemoveHideCard(top);
        return top;
    }

    public IndianRummyCard? GetOpenDeckCard()
    {
        if (openCardDeck is not [.., var top])
            return null;
        RemoveOpenCard(top);
        return top;
    }

    public void RemoveHideCard(IndianRummyCard card)
    {
        if (hideCardDeck.Remove(card) && hideCardDeck.Count == RefillAt)
            HideDeckRestart();
    }

    public void RemoveOpenCard(IndianRummyCard card) => openCardDeck.Remove(card);

    public void PutOnOpenPile(IndianRummyCard card)
    {
        card.cardHolder = CardHolder.OpenDeck;
        openCardDeck.Add(card);
        if (openCardDeck.Count <= MostOpenCards)
            return;

        tempHideCardDeck.Add(openCardDeck[0]);
        openCardDeck.RemoveAt(0);
    }

    /// <summary>Shuffles the set-aside cards in just above the cut joker.</summary>
    public void HideDeckRestart()
    {
        if (hideCardDeck.Count > RefillAt)
            return;

        Util.Shuffle(tempHideCardDeck);
        foreach (var card in tempHideCardDeck)
        {
            card.cardHolder = CardHolder.HideDeck;
            hideCardDeck.Insert(1, card);
        }
        tempHideCardDeck.Clear();
    }

    /// <summary>Every card of the cut joker's value becomes wild; for a printed joker, every ace.</summary>
    public virtual void MakeAllJokerCard()
    {
        if (fixedJokerCard == null)
            return;

        var wildValue = fixedJokerCard.cardType == CardType.Joker ? Ace : fixedJokerCard.cardValue;
        foreach (var card in allCards.Where(card => card.cardValue == wildValue))
            card.MakeWild();
    }

    void CreateCards()
    {
        for (var pack = 0; pack < Packs; pack++)
        {
            var cards = (
                from suit in Enumerable.Range(0, (int)CardType.Joker)
                from value in Enumerable.Range(Ace, King)
                select new IndianRummyCard(suit, value, pack)).ToList();
            allCards.AddRange(cards);
            hideCardDeck.AddRange([.. cards, new IndianRummyCard((int)CardType.Joker, 0, pack)]);
        }
    }
}
