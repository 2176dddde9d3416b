namespace VELTO_KIT;

/// <summary>The base of a game's session record. Public fields and settable properties that it adds are saved with it.</summary>
public abstract class SessionRecord : IGameData
{
    public Dictionary<int, List<ICard>> NonPlayedCards { get; set; } = [];
    public List<RoundData> PreviousRoundData { get; set; } = [];
    public RoundData CurrentRoundData { get; set; } = new();
    public List<GameData> AllGameData { get; set; } = [];
    public Dictionary<int, int> AllPlayerCallsInLastGame { get; set; } = [];
    public Dictionary<int, int> AllPlayerAvatarIndices { get; set; } = [];
    public Dictionary<int, string> AllPlayerAvatarNames { get; set; } = [];
}
