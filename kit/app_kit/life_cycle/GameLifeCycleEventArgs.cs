namespace TavoKit.GameManagementSystem;

/// <summary>The steps of the app's life cycle. Those that say "loaded" come when the scene is in sight.</summary>
public enum StateChangeCommand
{
    PREREQUISITE,
    IN_LOBBY,
    GAME_OPENED,
    GAME_LOADING_SCREEN_LOADED,
    GAME_MODE_SELECTION_SCREEN_LOADED,
    GAME_SCENE_LOADED,
    GAME_SCENE_RELOADED_IMMIDIATE,
    GAME_SCENE_RELOADED,
    GAME_QUIT,
}

public sealed class GameLifeCycleEventArgs(StateChangeCommand step, Game? game = null, Lobby? lobby = null) : EventArgs
{
    /// <summary>The game that the step is about, if any.</summary>
    public readonly Game? Game = game;

    /// <summary>Set only on the <c>IN_LOBBY</c> that ends <see cref="GameManager.GoToLobby"/>.</summary>
    public readonly Lobby? Lobby = lobby;

    public readonly StateChangeCommand StateChangeCommand = step;
}
