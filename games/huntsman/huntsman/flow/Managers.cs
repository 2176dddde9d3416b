namespace Huntsman2D;

/// <summary>The managers of the loaded scene. They come and go together, so whatever lives in that scene can count on them.</summary>
static class Managers
{
    /// <summary>Also in the moments for which the scene runs on after the game was closed.</summary>
    public static GameManager Game => Level.Game;

    public static LevelManager Level => LevelManager.Instance!;

    public static EnemyManager Enemies => EnemyManager.Instance!;

    public static InputManager Controls => InputManager.Instance!;

    public static CameraController Camera => CameraController.Instance!;

    public static AudioManager Audio => AudioManager.Instance!;

    public static UIManager Screens => UIManager.Instance!;

    public static UILevelComplete LevelComplete => UILevelComplete.Instance!;

    public static CoinSpawner Coins => CoinSpawner.Instance!;

    public static OffscreenIndicator Indicators => OffscreenIndicator.Instance!;

    public static Effects Visuals => Level.Yard.Effects;
}
