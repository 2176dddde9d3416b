/*
 * Drives the socket client against a loopback server and checks what it reports. Client() wires
 * the four events to one channel as short lines, and Hear() reads them back in the order they were
 * raised. Each test scripts the server's side first, then connects, and the server is disposed
 * with the test.
 */
using System.Threading.Channels;

namespace Tavo.Tests.Net;

public sealed class SocketClientTests : IDisposable
{
    readonly LoopbackServer server = new();
    readonly Channel<string> heard = Channel.CreateUnbounded<string>();

    public void Dispose() => server.Dispose();

    [Fact]
    public async Task MessagesTravelWholeAndInOrderOverOneConnection()
    {
        server.RouteSocket("/", peer => peer.Received += peer.Send);
        using var client = Client();
        // In UTF-8 the middle message takes 18,000 bytes, which fits under the client's limit of
        // 20,000.
        string[] messages = ["one", new string('é', 9000), "three"];

        // Both overlapping calls must succeed and yet share one connection, as the single peer
        // below confirms.
        Assert.All(await Task.WhenAll(client.Connect(), client.Connect()), Assert.True);
        // These sends are not awaited, so keeping their order is up to the client.
        foreach (var message in messages)
            _ = client.Send(message);
        await Hear(["opened", .. messages]);
        await client.Close();

        await Hear("closed 1000 True");
        Assert.Single(server.Peers);
        Assert.False(await client.Send("late"));
    }

    [Theory]
    [InlineData("close", "closed 1000 True")]
    [InlineData("flood", "closed 1009 False")]
    [InlineData("drop", "failed", "closed 1006 False")]
    [InlineData("deaf", "failed", "closed 1006 False")]
    public async Task AnEndedConnectionIsReportedAndCanBeMadeAgain(string ending, params string[] notices)
    {
        server.RouteSocket("/", peer =>
        {
            peer.IsDeaf = ending == "deaf";
            peer.Received += _ =>
            {
                // The flood is one byte over the limit and ends in 1009, the code for a message
                // too big; 1006 marks a connection lost without a closing handshake.
                if (ending == "close")
                    peer.Close();
                else if (ending == "flood")
                    peer.Send(new string('x', 20_001));
                else
                    peer.Drop();
            };
        });
        using var client = Client(timeOut: ending == "deaf" ? 3 : 20);

        await client.Connect();
        await client.Send("go");

        await Hear(["opened", .. notices]);
        Assert.True(await client.Connect());
    }

    [Fact]
    public async Task ARefusedConnectionFails()
    {
        server.Refuse();
        using var client = Client();

        Assert.False(await client.Connect());
        await Hear("failed");
    }

    SocketClient Client(float timeOut = 20)
    {
        var client = new SocketClient(server.SocketUrl("/")) { MaxMessageBytes = 20_000, TimeOut = timeOut };
        client.Opened += () => heard.Writer.TryWrite("opened");
        client.Received += text => heard.Writer.TryWrite(text);
        client.Failed += _ => heard.Writer.TryWrite("failed");
        client.Closed += closure => heard.Writer.TryWrite($"closed {closure.Code} {closure.WasClean}");
        return client;
    }

    async Task Hear(params string[] notices)
    {
        // An unexpected notice in between fails the comparison, and a missing one ends in a
        // timeout, not a hang.
        foreach (var notice in notices)
            Assert.Equal(notice, await heard.Reader.ReadAsync().AsTask().WaitAsync(TimeSpan.FromSeconds(20)));
    }
}
