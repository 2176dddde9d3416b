namespace mg;

/// <summary>Keeps one client for each game. Main thread only.</summary>
public sealed class MiniGameManager
{
    static readonly PerRun<MiniGameManager?> staticInstance = new(() => null);

    readonly IContainerBridge containerBridge;
    readonly Dictionary<string, MiniGame> minigameObjects = [];

    MiniGameManager(IContainerBridge containerBridge) => this.containerBridge = containerBridge;

    public static MiniGameManager InitManager(IContainerBridge containerBridge) =>
        staticInstance.Value = new MiniGameManager(containerBridge);

    public static MiniGame? GetMiniGame(string gameid) => staticInstance.Value?.minigameObjects.GetValueOrDefault(gameid);

    /// <summary>A new, unconnected client. It replaces an earlier one for the game without disconnecting it.</summary>
    public static MiniGame CreateNewMiniGame(string gameId, IGameHandler gameHandler)
    {
        var manager = staticInstance.Value ?? throw new InvalidOperationException("InitManager must be called first.");
        return manager.minigameObjects[gameId] = new MiniGame(manager.containerBridge, gameId, gameHandler);
    }
}
