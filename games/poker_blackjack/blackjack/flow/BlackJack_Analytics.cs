using TavoKit.Analytics;
using static TavoKit.Analytics.AnalyticsEventsExtras;

namespace TAVO_BlackJack;

/// <summary>Every deal is reported as a game's start, and every win or loss as its end.</summary>
public sealed class BlackJack_Analytics : Component
{
    public void MatchStart() => SystemAnalyticsHandler.OnGameStarted(GameModes.GMODE_1P, -1);

    public void MatchComplete(bool won) => SystemAnalyticsHandler.OnGameComplete(won ? 1 : -1, GameModes.GMODE_1P, -1);

    /// <summary>A win has no report of its own.</summary>
    public void MatchWin() { }
}
