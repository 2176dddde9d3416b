/*
 * Judges the match by the totals that the seats keep. A resumed match rebuilds them from the saved
 * results, and the end, the winner and the final board are all read from them.
 */
using VELTO_KIT;
using static ZoroVozazo.ZoroVozazoRules;

namespace ZoroVozazo;

/// <summary>The match: games follow one another until a total reaches thirteen.</summary>
public sealed class ZoroVozazoGameController : TrumpGameController
{
    public const int THRESHOLD_SCORE = WinningTotal;

    ZorovozazoUIManager Ui => (ZorovozazoUIManager)uiManager;

    float[] Totals => [.. players.Cast<ZoroVozazoPlayer>().Select(seat => seat.total)];

    protected override void RestoreFinishedGames()
    {
        foreach (var result in mGameData.AllGameData)
        {
            // The totals go up before the row is shown, because ShowScoredGame displays them as
            // they stand.
            foreach (var seat in players.Cast<ZoroVozazoPlayer>())
                seat.total += result.scoreOfAllPlayers[seat.indexInPlayerPool];
            Ui.ShowScoredGame(result.scoreOfAllPlayers);
        }
    }

    protected override bool IsMatchDecided() => IsMatchOver(Totals);

    protected override bool IsMatchWon() => PersonWins(Totals);

    protected override void FinalScoreCalculation()
    {
        Ui.ShowMsgBox(false);
        Ui.ShowFinalScores(Totals, IsMatchWon());
    }

    /// <summary>
    /// With no game finished only 0 is accepted; after that, 2 to 8.
    /// </summary>
    protected override bool IsBid(int call, IGameData record) =>
        HasBids(record.AllGameData.Count) ? call is >= LowestBid and <= HighestBid : call == NoBid;

    protected override bool IsSound(IGameData record) => base.IsSound(record) && record.AllGameData.All(AreScores);

    /// <summary>
    /// The lowest score is a missed bid of 8, the highest a made bid of 8 or thirteen tricks
    /// without a bid.
    /// </summary>
    bool AreScores(GameData result) =>
        players.All(seat => result.scoreOfAllPlayers[seat.indexInPlayerPool] is >= -HighestBid and <= WinningTotal);
}
