/*
 * Carries a match of spades across its games: it puts saved games back on the table, decides when
 * the match is over and who has won, and shows the final scores. The arithmetic is left to
 * SpadesRules. The record holds two lists in step, a result and a set of tallies for each finished
 * game; IsSound checks that pairing, and RestoreFinishedGames zips the two.
 */
using VELTO_KIT;

namespace Spades;

/// <summary>The match: games follow one another until a team reaches five hundred.</summary>
public sealed class SpadesGameController : TrumpGameController
{
    SpadesUIManager Ui => (SpadesUIManager)uiManager;

    SpadesGameData Record => (SpadesGameData)mGameData;

    protected override void RestoreFinishedGames()
    {
        foreach (var (result, tallies) in Record.AllGameData.Zip(Record.AllTallies))
        {
            // Oldest first, since the board puts each added row on top and shows the totals of the
            // last one added.
            Ui.ShowScoredGame(result, tallies);

            // A bot that bids before its partner goes by the partner's last bid.
            foreach (var (seat, tally) in players.Cast<SpadesPlayer>().Zip(tallies))
                seat.Call = tally.Call;
        }
    }

    protected override bool IsMatchDecided() => SpadesRules.IsMatchOver(Record.AllGameData[^1]);

    protected override bool IsMatchWon() => SpadesRules.PersonWins(Record.AllGameData[^1]);

    protected override void FinalScoreCalculation()
    {
        Log.Info("Show final Score UI");
        var last = Record.AllGameData[^1];
        var (team1, team2) = ((float)SpadesRules.FinalScore(last, 0), (float)SpadesRules.FinalScore(last, 1));
        // Partners stand side by side here, whereas in seat order they are two apart.
        Ui.ShowFinalScoreBoard([team1, team1, team2, team2], IsMatchWon());
    }

    protected override void PromptPreviousGameDataLoaded(Action<bool> answer)
    {
        Ui.MarkTeams();
        base.PromptPreviousGameDataLoaded(answer);
    }

    protected override bool IsBid(int call, IGameData record) => call is >= SpadesRules.Nil and <= TrumpPlay.Tricks;

    protected override bool IsSound(IGameData record)
    {
        var saved = (SpadesGameData)record;
        // The flag belongs to the game in progress, so it may be set only while there is one and
        // seat 0's bid is nil.
        var mayBeBlind = record.HasGameInProgress && record.AllPlayerCallsInLastGame.GetValueOrDefault(0) == SpadesRules.Nil;
        return base.IsSound(record)
            && (mayBeBlind || !saved.BlindNilBid)
            && saved.AllTallies.Count == saved.AllGameData.Count
            && Enumerable.Range(0, saved.AllTallies.Count).All(game => AddsUp(saved, game));
    }

    /// <summary>Whether a saved result is the one that its bids and tricks give.</summary>
    bool AddsUp(SpadesGameData saved, int game)
    {
        var (tallies, result) = (saved.AllTallies[game], saved.AllGameData[game]);
        var isInRange = tallies.All(seat => IsBid(seat.Call, saved) && seat.winCount is >= 0 and <= TrumpPlay.Tricks);
        // This comes before the scoring, because Score picks seats by index and needs the full
        // table.
        if (tallies.Count != players.Count || !isInRange)
            return false;

        // For game 0 the index is -1, which gives null, and the totals then start from zero.
        var expected = SpadesRules.Score(saved.AllGameData.ElementAtOrDefault(game - 1), tallies);
        return expected.scoreOfAllPlayers.All(result.scoreOfAllPlayers.Contains)
            && expected.extraDataOfAllPlayers!.All(bags => result.extraDataOfAllPlayers?.Contains(bags) == true);
    }
}
