using System.Text.Json.Nodes;

namespace QV;

/// <summary>The player's leaderboards by board type.</summary>
public sealed class LBFetchResponse
{
    public string? pid;
    public Dictionary<string, LeaderboardResponse> leaderboards = [];
}

public sealed class LeaderboardResponse
{
    public PlayerLBRefData? lBRef;
    public PlayerLBRefData? prevLbRef;
    public int position;
    public long points;
    public LBPlayer[] positions = [];
}

public sealed class LBPlayer
{
    public string? pid;
    public long points;
    public JsonNode? metaData;

    object? convertedMetaData;

    /// <summary>The game's own data about this player as a record, converted once.</summary>
    public T? getMetaData<T>() where T : class => (T?)(convertedMetaData ??= SdkJson.Read<T>(metaData));
}

/// <summary>The player's entry in one board.</summary>
public sealed class PlayerLBRefData
{
    public string? lbid;
    public string? listType;
    public string? type;
    public long assignDate;
    public string? bucket;
    public string? level;
    public long start;
    public long end;
    public bool closed;
    public Dictionary<string, long>? rewards;
    public string? prev_lbid;
    public long final_points;
    public long final_position;
}
