namespace TavoKit.SceneManagementSystem;

/// <summary>Lets one scene change run at a time, whichever loader asked for it.</summary>
public sealed class SceneChangeQueue : Component
{
    readonly Queue<IEnumerable<Wait>> waiting = new();

    /// <summary>Raised between two scenes, when the old one is gone.</summary>
    public event Action? SceneGone;

    public bool IsBusy { get; private set; }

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
    internal static bool Load(string path, Orientation orientation)
    {
        TurnScreen(orientation);
        var scene = SceneManager.Load(path);
        TurnScreen(orientation);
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
