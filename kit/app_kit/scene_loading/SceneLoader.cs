using TavoKit.GameManagementSystem;
using TavoKit.Utility;

namespace TavoKit.SceneManagementSystem;

/// <summary>Replaces the one content scene by another, behind the loading overlay. Scenes outside the catalogue stay.</summary>
public sealed class SceneLoader(SceneChangeQueue queue) : Singleton<SceneLoader>
{
    const float FadeSeconds = .25f;

    public bool m_HasSceneTransition = true;

    /// <summary>For observers of the steps of a change. No step raises it.</summary>
    public EventHandler<SceneLoaderStates>? OnSceneLoaderStateChange;

    readonly List<SceneReference> _allAppTemplateScenes = [];
    List<SceneReference> _gameScenes = [];

    public static SceneLoader? instance => Instance;

    /// <summary>Whether a scene change, of either loader, is running.</summary>
    public bool IsBusy => queue.IsBusy;

    /// <summary>False when the open game or the current lobby is landscape.</summary>
    public static bool IsPortrait()
    {
        Log.Info($" >>>>>>>>>>>> CALLED >>>>>>>>>>>>>>{Screen.Orientation}");
        bool gameIsLandscape = IsLandscape(GameManager.Instance?.CurrentGame?.GameSceneOrientation);
        bool lobbyIsLandscape = IsLandscape(GameManager.Instance?.CurrentLobby?.Orientation);
        return !gameIsLandscape && !lobbyIsLandscape;

        static bool IsLandscape(Orientation? orientation)
        {
            if (orientation == Orientation.Landscape)
                Log.Info("Landscape >>>>>>>> ");
            return orientation == Orientation.Landscape;
        }
    }

    /// <summary>Does nothing at all for a scene that is not set. A change that is running finishes first.</summary>
    /// <param name="onFinish">Called when the new scene is in sight.</param>
    /// <param name="onSwap">Called when the old scene is gone and the new one not yet made.</param>
    public void LoadScene(SceneReference? sceneToLoad, Orientation orientation, Action? onFinish = null, Action? onSwap = null)
    {
        if (sceneToLoad)
            queue.Enqueue(Replace(sceneToLoad, orientation, onFinish, onSwap));
    }

    public void LoadLobby(SceneReference? lobbyScene, Orientation orientation, Action? onFinish = null) =>
        LoadScene(lobbyScene, orientation, onFinish);

    /// <summary>Replaces the loaded game scene by itself. Without one, <paramref name="action"/> is never called.</summary>
    public void ReloadGameScene(Orientation orientation, Action? action = null) => queue.Enqueue(Reload(orientation, action));

    /// <param name="otherLobbyScenes">The main lobby first.</param>
    internal void Initialize(
        SceneReference persistentScene,
        List<SceneReference> loadingScenes,
        List<SceneReference> modeSelectionScenes,
        List<SceneReference> gameScenes,
        List<SceneReference> otherLobbyScenes)
    {
        _gameScenes = gameScenes;
        _allAppTemplateScenes.AddRange([.. otherLobbyScenes, .. loadingScenes, .. modeSelectionScenes, .. gameScenes]);

        // Only known scenes are ever unloaded.
        _allAppTemplateScenes.RemoveAll(scene => scene.ScenePath == persistentScene.ScenePath);
    }

    /// <summary>The loaded scenes: the catalogue's own handles for those it names, new ones for the others.</summary>
    internal (List<SceneReference> Known, List<SceneReference> Unknown) UpdateLoadedSceneList()
    {
        List<SceneReference> known = [], unknown = [];
        foreach (var scene in SceneManager.Loaded)
        {
            var entry = _allAppTemplateScenes.Find(entry => entry.ScenePath == scene.Path);
            if (entry)
                known.Add(entry);
            else
                unknown.Add(new SceneReference(scene.Path));
        }
        return (known, unknown);
    }

    protected override void OnDestroyed() => OnSceneLoaderStateChange = null;

    IEnumerable<Wait> Reload(Orientation orientation, Action? onFinish)
    {
        if (UpdateLoadedSceneList().Known.Find(_gameScenes.Contains) is { } scene)
            yield return Wait.For(Replace(scene, orientation, onFinish, onSwap: null, sceneToUnload: scene));
        else
            Log.Info("No Game Scene found to reload");
    }

    IEnumerable<Wait> Replace(
        SceneReference sceneToLoad, Orientation orientation, Action? onFinish, Action? onSwap, SceneReference? sceneToUnload = null)
    {
        sceneToUnload ??= UpdateLoadedSceneList().Known.FirstOrDefault();
        var overlay = m_HasSceneTransition ? LoadingScreen.Instance : null;

        Engine.RestoreDefaults();

        // At the app's start the overlay covers the screen already, and there is no fade to wait for.
        bool isCovered = overlay is { IsUp: true, View.Opacity: >= 1 };
        overlay?.IsPlain = sceneToUnload?.ScenePath == sceneToLoad.ScenePath;
        float fadeIn = overlay?.TransitIn(FadeSeconds) ?? 0;
        overlay?.SetLoadingText("Loading...");
        overlay?.ToggleProgressBar(true);
        overlay?.SetProgress(.5f);
        yield return fadeIn > 0 && !isCovered ? Wait.RealSeconds(fadeIn) : Wait.Frame;

        // The frame that stays on the screen while the new scene is built shows the overlay fully in.
        yield return Wait.Frame;
        if (sceneToUnload)
            queue.Unload(sceneToUnload);
        onSwap?.Invoke();
        bool loaded = queue.Load(sceneToLoad, orientation);

        // There is nothing to uncover: the overlay stays up for the scene that comes instead.
        if (!loaded && queue.HasWaiting)
            yield break;
        overlay?.SetProgress(1);

        // The time that building took goes to this frame, not to the fade.
        yield return Wait.Frame;
        if (overlay != null)
            yield return Wait.RealSeconds(overlay.TransitOut(FadeSeconds));
        LoadingScreen.Instance?.ToggleProgressBar(false);
        if (loaded)
            Log.Contain(onFinish);
    }
}
