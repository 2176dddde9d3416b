/*
 * Builds the node tree of the game and wires its managers by hand. Build goes by dependency:
 * puller and view come first, then the screens, the game manager, the pot, the pools and at last
 * the level manager, which needs nearly all of them. Nothing of a level is built here; the level
 * manager adds that to blocks and pieces once the scene runs.
 */
using Tavo.Kit;

namespace DropBalls;

public sealed class DropBallsScene : Scene
{
    /// <summary>In place of the shipped levels.</summary>
    internal IReadOnlyList<LevelDataHolderScript> Levels { get; init; } = LevelText.Shipped;

    protected override Node Build()
    {
        // Play lies in the plane z = 0 and the camera on its negative side, so a greater z is
        // farther from the viewer.
        var camera = new Camera3 { Position = new(0, 0, -10), Near = 5, Far = 30 };
        var space = Bodies.Space();
        // Marked as still, so only walls and spikes go in here. Pins, balls, bombs and the pot
        // move and belong in pieces.
        var blocks = new Node3("Blocks") { IsStill = true, Solids = Models.ShadowCatcher };
        var pieces = new Node3("Pieces");
        var puller = new DB_PinPuller { mainCamera = camera };
        var view = new PinsView(puller)
        {
            Camera = camera,
            Sun = new(-.24f, .42f, -.86f),
            Reach = 4.6f,
            Floor = new Plane(-Vector3.UnitZ, Models.WallDepth),
            Lighting = Lighting.Usual with { ShadowColour = Colour.Hex(0x083070), ShadowStrength = .3f },
            ContourWidth = 3,
            Expected = Models.BigBall,
            Components = [space],
            Children = [blocks, pieces],
        };
        var end = new LevelEndPanel { WonSound = null, LostSound = null };
        end.Won.AddPraise();
        end.Lost.Place = Place.At(360, 1016);

        var (pane, effects) = (new Pane(), new Effects(camera));
        var stage = new Node("Stage") { FillsParent = true, Children = [Room.Table(), Room.LightThePot(end), pane, view] };

        var screens = new DB_UIManager
        {
            header = new LevelHeader(),
            LevelEndPanel = end,
            lesson = new LessonPill("Drag the pin out by its ring") { Place = Place.At(360, 200) },
            puller = puller,
        };
        var game = new DB_GameManager
        {
            space = space,
            view = view,
            effects = effects,
            screens = screens,
            fitter = new DB_CameraFitter { view = view, stage = stage, horizontalFoV = 20 },
            LeftConfetti = new PetalCannon(68) { Place = Place.At(0, 1000) },
            RightConfetti = new PetalCannon(112) { Place = Place.At(720, 1000) },
        };

        // Pot and spring refer to each other, so the spring is made without a load and gets the
        // pot on the next line.
        var pot = pieces.Add(new DB_Pot { game = game, spring = pieces.Add(new Spring()) });
        pot.spring.Load = pot;
        // The text is a flat node of the stage and not a child of the pot, so a component has to
        // keep it over the pot.
        stage.Add(pot._percentageText).AddComponent(new StandsOver(camera, pot, new(0, -.2f, -.6f)));
        stage.Add(effects);
        pieces.Add(new DB_Ground(game));

        var balls = new DB_BallManager();
        // Makes 60 coloured and 60 grey balls, all inactive, before the level manager can ask for
        // one.
        balls.FillPools(pieces, game);
        var levels = new DB_LevelManager
        {
            game = game,
            puller = puller,
            balls = balls,
            PotObject = pot,
            BlockParent = blocks,
            PieceParent = pieces,
            pane = pane,
            Levels = Levels,
            Order = 1,
        };

        // The managers must hang in this tree to be started, and DB_GameManager finds the level
        // manager by searching it.
        return new Node("DropBalls")
        {
            Children = [new Background(360, 620, 620), stage, screens.lesson, end, game.LeftConfetti, game.RightConfetti, screens.header],
            Components = [game, game.fitter, screens, puller, balls, levels, new DropBallsPlayable(levels, end)],
        };
    }
}
