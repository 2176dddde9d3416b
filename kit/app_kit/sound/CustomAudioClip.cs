/// <summary>A sound and the volume at which it is played.</summary>
public sealed class CustomAudioClip(SoundClip? clip = null, float volume = 1)
{
    public SoundClip? Clip = clip;
    public float Volume = volume;

    public static implicit operator CustomAudioClip(SoundClip clip) => new(clip);

    public void Play() => AudioManager.Instance?.PlayAudioClip(this);
}
