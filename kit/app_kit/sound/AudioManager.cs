/// <summary>Plays short sounds on a pool of sources that only grows. While the sound switch is off, the whole app is silent.</summary>
public sealed class AudioManager : Singleton<AudioManager>
{
    readonly List<SoundSource> audioSources = [];

    public static AudioManager? instance => Instance;

    /// <summary>Answers the source that plays it, or none while the sound is off.</summary>
    public SoundSource? PlayAudioClip(SoundClip? clip, float volume = 1)
    {
        if (!GlobalSettings.instance.globalSettingsData.MusicOn)
            return null;

        var source = audioSources.Find(source => !source.IsPlaying) ?? AddSource();
        source.PlayOneShot(clip, volume);
        return source;
    }

    public SoundSource? PlayAudioClip(CustomAudioClip? clip) => PlayAudioClip(clip?.Clip, clip?.Volume ?? 1);

    protected override void OnCreated()
    {
        GlobalSettings.instance.OnGlobalSettingsDataUpdate += FollowSwitch;
        FollowSwitch(GlobalSettings.instance.globalSettingsData);
    }

    protected override void OnStarted() => AddSource();

    protected override void OnDestroyed() => GlobalSettings.instance.OnGlobalSettingsDataUpdate -= FollowSwitch;

    void FollowSwitch(GlobalSettingsData settings) => SoundPlayer.Muted = !settings.MusicOn;

    SoundSource AddSource()
    {
        var source = Node.Add(new Node("AudioSource")).AddComponent(new SoundSource());
        audioSources.Add(source);
        return source;
    }
}
