/*
 * Plays the game's sounds by way of two Play overloads, one for a clip at hand and one for a slot
 * of the shared clip database. Both check enableSound at each call, so a change counts from the
 * next sound on.
 */
using Tavo.Kit;

namespace VELTO_KIT.Patience;

/// <summary>What a patience sounds like. Its buttons click by themselves, as all buttons do.</summary>
public class PatienceSounds
{
    public bool enableSound = true;
    public SoundClip shuffleSound = Sounds.DealOne;

    public void PlaySingleCardPassSound() => Play(shuffleSound);

    public void PlaySingleCardSnapSound() => Play(clips => clips.CARD_DEAL);

    public void PlayDealSound() => Play(clips => clips.CARD_DEALONEBYONE);

    public void PlayButtonSound1() => Play(clips => clips.BUTTON_CLICK);

    public void PlayButtonSound2() => PlayButtonSound1();

    public void PlayGameWin() => Play(clips => clips.MATCH_WIN);

    public void PlayGameLose() => Play(clips => clips.LOSE_MATCH);

    public void Play(SoundClip clip)
    {
        if (enableSound)
            clip.Play();
    }

    /// <summary>
    /// Takes a function instead of a clip, so the database is not asked while sound is off.
    /// </summary>
    void Play(Func<CommonCardGameAudioClipDB, CustomAudioClip> slot)
    {
        if (enableSound)
            CommonCardGameAudioClipDB.Play(slot);
    }
}
