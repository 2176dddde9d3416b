namespace QV;

// What a logged-in player can ask of the back end. A refused token costs one new login and one retry.
public sealed partial class UserManager
{
    /// <summary>Runs a named game method on the back end and takes its reply into the identity; none when that fails.</summary>
    /// <exception cref="QVException">Nobody is logged in.</exception>
    public async Task<PlayerLoadResponse?> callGameMethod(string methodName, object? JsonObj, FormFileData[]? files = null)
    {
        RequireLogin(nameof(callGameMethod));
        try
        {
            var reply = await GetResponseForGameMethod(methodName, JsonObj, files);
            handleUxoServerResponse(reply);
            SendDataToObservable(new MethodCallResponse(reply, methodName));
            return reply;
        }
        catch (Exception error)
        {
            Report(error);
            return null;
        }
    }

    /// <summary>Runs one of the five friends operations. Every failure is thrown.</summary>
    /// <param name="pid">The other player.</param>
    public async Task<PlayerFriendsResponse> callUxoMethod(string methodName, string? pid = null)
    {
        RequireLogin(nameof(callUxoMethod));
        return await WithOneRetry($"callUxoMethod {methodName}", () => GetResponseForUxoMethod(methodName, pid), _ =>
            QVLogger.info(Module, "Retrying Uxo Method call"));
    }

    public Task<PlayerLoadResponse?> ReloadUser() => AutoLogin();

    Task<PlayerLoadResponse> GetResponseForGameMethod(string methodName, object? JsonObj, FormFileData[]? files)
    {
        // A new login replaces the identity; the retry sends the old one with only the token renewed.
        var (pid, identity, token) = (GetPid(), Identity, Identity.access_token);
        return WithOneRetry($"userCallMethods {methodName}", Exchange, login =>
        {
            token = login.accessToken;
            QVLogger.debug(Module, "Retrying the userCallMethods, with fresh accessToken " + methodName);
        });

        Task<PlayerLoadResponse?> Exchange() => workers.Run<PlayerLoadResponse?>(() => UxoApiCalls.GetInstance().userCallMethods(
            methodName, JsonObj, pid, token, identity.duid, identity.snid, identity.auditInfo, files));
    }

    Task<PlayerFriendsResponse?> GetResponseForUxoMethod(string methodName, string? pid)
    {
        var (own, token, backEnd) = (GetPid(), userProfileData?.access_token, UxoApiCalls.GetInstance());
        return workers.Run(() => own == "" ? null : methodName switch
        {
            "UxoFetchFriends" => backEnd.fetchFriends(token, own),
            "UxoAddFriend" => backEnd.sendFriendRequest(token, own, pid),
            "UxoCancelFriendRequest" => backEnd.cancelFriendRequest(token, pid, own),
            "UxoAcceptFriend" => backEnd.acceptFriendRequest(token, pid, own),
            "UxoRemoveFriend" => backEnd.removeFriend(token, own, pid),
            _ => null,
        });
    }

    async Task<T> WithOneRetry<T>(string what, Func<Task<T?>> exchange, Action<PlayerLoadResponse> beforeRetry) where T : class
    {
        T? reply = null;
        try
        {
            reply = await exchange();
        }
        catch (QVException error)
        {
            QVLogger.warn(Module, "Exception occured while calling " + what);
            QVLogger.warn(Module, QVException.Brief(error));
            if (error.apiError?.errorCode == ApiErrorCode.Not_allowed && await Login(currentLoginModes) is { } login)
            {
                beforeRetry(login);
                reply = await exchange();
            }
        }

        if (reply != null)
            return reply;
        SendDataToObservable(new ErrorResponse("Not able to authenticate"));
        throw new QVException("Not able to authenticate");
    }

    void RequireLogin(string operation)
    {
        if (!m_login_in_process && currentLoginModes != LoginModes.NONE && GetPlayerLoadResponse() != null)
            return;

        SendDataToObservable(new ErrorResponse("Please login first"));
        throw new QVException($"At {operation} : Please login first");
    }
}
