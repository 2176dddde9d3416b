/*
 * Takes reports by two routes: LogEvents only writes to the log, while LogEvent hands an event to
 * the analytics service, once that is enabled and has answered that it is available. At the start
 * it asks for the service, reports the length of the previous run and plans the start event. The
 * static methods share one RunState, which also holds the game whose play time is pending:
 * SystemAnalyticsHandler sets it when play begins, and CalculateAndSendStreamTime reports and
 * clears it.
 */
using System.Globalization;
using static TavoKit.Analytics.AnalyticsEventsCounter;

namespace TavoKit.Analytics;

/// <summary>The facade in front of the analytics and push service. It also measures play time and the length of a run.</summary>
public sealed class GameAnalytics : Singleton<GameAnalytics>
{
    public const string TAVO_STREAM_TIME = "TAVO_STREAM";

    const float StartEventDelay = 5;

    static readonly PerRun<RunState> run = new(() => new RunState());

    readonly IAnalytics service = Services.Analytics;
    float TAVOStartTime;

    public static GameAnalytics? instance => Instance;

    /// <summary>The analytics prefix of the game whose play time is pending; empty when there is none.</summary>
    public static string StreamPrefix => run.Value.StreamPrefix;

    public static string StreamGameId => run.Value.StreamGameId;

    /// <summary>The game time at which the pending play time began.</summary>
    public static float StreamStartTime
    {
        get => run.Value.StreamTimeStart;
        set => run.Value.StreamTimeStart = value;
    }

    protected override bool KeepsFirst => true;

    /// <summary>The sink of all reports. It writes one line, and sends and stores nothing.</summary>
    public static void LogEvents(
        bool isRegularEvent, string _counter, int _count = 1, string _kingdom = "", string _phylum = "", string _class = "",
        string _family = "", string _genus = "", bool _dispatchImmediate = false) =>
        Log.Warning($"Event : {_counter} - {_kingdom}");

    /// <summary>Sends a named event with one parameter, or with all three when the second has a name.</summary>
    public static void LogEvent(
        string _eventName, string _param1Name, int _param1Value, string _param2Name = "", int _param2Value = 0,
        string _param3Name = "", int _param3Value = 0)
    {
        if (string.IsNullOrEmpty(_param1Name) || !IsAnalyticsServiceEnabled())
            return;

        (string, int)[] parameters = [(_param1Name, _param1Value), (_param2Name, _param2Value), (_param3Name, _param3Value)];
        // The second name decides for the third as well: ("level", 3) alone sends one pair, and
        // adding ("score", 10) sends three, the last being an empty name with 0.
        Services.Analytics.LogEvent(_eventName, string.IsNullOrEmpty(_param2Name) ? parameters[..1] : parameters);
    }

    /// <summary>
    /// False until OnCreated has run and the service has answered. Each refusal logs its own
    /// reason.
    /// </summary>
    public static bool IsAnalyticsServiceEnabled()
    {
        if (!run.Value.isAnalyticsEnabled)
        {
            Log.Warning("Analtyics is disabled.");
            return false;
        }
        if (!run.Value.isAnalyticsServiceAvailable)
        {
            Log.Error("The analytics service is not initialised");
            return false;
        }
        return true;
    }

    /// <summary>
    /// Stops LogEvent only; LogEvents does not look at this flag.
    /// </summary>
    public static void DisableAnalytics() => run.Value.isAnalyticsEnabled = false;

    /// <summary>Replaces a pending game without reporting it.</summary>
    public static void SetPendingStreamFor(string prefixName, string gameID)
    {
        // StreamStartTime is left alone, so whoever sets a game here must set its start too, as
        // BeginPlay does.
        run.Value.StreamPrefix = prefixName;
        run.Value.StreamGameId = gameID;
    }

    /// <summary>
    /// The time is cut to a whole number: from 12.5 to 75.2 counts as 62. As the prefix is cleared
    /// afterwards, a second call reports nothing until another game is pending, so several steps of
    /// the life cycle can each call it.
    /// </summary>
    public static void CalculateAndSendStreamTime()
    {
        if (StreamPrefix != "")
        {
            LogEvents(false, SESSION_TIME, (int)(Clock.Time - StreamStartTime), StreamPrefix, StreamGameId);
            Log.Info($"Sending Session Time for {StreamPrefix}");
        }
        SetPendingStreamFor("", "");
    }

    /// <summary>The analytics service has no use for the back end's player id.</summary>
    public void SetQVSDKpid(string id)
    {
    }

    public void OnTokenReceived(object? sender, PushToken token) => Log.Info("A push registration token was received");

    public void OnMessageReceived(object? sender, PushMessage e) => Log.Info($"Received new message from :: {e.From}");

    protected override void OnCreated()
    {
        run.Value.isAnalyticsEnabled = true;
        CheckAnalyticsService();
    }

    protected override void OnStarted()
    {
        // Read before this run's first pause overwrites it with a new length. A stored 0 is not
        // reported.
        if (Preferences.GetInt(TAVO_STREAM_TIME) is > 0 and var lastRunSeconds)
            LogEvents(false, SESSION_TIME, lastRunSeconds, "TAVO");
        TAVOStartTime = Clock.Time;
        After(StartEventDelay, SendStartEvent);
    }

    /// <summary>
    /// Stores on pausing and resuming alike. Each store replaces the last, so the latest one is
    /// what the next run reports.
    /// </summary>
    protected override void OnAppPaused(bool paused) => StoreRunLength();

    protected override void OnAppQuit() => StoreRunLength();

    protected override void OnDestroyed()
    {
        service.TokenReceived -= OnTokenReceived;
        service.MessageReceived -= OnMessageReceived;
    }

    void CheckAnalyticsService() => service.CheckAvailability(status =>
    {
        // The answer may come after this object is destroyed. Subscribing then would never be
        // undone, as OnDestroyed has already run.
        if (!IsAlive)
            return;
        if (status != AnalyticsStatus.Available)
        {
            Log.Error($"The analytics service cannot be used: {status}");
            return;
        }

        Log.Info("The analytics service is initialised");
        run.Value.isAnalyticsServiceAvailable = true;
        service.TokenReceived += OnTokenReceived;
        service.MessageReceived += OnMessageReceived;
        service.SetUserId(Device.UniqueId);
    });

    /// <summary>
    /// A player is new while no install time is stored. It is written only here, after the delay,
    /// so someone who leaves within the first five seconds still counts as new next time.
    /// </summary>
    static void SendStartEvent()
    {
        bool isNew = !Preferences.HasKey(GameConstants.INSTALL_TIME_KEY);
        if (isNew)
        {
            Log.Info("new user detected");
            Preferences.SetString(GameConstants.INSTALL_TIME_KEY, Clock.UtcNow.ToString(CultureInfo.InvariantCulture));
        }
        LogEvents(false, USER_LOAD, 1, isNew ? AnalyticsEventsExtras.USER_NEW : AnalyticsEventsExtras.USER_OLD);
        Log.Info("Sending user_mode Event >>>>>>>>>>>>>>>");
    }

    void StoreRunLength() => Preferences.SetInt(TAVO_STREAM_TIME, (int)(Clock.Time - TAVOStartTime));

    sealed class RunState
    {
        public string StreamPrefix = "";
        public string StreamGameId = "";
        public float StreamTimeStart;
        public bool isAnalyticsEnabled;
        /// <summary>
        /// Volatile, so that readers see the change whichever thread the service answers on.
        /// </summary>
        public volatile bool isAnalyticsServiceAvailable;
    }
}
