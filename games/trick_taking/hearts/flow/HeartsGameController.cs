/*
 * Runs the hearts match on the totals that the seats keep. At the start it registers the seats,
 * adds the saved results to their totals and puts each on the board, then hands over to the base
 * controller. After a game, ProceedToNextGame counts it and lets the totals decide whether another
 * follows. IsSound checks that a saved record fits the table.
 */
using VELTO_KIT;

namespace Hearts;

/// <summary>The match: games follow one another until a total reaches a hundred.</summary>
public sealed class HeartsGameController : GameController
{
    public const int THRESHOLD_SCORE = HeartsRules.LosingTotal;

    /// <summary>No limit.</summary>
    public const int MAX_GAME_COUNT = 0;

    public required HeartsUIManager uiManager;

    /// <summary>The games finished, whose boards the person has closed.</summary>
    public int gameCount { get; private set; }

    HeartsGameData Record => (HeartsGameData)mGameData;

    List<HeartsPlayer> Seats => [.. players.Cast<HeartsPlayer>()];

    float[] Totals => [.. Seats.Select(seat => seat.total)];

    protected override void OnGameControllerInitialized()
    {
        uiManager.KeepFacesIn(mGameData);
        uiManager.RegisterPlayers(Seats);

        gameCount = mGameData.AllGameData.Count;
        Log.Info("Current game " + gameCount);
        foreach (var result in mGameData.AllGameData)
        {
            // Totals are rebuilt from the finished games, so each result must be added just once.
            foreach (var seat in Seats)
                seat.total += result.scoreOfAllPlayers[seat.indexInPlayerPool];
            uiManager.ShowScoredGame(result.scoreOfAllPlayers);
        }

        // Comes last, so that the base controller starts with the seats registered and their
        // totals complete.
        base.OnGameControllerInitialized();
    }

    /// <summary>
    /// Stores the running points by seat; HeartsGame reads them back when it resumes a deal with
    /// finished tricks.
    /// </summary>
    protected override void SetExtraData() =>
        Record.AllPlayerWinPointsInLastGame = Seats.ToDictionary(seat => seat.indexInPlayerPool, seat => seat.winPoints);

    protected override bool ProceedToNextGame()
    {
        gameCount++;
        if (!IsMatchDecided())
            return true;

        Log.Info("CALLBREAK_GAME_CONTROLLER : Does not have Next Game");
        return false;
    }

    protected override bool IsMatchDecided() => HeartsRules.IsMatchOver(Totals);

    /// <summary>
    /// Seat 0 is the person's.
    /// </summary>
    protected override bool IsMatchWon() => HeartsRules.MatchWinner(Totals) == 0;

    protected override void FinalScoreCalculation() => uiManager.ShowFinalScores(Totals, IsMatchWon());

    protected override void PromptPreviousGameDataLoaded(Action<bool> answer)
    {
        uiManager.KeepFacesIn(mGameData);
        uiManager.ResumeWindow(answer);
    }

    protected override bool IsSound(IGameData record)
    {
        var saved = (HeartsGameData)record;
        // The running points are checked only when a finished trick is saved, as only then are
        // they read back, and the cards only while a game is in progress.
        return base.IsSound(record)
            && record.AllGameData.All(result => ArePoints(result.scoreOfAllPlayers))
            && (record.PreviousRoundData.Count == 0 || ArePoints(saved.AllPlayerWinPointsInLastGame))
            && (!record.HasGameInProgress || FairDeal.IsWhole(record, cards, players.Count));
    }

    /// <summary>
    /// A seat missing from the record reads as -1 and so fails the range.
    /// </summary>
    bool ArePoints(Dictionary<int, int> bySeat) =>
        players.All(player => bySeat.GetValueOrDefault(player.indexInPlayerPool, -1) is >= 0 and <= HeartsRules.AllPoints);
}
