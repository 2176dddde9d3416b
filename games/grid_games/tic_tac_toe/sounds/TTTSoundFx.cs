/*
 * Gives the game's events their sounds. The clips come from the shared sound sets or are loaded by
 * name from the game's own recipes, and InvokedPlay puts off a sound by a given delay.
 */
using Tavo.Kit;

namespace TicTacToe;

sealed class TTTSoundFx : Singleton<TTTSoundFx>
{
    const string Recipes = "games/grid_games/tic_tac_toe/sounds/tic_tac_toe.sound";

    public CustomAudioClip ohNoClip = Sounds.Lose;
    public CustomAudioClip matchClip = SoundClip.Load(Recipes, "three_in_line");
    public CustomAudioClip strikeClip = SoundClip.Load(Recipes, "lift");
    public CustomAudioClip gameDraw = Sounds.MatchDrawn;
    public CustomAudioClip hitClip = SoundClip.Load(Recipes, "sign");

    /// <summary>
    /// May be null, so callers have to allow for that.
    /// </summary>
    public static TTTSoundFx? instance => Instance;

    public void PlayButtonClick() => CommonCardGameAudioClipDB.Play(clips => clips.BUTTON_CLICK);

    public void PlayWin() => CommonCardGameAudioClipDB.Play(clips => clips.MATCH_WIN);

    public void PlayLose() => ohNoClip.Play();

    public void PlayDraw() => gameDraw.Play();

    public void PlayMatch() => matchClip.Play();

    public void PlayStrikeDone() => strikeClip.Play();

    public void PlayPieceHit() => hitClip.Play();

    public void PlayRefusal() => Sounds.Refused.Play();

    public void PlaySeriesWin() => Sounds.MatchWon.Play();

    public void PlaySeriesLose() => Sounds.MatchLost.Play();

    /// <summary>
    /// The action receives this object when the delay is over, so a caller can pass fx =&gt;
    /// fx.PlayDraw() without holding a reference.
    /// </summary>
    public void InvokedPlay(Action<TTTSoundFx> sound, float delay) => After(delay, () => sound(this));
}
