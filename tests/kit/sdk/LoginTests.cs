/*
 * Follows a login from the request to what it leaves behind: the cached identity, the callbacks,
 * the attribution event and the social session. Start gives a finished anonymous login, while
 * Launch leaves it running so that a test can act in between. Tests then sabotage the next reply,
 * change the server's token or swap the social login service, and log in or reload again.
 * CachedLogin reads the cache file afresh on each use, so it shows what is on disk at that moment.
 */
using System.Text.Json.Nodes;
using QV;

namespace Tavo.Tests.Sdk;

public sealed class LoginTests : SdkTest
{
    /// <summary>
    /// Replies that must not count as a login. The last two are valid JSON with a token but lack
    /// one part, "data" or "audit", so a token alone is not enough.
    /// </summary>
    static readonly Dictionary<string, ServerReply> failures = new()
    {
        ["refused"] = SdkServer.Refusal(ApiErrorCode.Bad_Params, "secret-echo"),
        ["dropped"] = ServerReply.Drop,
        ["error page"] = ServerReply.Text("<html>secret-echo", 502),
        ["not JSON"] = ServerReply.Text("<html>"),
        ["broken JSON"] = ServerReply.Text("""{"pid":nobody,"accessToken":"secret-1"}"""),
        ["no data"] = ServerReply.Text("""{"pid":"p","playerData":{"accessToken":"secret-1","expiryTime":1,"audit":{}}}"""),
        ["no audit"] = ServerReply.Text("""{"pid":"p","data":{},"playerData":{"accessToken":"secret-1","expiryTime":1}}"""),
    };

    /// <summary>
    /// The theory passes just the keys, which keeps the case names readable; the test looks the
    /// reply up by its key.
    /// </summary>
    public static TheoryData<string> Failures => [.. failures.Keys];

    static JsonNode? CachedLogin => JsonNode.Parse(DataFolder.ReadText(DiskCacheHandler.FileName)!)!["QV_Login"];

    static List<string> AttributionEvents =>
        [.. ((LocalAttribution)Services.Attribution).Events.Select(sent => $"{sent.Name} {sent.Values["userid"]}")];

    [Fact]
    public void AFirstStartLogsInAndKeepsTheIdentity()
    {
        Start();

        var body = Server.LastBody("/userLoadOrCreate");
        Assert.Equal(Stats.GetSessoinId(), (string?)body["auditInfo"]!["sessionId"]);
        Assert.Equal(1, (double?)body["auditInfo"]!["lastLoadAppVersion"]);
        // These two objects hold details of the session and the device. They are blanked so that
        // the rest of the body can be compared as exact text, including the order of the fields.
        body["auditInfo"] = body["installReferrerDetails"] = null;
        // A raw string cannot begin with a quote right after its delimiter, so the later pieces
        // start with a space. Trim binds tighter than the plus sign and removes the space from its
        // own piece.
        Assert.Equal(
            $$"""{"duid":"{{QVSDK.GetDuid}}","snid":"","snidType":"0","fbData":null,"auditInfo":null,"""
            + """ "appleUserData":null,"fbAuthData":null,"attributionID":null,"configVersions":{},"isDebugEnv":null,""".Trim()
            + """ "gameData":"","installReferrerDetails":null}""".Trim(),
            body.ToJsonString());

        Assert.Equal(SdkServer.Pid, Stats.GetPid());
        Assert.Equal(SdkServer.Pid, Preferences.GetString("qv:t:user_configuration_pid"));
        Assert.Equal("India", Users.getServerCountry());
        Assert.Equal("Welcome", QVSDK.GetGenericPopupData()!.title);
        Assert.Equal(["login_mode", "pid", "access_token", "duid"], CachedLogin!.AsObject().Select(entry => entry.Key));
        // The token in the cache is enciphered, so it has to be opened with the game key before it
        // can be compared.
        Assert.Equal(Server.Token, QVSecurity.GetInstance().DecryptForGame((string)CachedLogin["access_token"]!));
    }

    [Theory, MemberData(nameof(Failures))]
    public void AFailedLoginLogsOutAndTellsTheCallback(string failure)
    {
        Start();
        List<PlayerLoadResponse?> heard = [];
        // Registered after the first login has finished, so the list holds just the outcome of the
        // sabotaged one.
        QVSDK.RegisterLoginCallBack(heard.Add);
        Server.Sabotage("/userLoadOrCreate", failures[failure]);

        Assert.Null(Await(() => Users.Login(LoginModes.LOGIN_ANONYMOUS)));

        Assert.Equal([null], heard);
        // The first login had succeeded, so these values also prove that a failed second login
        // clears the earlier identity.
        Assert.Equal((LoginModes.NONE, "", false), (Users.GetLoginMode(), Users.GetPid(), Users.isLoginInProgress()));
        Assert.Null(CachedLogin);
    }

    [Fact]
    public void WhileTheLoginRunsAnotherIsRefusedAndCallsFail()
    {
        // Launch returns while the anonymous login is still under way; Settle further down lets it
        // finish.
        Launch();

        Assert.Null(Await(() => Users.Login(LoginModes.LOGIN_FACEBOOK)));
        var error = Assert.Throws<QVException>(() => Await(() => Users.callGameMethod("save", null)));

        Assert.Equal("At callGameMethod : Please login first", error.Message);
        Settle();
        // The refused Facebook login must not have disturbed the running one, neither its mode nor
        // its player.
        Assert.Equal((LoginModes.LOGIN_ANONYMOUS, SdkServer.Pid), (Users.GetLoginMode(), Users.GetPid()));
    }

    [Fact]
    public void TheFirstLaunchEventIsMarkedOnlyOnceItWasHandedOver()
    {
        Configure("QV_Attribution", "devKey", "key");
        // The first login fails, so there is no player to report. The restart logs in and sends
        // the event, and the one after it finds the event marked and stays silent.
        Server.Sabotage("/userLoadOrCreate", ServerReply.Drop);
        Start();
        Assert.Empty(AttributionEvents);

        Restart();
        Assert.Equal(["first_launch player-1"], AttributionEvents);
        Assert.Equal(Services.Attribution.DeviceId, (string?)Server.LastBody("/userLoadOrCreate")["attributionID"]);

        Restart();
        Assert.Empty(AttributionEvents);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AReloadValidatesTheCachedToken(bool storedInTheClear)
    {
        Start();
        // Overwrites the enciphered token with plain text. The reload must still accept it, and
        // the last check shows that the plain text is gone from the cache afterwards.
        if (storedInTheClear)
            DiskCacheHandler.getInstance().UpdateData("QV_Login", "access_token", Server.Token);

        Assert.Equal(SdkServer.Pid, Await(Users.ReloadUser)!.pid);

        Assert.Equal(Server.Token, (string?)Server.LastBody("/login")["accessToken"]);
        // The one request left over from Start shows that the reload used /login and did not
        // create the user again.
        Assert.Single(Server.RequestsTo("/userLoadOrCreate"));
        Assert.DoesNotContain(Server.Token, CachedLogin!.ToJsonString());
    }

    [Fact]
    public void ARefusedReloadLogsInAfreshAndOneWithoutCredentialsDoesNothing()
    {
        Start();
        var calls = 0;
        QVSDK.RegisterLoginCallBack(_ => calls++);
        // The cached token no longer matches, so /login refuses it and the reload falls back to a
        // full login, which brings token 2.
        Server.Token = "revoked";

        Assert.Equal("secret-token-2", Await(Users.ReloadUser)!.accessToken);
        Users.Logout();
        Assert.Null(Await(Users.ReloadUser));
        // The total covers both reloads and the logout between them, so an extra or a missing
        // callback would show here.
        Assert.Equal(2, calls);
    }

    [Fact]
    public void AFacebookLoginSendsBothTextsFromAFreshLoginAndFromASession()
    {
        AppSettings.Set(LocalSocialLogin.NameSetting, "secret-name Ray");
        Start();
        // The first round opens a social session and the second finds it still open; both must
        // send the same data.
        for (var round = 0; round < 2; round++)
        {
            Assert.NotNull(Await(() => Users.Login(LoginModes.LOGIN_FACEBOOK)));

            var body = Server.LastBody("/userLoadOrCreate");
            var token = Services.SocialLogin.CurrentToken!;
            Assert.Equal(("1", token.UserId), ((string?)body["snidType"], (string?)body["snid"]));
            // The body carries these two as strings that contain JSON, not as nested objects, so
            // they are parsed a second time.
            Assert.Equal(token.Text, FBAuthData.CreateFromJSON((string?)body["fbAuthData"])!.access_token);
            Assert.Equal("Ray", FBUserData.CreateFromJSON((string?)body["fbData"])!.last_name);
            Assert.NotNull(body["installReferrerDetails"]!["InstallReferrer"]);
            Assert.DoesNotContain(Lines, line => line.Contains(token.Text));
        }

        Users.Logout();
        Assert.False(Services.SocialLogin.IsLoggedIn);
    }

    [Theory]
    [InlineData("cancel", null)]
    [InlineData("error", "Denied")]
    [InlineData("silence", "FB Login Failed from FBSDK side")]
    public void AnUnfinishedFacebookLoginAnswersNothingOfTheLastOne(string ending, string? error)
    {
        Start();
        Await(() => Users.Login(LoginModes.LOGIN_FACEBOOK));
        // Replaced after a successful Facebook login, so data of that login exists and could
        // wrongly be used as the answer.
        Services.SocialLogin = new UnwillingFacebook(done =>
        {
            // The callback is never called here. The clock jump is posted so that it runs after
            // LogIn has returned, when the 15 seconds can run out for the waiting login.
            if (ending == "silence")
                MainThread.Post(() => Time.Advance(TimeSpan.FromSeconds(15)));
            else
                done(new SocialResult(Error: error ?? "", Cancelled: error == null));
        });

        // A cancelled login gives null without an exception, so both sides are null; the other two
        // endings throw with the expected message.
        Assert.Equal(error, Record.Exception(() => Assert.Null(Await(FBLogin.GetInstance().FacebookLogin)))?.Message);
        Assert.Null(Await(() => Users.Login(LoginModes.LOGIN_FACEBOOK)));

        // One request came from Start and one from the first Facebook login, so the unfinished one
        // sent nothing and left the player logged in.
        Assert.Equal(2, Server.RequestsTo("/userLoadOrCreate").Count);
        Assert.Equal(SdkServer.Pid, Users.GetPid());
    }

    /// <summary>
    /// A social login that is ready but has no session, and whose LogIn ends as the test decides.
    /// The members that this path should not touch throw, so an unexpected call shows up at once.
    /// </summary>
    sealed class UnwillingFacebook(Action<Action<SocialResult>> answer) : ISocialLogin
    {
        public bool IsInitialized => true;

        public bool IsLoggedIn => false;

        public SocialToken? CurrentToken => null;

        public void LogIn(IReadOnlyList<string> readPermissions, Action<SocialResult> done) => answer(done);

        public void Initialize(Action? done, Action<bool>? appVisibilityChanged) => throw new NotSupportedException();

        public void ActivateApp() => throw new NotSupportedException();

        public void LogOut() => throw new NotSupportedException();

        public void Get(string path, Action<SocialResult> done) => throw new NotSupportedException();

        public void ShareLink(string link, string title, string description, string picture) => throw new NotSupportedException();

        public void SendGameRequest(string message, string title) => throw new NotSupportedException();
    }
}
