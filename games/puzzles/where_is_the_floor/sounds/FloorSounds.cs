/*
 * Loads the game's clips and limits how they play. The count of diamonds and the time of the last
 * lift belong to the instance, so a new one starts the scale afresh.
 */
using Tavo.Kit;

namespace Where_is_the_floor;

sealed class FloorSounds
{
    const float ShortestGap = .06f;

    /// <summary>Each diamond of a level rings one step higher.</summary>
    static readonly SoundClip[] Diamonds = [.. new[] { 0, 2, 4, 7, 9, 12 }.Select(step => Clip("diamond").Transposed(step))];

    public static readonly SoundClip Roll = Clip("roll");

    static readonly SoundClip Lift = Clip("lift"), Bump = Clip("bump");

    public SoundClip ConfettiSfx = Sounds.Confetti, LevelCompleteSfx = Sounds.MatchWon, LevelFailedSfx = Clip("fall");

    int diamondsTaken;
    /// <summary>
    /// So low that the first lift always passes the test of the gap.
    /// </summary>
    float lastLift = float.MinValue;

    /// <summary>
    /// The count goes on past the scale, so the seventh diamond and later ones repeat the sixth
    /// note.
    /// </summary>
    public void PlayDiamond() => Diamonds[Math.Min(diamondsTaken++, Diamonds.Length - 1)].Play();

    public void PlayBump(float strength) => Bump.Play(Math.Min(strength, 1));

    public void PlayLift()
    {
        // A skipped lift leaves lastLift alone, so a crowd of rising pillars still sounds at
        // intervals.
        if (Clock.Time - lastLift < ShortestGap)
            return;
        lastLift = Clock.Time;
        Lift.Play();
    }

    static SoundClip Clip(string name) => SoundClip.Load("games/puzzles/where_is_the_floor/sounds/floor.sound", name);
}
