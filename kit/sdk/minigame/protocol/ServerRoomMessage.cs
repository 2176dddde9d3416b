/*
 * Carries what the server reports about a room. The shared base hands gameId up to ServerMessage
 * and keeps roomId itself, while the derived classes copy their remaining constructor parameters
 * into public fields and add no behaviour. MGSocket gets such objects from SerDe and queues them
 * for the main thread. Its statistics name the concrete type without the "mg.common." lead, so
 * renaming a class here changes what is reported.
 */
using System.Text.Json.Nodes;

namespace mg.common;

/// <summary>What the server sends to the players of one room.</summary>
public class ServerRoomMessage(string? gameId, string? roomId) : ServerMessage(gameId)
{
    /// <summary>
    /// MGSocket puts this in its statistics through a cast that yields null for a message that
    /// belongs to no room.
    /// </summary>
    public string? roomId = roomId;
}

/// <summary>A player took a seat; lists everyone who is seated now.</summary>
public class SJoinRoomAckMg(
    string? gameId, string? pid, string? roomId, PlayerDisplayInfo[]? playerDisplayInfo, RoomInfo? roomInfo,
    int timeRemaining, bool isSelf, Dictionary<string, string>? avTalkKeys, JsonObject? gameData)
    : ServerRoomMessage(gameId, roomId)
{
    public string? pid = pid;
    public PlayerDisplayInfo[]? playerDisplayInfo = playerDisplayInfo;
    public RoomInfo? roomInfo = roomInfo;
    public int timeRemaining = timeRemaining;
    public bool isSelf = isSelf;
    public Dictionary<string, string>? avTalkKeys = avTalkKeys;
    /// <summary>
    /// Stays a JSON tree, so its shape is not fixed by a type here; null is allowed.
    /// </summary>
    public JsonObject? gameData = gameData;
}

public class SGameStartMg(
    string? gameId, string? roomId, PlayerDisplayInfo[]? playerDisplayInfo, GameStartInfo? gameStartInfo)
    : ServerRoomMessage(gameId, roomId)
{
    public PlayerDisplayInfo[]? playerDisplayInfo = playerDisplayInfo;
    public GameStartInfo? gameStartInfo = gameStartInfo;
}

public class SGameEndMg(string? gameId, string? roomId, GameEndResult? result) : ServerRoomMessage(gameId, roomId)
{
    public GameEndResult? result = result;
}

public class SRoomLeaveMg(string? gameId, string? pid, string? roomId) : ServerRoomMessage(gameId, roomId)
{
    public string? pid = pid;
}

/// <summary>The room's state after a reconnection.</summary>
public class SReconnectMg(string? gameId, string? srcPid, string? roomId, bool roomExpired)
    : ServerRoomMessage(gameId, roomId)
{
    public string? srcPid = srcPid;
    public bool roomExpired = roomExpired;
}

/// <summary>Another player's app went to the background or came to the foreground.</summary>
public class SBGFGEvent(string? gameId, string? pid, string? roomId, bool isFg) : ServerRoomMessage(gameId, roomId)
{
    public string? pid = pid;
    /// <summary>
    /// True for the foreground, false for the background.
    /// </summary>
    public bool isFg = isFg;
}

public class SPlayerConnectionIssue(string? gameId, string? pid, string? roomId) : ServerRoomMessage(gameId, roomId)
{
    public string? pid = pid;
}

public class SPlayerReconnected(string? gameId, string? pid, string? roomId) : ServerRoomMessage(gameId, roomId)
{
    public string? pid = pid;
}
