/*
 * Reports the start and the end of a game to the analytics handler, the match statistics and the
 * log. Wins and losses both pass through GameEnd, as 1 and -1, and the caller gives the same match
 * id at the start and at the end.
 */
using TavoKit.Analytics;
using static TavoKit.Analytics.AnalyticsEventsExtras;

namespace ClassicSolitaire;

public static class CSAnalytics
{
    public const string gameNamePrefix = "classic";

    const string StatisticsName = gameNamePrefix + "_solitaire";
    const int NoLevel = -1;

    public static void GameStart(string matchId)
    {
        SystemAnalyticsHandler.OnGameStarted(GameModes.GMODE_1P, NoLevel);
        MatchStats.Start(StatisticsName, matchId);
        Log.Info($"game_start {matchId}");
    }

    public static void GameWin(string matchId) => GameEnd(1, matchId);

    public static void GameLose(string matchId) => GameEnd(-1, matchId);

    static void GameEnd(int result, string matchId)
    {
        SystemAnalyticsHandler.OnGameDecided(result, GameModes.GMODE_1P, NoLevel);
        MatchStats.End(StatisticsName, matchId, result);
        Log.Info($"game_end {matchId}");
    }
}
