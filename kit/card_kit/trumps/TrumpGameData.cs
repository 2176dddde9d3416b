namespace VELTO_KIT;

/// <summary>The record of a match in which tricks are counted.</summary>
public abstract class TrumpGameData : SessionRecord
{
    /// <summary>The tricks taken in this game; until its first trick is over, perhaps still the last game's.</summary>
    public Dictionary<int, int> AllPlayerWinCountInLastGame = [];
}
