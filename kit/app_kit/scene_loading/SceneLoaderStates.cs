/*
 * Describes one step of a scene change as event data: a state and two scene references, either of
 * which may be null.
 */
namespace TavoKit.SceneManagementSystem;

public enum LoadState { NONE, TRANSITION_START, UNLOAD_START, UNLOAD_FINISH, LOAD_START, LOAD_FINISH, TRANSITION_FINISH }

/// <summary>One step of a scene change.</summary>
public sealed class SceneLoaderStates : EventArgs
{
    public SceneReference? SceneUnloaded { get; init; }
    public SceneReference? SceneLoaded { get; init; }
    public LoadState State { get; init; }
}
