/*
 * Defines the requests that a client sends, as plain field holders that SerDe turns into JSON. The
 * base constructor marks each one with the client source, and Message adds the class name and its
 * base names. A CLeaveRoomMg therefore carries CLeaveRoomMg, ClientRoomMessage and ClientMessage
 * in bases, so renaming a class changes what is sent.
 */
namespace mg.common;

/// <summary>What a player sends.</summary>
public class ClientMessage(string? gameId, string? srcPid) : Message(SrcConst.SRC_CLIENT, gameId)
{
    public string? srcPid = srcPid;
}

public class ClientRoomMessage(string? gameId, string? srcPid, string? roomId) : ClientMessage(gameId, srcPid)
{
    public string? roomId = roomId;
}

public class CPingMg(string? gameId, string? srcPid) : ClientMessage(gameId, srcPid);

/// <summary>Asks for a seat, with a bet.</summary>
public class CJoinRoomMg(
    string? gameId, string? srcPid, long betAmt, Dictionary<string, string>? labels, string? roomJoinSpec = "",
    string? modeId = null, string? roomCode = null, string? rematchRoomId = null)
    : ClientMessage(gameId, srcPid)
{
    public long betAmt = betAmt;
    public Dictionary<string, string>? labels = labels;
    public string? roomJoinSpec = roomJoinSpec;
    public string? modeId = modeId;
    public string? roomCode = roomCode;
    /// <summary>
    /// Set for a rematch only, where MiniGame puts the same old room id into roomCode; a plain
    /// StartGame leaves it null.
    /// </summary>
    public string? rematchRoomId = rematchRoomId;
}

public class CRejectRematch(string? gameId, string? srcPid, string? oldRoomId) : ClientMessage(gameId, srcPid)
{
    public string? oldRoomId = oldRoomId;
}

public class CLeaveRoomMg(string? gameId, string? srcPid, string? roomId) : ClientRoomMessage(gameId, srcPid, roomId);

/// <summary>The app went to the background or came to the foreground.</summary>
public class CBGFGEvent(string? gameId, string? srcPid, string? roomId, bool isFg)
    : ClientRoomMessage(gameId, srcPid, roomId)
{
    public bool isFg = isFg;
}

/// <summary>Asks for the room's state after a reconnection.</summary>
public class CGetReconnectMg(string? gameId, string? srcPid, string? roomId, bool roomStarted)
    : ClientRoomMessage(gameId, srcPid, roomId)
{
    /// <summary>
    /// Filled from GameRoomContext.IsGameStarted, so it tells whether this client has handled the
    /// start message.
    /// </summary>
    public bool roomStarted = roomStarted;
}
