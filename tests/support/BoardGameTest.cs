using QV;
using Tavo.Stage;
using TavoKit.Analytics;
using TavoUI;

namespace Tavo.Tests;

/// <summary>A board game in the real app, standing in its own menu, with what it reports written down.</summary>
public abstract class BoardGameTest : AppTest
{
    protected const string Computer = "Against the computer", TwoPlayers = "Two players";

    readonly string game;
    readonly List<StatsCounter> counted = [];

    protected BoardGameTest(string game)
    {
        this.game = game;
        Listen();
        Open();
    }

    protected static BoardGameGameOver EndPanel => BoardGameGameOver.Instance!;

    /// <summary>The results that reached the leaderboard.</summary>
    protected List<int> RankedResults { get; } = [];

    /// <summary>The statistics rows of one class that belong to a match.</summary>
    protected List<StatsCounter> Counted(string classs) => counted.FindAll(row => row.classs == classs && row.genus != "");

    protected void Open()
    {
        Driver.OpenGame(game);
        Driver.Settle();
    }

    protected void OpenInOneClickPlay()
    {
        Driver.Restart();
        AppSettings.Set("oneClickGamePlay", true);
        Driver.StartApp();
        Listen();
        Open();
    }

    /// <summary>Taps buttons one after the other, each when the screen has come to rest.</summary>
    protected void Choose(params string[] buttons)
    {
        foreach (string button in buttons)
            Driver.TapAndSettle(button);
    }

    void Listen()
    {
        SystemAnalyticsHandler.UpdateLeaderboard += (_, result) => RankedResults.Add(result);
        StatsController.GetInstance()!.Counted += counted.Add;
    }
}
