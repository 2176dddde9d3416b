using TavoKit.Analytics;
using App = TavoKit.GameManagementSystem.GameManager;

namespace VELTO_KIT;

/// <summary>One deal: cards, bids, rounds and the score. One object serves all games of a match.</summary>
public abstract class Game : Component
{
    const float SkipSeconds = 1.25f;

    public Round m_Round = null!;

    /// <summary>None at a table without bids.</summary>
    public Call? m_CallSystemObject;

    /// <summary>The seat that starts the game, and from then on the seat that starts the next round.</summary>
    public int gameStarterIndex;

    protected readonly List<RoundData> previousRoundData = [];
    protected List<Player> players = [];
    protected List<ICard> cards = [];
    protected IGameData gameData = null!;
    protected List<GameData> previousGameData = [];
    protected GameData currentGameData = new();
    protected Dictionary<int, List<ICard>> NonPlayedCardsOfPlayers = [];

    /// <summary>The games finished before this one.</summary>
    protected int currentGameIndex;

    /// <summary>This game goes on from a saved one.</summary>
    protected bool resumeGameState;

    /// <summary>The bids are still to be made.</summary>
    protected bool resumeCall = true;

    protected bool dataSavedAlready;

    protected Action<List<RoundData>?, RoundData?> dataSaveCallback = null!;
    protected Action<GameData> saveGameCallback = null!;
    protected Action gameFinishedCallback = null!;
    protected Action gameDismissCallback = null!;
    protected Action<int> forceSetGameStarter = null!;

    /// <summary>The last round is finished. A game in which cards stay unplayed, or lie outside the hands, counts its rounds.</summary>
    protected virtual bool IsPlayedOut => previousRoundData.Count > 0 && players.All(player => player.distributedCards.Count == 0);

    public void Init(
        List<Player> seats, List<ICard> shuffledCards, int starter, IGameData record,
        Action<List<RoundData>?, RoundData?> saveState, Action<GameData> saveResult,
        Action finished, Action dismissed, Action<int> setNextStarter)
    {
        players = seats;
        cards = shuffledCards;
        gameStarterIndex = starter;
        gameData = record;
        dataSaveCallback = saveState;
        saveGameCallback = saveResult;
        gameFinishedCallback = finished;
        gameDismissCallback = dismissed;
        forceSetGameStarter = setNextStarter;

        previousGameData = record.AllGameData;
        currentGameIndex = previousGameData.Count;
        previousRoundData.Clear();
        previousRoundData.AddRange(record.PreviousRoundData);
        currentGameData = new GameData();
        dataSavedAlready = false;
        m_Round.decidedCallback = OnRoundDecided;

        RestoreBids();
        RestoreProgress();
        OnGameInitialized();
    }

    public virtual void StartGame()
    {
        Log.Info("Starting Game ##########################");
        if (m_CallSystemObject != null && resumeCall)
            m_CallSystemObject.StartCallIteration([.. players.Cast<IPlayerCall>()], currentGameIndex, StartRound);
        else
            StartRound();
    }

    /// <summary>Deals <see cref="cards"/>, to each seat through <see cref="Player.SetCards"/>.</summary>
    public abstract void DistributeCards();

    public virtual void DistributeExistingCards()
    {
        foreach (var player in players)
        {
            if (NonPlayedCardsOfPlayers.GetValueOrDefault(player.indexInPlayerPool) is { Count: > 0 } hand)
                player.SetCards(hand);
        }
    }

    /// <summary>Asked after each round: true while there is another to play.</summary>
    public abstract bool ProceedToNextRound();

    /// <summary>A game that needs more than a score for each seat makes its whole result here.</summary>
    public virtual GameData? CalculateScoreData(GameData? previousResult, List<RoundData> rounds) => null;

    /// <summary>Each seat's score; asked only when <see cref="CalculateScoreData"/> made no result.</summary>
    public abstract Dictionary<int, int> CalculateScore(List<RoundData> rounds);

    public virtual Dictionary<int, float>? GetExtraScore() => null;

    /// <summary>
    /// Deals or restores the hands and makes the round ready. Play does not begin here:
    /// an override calls this first, shows the deal, and then calls <see cref="StartGame"/>.
    /// </summary>
    protected virtual void OnGameInitialized()
    {
        if (resumeGameState)
        {
            DistributeExistingCards();
            RestoreRoundInProgress();
        }
        else
        {
            DistributeCards();
        }

        SaveHands();
        InitRoundFromHand(gameData.CurrentRoundData.playedCards.Count);
    }

    /// <summary>
    /// A round has its winner, and its cards are still to be gathered. A table that can't restore them scores its last round here,
    /// so that leaving it now takes nothing back.
    /// </summary>
    protected virtual void OnRoundDecided(RoundData round) { }

    /// <summary>False leaves the end of the game to the game itself: nothing is scored and no board is shown.</summary>
    protected virtual bool CheckGameValidity() => true;

    /// <summary>Shows the game's result, and calls back when the person has closed it.</summary>
    protected abstract void ShowScoreboard(Action done);

    /// <summary>Gives each seat its hand, in seat order.</summary>
    protected void HandOut(IEnumerable<List<ICard>> hands)
    {
        foreach (var (player, hand) in players.Zip(hands))
            player.SetCards(hand);
    }

    /// <summary>The usual deal as it is seen: seat by seat from the starter, the cards fly out and spread.</summary>
    protected void ShowDeal(Action done, bool turnPersonsCards = true) =>
        StartRoutine(DealAnimation.Run(players, gameStarterIndex, turnPersonsCards, done));

    protected void InitRoundFromHand(int handCount) => m_Round.Init(
        previousRoundData, gameData.CurrentRoundData, players, gameStarterIndex, handCount, dataSaveCallback, OnRoundCompleted);

    protected void StartRound()
    {
        // A match can be left between the save of a game's last round and its score.
        if (resumeGameState && IsPlayedOut)
            GoOnAfterRound();
        else
            m_Round.StartRound();
    }

    /// <summary>Writes the record with the hands as they are: after the deal, and when cards move outside a turn.</summary>
    protected void SaveHands()
    {
        gameData.NonPlayedCards = Player.HandsOf(players);
        dataSaveCallback(null, null);
    }

    /// <param name="rounds">By default those that are finished.</param>
    protected void SaveGame(List<RoundData>? rounds = null)
    {
        rounds ??= previousRoundData;
        dataSavedAlready = true;
        currentGameData = CalculateScoreData(previousGameData.LastOrDefault(), rounds) ?? new GameData
        {
            scoreOfAllPlayers = CalculateScore(rounds),
            extraDataOfAllPlayers = GetExtraScore(),
        };
        saveGameCallback(currentGameData);
    }

    /// <summary>Clears the table and ends the game with the rounds played so far.</summary>
    protected void SkipGame()
    {
        foreach (var player in players)
            player.cardPool.ResetPool(player == players[^1] ? () => After(SkipSeconds, OnAllRoundCompleted) : null);
    }

    void RestoreBids()
    {
        resumeCall = m_CallSystemObject == null || gameData.AllPlayerCallsInLastGame.Count == 0;
        if (resumeCall)
            return;

        foreach (var (seat, call) in gameData.AllPlayerCallsInLastGame)
            ((IPlayerCall)players[seat]).Call = call;
    }

    void RestoreProgress()
    {
        resumeGameState = gameData.HasGameInProgress;
        if (!resumeGameState)
            return;

        Log.Info("Resuming ....................." + gameData.NonPlayedCards.Count);
        NonPlayedCardsOfPlayers = gameData.NonPlayedCards;
        if (previousRoundData.Count > 0)
            gameStarterIndex = previousRoundData[^1].winnerPlayerIndex;
        Log.Info("Starter INIT >>>>> " + gameStarterIndex);
    }

    void RestoreRoundInProgress()
    {
        var played = gameData.CurrentRoundData.playedCards;
        if (played.Count == 0)
            return;

        // Counted from who played last, since a round need not be led by its starter.
        gameStarterIndex = (played.Keys.Last() + 1) % players.Count;
        Log.Info("HandCount >>>>> " + played.Count);
        Log.Info("Starter >>>>> " + gameStarterIndex);
        foreach (var (seat, playedCards) in played)
            players[seat].cardPool.SimulatePlayedCards(playedCards);
    }

    void OnRoundCompleted(RoundData round)
    {
        previousRoundData.Add(round);
        gameData.CurrentRoundData = new RoundData();
        SaveRoundData();
        GoOnAfterRound();
    }

    void SaveRoundData() => dataSaveCallback(previousRoundData, gameData.CurrentRoundData);

    void GoOnAfterRound()
    {
        if (ProceedToNextRound())
            ReinitializeRound();
        else
            OnAllRoundCompleted();
    }

    void ReinitializeRound()
    {
        m_Round.ResetRound();
        gameStarterIndex = previousRoundData[^1].winnerPlayerIndex;
        InitRoundFromHand(0);
        m_Round.StartRound();
    }

    void OnAllRoundCompleted()
    {
        SystemAnalyticsHandler.OnLeadComplete();
        if (!CheckGameValidity())
            return;

        if (!dataSavedAlready)
            SaveGame();
        ShowScoreboard(gameFinishedCallback);

        var visit = GameManager.instance?.RandomID ?? "";
        if (App.Instance?.LoadedGame is { } entry)
            GameAnalytics.LogEvents(true, "cards", 1, entry.AnalyticsPrefix, "", "", visit, entry.Id, false);
    }
}
