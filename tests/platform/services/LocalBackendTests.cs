/*
 * Checks the local backend: login, saved results, leaderboards and refusals. Requests answer
 * through callbacks, so Answer() wraps each one, moves the frames on and returns the single
 * answer. Driver.Restart() plays the part of a new run, after which only what was saved is left,
 * and LogIn() has to be called again for a session.
 */
using System.Text.Json.Nodes;

namespace Tavo.Tests.StandIns;

public sealed class LocalBackendTests : SceneTest
{
    /// <summary>
    /// Looked up at each use, so calls after a restart reach the backend of the new run.
    /// </summary>
    static IBackend Backend => Services.Backend;

    [Fact]
    public void TheAccountAndItsResultsOutliveTheRun()
    {
        var first = LogIn();
        foreach (var status in new[] { "WIN", "LOSE", "WIN" })
            Report(first.Session, "7", status);

        Driver.Restart();
        var again = LogIn();
        var result = Answer<FunctionResult>(done => Backend.RunFunction(again.Session, "playerLogin", null, done, Fail));
        var data = JsonNode.Parse(result.Json!)!;

        Assert.Equal((true, false, first.Session.AccountId), (first.NewlyCreated, again.NewlyCreated, again.Session.AccountId));
        var chess = Assert.Single(data["GameStats"]!.AsArray())!;
        Assert.Equal((7, 2, 1), ((int)chess["GameId"]!, (int)chess["WinCount"]!, (int)chess["LoseCount"]!));
        // The pool holds the two games that LogIn() sets, though only one has results.
        Assert.Equal(2, data["GamePool"]!.AsArray().Count);
    }

    [Fact]
    public void AnAccountThatGoesByTheDeviceIdGetsItsOwnAndKeepsItsResults()
    {
        var fresh = LogIn().Session;
        Report(fresh, "7", "WIN");
        var account = LocalAccount.Load()!;
        // Saves an account whose id equals the device id, which the next login must replace.
        account.id = Device.UniqueId;
        Records.Save(LocalAccount.FileName, account);

        Driver.Restart();
        var renamed = LogIn().Session;
        // The second restart shows that the replacement id was itself saved, not made anew at each
        // login.
        Driver.Restart();
        var again = LogIn().Session;

        Assert.Equal(renamed.AccountId, again.AccountId);
        Assert.DoesNotContain(Device.UniqueId, new[] { fresh.AccountId, again.AccountId });
        // The win was reported under the earlier id and must still count under the new one.
        Assert.Equal(1, Board(again).Single(entry => entry.AccountId == again.AccountId).StatValue);
    }

    [Fact]
    public void AnAccountWithAnAbsurdCountDoesNotStopTheLogin()
    {
        Report(LogIn().Session, "7", "WIN");
        Driver.Restart();
        var account = LocalAccount.Load()!;
        // A count at the top of the int range would overflow as soon as anything is added to it.
        account.resultsByGameId["7"].draws = int.MaxValue;
        Records.Save(LocalAccount.FileName, account);

        Driver.Restart();
        var login = LogIn();

        // The saved account is given up and a new one made, so the login still succeeds.
        Assert.True(login.NewlyCreated);
        Assert.Null(Answer<FunctionResult>(done => Backend.RunFunction(login.Session, "playerLogin", null, done, Fail)).Error);
    }

    [Fact]
    public void RivalsStayTheSameAndWinsClimbPastThem()
    {
        var session = LogIn().Session;
        var before = Board(session);
        for (var win = 0; win < 5; win++)
            Report(session, "7", "WIN");

        var around = Answer<BackendBoard>(done => Backend.GetLeaderboardAroundPlayer(session, "Chess_Wins", 20, done, Fail)).Entries;
        var own = around.Single(entry => entry.AccountId == session.AccountId);

        // Up to 1000 entries are asked for, so the size comes from the board itself.
        Assert.InRange(before.Count, 20, 100);
        Assert.Equal(before.Take(5), Board(session).Take(5));
        Assert.Equal((20, 5), (around.Count, own.StatValue));
        // Positions count down towards the top, so a smaller one is better.
        Assert.True(own.Position < before.Single(entry => entry.AccountId == session.AccountId).Position);
    }

    [Fact]
    public void WrongRequestsAreRefused()
    {
        var session = LogIn().Session;

        // Game 99 is not among the games set at login, and "0" is not a known status. Both
        // refusals arrive as a result with an error, not through Fail.
        Assert.NotNull(Report(session, "99", "WIN").Error);
        Assert.NotNull(Report(session, "7", "0").Error);
        // Here the failure callback is the one collected, and success is ignored.
        Assert.Equal(401, Answer<BackendError>(failed => Backend.GetAccount(session with { Ticket = "" }, _ => { }, failed)).HttpCode);
    }

    static void Fail(BackendError error) => Log.Error(error.Report);

    BackendLogin LogIn()
    {
        ((LocalBackend)Backend).Games = [new("7", "Chess"), new("8", "Ludo")];
        // Social login is skipped while an earlier one still holds.
        if (!Services.SocialLogin.IsLoggedIn)
            Answer<SocialResult>(done => Services.SocialLogin.LogIn(["public_profile"], done));
        return Answer<BackendLogin>(done => Backend.LogIn(Services.SocialLogin.CurrentToken!.Text, done, Fail));
    }

    FunctionResult Report(BackendSession session, string game, string status) => Answer<FunctionResult>(done =>
        Backend.RunFunction(session, "UpdateGameResult", Records.ToJson(new { GameId = game, Status = status }), done, Fail));

    IReadOnlyList<BackendBoardEntry> Board(BackendSession session) =>
        Answer<BackendBoard>(done => Backend.GetLeaderboard(session, "Chess_Wins", 0, 1000, done, Fail)).Entries;

    /// <summary>
    /// The list must still be empty right after the request, so a backend that answers inside the
    /// call fails here. After the frames exactly one answer is allowed; a request that ends in Fail
    /// leaves none and fails too.
    /// </summary>
    T Answer<T>(Action<Action<T>> request)
    {
        List<T> answers = [];
        request(answers.Add);
        Assert.Empty(answers);
        Driver.Frames();
        return Assert.Single(answers);
    }
}
