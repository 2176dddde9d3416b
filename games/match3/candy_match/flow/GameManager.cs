using Tavo.Kit;
using TavoKit.AdsSystem;
using TavoKit.Analytics;
using static TavoKit.Analytics.AnalyticsEventsExtras;

namespace CandyMatch;

/// <summary>One attempt at a level, from the map to the end menus. Retry and next load the scene again.</summary>
sealed partial class GameManager : Singleton<GameManager>
{
    static readonly PerRun<Attempt> attempt = new(() => new());

    bool isWinKept;

    /// <summary>The part of a second that the player's turns have used since the timer last fell.</summary>
    float secondUsed;

    public GameManager()
    {
        CandyMatchData.Init();
        Board = new(LevelText.Shipped, Chance.Source, (seconds, call) => After(seconds, call));
        UiManager = new(this);
        Board.Events.TurnBegan += PlayerTurn;
        Board.Events.MoveMade += () => BoosterButtonActive(false);
        Board.Events.GoalsChanged += KeepWin;
        Board.Events.Ended += GameOver;
    }

    /// <summary>From 0.</summary>
    public static int CurrentLevel
    {
        get => attempt.Value.Level;
        set => attempt.Value.Level = value;
    }

    public Board Board { get; }

    public UiManager UiManager { get; }

    public int TotalLevel => Board.LevelManager.levelDatas.Count;

    /// <summary>The first level not yet won; with all won, their number.</summary>
    public int LastUnlockLevel => Math.Min(TotalLevel, CandyMatchData.GetData(CandyMatchData.LastLevelKey, 0));

    LevelTally Tally => Board.Tally;

    public void PlayLevel()
    {
        SystemAnalyticsHandler.OnGameStarted(GameModes.GMODE_1P, CurrentLevel);
        var tries = attempt.Value;
        (tries.LevelTryCounter, tries.RetryLevelActive) = (tries.RetryLevelActive ? tries.LevelTryCounter : 0, false);

        Board.LevelManager.LoadLevel(CurrentLevel);
        Board.PlayerPerformanceRating = LevelTally.PerformanceAfter(tries.LevelTryCounter);
        Board.SetupBoard();
        UiManager.ShowLevel(CurrentLevel);
        Board.GenerateCandy();
    }

    public void RetryLevel()
    {
        attempt.Value.LevelTryCounter++;
        ReloadInto(CurrentLevel);
    }

    /// <summary>Back to the map.</summary>
    public void NextLevel() => GameShell.ReloadScene();

    /// <summary>Loads the scene again, past the map.</summary>
    public void ReloadInto(int level)
    {
        (CurrentLevel, attempt.Value.RetryLevelActive) = (level, true);
        GameShell.ReloadScene();
    }

    protected override void OnStarted()
    {
        if (attempt.Value.RetryLevelActive)
        {
            PlayLevel();
        }
        else
        {
            CurrentLevel = LastUnlockLevel;
            UiManager.LoadLevelButtons();
        }
        BoosterButtonUnlock();
    }

    protected override void OnFrame()
    {
        if (!Tally.IsTimed || Board.GameState != GameStateType.MOVE || (secondUsed += Clock.Delta) < 1)
            return;

        secondUsed--;
        Board.DecreaseTime();
    }

    void PlayerTurn(ComplimentType? compliment)
    {
        if (compliment is { } type)
            UiManager.GamePlayUI.SetComplimentText(type);
        BoosterButtonActive(true);
        VibrationSystem.Instance?.Vibrate(VibrationSystem.DurationType.MEDIUM_SHORT);
    }

    /// <summary>Nothing undoes the goals once they are met, but the cascade and the bonus phase may go on for long.</summary>
    void KeepWin()
    {
        if (isWinKept || !Board.LevelManager.IsTargetDone())
            return;

        isWinKept = true;
        StoreStars(atLeast: Math.Max(1, Tally.LevelStar));
        SystemAnalyticsHandler.OnGameDecided(1, GameModes.GMODE_1P, CurrentLevel);
    }

    static void StoreStars(int atLeast) =>
        CandyMatchData.SetLastLevelData(CurrentLevel, Math.Max(atLeast, CandyMatchData.StarsOf(CurrentLevel)));

    void GameOver()
    {
        if (Tally.IsTargetDone)
        {
            VibrationSystem.Instance?.Vibrate(VibrationSystem.DurationType.MEDIUM_HIGH);
            StoreStars(atLeast: Tally.LevelStar);
        }
        else
        {
            SystemAnalyticsHandler.OnGameDecided(-1, GameModes.GMODE_1P, CurrentLevel);
        }
        SystemAnalyticsHandler.OnLeadComplete();

        UiManager.GameOverShow(CurrentLevel);
        if (AdManager.Instance is { } ads && ads.LoadInterstitialAd())
            ads.ShowInterstitialAdIfAllowed();
    }

    /// <summary>What outlasts a reload of the scene.</summary>
    sealed class Attempt
    {
        public int Level, LevelTryCounter;
        public bool RetryLevelActive;
    }
}
