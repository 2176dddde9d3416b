/*
 * Defines the messages that the server sends and that SerDe rebuilds from JSON. Constructor
 * parameters and public fields are both filled by name, so their names must agree with the frame's
 * members. Once rebuilt, a message reaches MiniGame.OnMessage, which chooses the handler by class.
 */
using System.Text.Json.Nodes;

namespace mg.common;

/// <summary>What the server sends.</summary>
public class ServerMessage(string? gameId) : Message(SrcConst.SRC_SERVER, gameId);

public class SAuthSuccess(
    string? gameId, string? pid, string? server_id, string? authtoken, bool isReconnect, PlayerDisplayInfo? playerInfo,
    Dictionary<string, int>? experimentVariantMap, RoomInfo[]? roomInfos, Dictionary<string, string>? cohortMap,
    JsonNode? configs)
    : ServerMessage(gameId)
{
    public string? pid = pid;
    public string? server_id = server_id;
    public string? authtoken = authtoken;
    /// <summary>
    /// Decides the path in MiniGame: false stores the message and calls OnConnect, true calls
    /// OnReConnect and asks for the current room's state.
    /// </summary>
    public bool isReconnect = isReconnect;
    public PlayerDisplayInfo? playerInfo = playerInfo;
    public Dictionary<string, int>? experimentVariantMap = experimentVariantMap;
    public RoomInfo[]? roomInfos = roomInfos;
    public Dictionary<string, string>? cohortMap = cohortMap;
    /// <summary>
    /// Kept as raw JSON; SerDe.Get turns it into a record and throws if it is not a JSON object.
    /// </summary>
    public JsonNode? configs = configs;
}

public class SAuthFail(string? gameId, string? pid, string? message) : ServerMessage(gameId)
{
    public string? pid = pid;
    public string? message = message;
}

public class SBetAccept(string? gameId, string? pid, long betAmt, long currentAmoutInHand) : ServerMessage(gameId)
{
    public string? pid = pid;
    public long betAmt = betAmt;
    public long currentAmoutInHand = currentAmoutInHand;
}

public class SBetReject(string? gameId, string? pid, long betAmt, int errorCode, string? errMsg)
    : ServerMessage(gameId)
{
    public const int ERR_CODE_INSUFFICIENT_COINS = -1;
    public const int ERR_CODE_REMATCH_ROOM_NOT_AVAILABLE = -2;
    public const int ERR_CODE_REMATCH_ROOM_NOT_AVAILABLE_BET_REFUNDED = -3;

    public string? pid = pid;
    public long betAmt = betAmt;
    public int errorCode = errorCode;
    public string? errMsg = errMsg;

    public bool isError_InsufficientChips() => errorCode == ERR_CODE_INSUFFICIENT_COINS;

    /// <summary>
    /// Covers both rematch codes: -2 and -3 give true, while -1 gives false and is answered by
    /// isError_InsufficientChips. Code that cares about the refund has to compare errorCode itself.
    /// </summary>
    public bool isError_ReMatchRoomNotAvailable() =>
        errorCode is ERR_CODE_REMATCH_ROOM_NOT_AVAILABLE or ERR_CODE_REMATCH_ROOM_NOT_AVAILABLE_BET_REFUNDED;
}

/// <summary>
/// The constructor takes only gameId, so the three fields below are set by SerDe's second pass over
/// the members and stay null if the frame lacks them.
/// </summary>
public class SRematchRequestMg(string? gameId) : ServerMessage(gameId)
{
    public string? pid;
    public string? oldRoomId;
    public string? newRoomId;
}

public class SRejectRematch(string? gameId) : ServerMessage(gameId)
{
    public string? pid;
    public string? oldRoomId;
}

public class SKickPlayerMg(string? gameId, string? pid) : ServerMessage(gameId)
{
    public string? pid = pid;
}

public class SPongMg(string? gameId) : ServerMessage(gameId);

/// <summary>The client keeps only the envelope of this message.</summary>
public class SUnSupportedClient : ServerMessage
{
    /// <summary>
    /// SerDe picks this constructor and reads each parameter from the frame, so the values must
    /// still fit their types although none is stored.
    /// </summary>
    public SUnSupportedClient(string? gameId, string? pid, string? forceReloadUrl) : base(gameId)
    {
    }
}

/// <summary>The client keeps only the envelope of this message.</summary>
public class SGenericMessageReq : ServerMessage
{
    /// <summary>
    /// The parameters shape what SerDe reads: opts, if present, has to be a map of strings, or
    /// reading the frame fails.
    /// </summary>
    public SGenericMessageReq(string? gameId, string? pid, string? msg, Dictionary<string, string>? opts) : base(gameId)
    {
    }
}
