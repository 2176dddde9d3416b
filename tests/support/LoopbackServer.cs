using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Net.WebSockets;

namespace Tavo.Tests;

/// <summary>A small web and web socket server on this machine that behaves as well or as badly as a test wants.</summary>
/// <example>
/// using var server = new LoopbackServer();
/// server.Route("/login", request => ServerReply.Text("{}") with { Delay = .2f });
/// server.RouteSocket("/chat", peer => peer.Received += text => peer.Send(text));
/// </example>
public sealed class LoopbackServer : IDisposable
{
    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly CancellationTokenSource stop = new();
    readonly ConcurrentDictionary<string, Func<ServerRequest, ServerReply>> routes = [];
    readonly ConcurrentDictionary<string, Action<ServerPeer>> socketRoutes = [];
    readonly ConcurrentQueue<ServerRequest> requests = [];
    readonly ConcurrentQueue<ServerPeer> peers = [];
    readonly int port;

    public LoopbackServer()
    {
        listener.Start();
        port = ((IPEndPoint)listener.LocalEndpoint).Port;
        _ = Task.Run(Accept);
    }

    /// <summary>Every request so far, web socket openings included.</summary>
    public IReadOnlyList<ServerRequest> Requests => [.. requests];

    /// <summary>Every web socket accepted so far.</summary>
    public IReadOnlyList<ServerPeer> Peers => [.. peers];

    public string Url(string path = "") => $"http://127.0.0.1:{port}{path}";

    public string SocketUrl(string path = "") => $"ws://127.0.0.1:{port}{path}";

    /// <summary>Answers a path from now on; "*" takes all that have no route. Handlers run on worker threads.</summary>
    public void Route(string path, Func<ServerRequest, ServerReply> answer) => routes[path] = answer;

    public void Route(string path, ServerReply reply) => Route(path, _ => reply);

    /// <summary>Accepts web sockets at a path, or "*". An ordinary route for the very same path goes first.</summary>
    public void RouteSocket(string path, Action<ServerPeer>? welcome = null) => socketRoutes[path] = welcome ?? (_ => { });

    /// <summary>Drops all connections and refuses new ones.</summary>
    public void Refuse()
    {
        stop.Cancel();
        listener.Stop();
    }

    public void Dispose() => Refuse();

    async Task Accept()
    {
        while (!stop.IsCancellationRequested)
            _ = Serve(await listener.AcceptTcpClientAsync(stop.Token));
    }

    async Task Serve(TcpClient client)
    {
        using var closing = client;
        using var dropping = stop.Token.Register(client.Close);
        try
        {
            var stream = client.GetStream();
            var request = await ServerRequest.Read(stream);
            requests.Enqueue(request);

            var welcome = socketRoutes.GetValueOrDefault(request.Path) ?? socketRoutes.GetValueOrDefault("*");
            if (welcome != null && !routes.ContainsKey(request.Path)
                && request.Headers.TryGetValue("Sec-WebSocket-Key", out var key))
            {
                var peer = new ServerPeer(request, stream);
                peers.Enqueue(peer);
                await peer.Serve(key, welcome);
                return;
            }

            var answer = routes.GetValueOrDefault(request.Path) ?? routes.GetValueOrDefault("*");
            var reply = answer?.Invoke(request) ?? ServerReply.Text("Not found", 404);
            await Task.Delay(TimeSpan.FromSeconds(reply.Delay), stop.Token);
            await stream.WriteAsync(reply.Wire);
        }
        catch (Exception error)
            when (error is IOException or WebSocketException or OperationCanceledException or ObjectDisposedException)
        {
            // One side went away, as many tests want it to.
        }
        catch (Exception error)
        {
            Log.Error(error);
        }
    }
}
