using TavoKit.GameManagementSystem;

namespace Tavo.Stage;

/// <summary>The ways through the whole app, for the stage and for tests.</summary>
public static class AppDriving
{
    static GameManager Shell => GameManager.Instance ?? throw new InvalidOperationException("The app has not been started");

    /// <summary>Starts the app and waits until the lobby takes touches.</summary>
    public static void StartApp(this Driver driver)
    {
        SceneManager.Load(Scenes.Persistent);
        driver.Frames();
        if (SceneManager.Exists("lobby_scene"))
            driver.Until(() => Shell.CurrentState == StateChangeCommand.IN_LOBBY, within: 10);
    }

    /// <summary>Opens a game by its unique name and waits until its first scene is shown.</summary>
    public static void OpenGame(this Driver driver, string name)
    {
        var game = FindGame(name) ?? throw new ArgumentException($"No game is called \"{name}\"");
        driver.Do(() => Shell.OpenGame(game));
        driver.Until(() => Shell.CurrentGame == game && Shell.CurrentState != StateChangeCommand.GAME_OPENED, within: 10);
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
