namespace VELTO_KIT;

/// <summary>The result of one finished game. The keys are seats, and whatever else the game counts, such as teams.</summary>
public sealed class GameData
{
    public Dictionary<int, int> scoreOfAllPlayers = [];
    public Dictionary<int, float>? extraDataOfAllPlayers;
}
