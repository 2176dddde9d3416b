using QV;

namespace TavoKit.Analytics;

/// <summary>The two statistics rows of a match, under the game's name there. They are posted at once.</summary>
public static class MatchStats
{
    /// <param name="count">Some games with levels count the level.</param>
    public static void Start(string game, string? matchId, int count = 1, string mode = "") =>
        StatsController.GetInstance()?.Count("game_start", count, mode, "lobby", game, "", matchId, dispatchImmediate: true);

    public static void End(string game, string? matchId, int result) =>
        StatsController.GetInstance()?.Count("game_end", result, "", "", game, "", matchId, dispatchImmediate: true);
}
