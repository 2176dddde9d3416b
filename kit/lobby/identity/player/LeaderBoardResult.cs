namespace IdentityAndSocial;

/// <summary>The top of the board, the board around the player, the player's friends.</summary>
public enum LeaderboardType { HALL_OF_FAME, GLOBAL, FRIEND }

public sealed record LeaderBoardResult(IReadOnlyList<BackendBoardEntry> Entries, DateTime? NextReset);
