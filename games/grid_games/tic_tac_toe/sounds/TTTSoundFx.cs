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

    public static TTTSoundFx? instance => Instance;

    public void PlayButtonClick() => CommonCardGameAudioClipDB.Play(clips => clips.BUTTON_CLICK);

    public void PlayWin() => CommonCardGameAudioClipDB.Play(clips => clips.MATCH_WIN);

    public void PlayLose() => Play(ohNoClip);

    public void PlayDraw() => Play(gameDraw);

    public void PlayMatch() => Play(matchClip);

    public void PlayStrikeDone() => Play(strikeClip);

    public void PlayPieceHit() => Play(hitClip);

    public void PlayRefusal() => Play(Sounds.Refused);

    public void PlaySeriesWin() => Play(Sounds.MatchWon);

    public void PlaySeriesLose() => Play(Sounds.MatchLost);

    public void InvokedPlay(Action<TTTSoundFx> sound, float delay) => After(delay, () => sound(this));

    static void Play(CustomAudioClip clip) => AudioManager.instance?.PlayAudioClip(clip);
}
