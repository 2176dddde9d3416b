using System.Text.Json;
using System.Text.Json.Nodes;

namespace QV;

/// <summary>The exchanges with the SDK's back end. All but <see cref="callAsync"/> block, and none retries.</summary>
public sealed class UxoApiCalls
{
    const string Module = "UxoUtils";
    const string LastDataKey = "playerData";

    static readonly PerRun<UxoApiCalls> instance = new(() => new UxoApiCalls());

    public readonly string uxoServerDetails = ConfigFile.getInstance().Value("QV_Uxo", "CurrentServerDetails");

    UxoApiCalls()
    {
    }

    public static UxoApiCalls GetInstance() => instance.Value;

    /// <summary>None when the back end refuses; throws when it cannot be reached or understood.</summary>
    public PlayerLoadResponse? userLoadOrCreate(
        string? duid, string? snid, LoginModes snidType, string? sn_data, string? fb_auth_data, AuditInfo? auditInfo,
        object? gameData, PlayInstallReferrerDetails? installReferrerDetails)
    {
        var request = new UxoUserLoadOrCreateRequest
        {
            duid = duid,
            snid = snid,
            snidType = snidType.ToString("D"),
            fbData = snidType == LoginModes.LOGIN_FACEBOOK ? sn_data : null,
            auditInfo = auditInfo,
            appleUserData = snidType == LoginModes.LOGIN_APPLE ? sn_data : null,
            fbAuthData = snidType == LoginModes.LOGIN_FACEBOOK ? fb_auth_data : null,
            attributionID = AttributionManager.Existing?.AttributionID,
            configVersions = QVServerConfigMgr.getInstance().getCurrentConfigVersions(),
            gameData = gameData,
            installReferrerDetails = installReferrerDetails,
        };
        return uxoPostUserLoadOrCreateRequest(request, "/userLoadOrCreate");
    }

    /// <inheritdoc cref="userLoadOrCreate"/>
    public PlayerLoadResponse? userLogin(string? pid, string? duid, string? accessToken, AuditInfo? auditInfo, bool appLoadEvent)
    {
        var request = new UxoUserLogin
        {
            pid = pid,
            accessToken = accessToken,
            duid = duid,
            appLoadEvent = appLoadEvent,
            auditInfo = auditInfo,
            attributionID = AttributionManager.Existing?.AttributionID,
            configVersions = QVServerConfigMgr.getInstance().getCurrentConfigVersions(),
        };
        return uxoPostUserLoadOrCreateRequest(request, "/login");
    }

    public PlayerLoadResponse userCallMethods(
        string method, object? JsonObj, string? pid, string? accessToken, string? duid, string? snid, AuditInfo? auditInfo,
        FormFileData[]? files)
    {
        var request = new UxoUserCallMethod
        {
            pid = pid,
            accessToken = accessToken,
            duid = duid,
            snid = snid,
            method = method,
            payload = JsonObj,
            auditInfo = auditInfo,
        };
        return uxoMethodCall(request, files);
    }

    public PlayerFriendsResponse fetchFriends(string? accessToken, string? pid) =>
        uxoFriendsRequest(new UxoFetchFriends { pid = pid, accessToken = accessToken }, "/fetchFriends");

    public PlayerFriendsResponse sendFriendRequest(string? accessToken, string? pidSender, string? pidReceiver) =>
        uxoFriendsRequest(FriendRequest(accessToken, pidSender, pidReceiver), "/sendFriendRequest");

    public PlayerFriendsResponse acceptFriendRequest(string? accessToken, string? pidSender, string? pidReceiver) =>
        uxoFriendsRequest(FriendRequest(accessToken, pidSender, pidReceiver), "/acceptFriendRequest");

    public PlayerFriendsResponse cancelFriendRequest(string? accessToken, string? pidSender, string? pidReceiver) =>
        uxoFriendsRequest(FriendRequest(accessToken, pidSender, pidReceiver), "/cancelFriendRequest");

    public PlayerFriendsResponse removeFriend(string? accessToken, string? pidSelf, string? pidToRemove) => uxoFriendsRequest(
        new UxoRemoveFriend { pidSelf = pidSelf, pidToRemove = pidToRemove, accessToken = accessToken }, "/removeFriend");

    public Rs call<Rq, Rs>(Rq request, string methodUrl)
    {
        var reply = uxoPostGenericRequest(request, uxoServerDetails + methodUrl, null);
        QVLogger.debug(Module, "Called Uxo " + methodUrl);
        return SdkJson.Read<Rs>(reply) ?? throw new JsonException($"The reply of {methodUrl} is null.");
    }

    public Task<Rs> callAsync<Rq, Rs>(Rq request, string methodUrl) =>
        SdkWorkers.Current.Run(() => call<Rq, Rs>(request, methodUrl));

    /// <exception cref="QVException">Every failure, a request that cannot be written as JSON included.</exception>
    public static string uxoPostGenericRequest<T>(T request, string uxoUrl, FormFileData[]? files)
    {
        try
        {
            return HttpUtils.sendPostRequest(uxoUrl, SdkJson.Write(request), files);
        }
        catch (QVException error)
        {
            throw new QVException(error.Message, error, error.apiError);
        }
        catch (Exception error)
        {
            QVLogger.error(Module, "Exception found " + QVException.Brief(error));
            throw new QVException("User Mgr Exception found", error);
        }
    }

    PlayerLoadResponse? uxoPostUserLoadOrCreateRequest<T>(T request, string path)
    {
        try
        {
            var reply = uxoPostGenericRequest(request, uxoServerDetails + path, null);
            QVLogger.info("UxoUtil", $"RESPONSE of uxoPostUserLoadOrCreateRequest {path}, {reply.Length} characters");
            return ReadPlayerReply(reply);
        }
        catch (QVException error)
        {
            QVLogger.error(Module, QVException.Brief(error));
            if (error.apiError is null or { errorCode: ApiErrorCode.ConnectionError })
                throw;
            return null;
        }
    }

    PlayerLoadResponse uxoMethodCall<T>(T request, FormFileData[]? files) =>
        ReadPlayerReply(uxoPostGenericRequest(request, uxoServerDetails + "/methodCall", files));

    PlayerFriendsResponse uxoFriendsRequest<T>(T request, string path) =>
        SdkJson.Read<PlayerFriendsResponse>(SdkJson.ParseObject(uxoPostGenericRequest(request, uxoServerDetails + path, null)))!;

    static UxoFriendRequest FriendRequest(string? accessToken, string? pidSender, string? pidReceiver) =>
        new() { pidSender = pidSender, pidReceiver = pidReceiver, accessToken = accessToken };

    /// <summary>Empty data means "unchanged": the reply then presents the last data of the run.</summary>
    static PlayerLoadResponse ReadPlayerReply(string text)
    {
        var reply = SdkJson.Read<PlayerLoadResponse>(text);
        if (reply is not { data: JsonObject data })
            throw new JsonException("The reply has no data object.");

        if (data.Count > 0)
            InMemCacheHandler.SetCachedData(LastDataKey, data);
        else
            reply.data = (JsonNode?)InMemCacheHandler.GetCachedData(LastDataKey);
        return reply;
    }
}
