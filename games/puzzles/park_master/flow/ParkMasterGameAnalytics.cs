/*
 * Reports when a level is started and completed, to the match statistics, to the log and to the
 * system analytics. MatchStart and MatchComplete share GameController.MatchId, so the id must stay
 * the same between the two calls for the records to pair up.
 */
using TavoKit.Analytics;
using static TavoKit.Analytics.AnalyticsEventsExtras.GameModes;

namespace ParkMaster;

sealed class ParkMasterGameAnalytics : Component
{
    public const string gameNamePrefix = "parkmaster";

    const string StatisticsName = "park_master";

    public static void MatchStart(int _levelNum)
    {
        // Level 0 goes out as count 1; the system analytics below gets the number unshifted.
        MatchStats.Start(StatisticsName, GameController.MatchId, count: _levelNum + 1);
        Log.Info($"game_start {GameController.MatchId}");
        SystemAnalyticsHandler.OnGameStarted(GMODE_1P, _levelNum);
    }

    public static void MatchComplete(int _levelNum)
    {
        SystemAnalyticsHandler.OnGameComplete(1, GMODE_1P, _levelNum);
        MatchStats.End(StatisticsName, GameController.MatchId, 1);
        Log.Info($"game_end {GameController.MatchId}");
    }

    protected override void OnStarted() => GameAnalytics.SetPendingStreamFor(gameNamePrefix, "");
}
