using TavoKit.Analytics;
using static TavoKit.Analytics.AnalyticsEventsExtras;

namespace Connect4;

/// <summary>Tells the shell of starts and results.</summary>
static class C4Analytics
{
    public const string gameNamePrefix = "connect4";

    /// <summary>A result that is reported as a level stays off the leaderboard.</summary>
    const int RankedMatch = -1, FriendlyMatch = 0;

    public static void MatchStart() => SystemAnalyticsHandler.OnGameStarted(GameModes.GMODE_1P, RankedMatch);

    public static void MatchComplete(C4Status status, bool pvcom)
    {
        int result = status switch
        {
            C4Status.PlayerHasFour => 1,
            C4Status.OpponentHasFour => -1,
            _ => 0,
        };
        SystemAnalyticsHandler.OnGameComplete(result, GameModes.GMODE_1P, pvcom ? RankedMatch : FriendlyMatch);
    }

    /// <summary>Connect four counts nothing of its own.</summary>
    public static void MatchWin() { }

    /// <inheritdoc cref="MatchWin"/>
    public static void LOGIT(string key) { }
}
