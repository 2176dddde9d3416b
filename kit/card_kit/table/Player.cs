namespace VELTO_KIT;

public enum PlayerType { AI = 0, CLIENT = 1 }

/// <summary>One seat: it holds a hand, and chooses cards from it when the round asks.</summary>
public abstract class Player : Component
{
    public int indexInPlayerPool;
    public PlayerType playerType;
    public CardPool cardPool = null!;
    public List<ICard> distributedCards = [];

    public bool IsPerson => playerType == PlayerType.CLIENT;

    /// <summary>The hands themselves, not copies, of the seats that hold cards.</summary>
    public static Dictionary<int, List<ICard>> HandsOf(List<Player> players) => players
        .Where(player => player.distributedCards.Count > 0)
        .ToDictionary(player => player.indexInPlayerPool, player => player.distributedCards);

    public void SetCards(List<ICard> cards)
    {
        distributedCards = cards;
        OnCardsSet();
    }

    public List<ICard> GetCards() => distributedCards;

    /// <summary>The deal has brought this seat's faces into its hand, still face down.</summary>
    public virtual void OnCardsArrived(bool turnPersonsCards)
    {
        if (IsPerson && turnPersonsCards)
            cardPool.FlipAllCards();
    }

    /// <summary>The seat's turn: it chooses, shows its choice, and then reports it.</summary>
    public void PlayCards(List<RoundData> previousRoundData, RoundData currentRoundData, Action<List<ICard>> onHandComplete) =>
        GetPlayingCards(previousRoundData, currentRoundData, cards => OnCardsPlayed(cards, () => onHandComplete(cards)));

    /// <summary>The seat's reaction to its own choice: as a rule the cards leave the hand and fly to the table.</summary>
    protected virtual void OnCardsPlayed(List<ICard> playedCards, Action finishCallback) => finishCallback();

    /// <summary>A new hand, dealt or restored, lies in <see cref="distributedCards"/>.</summary>
    protected abstract void OnCardsSet();

    /// <summary>Chooses the cards of this turn, now or later, and calls back exactly once.</summary>
    protected abstract void GetPlayingCards(
        List<RoundData> previousRoundData, RoundData currentRoundData, Action<List<ICard>> cardsPlayedCallback);
}
