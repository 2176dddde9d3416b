/*
 * Plays the table's sounds through a pool of sources that starts with two and grows on demand up
 * to m_PoolSizeMax. Play and StrikerMovingSoundVolume lead to PlayAudio, which checks the
 * settings, takes a free source, picks a clip for the sound and starts it. The rolling loop's
 * source is remembered, so later calls only change its volume.
 */
using Tavo.Kit;

namespace CARROM;

/// <summary>
/// The lower-cased names are used to load most clips, so renaming a member changes which sound is
/// looked up.
/// </summary>
public enum AudioType
{
    BREAK, STRIKER_PAWN_COLLISION, SIDE_COLLISION, POT, PAWN_TO_PAWN, STRIKER_SHOOT,
    STRIKER_BACK_TO_RESET, TURN_CHANGE, WIN_SOUND, STRIKER_MOVING, LOSE_SOUND,
}

public sealed record AudioSet(AudioType audioType, List<SoundClip> audioClipList);

/// <summary>The table's sounds, from a pool so small that a break can't become a roar, and the striker's rolling loop.</summary>
public sealed class AudioManager : Singleton<AudioManager>
{
    const float RollingPitch = .8f;

    public int m_PoolSizeMax = 12;

    /// <summary>
    /// PlayAudio uses the enum value as an index here, so the values must run from 0 without gaps.
    /// </summary>
    readonly AudioSet[] mAllSet = [.. Enum.GetValues<AudioType>().Select(type => new AudioSet(type, [ClipOf(type)]))];
    readonly List<SoundSource> mAllSourcePool = [];
    SoundSource? StrikerMovingAudioSource;

    public static AudioManager? instance => Instance;

    public static void Play(AudioType at, float volume = 1) => instance?.PlayAudio(at, volume, 0, 1);

    /// <summary>The sound is dropped when every source is busy.</summary>
    public void PlayAudio(AudioType at, float volume, float strength, float maxStrength)
    {
        bool loops = at == AudioType.STRIKER_MOVING;
        // Either switch being off silences everything, and a second rolling loop is refused.
        if (GlobalSettings.instance.globalSettingsData is not { SFXOn: true, MusicOn: true } || (loops && StrikerMovingAudioSource != null))
            return;
        if (FreeSource() is not { } source)
            return;

        (source.Clip, source.Volume) = (Chance.Pick(mAllSet[(int)at].audioClipList), volume);
        // Remembered only once a source was found; after a dropped start the next volume call
        // tries again.
        if (loops)
            (StrikerMovingAudioSource, source.Loop, source.Pitch) = (source, true, RollingPitch);
        source.Play();
    }

    /// <summary>The first call starts the loop, which then runs for as long as the scene.</summary>
    public void StrikerMovingSoundVolume(float volume)
    {
        if (StrikerMovingAudioSource != null)
            StrikerMovingAudioSource.Volume = volume;
        else
            PlayAudio(AudioType.STRIKER_MOVING, volume, 0, 1);
    }

    protected override void OnCreated()
    {
        AddSource();
        AddSource();
    }

    static SoundClip ClipOf(AudioType type) => type switch
    {
        AudioType.WIN_SOUND => Sounds.MatchWon,
        AudioType.LOSE_SOUND => Sounds.MatchLost,
        AudioType.BREAK => ClipOf(AudioType.STRIKER_PAWN_COLLISION),
        _ => SoundClip.Load("games/ludo_carrom/carrom/sounds/carrom.sound", type.ToString().ToLowerInvariant()),
    };

    /// <summary>
    /// Reuses an idle source before adding one. With 12 allowed and all playing, the answer is
    /// null.
    /// </summary>
    SoundSource? FreeSource() =>
        mAllSourcePool.Find(static source => !source.IsPlaying) ?? (mAllSourcePool.Count < m_PoolSizeMax ? AddSource() : null);

    SoundSource AddSource()
    {
        var source = Node.Add(new Node("AudioSource")).AddComponent(new SoundSource());
        mAllSourcePool.Add(source);
        return source;
    }
}
