using QV;
using TavoKit.Analytics;
using static TavoKit.Analytics.AnalyticsEventsExtras.GameModes;

namespace ParkMaster;

sealed class ParkMasterGameAnalytics : Component
{
    public const string gameNamePrefix = "parkmaster";

    const string StatisticsName = "park_master";

    public static void MatchStart(int _levelNum)
    {
        StatsController.GetInstance()?.Count("game_start", _levelNum + 1, "", "lobby", StatisticsName, "", GameController.MatchId, true);
        Log.Info($"game_start {GameController.MatchId}");
        SystemAnalyticsHandler.OnGameStarted(GMODE_1P, _levelNum);
    }

    public static void MatchComplete(int _levelNum)
    {
        SystemAnalyticsHandler.OnGameComplete(1, GMODE_1P, _levelNum);
        StatsController.GetInstance()?.Count("game_end", 1, "", "", StatisticsName, "", GameController.MatchId, true);
        Log.Info($"game_end {GameController.MatchId}");
    }

    protected override void OnStarted() => GameAnalytics.SetPendingStreamFor(gameNamePrefix, "");
}
