namespace CARROM;

/// <summary>What the rules made of a strike.</summary>
/// <param name="Winner">The player who has won the match, if it is over.</param>
public readonly record struct StrikeOutcome(RedNews Red, bool IsFoul, int? Winner);
