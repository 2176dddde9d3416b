namespace QV;

/// <summary>Hears what happens in a channel.</summary>
public interface IChannelCallbacks
{
    void OnPlayerJoined(string pid);

    void OnPlayerLeft(string pid);

    void OnPlayerMute(string pid);

    void OnPlayerUnMute(string pid);

    void OnPlayerActivity(string pid, double range);
}

/// <summary>Wraps one outside voice service.</summary>
public interface IAVTalkProvider : IChannelCallbacks
{
    void JoinChannel(ChannelProfile channelProfile);

    void LeaveChannel();

    void DestroyEngine();

    /// <summary>The service's own engine object.</summary>
    object? GetEngineInternal();

    void setPid(string pid);

    void Mute(string pid);

    void UnMute(string pid);

    AVProviderType GetProviderType();
}
