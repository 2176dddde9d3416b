/*
 * Names the counters that GameAnalytics, SystemAnalyticsHandler and ButtonStats put in their
 * reports; MatchStats spells out its two names itself, so a change here does not reach it.
 */
namespace TavoKit.Analytics;

/// <summary>The counters of reports and statistics rows.</summary>
public static class AnalyticsEventsCounter
{
    public const string GAME_START = "game_start";
    public const string GAME_END = "game_end";
    public const string USER_LOAD = "user_load";
    public const string SESSION_TIME = "session_time";
    public const string ADS = "ads";
    public const string BTN_PRESS = "button";
    public const string FEATURED_GAME_INDEX = "fc_feature";
    public const string PLAYER_CHOICE = "player_info";
    public const string CARD_GAME_ROUND = "cards";
}
