/// <summary>The channels of <see cref="BasicAudioManager"/>.</summary>
public enum AudioType { BUTTON = 0, GAMEPLAY = 1, MUSIC = 2, EMOJI = 3 }

/// <summary>A clip that is played by its name.</summary>
public sealed class Sound
{
    public required string name;
    public required SoundClip audioClip;
    public float volume = 1;
    public bool loop;
    public AudioType audioType;

    /// <summary>Its channel, from the manager's creation on.</summary>
    public SoundSource? source;
}
