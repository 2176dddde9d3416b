using System.Globalization;

namespace QV;

/// <summary>Logs the player in with Facebook and collects the two texts that the back end wants. Main thread only.</summary>
public sealed class FBLogin
{
    const string Module = "FBLogin";
    const string ProfileRequest = "me?fields=first_name,last_name,email,picture.height(256).width(256),gender,locale";

    static readonly string[] readPermissions = ["public_profile", "email", "user_friends"];
    static readonly PerRun<FBLogin> fBLogin = new(() => new FBLogin());

    /// <summary>The longest wait for the initialisation and for a login, in seconds.</summary>
    public int FBSDKTIMEOUT = 15;

    Task initialisation = Task.CompletedTask;
    Attempt? attempt;

    public bool Fb_init_in_process => !initialisation.IsCompleted;

    public bool Fb_login_in_process => attempt is { Finished.Task.IsCompleted: false };

    public SocialToken? AccessToken => Social.CurrentToken;

    static ISocialLogin Social => Services.SocialLogin;

    static SocialToken? Session => Social.IsLoggedIn ? Social.CurrentToken : null;

    public static FBLogin GetInstance() => fBLogin.Value;

    public void InitilizeFBLogin()
    {
        if (Social.IsInitialized)
        {
            Social.ActivateApp();
            return;
        }

        var finished = new TaskCompletionSource();
        initialisation = finished.Task;
        Social.Initialize(() =>
        {
            if (Social.IsInitialized)
                Social.ActivateApp();
            else
                QVLogger.error("UserManager", "Couldn't initialize");
            finished.TrySetResult();
        });
    }

    /// <summary>The login data and the profile as JSON texts; none when the player cancels or Facebook is not there.</summary>
    /// <exception cref="QVException">Facebook reported an error or did not answer in time.</exception>
    public async Task<List<string>?> FacebookLogin()
    {
        var login = attempt = new Attempt();
        try
        {
            if (!await waitForInitStatus())
                throw new QVException("FB Init Failed from FBSDK side");

            if (Session != null)
            {
                QVLogger.debug(Module, "Facebook is logged in");
                AuthCallback(login, null);
            }
            else
            {
                QVLogger.debug(Module, "Facebook is not logged in. Will start now");
                if (!Social.IsInitialized)
                    return null;
                Social.LogIn(readPermissions, result => AuthCallback(login, result));
            }

            var isInTime = await waitForLoginStatus(login);
            if (login.fb_login_error != "")
                throw new QVException(login.fb_login_error);
            if (!isInTime)
                throw new QVException("FB Login Failed from FBSDK side");
            return login.fb_login_data == null ? null : [login.fb_login_data, login.fb_data];
        }
        finally
        {
            login.Finished.TrySetResult();
        }
    }

    public void FacebookLogout() => Social.LogOut();

    public void FacebookGameRequest(string title, string message)
    {
        if (Social.IsLoggedIn)
            Social.SendGameRequest(message, title);
    }

    public void FacebookShare() =>
        Social.ShareLink("https://example.com/tavo", "Tavo", "Forty games in one place", "https://example.com/tavo.png");

    Task<bool> waitForInitStatus() => EndsInTime(initialisation);

    Task<bool> waitForLoginStatus(Attempt login) => EndsInTime(login.Finished.Task);

    async Task<bool> EndsInTime(Task step)
    {
        await step.WaitAsync(TimeSpan.FromSeconds(FBSDKTIMEOUT), SdkWorkers.Time)
            .ConfigureAwait(ConfigureAwaitOptions.ContinueOnCapturedContext | ConfigureAwaitOptions.SuppressThrowing);
        return step.IsCompleted;
    }

    /// <param name="result">None when a session exists already.</param>
    static void AuthCallback(Attempt login, SocialResult? result)
    {
        if (result is { Error.Length: > 0 })
        {
            login.fb_login_error = result.Error;
            QVLogger.sendCrashLogs(result.Error);
        }

        if (Session is not { } token)
        {
            QVLogger.info("UserManager", "User cancelled login");
            login.Finished.TrySetResult();
            return;
        }

        login.fb_login_data = result?.RawResult ?? LoginDataOf(token);
        Social.Get(ProfileRequest, profile => UserCallBack(login, profile));
    }

    static void UserCallBack(Attempt login, SocialResult result)
    {
        if (result.Error != "")
            QVLogger.info("UserManager", "FB.API result = null");
        else
            login.fb_data = result.RawResult;
        login.Finished.TrySetResult();
    }

    static string LoginDataOf(SocialToken token) => SdkJson.Write(new
    {
        access_token = token.Text,
        user_id = token.UserId,
        permissions = token.Permissions,
        granted_permissions = token.Permissions,
        graph_domain = token.GraphDomain,
        expiration_timestamp = (long)(token.Expires - Utility.UnixEpoch).TotalSeconds,
        last_refresh = token.LastRefresh?.ToString(CultureInfo.InvariantCulture) ?? "",
    });

    /// <summary>What one login has gathered. Each has its own, so neither old data nor a late answer reaches the next.</summary>
    sealed class Attempt
    {
        public readonly TaskCompletionSource Finished = new();
        public string? fb_login_data;
        public string fb_data = "";
        public string fb_login_error = "";
    }
}
