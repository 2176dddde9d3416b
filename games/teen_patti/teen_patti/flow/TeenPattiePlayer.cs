using VELTO_KIT;

namespace TeenPattie;

/// <summary>A seat, the person's or a bot's: its three cards, its chips and how it stands in the hand.</summary>
public sealed class TeenPattiePlayer(TeenPattieGame teenPattieGame, TeenPattieUIManager uiManager) : Player, IPlayerCall, IPlayerChat
{
    const float ChanceToReact = .25f;

    /// <summary>The score of earlier games, by which the deal is balanced.</summary>
    public float total;

    public int winCount;

    public int PlayerChips { get; set; }

    public bool IsPacked { get; set; }

    public bool IsBlind { get; set; } = true;

    /// <summary>The person has looked since the last own turn, and so has not yet bet as a seen player.</summary>
    public bool HasLookedOutOfTurn { get; set; }

    /// <summary>The blind bets of this hand.</summary>
    public int BlindCounter { get; set; }

    /// <summary>The bet being made is a double.</summary>
    public bool IsDouble { get; set; }

    public bool IsSideShow { get; set; }

    public bool IsShow { get; set; }

    /// <summary>What the seat put in on its last turn.</summary>
    public int Call { get; set; }

    public TeenPattieCardPool teenPattieCardPool => (TeenPattieCardPool)cardPool;

    /// <summary>Whether the next seat has to read this seat's bet as a blind one.</summary>
    public bool CountsAsBlind => IsBlind || HasLookedOutOfTurn;

    public void JoinHand()
    {
        (IsBlind, BlindCounter) = (true, 0);
        IsPacked = HasLookedOutOfTurn = IsDouble = IsSideShow = IsShow = false;
    }

    /// <summary>The form of a verb that goes with the seat's name, which is "You" for the person.</summary>
    public string Conjugate(string you, string anyone) => IsPerson ? you : anyone;

    public void SortCards() => distributedCards = TeenPattieUtility.QuickSort(distributedCards);

    public void RevealingCard(int index) => StartRoutine(SendCardsToPlayer(index));

    public void BidCall(Action onCallComplete) =>
        uiManager.ExposeBid(indexInPlayerPool, onCallComplete, teenPattieGame.isTvMatch, teenPattieGame.hasWaitTime);

    public void PlayerPacked(Action onPlayerPacked) => uiManager.DisablePlayerTurn(indexInPlayerPool, onPlayerPacked);

    public string GetReaction(string? initialMessage) => Banter.AnswerTo(initialMessage);

    public void ShowChatMessageInUI(string messageToShow, Action callback) =>
        uiManager.Table.Bubbles[indexInPlayerPool].PlayMessageAnimation(messageToShow, callback);

    public void SetReaction(string msg)
    {
        if (!IsPerson && Chance.Value < ChanceToReact)
            ChatManager.instance?.TrytoBroadcastMessage(indexInPlayerPool, msg);
    }

    public IEnumerable<Wait> DelayedAction(Action action, float delay) => Pauses.Before(action, delay);

    protected override void OnCardsSet()
    {
        SortCards();
        teenPattieCardPool.AddTeenPattiCardsInPool(distributedCards);
    }

    protected override void GetPlayingCards(
        List<RoundData> previousRoundData, RoundData currentRoundData, Action<List<ICard>> cardsPlayedCallback) =>
        throw new NotImplementedException("Teen patti plays no cards to a trick");

    IEnumerable<Wait> SendCardsToPlayer(int index)
    {
        teenPattieCardPool.RevealSingleCardFromQueue(index);
        yield return Wait.Seconds(cardPool.RevealDuration);
        cardPool.UpdateRevealedCardPosition();
    }
}
