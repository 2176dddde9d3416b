using System.Collections.Concurrent;

namespace QV;

/// <summary>
/// Collects the usage statistics of the whole app. Rows gather in numbered queues; one timer closes the queues and writes
/// them to files, another posts them. Without a server address rows are made and dropped.
/// </summary>
public sealed partial class StatsController
{
    const string Module = "Stats";
    const float MinDiskPeriod = 3;
    const float MinUploadPeriod = 30;

    static readonly Lock creation = new();
    static readonly PerRun<StatsController?> m_controller = new(() => null);

    public string gameId = "";

    /// <summary>The timers' periods in seconds.</summary>
    public float dispatchTimeToDisk = 15, dispatchTimeToServer = 60;

    readonly SdkWorkers workers = SdkWorkers.Current;
    readonly HttpCounterStatsUtil httpCounterStatsUtil = new();
    readonly HttpOpenStatsUtil httpOpenStatsUtil = new();
    readonly ConcurrentQueue<string> m_stats_open_queue = new();

    // Guards the three fields below it. Never held over a file or a post, so counting never waits.
    readonly Lock rowsGate = new();
    readonly SortedDictionary<int, CounterQueue> dictOfCounterQueues = new() { [0] = new CounterQueue() };
    int highestKeyofCQ;
    string m_stats_immediate_counter_stat = "";

    StatsFileHandler statsFileHandler = null!;
    volatile bool m_enabled = true;
    bool m_initialized;

    StatsController(string? pid, string duid, string gameId, float dispatchTimeToDisk, float dispatchTimeToServer)
    {
        dispatchTimer = NewTimer(OnTimerEventToDipatchStatsToServer);
        dispatchTimerToDisk = NewTimer(OnTimerEventForSavingToDisk);
        Initialize(pid, duid, gameId, dispatchTimeToDisk, dispatchTimeToServer);
    }

    /// <summary>Hears every row as it is made, on the counting thread, whether or not there is a server.</summary>
    public event Action<StatsCounter>? Counted;

    static bool HasServer => !string.IsNullOrEmpty(GlobalVariables.STATS_SERVER_URL);

    /// <summary>None until the SDK has started its statistics; callers then count nothing.</summary>
    public static StatsController? GetInstance() => m_controller.Value;

    /// <summary>Makes the controller; once there is one, answers it and ignores the arguments.</summary>
    /// <param name="describe">Sets the facts about app and device, before the first post that carries them can start.</param>
    public static StatsController GetSharedController(
        string? pid, string duid, string gameId, float dispatchTimeToDisk, float dispatchTimeToServer,
        Action<StatsController>? describe = null)
    {
        lock (creation)
        {
            if (m_controller.Value is { } existing)
                return existing;

            var controller = new StatsController(pid, duid, gameId, dispatchTimeToDisk, dispatchTimeToServer);
            describe?.Invoke(controller);
            m_controller.Value = controller;
            controller.statsFileHandler.StartSweep();
            return controller;
        }
    }

    /// <summary>Begins the session and starts the timers. The constructor has done so; a second call does nothing.</summary>
    public void Initialize(string? pid, string duid, string gameId, float dispatchTimeToDisk, float dispatchTimeToServer)
    {
        if (m_initialized)
            return;

        this.pid = pid;
        this.duid = duid;
        this.gameId = gameId;
        this.dispatchTimeToDisk = Math.Max(dispatchTimeToDisk, MinDiskPeriod);
        this.dispatchTimeToServer = Math.Max(dispatchTimeToServer, MinUploadPeriod);

        var configuredAddress = ConfigFile.getInstance().Value("QV_Stats", "CurrentServerDetails", "");
        if (!HasServer)
            GlobalVariables.STATS_SERVER_URL = configuredAddress;

        SetSessoinId(SessionStamp.NewSessionId());
        statsFileHandler = StatsFileHandler.GetInstance(sessionId, httpCounterStatsUtil, httpOpenStatsUtil);
        EnableStatsTimers(true);
        m_initialized = true;
    }

    /// <summary>Records one counter row. Safe on any thread; never blocks and never fails.</summary>
    /// <param name="dispatchImmediate">Post the row now, on a worker, instead of with the next batch.</param>
    public void Count(
        string? counter, int count = 1, string? kingdom = "", string? phylum = "", string? classs = "",
        string? family = "", string? genus = "", bool dispatchImmediate = false)
    {
        if (!m_enabled)
            return;

        var row = new StatsCounter
        {
            counter = Column(counter),
            count = count,
            kingdom = Column(kingdom),
            phylum = Column(phylum),
            classs = Column(classs),
            family = Column(family),
            genus = Column(genus),
            country = SanitizeStatVal(country),
            city = SanitizeStatVal(city),
            isp = SanitizeStatVal(isp),
            clientversion = Column(clientVersion),
            sessionid = Column(sessionId),
        };
        Log.Contain(Counted, row);
        if (!HasServer)
            return;

        if (dispatchImmediate)
        {
            // The row waits where a quit finds it, even if the worker never gets to run.
            KeepImmediateRows(row.serialize());
            workers.Start(PostImmediateRows);
        }
        else
        {
            AppendToStatsCounterQueue(row);
        }
    }

    /// <summary>Records and posts one row about the app being opened, also while capturing is off.</summary>
    public void Open(string? eevent, int duration, int shortDuration, int smaple)
    {
        if (!HasServer)
            return;

        var facts = StatsBase.JoinFields(
            model, os, osVersion, language, locale, clientVersion, networkState, carrirer, SanitizeStatVal(eevent), duration,
            sessionId);
        m_stats_open_queue.Enqueue($"{duid},{os}|{facts}");
        workers.Start(PostOpenRows);
    }

    public void DisableStatsCapturing() => m_enabled = false;

    public void EnableStatsCapturing() => m_enabled = true;

    public bool IsStatsCapturingEnabled() => m_enabled;

    public bool IsInitialized() => m_initialized;

    public void AppendToStatsCounterQueue(StatsBase row)
    {
        lock (rowsGate)
            dictOfCounterQueues[highestKeyofCQ].cQueue.Enqueue(row);
    }

    /// <summary>Closes the current queue and opens the next.</summary>
    public void AddNewQueueToListOfCounterQueues()
    {
        lock (rowsGate)
            dictOfCounterQueues.Add(++highestKeyofCQ, new CounterQueue());
    }

    /// <summary>The rows, each led by a bar. They stay in the queue.</summary>
    public static string SerializeQueue(IEnumerable<StatsBase> queue) =>
        string.Concat(queue.Select(row => "|" + row.serialize()));

    public static string SerializeCounterList(IEnumerable<StatsBase> list) => SerializeQueue(list) + "|";

    public static List<T> RetriveAndDequeAllQueueEntries<T>(ConcurrentQueue<T> queue)
    {
        var rows = new List<T>();
        while (queue.TryDequeue(out var row))
            rows.Add(row);
        return rows;
    }

    public static string CheckAndResizeStatVal(string? val, int length) => val?[..Math.Min(val.Length, length)] ?? "";

    public static string SanitizeStatVal(string? param) =>
        param.AsSpan().ContainsAny(GlobalVariables.INVALID_STATS_CHARS)
            ? string.Concat(param!.Split(GlobalVariables.INVALID_STATS_CHARS))
            : param ?? "";

    static string Column(string? text) =>
        SanitizeStatVal(CheckAndResizeStatVal(text, GlobalVariables.STATS_COUNTER_COLUMN_LENGTH));

    static string BatchText(CounterQueue queue) => queue.serializeData ??= SerializeQueue(queue.cQueue);
}
