namespace BubbleShooter;

public sealed class BubbleShooterScene : Scene
{
    protected override Node Build()
    {
        var play = new PlayScreen();
        var map = new MapScreen();
        var panels = new BubblePanels();
        var cover = new Veil { Name = "LoadingCanvas", Darkness = 1 };

        return new Node("BubbleShooter")
        {
            Children = [new Picture(BubbleArt.Sky) { FillsParent = true }, play, map, panels, cover],

            // In this order: the screens begin the level, so everything else must stand before them.
            Components =
            [
                new GameManager(),
                new AudioManager(),
                new OfflineDataHandler(),
                new ParticleController(play.Effects),
                new BubbleMapManager(map),
                new PlayerShootController(play),
                new BubbleGrid(play),
                new BubbleUIManager(play, map, panels, cover),
                new BubblePlayable(play, map, panels),
            ],
        };
    }
}
