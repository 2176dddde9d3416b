/*
 * Builds the node tree and the components for one run of the game. The views are made first,
 * because the settings, the tutorial and several managers take them through their constructors; a
 * single root node then receives all of them together.
 */
namespace Huntsman2D;

/// <summary>One attempt at one level, or the lesson. Only the game manager outlives it.</summary>
public sealed class HuntsmanScene : Scene
{
    protected override Node Build()
    {
        var yard = new Yard();
        var overlay = new GameplayOverlay();
        var lesson = new LessonView();
        var arrows = new OffscreenIndicator();
        var shop = new ShopView();
        var pause = new PausePanel();
        var flashes = new HitFlashes();
        // Starts at full darkness and lets touches through; UIManager receives it along with the
        // overlay and the flashes.
        var dark = new Veil { Darkness = 1, CatchesTouches = false };

        // One settings manager serves all three headers, so they lead to the same pause panel.
        var settings = new UISettingsManager(pause);
        settings.Serve(overlay.Header);
        settings.Serve(shop.Header);
        settings.Serve(lesson.Header);
        var tutorial = new TutorialSystem(lesson) { Order = 1 };

        return new Node("Huntsman")
        {
            Children = [new GameManager(), yard, arrows, flashes, overlay, lesson, shop, dark, pause],
            Components =
            [
                settings,
                new AudioManager(),
                new LevelManager(yard),
                new EnemyManager(),
                new InputManager(),
                new CoinSpawner(),
                new PowerManager(),
                new UILevelComplete(shop),
                tutorial,
                new UIManager(overlay, flashes, dark) { Order = 2 },
                new CameraController(yard.World) { Order = 2 },
                new HuntsmanPlayable(shop, pause, tutorial),
            ],
        };
    }
}
