using System.Net.WebSockets;
using System.Text;

namespace Tavo.Platform;

/// <summary>How a connection ended. It is clean when both sides said goodbye.</summary>
public sealed record SocketClosure(int Code, string Reason, bool WasClean)
{
    public const int Normal = 1000;
    public const int Abnormal = 1006;
    public const int TooLarge = 1009;
}

/// <summary>
/// A web socket for text messages that can be connected again and again. Its events come on worker threads, in order;
/// each <see cref="Opened"/> is followed by one <see cref="Closed"/>. Nothing throws, and any thread may block on its tasks.
/// </summary>
public sealed class SocketClient(string url) : IDisposable
{
    readonly Lock gate = new();
    Connection? current;

    public event Action? Opened;
    public event Action<string>? Received;

    /// <summary>A connection could not be made or has broken.</summary>
    public event Action<Exception>? Failed;
    public event Action<SocketClosure>? Closed;

    /// <summary>A ws or wss address, used by the next <see cref="Connect"/>.</summary>
    public string Url { get; set; } = url;

    public int MaxMessageBytes { get; init; } = 1 << 20;

    /// <summary>Real seconds allowed for connecting, for a goodbye, and for the answer to a ping.</summary>
    public float TimeOut { get; init; } = 5;

    /// <summary>A silent connection is pinged by itself and ends when no pong comes, so this also means "alive".</summary>
    public bool IsConnected => current?.Socket.State == WebSocketState.Open;

    TimeSpan Patience => TimeSpan.FromSeconds(TimeOut);

    public static bool IsAddress(string? url) => Uri.TryCreate(url, UriKind.Absolute, out var uri) && uri.Scheme is "ws" or "wss";

    /// <summary>True when the connection is open. A call during an attempt joins it; without an address nothing happens.</summary>
    public Task<bool> Connect()
    {
        lock (gate)
        {
            if (current is { IsEnding: false })
                return current.Opening.Task;
            if (!IsAddress(Url))
                return Task.FromResult(false);

            var previous = current?.Life ?? Task.CompletedTask;
            var address = new Uri(Url);
            var connection = current = new Connection();
            connection.Life = previous.ContinueWith(_ => Live(connection, address), TaskScheduler.Default).Unwrap();
            return connection.Opening.Task;
        }
    }

    /// <summary>True when the message went out. Messages leave in the order of the calls.</summary>
    public Task<bool> Send(string text) => InTurn(
        (socket, deadline) => socket.SendAsync(Encoding.UTF8.GetBytes(text), WebSocketMessageType.Text, true, deadline));

    /// <summary>Says goodbye and waits for the server's.</summary>
    public async Task Close()
    {
        if (current is not { } connection)
            return;

        var goodbye = InTurn((socket, deadline) => socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, "", deadline));
        connection.IsEnding = true;
        if (await goodbye.ConfigureAwait(false))
            await Task.WhenAny(connection.Life, Task.Delay(Patience)).ConfigureAwait(false);
        connection.Abort();
        await connection.Life.ConfigureAwait(false);
    }

    /// <summary>Drops the connection without a goodbye.</summary>
    public void Abort() => current?.Abort();

    public void Dispose() => Abort();

    Task<bool> InTurn(Func<WebSocket, CancellationToken, Task> write)
    {
        lock (gate)
        {
            if (current is not { Socket.State: WebSocketState.Open } connection)
                return Task.FromResult(false);

            return connection.LastWrite = connection.LastWrite.ContinueWith(async _ =>
            {
                try
                {
                    using var deadline = new CancellationTokenSource(Patience * 4);
                    await write(connection.Socket, deadline.Token);
                    return true;
                }
                catch (Exception)
                {
                    // The receiving side notices the same break and reports it.
                    return false;
                }
            }, TaskScheduler.Default).Unwrap();
        }
    }

    async Task Live(Connection connection, Uri address)
    {
        using var socket = connection.Socket;
        var closure = new SocketClosure(SocketClosure.Abnormal, "", WasClean: false);
        var wasOpen = false;
        try
        {
            socket.Options.Proxy = SystemProxy.Shared;
            socket.Options.KeepAliveInterval = Patience;
            socket.Options.KeepAliveTimeout = Patience;
            using (var deadline = new CancellationTokenSource(Patience))
                await socket.ConnectAsync(address, deadline.Token);

            wasOpen = true;
            Log.Contain(Opened);
            connection.Opening.SetResult(true);
            closure = await Listen(socket);
        }
        catch (Exception error)
        {
            var wasExpected = connection.IsEnding;
            connection.Abort();
            if (!wasExpected)
                Log.Contain(Failed, error);
        }

        connection.IsEnding = true;
        connection.Opening.TrySetResult(false);
        if (wasOpen)
            Log.Contain(Closed, closure);
    }

    async Task<SocketClosure> Listen(WebSocket socket)
    {
        var piece = new byte[8192];
        using var message = new MemoryStream();
        while (true)
        {
            var result = await socket.ReceiveAsync(piece, CancellationToken.None);
            if (result.MessageType == WebSocketMessageType.Close)
            {
                await SayGoodbye(socket, WebSocketCloseStatus.NormalClosure);
                return new SocketClosure((int?)result.CloseStatus ?? SocketClosure.Normal, result.CloseStatusDescription ?? "", true);
            }
            if (message.Length + result.Count > MaxMessageBytes)
            {
                await SayGoodbye(socket, WebSocketCloseStatus.MessageTooBig);
                return new SocketClosure(SocketClosure.TooLarge, "The message is too large", WasClean: false);
            }

            message.Write(piece, 0, result.Count);
            if (!result.EndOfMessage)
                continue;
            if (result.MessageType == WebSocketMessageType.Text)
                Log.Contain(Received, Encoding.UTF8.GetString(message.GetBuffer(), 0, (int)message.Length));
            message.SetLength(0);
        }
    }

    async Task SayGoodbye(WebSocket socket, WebSocketCloseStatus status)
    {
        using var deadline = new CancellationTokenSource(Patience);
        if (socket.State is WebSocketState.Open or WebSocketState.CloseReceived)
            await socket.CloseOutputAsync(status, "", deadline.Token).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
    }

    sealed class Connection
    {
        public readonly ClientWebSocket Socket = new();
        public readonly TaskCompletionSource<bool> Opening = new(TaskCreationOptions.RunContinuationsAsynchronously);
        public Task Life = Task.CompletedTask;
        public Task<bool> LastWrite = Task.FromResult(true);
        public volatile bool IsEnding;

        public void Abort()
        {
            IsEnding = true;
            Socket.Abort();
        }
    }
}
