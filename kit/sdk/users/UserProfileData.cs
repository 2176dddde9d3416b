namespace QV;

public enum LoginModes
{
    NONE = -1,
    LOGIN_ANONYMOUS,
    LOGIN_FACEBOOK,
    LOGIN_APPLE,
}

/// <summary>Who the player is to the back end.</summary>
public sealed class UserProfileData
{
    public string? pid;

    /// <summary>The last reply to a login or a method call.</summary>
    public PlayerLoadResponse? uxoResponse;

    public string? uxoResponseRawJsonString;
    public FBUserData? fbUserData;
    public FBAuthData? fbAuthData;
    public AppleData? appleUserData;
    public string? snid;
    public string? snidType;
    public string? login_mode;
    public string? access_token;
    public long expiryTime;
    public string? duid;
    public object? gameData;
    public AuditInfo? auditInfo;
}
