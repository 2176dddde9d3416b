/*
 * Base for tests that need the whole shell and not just one scene. Start parses the catalogue
 * below, registers an empty scene for each name in it and loads the persistent scene; Open then
 * enters a game, and both settle before returning. A derived test must call Start before it uses
 * Manager. The empty scenes report their destruction through a hook that the test can change at
 * any time.
 */
using TavoKit;
using TavoKit.GameManagementSystem;
using TavoKit.SceneManagementSystem;

namespace Tavo.Tests.AppKit;

/// <summary>The persistent scene with a small catalogue of empty scenes.</summary>
public abstract class ShellTest : SceneTest
{
    /// <summary>
    /// Tests depend on these differences: Table alone is landscape and has a separate exit name,
    /// three games share the type "card", and only Board has its own lobby, extra screens and two
    /// game scenes.
    /// </summary>
    const string SmallCatalogue = """
        {
          "lobbies": [
            { "name": "main", "scene": "lobby_scene" },
            { "name": "second", "scene": "second_lobby_scene" },
          ],
          "games": [
            { "id": 1, "name": "Table", "folder": "x/table", "kind": "card", "exitName": "Card Table", "landscape": true,
              "banner": "TOP", "interstitialEvery": 2, "interstitialDelay": 0 },
            { "id": 2, "name": "Tricks", "folder": "x/tricks", "kind": "card", "style": "GREEN" },
            { "id": 3, "name": "Patience", "folder": "x/patience", "kind": "card", "style": "RED" },
            { "id": 4, "name": "Board", "folder": "x/board", "kind": "broad", "lobby": "second",
              "loadingScene": "board_loading", "modeSelectionScene": "board_modes",
              "scenes": ["board_game_scene", "rush_game_scene"] },
          ]
        }
        """;

    protected static GameManager Manager => GameManager.Instance!;

    /// <summary>
    /// The first loaded scene is the persistent one, so what follows is the content.
    /// </summary>
    protected static string[] ContentScenes => [.. SceneManager.Loaded.Skip(1).Select(scene => scene.Path)];

    /// <summary>Runs in the destroyed hook of each content scene.</summary>
    protected Action? WhenSceneEnds { get; set; }

    protected static Game GameCalled(string name) => Manager.AllGames.Single(game => game.UniqueName == name);

    protected void Start()
    {
        var template = Catalogue.Parse(SmallCatalogue);
        // The scenes are registered before the persistent scene loads, because loading it leads
        // straight on to the first lobby.
        var scenes = template.AllGames
            .SelectMany(game => game.GameScenes.Append(game.LoadingScene).Append(game.ModeSelectionScene))
            .Concat(template.AllOtherLobbies.Append(template.MainLobby).Select(lobby => lobby.LobbyScene));
        foreach (var scene in scenes)
            SceneManager.Register(scene, () => new EmptyScene(new Farewell(this)));

        SceneManager.Load(new PersistentScene(template), Catalogue.PersistentScenePath);
        Settle();
    }

    protected void Open(string name)
    {
        Manager.OpenGame(GameCalled(name));
        Settle();
    }

    /// <summary>
    /// Waits until the loader is idle, failing to do so within 5 s being an error, then gives the
    /// new scene two frames to start.
    /// </summary>
    protected void Settle()
    {
        Driver.Until(() => !SceneLoader.Instance!.IsBusy, within: 5);
        Driver.Frames(2);
    }

    /// <summary>
    /// Reads the hook at the moment of destruction, so a test may set or clear it long after the
    /// scene was built.
    /// </summary>
    sealed class Farewell(ShellTest test) : Component
    {
        protected override void OnDestroyed() => test.WhenSceneEnds?.Invoke();
    }
}
