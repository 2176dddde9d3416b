namespace Tavo.Platform;

/// <summary>Loads scenes beside each other, unloads them, and looks things up in all of them.</summary>
public static class SceneManager
{
    static readonly Dictionary<string, Func<Scene>> known = [];
    static readonly List<Scene> loaded = [];
    static Canvas? kept;

    public static IReadOnlyList<Scene> Loaded => loaded;

    /// <summary>The scene loaded last.</summary>
    public static Scene? ActiveScene => loaded.LastOrDefault();

    /// <summary>Belongs to no scene and lives as long as the engine runs: the owner of what must outlast scene changes.</summary>
    public static Node Kept
    {
        get
        {
            if (kept == null)
            {
                kept = new Canvas(Layer.Scene, "Kept") { IsSceneRoot = true };
                kept.Refresh();
            }
            return kept;
        }
    }

    public static void Register(string path, Func<Scene> make) => known[path] = make;

    public static bool Exists(string path) => known.ContainsKey(path);

    /// <summary>Runs all created hooks of the scene, then all started hooks. A scene that can't be built is logged and absent.</summary>
    public static Scene? Load(string path)
    {
        if (!known.TryGetValue(path, out var make))
        {
            Log.Error($"No scene is called \"{path}\"");
            return null;
        }

        Scene? scene = null;
        Log.Contain(() => scene = make());
        return scene == null ? null : Load(scene, path);
    }

    public static Scene? Load(Scene scene, string path)
    {
        using var context = MainThread.Enter();
        CodeWarmUp.Include(scene);
        scene.Path = path;
        loaded.Add(scene);
        try
        {
            scene.Open();
        }
        catch (Exception error)
        {
            Log.Error(error);
            Unload(scene);
            return null;
        }
        Hooks.RunStarted();
        return scene;
    }

    /// <summary>Loads a scene in place of all others.</summary>
    public static Scene? LoadAlone(string path)
    {
        UnloadAll();
        Engine.RestoreDefaults();
        return Load(path);
    }

    public static void Unload(string path)
    {
        if (loaded.Find(scene => scene.Path == path) is { } scene)
            Unload(scene);
    }

    /// <summary>All destroyed hooks of the scene have run when this returns.</summary>
    public static void Unload(Scene scene)
    {
        loaded.Remove(scene);
        scene.Root.Destroy();
        Hooks.RunDestroyed();
    }

    public static T? Find<T>() where T : class => FindAll<T>().FirstOrDefault();

    public static Node? Find(string name) => FindAll<Node>().FirstOrDefault(node => node.Name == name);

    public static IReadOnlyList<Node> FindTagged(string tag) => [.. FindAll<Node>().Where(node => node.Tag == tag)];

    /// <summary>All nodes and components of a type on active nodes.</summary>
    public static IReadOnlyList<T> FindAll<T>() where T : class =>
        [.. loaded.SelectMany(scene => scene.Root.FindAll<T>()), .. kept?.FindAll<T>() ?? []];

    internal static void Reset()
    {
        UnloadAll();
        kept?.Destroy();
        Hooks.RunDestroyed();
        kept = null;
        known.Clear();
    }

    static void UnloadAll()
    {
        while (ActiveScene is { } scene)
            Unload(scene);
    }
}
