/*
 * Builds the whole tree of the parking game and wires its parts together. Tree makes the
 * containers, the view with its camera, light and physics space, the screens, the controller and
 * the effects spawner, and then hangs them under one root. The controller receives the same nodes
 * that stand in the tree, so what it puts into a container appears in the view. Build does this
 * with the shipped levels.
 */
using Tavo.Kit;

namespace ParkMaster;

public sealed class ParkMasterScene : Scene
{
    internal static Node Tree(IReadOnlyList<ParkMasterLevelData> levels)
    {
        // These start empty. The controller gets each of them below, and the view and the glints
        // also hold some, so they must stay the same objects.
        Node3 bases = new("Bases"), cars = new("Cars"), coins = new("Coins"), walls = new("Walls"), boxes = new("Boxes"), triggers = new("Blockers");
        var level = new Node3("Level") { Children = [bases, coins, cars, boxes, walls, triggers] };
        var fair = new Node3("Fair")
        {
            IsBackdrop = true,
            Components = [new Body3(BodyKind.Fixed, Shape3.Box(60, 4, 60).Moved(0, LotModels.LawnHeight - 2, 0))],
        };
        // Gravity is twice the usual 9.81, which makes things fall faster.
        var (camera, light, space) = (new LotCamera(), new LotLight(), new Space3 { Gravity = new(0, -19.62f, 0) });
        var view = new LotView(cars, triggers) { Camera = camera, Components = [space], Children = [light, fair, level] };
        var effects = new Node("Effects");
        // Starts inactive, and is handed to the controller as the effect for a finished level.
        var glints = new ParkedGlints(cars, camera) { Active = false };

        var screens = new UIManager
        {
            header = new LevelHeader(),
            coinText = new Pill("", Ramp.Peacock) { Icon = Signs.Coin, Size = new(118, 46), Place = Place.At(634, 135) },
            undoButton = new UndoButton { Place = Place.At(648, 1176) },
            tutorialPanel = new Lesson(),
            levelJump = new LevelJump(),
            completion = new Completion(),
            coomingSoonPanel = new ComingSoonPanel(),
        };
        var game = new GameController
        {
            screens = screens, space = space, view = view, mainCamera = camera, directinalLight = light,
            backgroundSprite = fair, allBgs = LotModels.Fairs, allLevelDatas = levels, levelDoneVfx = [glints],
            levelContainer = level, allBaseContainer = bases, allCarContainer = cars, allCoinContainer = coins,
            allWallContainer = walls, allBoxContainer = boxes, allRoadBlockerContainer = triggers,
        };
        var spawner = new VFXSpawner
        {
            camera = camera, spawnParent = effects, destinationVFXFab = Effects.Arrival, shockVFXFab = Effects.Shock,
            coinCollectVFXFab = Effects.CoinTaken, roadVFX2Fab = Effects.RoadPetal,
        };

        return new Node("ParkMaster")
        {
            Children =
            [
                new Drawing(PaintVerges) { FillsParent = true }, view, new Drawing(PaintDusk) { FillsParent = true, Cached = true, Bleed = 0 },
                effects, glints, screens.tutorialPanel, screens.undoButton, screens.levelJump,
                screens.gameCompletePanel, screens.coomingSoonPanel, screens.coinText, screens.header,
            ],
            Components = [new ParkMasterGameAnalytics(), spawner, screens, game, new ParkPlayable(game)],
        };
    }

    protected override Node Build() => Tree(LotText.Shipped);

    /// <summary>What a shake of the view uncovers.</summary>
    static void PaintVerges(Painter painter, Rect area)
    {
        painter.Fill(area with { Height = 30 }, LotModels.Grass.Base);
        painter.Fill(area with { Y = area.Bottom - 30, Height = 30 }, LotModels.Grass.Base);
    }

    static void PaintDusk(Painter painter, Rect area)
    {
        // The shadow colour at zero opacity, so that the fades change only in strength and not in
        // hue.
        var clear = Palette.Shadow.WithAlpha(0);
        // The repeated clear stops keep the middle of the lot untinted and leave the shade to the
        // outer part.
        painter.Circle(360, 660, 800, Brush.Radial(clear, clear, clear, clear, Palette.Shadow.WithAlpha(.5f)));
        painter.Fill(area with { Height = 176 }, Brush.Vertical(Palette.Shadow.WithAlpha(.3f), clear));
    }
}
