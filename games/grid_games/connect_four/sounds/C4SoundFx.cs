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

    public void PlayPieceHit() => Play(caroomStrike);

    public void PlayRefusal() => Play(Sounds.Refused);

    public void PlayWin() => CommonCardGameAudioClipDB.Play(clips => clips.MATCH_WIN);

    public void PlayLose() => Play(ohNoClip);

    public void PlayDraw() => Play(gameDraw);

    public void PlayButtonClick() => CommonCardGameAudioClipDB.Play(clips => clips.BUTTON_CLICK);

    public void PlayTurnDone() => Play(turnClip);

    public void PlayStrikeDone() => Play(strikeClip);

    public void InvokedPlay(Action<C4SoundFx> sound, float delay) => After(delay, () => sound(this));

    static void Play(CustomAudioClip clip) => AudioManager.instance?.PlayAudioClip(clip);
}
