/*
 * Plays the sounds of the game in answer to swipes, merges and the end. OnStarted subscribes to
 * the events, and Play looks up the clips of a type and gives each to an idle source from a list
 * that grows on demand.
 */
using Tavo.Kit;

namespace Two048;

enum AudioType { START, GAME_OVER, SWIPE, MERGE }

sealed record AudioPack(AudioType type, SoundClip clip);

sealed class G2048AudioManager : Component
{
    /// <summary>A merge sounds higher the larger its tile is, up to this many octaves at 4096.</summary>
    const float PitchRise = 1, LowestMerge = 2, HighestMerge = 12;

    /// <summary>
    /// A type without an entry here, such as START, plays nothing.
    /// </summary>
    public IReadOnlyList<AudioPack> m_AllAudioPack =
    [
        new(AudioType.SWIPE, Clip("swipe")),
        new(AudioType.MERGE, Clip("merge")),
        new(AudioType.GAME_OVER, Sounds.MatchLost),
    ];

    public required GridView m_GridView;
    public required InputRecognition m_InputRecog;

    readonly List<SoundSource> m_AllAudioSourceList = [];

    public void Play(AudioType type, float pitch = 1)
    {
        if (type is AudioType.MERGE or AudioType.GAME_OVER)
            VibrationSystem.instance?.Vibrate(VibrationSystem.DurationType.MINIMAL);
        // Sound needs both settings on. The vibration comes before this check, so it does not
        // depend on them.
        if (GlobalSettings.instance.globalSettingsData is not { SFXOn: true, MusicOn: true })
            return;

        foreach (var pack in m_AllAudioPack.Where(pack => pack.type == type))
        {
            // A busy source is left alone, so overlapping sounds do not share one pitch.
            var source = m_AllAudioSourceList.Find(source => !source.IsPlaying) ?? AddSource();
            source.Pitch = pitch;
            source.PlayOneShot(pack.clip);
        }
    }

    protected override void OnStarted()
    {
        m_InputRecog.OnSwipe += _ => Play(AudioType.SWIPE);
        m_GridView.OnMerge += cell => Play(AudioType.MERGE, PitchOf(m_GridView.Grid[cell]));
        m_GridView.OnGameOver += () => Play(AudioType.GAME_OVER);
    }

    /// <summary>
    /// Exponent 2 gives pitch 1, exponent 7 gives 2^0.5 or about 1.41, and 12 or more gives 2.
    /// </summary>
    static float PitchOf(int exponent) => MathF.Pow(2, PitchRise * MathF.Min(1, (exponent - LowestMerge) / (HighestMerge - LowestMerge)));

    static SoundClip Clip(string name) => SoundClip.Load("games/puzzles/game_2048/sounds/game_2048.sound", name);

    SoundSource AddSource()
    {
        m_AllAudioSourceList.Add(Node.AddComponent(new SoundSource()));
        return m_AllAudioSourceList[^1];
    }
}
