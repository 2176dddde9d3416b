using QV;
using TavoKit.Analytics;
using static TavoKit.Analytics.AnalyticsEventsExtras;

namespace Rummy;

public sealed class RummyAnalytics
{
    public string AnalyticsPrefix = "gin_rummy";

    /// <summary>After every deal. The statistics know a deal by its kingdom and phylum, under the same counter as a result.</summary>
    public void Lead_Start()
    {
        SystemAnalyticsHandler.OnGameStarted(GameModes.GMODE_1P, -1);
        Count(1, kingdom: "P2C", phylum: "lobby");
    }

    public void MatchWin() => ReportResult(1);

    public void MatchLose() => ReportResult(-1);

    // Moments at which nothing is reported.
    public void MatchStart() { }
    public void MatchComplete() { }
    public void Lead_End() { }
    public void KnockButtonPass(int point) { }
    public void RummyBackButtonPass() { }
    public void AdShow() { }

    static void ReportResult(int result)
    {
        SystemAnalyticsHandler.OnGameDecided(result, GameModes.GMODE_1P, -1);
        Count(result);
    }

    static void Count(int count, string kingdom = "", string phylum = "") =>
        StatsController.GetInstance()?.Count("game_end", count, kingdom, phylum, "rummy", "", QVSDK.GetDuid, dispatchImmediate: true);
}
