using TavoKit.Analytics;
using TavoKit.MatchID;
using static TavoKit.Analytics.AnalyticsEventsExtras;

namespace BubbleShooter;

/// <summary>Begins and ends a level, reports it, and moves on to the next.</summary>
sealed class GameManager : Singleton<GameManager>
{
    public enum GameStatus { GameStart, GameOver, Playing }

    public enum WinLoseStatus { None, Win, Lose }

    public const int ExtraShots = 10;

    const string StatisticsName = "bubble_pop";

    string _matchId = "";
    bool isReported;

    public event Action? onGameStart, onGameOver, onBubbleRePosition, onSwapBubble;

    public GameStatus gameStatus { get; private set; }

    public WinLoseStatus winLoseStatus { get; private set; }

    public bool isGameOver => gameStatus == GameStatus.GameOver;

    static Database State => Database.Shared;

    static BubbleUIManager Screens => BubbleUIManager.Instance!;

    public void GameStart()
    {
        SystemAnalyticsHandler.OnGameStarted(GameModes.GMODE_1P, State.currentLevel);
        MatchStats.Start(StatisticsName, _matchId);
        Log.Info($"game_start {_matchId}");

        (gameStatus, isReported) = (GameStatus.Playing, false);
        Screens.ShowLauncher();
        onGameStart?.Invoke();
    }

    /// <summary>Acts once: the launcher and the grid can both notice the end.</summary>
    public void GameOver(WinLoseStatus result)
    {
        if (isGameOver)
            return;

        ReportEnd(result);
        (gameStatus, winLoseStatus) = (GameStatus.GameOver, result);
        onGameOver?.Invoke();
        SystemAnalyticsHandler.OnLeadComplete();
    }

    /// <summary>A level may be decided before it is over, but is reported once.</summary>
    public void ReportEnd(WinLoseStatus result)
    {
        if (isReported)
            return;

        isReported = true;
        int position = result == WinLoseStatus.Lose ? -1 : 1;
        SystemAnalyticsHandler.OnGameDecided(position, GameModes.GMODE_1P, State.currentLevel);
        MatchStats.End(StatisticsName, _matchId, position);
        Log.Info($"game_end {_matchId}");
    }

    /// <summary>A won level leads to the next; a lost one stays the current level.</summary>
    public void LevelUpdate()
    {
        if (winLoseStatus == WinLoseStatus.Win)
            State.currentLevel++;
        OfflineDataHandler.init.ReachLevel(State.currentLevel);
    }

    public void BubbleRepositionedAfterCompleteShoot() => onBubbleRePosition?.Invoke();

    public void SwapBubble() => onSwapBubble?.Invoke();

    public void OnBubbleShoot() => Screens.SetBubbleCounterText();

    /// <summary>A level chosen on the map begins with the next scene, so there is nothing to do yet.</summary>
    public void StartLevel() { }

    public void OnRewardVideoShowComplete(bool isSuccessful)
    {
        if (isSuccessful)
        {
            Screens.ShowHide_ExtraBubbleButton(false);
            BubbleGrid.Instance!.Field.AddShots(ExtraShots);
            AudioManager.Instance!.Play_AddMoves();
            Screens.SetBubbleCounterText();
        }
        else
        {
            Log.Info("Reward Video show was Unsuccessful!!");
        }
        PlayerShootController.Instance!.Resume();
    }

    protected override void OnStarted()
    {
        _matchId = MatchIdGeneration.GenerateMatchIdWithGameName("-BUBBLE_POP-");
        PlayerShootController.Instance!.onBubbleFire += OnBubbleShoot;
        BubbleMapManager.Instance!.onClickMap += StartLevel;
    }
}
