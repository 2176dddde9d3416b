/*
 * Keeps one socket connected by a loop that sleeps, checks and, if need be, reconnects. Gaurd
 * starts the loop under a token that ends with UnGaurd, with the next Gaurd or with the workers.
 * In each round Check judges the socket on a worker and aborts it when it is not well; then
 * Reconnect fetches an address and passes it to Open. MGSocket feeds markHealth from its events,
 * and the time of the last good sign decides when a connected socket counts as silent.
 */
using System.Text;
using QV;

namespace mg.sdk;

/// <summary>
/// Only CONNECTED renews the health mark. The other two both set it to zero and differ only in what
/// the callback is told.
/// </summary>
public enum HeartBeatStatus { CONNECTED, NOT_CONNECTED, ERROR_ONSEND }

/// <summary>
/// Looks at a socket every two seconds from a worker, and reconnects it with a fresh address when it is not well.
/// </summary>
public sealed class ConnectionGaurd(
    MiniGame mg, SocketClient ws, string socketId, Func<string> URLGenerate, Action<HeartBeatStatus> OnHeartBeatStatusUpdateFunc)
{
    public const int DEFAULT_CHK_INTERVAL = 2000;

    /// <summary>
    /// With a check about every two seconds, silence is noticed roughly 8 to 10 seconds after the
    /// last good sign.
    /// </summary>
    static readonly TimeSpan longSilence = TimeSpan.FromSeconds(8);

    readonly SdkWorkers workers = SdkWorkers.Current;

    // Makes stopping and connecting exclude each other: a socket that was given up is never opened again.
    readonly Lock gate = new();
    /// <summary>
    /// The duty now running, or null when nobody watches. It is swapped only under the gate.
    /// </summary>
    CancellationTokenSource? currentGaurdWorker;

    /// <summary>In UTC ticks; zero after a failure, which counts as long ago.</summary>
    long lastHealthyMark = Time.GetUtcNow().UtcTicks;

    /// <summary>
    /// In milliseconds. Watch takes the value and resets it to zero in one step, so it delays a
    /// single reconnection.
    /// </summary>
    int delayedReconnectionSimulationTime;
    /// <summary>
    /// Holds the enum's default until the first Check, so a first reading that differs from it
    /// counts as a new network, unless it is NotReachable.
    /// </summary>
    NetworkReachability lastCheckedNetworkState;

    static TimeProvider Time => SdkWorkers.Time;

    /// <summary>Starts watching, or starts anew.</summary>
    public void Gaurd()
    {
        var duty = CancellationTokenSource.CreateLinkedTokenSource(workers.Stopping);
        // The old duty is cancelled before the new loop starts, so two loops do not go on side by
        // side.
        Relieve(duty);
        _ = Watch(duty.Token);
        MgLog.Info("Started gaurd duty");
    }

    public void UnGaurd()
    {
        MgLog.Info("Stopping gaurd duty");
        Relieve(null);
    }

    public void DelayReconnectionForSimulation(int timeInMs) => Volatile.Write(ref delayedReconnectionSimulationTime, timeInMs);

    public void markHealth(HeartBeatStatus status)
    {
        // Zero makes the silence look endless, so the next Check looks at the socket again even if
        // it says it is connected.
        Interlocked.Exchange(ref lastHealthyMark, status == HeartBeatStatus.CONNECTED ? Time.GetUtcNow().UtcTicks : 0);
        Log.Contain(OnHeartBeatStatusUpdateFunc, status);
    }

    /// <summary>Blocks for one attempt to connect.</summary>
    /// <exception cref="ArgumentException">The tokens in the address would cross the network in the clear.</exception>
    internal void Open(string url, CancellationToken duty = default)
    {
        // A relative or empty address fails here too, before the socket's own address is touched.
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address)
            || address is not ({ Scheme: "wss" } or { Scheme: "ws", IsLoopback: true }))
            throw new ArgumentException("Only wss is allowed, or ws on this machine.");

        Task attempt;
        lock (gate)
        {
            // Relieve cancels under the same lock, so a duty that has ended cannot open the socket
            // after UnGaurd returns. The default token, which MGSocket.connect uses, is never
            // cancelled.
            if (duty.IsCancellationRequested)
                return;
            ws.Url = url;
            attempt = ws.Connect();
        }
        // Waits outside the lock, or a slow attempt would hold up UnGaurd. A failed attempt
        // surfaces as an AggregateException, and stopping workers as an
        // OperationCanceledException.
        attempt.Wait(workers.Stopping);
    }

    internal static void LogClose(SocketClosure closure)
    {
        // Rebuilds the body of a close frame: the code in two bytes, high byte first, then the
        // reason. Code 1000 is logged as 03-E8.
        byte[] payload = [(byte)(closure.Code >> 8), (byte)closure.Code, .. Encoding.UTF8.GetBytes(closure.Reason)];
        var bytes = BitConverter.ToString(payload);
        MgLog.Error($"ConnectionGaurd - ws.OnClose {closure.Code}::{closure.Reason} : {bytes} : {closure.WasClean}");
    }

    void Relieve(CancellationTokenSource? next)
    {
        lock (gate)
        {
            using var previous = currentGaurdWorker;
            currentGaurdWorker = next;
            // Cancelling comes before the disposal, which the using performs at the end of this
            // block, still under the lock.
            previous?.Cancel();
        }
    }

    async Task Watch(CancellationToken duty)
    {
        while (await Sleep(DEFAULT_CHK_INTERVAL, duty).ConfigureAwait(false))
        {
            if (await workers.Run(() => Check(duty)).ConfigureAwait(false))
                continue;

            // Usually waits zero milliseconds. The result of Reconnect is not needed: if it
            // failed, the next round finds the socket unconnected and tries again.
            if (await Sleep(Interlocked.Exchange(ref delayedReconnectionSimulationTime, 0), duty).ConfigureAwait(false))
                await workers.Run(() => Reconnect(duty)).ConfigureAwait(false);
        }
    }

    /// <summary>False when the duty ended meanwhile.</summary>
    static async Task<bool> Sleep(int milliseconds, CancellationToken duty)
    {
        // Negative values become zero, because a delay of -1 would wait forever. Cancellation ends
        // the wait without an exception, so the token is asked afterwards.
        await Task.Delay(TimeSpan.FromMilliseconds(Math.Max(milliseconds, 0)), Time, duty)
            .ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        return !duty.IsCancellationRequested;
    }

    /// <summary>False when the socket was not well and has been dropped.</summary>
    bool Check(CancellationToken duty)
    {
        var connected = ws.IsConnected;
        var network = QVSDK.platformSpecificNetworkState;
        // Losing the network does not count, but getting it back does: after Wi-Fi, none, Wi-Fi,
        // the third check sees a new network because the second one was remembered.
        var isNewNetwork = network != lastCheckedNetworkState && network != NetworkReachability.NotReachable;
        var isSilent = Time.GetUtcNow().UtcTicks - Interlocked.Read(ref lastHealthyMark) >= longSilence.Ticks;
        lastCheckedNetworkState = network;

        // In the statistics, -1 seconds means that no ping was made.
        var (alive, tag, pingSeconds) = (true, "[UnChecked]", -1);
        if ((connected && isSilent) || isNewNetwork)
        {
            var start = Time.GetTimestamp();
            alive = Ping();
            (tag, pingSeconds) = ("[Checked]", (int)Time.GetElapsedTime(start).TotalSeconds);
        }
        // An ended duty is reported as well, so that Watch neither drops the socket nor reconnects
        // it.
        if ((alive && connected) || duty.IsCancellationRequested)
            return true;

        markHealth(HeartBeatStatus.NOT_CONNECTED);
        Count("OnGaurdIssue", pingSeconds, alive + tag, connected.ToString());
        MgLog.Info($"isAlive:[{alive}{tag}] :: isConnected :[{connected}]");
        ws.Abort();
        return false;
    }

    /// <summary>
    /// The client pings a silent connection itself and drops it when no pong comes, so its state is the answer.
    /// </summary>
    bool Ping()
    {
        QVLogger.debug("ConnectionGuard", $"Before Ping: {Time.GetUtcNow():T}");
        var alive = ws.IsConnected;
        if (alive)
            markHealth(HeartBeatStatus.CONNECTED);
        QVLogger.debug("ConnectionGuard", $"After Ping: {Time.GetUtcNow():T}");
        return alive;
    }

    bool Reconnect(CancellationToken duty)
    {
        try
        {
            var url = URLGenerate();
            MgLog.Info($"Reconn attempt : {MgLog.WithoutQuery(url)} : : {MgLog.WithoutQuery(ws.Url)}");
            var start = Time.GetTimestamp();
            Open(url, duty);

            var connected = ws.IsConnected;
            MgLog.Info("Connect attempt finished cleanly. IsConnected : " + connected);
            Count("OnGaurdTryConnect", (int)Time.GetElapsedTime(start).TotalMilliseconds, connected.ToString());
            if (connected)
                markHealth(HeartBeatStatus.CONNECTED);
            return connected;
        }
        catch (Exception error)
        {
            Count("OnGaurdTryConnectError", 1, ws.IsConnected.ToString(), error.Message);
            QVLogger.error(MgLog.Module, error);
            return false;
        }
    }

    void Count(string what, int count, string classs, string genus = "") =>
        Utility.sendStats("debug", count, "MGSocket." + what, socketId, classs, mg.getRoomIdIfAvailable(), genus);
}
