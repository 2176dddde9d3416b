/*
 * Passes a level's start and end to the analytics handler, both under GMODE_1P; the result is 1
 * for a completed level and -1 for a failed one.
 */
using TavoKit.Analytics;
using static TavoKit.Analytics.AnalyticsEventsExtras.GameModes;

namespace Where_is_the_floor;

static class floor_Analytics
{
    public static void MatchStart(int CurrentLevelIndex) => SystemAnalyticsHandler.OnGameStarted(GMODE_1P, CurrentLevelIndex);

    public static void MatchComplete(int CurrentLevelIndex) => SystemAnalyticsHandler.OnGameComplete(1, GMODE_1P, CurrentLevelIndex);

    public static void MatchFailed(int CurrentLevelIndex) => SystemAnalyticsHandler.OnGameComplete(-1, GMODE_1P, CurrentLevelIndex);
}
