/*
 * Starts the SDK, runs queued work on the main thread, and saves statistics when the app pauses or
 * quits. Init has to come first, because Instance throws until it has stored the root component.
 * Statistics start separately in InitQVStat; before that StatsInstance may be null, and the code
 * here skips it. Workers hand actions to EnqueueOnMainThread, and OnFrame takes them from the
 * shared queue. OnAppPaused and OnAppQuit both use HandleAppkillAndBackgroundEvents to save and to
 * inform the native background classes.
 */
using System.Collections.Concurrent;
using System.Globalization;

namespace QV;

/// <summary>What the SDK may ask of the app that hosts it.</summary>
public interface IQVSDKBridge
{
    long GetGamesPlayed();

    long GetGamesWon();
}

public enum NetworkReachability { NotReachable, CarrierData, LocalNetwork }

/// <summary>The root of the service SDK: starts it, runs what workers hand to the main thread, and ends it at quit.</summary>
public sealed partial class QVSDK : Component
{
    public const string InstallOs = "gplay";

    internal const string UploaderClass = "com.corvane.qvsdk_stats.BackgroundStatsUploader";

    const string NotifierClass = "com.corvane.notificationandroidhandler.AndroidBackgroundThread";
    const string Module = "Base";
    const string FirstLaunchKey = "QV_First_Launch";
    /// <summary>
    /// Caps the work of one frame, so that a flood of queued actions cannot hold up the frame
    /// without end.
    /// </summary>
    const int MaxActionsPerFrame = 101;
    /// <summary>
    /// Above this many waiting actions, EnqueueOnMainThread also counts a warning; the action is
    /// queued all the same.
    /// </summary>
    const int CrowdedQueue = 60;

    static readonly PerRun<QVSDK?> _instance = new(() => null);
    static readonly PerRun<NetworkReachability> networkState = new(() => NetworkReachability.NotReachable);

    public readonly IQVSDKBridge gameBridge;

    readonly ConcurrentQueue<Action?> _executionQueue = new();

    QVSDK(IQVSDKBridge gameBridge) => this.gameBridge = gameBridge;

    /// <exception cref="QVException">Before <see cref="Init"/>.</exception>
    public static QVSDK Instance => _instance.Value ?? throw new QVException("Please Initialize QVSDK");

    public static StatsController? StatsInstance => StatsController.GetInstance();

    public static string GetDuid => UserManager.GenerateDuid();

    /// <summary>For the host to set. A change makes the mini-game sockets check their connection.</summary>
    public static NetworkReachability platformSpecificNetworkState
    {
        get => networkState.Value;
        set => networkState.Value = value;
    }

    static string StatsAddress => ConfigFile.getInstance().Value("QV_Stats", "CurrentServerDetails");

    /// <summary>Starts the SDK, once. When the start throws, the root stays and a second call does nothing.</summary>
    public static void Init(IQVSDKBridge gameBridge)
    {
        // A root that is no longer alive does not count, so a later call can build a new one.
        if (_instance.Value is { IsAlive: true })
            return;

        // Stored before the steps below, so that code they run can already use Instance.
        _instance.Value = SceneManager.Kept.Add(new Node(nameof(QVSDK))).AddComponent(new QVSDK(gameBridge));
        // Sets up the logger and throws when the basic configuration cannot be read, which ends
        // Init before any event is sent.
        QVSDKDelegate.Init();
        // The flag is set in the callback given to sendEvent, not here. Until that callback has
        // run, the next start sends "first_launch" again.
        if (Preferences.GetInt(FirstLaunchKey) == 0)
            AttributionManager.getInstance().sendEvent("first_launch", [], () => Preferences.SetInt(FirstLaunchKey, 1));
        initializeAttribution();
        QVServerConfigMgr.getInstance();
    }

    /// <summary>Starts the statistics, once.</summary>
    public static StatsController InitQVStat(string duid, string pid)
    {
        try
        {
            // A running controller is returned as it is, so the duid and pid of a later call have
            // no effect.
            if (StatsInstance is { } running)
                return running;

            var gameId = ConfigFile.getInstance().Value("QVSDK", "game_id");
            var address = StatsAddress;
            // Read before the controller is asked for, so an unreadable version fails first. The
            // number is written back as text: a configured "2.50" is reported as "2.5", while
            // GetClientVersion returns "2.50".
            var version = GetAppVersion().ToString(CultureInfo.InvariantCulture);
            var stats = StatsController.GetSharedController(
                pid, duid, gameId, Period("FlushToDisk", "15"), Period("FlushStatsToServer", "60"), created =>
                {
                    created.SetClientVersion(version);
                    created.SetOsVersion(Device.SystemVersion);
                    created.SetModel(Device.Model);
                    created.SetOs(InstallOs);
                });
            // The native uploader gets the folder and address here, and
            // HandleAppkillAndBackgroundEvents passes the same pair again with each change of
            // state.
            Services.Bridge.CallStatic(
                UploaderClass, "initialize", Services.Bridge.ApplicationContext, StatsFileHandler.Folder, address);
            return stats;
        }
        catch (Exception error)
        {
            QVLogger.fatal(Module, error.Message);
            throw new QVException("Error occured while configuring Stats \n", error);
        }
    }

    public static double GetAppVersion()
    {
        try
        {
            var text = ConfigFile.getInstance().Value("QVSDK", "AppVersion");
            // AppVersion has to be a plain decimal number with a point. "1.2.3" ends in the
            // QVException below, and "1.10" gives the same number as "1.1".
            return double.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);
        }
        catch (Exception error)
        {
            throw new QVException("Exception occured in getting the app version: ", error);
        }
    }

    public string GetClientVersion() => ConfigFile.getInstance().Value("QVSDK", "AppVersion", "");

    public string? GetSessionId() => StatsInstance?.GetSessoinId();

    public static UserManager GetUserMgr()
    {
        try
        {
            return UserManager.SharedController();
        }
        catch (Exception error)
        {
            // This is a plain Exception, unlike the QVException thrown elsewhere in this class, so
            // a handler for QVException does not catch it.
            throw new Exception("Exception occured while configuring UserProfile controller: ", error);
        }
    }

    public static void RegisterLoginCallBack(Action<PlayerLoadResponse?>? gameLoginCallBack) =>
        GetUserMgr().RegisterLoginCallBack(gameLoginCallBack);

    public static LBManager GetLBManager() => LBManager.Get();

    public static GenericPopupData? GetGenericPopupData() => QVSDKGenericPopupController.GetInstance().GetGenericPopupData();

    public static void sendFBAppRequest(string title, string message) =>
        FBLogin.GetInstance().FacebookGameRequest(title, message);

    /// <summary>Cross-promotion is the lobby's; the SDK has none to start.</summary>
    public static void initializeCrossPromo()
    {
    }

    public static void InitializeCrashReport() => QVLogger.InitCrashReport(false);

    /// <summary>From any thread. Actions run in the order they were queued; those left at quit are dropped.</summary>
    public void EnqueueOnMainThread(Action? action)
    {
        _executionQueue.Enqueue(action);
        // The count includes the action just added, so with no frame in between the 61st brings
        // the first warning. Each further one warns again while the queue stays above 60.
        if (_executionQueue.Count is var waiting and > CrowdedQueue)
            Utility.sendStats("debug", waiting, "QVSDK.warn.EnqueueOnMainThread.HighMessages");
    }

    /// <summary>Saves the statistics and leaves their upload to the background uploader.</summary>
    public static void HandleAppkillAndBackgroundEvents()
    {
        try
        {
            // The save comes before the uploader is told of the new state, so that the folder it
            // is given already holds the latest rows.
            StatsInstance?.OnAppKillOrBackgroundCallback();
            var bridge = Services.Bridge;
            bridge.CallStatic(
                UploaderClass, "setAppState", bridge.ApplicationContext, true, StatsFileHandler.Folder, StatsAddress);
            // The two flags run opposite ways: false here is what OnAppPaused sends for a paused
            // app, while the uploader above gets true.
            bridge.CallStatic(NotifierClass, "SetAppState", false);
        }
        catch (Exception error)
        {
            QVLogger.fatal(Module, error.Message);
            throw new QVException("Error occured while sending background Stats \n", error);
        }
    }

    protected override void OnFrame()
    {
        // An action queued by another action can still run in the same frame. The loop returns as
        // soon as the queue is empty; after 101 actions it ends and the overload is reported, even
        // if the 101st was the last and the count sent is 0.
        for (var taken = 0; taken < MaxActionsPerFrame; taken++)
        {
            if (!_executionQueue.TryDequeue(out var action))
                return;
            Log.Contain(action);
        }

        QVLogger.error(Module, "The main-thread dispatcher is overloaded; the rest of its queue waits for the next frame");
        Utility.sendStats("debug", _executionQueue.Count, "QVSDK.warn.EnqueueOnMainThread.Overflow");
    }

    protected override void OnAppPaused(bool appPaused)
    {
        Services.Bridge.CallStatic(NotifierClass, "SetAppState", !appPaused);
        // Coming back needs no save: only the notifier's state and the statistics timers are
        // switched on again.
        if (appPaused)
            HandleAppkillAndBackgroundEvents();
        StatsInstance?.EnableStatsTimers(!appPaused);
    }

    protected override void OnAppQuit()
    {
        // Workers end first: a post that fails gives its rows back, and the save must find them.
        StatsInstance?.BeginQuit();
        // Stop waits up to one second for replies, cancels what is left and waits up to five more,
        // so a quit can be held here for about six seconds.
        SdkWorkers.Current.Stop();

        QVLogger.info(Module, "QVSDK closed");
        StatsInstance?.OnAppKillOrBackgroundCallback();
        HandleAppkillAndBackgroundEvents();
        AVTalk.ShutdownIfExists();
    }

    static void initializeAttribution()
    {
        // Attribution is optional: an empty devKey skips it, and an error is logged and goes no
        // further, so Init carries on.
        try
        {
            var devKey = ConfigFile.getInstance().Value("QV_Attribution", "devKey");
            var appID = ConfigFile.getInstance().Value("QV_Attribution", "appID");
            if (devKey != "")
                AttributionManager.getInstance().InitAttribution(devKey, appID, isDebug: false);
        }
        catch (Exception error)
        {
            QVLogger.error(Module, "The attribution SDK could not be initialised: " + error);
        }
    }

    /// <summary>
    /// Falls back to the usual period when the text is no finite number: "abc" and "NaN" give the
    /// usual, "7.5" gives 7.5. Zero and negative numbers pass unchanged. The usual text must itself
    /// be a number, or the last Parse throws.
    /// </summary>
    static float Period(string entry, string usual)
    {
        var text = ConfigFile.getInstance().Value("QV_Stats", entry, usual);
        return float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var seconds) && float.IsFinite(seconds)
            ? seconds
            : float.Parse(usual, CultureInfo.InvariantCulture);
    }
}
