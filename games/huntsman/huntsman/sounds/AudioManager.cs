/*
 * Owns one sound source for each kind of effect and one for the music, and attaches them all to
 * its node on start. Effects pass through PlaySource, which checks isSFX at every call, so that
 * switch works at once. Music runs on, so CheckToPlayMusic has to be called after isMusic changes.
 * Vibration has a switch of its own.
 */
using Tavo.Kit;

namespace Huntsman2D;

/// <summary>Huntsman's music and effects. They obey the game's own switches, not the app's.</summary>
sealed class AudioManager : Singleton<AudioManager>
{
    public readonly SoundSource bgMusicSrc = new() { Clip = Clip("music"), Loop = true, IgnoresMute = true };
    public readonly SoundSource tickAudioSrc = Source("tick");
    public bool isMusic = true, isSFX = true, isVibrationOn = true;

    readonly SoundSource slashAudioSrc = Source("slash"), reloadAudioSrc = Source("reload"), shotgunAudioSrc = Source("shot");
    readonly SoundSource coinAudioSrc = Source("coin"), whooshAudioSrc = Source("whoosh");
    readonly SoundSource uiAudioSrc = Source("click"), effectSrc = Source("unlock");
    readonly SoundClip freezeClip = Clip("freeze"), unlockClip = Clip("unlock"), clickClip = Clip("click");
    readonly SoundClip gameOverClip = Sounds.MatchLost, levelCompleteClip = Sounds.MatchWon, buttonClip = Sounds.Button;

    /// <summary>
    /// Can be called repeatedly: music that is already playing is not started again.
    /// </summary>
    public void CheckToPlayMusic()
    {
        if (!isMusic)
            bgMusicSrc.Stop();
        else if (!bgMusicSrc.IsPlaying)
            bgMusicSrc.Play();
    }

    /// <summary>
    /// A given clip stays in the source; without one the source plays what it last held. That lets
    /// click and button share a source, as the unlock, freeze and level-end sounds do.
    /// </summary>
    public void PlaySource(SoundSource src, SoundClip? clip = null)
    {
        if (!isSFX)
            return;
        src.Clip = clip ?? src.Clip;
        src.Play();
    }

    public void PlayClickAudio() => PlaySource(uiAudioSrc, clickClip);

    public void PlayButtonAudio() => PlaySource(uiAudioSrc, buttonClip);

    /// <summary>
    /// The pitch climbs by .001 with each call, so 100 ticks raise it by .1. It climbs with effects
    /// off too, because PlayPitched sets it before the switch is checked.
    /// </summary>
    public void PlayTickAudio() => PlayPitched(tickAudioSrc, tickAudioSrc.Pitch + .001f);

    public void PlaySlashAudio() => PlayPitched(slashAudioSrc, Chance.Range(1, 1.3f));

    public void PlayShotgunAudio() => PlaySource(shotgunAudioSrc);

    public void PlayReloadAudio() => PlaySource(reloadAudioSrc);

    public void PlayWhooshAudio() => PlayPitched(whooshAudioSrc, Chance.Range(1, 1.6f));

    /// <summary>A warning has no sound.</summary>
    public void PlayWarningAudio()
    {
    }

    public void PlayCoinAudio() => PlayPitched(coinAudioSrc, Chance.Range(1, 1.3f));

    public void PlayUnlockAudio() => PlaySource(effectSrc, unlockClip);

    public void PlayOnLevelEndAudio(bool isDead) => PlaySource(effectSrc, isDead ? gameOverClip : levelCompleteClip);

    public void PlayFreezeAudio() => PlaySource(effectSrc, freezeClip);

    public void Vibrate()
    {
        if (isVibrationOn)
            VibrationSystem.instance?.Vibrate(VibrationSystem.DurationType.MINIMAL);
    }

    protected override void OnStarted()
    {
        // A new source has to be listed here as well, or it is not attached to the node.
        SoundSource[] sources =
            [bgMusicSrc, tickAudioSrc, slashAudioSrc, reloadAudioSrc, shotgunAudioSrc, coinAudioSrc, whooshAudioSrc, uiAudioSrc, effectSrc];
        foreach (var source in sources)
            Node.AddComponent(source);
        // Comes after the loop, so the music's source is on the node before it plays.
        CheckToPlayMusic();
    }

    static SoundClip Clip(string name) => SoundClip.Load("games/huntsman/huntsman/sounds/huntsman.sound", name);

    static SoundSource Source(string name) => new() { Clip = Clip(name), IgnoresMute = true };

    void PlayPitched(SoundSource source, float pitch)
    {
        source.Pitch = pitch;
        PlaySource(source);
    }
}
