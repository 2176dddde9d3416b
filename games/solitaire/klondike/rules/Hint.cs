using VELTO_KIT.Patience;

namespace ClassicSolitaire;

/// <summary>A move worth suggesting: the card at <paramref name="srcChildId"/> with all above it, or a turn of the stock.</summary>
/// <param name="remarks">Names the rule that found it.</param>
/// <param name="KeepsGameAlive">It gets the game further, by itself or as a step on the way, and is no mere shifting between columns.</param>
public readonly record struct Hint(Pile src, int srcChildId, Pile dst, int dstChildId, string remarks, bool KeepsGameAlive);
