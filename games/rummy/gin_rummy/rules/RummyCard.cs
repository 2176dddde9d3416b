namespace Rummy;

/// <summary>One of the 52 cards. The ace is low only.</summary>
public sealed partial class RummyCard
{
    public const int King = 13;

    const int MostPoints = 10;

    /// <summary>From the ace, 1, to the king.</summary>
    public int cardValue;

    public CardType cardType;
    public CardHolder cardHolder;

    /// <summary>The card lies in a meld of its seat.</summary>
    public bool isMatch;

    public RummyCard(int cardType, int value) => CardSetup(cardType, value);

    /// <summary>In the order in which a hand is sorted.</summary>
    public enum CardType { Spades, Diamonds, Clubs, Hearts }

    public enum CardHolder { HideDeck, OpenDeck, Player, AI }

    public int point => Math.Min(cardValue, MostPoints);

    public int cardTypeIndex => (int)cardType;

    public void CardSetup(int _cardType, int _value) => (cardType, cardValue) = ((CardType)_cardType, _value);

    public void SetCardHolder(CardHolder _cardHolder) => cardHolder = _cardHolder;

    public void SetMatchCard(bool _isMatch) => isMatch = _isMatch;

    /// <summary>Its neighbour in a run, above or below.</summary>
    public bool IsNextTo(RummyCard other) => cardType == other.cardType && Math.Abs(cardValue - other.cardValue) == 1;

    /// <summary>The two could lie side by side in a run or a set.</summary>
    public bool IsPartnerOf(RummyCard other) => other != this && (IsNextTo(other) || cardValue == other.cardValue);

    public override string ToString() => $"{cardType}  {cardValue}";
}
