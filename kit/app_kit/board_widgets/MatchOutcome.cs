using TavoKit.Analytics;
using static TavoKit.Analytics.AnalyticsEventsExtras;

namespace TavoUI;

/// <summary>How a game for two has ended.</summary>
/// <param name="Winner">0 for the device's player, 1 for the computer or the second person, none for a draw.</param>
public readonly record struct MatchOutcome(int? Winner, bool AgainstComputer)
{
    /// <summary>A result that is reported as a level stays off the leaderboard.</summary>
    const int Ranked = -1, Unranked = 0;

    /// <summary>For the device's player: 1 won, -1 lost, 0 drawn.</summary>
    public int Points => Winner switch
    {
        0 => 1,
        1 => -1,
        _ => 0,
    };

    /// <summary>What is shown and heard. Between two people nobody loses: somebody at this screen has won.</summary>
    public BoardGameResult Result => Winner switch
    {
        null => BoardGameResult.Draw,
        1 when AgainstComputer => BoardGameResult.Lose,
        _ => BoardGameResult.Win,
    };

    public void Report(GameModes mode = GameModes.GMODE_1P)
    {
        ReportDecision(mode);
        SystemAnalyticsHandler.OnLeadComplete();
    }

    /// <summary>For a game whose end is long in coming: see <see cref="SystemAnalyticsHandler.OnGameDecided"/>.</summary>
    public void ReportDecision(GameModes mode = GameModes.GMODE_1P) =>
        SystemAnalyticsHandler.OnGameDecided(Points, mode, AgainstComputer ? Ranked : Unranked);
}
