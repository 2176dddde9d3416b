using Tavo.Kit;

/// <summary>The sounds of a card table. Each slot holds the usual sound unless the scene puts its own there.</summary>
public sealed class CommonCardGameAudioClipDB : Singleton<CommonCardGameAudioClipDB>
{
    public CustomAudioClip TRUMP_BREAK = new(Sounds.TrumpBreak);
    public CustomAudioClip LOSE_MATCH = new(Sounds.Lose);
    public CustomAudioClip CLIENT_TURN = new(Sounds.YourTurn);
    public CustomAudioClip MATCH_WIN = new(Sounds.Win);
    public CustomAudioClip CARD_DEAL = new(Sounds.CardPlay);
    public CustomAudioClip CARD_SORT = new(Sounds.Sort);
    public CustomAudioClip BUTTON_CLICK = new(Sounds.Button);
    public CustomAudioClip CARD_DEALONEBYONE = new(Sounds.Deal);
    public CustomAudioClip TRICK_SWEEP = new(Sounds.Trick);
    public CustomAudioClip CARD_REFUSED = new(Sounds.Refused);

    public static CommonCardGameAudioClipDB? instance => Instance;

    /// <summary>Silent when sound is off or the scene has no slots: <c>Play(clips => clips.CARD_DEAL)</c>.</summary>
    public static void Play(Func<CommonCardGameAudioClipDB, CustomAudioClip> slot)
    {
        if (Instance is { } clips)
            slot(clips).Play();
    }
}
