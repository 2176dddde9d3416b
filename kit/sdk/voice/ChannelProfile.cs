namespace QV;

public enum AVProviderType { Agora, Vivox }

/// <summary>Gives the node in which a player's video is shown.</summary>
public delegate Node GetRawImageGOForUser(string pid);

/// <summary>A voice or video channel.</summary>
public sealed class ChannelProfile(AVProviderType? providerType = null)
{
    public const string KEY_PROVIDER = "provider";
    public const string SDK_AGORA = "Agora";
    public const string SDK_Vivox = "Vivox";
    public const string KEY_AGORA_SDK_ID = "agoraSdkAppId";

    public bool audioEnabled = true;
    public bool videoEnabled;
    public string? channelName;
    public Dictionary<string, string> channelKeys = [];
    public IChannelCallbacks? channelCallbacks;
    public AVProviderType? providerType = providerType;
    public GetRawImageGOForUser? getRawImageGOForUser;

    /// <summary>The given type, else the one that the keys name. Throws when they name none.</summary>
    public AVProviderType? GetProviderType() => providerType ??= Enum.Parse<AVProviderType>(channelKeys[KEY_PROVIDER]);
}
