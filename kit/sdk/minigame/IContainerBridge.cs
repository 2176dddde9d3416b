namespace mg;

/// <summary>What the host app knows about the player. Also asked on workers, when a socket reconnects.</summary>
public interface IContainerBridge
{
    string GetPid();

    string GetAccessToken();

    string? GetClientVersion();

    string? GetInstallOs();

    string? GetSessionId();

    /// <summary>
    /// The server refused the token; the next connection uses whatever <see cref="GetAccessToken"/> gives then.
    /// </summary>
    Task<string> ReloadAccessToken();
}
