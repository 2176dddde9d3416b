using VELTO_KIT;

namespace Sevens;

public sealed class SevenGameData : SessionRecord
{
    /// <summary>Stays empty: nobody wins tricks here.</summary>
    public Dictionary<int, int> AllPlayerWinCountInLastGame { get; set; } = [];
}
