namespace Tavo.Platform;

/// <summary>Sound that belongs to a node: it ends when the node is hidden or destroyed.</summary>
public sealed class SoundSource : Component
{
    readonly List<(Voice Voice, float VolumeScale)> shots = [];
    Voice? main;

    public SoundClip? Clip { get; set; }

    public bool Loop { get; set; }

    /// <summary>For a game that has sound switches of its own, in place of the app's.</summary>
    public bool IgnoresMute { get; init; }

    public float Volume
    {
        get;
        set
        {
            field = value;
            main?.Volume = value;
            foreach (var (voice, volumeScale) in shots)
                voice.Volume = value * volumeScale;
        }
    } = 1;

    public float Pitch
    {
        get;
        set
        {
            field = value;
            main?.Pitch = value;
            foreach (var (voice, _) in shots)
                voice.Pitch = value;
        }
    } = 1;

    public bool IsPlaying => main is { IsPlaying: true } || shots.Exists(static shot => shot.Voice.IsPlaying);

    /// <summary>Starts <see cref="Clip"/> from its beginning, in place of what <see cref="Play"/> started before.</summary>
    public void Play()
    {
        main?.Stop();
        main = Clip == null || !IsAlive ? null : SoundPlayer.Play(Clip, Volume, Pitch, Loop, IgnoresMute);
    }

    /// <summary>Plays a clip once, over whatever else is playing here.</summary>
    public void PlayOneShot(SoundClip? clip, float volumeScale = 1)
    {
        shots.RemoveAll(static shot => !shot.Voice.IsPlaying);
        if (clip != null && IsAlive)
            shots.Add((SoundPlayer.Play(clip, Volume * volumeScale, Pitch, ignoresMute: IgnoresMute), volumeScale));
    }

    public void Stop()
    {
        main?.Stop();
        foreach (var (voice, _) in shots)
            voice.Stop();
        shots.Clear();
    }

    protected override void OnDisabled() => Stop();

    protected override void OnDestroyed() => Stop();
}
