/*
 * Applies the physics and light settings at the start and links the level's events to screens,
 * sounds and confetti. The level manager announces a start, which OnLevelStart passes to the
 * screens with the current index. OnLevelComplete and OnLevelFailed wait to be called when the
 * level ends, and each tells the other managers before it plays its sound.
 */
using Tavo.Kit;

namespace Where_is_the_floor;

/// <summary>Sets the scene's gravity, light and fog, and tells everyone how the level has ended.</summary>
sealed class floor_GameManager : Singleton<floor_GameManager>
{
    public readonly FloorSounds sounds = new();

    public required floor_LevelManager levels;
    public required floor_UIManager screens;
    public required Space3 space;
    public required SolidView view;
    public required Node RightConfetti, LeftConfetti;
    public float Gravity = -25, fogDensity = .06f;

    /// <summary>The cool fill beside the ball's warm lamp.</summary>
    public Colour AmbientColor = new(.2f, .27f, .32f);

    public static floor_GameManager? instance => Instance;

    public void OnLevelStart() => screens.OnLevelStart(levels.CurrentLevelIndex);

    public void OnLevelComplete()
    {
        levels.OnLevelComplete();
        screens.OnLevelComplete();
        PlayLevelCompleteSfx();
        PlayConfettiEffectOnLevelComplete();
    }

    public void OnLevelFailed()
    {
        screens.OnLevelFailed();
        floor_Analytics.MatchFailed(levels.CurrentLevelIndex);
        PlayLevelFailedSfx();
    }

    public void PlayLevelCompleteSfx() => sounds.LevelCompleteSfx.Play();

    public void PlayLevelFailedSfx() => sounds.LevelFailedSfx.Play();

    public void PlayConfettiEffectOnLevelComplete()
    {
        RightConfetti.Active = LeftConfetti.Active = true;
        sounds.ConfettiSfx.Play();
    }

    protected override void OnStarted()
    {
        // The settings are copied into the scene here, so changing the fields afterwards doesn't
        // alter it.
        space.Gravity = new(0, Gravity, 0);
        // Replaces the ambient colour alone and keeps the rest of the view's lighting.
        view.Lighting = view.Lighting with { Ambient = AmbientColor };
        view.Lamp = view.Lamp with { Fog = fogDensity };
        levels.LevelStarted += OnLevelStart;
        levels.grid.Lifted += sounds.PlayLift;
    }
}
