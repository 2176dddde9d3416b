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
    IDisposable? ownClaim;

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

        ownClaim ??= SessionClaim.Take(sessionID);
        var isBegun = new FileInfo(path) is { Exists: true, Length: > 0 };
        var prefix = isBegun ? "" : StatsController.GetInstance()?.GetStaticStatsPrefix();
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

        var otherSessions = statsFilePath.Select(SessionOf).OfType<string>().Except([sessionId]);
        var claims = otherSessions.ToDictionary(id => id, SessionClaim.Take);
        try
        {
            var abandoned = statsFilePath.Where(path => SessionOf(path) is { } id && claims.GetValueOrDefault(id) != null);
            SendOrDelete(abandoned, short.Parse(maxSessions, CultureInfo.InvariantCulture) + 1, maxAge);
        }
        finally
        {
            foreach (var claim in claims.Values)
                claim?.Dispose();
        }
    }

    /// <summary>Sweeps once in a run.</summary>
    internal void StartSweep()
    {
        if (Interlocked.Exchange(ref unsweptFiles, null) is { Length: > 0 } files)
            ReadOrDeleteOldSessionFile(sessionID, files);
    }

    /// <summary>Leaves this session's files to the next sweep.</summary>
    internal void ReleaseFiles() => Interlocked.Exchange(ref ownClaim, null)?.Dispose();

    void SendOrDelete(IEnumerable<string> counterFiles, int maxSessions, long maxAge)
    {
        var sessions = counterFiles
            .GroupBy(StampOf)
            .Where(files => files.Key != null)
            .Select(files => (Age: SessionStamp.Age(files.Key!.Value, lead: maxAge), Files: files))
            .OrderBy(session => session.Age)
            .ToList();
        var kept = sessions.TakeWhile(session => session.Age < maxAge).Take(maxSessions).ToList();

        foreach (var path in sessions.Skip(kept.Count).SelectMany(session => session.Files))
            Utility.DeleteFile(path);
        UploadData(kept.SelectMany(session => session.Files), "counter");
    }

    /// <summary>None for a file that is not named like a counter file.</summary>
    static string? SessionOf(string path) =>
        Path.GetFileName(path).Split('_') is [var stamp, var random, _, _] ? $"{stamp}_{random}" : null;

    static long? StampOf(string path)
    {
        var name = Path.GetFileName(path);
        if (long.TryParse(name.Split('_')[0], CultureInfo.InvariantCulture, out var stamp))
            return stamp;

        QVLogger.error("Stats", $"Error while reading old stats files {name} has no session stamp");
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
