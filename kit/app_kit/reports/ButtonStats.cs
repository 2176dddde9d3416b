using QV;

namespace TavoKit.Analytics;

/// <summary>The statistics row of a press in the shell or the lobby. It is posted at once.</summary>
static class ButtonStats
{
    public static void Count(string button, string phylum = "", string classs = "") =>
        StatsController.GetInstance()?.Count(AnalyticsEventsCounter.BTN_PRESS, 1, button, phylum, classs, "", "", true);
}
