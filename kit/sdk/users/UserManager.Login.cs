namespace QV;

// The ways to log in: anonymously, with Facebook, and with the cached credentials.
public sealed partial class UserManager
{
    static bool HasBackEnd => UxoApiCalls.GetInstance().uxoServerDetails != "";

    /// <summary>
    /// The back end's reply, or none. A failed login logs out; one that is cancelled, meets another
    /// or has no back end to go to leaves everything as it was.
    /// </summary>
    /// <param name="initialize">Start from a fresh identity.</param>
    public async Task<PlayerLoadResponse?> Login(LoginModes mode, bool initialize = true, object? gameData = null)
    {
        if (m_login_in_process)
            return null;

        var before = (currentLoginModes, userProfileData);
        if (initialize)
            initializeLoginFlow(mode, gameData);

        try
        {
            PlayerLoadResponse? result = null;
            if (!HasBackEnd)
                return Abandon();

            if (mode == LoginModes.LOGIN_FACEBOOK)
            {
                Utility.sendStats("preloader", 1, "fblogin");
                if (await LoginFb() is not { Count: > 0 } texts)
                    return Abandon();
                result = await workers.Run(() => SendFbDataToUxo(texts));
            }
            else if (mode == LoginModes.LOGIN_ANONYMOUS)
            {
                Utility.sendStats("preloader", 1, "guestlogin");
                result = await workers.Run(LoginAnonymous);
            }

            FinishLogin(result, mode);
            return result;
        }
        catch (Exception error)
        {
            QVLogger.fatal(Module, QVException.Brief(error));
            Report(error);
            m_login_in_process = false;
            return null;
        }

        PlayerLoadResponse? Abandon()
        {
            // A logout in the meantime stands.
            if (userProfileData != null)
                (currentLoginModes, userProfileData) = before;
            m_login_in_process = false;
            return null;
        }
    }

    /// <summary>Logs in with the cached credentials, or afresh in their mode when the back end refuses them.</summary>
    public async Task<PlayerLoadResponse?> AutoLogin(object? gameData = null)
    {
        var identity = userProfileData ??= new UserProfileData { auditInfo = NewAuditInfo(), gameData = gameData ?? "" };
        Utility.sendStats("preloader", 1, "autologin");
        if (ReadCredentials(identity) is not { } mode)
            return null;

        try
        {
            if (!HasBackEnd)
                return null;

            currentLoginModes = mode;
            var reply = await ValidateFromUxo(mode);
            if (reply != null)
                SendDataToObservable(new LoginResponse(reply, mode.ToString()));

            var result = handleUxoServerResponse(reply);
            AttributionManager.Existing?.flushQueuedEvents();
            gameLoginCallBack?.Invoke(result);
            return result;
        }
        catch (Exception error)
        {
            LogAndReport(error);
            return null;
        }
    }

    /// <summary>There is no login through the store's game services.</summary>
    public void LoginGplay()
    {
    }

    void initializeLoginFlow(LoginModes mode, object? gameData)
    {
        var auditInfo = NewAuditInfo();
        var identity = (mode == LoginModes.LOGIN_APPLE ? userProfileData : null) ?? new UserProfileData();
        identity.duid = GenerateDuid();
        identity.login_mode = mode.ToString();
        identity.auditInfo = auditInfo;
        identity.gameData = gameData ?? "";

        userProfileData = identity;
        currentLoginModes = mode;
        m_login_in_process = true;
    }

    void FinishLogin(PlayerLoadResponse? result, LoginModes mode)
    {
        m_login_in_process = false;
        if (result == null)
        {
            Logout();
        }
        else
        {
            clearCache();
            saveCache();
            AttributionManager.Existing?.flushQueuedEvents();
            SendDataToObservable(new LoginResponse(result, mode.ToString()));
        }
        gameLoginCallBack?.Invoke(result);
    }

    PlayerLoadResponse? LoginAnonymous()
    {
        try
        {
            return LoadOrCreate(LoginModes.LOGIN_ANONYMOUS, "", "", "");
        }
        catch (Exception error)
        {
            LogAndReport(error);
            return null;
        }
    }

    async Task<List<string>?> LoginFb()
    {
        try
        {
            return await m_FBLogin.FacebookLogin();
        }
        catch (Exception error)
        {
            ReportFacebookFailure(error);
            return null;
        }
    }

    PlayerLoadResponse? SendFbDataToUxo(List<string> fb_data)
    {
        try
        {
            if (fb_data is not [{ Length: > 0 } authData, var profile])
                throw new QVException("Fb login failed or Cancelled by user.");

            Utility.sendStats("fb_connect", 1, "ingame_login_success");
            QVLogger.debug(Module, $"FB_User_Data: {profile.Length} characters");
            var identity = Identity;
            identity.fbUserData = FBUserData.CreateFromJSON(profile) ?? throw new QVException("Facebook sent no profile.");
            identity.snid = identity.fbUserData.id;
            identity.snidType = LoginModes.LOGIN_FACEBOOK.ToString("D");
            identity.fbAuthData = FBAuthData.CreateFromJSON(authData);
            QVLogger.debug(Module, $"FB_User_Data_id: {identity.snid?.Length ?? 0} characters");
            QVLogger.debug(Module, "Login_Mode: " + identity.snidType);
            QVLogger.debug(Module, "FB: sending to Uxo");
            return LoadOrCreate(LoginModes.LOGIN_FACEBOOK, identity.snid, profile, authData);
        }
        catch (Exception error)
        {
            ReportFacebookFailure(error);
            return null;
        }
    }

    PlayerLoadResponse? LoadOrCreate(LoginModes mode, string? snid, string socialData, string authData)
    {
        var identity = Identity;
        var reply = UxoApiCalls.GetInstance().userLoadOrCreate(
            identity.duid, snid, mode, socialData, authData, identity.auditInfo, identity.gameData, installReferrerDetails);
        return reply == null ? null : handleUxoServerResponse(reply);
    }

    /// <summary>The mode of the cached login; none when the cache holds no usable one.</summary>
    LoginModes? ReadCredentials(UserProfileData identity)
    {
        var cache = DiskCacheHandler.getInstance();
        try
        {
            identity.login_mode = cache.Value(CacheSection, "login_mode");
            identity.pid = cache.Value(CacheSection, "pid");
            identity.duid = cache.Value(CacheSection, "duid", "");
            identity.access_token = Decipher(cache.Value(CacheSection, "access_token"));
        }
        catch (QVException error)
        {
            Report(error);
            return null;
        }

        return identity.duid == "" ? null : identity.login_mode switch
        {
            nameof(LoginModes.LOGIN_ANONYMOUS) => LoginModes.LOGIN_ANONYMOUS,
            nameof(LoginModes.LOGIN_FACEBOOK) => LoginModes.LOGIN_FACEBOOK,
            nameof(LoginModes.LOGIN_APPLE) => LoginModes.LOGIN_APPLE,
            _ => null,
        };
    }

    /// <summary>Earlier builds stored the token in the clear.</summary>
    static string? Decipher(string? stored)
    {
        try
        {
            return stored == null ? null : QVSecurity.GetInstance().DecryptForGame(stored);
        }
        catch (Exception error) when (StringCipher.IsFailure(error))
        {
            return stored;
        }
    }

    async Task<PlayerLoadResponse?> ValidateFromUxo(LoginModes mode)
    {
        var identity = Identity;
        var reply = await workers.Run(() => UxoApiCalls.GetInstance().userLogin(
            identity.pid, identity.duid, identity.access_token, identity.auditInfo, appLoadEvent: true));
        reply ??= await Login(mode);
        saveCache();
        return reply;
    }

    void ReportFacebookFailure(Exception error)
    {
        Utility.sendStats("fb_connect", 1, "ingame_login_fail");
        LogAndReport(error);
    }

    void LogAndReport(Exception error)
    {
        QVLogger.error(Module, QVException.Brief(error));
        Report(error);
    }
}
