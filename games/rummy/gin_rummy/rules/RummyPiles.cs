using static Rummy.RummyCard;

namespace Rummy;

/// <summary>The cards that are in no hand. In each pile the last card is the top one. The closed pile never runs out.</summary>
public class RummyPiles
{
    const int MostOpenCards = 5, RefillAt = 4;

    public readonly List<RummyCard> hideCardsDeck =
    [
        .. from suit in Enum.GetValues<CardType>()
           from value in Enumerable.Range(1, King)
           select new RummyCard((int)suit, value),
    ];

    public readonly List<RummyCard> openCardsDeck = [];

    /// <summary>Discards that were pushed off the open pile and wait to go back into the closed one.</summary>
    public readonly List<RummyCard> usedCards = [];

    public RummyPiles() => ShuffleCards();

    public void ShuffleCards() => Util.Shuffle(hideCardsDeck);

    public void Swap(int i1, int i2) => (hideCardsDeck[i1], hideCardsDeck[i2]) = (hideCardsDeck[i2], hideCardsDeck[i1]);

    public RummyCard GetHideDeckCard_()
    {
        var top = hideCardsDeck[^1];
        RemoveHideCardDeck(top);
        return top;
    }

    public RummyCard GetOpenDeckCard_()
    {
        var top = openCardsDeck[^1];
        RemoveOpenCardDeck(top);
        return top;
    }

    public void RemoveHideCardDeck(RummyCard rummyCard)
    {
        hideCardsDeck.Remove(rummyCard);
        if (hideCardsDeck.Count <= RefillAt)
            ResetHideDeck();
    }

    public void RemoveOpenCardDeck(RummyCard rummyCard) => openCardsDeck.Remove(rummyCard);

    public void AddOpenCardDeck(RummyCard rummyCard)
    {
        rummyCard.SetCardHolder(CardHolder.OpenDeck);
        openCardsDeck.Add(rummyCard);
        if (openCardsDeck.Count > MostOpenCards)
            AddUsedCards(openCardsDeck[0]);
    }

    public void AddUsedCards(RummyCard card)
    {
        card.SetCardHolder(CardHolder.HideDeck);
        openCardsDeck.Remove(card);
        usedCards.Add(card);
    }

    public void ResetHideDeck()
    {
        hideCardsDeck.AddRange(usedCards);
        usedCards.Clear();
        ShuffleCards();
    }
}
