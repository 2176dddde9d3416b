using static Ludo.LudoAudioManager;
using static VibrationSystem;

namespace Ludo;

/// <summary>The sounds of rush ludo. Only the first seat's turns are felt as well.</summary>
sealed class RushLudoAudioManager(RushLudoGameManager game) : Singleton<RushLudoAudioManager>
{
    public static RushLudoAudioManager? instance => Instance;

    public void AudioPlay(Clips audio, bool isLost = false)
    {
        if (game.currentPlayerIndex == 0 && audio is Clips.pawn_kill or Clips.pawn_safe or Clips.your_turn)
            VibrationSystem.instance?.Vibrate(audio == Clips.your_turn ? DurationType.MEDIUM_HIGH : DurationType.MEDIUM);
        Sound(audio, isLost);
    }
}
