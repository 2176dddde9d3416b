/*
 * Exercises the calls that the SDK makes to its back end, against a test server that records
 * requests and can be told to fail. The constructor starts the SDK, a test then sets up the
 * server's replies, makes a call through Await or the Driver, and compares both the result and the
 * recorded request. Later tests use Restart together with Server.Web.Refuse to show what is read
 * from disk rather than fetched. Refresh and Fetch turn the callbacks of the leaderboard manager
 * into plain waits.
 */
using System.Text;
using QV;

namespace Tavo.Tests.Sdk;

public sealed class BackEndTests : SdkTest
{
    /// <summary>
    /// xUnit creates a new instance for each test case, so each one begins with a freshly started
    /// SDK.
    /// </summary>
    public BackEndTests() => Start();

    [Fact]
    public void AMethodCallTravelsAsAsciiAndPresentsTheLastData()
    {
        var reply = Await(() => Users.callGameMethod("rename", new { name = "Zoë नमस्ते 🎲" }));

        // The body must be pure ASCII, yet the next check gets the same name back, so the other
        // characters have to travel as JSON escapes.
        Assert.True(Ascii.IsValid(Server.RequestsTo("/methodCall")[0].Body));
        Assert.Equal("Zoë नमस्ते 🎲", (string?)Server.LastBody("/methodCall")["payload"]!["name"]);
        Assert.Equal(10, reply!.getResponseData<GameData>()!.coins);
        Assert.DoesNotContain("configs", UxoSerializationUtil.ToJson(reply));
    }

    [Fact]
    public void ARequestThatCannotBeWrittenFailsAndIsNotPosted()
    {
        // A Type object cannot be written as JSON, so the failure comes before there is a body to
        // post.
        var request = new { method = typeof(string) };

        Assert.Throws<QVException>(() => UxoApiCalls.uxoPostGenericRequest(request, Server.Web.Url("/methodCall"), null));

        Assert.Empty(Server.RequestsTo("/methodCall"));
    }

    [Theory]
    [InlineData(ApiErrorCode.Not_allowed, 1, true, 2)]
    [InlineData(ApiErrorCode.Not_allowed, 2, false, 2)]
    [InlineData(ApiErrorCode.Bad_Params, 1, false, 1)]
    public void OnlyARefusedTokenIsRetriedAndOnlyOnce(ApiErrorCode code, int refusals, bool succeeds, int attempts)
    {
        // The refusals are used up one per request. With one Not_allowed the second attempt
        // succeeds; with two the retry is refused as well and the call gives null; Bad_Params ends
        // after the first attempt.
        Server.Sabotage("/methodCall", [.. Enumerable.Repeat(SdkServer.Refusal(code), refusals)]);

        Assert.Equal(succeeds, Await(() => Users.callGameMethod("save", 1)) != null);

        Assert.Equal(attempts, Server.RequestsTo("/methodCall").Count);
        // The number in the token equals the number of attempts, which proves that a retry carries
        // a renewed token and not the refused one.
        Assert.Equal($"secret-token-{attempts}", (string?)Server.LastBody("/methodCall")["accessToken"]);
    }

    [Theory]
    [InlineData("UxoFetchFriends", "/fetchFriends", """{"pid":"player-1",""")]
    [InlineData("UxoAddFriend", "/sendFriendRequest", """{"pidSender":"player-1","pidReceiver":"ann",""")]
    [InlineData("UxoAcceptFriend", "/acceptFriendRequest", """{"pidSender":"ann","pidReceiver":"player-1",""")]
    [InlineData("UxoCancelFriendRequest", "/cancelFriendRequest", """{"pidSender":"ann","pidReceiver":"player-1",""")]
    [InlineData("UxoRemoveFriend", "/removeFriend", """{"pidSelf":"player-1","pidToRemove":"ann",""")]
    public void FriendsOperationsNameBothPlayersAndRenewARevokedToken(string method, string path, string start)
    {
        // The client still holds the token from its login, so its first request is refused and the
        // one at index 1 is the retry.
        Server.Token = "revoked";

        var ann = Await(() => Users.callUxoMethod(method, "ann")).friends!.fbFriends!["ann"];

        // The whole body is compared as text, so the order of the fields counts as well as their
        // values.
        Assert.Equal(start + "\"accessToken\":\"secret-token-2\"}", Server.RequestsTo(path)[1].Text);
        Assert.Equal(("7", 3), (ann.snid, ann.getGameFbFriendData<GameData>()!.level));
    }

    [Fact]
    public void AnUnknownFriendsOperationFails() => Assert.Equal(
        "Not able to authenticate", Assert.Throws<QVException>(() => Await(() => Users.callUxoMethod("Hug"))).Message);

    [Fact]
    public void FilesTravelAsAMultipartForm()
    {
        DataFolder.WriteText("avatar.png", "PIXELS");
        var path = DataFolder.PathOf("avatar.png");

        HttpUtils.sendPostRequest(
            Server.Web.Url("/upload"), $$"""{"token":"{{Server.Token}}","a\"b":2}""", [new("face", path, "image/png")]);

        var request = Server.RequestsTo("/upload")[0];
        // The expected body puts a line break before the first boundary too, so one prefix serves
        // for the parts and for the closing line.
        var line = "\r\n--" + request.Headers["Content-Type"].Split("boundary=")[1];
        var part = line + "\r\nContent-Disposition: form-data; name=";
        // A quote in a field name is written as %22, the number 2 becomes plain text, and the file
        // name is the full path that was passed in.
        Assert.Equal(
            $"{part}\"token\"\r\n\r\n{Server.Token}{part}\"a%22b\"\r\n\r\n2"
            + $"{part}\"face\"; filename=\"{path}\"\r\nContent-Type: image/png\r\n\r\nPIXELS{line}--\r\n",
            request.Text);
    }

    [Fact]
    public void FailuresAreToldApartByTheirErrorRecord()
    {
        // The replies are used in order: the first failure has a readable error record, while the
        // HTML page has none and gives null.
        Server.Sabotage("/x", ServerReply.Text("""{"errorCode":3,"httpCode":409}""", 409), ServerReply.Text("<html>", 500));
        Assert.Equal((ApiErrorCode.Invalid_State, 409), Failure(1));
        Assert.Null(Failure(1));

        // A request that cannot be written and a file that does not exist fail before anything is
        // sent, so the count below stays at two.
        Assert.Null(Failure(new { unwritable = typeof(int) }));
        Assert.Null(Failure(new { }, new FormFileData("face", DataFolder.PathOf("missing"), "image/png")));
        Assert.Equal(2, Server.RequestsTo("/x").Count);

        // Without a connection there is no reply to read, yet the exception still carries a
        // record, with ConnectionError and 404.
        Server.Web.Refuse();
        Assert.Equal((ApiErrorCode.ConnectionError, 404), Failure(1));

        (ApiErrorCode, int)? Failure(object request, params FormFileData[] files)
        {
            var error = Assert.Throws<QVException>(() => UxoApiCalls.uxoPostGenericRequest(request, Server.Web.Url("/x"), files));
            return error.apiError is { } record ? (record.errorCode, record.httpCode) : null;
        }
    }

    [Fact]
    public void PushedConfigurationSurvivesARestartEnciphered()
    {
        // Version 4 is above the 3 that RegisterShop announces, so the server's copy replaces the
        // built-in one. "unknown" is not registered and must not be stored.
        Server.Configs["shop"] = SdkJson.ToNode(new { version = 4, coins = 777777 });
        Server.Configs["unknown"] = SdkJson.ToNode(new { version = 1 });
        // Registering has to come before the login, because the login request reports the
        // registered versions.
        RegisterShop();
        Await(() => Users.Login(LoginModes.LOGIN_ANONYMOUS));
        Assert.Equal("""{"shop":3}""", Server.LastBody("/userLoadOrCreate")["configVersions"]!.ToJsonString());
        Assert.DoesNotContain("777777", DataFolder.ReadText(QVServerConfigMgr.FileName));

        // With the server gone before the restart, the values checked below can only come from the
        // file.
        Server.Web.Refuse();
        Restart();
        RegisterShop();

        var store = QVServerConfigMgr.getInstance();
        Assert.Equal(777777, store.getConfig<GameData>("shop")!.coins);
        Assert.Equal(4, store.getCurrentConfigVersions()["shop"]);
        Assert.False(store.keyExists("unknown"));

        static void RegisterShop() =>
            QVServerConfigMgr.getInstance().registerConfigForVersionUpdateCheck("shop", 3, new { version = 3 });
    }

    [Fact]
    public void APreviousBoardComesFromTheCacheWhenTheServerIsAway()
    {
        // This fetch fills the cache. The refresh after the restart still needs the server, so the
        // connection is refused only after it.
        Assert.Equal("week-1", IdOf(Fetch(previous: true)));
        Restart();
        Refresh();
        Server.Web.Refuse();

        var board = Fetch(previous: true)!.leaderboards["weekly"];
        Assert.Equal((100, 9), (board.positions[0].points, board.positions[0].getMetaData<GameData>()!.level));
        Assert.Null(Fetch(previous: false));
        // A single error row shows that the current board failed while the previous one was served
        // without an error.
        Assert.Single(Counted, row => row is { counter: "QVSDK.error", kingdom: "LBManager.FetchLeaderboard" });
    }

    [Fact]
    public void AStaleOrDamagedPreviousBoardIsFetchedAgain()
    {
        // The file names week-1 as the previous board but lacks the board itself, so it has to be
        // fetched.
        DataFolder.WriteText(DataFolder.InCache(PreviousBoards.CACHE_FILE_NAME), """{"typeToPrevLBidMap":{"weekly":"week-1"}}""");
        Refresh();
        Assert.Equal("week-1", IdOf(Fetch(previous: true)));

        // The next period makes week-2 the previous board and the cached week-1 stale. The first
        // read fetches it and the second uses the cache, which makes two requests in total.
        Server.Period++;
        Refresh();
        Assert.Equal("week-2", IdOf(Fetch(previous: true)));
        Assert.Equal("week-2", IdOf(Fetch(previous: true)));
        Assert.Equal(2, Server.RequestsTo("/fetchLeaderboard").Count);
    }

    void Refresh()
    {
        LBFetchResponse? reply = null;
        Driver.Do(() => QVSDK.GetLBManager().RefreshAllLeaderboards(fetched => reply = fetched));
        Driver.UntilArrived(() => reply != null);
    }

    LBFetchResponse? Fetch(bool previous)
    {
        LBFetchResponse? reply = null;
        Driver.Do(() => QVSDK.GetLBManager().FetchLeaderboard("weekly", previous, fetched => reply = fetched));
        // A failed fetch does not call back, so an error row also ends the wait and the result
        // stays null. A row counted earlier would end it too, so let a failing fetch come last.
        Driver.UntilArrived(() => reply != null || Counted.Any(row => row.counter == "QVSDK.error"));
        return reply;
    }

    static string? IdOf(LBFetchResponse? reply) => reply?.leaderboards["weekly"].lBRef!.lbid;

    public sealed record GameData(int coins, int level);
}
