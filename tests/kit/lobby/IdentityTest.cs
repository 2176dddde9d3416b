/*
 * Starts the persistent scene and the real lobby for tests of profiles, login and chat, with a
 * small catalogue and a TroubledBackend. A test calls Start first; LogIn and Play then act on the
 * running app, and the static properties give access to its singletons. Start and Play finish
 * through Settle, so a test goes on only when no scene is loading.
 */
using IdentityAndSocial;
using NewProfileMenu;
using TavoKit;
using TavoKit.Analytics;
using TavoKit.GameManagementSystem;
using TavoKit.SceneManagementSystem;
using TavoLobbyV2;
using WebSocketChat;

namespace Tavo.Tests.Identity;

/// <summary>The persistent scene with two games, whose scenes are empty, and the real lobby.</summary>
public abstract class IdentityTest : SceneTest
{
    /// <summary>
    /// The comma after the second game is part of the text, so the parser has to accept it.
    /// </summary>
    const string SmallCatalogue = """
        {
          "lobbies": [{ "name": "main", "scene": "lobby_scene" }],
          "games": [
            { "id": 1, "name": "Tricks", "folder": "x/tricks", "kind": "card" },
            { "id": 2, "name": "Board", "folder": "x/board", "kind": "broad" },
          ]
        }
        """;

    /// <summary>
    /// Looked up on every use, so it is valid only after Start and follows the app when that is
    /// started again.
    /// </summary>
    protected static PlayerProfile Player => PlayerProfile.instance!;

    protected static AuthenticationManager Authentication => AuthenticationManager.Instance!;

    protected TroubledBackend Backend { get; private set; } = null!;

    protected static ProfileMenuController Menu => LobbyController.Instance!.m_ProfileMenuController;

    protected static ChatScreen Chat => SceneManager.FindAll<ChatScreen>().Single();

    protected int LobbiesBuilt { get; private set; }

    protected void Start(Action<TroubledBackend>? prepare = null)
    {
        var template = Catalogue.Parse(SmallCatalogue);
        Services.Backend = Backend =
            new TroubledBackend([.. template.AllGames.Select(game => new BackendGame(game.Id, game.UniqueName))]);
        // The hook runs before any scene loads, so a test can arrange the backend's behaviour for
        // the very first requests.
        prepare?.Invoke(Backend);
        // A scene must be registered before something loads it. This factory also counts how often
        // the lobby is built.
        SceneManager.Register("lobby_scene", BuildLobby);
        foreach (var scene in template.AllGames.SelectMany(game => game.GameScenes))
            SceneManager.Register(scene, () => new EmptyScene());

        SceneManager.Load(new PersistentScene(template), Catalogue.PersistentScenePath);
        Settle();
    }

    protected void LogIn()
    {
        Authentication.ShowLoginPanel();
        Driver.Wait(.5f);
        Driver.Tap("Social login");
        Driver.Wait(.6f);
    }

    /// <summary>Opens a game, ends a match at each of the positions and returns to the lobby.</summary>
    protected void Play(string game, params int[] positions)
    {
        var shell = GameManager.Instance!;
        shell.OpenGame(shell.AllGames.Single(entry => entry.UniqueName == game));
        Settle();
        // Without positions the game is merely opened and left again.
        foreach (int position in positions)
            SystemAnalyticsHandler.OnGameComplete(position, default);
        shell.GoToLobby();
        Settle();
    }

    void Settle()
    {
        // These frames let a requested load begin; otherwise the loader could look idle before it
        // has started.
        Driver.Frames(2);
        Driver.Until(() => !SceneLoader.Instance!.IsBusy, within: 5);
        // Also true when there is no lobby at all, as inside a game; it only waits for one that
        // exists and is not loaded yet.
        Driver.Until(() => LobbyController.Instance is not { IsLoaded: false }, within: 5);
        Driver.Frames(2);
    }

    Scene BuildLobby()
    {
        LobbiesBuilt++;
        return new LobbyScene();
    }
}
