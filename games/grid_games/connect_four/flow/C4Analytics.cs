using TavoKit.Analytics;
using TavoUI;
using static TavoKit.Analytics.AnalyticsEventsExtras;

namespace Connect4;

/// <summary>Tells the shell of starts and results.</summary>
static class C4Analytics
{
    public const string gameNamePrefix = "connect4";

    public static void MatchStart() => SystemAnalyticsHandler.OnGameStarted(GameModes.GMODE_1P, -1);

    public static void MatchComplete(MatchOutcome outcome) => outcome.Report();

    /// <summary>Connect four counts nothing of its own.</summary>
    public static void MatchWin() { }

    /// <inheritdoc cref="MatchWin"/>
    public static void LOGIT(string key) { }
}
