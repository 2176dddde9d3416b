using System.Text.Json;
using System.Text.Json.Nodes;

namespace QV;

/// <summary>
/// The SDK's identity of the player. Its operations are started on the main thread and resume there;
/// the exchanges with the back end run on workers.
/// </summary>
public sealed partial class UserManager
{
    const string Module = "UserManager";
    const string CacheSection = "QV_Login";

    static readonly PerRun<UserManager> userMgrInstance = new(() => new UserManager());
    static readonly PerRun<string> _duid = new(() => Device.UniqueId);
    static readonly PerRun<string> _pnToken = new(() => "");

    readonly SdkWorkers workers = SdkWorkers.Current;
    readonly FBLogin m_FBLogin = FBLogin.GetInstance();
    readonly string auditSystemInfo = $"{Device.SystemVersion}\n{Device.Model}\n{Environment.MachineName}\nDesktop";

    bool m_login_in_process;
    LoginModes currentLoginModes = LoginModes.LOGIN_ANONYMOUS;
    UserProfileData? userProfileData;
    object? playerLoadReponseObject;
    Action<PlayerLoadResponse?>? gameLoginCallBack;
    Action<object>? listeners;
    PlayInstallReferrerDetails? installReferrerDetails;

    UserManager()
    {
        PlayInstallReferrer.GetInstallReferrerInfo(setInstallReferrerData);
        InitFb();
    }

    UserProfileData Identity => userProfileData ?? throw new QVException("There is no identity to log in with.");

    public static UserManager SharedController() => userMgrInstance.Value;

    public static string GenerateDuid() => _duid.Value;

    public bool isLoginInProgress() => m_login_in_process;

    /// <summary>The empty text before a login.</summary>
    public string GetPid() => GetPlayerLoadResponse()?.pid ?? "";

    public string getServerCountry() => userProfileData?.auditInfo?.serverCountry ?? "";

    public string getPhoneNumber() => "";

    public LoginModes GetLoginMode() => currentLoginModes;

    public PlayerLoadResponse? GetPlayerLoadResponse() => userProfileData?.uxoResponse;

    /// <summary>The player of the last reply, with the access token that is valid now.</summary>
    public T? GetPlayerObject<T>() where T : QVSDKPlayer
    {
        var player = GetPlayerLoadResponse()?.getPlayer<T>();
        player?.accessToken = userProfileData?.access_token;
        return player;
    }

    /// <summary>The data of the last reply. Until the next reply it can only be had as the type first asked for.</summary>
    public T? GetPlayerLoadReponseObject<T>() where T : class =>
        GetPlayerLoadResponse() is { } reply ? (T?)(playerLoadReponseObject ??= reply.getResponseData<T>()) : null;

    public void setPlayerData(JsonNode? playerData) => GetPlayerLoadResponse()?.setPlayerData(playerData);

    /// <summary>The callback hears the result of every finished login, none for a failed one.</summary>
    public void RegisterLoginCallBack(Action<PlayerLoadResponse?>? callback) => gameLoginCallBack = callback;

    /// <summary>The listener hears the notices of logins, method calls and failures, on the thread where they happen.</summary>
    public void AddListener(Action<object> listener) => listeners += listener;

    public void RemoveListener(Action<object> listener) => listeners -= listener;

    public void Logout()
    {
        if (currentLoginModes == LoginModes.LOGIN_FACEBOOK)
            m_FBLogin.FacebookLogout();
        clearCache();
        userProfileData = null;
        currentLoginModes = LoginModes.NONE;
        QVSecurity.PurgeSecurityData();
    }

    internal static void setPNToken(string token) => _pnToken.Value = token;

    /// <summary>Takes a reply into the identity, and answers the reply that the identity then holds.</summary>
    internal PlayerLoadResponse? handleUxoServerResponse(PlayerLoadResponse? userData)
    {
        if (userData == null)
            return GetPlayerLoadResponse();

        // Checked first, so that a malformed reply leaves the identity as it was.
        if (userData.playerData is not JsonObject members || !members.ContainsKey("accessToken") || members["expiryTime"] == null
            || userData.getPlayer<QVSDKPlayer>() is not { audit: { } audit } player)
            throw new JsonException("The reply has no player with an access token, its expiry and an audit.");

        var identity = Identity;
        userData.accessToken = player.accessToken;
        userData.expiryTime = SdkJson.Read<long>(members["expiryTime"]);
        identity.pid = userData.pid;
        identity.uxoResponseRawJsonString = UxoSerializationUtil.ToJson(userData);
        if (identity.expiryTime < userData.expiryTime)
            (identity.access_token, identity.expiryTime) = (userData.accessToken, userData.expiryTime);
        (userData.accessToken, userData.expiryTime) = (identity.access_token, identity.expiryTime);
        identity.uxoResponse = userData;
        playerLoadReponseObject = null;

        QVServerConfigMgr.getInstance().updateConfigs(userData.configs);

        var stats = QVSDK.StatsInstance;
        if (audit.serverCountry != null)
            stats?.SetCountry(audit.serverCountryCode);
        if (stats?.GetPid() == "")
            stats.setPid(player.pid);

        identity.auditInfo?.serverCountry = audit.serverCountry;
        identity.auditInfo?.serverCity = audit.serverCity;
        if (currentLoginModes == LoginModes.LOGIN_APPLE)
            identity.appleUserData = player.appleUserData ?? identity.appleUserData;
        return userData;
    }

    void InitFb() => m_FBLogin.InitilizeFBLogin();

    AuditInfo NewAuditInfo() => new(auditSystemInfo, getPhoneNumber(), _pnToken.Value);

    void saveCache()
    {
        var identity = Identity;
        var token = identity.access_token;
        (string Key, string? Value)[] entries =
        [
            ("login_mode", identity.login_mode),
            ("pid", identity.pid),
            ("access_token", string.IsNullOrEmpty(token) ? token : QVSecurity.GetInstance().EncryptForGame(token)),
            ("duid", identity.duid),
        ];
        DiskCacheHandler.getInstance().UpdateData(CacheSection, entries.Where(entry => entry.Value != ""));
    }

    static void clearCache() => DiskCacheHandler.getInstance().deleteSection(CacheSection);

    void setInstallReferrerData(PlayInstallReferrerDetails details)
    {
        if (details.Error == null)
        {
            installReferrerDetails = details;
            return;
        }

        QVLogger.error(Module, "error getting referrer data: possibly installed without link");
        if (details.Error.Exception is { } exception)
            QVLogger.error(Module, "Exception message: " + exception.Message);
    }

    void Report(Exception error) => Utility.HandleUxoException(error, SendDataToObservable, CrashReport_Action.Login);

    void SendDataToObservable(object notice) => Log.Contain(listeners, notice);
}
