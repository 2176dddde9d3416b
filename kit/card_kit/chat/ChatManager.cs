using VELTO_KIT;

/// <summary>A table's chat: a seat shows a message, and one bot may answer. It sits on the node of the seat pool.</summary>
public sealed class ChatManager : Singleton<ChatManager>
{
    const int PersonsSeat = 0;

    /// <summary>Lets bots speak while an exchange is on the screen.</summary>
    public bool m_AllowMultipleAtATime;

    /// <summary>The probability that a bot's message stays unanswered.</summary>
    public float m_ReactionChance = .5f;

    List<Player> players = [];
    bool emojiSequenceRunning;

    public static ChatManager? instance => Instance;

    /// <summary>False when the message was refused, which never happens to the person.</summary>
    /// <param name="player">The bot that should answer; by default any.</param>
    public bool TrytoBroadcastMessage(int senderIndex, string message, Player? player = null)
    {
        InitPlayersToChat();
        if (emojiSequenceRunning && !m_AllowMultipleAtATime && senderIndex != PersonsSeat)
            return false;

        emojiSequenceRunning = true;
        ((IPlayerChat)players[senderIndex]).ShowChatMessageInUI(message, () => Answer(senderIndex, message, player));
        return true;
    }

    public void InitPlayersToChat()
    {
        if (players.Count == 0)
            players = Node.Get<PlayerPool>()?.GetPlayers() ?? [];
    }

    void Answer(int senderIndex, string message, Player? preferred)
    {
        var candidates = players.FindAll(seat => !seat.IsPerson && seat.indexInPlayerPool != senderIndex);
        if (candidates.Count == 0 || (senderIndex != PersonsSeat && Chance.Value < m_ReactionChance))
        {
            emojiSequenceRunning = false;
            return;
        }

        var answering = (IPlayerChat)(candidates.Find(seat => seat == preferred) ?? Chance.Pick(candidates));
        answering.ShowChatMessageInUI(answering.GetReaction(message), () => emojiSequenceRunning = false);
    }
}
