using TavoKit.Analytics;

namespace IdentityAndSocial;

public sealed record AuthEventArgs(string BackendId, string DisplayId, BackendSession? AuthenticationContext);

/// <summary>The older login, for a scene that brings its own panel as this node's first child. It outlives that scene.</summary>
public sealed class AuthManager : Singleton<AuthManager>
{
    Node? m_AuthPanel;

    /// <summary>Raised without a record for a guest.</summary>
    public event EventHandler<AuthEventArgs?>? OnAuthenticationComplete;

    public static AuthManager? instance => Instance;

    public bool Authenticated { get; private set; }

    public void HideAuthPanel() => m_AuthPanel?.Active = false;

    // Logins start at the AuthenticationManager; controls that are wired to these three do nothing.
    public void ShowAuthPanel() { }

    public void StartFbAuth() { }

    public void BackendLoginSuccessful() { }

    public void LoginToBackendUsingFacebook(string ticket)
    {
        HideAuthPanel();
        Log.Info("Logging in to the back end");
    }

    public void SetDisplayName(BackendSession context, string name, Action? callback) =>
        Services.Backend.SetDisplayName(context, name, () => Done("Display name set", callback), LogFailure);

    public void SetAvatarUrl(BackendSession context, string url, Action? callback) =>
        Services.Backend.SetAvatarUrl(context, url, () => Done("Avatar address set", callback), LogFailure);

    public void AuthenticationComplete(string backendId, string displayId, BackendSession context)
    {
        Authenticated = true;
        OnAuthenticationComplete?.Invoke(this, new AuthEventArgs(backendId, displayId, context));
    }

    public void ContinueAsGuest()
    {
        ButtonStats.Count("guest_login");
        HideAuthPanel();
        Authenticated = false;
        OnAuthenticationComplete?.Invoke(this, null);
    }

    public void LogOut()
    {
        ButtonStats.Count("fb_logout");
        Authenticated = false;
    }

    public void NetworkDisconnected() => Authenticated = false;

    protected override void OnCreated()
    {
        m_AuthPanel = Node.Children.FirstOrDefault();
        Node.KeepAcrossScenes();
    }

    static void Done(string line, Action? callback)
    {
        Log.Info(line);
        callback?.Invoke();
    }

    static void LogFailure(BackendError error) => Log.Warning(error.Report);
}
