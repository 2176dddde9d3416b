using QV;
using TavoKit.Analytics;
using static TavoKit.Analytics.AnalyticsEventsExtras;

namespace ClassicSolitaire;

public static class CSAnalytics
{
    public const string gameNamePrefix = "classic";

    const int NoLevel = -1;

    public static void GameStart(string matchId)
    {
        SystemAnalyticsHandler.OnGameStarted(GameModes.GMODE_1P, NoLevel);
        Count("game_start", 1, "lobby", matchId);
    }

    public static void GameWin(string matchId) => GameEnd(1, matchId);

    public static void GameLose(string matchId) => GameEnd(-1, matchId);

    static void GameEnd(int result, string matchId)
    {
        SystemAnalyticsHandler.OnGameComplete(result, GameModes.GMODE_1P, NoLevel);
        Count("game_end", result, "", matchId);
    }

    static void Count(string counter, int value, string phylum, string matchId)
    {
        StatsController.GetInstance()?.Count(counter, value, "", phylum, gameNamePrefix + "_solitaire", "", matchId, true);
        Log.Info($"{counter} {matchId}");
    }
}
