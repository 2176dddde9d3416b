/*
 * Builds the scene of the tile game and connects its parts. The views are made first, because
 * BasicUI and BoardController need them as required members, and the same objects then go into the
 * tree as children. From there on the controller runs the attempt and BasicUI handles the header
 * and the end panel.
 */
using Tavo.Kit;
using TavoKit.GameManagementSystem;

namespace TileMaster;

public sealed class TileMasterScene : Scene
{
    /// <summary>
    /// The editor's own back button loads scene 0 to return.
    /// </summary>
    const int EditorSceneIndex = 1;

    protected override Node Build()
    {
        var header = new LevelHeader();
        var heap = new TileHeap { Size = new(672, 800), Place = Place.At(360, 520) };
        var tray = new TrayView { Place = Place.At(360, 1125) };
        var hand = new TutorialHand { Place = Place.At(420, 820) };
        var lesson = new LessonPill("Tap three equal tiles to clear them") { Place = Place.At(360, 300), Active = false };
        var trayLesson = new LessonPill("Don't let the tray fill up") { Place = Place.At(360, 1004), Active = false };
        var end = new LevelEndPanel(grand: true);
        AddToys(end.Won.Toys);

        // Only development builds show this button, as others leave it inactive.
        var editor = new Button(Signs.Edit, Ramp.Purple)
        {
            Name = "Editor",
            Place = Place.At(578, 58),
            Active = Device.IsDevelopmentBuild,
            LeavesGame = true,
            OnClick = () => GameManager.Instance?.LoadGameScene(EditorSceneIndex),
        };

        var screens = new BasicUI { Header = header, LevelEndPanel = end };
        var board = new BoardController
        {
            m_TileParentTransform = heap,
            BottomTileParentTransform = tray,
            m_LevelText = header.Title,
            m_HandImageTransform = hand,
            lesson = lesson,
            trayLesson = trayLesson,
            screens = screens,
        };

        // Later children lie over earlier ones, so the hand points above the tiles and the end
        // panel covers everything, the editor button included.
        return new Node("TileMaster")
        {
            Children =
            [
                new Picture(TileArt.Lake),
                new Node("Play") { FillsParent = true, Children = [heap, trayLesson, tray] },
                lesson,
                hand,
                header,
                editor,
                end,
            ],
            Components = [new SoundManager(), screens, board, new TilePlayable(board)],
        };
    }

    /// <summary>
    /// Places four tiles as mirrored pairs at 260 and 198 either side of the middle, tilted in
    /// opposite directions.
    /// </summary>
    static void AddToys(Node toys)
    {
        (int Icon, float X, float Y, float Degrees)[] tiles =
            [(4, -260, -10, 22), (3, -198, 112, 12), (8, 198, 112, -12), (1, 260, -10, -22)];
        foreach (var (icon, x, y, degrees) in tiles)
            toys.Add(new Picture(TileArt.Face(TileArt.IconOf(icon))) { Size = new(106), Position = new(x, y), Rotation = degrees });
    }
}
