/*
 * Runs a login as a chain of callbacks: the social token, the back-end login, the account's set-up
 * where it is needed, then the start-up data, which goes to finished with the session.
 * LoginToFacebook begins at the network, LoginToBackend with a token already at hand. Steps that
 * carry the login on are wrapped in Then, which drops them once the attempt is abandoned. Failures
 * end in AuthenticationFinishedWithError, which makes the same check. The mark is not reset, so a
 * new login needs a new instance.
 */
using System.Globalization;
using TavoKit.Utility;

namespace IdentityAndSocial;

/// <summary>
/// One login, from the social network through the back end and the account's set-up to the start-up data.
/// It ends in one call of <paramref name="finished"/>, unless it is abandoned first.
/// </summary>
sealed class LoginAttempt(Action<AuthenticationEventArgs> finished)
{
    const int LongestDisplayName = 24;

    bool isAbandoned;

    static ISocialLogin Social => Services.SocialLogin;

    static IBackend Backend => Services.Backend;

    /// <summary>Answers that are still under way are ignored.</summary>
    public void Abandon() => isAbandoned = true;

    public void LoginToFacebook()
    {
        // PlayerProfile.SignOut sets this key; starting a login takes it back.
        Preferences.DeleteKey(PlayerProfile.LOGOUT_KEY_PRESSED);
        // A token that the network still holds saves the player its login dialog.
        if (Social is { IsLoggedIn: true, CurrentToken: { } held })
        {
            LoginToBackend(held.Text);
            return;
        }

        Social.LogIn(["public_profile", "email"], Then<SocialResult>(result =>
        {
            if (result.Succeeded && Social.CurrentToken is { } fresh)
                LoginToBackend(fresh.Text);
            else
                AuthenticationFinishedWithError(AuthenticationErrorType.FB_LOGIN_FAILED, "FB Login Result: " + result.Error);
        }));
    }

    public void LoginToBackend(string token)
    {
        LoadingScreen.Instance?.ToggleProgressBar(true);
        Progress(.35f);
        Backend.LogIn(token, Then<BackendLogin>(Accepted), Then<BackendError>(Failed));

        void Accepted(BackendLogin login)
        {
            // The token is stored before the set-up, so a failure in a later step doesn't lose it.
            AuthenticationDataManager.Get().SetToken(token);
            Progress(.45f);
            ConfigureBackendProfile(login);
            // This request runs beside the login and is merely logged. Its failure does not stop
            // the login.
            Backend.GetAccount(login.Session, LogAge, error => Log.Warning(error.Report));
        }

        void Failed(BackendError error)
        {
            // A server that is down or out of reach has said nothing against the token.
            if (error.HttpCode is 400 or 401 or 403)
                Drop(token);
            AuthenticationFinishedWithError(AuthenticationErrorType.BACKEND_LOGIN_FAILED, error.Report);
        }
    }

    /// <summary>
    /// Both places are compared with the refused token first, so that a newer token which arrived
    /// in the meantime is kept.
    /// </summary>
    static void Drop(string token)
    {
        if (AuthenticationDataManager.Get().GetToken() == token)
            AuthenticationDataManager.Get().SetToken("");
        if (Social.CurrentToken?.Text == token)
            Social.LogOut();
    }

    static void LogAge(BackendAccount account) => Log.Info(
        $"Older than this title: {account.Created != account.CreatedInTitle}, by {account.CreatedInTitle - account.Created}");

    static void Progress(float share) => LoadingScreen.Instance?.SetProgress(share);

    /// <summary>Never cuts through a letter that is made of several characters.</summary>
    static string Shortened(string name)
    {
        if (name.Length <= LongestDisplayName)
            return name;
        // The cut falls at the last start of a text element at or before 24. If an emoji takes
        // characters 23 and 24, the starts run 23, 25, and the name is cut to 23 characters
        // instead of splitting the emoji.
        return name[..StringInfo.ParseCombiningCharacters(name).Last(start => start <= LongestDisplayName)];
    }

    void ConfigureBackendProfile(BackendLogin login)
    {
        const string Flag = AuthenticationManager.USER_CONFIGURED_FLAG;
        // A new account goes straight to the set-up, without a request for its flag. For others, a
        // missing flag or a value other than "true" leads there too.
        if (login.NewlyCreated)
        {
            SignUpNewPlayer(login.Session);
            return;
        }

        Backend.GetUserData(login.Session, [Flag], Then<IReadOnlyDictionary<string, string>>(data =>
        {
            Progress(.45f);
            if (data.GetValueOrDefault(Flag) == "true")
                GetPlayerStartupData(login.Session);
            else
                SignUpNewPlayer(login.Session);
        }), SetUpFailed);
    }

    /// <summary>
    /// Name, picture and start-up data follow one another, each from the success of the one before.
    /// An error at any step ends the login.
    /// </summary>
    void SignUpNewPlayer(BackendSession session)
    {
        SocialProfile.Request(
            Then<SocialProfile>(SendName),
            error => AuthenticationFinishedWithError(AuthenticationErrorType.GRAPH_API_ERROR, error));

        void SendName(SocialProfile social)
        {
            Progress(.5f);
            Backend.SetDisplayName(session, Shortened(social.Name), Then(() => SendPicture(social)), SetUpFailed);
        }

        void SendPicture(SocialProfile social)
        {
            Progress(.6f);
            Backend.SetAvatarUrl(session, social.PictureUrl, Then(Finish), SetUpFailed);
        }

        void Finish()
        {
            Progress(.7f);
            GetPlayerStartupData(session);
        }
    }

    void GetPlayerStartupData(BackendSession session) => Backend.RunFunction(
        session, AuthenticationManager.PLAYER_LOGIN_CLOUD_FUNCTION_NAME, null, Then<FunctionResult>(result =>
        {
            Progress(.85f);
            // The request can succeed while the function itself reports an error, so both are
            // checked before the data is read.
            if (result.Error is { } error)
                SetUpFailed($"{error.Name}\n{error.Message}");
            else if (Records.TryFromJson<StartupData>(result.Json, out var data))
                finished(new AuthenticationEventArgs { AuthenticationContext = session, StartupData = data });
            else
                SetUpFailed("The start-up data can't be read");
        }), SetUpFailed);

    void SetUpFailed(BackendError error) => SetUpFailed(error.Report);

    void SetUpFailed(string reason) =>
        AuthenticationFinishedWithError(AuthenticationErrorType.BACKEND_CONFIGURATION_ERROR, reason);

    void AuthenticationFinishedWithError(AuthenticationErrorType error, string reason)
    {
        // Failure callbacks are handed over without Then in several places, so the check for an
        // abandoned attempt has to be here as well.
        if (isAbandoned)
            return;

        Log.Warning(reason);
        LoadingScreen.Instance?.ToggleProgressBar(false);
        finished(new AuthenticationEventArgs { Error = error });
    }

    /// <summary>
    /// The mark is read when the answer arrives, not when the step is wrapped, so Abandon also
    /// stops steps that are already waiting.
    /// </summary>
    Action Then(Action step) => () =>
    {
        if (!isAbandoned)
            step();
    };

    Action<T> Then<T>(Action<T> step) => answer => Then(() => step(answer))();
}
