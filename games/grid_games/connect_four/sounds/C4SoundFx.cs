/*
 * Gathers the sounds of a match in one singleton, where each Play method starts one clip. Callers
 * go through the nullable instance, as C4BoardVisual does with a null check.
 */
using Tavo.Kit;

namespace Connect4;

sealed class C4SoundFx : Singleton<C4SoundFx>
{
    public CustomAudioClip caroomStrike = SoundClip.Load("games/grid_games/connect_four/sounds/connect_four.sound", "disc_drop");
    public CustomAudioClip ohNoClip = Sounds.MatchLost;
    public CustomAudioClip gameDraw = Sounds.MatchDrawn;
    public CustomAudioClip turnClip = Sounds.YourTurn;
    public CustomAudioClip strikeClip = Sounds.Capture;

    public static C4SoundFx? instance => Instance;

    public void PlayPieceHit() => caroomStrike.Play();

    public void PlayRefusal() => Sounds.Refused.Play();

    public void PlayWin() => CommonCardGameAudioClipDB.Play(clips => clips.MATCH_WIN);

    public void PlayLose() => ohNoClip.Play();

    public void PlayDraw() => gameDraw.Play();

    public void PlayButtonClick() => CommonCardGameAudioClipDB.Play(clips => clips.BUTTON_CLICK);

    public void PlayTurnDone() => turnClip.Play();

    public void PlayStrikeDone() => strikeClip.Play();

    /// <summary>
    /// Hands this object to the delegate, so a caller names the sound without fetching the instance
    /// again: C4BoardVisual asks for PlayPieceHit 0.1 s into a drop of 0.4 s.
    /// </summary>
    public void InvokedPlay(Action<C4SoundFx> sound, float delay) => After(delay, () => sound(this));
}
