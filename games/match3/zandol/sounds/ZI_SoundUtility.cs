/*
 * Plays the game's sound cues by passing the shared clip database a selector for each, so callers
 * name an occasion and not a clip.
 */
namespace ZandolMatch3;

public static class ZI_SoundUtility
{
    public static void PlayButtonClick() => CommonCardGameAudioClipDB.Play(clips => clips.BUTTON_CLICK);

    public static void PlayWin() => CommonCardGameAudioClipDB.Play(clips => clips.MATCH_WIN);

    public static void PlayLost() => CommonCardGameAudioClipDB.Play(clips => clips.LOSE_MATCH);

    public static void PlayTurnDone() => CommonCardGameAudioClipDB.Play(clips => clips.CLIENT_TURN);

    public static void PlayCardPass() => CommonCardGameAudioClipDB.Play(clips => clips.CARD_DEAL);
}
