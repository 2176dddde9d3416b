using VELTO_KIT;

namespace Hearts;

public sealed class HeartsGameData : SessionRecord
{
    /// <summary>The points taken in the game in progress. Until its first trick is over they may be those of the game before.</summary>
    public Dictionary<int, int> AllPlayerWinPointsInLastGame = [];

    /// <summary>The saved hands are those after the exchange.</summary>
    public bool CardsPassed;
}

public sealed class HeartsGameDataController : GameDataController
{
    public override IGameData PrepareData() => new HeartsGameData();
}
