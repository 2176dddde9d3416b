/*
 * Passes the game manager's round events on to the system's analytics handler and to the
 * statistics counters. Init subscribes to the start and the end of a round, and must run before
 * the first round opens or that round goes unreported. OnStarted makes the match id that the
 * counts of the following rounds share.
 */
using QV;
using TavoKit.Analytics;
using TavoKit.MatchID;
using static TavoKit.Analytics.AnalyticsEventsExtras;

namespace TicTacToe;

/// <summary>Reports every round to the shell and to the statistics.</summary>
sealed class TTTAnalytics : Component
{
    public const string gameNamePrefix = "tic";

    /// <summary>A result that is reported as a level stays off the leaderboard.</summary>
    const int RankedMatch = -1, FriendlyMatch = 0;

    public static string _matchId { get; private set; } = "";

    public static string NewMatchId() => MatchIdGeneration.GenerateMatchIdWithGameName("-TIC_TAC_TOE-");

    /// <summary>
    /// Without a controller the count is dropped silently; no caller has to check for one.
    /// </summary>
    public static void Count(string counter, string matchId, int count = 1, string kingdom = "", string phylum = "") =>
        StatsController.GetInstance()?.Count(counter, count, kingdom, phylum, "tic_tac_toe", "", matchId, true);

    public static void LOGIT(string key) => TTTConsole.Out($"TICTACTOE_ANALYTICS: {key}\n\n");

    /// <summary>As the first player sees it: 1 won, -1 lost, 0 drawn.</summary>
    public static int ResultOf(int winner) => winner switch
    {
        0 => 1,
        1 => -1,
        _ => 0,
    };

    public void Init(TTTGameManager gameManager)
    {
        gameManager.OnRoundStartObservers += RoundStart;
        gameManager.OnRoundEndObservers += RoundEnd;
    }

    protected override void OnStarted() => _matchId = NewMatchId();

    static void RoundStart(RoundOpening round) => MatchStart();

    static void RoundEnd(RoundResult round) => MatchComplete(round.Winner, round.Mode);

    static void MatchStart()
    {
        SystemAnalyticsHandler.OnGameStarted(GameModes.GMODE_1P, RankedMatch);
        Count("lead_start", _matchId, phylum: "lobby");
    }

    static void MatchComplete(int winner, GAMEPLAY_MODE mode)
    {
        // Only a round against the computer goes out with -1; a round between two people goes out
        // as level 0.
        int level = mode == GAMEPLAY_MODE.PVCOM_MODE ? RankedMatch : FriendlyMatch;
        SystemAnalyticsHandler.OnGameComplete(ResultOf(winner), GameModes.GMODE_1P, level);
        Count("lead_end", _matchId);
    }
}
