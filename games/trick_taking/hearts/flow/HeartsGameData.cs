using VELTO_KIT;

namespace Hearts;

public sealed class HeartsGameData : SessionRecord
{
    /// <summary>The points taken in this game; until its first trick is over, perhaps still the last game's.</summary>
    public Dictionary<int, int> AllPlayerWinPointsInLastGame = [];

    /// <summary>The saved hands are those after the exchange.</summary>
    public bool CardsPassed;
}
