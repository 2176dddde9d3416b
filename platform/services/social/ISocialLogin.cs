namespace Tavo.Platform;

public sealed record SocialToken(
    string Text, string UserId, IReadOnlyList<string> Permissions, string GraphDomain, DateTime Expires, DateTime? LastRefresh)
{
    /// <summary>Never the token itself, so that it cannot slip into a log.</summary>
    public override string ToString() => $"token of {UserId}";
}

/// <summary>The answer to a login or a graph request: JSON text, or an error, or neither when the player cancelled.</summary>
public sealed record SocialResult(string RawResult = "", string Error = "", bool Cancelled = false)
{
    public bool Succeeded => !Cancelled && Error == "";

    public override string ToString() => Succeeded ? "succeeded" : Cancelled ? "cancelled" : Error;
}

public interface ISocialLogin
{
    bool IsInitialized { get; }

    bool IsLoggedIn { get; }

    SocialToken? CurrentToken { get; }

    void Initialize(Action? done = null, Action<bool>? appVisibilityChanged = null);

    void ActivateApp();

    void LogIn(IReadOnlyList<string> readPermissions, Action<SocialResult> done);

    void LogOut();

    /// <summary>A graph request such as "me?fields=id,name,picture".</summary>
    void Get(string path, Action<SocialResult> done);

    void ShareLink(string link, string title, string description, string pictureLink);

    void SendGameRequest(string message, string title);
}
