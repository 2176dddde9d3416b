using TavoKit.GameManagementSystem;
using TavoKit.SceneManagementSystem;
using TavoLobbyV2;

namespace Tavo.Stage;

/// <summary>The ways through the whole app, for the stage and for tests.</summary>
public static class AppDriving
{
    static GameManager Shell => GameManager.Instance ?? throw new InvalidOperationException("The app has not been started");

    /// <summary>Starts the app and waits until the lobby takes touches.</summary>
    public static void StartApp(this Driver driver)
    {
        SceneManager.Load(Scenes.Persistent);
        driver.WaitForLobby();

        // The lobby draws chance for each game of the catalogue; a seed's deals must not change when a game is added.
        Chance.Seed(driver.Seed);
    }

    /// <summary>Waits until the main lobby takes touches.</summary>
    public static void WaitForLobby(this Driver driver) =>
        driver.Until(() => LobbyController.Instance is { IsLoaded: true } && SceneLoader.Instance is { IsBusy: false }, within: 10);

    /// <summary>Taps a game's tile in the lobby, closing any open game first, and waits until its first scene is shown.</summary>
    public static void OpenGame(this Driver driver, string name)
    {
        driver.Tap(driver.ScrollToTile(name));
        driver.Until(() => Shell.CurrentGame?.UniqueName == name && Shell.CurrentState != StateChangeCommand.GAME_OPENED, within: 10);
    }

    /// <summary>Takes the open game to another of its scenes, and then to a level.</summary>
    public static void GoTo(this Driver driver, int? scene = null, int? level = null)
    {
        if (scene is { } index)
        {
            driver.Settle();
            driver.Do(() => Shell.LoadGameScene(index));
            driver.Settle();
        }
        if (level is { } number)
        {
            driver.Settle();
            var game = SceneManager.Find<ILevelled>() ?? throw new ArgumentException("This scene has no ILevelled");
            driver.Do(() => game.OpenLevel(number));
            driver.Settle();
        }
    }

    /// <summary>Brings a game's tile into sight in the lobby, closing any open game first.</summary>
    public static Node ScrollToTile(this Driver driver, string name)
    {
        var game = FindGame(name) ?? throw new ArgumentException($"No game is called \"{name}\"");
        if (Shell.CurrentGame != null)
            driver.Do(Shell.CloseGame);
        driver.WaitForLobby();

        var lobby = LobbyController.Instance!;
        if (lobby.m_CongratulationsMenu.IsOpen)
        {
            driver.Tap("Okay");
            driver.Until(() => !lobby.m_CongratulationsMenu.Active, within: 1);
        }

        var tile = lobby.m_VerticalScrollRect.FindAll<LiteGameButton>().FirstOrDefault(button => button.Id == game.Id)
            ?? throw new InvalidOperationException($"The lobby has no tile for \"{name}\"");
        driver.WheelTo(tile, lobby.m_VerticalScrollRect);
        return tile;
    }

    /// <summary>Waits until panels have opened or closed and any change of scene is over.</summary>
    public static void Settle(this Driver driver)
    {
        driver.Wait(.4f);
        driver.Until(() => SceneLoader.Instance is { IsBusy: false });
    }

    public static void TapAndSettle(this Driver driver, string nameOrText)
    {
        driver.Tap(nameOrText);
        driver.Settle();
    }

    /// <summary>Turns the wheel until a node is as near to the middle of its scroll view as it can come.</summary>
    public static void WheelTo(this Driver driver, Node node, ScrollView view)
    {
        driver.Move(view.DesignPosition);
        while (node.DesignPosition.Y - view.DesignPosition.Y is var way && MathF.Abs(way) > view.Size.Y / 4)
        {
            var before = view.Offset;
            driver.Wheel(2 * MathF.Sign(way));
            driver.Until(() => !view.IsMoving, within: 5);
            if (view.Offset == before)
                return;
        }
    }

    /// <summary>Opens a game, the lobby or any scene, with the rest of the app round it.</summary>
    public static void Open(this Driver driver, string name)
    {
        driver.StartApp();
        if (FindGame(name) != null)
        {
            driver.OpenGame(name);
        }
        else if (name != "lobby")
        {
            if (SceneManager.ActiveScene is { Path: not Scenes.Persistent } lobby)
                SceneManager.Unload(lobby);
            if (SceneManager.Load(name) == null)
                throw new ArgumentException($"Scenes: {string.Join(", ", Scenes.All.Keys)}");
        }
    }

    static Game? FindGame(string name) => GameManager.Instance?.AllGames.FirstOrDefault(game => game.UniqueName == name);
}
