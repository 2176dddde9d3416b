/*
 * Settles how an attempt ends and rations its sounds. The level manager announces the start; bombs
 * and the ground report a loss through OnLevelFailed. Both outcomes pass through Decide, which
 * lets only the first one by and logs it. A win then moves the level on, shows the screens and
 * fires the confetti, while a loss goes to the screens alone. The closing sound waits until the
 * end panel is shown.
 */
using Tavo.Kit;
using TavoKit.Analytics;
using static TavoKit.Analytics.AnalyticsEventsExtras.GameModes;

namespace DropBalls;

/// <summary>Takes the first outcome of an attempt, and plays the sounds, of which balls and bombs ask for too many.</summary>
sealed class DB_GameManager : Singleton<DB_GameManager>
{
    public required Space3 space;
    public required SolidView view;
    public required Effects effects;
    public required DB_UIManager screens;
    public required DB_CameraFitter fitter;
    public required Node RightConfetti, LeftConfetti;

    /// <summary>Bluer than usual, from the pane behind the balls.</summary>
    public Colour AmbientColor = new(.21f, .235f, .29f);

    /// <summary>
    /// In seconds. Colouring and potting share the first interval, while blasts have their own.
    /// </summary>
    public float HepticAndSoundInterval = .2f, BombExplosionSoundInterval = .3f;

    readonly SoundClip ConfettiSfx = Sounds.Confetti, BallColoringAudioClip = Clip("colour"), BallPottingAudioClip = Clip("pot");
    readonly SoundClip PinPullingSfx = Clip("pin"), BombExplosionSfx = Clip("blast"), fuse = Clip("fuse"), burst = Clip("burst");
    readonly SoundClip LevelCompleteSfx = Sounds.MatchWon, LevelFailedSfx = Sounds.MatchLost;
    bool ShouldPlayHepticOrSound = true, ShouldPlayBombExplosionSfx = true;

    public static DB_GameManager? instance => Instance;

    /// <summary>
    /// Looked up at first use and then kept: the level manager is made after this object and needs
    /// it as a required member, so it cannot be passed in here.
    /// </summary>
    public DB_LevelManager levels => field ??= Node.Find<DB_LevelManager>()!;

    public bool isMatchCompleted { get; private set; }

    public void OnLevelStart()
    {
        SystemAnalyticsHandler.OnGameStarted(GMODE_1P, levels.CurrentLevelIndex);
        screens.OnLevelStart(levels.CurrentLevelIndex);
    }

    public void OnLevelComplete()
    {
        VibrationSystem.instance?.Vibrate(VibrationSystem.DurationType.MEDIUM_SHORT);
        if (!Decide(1))
            return;

        // This moves CurrentLevelIndex on, so it has to follow Decide, which logs the level just
        // played. Whatever reads the index later gets the next level.
        levels.OnLevelComplete();
        screens.OnLevelComplete();
        PlayConfettiEffectOnLevelComplete();
    }

    public void OnLevelFailed()
    {
        if (Decide(-1))
            screens.OnLevelFailed();
    }

    public void PlayOnBallColorSfx() => PlayForBall(BallColoringAudioClip);

    public void PlayOnBallPottedSfx() => PlayForBall(BallPottingAudioClip);

    public void PlayPinPullingSfx() => PinPullingSfx.Play();

    public void PlayFuseSfx() => fuse.Play();

    public void PlayBurstSfx() => burst.Play();

    public void PlayLevelCompleteSfx() => LevelCompleteSfx.Play();

    public void PlayLevelFailedSfx() => LevelFailedSfx.Play();

    public void PlayBombExplosionSfx()
    {
        // A blast within .3 seconds of the last sounding one is silent and does not shake the
        // camera either.
        if (!ShouldPlayBombExplosionSfx)
            return;

        ShouldPlayBombExplosionSfx = false;
        After(BombExplosionSoundInterval, () => ShouldPlayBombExplosionSfx = true);
        BombExplosionSfx.Play();
        fitter.ShakeCamera();
    }

    public void PlayConfettiEffectOnLevelComplete()
    {
        RightConfetti.Active = LeftConfetti.Active = true;
        ConfettiSfx.Play();
    }

    protected override void OnStarted()
    {
        view.Lighting = view.Lighting with { Ambient = AmbientColor };
        // Any result other than a win gets the sound of a loss.
        screens.LevelEndPanel.Shown += result => (result == GameResult.Win ? (Action)PlayLevelCompleteSfx : PlayLevelFailedSfx)();
    }

    static SoundClip Clip(string name) => SoundClip.Load("games/puzzles/drop_balls/sounds/drop_balls.sound", name);

    /// <summary>
    /// Takes 1 for a win and -1 for a loss, and returns true for the first call only. Nothing sets
    /// isMatchCompleted back, so another attempt needs a new manager. A ball that falls past the
    /// pot after a win therefore changes nothing.
    /// </summary>
    bool Decide(int result)
    {
        if (isMatchCompleted)
            return false;

        isMatchCompleted = true;
        SystemAnalyticsHandler.OnGameComplete(result, GMODE_1P, levels.CurrentLevelIndex);
        return true;
    }

    void PlayForBall(SoundClip clip)
    {
        // Sounds that come too early are dropped, not queued: a ball potted .1 seconds after
        // another was coloured makes no sound.
        if (!ShouldPlayHepticOrSound)
            return;

        ShouldPlayHepticOrSound = false;
        After(HepticAndSoundInterval, () => ShouldPlayHepticOrSound = true);
        clip.Play();
    }
}
