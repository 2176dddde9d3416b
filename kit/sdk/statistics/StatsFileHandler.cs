using System.Globalization;

namespace QV;

/// <summary>
/// The statistics folder: writes this session's files, and at the start sends or deletes those of earlier sessions.
/// </summary>
public sealed class StatsFileHandler
{
    public const int QueuesPerFile = 5;

    const long DefaultMaxAge = 10 * 24 * 60 * 60;

    static readonly PerRun<StatsFileHandler?> instance = new(() => null);

    readonly string fileDirPath = Folder;
    readonly string openFilePath = Path.Combine(Folder, "open");
    readonly Lock openFileGate = new();
    readonly string sessionID;
    readonly HttpCounterStatsUtil httpCounterStatsUtil;
    readonly HttpOpenStatsUtil httpOpenStatsUtil;

    // Listed before this session writes anything, so the sweep never meets its files.
    string[]? unsweptFiles = Utility.GetAllFiles(Folder);

    StatsFileHandler(string sessionID, HttpCounterStatsUtil httpCounterStatsUtil, HttpOpenStatsUtil httpOpenStatsUtil)
    {
        this.sessionID = sessionID;
        this.httpCounterStatsUtil = httpCounterStatsUtil;
        this.httpOpenStatsUtil = httpOpenStatsUtil;
    }

    public static string Folder => DataFolder.PathOf("statsDir");

    /// <summary>Makes the handler; once there is one, answers it and ignores the arguments.</summary>
    public static StatsFileHandler GetInstance(
        string _sessionID, HttpCounterStatsUtil _httpCounterStatsUtil, HttpOpenStatsUtil _httpOpenStatsUtil) =>
        instance.Value ??= new StatsFileHandler(_sessionID, _httpCounterStatsUtil, _httpOpenStatsUtil);

    /// <summary>
    /// Adds one queue's rows to its counter file. Answers the file's path, or none when it could not be written.
    /// </summary>
    public string? FlushCounterStatsToDisk(string serializedStats, string? _pid, int listIndex)
    {
        var path = Path.Combine(fileDirPath, $"{sessionID}_counter_{listIndex / QueuesPerFile}");
        if (serializedStats == "")
            return path;

        var prefix = Utility.FileExists(path) ? "" : StatsController.GetInstance()?.GetStaticStatsPrefix();
        return prefix != null && Append(path, prefix + serializedStats) ? path : null;
    }

    public bool FlushOpenStatsToDisk(string data)
    {
        lock (openFileGate)
            return Append(openFilePath, data);
    }

    /// <summary>Posts the files one by one and deletes each that was accepted or is empty.</summary>
    /// <param name="type">"open" or "counter".</param>
    public void UploadData(IEnumerable<string>? statsFilePathList, string type)
    {
        var url = GlobalVariables.STATS_SERVER_URL;
        if (string.IsNullOrEmpty(url) || statsFilePathList == null)
            return;

        foreach (var path in statsFilePathList.Where(Utility.FileExists))
        {
            var text = Utility.ReadFromFile(path);
            var isSent = text == "" || (type == "open"
                ? httpOpenStatsUtil.HttpPostOpenStats(url, null, text) == null
                : httpCounterStatsUtil.HttpPostCounterStatsAsync(text, url));
            if (isSent)
                RemoveSent(path, text.Length);
        }
    }

    public void ReadOrDeleteOldSessionFile(string sessionID, IReadOnlyList<string> statsFileList) =>
        SdkWorkers.Current.Start(() => _readOrDeleteOldSessionFile(sessionID, statsFileList));

    /// <summary>Sends the files of the newest earlier sessions and deletes those of the surplus and the too old ones.</summary>
    public void _readOrDeleteOldSessionFile(string sessionId, IReadOnlyList<string> statsFilePath)
    {
        var config = ConfigFile.getInstance();
        var maxSessions = config.Value("QV_Stats", "MaxOldSessionCount");
        if (!long.TryParse(config.Value("QV_Stats", "MaxAgeForOldSessionFiles"), CultureInfo.InvariantCulture, out var maxAge))
            maxAge = DefaultMaxAge;

        UploadData([openFilePath], "open");

        var sessions = statsFilePath
            .GroupBy(path => StampOf(path, sessionId))
            .Where(files => files.Key != null)
            .Select(files => (Age: SessionStamp.Age(files.Key!.Value, lead: maxAge), Files: files))
            .OrderBy(session => session.Age)
            .ToList();
        if (sessions.Count == 0)
            return;

        var kept = sessions
            .TakeWhile(session => session.Age < maxAge)
            .Take(short.Parse(maxSessions, CultureInfo.InvariantCulture) + 1)
            .ToList();
        foreach (var path in sessions.Skip(kept.Count).SelectMany(session => session.Files))
            Utility.DeleteFile(path);
        UploadData(kept.SelectMany(session => session.Files), "counter");
    }

    /// <summary>Sweeps once in a run.</summary>
    internal void StartSweep()
    {
        if (Interlocked.Exchange(ref unsweptFiles, null) is { Length: > 0 } files)
            ReadOrDeleteOldSessionFile(sessionID, files);
    }

    /// <summary>None for a file that is not an earlier session's counter file.</summary>
    static long? StampOf(string path, string ownSessionId)
    {
        if (Path.GetFileName(path).Split('_') is not [var stampText, var random, _, _] || $"{stampText}_{random}" == ownSessionId)
            return null;
        if (long.TryParse(stampText, CultureInfo.InvariantCulture, out var stamp))
            return stamp;

        QVLogger.error("Stats", $"Error while reading old stats files {Path.GetFileName(path)} has no session stamp");
        return null;
    }

    bool Append(string path, string text) => Utility.CreateDir(fileDirPath) && Utility.AppendDataToFile(path, text);

    /// <summary>Keeps what a pause added to the open file while its post was under way.</summary>
    void RemoveSent(string path, int sentLength)
    {
        lock (openFileGate)
        {
            var text = Utility.ReadFromFile(path);
            if (text.Length > sentLength)
                Utility.WriteToFile(path, text[sentLength..]);
            else
                Utility.DeleteFile(path);
        }
    }
}
