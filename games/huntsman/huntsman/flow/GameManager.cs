using Tavo.Kit;
using TavoKit.Analytics;
using TavoKit.GameManagementSystem;
using static Huntsman2D.Managers;
using static TavoKit.Analytics.AnalyticsEventsExtras;
using Shell = TavoKit.GameManagementSystem.GameManager;

namespace Huntsman2D;

/// <summary>Lives from the opening of the game to its closing, and carries the level number and the flags from scene to scene.</summary>
sealed class GameManager : SingletonNode<GameManager>
{
    const string StatisticsName = "huntsman";
    const float PanelDelay = 1.3f;

    public Action? onPlayerDeath, onLevelComplete, onPause, onUnPause;

    /// <summary>For development: starts and wins go unreported, and made levels begin by themselves.</summary>
    public bool isTesting { get; init; }

    public bool isProcedural, isFirst, isPlayerDead, isLevelComplete, isReplaying, isPaused, gameStarted;
    public int levelIndex, totalCoinAmount, collectedCoinAmountFromLevel;
    public Player? player;

    string? ownGameId;

    /// <summary>A level ends once, by its first outcome.</summary>
    public bool HasLevelEnded { get; set; }

    protected override bool KeepsFirst => true;

    public void OnStageStart()
    {
        isReplaying = SaveLoad.IsReplaying();
        levelIndex = SaveLoad.GetCurrentLevelIndex();
        collectedCoinAmountFromLevel = 0;
        isPlayerDead = isLevelComplete = isPaused = HasLevelEnded = false;
        Audio.bgMusicSrc.Pitch = 1;
        MatchStart();
    }

    /// <summary>Lets go of the scene that has ended: its listeners, its player and a slow motion that it left running.</summary>
    public void OnStageEnd()
    {
        (onPlayerDeath, onLevelComplete, onPause, onUnPause) = (OnCurrentPlayerDeath, null, OnGamePause, OnGameUnPause);
        player = null;
        Clock.TimeScale = 1;
    }

    public void OnLevelEnd(bool isDead)
    {
        if (HasLevelEnded || !IsAlive)
            return;
        HasLevelEnded = true;
        Controls.hasControl = false;
        if (isDead)
        {
            MatchFail();
            Screens.LoadNextLevel(loadDelay: 2, fadeInDelay: 1);
            return;
        }

        Log.Contain(onLevelComplete);
        MatchComplete();
        Screens.HideGameplayUI();
        LevelComplete.ShowLevelCompletePanel(PanelDelay);
        Screens.OnLevelComplete();
        SaveLoad.SetLevelIndex(++levelIndex);
    }

    public void TogglePause(bool state)
    {
        if (!gameStarted)
            return;
        Controls.hasControl = !state;
        Audio.CheckToPlayMusic();
        Log.Contain(state ? onPause : onUnPause);
    }

    public void SetIsFirst(bool state) => SaveLoad.SetIsFirst(isFirst = state);

    /// <summary>Not once the game is closed: by then the shell may have opened another.</summary>
    public void ReloadScene()
    {
        if (IsAlive)
            GameShell.ReloadScene();
    }

    protected override void OnCreated()
    {
        KeepAcrossScenes();
        if (SaveLoad.CheckIfNewUpdateInstalled(Device.Version))
            ShopData.Shared.Reset();
        isFirst = SaveLoad.IsFirst();
        totalCoinAmount = SaveLoad.GetCoinAmount();
        OnStageEnd();
        ownGameId = Shell.Instance?.LoadedGame?.Id;
        Shell.Instance?.OnGameStateChanged += OnGameStateChange;
    }

    protected override void OnDestroyed()
    {
        Clock.TimeScale = 1;
        Shell.Instance?.OnGameStateChanged -= OnGameStateChange;
    }

    static void ReportEnd(int result, int level, string word)
    {
        SystemAnalyticsHandler.OnGameComplete(result, GameModes.GMODE_1P, level);
        MatchStats.End(StatisticsName, UIManager.MatchId, result);
        Log.Info($"Qent - GameEnd - Huntsman - {word} : {UIManager.MatchId}");
    }

    void MatchStart()
    {
        if (isTesting)
            return;
        Log.Info("Match Start");
        SystemAnalyticsHandler.OnGameStarted(GameModes.GMODE_1P, levelIndex);
        MatchStats.Start(StatisticsName, UIManager.MatchId, count: levelIndex);
        Log.Info($"Qent - GameStart - Huntsman : {UIManager.MatchId}");
    }

    void MatchComplete()
    {
        if (!isTesting)
            ReportEnd(1, levelIndex, "Win");
    }

    void MatchFail() => ReportEnd(-1, levelIndex, "Loss");

    void OnCurrentPlayerDeath()
    {
        isPlayerDead = true;
        OnLevelEnd(isDead: true);
    }

    void OnGamePause() => isPaused = true;

    void OnGameUnPause() => isPaused = false;

    void OnGameStateChange(object? sender, GameLifeCycleEventArgs e)
    {
        Log.Info($"OnGameStateChanged  :   {e.StateChangeCommand}");
        // Opening another game from the exit dialog raises no quit.
        if (e.StateChangeCommand == StateChangeCommand.GAME_QUIT || Shell.Instance?.CurrentGame?.Id != ownGameId)
            Destroy();
    }
}
