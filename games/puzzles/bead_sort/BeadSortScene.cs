/*
 * Builds the whole bead game as one tree of nodes and hands its parts to each other. The head, its
 * drag, the level manager and the screens are made first, since the managers take them as they are
 * created. Touches on a full-size overlay go to the drag, which is a component of the head. Most
 * panels start inactive, and the same screens and drag also serve BeadSortPlayable.
 */
using Tavo.Kit;

namespace BeadSort;

public sealed class BeadSortScene : Scene
{
    protected override Node Build()
    {
        // Twice the usual step, since a mouse is quicker than a thumb.
        var drag = new MyDraggable { maxMovementPerFrame = 60 };
        var head = new BeadSucker();
        head.AddComponent(drag);

        // Loose beads are on Layers.Bubble and held ones on Layers.ball, so anything on
        // Layers.Bulb lets loose beads through but can still stop held ones.
        var view = TrayArt.View(new Space3 { Parts = 3 }.Ignore(Layers.Bubble, Layers.Bulb));
        // The level manager needs the head here, though the head joins the view only further down.
        var levels = new LevelManager { BeadSucker = head, levelHolder = view.Add(new Node3("Level") { IsStill = true }), view = view };
        var screens = new UiManager
        {
            header = new LevelHeader(),
            slider = new Bar { Box = new(32, 70, 360, 28), Active = false },
            retryButton = new Button(Signs.Restart, Ramp.Purple) { Name = "Retry", Place = Place.At(662, 142), RestartsGame = true, Active = false },
            gameStartPanel = new LessonPill("Drag to collect one colour, let go to drop it") { Place = Place.At(360, 1174), Active = false },
            selectionPanel = new Row("Colours") { Box = new(0, 1112, 720, 132), Gap = 14, Active = false },
            confetti = new Confetti { Active = false },
            confetti1 = new Node("Sunburst")
            {
                Place = Place.At(360, 330), Active = false, Children = [new Glow(420, Colour.Hex(0xC9FFF4, .5f)), new Rays(420)],
            },
            levelendText = new Lettering("", Ramp.Red, 92) { Place = Place.At(360, 304), Active = false },
            nextLevelButton = new Button("Next", Ramp.Green, Signs.Play)
            {
                Box = new(160, 1124, 400, 104),
                TextSize = 38,
                IgnoresStrokes = true,
                Active = false,
            },
        };
        // The slider goes into the in-game panel, not among the root's children like the other
        // controls. A control set on the screens has to be added somewhere, or it isn't in the
        // tree.
        screens.inGamePanel.Add(screens.slider);
        screens.gameStartPanel.AddComponent(new GameStartPanel(screens));

        // Comes after the head, levels and screens because it takes all three, and before
        // BeadCreator, which takes it.
        var game = new GameManager { beadSucker = head.CenterPoint, levelManager = levels, uiManager = screens, Order = 1 };
        view.Add(new BeadCreator(game));
        view.Add(head);

        var overlay = new Node("Overlay") { FillsParent = true };
        // The drag hears of touches only through these three handlers, so a press anywhere on the
        // overlay moves the head, not just one on the head itself.
        overlay.Touch.Pressed += _ => drag.ScreenOverlayDragStart();
        overlay.Touch.Dragged += _ => drag.ScreenOverlayDrag();
        overlay.Touch.Released += _ => drag.ScreenOverlayDragEnd();

        // The order of children is the order of layers. The overlay comes after the view but
        // before the panels and buttons, so that these lie above it and can be pressed.
        // MyGameManager must be among the components, as the beads and the playable reach the head
        // and the levels through its Instance.
        return new Node("BeadSort")
        {
            Children =
            [
                new Background(360, 680, 600), screens.confetti1, view, new StrayRings(levels) { FillsParent = true }, overlay,
                screens.confetti, screens.levelendText, screens.selectionPanel, screens.gameStartPanel, screens.nextLevelButton,
                screens.header, screens.retryButton,
            ],
            Components = [game, levels, screens, new MyGameManager { head = head, lvlManager = levels }, new BeadSortPlayable(screens, drag)],
        };
    }
}
