namespace VELTO_KIT;

/// <summary>A seat of a trick game: it plays one card a turn and shows its feelings. Which card is left to the game.</summary>
public abstract class TrickPlayer(TrickTableUI table) : Player, IPlayerChat
{
    const float ChanceToReact = .25f;

    /// <summary>Every card of the hand answers the pointer again.</summary>
    public void EnableAllCardsInUI() => cardPool.AllowAll();

    /// <summary>The faces take the order of the hand.</summary>
    public void SyncCards() => cardPool.SyncRevealedCards(distributedCards);

    /// <summary>Now and then a bot says what it feels; the person's seat never speaks by itself.</summary>
    /// <param name="answering">The bot that should answer; by default any.</param>
    public void SetReaction(string msg, Player? answering = null)
    {
        if (!IsPerson && Chance.Value < ChanceToReact)
            ChatManager.instance?.TrytoBroadcastMessage(indexInPlayerPool, msg, answering);
    }

    public string GetReaction(string? initialMessage) => Banter.AnswerTo(initialMessage);

    public void ShowChatMessageInUI(string messageToShow, Action callback)
    {
        Log.Info("showing text");
        table.ShowMessage(indexInPlayerPool, messageToShow, callback);
    }

    protected override void OnCardsPlayed(List<ICard> playedCards, Action finishCallback)
    {
        Log.Info($"Played cards count {playedCards.Count}");
        foreach (var card in playedCards)
        {
            Log.Info("Removing cards " + card);
            distributedCards.Remove(card);
        }
        cardPool.PlayCards(playedCards, finishCallback);
    }

    /// <summary>Calls the person to the table and waits for one of the <paramref name="playable"/> cards.</summary>
    protected void AskPerson(List<ICard> playable, Action<ICard> chosen)
    {
        VibrationSystem.instance?.Vibrate(VibrationSystem.DurationType.MEDIUM_SHORT);
        CommonCardGameAudioClipDB.Play(clips => clips.CLIENT_TURN);
        table.SetTurnIndicator(true);
        cardPool.AllowOnly(playable);
        cardPool.GetPlayedCardsFromPlayerInput(OnChoice, dragToPlay: true);

        void OnChoice(List<ICard> cards)
        {
            table.SetTurnIndicator(false);
            EnableAllCardsInUI();
            chosen(cards[0]);
        }
    }

    /// <summary>The jolt that goes with the first card of a suit that could not be led so far.</summary>
    protected static void CardBreak()
    {
        ShakeController.instance?.SetRippleEffect(Vector2.Zero, 1);
        VibrationSystem.instance?.Vibrate(VibrationSystem.DurationType.MEDIUM);
        CommonCardGameAudioClipDB.Play(clips => clips.TRUMP_BREAK);
    }
}
