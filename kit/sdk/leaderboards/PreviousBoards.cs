/*
 * Holds one closed leaderboard reply for each type in a dictionary and mirrors that dictionary to
 * a JSON file in the cache folder. LoadOnce belongs before the first Keep, because an entry from
 * the file overwrites one already in memory for the same type. Find answers from memory alone,
 * Keep stores a reply and marks a change, and SaveChanges writes the whole dictionary out if a
 * change was marked.
 */
using System.Text.Json.Nodes;

namespace QV;

/// <summary>The closed board of each type. It never changes again, so it is kept in memory and in the cache folder.</summary>
sealed class PreviousBoards
{
    public const string CACHE_FILE_NAME = "prevLBCache.json";

    const string CACHE_KEY_TYPE_TO_ID = "typeToPrevLBidMap";
    const string CACHE_KEY_ID_TO_LB = "prevLBidToLBMap";
    const string Module = "Leaderboards";

    static readonly string fileName = DataFolder.InCache(CACHE_FILE_NAME);

    /// <summary>
    /// Guards byType. A save takes fileGate first and this lock inside it, so code that holds this
    /// one must not go on to take fileGate.
    /// </summary>
    readonly Lock gate = new();
    readonly Lock fileGate = new();
    readonly Dictionary<string, (string Id, LBFetchResponse Reply)> byType = [];
    bool hasReadCache;
    bool hasChanges;

    /// <summary>The kept board if it has the wanted id; one with another id is out of date and dropped.</summary>
    public LBFetchResponse? Find(string type, string? wantedId)
    {
        lock (gate)
        {
            if (!byType.TryGetValue(type, out var kept))
                return null;
            if (kept.Id == wantedId)
            {
                QVLogger.info(Module, $"Found prev lb for {type} in cache id: {wantedId}");
                return kept.Reply;
            }

            QVLogger.info(Module, $"Found old entry for prev lb for {type} in cache id: {wantedId}. Removing");
            // Dropping an entry does not set hasChanges, so the file keeps it until a later Keep
            // leads to a save.
            byType.Remove(type);
            return null;
        }
    }

    public void Keep(string type, LBFetchResponse reply)
    {
        // A reply without a board or board id for this type is ignored, and whatever was kept
        // before stays.
        if (reply.leaderboards?.GetValueOrDefault(type)?.lBRef?.lbid is not { } id)
            return;

        lock (gate)
        {
            byType[type] = (id, reply);
            hasChanges = true;
        }
    }

    /// <summary>What was read before a damaged entry stays.</summary>
    public void LoadOnce()
    {
        lock (gate)
        {
            // The flag is raised before the file is read, so a missing or damaged file is tried
            // just once per instance.
            if (Interlocked.Exchange(ref hasReadCache, true) || DataFolder.ReadText(fileName) is not { } text)
                return;

            QVLogger.info(Module, "Path " + DataFolder.PathOf(fileName));
            try
            {
                var root = SdkJson.ParseObject(text);
                // The file holds two maps: with "weekly" to "w7" in the first and "w7" to a board
                // in the second, byType gets "weekly" with id "w7" and a reply holding that single
                // board.
                foreach (var (type, id) in SdkJson.Read<Dictionary<string, string>>(root[CACHE_KEY_TYPE_TO_ID])!)
                {
                    // An id without a board jumps to the catch below, so the types after it are
                    // not loaded.
                    var board = root[CACHE_KEY_ID_TO_LB]?[id] ?? throw new KeyNotFoundException(id);
                    QVLogger.info(Module, $"LB cache read {type} {id} : {board.ToJsonString()} ");
                    var reply = new LBFetchResponse { leaderboards = { [type] = SdkJson.Read<LeaderboardResponse>(board)! } };
                    byType[type] = (id, reply);
                }
            }
            catch (Exception)
            {
                QVLogger.error(Module, "Error Reading prev lb cache");
            }
        }
    }

    /// <summary>Writes the file on a worker.</summary>
    public void SaveChanges()
    {
        // The exchange lets one of several simultaneous callers start the write. A Keep that comes
        // after it sets the flag again, so the next call saves once more.
        if (!Interlocked.Exchange(ref hasChanges, false))
            return;

        SdkWorkers.Current.Start(() =>
        {
            // The text is made inside the lock, so the last write is also the newest.
            lock (fileGate)
            {
                var text = ToJson();
                QVLogger.info(Module, "WritePrevLbCacheToFile");
                if (!DataFolder.WriteText(fileName, text))
                    QVLogger.error(Module, "Error writing prev lb cache");
            }
        });
    }

    string ToJson()
    {
        JsonObject ids = [], boards = [];
        lock (gate)
        {
            foreach (var (type, (id, reply)) in byType)
            {
                ids[type] = id;
                // Boards are stored by id, so two types with the same id share one entry and the
                // later one fills it.
                boards[id] = SdkJson.ToNode(reply.leaderboards.GetValueOrDefault(type));
                QVLogger.info(Module, $"LB cache wrote {id} : {boards[id]?.ToJsonString()} ");
            }
        }
        return new JsonObject { [CACHE_KEY_TYPE_TO_ID] = ids, [CACHE_KEY_ID_TO_LB] = boards }.ToJsonString();
    }
}
