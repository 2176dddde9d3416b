namespace VELTO_KIT;

/// <summary>One circuit of the table, in which every seat plays once. One object serves all rounds of a table.</summary>
public abstract class Round : Component
{
    const float PopSeconds = .4f;
    const float PopDelaySeconds = .1f;

    public RoundData currentRoundData = new();
    public int currentPlayerIndex;

    /// <summary>Runs when the winner is known, before the cards are gathered.</summary>
    internal Action<RoundData>? decidedCallback;

    protected List<RoundData> previousRoundsData = [];
    protected List<Player> players = [];
    protected Action<RoundData>? roundCompleteCallback;
    protected Action<List<RoundData>, RoundData>? handFinishCallback;

    /// <summary>The seats that have played in this round.</summary>
    protected int handCount;

    public void Init(
        List<RoundData> previousRounds, RoundData? currentRound, List<Player> seats, int seatToPlay, int handsPlayed,
        Action<List<RoundData>, RoundData> handFinished, Action<RoundData> roundCompleted)
    {
        previousRoundsData = previousRounds;
        currentRoundData = currentRound ?? new RoundData();
        players = seats;
        currentPlayerIndex = seatToPlay;
        handCount = handsPlayed;
        handFinishCallback = handFinished;
        roundCompleteCallback = roundCompleted;
        OnRoundInitialized();
    }

    public void ResetRound()
    {
        currentRoundData = new RoundData();
        previousRoundsData = [];
        roundCompleteCallback = null;
        handCount = 0;
    }

    public virtual void StartRound() => NextHand(currentPlayerIndex, OnHandComplete);

    protected virtual void OnRoundInitialized() { }

    protected virtual void onAllHandCompleted()
    {
        currentRoundData.winnerPlayerIndex = GetWinnerPlayerIndex();
        decidedCallback?.Invoke(currentRoundData);
        TakeAwayPlayedCards();
    }

    /// <summary>The winning card pops, and then all cards are swept to its seat.</summary>
    protected virtual void TakeAwayPlayedCards()
    {
        var winnersPool = players[currentRoundData.winnerPlayerIndex].cardPool;
        winnersPool.PopPlayedCard(Sweep, PopSeconds, PopDelaySeconds);

        void Sweep()
        {
            foreach (var player in players)
                player.cardPool.TakeAwayPlayedCards(winnersPool.TakeAwayPoint, player == players[^1] ? Finish : null);
        }

        void Finish() => roundCompleteCallback?.Invoke(currentRoundData);
    }

    protected abstract int GetWinnerPlayerIndex();

    /// <summary>Asks a seat to play and enters its cards. A seat that plays twice in a round is an error.</summary>
    protected void NextHand(int seat, Action done) =>
        players[seat].PlayCards(previousRoundsData, currentRoundData, cards =>
        {
            SavePlayedCards(seat, cards);
            done();
        });

    void SavePlayedCards(int seat, List<ICard> cards) => currentRoundData.playedCards.Add(seat, cards);

    void OnHandComplete()
    {
        handCount++;
        if (handCount >= players.Count)
        {
            onAllHandCompleted();
            return;
        }

        currentPlayerIndex = (currentPlayerIndex + 1) % players.Count;
        handFinishCallback?.Invoke(previousRoundsData, currentRoundData);
        NextHand(currentPlayerIndex, OnHandComplete);
    }
}
