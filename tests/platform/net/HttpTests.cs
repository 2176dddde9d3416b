/*
 * Runs the HTTP client against a loopback server that each test scripts path by path. A request
 * ends in a reply with an outcome, and the tests compare that outcome and the text or picture
 * beside it. The server also keeps the requests it received, so headers and form fields can be
 * checked as they arrived.
 */
namespace Tavo.Tests.Net;

public sealed class HttpTests : IDisposable
{
    readonly LoopbackServer server = new();

    public void Dispose() => server.Dispose();

    [Fact]
    public async Task BodiesArriveInTheirEncodings()
    {
        // Echoing the body makes the Bengali name survive encoding in both directions.
        server.Route("*", request => ServerReply.Text(request.Text));

        var json = await Http.PostJson(server.Url("/json"), """{"name":"রবি"}""", new() { Headers = [("X-Key", "7")] });
        // Sent unescaped, the & and = in this value would break it into two fields.
        await Http.PostForm(server.Url("/form"), [("p", "a|b&c=d")]);

        Assert.Equal("""{"name":"রবি"}""", json.Text);
        Assert.Equal("7", server.Requests[0].Headers["X-Key"]);
        Assert.Equal("a|b&c=d", server.Requests[1].Form["p"]);
    }

    [Theory]
    [InlineData("/error", HttpOutcome.ErrorStatus)]
    [InlineData("/drop", HttpOutcome.ConnectionFailed)]
    [InlineData("/short", HttpOutcome.ConnectionFailed)]
    [InlineData("/silence", HttpOutcome.TimedOut)]
    [InlineData("/nonsense", HttpOutcome.Unreadable)]
    [InlineData("/large", HttpOutcome.TooLarge)]
    public async Task ABadServerIsAnOutcomeNotAnException(string path, HttpOutcome expected)
    {
        server.Route("/error", ServerReply.Text("why", 500));
        server.Route("/drop", ServerReply.Drop);
        server.Route("/short", ServerReply.CutShort);
        server.Route("/silence", ServerReply.Silence);
        server.Route("/nonsense", ServerReply.Nonsense);
        server.Route("/large", ServerReply.Bytes(new byte[1001]));

        // Only the silent route gets the short limit, because it has to run out. The 1001-byte
        // body is one byte over the cap.
        var reply = await Http.Get(server.Url(path), new() { TimeOut = path == "/silence" ? .2f : 20, MaxReplyBytes = 1000 });

        Assert.Equal(expected, reply.Outcome);
        // An error status still hands over its body; the other failures leave the text empty.
        Assert.Equal(path == "/error" ? "why" : "", reply.Text);
    }

    [Fact]
    public async Task OnlyAPictureCountsAsOne()
    {
        const string OnePixel = "iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==";
        server.Route("/pixel", ServerReply.Bytes(Convert.FromBase64String(OnePixel)));
        server.Route("/page", ServerReply.Text("<html>"));

        Assert.Equal(Vector2.One, (await Http.GetPicture(server.Url("/pixel"))).Picture?.Size);
        Assert.Equal(HttpOutcome.Unreadable, (await Http.GetPicture(server.Url("/page"))).Outcome);
    }

    [Theory]
    [InlineData("")]
    [InlineData("/etc/passwd")]
    [InlineData("file:///etc/passwd")]
    public async Task OnlyWebAddressesAreFetched(string url) =>
        Assert.Equal(HttpOutcome.NoAddress, (await Http.Get(url)).Outcome);
}
