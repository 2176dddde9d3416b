/*
 * Plays the Android side by recording static calls, answering permission checks from a set in
 * memory and posting the install referrer to the main thread. The set starts out empty, so a new
 * bridge has to be asked for each permission again.
 */
namespace Tavo.Platform;

/// <summary>There is no phone behind it: every call succeeds, and every permission asked for is granted.</summary>
public sealed class DesktopBridge : IJavaBridge
{
    readonly HashSet<string> granted = [];

    public object ApplicationContext { get; } = new();

    public Uri? LaunchLink { get; set; }

    public bool IsNetworkAvailable => Device.IsReachable;

    public Recent<(string ClassName, string Method, object?[] Arguments)> Calls { get; } = new();

    public void CallStatic(string className, string method, params object?[] arguments) =>
        Calls.Add((className, method, arguments));

    public bool HasPermission(string name) => granted.Contains(name);

    /// <summary>
    /// The grant is posted, so HasPermission can still answer false right after this returns.
    /// </summary>
    public void RequestPermission(string name) => MainThread.Post(() => granted.Add(name));

    public void GetInstallReferrer(Action<InstallReferrerResponse, InstallReferrer?> done)
    {
        var referrer = new InstallReferrer("utm_source=desktop&utm_medium=organic", 0, 0, 0, 0, Device.Version, IsInstant: false);
        MainThread.Post(() => done(InstallReferrerResponse.OK, referrer));
    }
}
