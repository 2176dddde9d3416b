/*
 * Adds the seats' win counts, keyed by seat index, to the session record.
 */
using VELTO_KIT;

namespace TeenPattie;

public sealed class TeenPattieGameData : SessionRecord
{
    public Dictionary<int, int> AllPlayerWinCountInLastGame { get; set; } = [];
}
