/*
 * Plays the tile game in its scene, from the guided first level to the level editor. Take taps
 * tiles by their id and Rows turns the counted analytics into short texts, so that a test can
 * compare the whole history at once. A won or lost round shows in the tray, the buttons and these
 * rows together.
 */
using Tavo.Kit;
using TileMaster;

namespace Tavo.Tests.TileMasters;

public sealed class TileSceneTests() : BoardGameTest("tile_master")
{
    static BoardController Game => BoardController.Instance!;

    static LevelEditor Editor => LevelEditor.Instance!;

    [Fact]
    public void TheHandLeadsThroughTheFirstLevelAndTheWinIsKept()
    {
        // While the hand points at tile 4, taps on others do nothing. The order further down
        // follows the hand.
        Take(0, 3);
        Assert.Empty(Game.Tray.Icons);

        Take(4, 3, 2, 0, 1, 5);
        Driver.Until(() => Game.IsDecided, within: 1);
        Driver.Wait(1.4f);
        // The button must still be dead 1.4 seconds after the decision and work .3 seconds later,
        // so that a hurried tap does not skip the panel.
        Assert.False(Game.screens.LevelEndPanel.TapToContinueButton.IsUsable);
        Driver.Wait(.3f);
        Choose("Tap to Continue");

        Assert.True(Driver.Shows("Level - 2"));
        Assert.Equal(["game_start 1", "game_end 1", "game_start 2"], Rows());

        Driver.Restart();
        Driver.StartApp();
        Open();
        Assert.True(Driver.Shows("Level - 2"));
    }

    [Theory]
    [InlineData("abcdefghi", true)]
    [InlineData("abcdefaai", false)]
    public void TheEighthTileLosesOnceUnlessItMakesATriple(string row, bool loses)
    {
        // Playing the first triple leaves the hand's lead behind, before another level replaces
        // this one.
        Take(4, 3, 2);
        Driver.Wait(1);
        Game.LoadLevel(LevelText.Read($"= Row\n{row}")[0], Game.m_TileParentTransform);
        Driver.Wait(.5f);

        Take(0, 1, 2, 3, 4, 5, 6, 7, 8);
        Driver.Wait(2);

        // Nine different tiles stop at the eighth, which loses. In the other row the eighth is the
        // third \"a\": the triple goes, five stay, and \"i\" makes six.
        Assert.Equal(loses ? 8 : 6, Game.Tray.Icons.Count);
        Assert.Equal(loses, Driver.CanTap("Retry"));
        Assert.Equal(loses ? ["game_start 1", "game_end -1"] : ["game_start 1"], Rows());
        Assert.Equal(1, BoardController.LevelNo);
    }

    [Fact]
    public void TheEditorTogglesCellsAndRefusesSizesThatGiveNoLevel()
    {
        Assert.False(Driver.CanTap("Editor"));
        AppSettings.Set("developmentBuild", true);
        Driver.Do(GameShell.ReloadScene);
        Driver.Settle();
        // Icon 3 is written \"c\". The first tap on cell 1 sets it there and the second empties
        // the cell.
        Choose("Editor", "Edit", "Icon 3", "Cell 0", "Cell 1", "Cell 1");
        string edited = "= First steps\nc.b\nbba\n";
        Assert.Equal(edited, LevelText.Write(Editor.Level));

        // No number of layers, a third layer without rows, and too many columns are refused. The
        // last entry is the size the level already has, which must not wipe its tiles.
        foreach (var (layers, rows, columns) in new[] { ("", "4", "4"), ("3", "2", "5"), ("1", "2", "999"), ("1", "2", "3") })
            Resize(layers, rows, columns);
        Assert.Equal(edited, LevelText.Write(Editor.Level));

        Resize("2", "2", "4");
        Editor.SaveLevel();
        // The upper layer is one row and one column smaller than the lower, so it has three cells
        // in the first line and none in the second.
        Assert.Equal("= Level 1\n....  ...\n....\n", Desktop.Clipboard);

        Driver.Settle();
        Choose("Back");
        Assert.True(Driver.Shows("Level - 1"));
        Assert.Equal(Clock.MaxFrameRate, Clock.FrameRate);
    }

    static void Resize(string layers, string rows, string columns)
    {
        var view = Editor.view;
        Editor.OptionPanel(show: true);
        (view.m_InputLayer.Text, view.m_InputRow.Text, view.m_InputColumn.Text) = (layers, rows, columns);
        Editor.SaveOptions();
    }

    IEnumerable<string> Rows() => Counted("tile_match").Select(row => $"{row.counter} {row.count}");

    void Take(params int[] tiles)
    {
        foreach (int id in tiles)
        {
            Driver.Tap(Game.m_TileParentTransform[id].DesignPosition);
            // The pause lets a tile settle before the next tap.
            Driver.Wait(.45f);
        }
    }
}
