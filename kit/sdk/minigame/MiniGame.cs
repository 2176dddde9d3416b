/*
 * Connects a game to its server through one MGSocket and holds at most one current room. Requests
 * go out through SendMessage, which needs a socket, so ConnectIfNotConnected comes first.
 * OnMessage sorts what arrives: account, bet and rematch messages go to the IGameHandler, while
 * room messages go to the current GameRoomContext. That context is created by the player's own
 * join acknowledgement and cleared by LeaveCurrentGame. Most steps also send a statistics row
 * through Count.
 */
using mg.common;
using mg.sdk;
using QV;

namespace mg;

/// <summary>
/// One game's client of the mini-game server: sends its requests and dispatches what comes back. Main thread only.
/// </summary>
public sealed class MiniGame(IContainerBridge containerBridge, string gameId, IGameHandler gameHandler)
{
    public readonly string gameId = gameId;
    public readonly IGameHandler gameHandler = gameHandler;
    public readonly IContainerBridge containerBridge = containerBridge;

    /// <summary>A finished room stays current, so that a rematch can name it.</summary>
    public GameRoomContext? currentGameRoomContext;

    MGSocket? mgSocket;
    /// <summary>
    /// The last answer to a first connection; reconnect answers are not stored here.
    /// </summary>
    SAuthSuccess? lastAuthSuccessMsg;
    DateTimeOffset? connectStartTime;

    public string GetPid() => containerBridge.GetPid();

    public string getRoomIdIfAvailable() => currentGameRoomContext?.roomId ?? "RoomNA";

    /// <summary>Blocks until the socket is open or the attempt has failed; the guard then goes on trying.</summary>
    /// <param name="serverid">The server instance, or -1 for any.</param>
    public void ConnectIfNotConnected(int serverid = -1)
    {
        MgLog.Info("Connecting to Minigame, if not already");
        // A socket belongs to the server id it was made for. With a socket for -1, asking for 3
        // leaves the room, disconnects and builds a new socket; asking for -1 again reuses the old
        // one.
        if (mgSocket != null && mgSocket.requestedServerHashId != serverid)
        {
            QVLogger.info(
                MgLog.Module,
                $"Disconnecting previous, Previous Socket {mgSocket.requestedServerHashId} "
                + $"is different from requested server id {serverid}");
            Disconnect();
        }

        mgSocket ??= new MGSocket(this, serverid);
        connectStartTime = SdkWorkers.Time.GetUtcNow();
        // When connect returns false the handler is answered from here, with the stored login, or
        // null if none has arrived. Otherwise OnConnect follows from OnAuthSuccess.
        if (!mgSocket.connect())
            gameHandler.OnConnect(lastAuthSuccessMsg);
    }

    /// <summary>Asks for a seat. The room exists once the server has acknowledged it.</summary>
    public void StartGame(
        long betAmt, string? modeId, Dictionary<string, string>? labels = null, string? roomCode = null,
        string? roomJoinSpecLabel = "")
    {
        // A finished room must be cleared as well, because OnJoined does not replace an existing
        // context.
        if (currentGameRoomContext != null)
            LeaveCurrentGame(nameof(StartGame));

        Count(nameof(StartGame), $"{betAmt}-{modeId}-{roomCode}", TextOf(labels));
        SendMessage(new CJoinRoomMg(gameId, GetPid(), betAmt, labels, roomJoinSpecLabel, modeId, roomCode));
    }

    public void RemetchCurrentroom(long betAmt, string? modeId, Dictionary<string, string>? labels = null)
    {
        if (currentGameRoomContext is not { } room)
        {
            QVLogger.error(MgLog.ErrorModule, "qvn-game-client - !!! -> n o current room for rematch");
            return;
        }

        // Counted before leaving, while the row can still carry the old room's id.
        Count(nameof(RemetchCurrentroom), $"{betAmt}-{modeId}", TextOf(labels));
        // The old room's id is sent both as the room code and as the rematch room.
        var join = new CJoinRoomMg(gameId, GetPid(), betAmt, labels, "", modeId, room.roomId, room.roomId);
        // Leaving comes before the join is sent, so an unfinished room is given up first and the
        // field is empty when the new acknowledgement arrives. A finished room is cleared without
        // any message.
        LeaveCurrentGame(nameof(RemetchCurrentroom));
        SendMessage(join);
    }

    public void RejectRematchForCurrentRoom()
    {
        Count(nameof(RejectRematchForCurrentRoom));
        if (currentGameRoomContext is { } room)
            SendMessage(new CRejectRematch(gameId, GetPid(), room.roomId));
        else
            QVLogger.info(MgLog.Module, "qvn-game-client -> No currentGameRoomContext, to reject rematch : ");
    }

    public void LeaveCurrentGame(string reason)
    {
        Count(nameof(LeaveCurrentGame), reason);
        // Only an unfinished room is told of the departure, and it also gets a rematch rejection.
        // The field is cleared last, so the room is still current during its OnPlayerLeave
        // callback.
        if (currentGameRoomContext is { } room && !room.IsFinished())
        {
            room.LeaveRoom();
            SendMessage(new CRejectRematch(gameId, GetPid(), room.roomId));
        }
        currentGameRoomContext = null;
    }

    /// <summary>
    /// Without a socket the message is logged and dropped, not queued for a later connection.
    /// </summary>
    public void SendMessage(ClientMessage clientMessage)
    {
        if (mgSocket == null)
            MgLog.Error($"Unable to send message from client, not connected :: {clientMessage.GetType().FullName}");
        else
            mgSocket.SendMessage(clientMessage);
    }

    public void Disconnect()
    {
        if (mgSocket is not { } socket)
            return;

        // The room has to be left while mgSocket is still set, or SendMessage would drop the
        // farewell messages.
        LeaveCurrentGame(nameof(Disconnect));
        socket.disconnect();
        mgSocket = null;
    }

    public void SimulateBadDisconnect(int timeDelayForReconnectMs) => mgSocket?.simulateBadDisconnect(timeDelayForReconnectMs);

    public void OnMessage(ServerMessage message)
    {
        // Messages that arrive after Disconnect are ignored.
        if (mgSocket == null)
            return;

        switch (message)
        {
            case SAuthSuccess success:
                OnAuthSuccess(success);
                break;
            case SAuthFail failure:
                Count(nameof(SAuthFail), failure.message);
                // The reload is started but not awaited, and its result is not used here; the
                // token is asked for again at the next connection.
                _ = containerBridge.ReloadAccessToken();
                break;
            case SBetAccept accept:
                Count(nameof(SBetAccept), $"{accept.betAmt}", $"{accept.currentAmoutInHand}");
                gameHandler.OnBetAccept(accept);
                break;
            case SBetReject reject:
                Count(nameof(SBetReject), $"{reject.betAmt}", reject.errMsg, $"{reject.errorCode}");
                gameHandler.OnBetReject(reject);
                break;
            // Must stay above the ServerRoomMessage case, which would match this type too and skip
            // the creation of the room.
            case SJoinRoomAckMg joined:
                OnJoined(joined);
                break;
            case SRematchRequestMg request:
                gameHandler.OnRematchRequest(request);
                break;
            case SRejectRematch rejection:
                gameHandler.OnRematchReject(rejection);
                break;
            case SKickPlayerMg kick:
                gameHandler.OnKickPlayer(kick);
                break;
            case ServerRoomMessage roomMessage:
                HandToRoom(roomMessage);
                break;
            default:
                QVLogger.error(MgLog.ErrorModule, "qvn-game-client - !!! -> UnHandled : " + message.GetType().FullName);
                break;
        }
    }

    void OnAuthSuccess(SAuthSuccess message)
    {
        Count(nameof(SAuthSuccess), message.isReconnect.ToString());
        if (!message.isReconnect)
        {
            lastAuthSuccessMsg = message;
            gameHandler.OnConnect(message);
            return;
        }

        // The game hears of the reconnect first. If its handler leaves the room, no state is
        // requested below; otherwise the server's SReconnectMg ends in OnReconnectStateReset.
        gameHandler.OnReConnect(message);
        if (currentGameRoomContext is { } room)
            SendMessage(new CGetReconnectMg(gameId, GetPid(), room.roomId, room.IsGameStarted()));
    }

    void OnJoined(SJoinRoomAckMg message)
    {
        Count(nameof(SJoinRoomAckMg));
        // Only the player's own acknowledgement opens a room, and a repeated one keeps the
        // existing context with its players and flags.
        if (message.pid == GetPid() && message.roomId != null)
            currentGameRoomContext ??= new GameRoomContext(this, message.roomId, gameHandler);
        // Stored before the message is handed on, so that OnPlayerJoin can already read roomInfo.
        if (currentGameRoomContext is { } room && room.roomId == message.roomId)
            room.roomInfo = message.roomInfo;
        HandToRoom(message);
    }

    void HandToRoom(ServerRoomMessage message)
    {
        // A room message with no current room is only counted. One for a different room is refused
        // by the context itself.
        if (currentGameRoomContext is { } room)
            room.HandleServerRoomMessage(message);
        else
            Utility.sendStats("debug", 1, "MiniGame.UnEx.RoomMissing.1", message.roomId, message.type);
    }

    /// <summary>Each row measures the milliseconds since the game asked to connect.</summary>
    void Count(string what, string? classs = "", string? family = "", string genus = "")
    {
        // Zero until ConnectIfNotConnected has run; each call to that method restarts the clock,
        // even when the socket is reused.
        var elapsed = (SdkWorkers.Time.GetUtcNow() - connectStartTime)?.TotalMilliseconds ?? 0;
        Utility.sendStats("debug", (int)elapsed, "MiniGame." + what, getRoomIdIfAvailable(), classs, family, genus);
    }

    /// <summary>
    /// Labels a to 1 and b to 2 give "a=1;b=2"; null gives an empty text.
    /// </summary>
    static string TextOf(Dictionary<string, string>? labels) =>
        string.Join(';', labels?.Select(label => $"{label.Key}={label.Value}") ?? []);
}
