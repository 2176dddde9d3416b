namespace QV;

/// <summary>The player as the back end keeps it. A game derives its own record to read more members.</summary>
public class QVSDKPlayer
{
    public string? pid;
    public string? snid;
    public string? duid;
    public string? accessToken;
    public string? expiryTime;
    public string? username;
    public string? refcode;
    public FBUserData? fbData;
    public AppleData? appleUserData;
    public UxoAudit? audit;
    public string? attributionID;
    public Dictionary<string, PlayerEquipment>? equipment;
}

public sealed class UxoAudit
{
    public bool isRooted;
    public long? firstLoadTime;
    public long lastLoadTime;
    public double lastLoadAppVersion;
    public string? lastLoadDevice;
    public long lastLoadLat;
    public long lastLoadLong;
    public string? lastLoadOS;
    public string? loadLoadCountry;
    public string? serverCountry;
    public string? serverCountryCode;
    public string? serverCity;
    public long lastUpdated;
}

public sealed class AppleData
{
    public string? userId;
    public string? email;
    public string? displayName;
    public string? idToken;
    public string? encKey;
}

public sealed class PlayerEquipment
{
    public int level;
    public int fragments;
}

public sealed class CohortsData;

public sealed class ExpVariantData;
