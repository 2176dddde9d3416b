using TavoKit.GameManagementSystem;

/// <summary>A guard for a scene that may end up alone: when no lobby or game scene is loaded, it brings a lobby.</summary>
public sealed class LobbyLoader : Component
{
    protected override void OnStarted()
    {
        if (!SceneManager.Loaded.Any(scene => scene.Path.Contains("lobby_scene") || scene.Path.Contains("game_scene")))
            GameManager.Instance?.CloseGame();
    }
}
