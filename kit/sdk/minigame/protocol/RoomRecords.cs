/*
 * Holds the plain records nested inside messages, filled from JSON by member name, so renaming a
 * field breaks the match.
 */
namespace mg.common;

public sealed class PlayerDisplayInfo
{
    /// <summary>
    /// The key under which GameRoomContext seats a player; an entry without it is skipped.
    /// </summary>
    public string? pid;
    public string? name;
    public long mgChips;
    public Dictionary<string, string>? gameData;
}

public sealed class GameStartInfo
{
    public Dictionary<string, string>? gameData;
}

public sealed class RoomInfo
{
    public string? modeId;
    public int[]? boot;
    public int[]? reward_mx;
    public int bucketId;
    public string? roomCode;
    public Dictionary<string, string>? labels;
}

public sealed class GameEndResult(PlayerPositon[]? playerPositions = null)
{
    public PlayerPositon[]? playerPositions = playerPositions;
}

public sealed class PlayerPositon
{
    public int pos;
    public PlayerDisplayInfo? player;
    public long winnings;
    public long xp;
    public long level;
    public long levelUpBonus;
    public string? chestRewardType;
}
