namespace TavoKit.SceneManagementSystem;

/// <summary>Lets one scene change run at a time, whichever loader asked for it.</summary>
public sealed class SceneChangeQueue : Component
{
    readonly Queue<IEnumerable<Wait>> waiting = new();

    /// <summary>Raised between two scenes, when the old one is gone.</summary>
    public event Action? SceneGone;

    /// <summary>Raised with the path of a scene that could not be built. The one before it is gone by then.</summary>
    public event Action<string>? SceneFailed;

    public bool IsBusy { get; private set; }

    internal bool HasWaiting => waiting.Count > 0;

    /// <summary>When nothing else is running, the first step runs inside this call.</summary>
    public void Enqueue(IEnumerable<Wait> change)
    {
        waiting.Enqueue(change);
        if (!IsBusy)
            StartRoutine(RunAll());
    }

    /// <summary>Unloads a scene and whatever it has changed in the engine, up to its last hook.</summary>
    internal void Unload(string path)
    {
        SceneManager.Unload(path);
        Engine.RestoreDefaults();
        Log.Contain(SceneGone);
    }

    static void TurnScreen(Orientation orientation)
    {
        if (Screen.Orientation == orientation)
            return;

        Log.Info($"SceneLoader: Changing orientation to {orientation}");
        Screen.Orientation = orientation;
    }

    /// <summary>Turns the screen first, so that the scene is built for the size it will have.</summary>
    internal bool Load(string path, Orientation orientation)
    {
        TurnScreen(orientation);
        var scene = SceneManager.Load(path);
        TurnScreen(orientation);
        if (scene == null)
            Log.Contain(SceneFailed, path);
        return scene != null;
    }

    IEnumerable<Wait> RunAll()
    {
        IsBusy = true;
        try
        {
            while (waiting.TryDequeue(out var change))
                foreach (var step in change)
                    yield return step;
        }
        finally
        {
            IsBusy = false;
        }
    }
}
