using VELTO_KIT;

namespace Sevens;

/// <summary>Of one suit, by <see cref="SevenCard.IndexPos"/>: the cards that may be played or have been.</summary>
public sealed record UnlockedCards(CardType CardType, bool[] Flags);

/// <summary>The four suits as they grow outward from their sevens. At first only the seven of hearts may be played.</summary>
public sealed class SuitRuns
{
    public readonly List<UnlockedCards> m_UnlockCards =
        [.. Card.Suits.Select(suit => new UnlockedCards(suit, new bool[SevenCard.SuitLength]))];

    public SuitRuns() => Unlock(CardType.HEART, SevenCard.Middle);

    public bool IsUnlocked(CardType suit, int index) => m_UnlockCards[(int)suit].Flags[index];

    public bool IsUnlocked(SevenCard card) => IsUnlocked(card.CardType, card.IndexPos);

    public List<ICard> Playable(List<ICard> hand) => hand.FindAll(card => IsUnlocked((SevenCard)card));

    /// <summary>Plays a card, which opens its neighbours.</summary>
    public void UnlockCard(SevenCard card)
    {
        if (card is { CardType: CardType.HEART, Side: 0 })
            UnlockSevens();
        for (var index = card.IndexPos - 1; index <= card.IndexPos + 1; index++)
            Unlock(card.CardType, Math.Clamp(index, 0, SevenCard.SuitLength - 1));
    }

    void UnlockSevens() => m_UnlockCards.ForEach(suit => Unlock(suit.CardType, SevenCard.Middle));

    void Unlock(CardType suit, int index) => m_UnlockCards[(int)suit].Flags[index] = true;
}
