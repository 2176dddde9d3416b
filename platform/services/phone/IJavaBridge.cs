namespace Tavo.Platform;

public enum InstallReferrerResponse
{
    SERVICE_DISCONNECTED = -1,
    OK = 0,
    SERVICE_UNAVAILABLE = 1,
    FEATURE_NOT_SUPPORTED = 2,
    DEVELOPER_ERROR = 3,
}

/// <summary>What the store knows of the install. Times are seconds since 1970.</summary>
public sealed record InstallReferrer(
    string Referrer,
    long ClickSeconds,
    long InstallBeginSeconds,
    long ClickServerSeconds,
    long InstallBeginServerSeconds,
    string InstallVersion,
    bool IsInstant);

/// <summary>The way to the components of an Android phone.</summary>
public interface IJavaBridge
{
    /// <summary>Only good for handing back in a call.</summary>
    object ApplicationContext { get; }

    /// <summary>The link that started the app; null when there was none or it has been used.</summary>
    Uri? LaunchLink { get; set; }

    bool IsNetworkAvailable { get; }

    void CallStatic(string className, string method, params object?[] arguments);

    bool HasPermission(string name);

    void RequestPermission(string name);

    void GetInstallReferrer(Action<InstallReferrerResponse, InstallReferrer?> done);
}
