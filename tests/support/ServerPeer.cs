/*
 * Answers a web socket handshake by hand on a raw stream, then leaves the framing to the
 * platform's WebSocket. Serve writes the reply, hands the peer to the welcome callback and loops
 * over Receive until the client closes; each text is queued in Messages before Received is raised.
 * Send, Close and Drop work on the same socket, so they belong after the handshake: a frame sent
 * earlier would reach the client before the 101 reply.
 */
using System.Collections.Concurrent;
using System.Net.WebSockets;
using System.Security.Cryptography;
using System.Text;

namespace Tavo.Tests;

/// <summary>The <see cref="LoopbackServer"/>'s end of one web socket.</summary>
public sealed class ServerPeer(ServerRequest request, Stream stream)
{
    const string HandshakeSalt = "258EAFA5-E914-47DA-95CA-C5AB0DC85B11";

    readonly WebSocket socket = WebSocket.CreateFromStream(stream, new WebSocketCreationOptions { IsServer = true });
    readonly ConcurrentQueue<string> messages = [];

    public event Action<string>? Received;

    public ServerRequest Request => request;

    public IReadOnlyList<string> Messages => [.. messages];

    public bool IsOpen => socket.State == WebSocketState.Open;

    /// <summary>Set while welcoming: the peer stays connected but reads nothing, not even pings.</summary>
    public bool IsDeaf { get; set; }

    public void Send(string text) =>
        socket.SendAsync(Encoding.UTF8.GetBytes(text), WebSocketMessageType.Text, true, default).GetAwaiter().GetResult();

    public void Close(string reason = "") =>
        socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, reason, default).GetAwaiter().GetResult();

    public void Drop() => socket.Abort();

    internal async Task Serve(string key, Action<ServerPeer> welcome)
    {
        // A web socket client works out the same hash from the key it sent and gives up on a
        // mismatch, so the key must arrive here unchanged.
        var accept = Convert.ToBase64String(SHA1.HashData(Encoding.ASCII.GetBytes(key + HandshakeSalt)));
        await stream.WriteAsync(Encoding.ASCII.GetBytes(
            "HTTP/1.1 101 Switching Protocols\r\nUpgrade: websocket\r\nConnection: Upgrade\r\n"
            + $"Sec-WebSocket-Accept: {accept}\r\n\r\n"));
        welcome(this);
        // Draining the raw stream goes past the socket, so a ping gets no pong; the copy ends when
        // the stream does.
        if (IsDeaf)
            await stream.CopyToAsync(Stream.Null);

        while (await Receive() is { } text)
        {
            messages.Enqueue(text);
            Received?.Invoke(text);
        }
        // If this end closed first, the state is already Closed here and no second closing frame
        // goes out.
        if (socket.State == WebSocketState.CloseReceived)
            Close();
    }

    async Task<string?> Receive()
    {
        // A text can span several frames or exceed one piece: 20,000 bytes take at least three
        // passes. Decoding waits for the whole, as a piece may end inside a UTF-8 character.
        using var message = new MemoryStream();
        var piece = new byte[8192];
        WebSocketReceiveResult result;
        do
        {
            result = await socket.ReceiveAsync(piece, default);
            message.Write(piece, 0, result.Count);
        }
        while (!result.EndOfMessage);
        return result.MessageType == WebSocketMessageType.Close ? null : Encoding.UTF8.GetString(message.ToArray());
    }
}
