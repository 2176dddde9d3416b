using TavoKit.Analytics;

namespace VELTO_KIT;

/// <summary>The match: it offers a saved one, starts game after game, and ends with the final score.</summary>
public abstract partial class GameController : Component
{
    const float DealAgainSeconds = 1;

    public Game m_Game = null!;
    public GameDataController gameDataController = null!;
    public bool m_GameStartedEvent = true;

    protected List<Player> players = [];
    protected List<ICard> cards = [];
    protected Deck deck = null!;

    /// <summary>The seat that starts the game in progress.</summary>
    protected int gameStarterIndex;

    public IGameData mGameData { get; private set; } = null!;

    public void Init(List<Player> seats, Deck tableDeck)
    {
        players = seats;
        deck = tableDeck;
        cards = deck.Cards;
        gameDataController.Init();
        mGameData = gameDataController.mGameData;
        sessionFile = new SessionFile(m_saveFilename, mGameData.GetType(), cards[0].GetType());

        if (shouldSaveGameData && (resumeGame || resumeFinishedGames) && LoadGameData())
        {
            Log.Info("RESUME >>>>>");
            PromptPreviousGameDataLoaded(OnResumeAnswered);
        }
        else
        {
            StartMatch();
        }

        if (m_GameStartedEvent)
            SystemAnalyticsHandler.OnGameStarted(AnalyticsEventsExtras.GameModes.GMODE_1P, -1);
    }

    /// <summary>Starts the first game. An override restores a resumed match's totals before it calls this.</summary>
    protected virtual void OnGameControllerInitialized()
    {
        // An older file may hold a match that was left on its last board.
        if (mGameData.AllGameData.Count > 0 && !mGameData.HasGameInProgress && IsMatchDecided())
            FinishMatch();
        else
            ShuffleAndDeal();
    }

    /// <summary>Asked once after each game: true when another follows.</summary>
    protected abstract bool ProceedToNextGame();

    /// <summary>Whether the finished games of a resumed match leave nothing to play. Changes nothing.</summary>
    protected abstract bool IsMatchDecided();

    /// <summary>Shows the result of the match, which is booked by then.</summary>
    protected abstract void FinalScoreCalculation();

    /// <summary>Whether the person is the winner. Asked only of a decided match.</summary>
    protected virtual bool IsMatchWon() => false;

    /// <summary>Books a decided match. An override adds the game's own statistics.</summary>
    protected virtual void ReportMatch(bool isWon) =>
        SystemAnalyticsHandler.OnGameDecided(isWon ? 1 : -1, AnalyticsEventsExtras.GameModes.GMODE_1P, -1);

    /// <summary>Asks whether to go on with the saved match.</summary>
    protected virtual void PromptPreviousGameDataLoaded(Action<bool> answer) => answer(true);

    /// <summary>Tells the person that the game is dealt again.</summary>
    protected virtual void PromptGameDismissal(Action done) => done();

    void OnResumeAnswered(bool resume)
    {
        if (resume)
        {
            Log.Info("Resuming previous game");
        }
        else
        {
            RemoveSavedGameData();
            mGameData = gameDataController.PrepareData();
        }
        StartMatch();
    }

    void StartMatch()
    {
        gameStarterIndex = mGameData.AllGameData.Count % players.Count;
        OnGameControllerInitialized();
    }

    void ShuffleAndDeal()
    {
        deck.ShuffleCards();
        m_Game.Init(
            players, cards, gameStarterIndex, mGameData,
            SetGameStateData, SaveGameData, OnCurrentGameCompleted, onCurrentGameDismissed, OnCurrentGameSkipped);
    }

    void OnCurrentGameCompleted()
    {
        if (ProceedToNextGame())
            ReInitializeGame();
        else
            FinishMatch();
    }

    void ReInitializeGame()
    {
        gameStarterIndex = (gameStarterIndex + 1) % players.Count;
        ShuffleAndDeal();
    }

    void FinishMatch()
    {
        BookMatch();
        FinalScoreCalculation();
        Log.Info("Match Ended");
    }

    void OnCurrentGameSkipped(int starter)
    {
        if (starter >= 0)
            gameStarterIndex = starter;
    }

    void onCurrentGameDismissed()
    {
        // The next deal moves the starter on again, so the same seat starts.
        gameStarterIndex--;
        ClearGameStateData();
        SaveGamedatas();
        foreach (var player in players)
            player.cardPool.ResetPool();
        PromptGameDismissal(() => After(DealAgainSeconds, ReInitializeGame));
    }
}
