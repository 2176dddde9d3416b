namespace QV;

// What is posted to the back end. Members are written under these names, in this order.

public sealed class UxoUserLoadOrCreateRequest
{
    public string? duid;
    public string? snid;
    public string? snidType;
    public string? fbData;
    public AuditInfo? auditInfo;
    public string? appleUserData;
    public string? fbAuthData;
    public string? attributionID;
    public object? configVersions;
    public bool? isDebugEnv;
    public object? gameData;
    public PlayInstallReferrerDetails? installReferrerDetails;
}

public sealed class UxoUserLogin
{
    public string? pid;
    public string? accessToken;
    public string? duid;
    public bool appLoadEvent;
    public AuditInfo? auditInfo;
    public string? attributionID;
    public object? configVersions;
    public bool? isDebugEnv;
}

public sealed class UxoUserCallMethod
{
    public string? pid;
    public string? accessToken;
    public string? duid;
    public string? snid;
    public string? method;
    public object? payload;
    public AuditInfo? auditInfo;
}

public sealed class UxoFetchFriends
{
    public string? pid;
    public string? accessToken;
}

public sealed class UxoFriendRequest
{
    public string? pidSender;
    public string? pidReceiver;
    public string? accessToken;
}

public sealed class UxoRemoveFriend
{
    public string? pidSelf;
    public string? pidToRemove;
    public string? accessToken;
}

public sealed class UxoLBFetchRequest
{
    public string? pid;
    public string? accessToken;
}

public sealed class UxoLBSingleFetchRequest
{
    public string? pid;
    public string? accessToken;
    public string? type;
    public bool previous;
}
