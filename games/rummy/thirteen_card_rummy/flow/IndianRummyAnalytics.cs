/*
 * Reports a match's start and outcome, with the number of seats cast to a game mode. The outcome
 * is told from the person's side: seat 0 as winner sends 1, and another seat sends -1.
 */
using TavoKit.Analytics;
using static TavoKit.Analytics.AnalyticsEventsExtras;

namespace IndianRummy;

public static class IndianRummyAnalytics
{
    public const string AnalyticsPrefix = "indian_rummy";

    public static void MatchStartWithTotalPlayer(int totalPlayer) => SystemAnalyticsHandler.OnGameStarted(ModeOf(totalPlayer), -1);

    /// <param name="pos">The winner's seat.</param>
    public static void MatchCompleteWithPositionAndTotalPlayer(int pos, int totalPlayer) =>
        SystemAnalyticsHandler.OnGameDecided(pos == 0 ? 1 : -1, ModeOf(totalPlayer), -1);

    // Moments at which nothing is reported.
    public static void MatchStart() { }
    public static void MatchWin() { }
    public static void MatchLose() { }
    public static void MatchComplete() { }
    public static void Lead_Start() { }
    public static void RummyBackButtonPass() { }
    public static void AdShow() { }

    /// <summary>
    /// A count without a defined mode becomes NONE, so no undefined enum value is sent.
    /// </summary>
    static GameModes ModeOf(int seats) => Enum.IsDefined((GameModes)seats) ? (GameModes)seats : GameModes.NONE;
}
