/*
 * Supplies the steps in which a call break deal differs from other trump games: sharing out the
 * hands, showing the deal, scoring and the scoreboard. Scores flow from CallBreakRules into each
 * seat's running total, and those totals decide who gets which hand in the next deal. Steps that
 * take a done callback must call it for the match to go on.
 */
using VELTO_KIT;

namespace CallBreak;

/// <summary>One deal. From the second on, the seat that is furthest behind gets the strongest hand.</summary>
public sealed class CallBreakGame : TrumpGame
{
    public const string MY_TAG_NAME = "callbreak_game";

    const float TvBoardSeconds = 3;

    /// <summary>A match for watching: open hands, no questions, and boards that close by themselves.</summary>
    public bool isTvMatch;

    /// <summary>In a match for watching, the bots take their time.</summary>
    public bool hasWaitTime;

    CallbreakUIManager Ui => (CallbreakUIManager)uiManager;

    IEnumerable<CallBreakPlayer> Seats => players.Cast<CallBreakPlayer>();

    public static void CheckAceTrumpHighCard(List<List<ICard>> hands) => FairDeal.Mend(hands, countsOnce: true);

    public override Dictionary<int, int> CalculateScore(List<RoundData> rounds)
    {
        Dictionary<int, int> scores = [];
        List<decimal> row = [];
        foreach (var seat in Seats)
        {
            // A bid of 4 with 6 tricks gives (4, 2) and adds 4.2 to the total; with 3 tricks it
            // gives (-4, 0) and takes off 4.
            var (score, extra) = CallBreakRules.Score(seat.Call, seat.winCount);
            scores[seat.indexInPlayerPool] = score;
            row.Add(seat.AddGame(score, extra));
            // Cleared only after scoring, and before ShowAllBidInUI below draws the bids again.
            seat.Call = 0;
        }

        Ui.ShowScoredGame(row);
        Ui.ShowAllBidInUI();
        return scores;
    }

    /// <summary>
    /// Reads the last entry that AddGame made, so CalculateScore must have run first; with no
    /// finished game the index throws.
    /// </summary>
    public override Dictionary<int, float> GetExtraScore() =>
        Seats.ToDictionary(seat => seat.indexInPlayerPool, seat => (float)seat.extraPoints[^1]);

    protected override List<List<ICard>> HandsForSeats(List<List<ICard>> hands)
    {
        // Changes the hands in place, so it has to come before their strengths are compared.
        CheckAceTrumpHighCard(hands);
        // All totals are still 0 here, and CatchUp settles ties by seat order, so it would give
        // seat 0 the strongest hand.
        if (currentGameIndex == 0)
            return hands;
        // With totals 3.2, 1, 5 and 1, seat 1 gets the strongest hand, then seat 3, seat 0 and
        // seat 2.
        return CallBreakRules.CatchUp(hands, [.. Seats.Select(seat => seat.total)], CallBreakUtility.GetCardPackStrength);
    }

    protected override void DistributeCardsInUI(Action done)
    {
        // A deal resumed from a saved game does not repeat the announcement.
        if (currentGameIndex == 0 && !resumeGameState)
            Ui.Announce("Spades are trump");

        ShowDeal(() =>
        {
            if (isTvMatch)
                players.ForEach(seat => seat.cardPool.FlipAllCards());
            done();
        });
    }

    protected override void ShowScoreboard(Action done)
    {
        if (!isTvMatch)
        {
            Ui.ShowPlayersScore(done);
            return;
        }

        Ui.ShowScoreOfPlayers();
        After(TvBoardSeconds, () =>
        {
            Ui.HidePlayerScore(del: false);
            done();
        });
    }
}
