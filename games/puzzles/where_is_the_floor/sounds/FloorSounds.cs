using Tavo.Kit;

namespace Where_is_the_floor;

sealed class FloorSounds
{
    const float ShortestGap = .06f;

    /// <summary>Each diamond of a level rings one step higher.</summary>
    static readonly SoundClip[] Diamonds = [.. new[] { 0, 2, 4, 7, 9, 12 }.Select(step => Clip("diamond").Transposed(step))];

    public static readonly SoundClip Roll = Clip("roll");

    static readonly SoundClip Lift = Clip("lift"), Bump = Clip("bump");

    public SoundClip ConfettiSfx = Clip("petals"), LevelCompleteSfx = Sounds.MatchWon, LevelFailedSfx = Clip("fall");

    int diamondsTaken;
    float lastLift = float.MinValue;

    public static void Play(SoundClip clip, float volume = 1) => AudioManager.instance?.PlayAudioClip(clip, volume);

    public void PlayDiamond() => Play(Diamonds[Math.Min(diamondsTaken++, Diamonds.Length - 1)]);

    public void PlayBump(float strength) => Play(Bump, Math.Min(strength, 1));

    public void PlayLift()
    {
        if (Clock.Time - lastLift < ShortestGap)
            return;
        lastLift = Clock.Time;
        Play(Lift);
    }

    static SoundClip Clip(string name) => SoundClip.Load("games/puzzles/where_is_the_floor/sounds/floor.sound", name);
}
