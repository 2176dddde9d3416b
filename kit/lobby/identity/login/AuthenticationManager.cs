using TavoKit.Analytics;
using TavoKit.GameManagementSystem;
using TavoKit.Utility;

namespace IdentityAndSocial;

/// <summary>
/// Starts the app, as a guest or with the last run's token, and runs every later login. The lobby never waits for one.
/// </summary>
public sealed class AuthenticationManager(InitialLoginMenu m_InitialLoginMenu, LoginPanel m_InitialLoginPanel)
    : Singleton<AuthenticationManager>
{
    public const string USER_CONFIGURED_FLAG = "Configured";
    public const string PLAYER_LOGIN_CLOUD_FUNCTION_NAME = "playerLogin";

    const string SocialFailure = "Could not log in to facebook!", BackendFailure = "Could not log in to game server!";
    const float ToastSeconds = 2;

    public Action? OnGuestModeInitialized;
    public Action? OnStartAuthentication;

    LoginAttempt? attempt;

    /// <summary>Raised once at the end of each login, unless a newer login has taken its place.</summary>
    public event EventHandler<AuthenticationEventArgs>? OnAuthenticationFinish;

    public bool HasLobbyLoaded { get; private set; }

    public void ShowLoginPanel() => m_InitialLoginPanel.Show(OnAuthenticationRequested);

    public void StartAuthentication()
    {
        OnStartAuthentication?.Invoke();
        NewAttempt().LoginToFacebook();
    }

    /// <summary>Logs in without asking, unless the player has logged out on purpose.</summary>
    public void TryLoginFB()
    {
        if (Preferences.HasKey(PlayerProfile.LOGOUT_KEY_PRESSED))
        {
            OnGuestModeRequested();
        }
        else
        {
            if (Services.SocialLogin.IsInitialized)
                OnFbInitialized();
            else
                Services.SocialLogin.Initialize(OnFbInitialized, _ => { });
            m_InitialLoginMenu.Hide();
        }
        ButtonStats.Count("fb_login");
    }

    protected override void OnCreated() => Services.SocialLogin.Initialize();

    protected override void OnStarted()
    {
        LoadingScreen.Instance?.TransitIn(0);
        LoadingScreen.Instance?.SetLoadingText("Loading...");
        Services.SocialLogin.Initialize();
        if (Services.Backend is LocalBackend local && GameManager.Instance is { } shell)
            local.Games = [.. shell.AllGames.Select(game => new BackendGame(game.Id, game.UniqueName))];

        var stored = AuthenticationDataManager.Get();
        if (!stored.IsLoggedIn)
        {
            OnGuestModeRequested();
            return;
        }

        NewAttempt().LoginToBackend(stored.GetToken());
        OpenLobby();
    }

    protected override void OnDestroyed() => attempt?.Abandon();

    static void Toast(string text) => ToastNotification.Instance?.Show(text, true, ToastSeconds, ToastSign.Failure);

    LoginAttempt NewAttempt()
    {
        attempt?.Abandon();
        return attempt = new LoginAttempt(outcome => OnAuthenticationFinish?.Invoke(this, outcome));
    }

    void OnGuestModeRequested()
    {
        m_InitialLoginMenu.Hide();
        StopAwaiting();
        GoToLobby();
    }

    void GoToLobby()
    {
        if (HasLobbyLoaded)
            return;

        m_InitialLoginMenu.Hide();
        OpenLobby();
        LoadingScreen.Instance?.SetLoadingText("Loading Game...");
        LoadingScreen.Instance?.ToggleProgressBar(true);
    }

    void OpenLobby()
    {
        HasLobbyLoaded = true;
        GameManager.Instance?.GoToLobby();
    }

    void OnFbInitialized()
    {
        Services.SocialLogin.ActivateApp();
        Await(OnInitialAuthenticationFinish);
        StartAuthentication();
    }

    void OnAuthenticationRequested()
    {
        m_InitialLoginMenu.Hide();
        m_InitialLoginPanel.Hide();
        LoadingScreen.Instance?.SetLoadingText("Logging In...");
        Await(OnRetryAuthenticationFinish);
        StartAuthentication();
    }

    void Await(EventHandler<AuthenticationEventArgs> handler)
    {
        StopAwaiting();
        OnAuthenticationFinish += handler;
    }

    void StopAwaiting()
    {
        OnAuthenticationFinish -= OnInitialAuthenticationFinish;
        OnAuthenticationFinish -= OnRetryAuthenticationFinish;
    }

    void OnInitialAuthenticationFinish(object? sender, AuthenticationEventArgs outcome)
    {
        if (outcome.Succeeded)
            Enter();
        else
            StayGuest(SocialFailure);
    }

    void OnRetryAuthenticationFinish(object? sender, AuthenticationEventArgs outcome)
    {
        if (outcome.Succeeded)
        {
            Enter();
            return;
        }

        bool wasSocial = outcome.Error is AuthenticationErrorType.FB_LOGIN_FAILED or AuthenticationErrorType.GRAPH_API_ERROR;
        string message = wasSocial ? SocialFailure : BackendFailure;
        m_InitialLoginMenu.SetErrorMessage(message);
        StayGuest(message);
    }

    void Enter()
    {
        StopAwaiting();
        LoadingScreen.Instance?.SetProgress(1);
        GoToLobby();
    }

    void StayGuest(string message)
    {
        OnGuestModeRequested();
        LoadingScreen.Instance?.SetLoadingText("");
        Toast(message);
        m_InitialLoginMenu.AddButtonListeners(OnAuthenticationRequested, OnGuestModeRequested);
    }
}
