/*
 * Walks through the profile menu as guest and as signed-in player, and checks tallies,
 * leaderboards and the position of the sliding pages. Play from the base class records results,
 * OpenGamePage goes to the page of one game, and Model shows the state behind the view. Pages take
 * about half a second to slide, so positions are read after a wait. The last test instead steers
 * the order in which answers arrive.
 */
using IdentityAndSocial;
using NewProfileMenu;
using Tavo.Kit;
using TavoKit.GameManagementSystem;
using static NewProfileMenu.ProfileMenuModel;

namespace Tavo.Tests.Identity;

public sealed class ProfileMenuTests : IdentityTest
{
    ProfileMenuModel Model => Menu.ProfileMenuModel;

    /// <summary>
    /// Views without a positive rank are left out, and the others are sorted by it, so the order in
    /// which the scene finds them does not matter.
    /// </summary>
    static LbPlayerInfoView[] Board =>
        [.. SceneManager.FindAll<LbPlayerInfoView>().Where(view => view.rank > 0).OrderBy(view => view.rank)];

    [Fact]
    public void AGuestsMatchesShowInTheProfileAndGoOnTheLeaderboardWithTheLogin()
    {
        Start();
        // Each number is one match. The two 1s are wins; the 2 and the 0 add one each to the other
        // two counts, which makes the tally 2, 1, 1.
        Play("board", 1, 1, 2, 0);
        Driver.Restart();
        Start();

        OpenGamePage("Board");
        Assert.Equal(new Tally(2, 1, 1), Model.allGameInfo["2"].Tally);
        Driver.Tap("Get ranked");
        Driver.Wait(.5f);
        Driver.Tap("Social login");
        Driver.Wait(1);
        Assert.Equal(Enumerable.Range(1, 10), Board.Select(view => view.rank));

        Driver.Tap("Around me");
        Driver.Frames(2);
        Assert.Equal(2, Board.Single(view => view.IsOwn).win);
        // The account must hold the same tally as the guest did: the results are handed over with
        // the login, none lost and none counted twice.
        Assert.Equal(new Tally(2, 1, 1), Tally.Of(Player.AllGameStats.Single()));
        Assert.Equal(new Tally(2, 1, 1), Model.playerProfileMenu.Totals);
    }

    [Fact]
    public void GuestResultsThatTheBackEndRefusesWaitForTheNextLogin()
    {
        Start(backend => backend.Failing["UpdateGameResult"] = 500);
        Play("tricks", 1);
        LogIn();
        Assert.Empty(Player.AllGameStats);

        Driver.Restart();
        // This Start sets no failure. The stored login signs the player in, and the results kept
        // back are sent with it.
        Start();
        Assert.Equal(1, Player.AllGameStats.Single().WinCount);
        // The guest's copy may go only once the back end has taken the results.
        Assert.Empty(GuestResults.ByGameId);
    }

    [Fact]
    public void ASignedInPlayerWalksToAGameAndBackAndLogsOut()
    {
        Start();
        LogIn();
        Play("tricks", 3);
        Assert.True(Driver.Shows("Profile Updated"));

        OpenGamePage("Tricks");
        Driver.Key(Key.Escape);
        Driver.Wait(.6f);
        Driver.Tap("Log Out");
        Driver.Wait(.5f);
        Driver.Tap("Yes");
        Driver.Wait(.6f);
        // Logging out leaves the menu on its main page, at rest in the middle.
        Assert.Equal((MenuState.main, 0f), (Model.menuState, Model.mainMenu.Position.X));
        Assert.True(Driver.Shows("Not Logged In !"));
        Assert.Equal(default, Model.playerProfileMenu.Totals);

        Driver.Tap("Profile");
        Driver.Wait(.6f);
        Assert.True(Driver.Shows("Your results are with your account.\nLog in to see them."));
    }

    [Fact]
    public void TheGamePageOpensItsGame()
    {
        Start();
        Play("tricks", 1);
        OpenGamePage("Tricks");
        Driver.Tap("Play this game");
        Assert.Equal("tricks", GameManager.Instance!.CurrentGame?.UniqueName);
    }

    [Fact]
    public void TheFooterMayTurnAMoveRound()
    {
        Start();
        // There is no wait between the taps, so each one meets a page still on its way. The last
        // tap decides where the pages end.
        foreach (string tab in new[] { "Profile", "Games", "Profile", "Chat", "Profile" })
            Driver.Tap(tab);

        Driver.Wait(.6f);
        Assert.True(Driver.CanTap("Find a game"));
        Assert.Equal((-OffScreen, 0f), (Model.mainMenu.Position.X, Model.playerProfileMenu.Position.X));
    }

    [Fact]
    public void LateBoardsAndPicturesLandNowhere()
    {
        using var server = new LoopbackServer();
        string file = Path.Combine(Driver.Home, "face.png");
        Start();
        Driver.Picture(file, new Vector2(36, 64));
        server.Route("/face", ServerReply.Bytes(File.ReadAllBytes(file)) with { Delay = .2f });
        server.Route("/last", ServerReply.Bytes(File.ReadAllBytes(file)) with { Delay = .4f });
        LogIn();
        Play("board", 1);

        OpenGamePage("Board");
        Backend.EditBoard = board => new([.. board.Entries.Select(entry => entry with { AvatarUrl = server.Url("/face") })]);
        Menu.LeaderboardTypeButtonPass(LeaderboardType.HALL_OF_FAME);
        // The links are on the board now, but each picture takes .2 seconds, so they are still
        // under way when the board changes.
        Driver.Until(() => Board.Any(view => view.profilePicLink != ""));

        Backend.EditBoard = board => board;
        // Holds back the second hall of fame request. The board around the player does not pass
        // through this check, so it overtakes the older request.
        Backend.Holding.Add("GetLeaderboard");
        Menu.LeaderboardTypeButtonPass(LeaderboardType.HALL_OF_FAME);
        Menu.LeaderboardTypeButtonPass(LeaderboardType.GLOBAL);
        Driver.Frames(2);
        var aroundMe = Board.Select(view => view.playerName).ToList();

        // The overtaken answer comes only now and must not replace the newer board.
        Backend.Held.Single()();
        Driver.UntilArrived(() => server.Requests.Count == 10);
        // Asked for after the ten faces and answered more slowly, so when it is here the faces
        // have had their time as well. The frames below let them land, if they would.
        var later = Http.GetPicture(server.Url("/last"));
        Driver.UntilArrived(() => later.IsCompleted);
        Driver.Frames(5);
        Assert.Equal(aroundMe, Board.Select(view => view.playerName));
        // Nobody else's row may show a face loaded for the earlier board; they keep the built-in
        // portraits.
        Assert.All(Board.Where(view => !view.IsOwn), view => Assert.Contains(view.Portrait.Sprite, Portraits.People));
    }

    void OpenGamePage(string game)
    {
        Driver.Tap("Profile");
        Driver.Wait(.6f);
        Driver.Tap($"Results of {game}");
        Driver.Wait(.6f);
    }
}
