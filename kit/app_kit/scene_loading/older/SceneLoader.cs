/*
 * Replaces one scene by another through lazy sequences of waits: the public methods only enqueue
 * one, and its body runs when the shared queue reaches it. Replace picks the scene to unload, lets
 * CanReplace refuse, and then fades the overlay in, unloads, loads and fades out. The overlay is
 * optional throughout; without it the fades take no time and the scenes still change. Reload wraps
 * Replace with the same scene on both sides.
 */
using TavoKit.SceneManagementSystem;

namespace TavoKit.Older;

/// <summary>
/// The older loader: it finds scenes by their names and raises no step of the game life cycle.
/// It waits in the same queue as the game manager's loader.
/// </summary>
public sealed class SceneLoader(SceneChangeQueue queue) : Singleton<SceneLoader>
{
    const float DefaultFade = -1;
    const float FullBarSeconds = .1f;

    public string m_LobbySceneName = "lobby_scene";
    public Orientation m_MainMenuOrientation = Orientation.Portrait;

    readonly Dictionary<string, int> sceneLoadCounter = [];

    /// <summary>Raised at the end of a replacement with the names of the unloaded scene (or "") and the loaded one.</summary>
    public event Action<string, string>? OnSceneReplace;

    public static SceneLoader? instance => Instance;

    static IEnumerable<string> LoadedNames => SceneManager.Loaded.Select(scene => scene.Path);

    /// <summary>
    /// The scene to unload is picked by a delegate, not here, because a change queued earlier may
    /// alter what is loaded before this one runs.
    /// </summary>
    public void LoadGameScene(string _sceneName, Orientation _orientation) =>
        queue.Enqueue(Replace(() => LoadedNames.LastOrDefault(IsContent, ""), _sceneName, _orientation, forceLoad: false));

    /// <param name="_forceLoad">Whether to load the lobby also when there is no scene to unload.</param>
    public void LoadMainMenu(bool _forceLoad = false) =>
        queue.Enqueue(Replace(() => LoadedNames.FirstOrDefault(IsContent, ""), m_LobbySceneName, m_MainMenuOrientation, _forceLoad));

    public void ReloadCurrentGameScene() => queue.Enqueue(Reload());

    public int GetLoadCountByScene(string _scenName) => sceneLoadCounter.GetValueOrDefault(_scenName);

    protected override void OnDestroyed() => OnSceneReplace = null;

    /// <summary>
    /// Matches any part of the path and minds case: "x/game_scene_2" counts, "Game_Scene" does not.
    /// Scenes that fail this test are never picked for unloading.
    /// </summary>
    static bool IsContent(string name) => name.Contains("game_scene") || name.Contains("lobby_scene");

    IEnumerable<Wait> Reload()
    {
        // Without a loaded game scene the sequence ends here, with no fade and no event.
        if (LoadedNames.FirstOrDefault(name => name.Contains("game_scene")) is { } scene)
            yield return Wait.For(Replace(() => scene, scene, Screen.Orientation, forceLoad: false));
    }

    IEnumerable<Wait> Replace(Func<string> pickSceneToUnload, string sceneToLoad, Orientation orientation, bool forceLoad)
    {
        string sceneToUnload = pickSceneToUnload();
        if (!CanReplace(sceneToUnload, sceneToLoad, forceLoad))
            yield break;

        Log.Info("SceneLoader: Scene Load/Replacement started!");
        // Counted after the check, so a refused request leaves the number alone, while a reload
        // adds one.
        sceneLoadCounter[sceneToLoad] = GetLoadCountByScene(sceneToLoad) + 1;
        Engine.RestoreDefaults();
        var screen = LoadingScreen.Instance;
        // The negative duration makes the overlay use its own default, and the wait lasts as long
        // as the duration it answers.
        yield return Wait.RealSeconds(screen?.TransitIn(DefaultFade) ?? 0);

        screen?.ToggleProgressBar(true);
        // The overlay clamps this to its minimum, so with the default of .06 the bar heads for .06
        // and not for 0.
        screen?.SetProgress(0);
        yield return Wait.Frame;
        if (sceneToUnload != "")
        {
            Log.Info($"SceneLoader: Unloading scene -> {sceneToUnload}");
            queue.Unload(sceneToUnload);
            screen?.SetProgress(.5f);
            Log.Info("SceneLoader: Unload finished");
        }

        Log.Info("SceneLoader: Loading started");
        queue.Load(sceneToLoad, orientation);
        Log.Info("SceneLoader: Loading finished");
        screen?.SetProgress(1);
        yield return Wait.RealSeconds(FullBarSeconds);

        screen?.ToggleProgressBar(false);
        yield return Wait.RealSeconds(screen?.TransitOut(DefaultFade) ?? 0);

        Log.Info("SceneLoader: Scene replacement finished!");
        Log.Contain(() => OnSceneReplace?.Invoke(sceneToUnload, sceneToLoad));
    }

    /// <summary>
    /// An empty name to unload passes only with forceLoad; a blank name to load is refused even
    /// then.
    /// </summary>
    static bool CanReplace(string sceneToUnload, string sceneToLoad, bool forceLoad)
    {
        if (string.IsNullOrWhiteSpace(sceneToLoad))
        {
            Log.Error("SceneLoader: SceneToLoad is not valid");
            return false;
        }
        if (sceneToUnload != "")
            return true;

        if (forceLoad)
            Log.Info("SceneLoader: SceneToUnload is not valid. Still loading the desired scene.");
        else
            Log.Error("SceneLoader: SceneToUnload is not valid");
        return forceLoad;
    }
}
