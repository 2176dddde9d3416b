/*
 * Keeps one shared object that holds the player's pid and, once ResetProvider has supplied it, the
 * provider that channel calls are passed to. Both forms of Init make that object, or give an
 * existing one the new pid, but leave the provider as it is, so the order is Init, ResetProvider
 * on what Get returns, then JoinChannel. Without a provider, joining throws, leaving logs a
 * warning and muting does nothing.
 */
namespace QV;

/// <summary>
/// The one entry to voice and video chat. It routes calls to a provider; none ships with the app. Main thread only.
/// </summary>
public sealed class AVTalk
{
    const string Module = "AVTalk";

    static readonly PerRun<AVTalk?> instance = new(() => null);

    IAVTalkProvider? provider;

    AVTalk(string pid) => setPid(pid);

    public string pid { get; private set; } = "";

    public static AVTalk? Get() => instance.Value;

    public static void Init(string pid)
    {
        if (Get() is { } existing)
            existing.setPid(pid);
        else
            instance.Value = new AVTalk(pid);
    }

    public static void Init(string? provider, string? sdkAppId, string pid)
    {
        if (Get() != null)
        {
            QVLogger.error(Module, "AVTalk already instantiated.");
            Init(pid);
            return;
        }

        if (sdkAppId == null)
            QVLogger.error(Module, "Using temp sdk id, didn't provide - this will be disabled ...");
        Init(pid);
        QVLogger.error(Module, "No Provider found for AVTalk, not initializing..");
    }

    public static void ShutdownIfExists()
    {
        // The engine goes first, since Forget drops the reference through which the provider is
        // reached.
        Get()?.provider?.DestroyEngine();
        instance.Forget();
    }

    public void setPid(string pid)
    {
        this.pid = pid;
        QVLogger.info(Module, "AVTalk Pid set : " + pid);
        provider?.setPid(pid);
    }

    /// <summary>A provider of another service is shut down first.</summary>
    public void ResetProvider(IAVTalkProvider? providerP)
    {
        // A null argument yields a null type, which equals no provider's type, so passing null
        // also leaves the channel and destroys the engine. A provider of the same type takes over
        // without either call.
        if (provider != null && provider.GetProviderType() != providerP?.GetProviderType())
        {
            provider.LeaveChannel();
            provider.DestroyEngine();
        }
        provider = providerP;
    }

    /// <exception cref="InvalidOperationException">The channel is on a service for which no provider is installed.</exception>
    public void JoinChannel(ChannelProfile channelProfile)
    {
        // This throws by itself, before the check below, when the profile has no type and its keys
        // name none.
        var wanted = channelProfile.GetProviderType();
        if (provider == null || provider.GetProviderType() != wanted)
        {
            var text = $"AVTalk provider not available for Provider : [{wanted}]";
            QVLogger.error(Module, text);
            throw new InvalidOperationException(text);
        }

        // A profile left at its defaults has audio on and video off, so only RECORD_AUDIO is asked
        // for.
        if (channelProfile.audioEnabled)
            AskFor("android.permission.RECORD_AUDIO");
        if (channelProfile.videoEnabled)
            AskFor("android.permission.CAMERA");
        provider.JoinChannel(channelProfile);
    }

    public void LeaveChannel()
    {
        if (provider == null)
            QVLogger.warn(Module, "Leave channel called but no provider");
        else
            provider.LeaveChannel();
    }

    public T? GetEngineInternal<T>() where T : class => (T?)provider?.GetEngineInternal();

    public bool isInited() => provider != null;

    public AVProviderType? GetCurrentProviderType() => provider?.GetProviderType();

    public void Mute(string pid) => provider?.Mute(pid);

    public void UnMute(string pid) => provider?.UnMute(pid);

    static void AskFor(string permission)
    {
        if (!Services.Bridge.HasPermission(permission))
            Services.Bridge.RequestPermission(permission);
    }
}
