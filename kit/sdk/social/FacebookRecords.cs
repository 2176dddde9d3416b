namespace QV;

/// <summary>The login data of a Facebook session.</summary>
public sealed class FBAuthData
{
    public string? permissions;
    public string? expiration_timestamp;
    public string? access_token;
    public string? user_id;
    public string? last_refresh;
    public List<string>? granted_permissions;
    public string? callback_id;

    public static FBAuthData? CreateFromJSON(string? jsonString) => SdkJson.TryRead<FBAuthData>(jsonString);
}

/// <summary>The Facebook profile of the player.</summary>
public sealed class FBUserData
{
    public string? first_name;
    public string? last_name;
    public string? email;
    public FBUserPicDict? picture;
    public string? id;

    public static FBUserData? CreateFromJSON(string? jsonString) => SdkJson.TryRead<FBUserData>(jsonString);
}

public sealed class FBUserPicDict
{
    public FBUserPicData? data;
}

public sealed class FBUserPicData
{
    public int height;
    public bool is_silhouette;
    public string? url;
    public int width;
}
