/*
 * Guides a match from its start or a saved record to the final board. Saved games are entered
 * again through each seat's AddGame, so totals are rebuilt rather than stored. IsSound and IsBid
 * hold the limits that a record must keep, and RestoreFinishedGames relies on them. A match for
 * watching takes its own way at most steps: it ignores saved games, asks nothing and returns to
 * the menu by itself.
 */
using TavoKit.Analytics;
using TavoKit.MatchID;
using VELTO_KIT;

namespace CallBreak;

/// <summary>The match: five games, and the highest total wins.</summary>
public sealed class CallBreakGameController : TrumpGameController
{
    public const int MAX_GAME_COUNT = CallBreakRules.Games;

    const string StatisticsName = "call_break";
    const float TvCloseSeconds = 1;

    string _matchId = "";

    CallBreakGame myGame => (CallBreakGame)m_Game;

    CallbreakUIManager Ui => (CallbreakUIManager)uiManager;

    IEnumerable<CallBreakPlayer> Seats => players.Cast<CallBreakPlayer>();

    protected override void OnStarted()
    {
        // Made once and kept, so that the start and the end of the match are reported under the
        // same id.
        _matchId = MatchIdGeneration.GenerateMatchIdWithGameName("-CALL_BREAK-");
        Pointer.MultiTouch = false;
        MatchStats.Start(StatisticsName, _matchId);
    }

    protected override void RestoreFinishedGames()
    {
        if (myGame.isTvMatch)
        {
            gameCount = 0;
            return;
        }

        foreach (var result in mGameData.AllGameData)
        {
            List<decimal> row = [];
            // Extras are kept as floats in the record but count whole tricks, hence the cast. The
            // list may be null in the record's type; IsScore turns such a record down.
            foreach (var (index, seat) in Seats.Index())
                row.Add(seat.AddGame(result.scoreOfAllPlayers[index], (int)result.extraDataOfAllPlayers![index]));
            Ui.ShowScoredGame(row);
        }
    }

    protected override bool IsMatchDecided() => mGameData.AllGameData.Count >= MAX_GAME_COUNT;

    protected override bool IsMatchWon() => CallBreakRules.PersonWins([.. Seats.Select(seat => seat.total)]);

    /// <summary>
    /// A match for watching skips the base report, but its end is still sent to MatchStats to close
    /// what OnStarted began.
    /// </summary>
    protected override void ReportMatch(bool isWon)
    {
        if (!myGame.isTvMatch)
            base.ReportMatch(isWon);
        MatchStats.End(StatisticsName, _matchId, isWon ? 1 : -1);
    }

    protected override void FinalScoreCalculation()
    {
        if (myGame.isTvMatch)
            After(TvCloseSeconds, Ui.GoBackToMainMenu);
        else
            Ui.ShowFinalScores(Ui.Totals, IsMatchWon());
    }

    protected override void PromptPreviousGameDataLoaded(Action<bool> answer)
    {
        if (myGame.isTvMatch)
            answer(true);
        else
            base.PromptPreviousGameDataLoaded(answer);
    }

    protected override bool IsBid(int call, IGameData record) => call is >= CallBreakRules.LowestBid and <= CallBreakRules.HighestBid;

    /// <summary>
    /// A game in progress counts towards the five: four finished and one begun will pass, five
    /// finished and one begun will not.
    /// </summary>
    protected override bool IsSound(IGameData record) =>
        base.IsSound(record)
        && record.AllGameData.Count + (record.HasGameInProgress ? 1 : 0) <= MAX_GAME_COUNT
        && record.AllGameData.All(result => players.All(seat => IsScore(result, seat.indexInPlayerPool)));

    /// <summary>
    /// A score runs from -8, a missed bid of 8, to 13, a bid of 8 that was made. As the lowest bid
    /// is 1, even a seat that takes each trick has one fewer extra than Tricks. A missing list
    /// gives null, which fails the pattern.
    /// </summary>
    static bool IsScore(GameData result, int seat) =>
        result.scoreOfAllPlayers[seat] is >= -CallBreakRules.HighestBid and <= CallBreakRules.HighestBidScore
        && result.extraDataOfAllPlayers?[seat] is >= 0 and < TrumpPlay.Tricks;
}
