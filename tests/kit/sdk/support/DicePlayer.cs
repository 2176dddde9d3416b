/*
 * Plays the client side of the dice game and turns the callbacks of the mini-game library into
 * short lines that a test can compare. One object serves as the container bridge, which supplies
 * identity, token and address, as the game handler and as the room, so the news of all three roles
 * lands in Heard in the order it came. Socket state and heartbeats are kept apart from that list
 * and are not tied to the main thread.
 */
using System.Collections.Concurrent;
using mg;
using mg.common;
using mg.sdk;

namespace Tavo.Tests.Sdk;

/// <summary>A game for the <see cref="RoomServer"/> that notes what it is told on the main thread.</summary>
public sealed class DicePlayer : IContainerBridge, IGameHandler, IGameRoom
{
    /// <summary>
    /// Taken when the object is made, so it must be constructed on the main thread.
    /// </summary>
    readonly int mainThread = Environment.CurrentManagedThreadId;
    readonly string pid;
    readonly string address;

    public DicePlayer(string pid, string address)
    {
        // Both fields are set before the object is handed to the manager, which may ask for them
        // from then on.
        this.pid = pid;
        this.address = address;
        MiniGameManager.InitManager(this);
        Client = MiniGameManager.CreateNewMiniGame(RoomServer.GameId, this);
    }

    public MiniGame Client { get; }

    /// <summary>
    /// The characters &amp;, = and space would break a query string unless they are escaped. The
    /// "secret-" prefix is what SdkTest looks for in the log.
    /// </summary>
    public string Token { get; set; } = "secret-a&b=c d";

    public List<string> Heard { get; } = [];

    public ConcurrentQueue<HeartBeatStatus> HeartBeats { get; } = [];

    /// <summary>
    /// Tells the present state and not the history: the next connect clears it.
    /// </summary>
    public bool WasCutOff { get; private set; }

    public void Move(int pips) => Client.SendMessage(new CMove(RoomServer.GameId, pid, RoomServer.RoomId, pips));

    public string GetPid() => pid;

    public string GetAccessToken() => Token;

    public string? GetClientVersion() => null;

    public string? GetInstallOs() => null;

    public string GetSessionId() => "s1";

    /// <summary>
    /// Stores the fresh token as well as returning it, so later calls of GetAccessToken give the
    /// same one.
    /// </summary>
    public Task<string> ReloadAccessToken() => Task.FromResult(Token = "secret-fresh");

    /// <summary>
    /// The namespace must match the one RoomServer gives its SerDe, since both ends look up message
    /// types by it.
    /// </summary>
    public MiniGameConfig GetMiniGameConfig() => new() { wsUrl = address, messagesNamespace = typeof(CMove).Namespace };

    public IGameRoom CreateGameRoom() => this;

    public void OnConnect(SAuthSuccess? authSuccess) => Hear("connected");

    public void OnReConnect(SAuthSuccess authSuccess) => Hear("reconnected");

    public void OnBetReject(SBetReject betReject) => Hear($"too poor {betReject.isError_InsufficientChips()}");

    public void OnBetAccept(SBetAccept betAccept) => Hear($"holds {betAccept.currentAmoutInHand}");

    public void OnRematchRequest(SRematchRequestMg rematchRequestMg) => Hear($"rematch in {rematchRequestMg.newRoomId}");

    public void OnRematchReject(SRejectRematch rejectRematch) => Hear("no rematch");

    public void OnKickPlayer(SKickPlayerMg playerKickMg) => Hear("kicked");

    public void OnRoomStart(GameRoomContext roomContext, SGameStartMg serverMsg) => Hear("started");

    /// <summary>
    /// Reads the first position as the winner, which holds because RoomServer sends just one, with
    /// pos 1.
    /// </summary>
    public void OnRoomEnd(SGameEndMg mg) => Hear($"{mg.result!.playerPositions![0].player!.pid} won");

    public void OnPlayerJoin(PlayerDisplayInfo player, PlayerDisplayInfo[] players) => Hear($"{player.pid} joined");

    public void OnPlayerLeave(PlayerDisplayInfo? player, SRoomLeaveMg? serverMsg) => Hear($"{player?.pid} left");

    public void OnRoomMessage(ServerRoomMessage serverRoomMsg) => Hear($"moved {((SMove)serverRoomMsg).Pips}");

    public void OnReconnectStateReset(SReconnectMg reconnectMsg) => Hear(reconnectMsg.roomExpired ? "expired" : "caught up");

    public void OnUnExpectedSocketDisconnect() => WasCutOff = true;

    public void OnSocketConnect() => WasCutOff = false;

    public void OnHeartBeatStatusUpdate(HeartBeatStatus status) => HeartBeats.Enqueue(status);

    /// <summary>
    /// Checks the thread before it adds, so Heard can be a plain list without a lock, and news from
    /// another thread is never recorded.
    /// </summary>
    void Hear(string news)
    {
        Assert.Equal(mainThread, Environment.CurrentManagedThreadId);
        Heard.Add(news);
    }
}
