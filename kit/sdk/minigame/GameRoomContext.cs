/*
 * Tracks the state of one joined room and passes its server messages on to the game's IGameRoom.
 * MiniGame creates the context when the player's own join is acknowledged and feeds it through
 * HandleServerRoomMessage. Join and start messages carry player lists, which Seat compares with
 * currentPlayers to announce newcomers. The flags are set before the game's end and leave
 * callbacks run, so a callback that asks for them sees the new state.
 */
using mg.common;
using QV;

namespace mg.sdk;

/// <summary>One joined room: its players, its start and its end. Main thread only.</summary>
public sealed class GameRoomContext(MiniGame game, string roomId, IGameHandler gameHandler)
{
    public readonly MiniGame game = game;
    public readonly string roomId = roomId;
    /// <summary>
    /// The handler may return null; the room is then still tracked, but no callbacks are made.
    /// </summary>
    public readonly IGameRoom? gameRoom = gameHandler.CreateGameRoom();
    public readonly string currentRoomAvTalkChannel = roomId;

    /// <summary>By player id, in the order of the last list that the server sent.</summary>
    public OrderedDictionary<string, PlayerDisplayInfo> currentPlayers = [];

    public PlayerDisplayInfo? currentPlayerDisplayInfo;
    public RoomInfo? roomInfo;
    public Dictionary<string, string>? currentPlayerAvlTalkKeys;

    bool gameStarted;
    bool resultsAvailable;
    bool isFinished;

    public bool IsGameStarted() => gameStarted;

    public bool IsRoomCreated() => gameRoom != null;

    /// <summary>
    /// True from creation until SGameEndMg arrives, so also before the start and after LeaveRoom;
    /// IsGameStarted tells whether play has begun.
    /// </summary>
    public bool IsGameRunning() => !resultsAvailable;

    public bool IsFinished() => isFinished;

    public void HandleServerRoomMessage(ServerRoomMessage message)
    {
        if (message.roomId != roomId)
        {
            Ignore(message);
            return;
        }

        switch (message)
        {
            case SGameStartMg start:
                Start(start);
                break;
            case SJoinRoomAckMg joined:
                // Acknowledgements for other players arrive here too, and their keys must not
                // replace the player's own.
                if (joined.isSelf)
                    currentPlayerAvlTalkKeys = joined.avTalkKeys;
                Seat(joined.playerDisplayInfo ?? []);
                break;
            case SGameEndMg end:
                resultsAvailable = isFinished = true;
                gameRoom?.OnRoomEnd(end);
                break;
            case SRoomLeaveMg leave:
                // The player is removed first, so the callback sees currentPlayers without them;
                // an unknown id is passed over.
                if (leave.pid != null && currentPlayers.Remove(leave.pid, out var player))
                    gameRoom?.OnPlayerLeave(player, null);
                break;
            case SReconnectMg reconnect:
                gameRoom?.OnReconnectStateReset(reconnect);
                break;
            case var _ when gameRoom != null:
                gameRoom.OnRoomMessage(message);
                break;
            default:
                QVLogger.sendCrashException(
                    new CrashInfoException("No Game room present and server message came for room " + roomId));
                break;
        }
    }

    public void LeaveRoom()
    {
        // Set before the callback, so that a handler calling MiniGame.LeaveCurrentGame from it
        // does not leave a second time.
        isFinished = true;
        gameRoom?.OnPlayerLeave(currentPlayerDisplayInfo, null);
        game.SendMessage(new CLeaveRoomMg(game.gameId, game.GetPid(), roomId));
    }

    void Start(SGameStartMg message)
    {
        // A repeated start message is dropped whole, its player list included.
        if (gameStarted)
            return;

        // Players are seated before the flag is raised: OnPlayerJoin still sees an unstarted room,
        // and OnRoomStart finds the full list.
        Seat(message.playerDisplayInfo ?? []);
        gameStarted = true;
        gameRoom?.OnRoomStart(this, message);
    }

    /// <summary>The list replaces the players. New ones are announced; missing ones go without a word.</summary>
    void Seat(PlayerDisplayInfo[] players)
    {
        var seated = new OrderedDictionary<string, PlayerDisplayInfo>();
        foreach (var player in players)
        {
            // Entries without a pid are skipped, and of two with the same pid the first one
            // counts.
            if (player?.pid is not { } pid || !seated.TryAdd(pid, player))
                continue;
            if (pid == game.GetPid())
                currentPlayerDisplayInfo = player;
            // With A and B seated and a new list of B and C, only C is announced and A disappears.
            // During the callbacks currentPlayers is still the old list.
            if (!currentPlayers.ContainsKey(pid))
                gameRoom?.OnPlayerJoin(player, players);
        }
        currentPlayers = seated;
    }

    void Ignore(ServerRoomMessage message)
    {
        var kind = message.GetType().FullName;
        QVLogger.sendCrashException(new CrashInfoException(
            $" Ignoring message Got a message for room {message.roomId} current room {roomId}, message: {kind}"));
        QVLogger.warn(
            MgLog.Module, $"Ignoring message Got a message for {message.roomId}; but currentRoom : {roomId}, message: {kind}");
    }
}
