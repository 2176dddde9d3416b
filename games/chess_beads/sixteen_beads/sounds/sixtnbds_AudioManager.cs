/*
 * Turns game events into a sound clip and, for some, a vibration. PlaySound maps a SoundType to
 * one of the clip fields and hands it to the shared AudioManager, while PlayLanding and
 * PlayRefusal play common clips directly.
 */
using Tavo.Kit;
using static VibrationSystem;

namespace SixteenBeads;

/// <summary>Captures are named for the side that loses the bead.</summary>
public enum SoundType
{
    EnemyKill, EnemyDoubleKill, Lost, MultiKill, PlayerDoubleKill, PlayerKill, Select, Win, DoubleKill, Triplekill, MegaKill,
}

/// <summary>The game's sounds, and the vibrations that go with some of them.</summary>
public sealed class sixtnbds_AudioManager : Singleton<sixtnbds_AudioManager>
{
    /// <summary>
    /// PlaySound reads these fields on each call, so a clip that is replaced is heard from the next
    /// call on.
    /// </summary>
    public SoundClip select = Sounds.BeadLifted;
    public SoundClip enemykill = Own("enemy_kill"), enemydkill = Own("enemy_double_kill");
    public SoundClip playerkill = Own("player_kill"), playerdkill = Own("player_double_kill");
    public SoundClip multikill = Own("multi_kill");
    public SoundClip win = Sounds.MatchWon, lost = Sounds.MatchLost;

    public static sixtnbds_AudioManager? instance => Instance;

    public void PlaySound(SoundType soundType)
    {
        // Each manager is asked with ?. on its own, so a missing one drops only its own effect.
        // Double kills, Win, Lost and Select do not vibrate.
        if (soundType is SoundType.EnemyKill or SoundType.PlayerKill)
            VibrationSystem.instance?.Vibrate(DurationType.MINIMAL);
        else if (soundType == SoundType.MultiKill)
            VibrationSystem.instance?.Vibrate(DurationType.MEDIUM);

        AudioManager.instance?.PlayAudioClip(soundType switch
        {
            SoundType.Select => select,
            SoundType.EnemyKill => enemykill,
            SoundType.EnemyDoubleKill => enemydkill,
            SoundType.PlayerKill => playerkill,
            SoundType.PlayerDoubleKill or SoundType.DoubleKill or SoundType.Triplekill or SoundType.MegaKill => playerdkill,
            SoundType.MultiKill => multikill,
            SoundType.Win => win,
            SoundType.Lost => lost,
            _ => null,
        });
    }

    public void PlayLanding() => Sounds.PieceDown.Play();

    public void PlayRefusal() => Sounds.Refused.Play();

    /// <summary>
    /// Static because field initializers cannot call instance methods.
    /// </summary>
    static SoundClip Own(string name) => SoundClip.Load("games/chess_beads/sixteen_beads/sounds/beads.sound", name);
}
