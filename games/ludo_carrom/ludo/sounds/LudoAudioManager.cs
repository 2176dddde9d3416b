using Tavo.Kit;
using static VibrationSystem;

namespace Ludo;

/// <summary>The sounds of classic ludo, with their vibrations.</summary>
sealed class LudoAudioManager : Singleton<LudoAudioManager>
{
    public enum Clips { pawn_move, pawn_kill, dice_roll, pawn_return, pawn_safe, your_turn, game_end }

    public const float Volume = .5f;

    static readonly SoundClip[] audioClipList =
        [Sounds.Hop, Sounds.Capture, Sounds.Dice, Load("pawn_return"), Load("pawn_safe"), Sounds.YourTurn, Sounds.MatchWon];

    public static LudoAudioManager? instance => Instance;

    /// <summary>Both kinds of ludo sound alike.</summary>
    /// <param name="isLost">The end of a lost match has a sound of its own.</param>
    public static void Sound(Clips clip, bool isLost) =>
        AudioManager.Instance?.PlayAudioClip(clip == Clips.game_end && isLost ? Sounds.MatchLost : audioClipList[(int)clip], Volume);

    public void AudioPlay(Clips clip, bool isLost = false)
    {
        if (clip is Clips.pawn_kill or Clips.pawn_safe or Clips.your_turn)
            VibrationSystem.instance?.Vibrate(clip == Clips.pawn_kill ? DurationType.MEDIUM : DurationType.MEDIUM_SHORT);
        Sound(clip, isLost);
    }

    static SoundClip Load(string name) => SoundClip.Load("games/ludo_carrom/ludo/sounds/ludo.sound", name);
}
