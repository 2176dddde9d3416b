using IdentityAndSocial;
using NewProfileMenu;
using Tavo.Kit;
using TavoKit;
using TavoKit.Analytics;
using TavoKit.GameManagementSystem;
using TavoKit.SceneManagementSystem;
using WebSocketChat;

namespace Tavo.Tests.Identity;

/// <summary>The persistent scene with two games, and a lobby that has nothing but the profile menu and the chat.</summary>
public abstract class IdentityTest : SceneTest
{
    protected virtual string SmallCatalogue => """
        {
          "lobbies": [{ "name": "main", "scene": "lobby_scene" }],
          "games": [
            { "id": 1, "name": "Tricks", "folder": "x/tricks", "kind": "card" },
            { "id": 2, "name": "Board", "folder": "x/board", "kind": "broad" },
          ]
        }
        """;

    protected static PlayerProfile Player => PlayerProfile.instance!;

    protected static AuthenticationManager Authentication => AuthenticationManager.Instance!;

    protected TroubledBackend Backend { get; private set; } = null!;

    protected ProfileMenuController Menu { get; private set; } = null!;

    protected ChatScreen Chat { get; private set; } = null!;

    protected int LobbiesBuilt { get; private set; }

    protected void Start(Action<TroubledBackend>? prepare = null)
    {
        var template = Catalogue.Parse(SmallCatalogue);
        Services.Backend = Backend = new TroubledBackend([.. template.AllGames.Select(game => new BackendGame(game.Id, game.UniqueName))]);
        prepare?.Invoke(Backend);
        SceneManager.Register("lobby_scene", () => new BuiltScene(BuildLobby));
        foreach (var scene in template.AllGames.SelectMany(game => game.GameScenes))
            SceneManager.Register(scene, () => new BuiltScene(() => new Background()));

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
        foreach (int position in positions)
            SystemAnalyticsHandler.OnGameComplete(position, default);
        shell.GoToLobby();
        Settle();
    }

    void Settle()
    {
        Driver.Frames(2);
        Driver.Until(() => !SceneLoader.Instance!.IsBusy, within: 5);
        Driver.Frames(2);
    }

    Node BuildLobby()
    {
        var games = new Node("Games") { FillsParent = true };
        var profile = new ProfileMenu(games, null, new Portrait());
        (Menu, Chat) = (profile.Controller, new ChatScreen());
        LobbiesBuilt++;
        return new Node("Lobby") { FillsParent = true, Children = [new Background(), games, profile, Chat] };
    }

    sealed class BuiltScene(Func<Node> build) : Scene
    {
        protected override Node Build() => build();
    }
}
