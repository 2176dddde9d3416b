/*
 * Checks how the game manager moves between lobbies, loading screens and games: the notices it
 * raises, the scene it ends in, the overlay meanwhile and where late saves go. The constructor
 * starts the shell and records state changes as short texts, which TakeSteps returns and clears.
 * Most tests make a move, let the loader settle and compare the content scenes; some stop halfway
 * to look at the overlay.
 */
using TavoKit.Analytics;
using TavoKit.GameManagementSystem;
using TavoKit.Utility;
using Older = TavoKit.Older;

namespace Tavo.Tests.AppKit;

public sealed class LifeCycleTests : ShellTest
{
    readonly List<string> steps = [];

    public LifeCycleTests()
    {
        // The manager exists only after Start, and subscribing afterwards keeps the notices of the
        // start itself out of the list.
        Start();
        // A missing game or lobby prints as nothing, so "IN_LOBBY(,main)" means that no game was
        // involved.
        Manager.OnGameStateChanged += (_, e) => steps.Add($"{e.StateChangeCommand}({e.Game?.UniqueName},{e.Lobby?.Name})");
    }

    [Fact]
    public void EachMoveRaisesItsStepsInOrder()
    {
        Check(() => Manager.OpenGame(GameCalled("table")), "GAME_OPENED(table,)", "GAME_SCENE_LOADED(table,)", "table_game_scene");
        Assert.True(Screen.IsLandscape);
        Check(Manager.RestartCurrentGameLevel,
            "GAME_SCENE_RELOADED_IMMIDIATE(table,)", "GAME_SCENE_RELOADED(table,)", "table_game_scene");
        // The two calls are joined into one move. The second finds the game already closing and
        // must not raise another GAME_QUIT.
        Check((Action)Manager.CloseGame + Manager.CloseGame, "GAME_QUIT(table,)", "IN_LOBBY(table,)", "lobby_scene");
        Assert.False(Screen.IsLandscape);

        // Board has a loading scene, so opening stops there until the game itself asks for the
        // next screen. Table has none and went straight to its game scene.
        Check(() => Manager.OpenGame(GameCalled("board")),
            "GAME_OPENED(board,)", "GAME_LOADING_SCREEN_LOADED(board,)", "board_loading");
        // A restart during the loading screen raises its first notice but reloads nothing, so the
        // list is empty at the end.
        Check(Manager.RestartCurrentGameLevel, "GAME_SCENE_RELOADED_IMMIDIATE(board,)", "", "board_loading");
        Check(Manager.LoadGameModeSelectionScreen, "", "GAME_MODE_SELECTION_SCREEN_LOADED(board,)", "board_modes");
        Check(() => Manager.LoadGameScene(1), "", "GAME_SCENE_LOADED(board,)", "rush_game_scene");
        // Without an argument the way leads to the game's own lobby, here the second. CloseGame
        // with no game open then goes on to the main one.
        Check(() => Manager.GoToLobby(), "GAME_QUIT(board,)", "IN_LOBBY(board,second)", "second_lobby_scene");
        Check(Manager.CloseGame, "", "IN_LOBBY(,main)", "lobby_scene");

        // Splits the notices in two: those raised before the call returns, and those that follow
        // while the loader works. Taking the first batch before settling is what tells them apart.
        void Check(Action move, string duringCall, string atEnd, string scene)
        {
            move();
            Assert.Equal(duringCall, TakeSteps());
            Settle();
            Assert.Equal(atEnd, TakeSteps());
            Assert.Equal([scene], ContentScenes);
        }
    }

    /// <summary>
    /// Three moves are requested in one go through two loaders. They must run one after the other,
    /// so that the last one wins, the older loader still counts its load of the table scene, and
    /// neither overlay is left up.
    /// </summary>
    [Fact]
    public void MovesOfBothLoadersWaitForEachOther()
    {
        Manager.OpenGame(GameCalled("table"));
        Older.SceneLoader.Instance!.ReloadCurrentGameScene();
        Manager.OpenGame(GameCalled("tricks"));
        Settle();

        Assert.Equal(["tricks_game_scene"], ContentScenes);
        Assert.Equal(1, Older.SceneLoader.Instance.GetLoadCountByScene("table_game_scene"));
        Assert.DoesNotContain("GAME_QUIT", TakeSteps());
        Assert.False(LoadingScreen.Instance!.IsUp || Older.LoadingScreen.Instance!.IsUp);
    }

    [Fact]
    public void AGameIsInSightWithinHalfASecondEvenFromAFrozenScene()
    {
        Clock.TimeScale = 0;
        // The lobby scene stops the clock again while it is destroyed, in the middle of the
        // change. The move must therefore run on unscaled time and set the scale back to 1 after
        // the old scene has gone.
        WhenSceneEnds = () => Clock.TimeScale = 0;
        Manager.OpenGame(GameCalled("tricks"));
        Driver.Wait(.45f);

        Assert.Equal(["tricks_game_scene"], ContentScenes);
        Assert.InRange(LoadingScreen.Instance!.View.Opacity, 0, .25f);
        Assert.Equal(1, Clock.TimeScale);
    }

    [Fact]
    public void OnlyARestartDipsToThePlainNight()
    {
        Assert.True(ReportsLoading(() => Manager.OpenGame(GameCalled("tricks"))));
        Assert.False(ReportsLoading(Manager.RestartCurrentGameLevel));
        Assert.True(ReportsLoading(Manager.CloseGame));

        // Looks 0.3 s into the move, while the overlay is up: the parent of its label is visible
        // when loading is reported and fully transparent for a restart.
        bool ReportsLoading(Action move)
        {
            move();
            Driver.Wait(.3f);
            bool reports = LoadingScreen.Instance!.View.Find<Label>()!.Parent!.Opacity > 0;
            Settle();
            return reports;
        }
    }

    [Fact]
    public void AFadeInDuringAFadeOutKeepsTheOverlayUp()
    {
        var overlay = LoadingScreen.Instance!;
        overlay.TransitIn(0);
        Driver.Frames();
        // The fade-out would end at 0.3 s, but the new fade-in starts at 0.2 s. If the old fade
        // still finished, it would take the overlay down, so the test waits well past both.
        overlay.TransitOut(.3f);
        Driver.Wait(.2f);
        overlay.TransitIn(.3f);
        Driver.Wait(1);

        Assert.True(overlay.IsUp);
        Assert.Equal(1, overlay.View.Opacity);
    }

    /// <summary>
    /// Covers both ways out of Table: straight into another game, or closing first and opening the
    /// next without settling. In either case the data written while the scene is destroyed must
    /// land in Table's save and carry its id, giving "1:2" for id 1 at position 2.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void LateSavesAndResultsBelongToTheGameThatIsBeingLeft(bool forAnotherGame)
    {
        List<string> results = [];
        SystemAnalyticsHandler.UpdateLeaderboard += (id, position) => results.Add($"{id}:{position}");
        Open("table");
        WhenSceneEnds = () =>
        {
            DataManager.Instance!.SetInt("chips", 70);
            SystemAnalyticsHandler.OnGameComplete(2, AnalyticsEventsExtras.GameModes.GMODE_4P, -1);
            // The hook clears itself, since later scenes share it: leaving Tricks would otherwise
            // save chips there and report a second result.
            WhenSceneEnds = null;
        };

        if (!forAnotherGame)
            Manager.CloseGame();
        Open("tricks");
        Assert.Equal(-1, DataManager.Instance!.GetInt("chips", -1));
        Open("table");
        Assert.Equal(70, DataManager.Instance.GetInt("chips", -1));
        Assert.Equal(["1:2"], results);
    }

    [Fact]
    public void AGameThatCannotBeBuiltLeadsBackToTheLobbyWithASentence()
    {
        // Replaces the empty scene that Start registered, so the failure happens only when the
        // game is opened. Landscape and overlay must be undone as well, not just the scene.
        SceneManager.Register("table_game_scene", () => throw new InvalidOperationException("broken"));
        Open("table");

        Assert.Contains("broken", Assert.Single(Driver.TakeErrors()));
        Assert.Equal(["lobby_scene"], ContentScenes);
        Assert.Equal("Sorry, Table could not be opened.", ToastNotification.Instance!.ShownText);
        Assert.False(Screen.IsLandscape || LoadingScreen.Instance!.IsUp);
        Assert.Null(Manager.LoadedGame);
    }

    /// <summary>
    /// The members are pasted into an otherwise valid entry, so each case fails on its own rule.
    /// The last uses a scene that Start has registered, which gets it past the scene check and on
    /// to the missing icon.
    /// </summary>
    [Theory]
    [InlineData(""" "id": 1 """, "the id 1 is taken")]
    [InlineData(""" "id": 9, "saveName": "table" """, "save name")]
    [InlineData(""" "id": 9, "scenes": [] """, "needs a scene")]
    [InlineData(""" "id": 9 """, "new_game_scene")]
    [InlineData(""" "id": 9, "scenes": ["rush_game_scene"] """, "no icon")]
    public void TheCatalogueFindsFaultyEntries(string members, string fault)
    {
        var entry = Records.FromJson<GameEntry>($$"""{ "name": "New", "folder": "x/new", "kind": "card", {{members}} }""");
        Assert.Contains(fault, Catalogue.FindFault(new Game(entry), Manager.AllGames));
    }

    string TakeSteps()
    {
        string taken = string.Join(' ', steps);
        steps.Clear();
        return taken;
    }
}
