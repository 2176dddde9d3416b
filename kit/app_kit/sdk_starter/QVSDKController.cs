using QV;

namespace _QVSDK;

/// <summary>
/// Starts the service SDK with the app: its root, the statistics, and an anonymous login that nothing waits for.
/// </summary>
public sealed class QVSDKController : Component
{
    /// <summary>The first starter; a later one finds the SDK running.</summary>
    public static QVSDKController? instance { get; private set; }

    public bool IsInitialized { get; private set; }

    protected override void OnCreated()
    {
        if (instance != null)
            return;

        instance = this;
        Node.KeepAcrossScenes();
    }

    protected override void OnStarted() => Initialize();

    protected override void OnDestroyed()
    {
        if (instance != this)
            return;

        instance = null;
        StatsController.GetInstance()?.ReleaseReference();
    }

    void Initialize()
    {
        if (IsInitialized)
            return;

        QVSDK.Init(new VavavuZidoBridge());
        DiskCacheHandler.getInstance();
        Log.Info("qvsdk init ");
        QVSDK.InitQVStat(QVSDK.GetDuid, pid: "");
        Log.Info("qvsdk InitQVStat " + QVSDK.GetDuid);
        Login();
        IsInitialized = true;
    }

    static async void Login()
    {
        if (await QVSDK.GetUserMgr().Login(LoginModes.LOGIN_ANONYMOUS) is not { } result)
        {
            Log.Info("qvsdk response is null");
            return;
        }

        OrinCache.Pid = result.pid;
        QVSDK.StatsInstance?.setPid(OrinCache.Pid);
    }
}
