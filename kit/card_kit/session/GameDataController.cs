namespace VELTO_KIT;

/// <summary>Makes the session record of a new match.</summary>
public abstract class GameDataController : Component
{
    IGameData gameData = null!;

    public IGameData mGameData => gameData;

    public void Init() => gameData = PrepareData();

    /// <summary>A new, empty record of the game's own class.</summary>
    public abstract IGameData PrepareData();
}
