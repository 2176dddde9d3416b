/*
 * Turns the game manager's events into reports. A round is reported as started when it opens, its
 * outcome goes out as soon as the last piece decides it, and its completion follows with the later
 * end event. The outcome therefore does not wait for the pause in which the result is shown.
 */
using QV;
using TavoKit.Analytics;
using TavoKit.MatchID;
using TavoUI;
using static TavoKit.Analytics.AnalyticsEventsExtras;

namespace TicTacToe;

/// <summary>Reports every round to the shell and to the statistics.</summary>
sealed class TTTAnalytics : Component
{
    public const string gameNamePrefix = "tic";

    public static string _matchId { get; private set; } = "";

    public static string NewMatchId() => MatchIdGeneration.GenerateMatchIdWithGameName("-TIC_TAC_TOE-");

    public static void Count(string counter, string matchId, int count = 1, string kingdom = "", string phylum = "") =>
        StatsController.GetInstance()?.Count(counter, count, kingdom, phylum, "tic_tac_toe", "", matchId, true);

    public static void LOGIT(string key) => TTTConsole.Out($"TICTACTOE_ANALYTICS: {key}\n\n");

    /// <summary>
    /// A draw arrives as -1 and leaves as null, so that it cannot be taken for a player's index; 0
    /// and 1 pass unchanged. The second value is true only against the computer.
    /// </summary>
    public static MatchOutcome OutcomeOf(int winner, GAMEPLAY_MODE mode) =>
        new(winner == RoundResult.Nobody ? null : winner, mode == GAMEPLAY_MODE.PVCOM_MODE);

    /// <summary>
    /// Belongs after the manager's ClearObservers, which would drop these handlers. A second call
    /// without clearing would report each round twice.
    /// </summary>
    public void Init(TTTGameManager gameManager)
    {
        gameManager.OnGameStartObservers += GameStart;
        gameManager.OnGameEndObservers += GameEnd;
        gameManager.OnRoundStartObservers += RoundStart;
        gameManager.OnRoundDecidedObservers += RoundEnd;
        gameManager.OnRoundEndObservers += static _ => SystemAnalyticsHandler.OnLeadComplete();
    }

    /// <summary>
    /// Made once per start, so the rounds of a series, and of a series played again in the same
    /// scene, are counted under one id.
    /// </summary>
    protected override void OnStarted() => _matchId = NewMatchId();

    // The reports go by rounds; the screens count the series.
    static void GameStart(int rows, int columns, GAMEPLAY_MODE mode) { }

    static void GameEnd() { }

    static void RoundStart(RoundOpening round) => MatchStart();

    static void RoundEnd(RoundResult round) => MatchComplete(round.Winner, round.Mode);

    static void MatchStart()
    {
        SystemAnalyticsHandler.OnGameStarted(GameModes.GMODE_1P, -1);
        Count("lead_start", _matchId, phylum: "lobby");
    }

    static void MatchComplete(int winner, GAMEPLAY_MODE mode)
    {
        OutcomeOf(winner, mode).ReportDecision();
        Count("lead_end", _matchId);
    }
}
