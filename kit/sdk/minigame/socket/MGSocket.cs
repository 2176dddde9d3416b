/*
 * Joins a MiniGame to its SocketClient, with SerDe turning messages into frames and back. The
 * constructor wires everything up, connect makes the first attempt, and from then on
 * ConnectionGaurd reconnects with addresses from URLGenerate. Socket events and finished sends
 * pass through Handle, which runs them one at a time and drops them after the quit. A received
 * frame is read off the main thread, and its message is queued for Deliver. A successful login
 * stores the token and server that later addresses carry, until disconnect clears both.
 */
using System.Globalization;
using System.Text;
using mg.common;
using QV;

namespace mg.sdk;

/// <summary>
/// The transport of one <see cref="MiniGame"/>: messages out as text frames, frames in as messages on the main thread.
/// </summary>
public sealed class MGSocket
{
    public readonly int requestedServerHashId;
    public readonly string socketId;
    public readonly SendStats sendStats = new();

    readonly MiniGame miniGame;
    readonly SocketClient ws;
    readonly SerDe serDe;
    readonly ConnectionGaurd connectionGaurd;
    readonly CancellationTokenRegistration atQuit;

    readonly Lock sessionGate = new();
    /// <summary>
    /// This and server_id belong together: they are written and read as a pair under sessionGate,
    /// so an address does not mix two logins.
    /// </summary>
    string? reAuthToken;
    string? server_id;

    // Held while an event is handled, so that none is still running, or starts, after the quit.
    readonly Lock eventGate = new();
    bool hasQuit;
    /// <summary>
    /// Set by disconnect and read by Deliver, so messages still queued at that time are dropped.
    /// </summary>
    bool isDisconnected;

    /// <summary>Prepares the socket without connecting it.</summary>
    public MGSocket(MiniGame miniGame, int requestedServerHashId)
    {
        this.miniGame = miniGame;
        // Any negative id becomes -1, which stands for no requested server.
        this.requestedServerHashId = Math.Max(requestedServerHashId, -1);
        socketId = (Time.GetUtcNow() - DateTimeOffset.UnixEpoch).TotalSeconds.ToString(CultureInfo.InvariantCulture);
        // Game "g" with id 3 gives "g-3". With null, the address gets no server segment until a
        // login names one.
        server_id = requestedServerHashId >= 0 ? $"{miniGame.gameId}-{requestedServerHashId}" : null;
        serDe = new SerDe(miniGame.gameHandler.GetMiniGameConfig().messagesNamespace);

        // URLGenerate reads miniGame and server_id, so both must be set by now.
        ws = new SocketClient(URLGenerate());
        var address = MgLog.WithoutQuery(ws.Url);
        QVLogger.info(MgLog.Module, $"{MgLog.Prefix}Connecting to {address}");
        Count("connect.init", 1, address, Room);

        connectionGaurd = new ConnectionGaurd(miniGame, ws, socketId, URLGenerate, miniGame.gameHandler.OnHeartBeatStatusUpdate);
        // The handlers use the guard, so they are attached after it is made, and before anyone can
        // connect, so that no event is missed.
        ws.Opened += () => Handle(OnOpen, address);
        ws.Received += frame => Handle(OnFrame, frame);
        ws.Failed += error => Handle(OnError, error);
        ws.Closed += closure => Handle(OnClose, closure);
        // Comes last because Register runs Quit at once if the workers have stopped already, and
        // Quit needs the socket.
        atQuit = SdkWorkers.Current.Stopping.Register(Quit);
    }

    static TimeProvider Time => SdkWorkers.Time;

    string Room => miniGame.getRoomIdIfAvailable();

    /// <summary>The address with the credentials that are valid now.</summary>
    public string URLGenerate()
    {
        var bridge = miniGame.containerBridge;
        var url = new StringBuilder(miniGame.gameHandler.GetMiniGameConfig().wsUrl);
        string? server, authToken;
        lock (sessionGate)
            (server, authToken) = (server_id, reAuthToken);

        Add("/", server);
        // The pid and the access token are written even when empty: this part brings the "?" on
        // which the later "&" parts rely. Server "g-3", pid "7" and no authToken give
        // "/g-3?pid=7&accessToken=" and so on, without "&authtoken=".
        Add("?pid=", bridge.GetPid() ?? "");
        Add("&accessToken=", bridge.GetAccessToken() ?? "");
        Add("&authtoken=", authToken);
        Add("&clientversion=", bridge.GetClientVersion());
        Add("&installos=", bridge.GetInstallOs());
        Add("&sesssionid=", bridge.GetSessionId());
        return url.ToString();

        void Add(string lead, string? value)
        {
            // A null leaves out the name along with the value. Escaping keeps a "/" or "&" inside
            // a value from splitting the address.
            if (value != null)
                url.Append(lead).Append(Uri.EscapeDataString(value));
        }
    }

    /// <summary>Blocks for one attempt and leaves the rest to the guard. False when the socket was connected already.</summary>
    public bool connect()
    {
        if (ws.IsConnected)
        {
            MgLog.Info("Already started. Running ? : True");
            connectionGaurd.Gaurd();
            return false;
        }
        // Without an address there is nothing to try or to watch, so the guard is not started, yet
        // the result is true.
        if (string.IsNullOrEmpty(miniGame.gameHandler.GetMiniGameConfig().wsUrl))
            return true;

        var start = Time.GetTimestamp();
        try
        {
            connectionGaurd.Open(URLGenerate());
            Count("connect.finish", MillisecondsSince(start), ws.IsConnected.ToString(), Room);
        }
        catch (Exception error)
        {
            // The failure does not reach the caller. The guard starts below all the same, and its
            // first check, two seconds later, leads to another attempt.
            Count("connect.finishError", MillisecondsSince(start), error.Message, Room);
            QVLogger.warn(MgLog.Module, error);
        }
        connectionGaurd.Gaurd();
        return true;
    }

    /// <summary>Closes the socket for good, after the messages that were sent before.</summary>
    public void disconnect()
    {
        Count("disconnect", 1);
        isDisconnected = true;
        lock (sessionGate)
            reAuthToken = server_id = null;
        // The guard must go before the socket closes, or it would take the closed socket for a
        // broken one and open it again.
        connectionGaurd.UnGaurd();
        // The quit handler stays registered until closing has finished, so a quit in the meantime
        // still aborts the socket.
        ws.Close().ContinueWith(_ => atQuit.Dispose(), TaskScheduler.Default);
    }

    /// <summary>Does not wait. Messages leave in the order of the calls.</summary>
    public void SendMessage(ClientMessage clientMessage)
    {
        // The caller gets no exception: a message that cannot be serialized or sent is logged and
        // marks the connection as ERROR_ONSEND.
        try
        {
            var frame = serDe.Serialize(clientMessage);
            // Tested before the attempt is recorded, since only a finished send lowers
            // pendingSends again.
            if (!ws.IsConnected)
                throw new InvalidOperationException("The connection is not open.");

            var start = Time.GetTimestamp();
            sendStats.RecordSendAttempt();
            ws.Send(frame).ContinueWith(send => Handle(Sent, send.Result), TaskScheduler.Default);

            void Sent(bool success)
            {
                // Whole seconds, rounded down: a send of 2.9 seconds counts as 2.
                sendStats.RecordLatency((int)Time.GetElapsedTime(start).TotalSeconds, success, clientMessage.type, Room);
                connectionGaurd.markHealth(success ? HeartBeatStatus.CONNECTED : HeartBeatStatus.ERROR_ONSEND);
            }
        }
        catch (Exception error)
        {
            connectionGaurd.markHealth(HeartBeatStatus.ERROR_ONSEND);
            MgLog.Error($"Unable to send message from client, {error.Message} :: {clientMessage.GetType().FullName}");
        }
    }

    /// <summary>
    /// Drops the connection as a failing network would; the guard waits that many milliseconds before it reconnects.
    /// </summary>
    public void simulateBadDisconnect(int reconnectionDelay)
    {
        // The delay is set before the abort, as the guard may check at any moment. It adds to the
        // wait for that check, so 5000 means about 5 to 7 seconds.
        connectionGaurd.DelayReconnectionForSimulation(reconnectionDelay);
        ws.Abort();
    }

    void OnOpen(string address)
    {
        Count("connect.OnOpen", 1, address, Room);
        MgLog.Info("ws.OnOpen");
        miniGame.gameHandler.OnSocketConnect();
        connectionGaurd.markHealth(HeartBeatStatus.CONNECTED);
    }

    void OnFrame(string frame)
    {
        // Any frame proves that the connection lives, even one that cannot be read.
        connectionGaurd.markHealth(HeartBeatStatus.CONNECTED);
        var (receivedAt, start) = (Time.GetUtcNow(), Time.GetTimestamp());
        if (Read(frame) is not { } message)
            return;

        try
        {
            if (message is SAuthSuccess success)
            {
                // Stored before the message is queued, so a reconnection from here on returns to
                // the server that accepted the player, whatever server was requested at first.
                lock (sessionGate)
                    (reAuthToken, server_id) = (success.authtoken, success.server_id);
            }

            // A message that is not a ServerMessage fails this cast and ends in the catch below,
            // without being delivered.
            var serverMessage = (ServerMessage)message;
            QVSDK.Instance.EnqueueOnMainThread(() => Deliver(serverMessage));
            // The time covers the work up to queueing, not the game's handling of the message.
            Utility.sendStats(
                "debug", MillisecondsSince(start), $"MGSocket.onmessage_after_{message.seq}",
                phylum: (message as ServerRoomMessage)?.roomId,
                family: $"{receivedAt.ToUnixTimeMilliseconds()}",
                genus: message.GetType().FullName!.Replace("mg.common.", ""));
        }
        catch (Exception error)
        {
            MgLog.Error("Exception by game while handling message - " + error);
        }
    }

    /// <summary>The game may have gone on to another server while the message waited for the main thread.</summary>
    void Deliver(ServerMessage message)
    {
        if (!isDisconnected)
            miniGame.OnMessage(message);
    }

    /// <summary>A frame may hold tokens, so only its size is logged.</summary>
    Message? Read(string frame)
    {
        try
        {
            return serDe.Deserialize(frame);
        }
        catch (Exception error)
        {
            // Other exceptions may quote the frame in their text, so only their type is logged.
            var reason = error is MgUnExpectedError ? error.Message : error.GetType().Name;
            MgLog.Error($"ERROR !!! Error occurred while deserializing a message {reason}\n :: --> {frame.Length} characters");
            MgLog.Info($"Will not be processing message, deserialize failed {frame.Length} characters");
            return null;
        }
    }

    /// <summary>The client has dropped the connection by the time it reports an error.</summary>
    void OnError(Exception error)
    {
        Count("connect.OnError", 1, error.Message, Room);
        MgLog.Info($"ws.OnError {error.Message}  || Exception : {error}");
        connectionGaurd.markHealth(HeartBeatStatus.NOT_CONNECTED);
    }

    void OnClose(SocketClosure closure)
    {
        ConnectionGaurd.LogClose(closure);
        Count("connect.OnClose", 1, Room, closure.Reason, closure.WasClean.ToString());
        MgLog.Info("ws.OnClose");
        // Only an unclean end is told to the game. Reconnecting is left to the guard.
        if (!closure.WasClean)
            miniGame.gameHandler.OnUnExpectedSocketDisconnect();
    }

    void Handle<T>(Action<T> handler, T argument)
    {
        // The same thread may enter this lock again, so an event raised from inside a handler does
        // not block itself.
        lock (eventGate)
        {
            if (!hasQuit)
                Log.Contain(handler, argument);
        }
    }

    void Quit()
    {
        lock (eventGate)
            hasQuit = true;
        // Aborted after the flag is set, so a close event that this causes is no longer handled.
        ws.Abort();
    }

    void Count(string what, int count, string classs = "", string family = "", string genus = "") =>
        Utility.sendStats("debug", count, "MGSocket." + what, socketId, classs, family, genus);

    static int MillisecondsSince(long timestamp) => (int)Time.GetElapsedTime(timestamp).TotalMilliseconds;
}
