/*
 * Builds the node tree of the bubble shooter and wires its controllers together. The screens are
 * made first, because the controllers take them in their constructors. The game manager and the
 * launcher are kept in locals so that the playable component watches the same instances that run
 * in the scene.
 */
namespace BubbleShooter;

public sealed class BubbleShooterScene : Scene
{
    protected override Node Build()
    {
        var play = new PlayScreen();
        var map = new MapScreen();
        var panels = new BubblePanels();
        // Starts fully dark and is handed to the UI manager.
        var cover = new Veil { Name = "LoadingCanvas", Darkness = 1 };
        var game = new GameManager();
        var launcher = new PlayerShootController(play);

        return new Node("BubbleShooter")
        {
            Children = [new Picture(BubbleArt.Sky) { FillsParent = true }, play, map, panels, cover],

            // In this order: the screens begin the level, so everything else must stand before them.
            Components =
            [
                game,
                new AudioManager(),
                new OfflineDataHandler(),
                new ParticleController(play.Effects),
                new BubbleMapManager(map),
                launcher,
                new BubbleGrid(play),
                new BubbleUIManager(play, map, panels, cover),
                new BubblePlayable(game, launcher, play, map, panels),
            ],
        };
    }
}
