/*
 * Gathers a card table's sounds as public fields, each starting from an entry of Sounds and open
 * to reassignment on the component. Nothing is played here: a caller reaches the component through
 * instance, which may be null, and plays the clip it picks through AudioManager.
 */
using Tavo.Kit;

/// <summary>The sounds of a card table, for a scene that wants them in one place.</summary>
public sealed class AudioClipDatabase : Singleton<AudioClipDatabase>
{
    public CustomAudioClip TRUMPBREAK = Sounds.TrumpBreak;
    public CustomAudioClip BUTTON_CLICK = Sounds.Button;
    public CustomAudioClip CARD_SORT = Sounds.Sort;
    public CustomAudioClip CARD_DEAL = Sounds.Deal;
    public CustomAudioClip LEAD_WIN = Sounds.Trick;
    public CustomAudioClip MATCH_WIN = Sounds.Win;
    public CustomAudioClip EMOJI_LAUGH = Sounds.Laugh;
    public CustomAudioClip EMOJI_CRY = Sounds.Cry;
    public CustomAudioClip EMOJI_ANGRY = Sounds.Angry;
    public CustomAudioClip EMOJI_WINK = Sounds.Wink;
    public CustomAudioClip TICKTOCK = Sounds.ClockTick;
    public CustomAudioClip LOSE_MATCH = Sounds.Lose;
    public CustomAudioClip CLIENT_TURN = Sounds.YourTurn;

    public static AudioClipDatabase? instance => Instance;
}
