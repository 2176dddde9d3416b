/*
 * Serves the SDK's HTTP calls and collects what the statistics post. A request first takes a
 * waiting sabotaged reply for its path, if there is one, and reaches Answer only without it, so a
 * sabotaged batch is not recorded and a sabotaged login makes no token. A login replaces Token,
 * and the game calls after it must carry that token. Tests read the accepted batches and the raw
 * requests, which arrive on the server's threads and are therefore kept in concurrent collections.
 */
using System.Collections.Concurrent;
using System.Text.Json.Nodes;
using QV;

namespace Tavo.Tests.Sdk;

/// <summary>The SDK's back end and statistics server on the loopback. <see cref="Sabotage"/> makes a path misbehave.</summary>
public sealed class SdkServer : IDisposable
{
    public const string Pid = "player-1";

    /// <summary>
    /// One queue per path, used up in order, one reply per request.
    /// </summary>
    readonly ConcurrentDictionary<string, ConcurrentQueue<ServerReply>> sabotage = [];
    readonly ConcurrentQueue<string> batches = [];
    int logins;

    public SdkServer()
    {
        // The lookup runs for each request, so a test can add sabotage while the server is
        // running.
        Web.Route("*", request => SabotageOf(request.Path).TryDequeue(out var reply) ? reply : Answer(request));
        Rooms = new RoomServer(Web);
    }

    /// <summary>The server has taken a statistics batch; its reply waits for the listeners.</summary>
    public event Action? Accepted;

    public LoopbackServer Web { get; } = new();

    public RoomServer Rooms { get; }

    /// <summary>The only token that is accepted; every login makes a new one.</summary>
    public string Token { get; set; } = "";

    public JsonObject Configs { get; } = [];

    /// <summary>The number of the running leaderboard period.</summary>
    public int Period { get; set; } = 2;

    /// <summary>The statistics batches that were accepted.</summary>
    public IReadOnlyList<string> Batches => [.. batches];

    /// <summary>The kingdoms of the accepted rows of one kind.</summary>
    public List<string> Kingdoms(string counter = "test") =>
    [
        .. batches.SelectMany(batch => batch.Split('|')).Select(row => row.Split(','))
            .Where(row => row[0] == counter).Select(row => row[2]),
    ];

    public List<ServerRequest> RequestsTo(string path) => [.. Web.Requests.Where(request => request.Path == path)];

    /// <summary>
    /// Reads the latest request to the path and throws if there was none.
    /// </summary>
    public JsonNode LastBody(string path) => JsonNode.Parse(RequestsTo(path)[^1].Text)!;

    /// <summary>The next requests to the path get these replies instead of being served.</summary>
    public void Sabotage(string path, params ServerReply[] replies) => Array.ForEach(replies, SabotageOf(path).Enqueue);

    /// <summary>
    /// The code goes out by its enum name, with 403 both in the body and as the HTTP status.
    /// </summary>
    public static ServerReply Refusal(ApiErrorCode code, string message = "no") =>
        ServerReply.Text($$"""{"errorCode":"{{code}}","errorMessage":"{{message}}","httpCode":403}""", 403);

    public void Dispose() => Web.Dispose();

    /// <summary>
    /// Makes the queue on first use, whether a request or a test names the path first.
    /// </summary>
    ConcurrentQueue<ServerReply> SabotageOf(string path) => sabotage.GetOrAdd(path, _ => []);

    ServerReply Answer(ServerRequest request)
    {
        // Statistics come before the token check, as their posts need no login.
        if (request.Path == "/stats")
        {
            // The batch is in the list before Accepted is raised, so a listener can already see
            // it. A listener that blocks holds back the reply and keeps the post under way.
            batches.Enqueue(request.Form["p"] ?? request.Form["o"]!);
            Accepted?.Invoke();
            return ServerReply.Text("""{"success":true}""");
        }
        if (request.Path == "/userLoadOrCreate")
        {
            // Handled before the token check, since a login is what creates the token. The first
            // one gives secret-token-1 and ends the validity of whatever stood there before.
            Token = $"secret-token-{Interlocked.Increment(ref logins)}";
            return Player(new { coins = 10 });
        }
        // The token may stand anywhere in the body. The refusal's message contains "secret-", so a
        // client that logs it unmasked fails the check in SdkTest.Dispose.
        if (!request.Text.Contains(Token))
            return Refusal(ApiErrorCode.Not_allowed, "refused secret-token");

        // With Period at 2, a request for the previous board gets period 1. Any path not named
        // here gets the friends list.
        return request.Path switch
        {
            "/login" or "/methodCall" => Player(new { }),
            "/fetchLeaderboards" => Board(Period),
            "/fetchLeaderboard" => Board((bool)JsonNode.Parse(request.Text)!["previous"]! ? Period - 1 : Period),
            _ => ServerReply.Text("""{"friends":{"fbFriends":{"ann":{"snid":7,"friendData":{"level":3}}}}}"""),
        };
    }

    /// <summary>
    /// Login and method calls share this envelope and differ in data. The country code IN is the
    /// one that statistics rows are expected to carry.
    /// </summary>
    ServerReply Player(object data) => Json(new
    {
        pid = Pid,
        configs = Configs,
        data,
        genericPopupData = new { show = true, title = "Welcome" },
        playerData = new
        {
            pid = Pid,
            accessToken = Token,
            expiryTime = 4_000_000_000,
            audit = new { serverCountry = "India", serverCountryCode = "IN", serverCity = "Pune" },
        },
    });

    /// <summary>
    /// Everything follows from the number: period 2 gives week-2, week-1 as its predecessor and 200
    /// points, so a test can tell which board it got.
    /// </summary>
    static ServerReply Board(int period) => Json(new
    {
        pid = Pid,
        leaderboards = new
        {
            weekly = new
            {
                lBRef = new { lbid = $"week-{period}", prev_lbid = $"week-{period - 1}" },
                positions = new[] { new { pid = Pid, points = 100 * period, metaData = new { level = 9 } } },
            },
        },
    });

    static ServerReply Json(object record) => ServerReply.Text(SdkJson.Write(record));
}
