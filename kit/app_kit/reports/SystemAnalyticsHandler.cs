using TavoKit.AdsSystem;
using TavoKit.GameManagementSystem;
using static TavoKit.Analytics.AnalyticsEventsExtras;

namespace TavoKit.Analytics;

/// <summary>Where games report their starts and ends. It follows the life cycle and applies each game's ad rules.</summary>
public sealed class SystemAnalyticsHandler : Component
{
    public readonly record struct GameData(string name, string id);

    const int LobbyFrameRate = 300;

    static readonly PerRun<RunState> run = new(() => new RunState());

    GameManager? gameManager;
    AdManager? ads;

    /// <summary>Raised after each step of the life cycle has been handled.</summary>
    public static event Action? OnStateChange
    {
        add => run.Value.StateChanged += value;
        remove => run.Value.StateChanged -= value;
    }

    /// <summary>Raised with the game's id and the player's position when a match, not a level, has ended.</summary>
    public static event Action<string, int>? UpdateLeaderboard
    {
        add => run.Value.MatchEnded += value;
        remove => run.Value.MatchEnded -= value;
    }

    public static List<Game> GamesStarted => run.Value.Started;

    public static List<Game> GamesCompleted => run.Value.Completed;

    /// <summary>The ends counted towards the open game's next interstitial.</summary>
    public static int InteristitialAdCounter
    {
        get => run.Value.CountedEnds;
        private set => run.Value.CountedEnds = value;
    }

    /// <summary>Whether games start against the computer at once, without their own menu.</summary>
    public static bool OneClickGamePlayMode => run.Value.OneClick;

    /// <param name="levelNum">The level played; negative for a match.</param>
    public static void OnGameStarted(GameModes gameMode, int levelNum = -1)
    {
        if (RequireGame() is not { } game)
            return;

        GamesStarted.Add(game);
        Report(AnalyticsEventsCounter.GAME_START, game.AnalyticsPrefix, GetModeName(gameMode), levelNum);
    }

    /// <param name="userPos">The player's finishing position; 1 is a win.</param>
    /// <param name="levelNum">The level played; negative for a match.</param>
    public static void OnGameComplete(int userPos, GameModes gameMode, int levelNum = -1)
    {
        OnGameDecided(userPos, gameMode, levelNum);
        OnLeadComplete();
    }

    /// <summary>
    /// The booking alone, for a result that is yet to be shown. <see cref="OnLeadComplete"/> follows when it is,
    /// so that no ad covers the last moves.
    /// </summary>
    public static void OnGameDecided(int userPos, GameModes gameMode, int levelNum = -1)
    {
        if (RequireGame() is not { } game)
            return;

        Log.Info($"OnGameComplete  : {game.DisplayName}");
        GamesCompleted.Add(game);
        Report(AnalyticsEventsCounter.GAME_END, game.AnalyticsPrefix, GetModeName(gameMode), levelNum);
        if (levelNum < 0)
            run.Value.MatchEnded?.Invoke(game.Id, userPos);
    }

    /// <summary>An end is on the screen, which counts towards an ad: a game's, or that of one deal at a card table.</summary>
    public static void OnLeadComplete()
    {
        if (RequireGame() is { } game)
            JustifyInteristitialAd(game);
    }

    public static void OnButtonPress(ButtonNames btn, int value = -1) =>
        Report(AnalyticsEventsCounter.BTN_PRESS, GetButtonName(btn), number: value);

    public static string GetModeName(GameModes gameMode) => gameMode switch
    {
        GameModes.GMODE_1P => GAME_MODE_1P,
        GameModes.GMODE_2P => GAME_MODE_2P,
        GameModes.GMODE_3P => GAME_MODE_3P,
        GameModes.GMODE_4P => GAME_MODE_4P,
        GameModes.GMODE_5P => GAME_MODE_5P,
        GameModes.GMODE_6P => GAME_MODE_6P,
        _ => "",
    };

    public static GameModes GetModes(int playerCount) => playerCount is >= 1 and <= 6 ? (GameModes)playerCount : GameModes.NONE;

    public static int NumberOfUniqueGamesCompleted() => GamesCompleted.Distinct().Count();

    /// <summary>The game's analytics prefix and id; both are empty outside a game.</summary>
    public static GameData GetCurrentGame() =>
        GameManager.Instance?.LoadedGame is { } game ? new(game.AnalyticsPrefix, game.Id) : new("", "");

    public static void JustifyBannerAd(Game game)
    {
        Log.Info($"GAME {game}");
        if (game.BannerAdPos is Game.BannerAdPosition.TOP or Game.BannerAdPosition.BOTTOM)
            AdManager.Instance?.LoadAndShowBannerAd(game.BannerAdPos == Game.BannerAdPosition.TOP, game.GameSceneOrientation);
        else
            AdManager.Instance?.HideBannerAd();
    }

    /// <summary>Counts one end. An interstitial that is due while none is loaded stays due.</summary>
    public static void JustifyInteristitialAd(Game game)
    {
        if (game.InteristitialState == Game.InteristitialFireState.NONE)
            return;

        InteristitialAdCounter++;
        if (InteristitialAdCounter < game.InteristitialCounter || AdManager.Instance is not { } ads || !ads.LoadInterstitialAd())
            return;

        InteristitialAdCounter = 0;
        if (game.InteristitialDelayTime == 0)
            ads.ShowInterstitialAdForced();
        else
            ads.ShowShowInterstitialAdDelay(game.InteristitialDelayTime);
    }

    protected override void OnStarted()
    {
        gameManager = GameManager.Instance;
        gameManager?.OnGameStateChanged += OnGameStateChanged;

        ads = AdManager.Instance;
        ads?.OnBannerAdLoaded += OnAdEvent;
        ads?.OnInterstitialAdLoaded += OnAdEvent;
        ads?.OnInterstitialAdOpening += OnAdEvent;
        ads?.OnRewardedAdUserEarnedReward += OnAdEvent;
    }

    protected override void OnDestroyed()
    {
        gameManager?.OnGameStateChanged -= OnGameStateChanged;
        ads?.OnBannerAdLoaded -= OnAdEvent;
        ads?.OnInterstitialAdLoaded -= OnAdEvent;
        ads?.OnInterstitialAdOpening -= OnAdEvent;
        ads?.OnRewardedAdUserEarnedReward -= OnAdEvent;
    }

    void OnGameStateChanged(object? sender, GameLifeCycleEventArgs e)
    {
        switch (e.StateChangeCommand)
        {
            case StateChangeCommand.PREREQUISITE:
                Log.Info("App Open");
                break;
            case StateChangeCommand.IN_LOBBY:
                EndPlay();
                ads?.ResetInteristitial();
                Clock.FrameRate = LobbyFrameRate;
                Log.Info($"In lobby, lobby name {e.Lobby?.Name ?? "TAVO_LOBBY"}");
                break;
            case StateChangeCommand.GAME_OPENED:
                GameAnalytics.CalculateAndSendStreamTime();
                ads?.LoadInterstitialAd();
                InteristitialAdCounter = 0;
                break;
            case StateChangeCommand.GAME_LOADING_SCREEN_LOADED:
                ads?.HideBannerAd();
                break;
            case StateChangeCommand.GAME_MODE_SELECTION_SCREEN_LOADED:
                EndPlay();
                break;
            case StateChangeCommand.GAME_SCENE_LOADED:
                Log.Info($"Game Scene Loaded {e.Game?.AnalyticsPrefix}");
                if (e.Game != null)
                    BeginPlay(e.Game);
                break;
            case StateChangeCommand.GAME_SCENE_RELOADED_IMMIDIATE:
                break;
            case StateChangeCommand.GAME_SCENE_RELOADED:
                Log.Info($"Game Scene ReLoaded {e.Game?.AnalyticsPrefix}");
                if (e.Game != null)
                    JustifyBannerAd(e.Game);
                break;
            case StateChangeCommand.GAME_QUIT:
                Log.Info($"Game Quit, Game Name{e.Game?.DisplayName}");
                InteristitialAdCounter = 0;
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(e), e.StateChangeCommand, "No such step");
        }
        run.Value.StateChanged?.Invoke();
    }

    void BeginPlay(Game game)
    {
        JustifyBannerAd(game);
        ads?.ResetInteristitial();
        GameAnalytics.SetPendingStreamFor(game.AnalyticsPrefix, game.Id);
        GameAnalytics.StreamStartTime = Clock.Time;
    }

    void EndPlay()
    {
        Log.Info("Calculate session time");
        GameAnalytics.CalculateAndSendStreamTime();
        ads?.HideBannerAd();
    }

    static void OnAdEvent(object? sender, EventArgs e) => Report(AnalyticsEventsCounter.ADS, GetCurrentGame().name);

    static Game? RequireGame()
    {
        var game = GameManager.Instance?.LoadedGame;
        if (game == null)
            Log.Error("Current Game is null !!! >>>>");
        return game;
    }

    static void Report(string counter, string subject, string mode = "", int number = -1) =>
        GameAnalytics.LogEvents(false, counter, 1, subject, mode, number >= 0 ? $"{number}" : "", "", "", false);

    static string GetButtonName(ButtonNames button) => button switch
    {
        ButtonNames.RATEUS => BTN_RATEUS,
        ButtonNames.SHARE => BTN_SHARE,
        ButtonNames.CHAT => BTN_CHAT,
        ButtonNames.TV => BTN_TV,
        ButtonNames.MULTIPLAYER => BTN_MULTIPLAYER,
        ButtonNames.SEARCH => BTN_SEARCH,
        ButtonNames.PROFILE => BTN_PROFILE,
        ButtonNames.JOIN_FB => BTN_JOIN_FB,
        ButtonNames.DOWNLOAD_KESTREL => BTN_DOWNLOAD_KESTREL,
        _ => "",
    };

    sealed class RunState
    {
        public readonly List<Game> Started = [];
        public readonly List<Game> Completed = [];

        // A setting of its own, not the template's: it would hide the games' modes for two people.
        public readonly bool OneClick = AppSettings.Flag("oneClickGamePlay");

        public int CountedEnds;
        public Action? StateChanged;
        public Action<string, int>? MatchEnded;
    }
}
