/*
 * Checks logging in and out, what outlasts a restart, and how the login copes with requests that
 * are refused, fail or hang. Start can take an action that prepares the back end before the lobby
 * first uses it, and LogIn plays the player's part. The outcome is read from Player, the stored
 * token, the tokens the back end was sent and the events of Authentication.
 */
using IdentityAndSocial;
using Tavo.Kit;
using TavoKit.UI;
using TavoKit.Utility;

namespace Tavo.Tests.Identity;

public sealed class LoginTests : IdentityTest
{
    static string StoredToken => AuthenticationDataManager.Get().GetToken();

    [Fact]
    public void AGuestAsksNobodyAndALoginOutlastsTheRun()
    {
        // The name has 31 characters and the account keeps the first 24, which end in "Uv".
        AppSettings.Set(LocalSocialLogin.NameSetting, "Abcdefghij Klmnopqrst Uvwxyzabc");
        Start();
        Assert.Empty(Backend.Tokens);

        LogIn();
        Assert.Equal("Abcdefghij Klmnopqrst Uv", Player.DisplayName);

        Driver.Restart();
        // There is no LogIn this time: the profile has to come from the login stored in the
        // earlier run.
        Start();
        Assert.True(Player.IsProfileReady);
        Assert.Same(Portraits.Default, Player.ProfilePicture);
    }

    /// <summary>
    /// A 401 says the token is no good, so it is dropped. A 503 says nothing about the token, so it
    /// stays for a later try.
    /// </summary>
    [Theory]
    [InlineData(401, false)]
    [InlineData(503, true)]
    public void OnlyARejectedTokenIsDroppedAndAFreshLoginNeitherUsesItNorReloadsTheLobby(int status, bool isKept)
    {
        // Stored before Start, which then logs in with it and meets the chosen status.
        AuthenticationDataManager.Get().SetToken("stale");
        Start(backend => backend.Failing["LogIn"] = status);
        Assert.Equal(isKept, StoredToken == "stale");

        Backend.Failing.Clear();
        LogIn();
        Assert.True(Player.IsProfileReady);
        // One try with the stale token and one with the fresh. Even after a 503, when the stale
        // one is still stored, the player's own login must not send it again.
        Assert.Equal(["stale", Services.SocialLogin.CurrentToken!.Text], Backend.Tokens);
        Assert.Equal(1, LobbiesBuilt);
    }

    /// <summary>
    /// Each request is a later step of the login. When LogIn itself fails the error is a failed
    /// login; when the name or the cloud function after it fails, it is a configuration error.
    /// </summary>
    [Theory]
    [InlineData("LogIn", AuthenticationErrorType.BACKEND_LOGIN_FAILED)]
    [InlineData("SetDisplayName", AuthenticationErrorType.BACKEND_CONFIGURATION_ERROR)]
    [InlineData("playerLogin", AuthenticationErrorType.BACKEND_CONFIGURATION_ERROR)]
    public void AFailedLoginSaysSoAndTheNextOneCompletesTheAccount(string request, AuthenticationErrorType error)
    {
        List<AuthenticationErrorType> outcomes = [];
        Start(backend => backend.Failing[request] = 500);
        Authentication.OnAuthenticationFinish += (_, outcome) => outcomes.Add(outcome.Error);

        LogIn();
        Assert.Equal("Could not log in to game server!", ToastNotification.Instance!.ShownText);

        Backend.Failing.Clear();
        LogIn();
        // Each attempt reports once. The second must also finish the steps the first left undone,
        // which the display name shows.
        Assert.Equal([error, AuthenticationErrorType.NONE], outcomes);
        Assert.Equal("Player", Player.DisplayName);
    }

    [Fact]
    public void ALoginThatHangsOffersAWayOutAndGivesWayToTheNext()
    {
        int finished = 0;
        Start(backend => backend.Holding.Add("LogIn"));
        Authentication.OnAuthenticationFinish += (_, _) => finished++;
        LogIn();
        Assert.False(Driver.CanTap("Play as guest"));
        // The way out is not offered at once, only after the login has hung for a while.
        Driver.Wait(30);
        Driver.Tap("Play as guest");

        // Clearing the names lets new requests through, but the first login stays in Held until
        // the test runs it.
        Backend.Holding.Clear();
        LogIn();
        Backend.Held.Single()();
        Driver.Wait(1);
        // Two logins and one late answer may raise only one finish event, so the abandoned login
        // must not report as well.
        Assert.Equal(1, finished);
    }

    [Fact]
    public void TheSettingsLogInAndOut()
    {
        Start();
        TapInSettings("Log In");
        Driver.Tap("Social login");
        Driver.Wait(1);

        // A question that cannot be shown is no yes.
        ConfirmationPanel.instance!.Active = false;
        TapInSettings("Log Out");
        ConfirmationPanel.instance.Active = true;
        Driver.Wait(.5f);

        TapInSettings("Log Out");
        // Covers both taps: the question that could not be shown logged nobody out, and the one
        // now open waits for its answer.
        Assert.True(Player.IsProfileReady);
        Driver.Tap("Yes");
        Assert.False(Player.IsProfileReady);
        Assert.Equal("", StoredToken);
        Assert.True(Preferences.HasKey("fb_logut_pressed"));
    }

    /// <summary>
    /// TryLoginFB logs in without a tap by the player, but not after the player has signed out.
    /// Either way the lobby is not built again.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ALoginWithoutAskingRespectsALogout(bool hasLoggedOut)
    {
        Start();
        if (hasLoggedOut)
            Player.SignOut();
        Driver.Do(Authentication.TryLoginFB);
        Driver.Wait(1);

        Assert.Equal(!hasLoggedOut, Player.IsProfileReady);
        Assert.Equal(1, LobbiesBuilt);
    }

    [Fact]
    public void TheInitialMenuOffersAnotherTryAfterAFailure()
    {
        Start(backend => backend.Failing["LogIn"] = 500);
        LogIn();
        Backend.Failing.Clear();
        // Gives the toast time to go, since the menu is expected to show the same text.
        Driver.Wait(3);

        SceneManager.Find<InitialLoginMenu>()!.Show();
        Driver.Frames();
        Assert.True(Driver.Shows("Could not log in to game server!"));
        Driver.Tap("Log In");
        Driver.Wait(1);
        Assert.True(Player.IsProfileReady && Driver.CanTap("Search"));
    }

    /// <summary>
    /// The shift gives 3,145,728 zero bytes, added behind a valid picture. The image itself is the
    /// same in both cases, so only the size can decide.
    /// </summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(3 << 20, false)]
    public void ThePictureComesFromItsAddressUnlessItIsTooLarge(int padding, bool isTaken)
    {
        using var server = new LoopbackServer();
        string file = Path.Combine(Driver.Home, "face.png");
        Start();
        Driver.Picture(file, new Vector2(36, 64));
        server.Route("/face", ServerReply.Bytes([.. File.ReadAllBytes(file), .. new byte[padding]]));
        AppSettings.Set(LocalSocialLogin.PictureSetting, server.Url("/face"));
        bool hasAnswer = false;
        // The update is expected for a refused picture too, so the wait below ends in both cases.
        // The test tells them apart by the picture, which is null when refused.
        Player.OnProfileUpdated += (_, update) => hasAnswer |= update?.UpdateType == PlayerProfileUpdateType.PROFILE_PICTURE;

        LogIn();
        Driver.UntilArrived(() => hasAnswer);
        Assert.Equal(isTaken ? new Vector2(36, 64) : null, Player.ProfilePicture?.Size);
    }

    /// <summary>
    /// Opens the popup directly instead of through the lobby's button. The waits let it arrive
    /// before the tap and settle after it.
    /// </summary>
    void TapInSettings(string button)
    {
        SettingsPopup.Instance!.Show(SettingsGroupID.MAINLOBBY);
        Driver.Wait(.5f);
        Driver.Tap(button);
        Driver.Wait(.5f);
    }
}
