namespace IndianRummy;

/// <summary>One of the 106 cards. Cards are compared by identity: each has a twin in the other pack.</summary>
public sealed partial class IndianRummyCard
{
    public const int Ace = 1, Queen = 12, King = 13;

    /// <summary>What an ace is worth while a sequence that ends in it is tested.</summary>
    public const int HighAce = 14;

    const int MostPoints = 10;

    public CardType cardType;
    public CardHolder cardHolder;

    /// <summary>0 for a printed joker, then ace to king.</summary>
    public int cardValue;

    /// <summary>What the card costs in a group that does not count.</summary>
    public int point;

    /// <summary>Which of the two packs it is from.</summary>
    public int deckIndex;

    /// <summary>A printed joker, or a card of the cut joker's value.</summary>
    public bool jokerCard;

    public int groupIndex;

    public IndianRummyCard(int cardType, int value, int deckIndex = 0) => CardSetup(cardType, value, deckIndex);

    /// <summary>In the order in which a hand is sorted.</summary>
    public enum CardType { Spades, Diamonds, Clubs, Hearts, Joker }

    public enum CardHolder { HideDeck, OpenDeck, Player, AI }

    public int cardTypeIndex => (int)cardType;

    public void CardSetup(int cardType, int value, int deckIndex)
    {
        (this.cardType, cardValue, this.deckIndex) = ((CardType)cardType, value, deckIndex);
        point = value == Ace ? MostPoints : Math.Min(value, MostPoints);
        jokerCard = this.cardType == CardType.Joker;
    }

    public void MakeWild() => (jokerCard, point) = (true, 0);

    public int ValueWith(int aceValue) => cardValue == Ace ? aceValue : cardValue;

    public bool IsTwinOf(IndianRummyCard other) => other != this && other.cardValue == cardValue && other.cardType == cardType;

    public override string ToString() => $"{cardType}  {cardValue}";
}
