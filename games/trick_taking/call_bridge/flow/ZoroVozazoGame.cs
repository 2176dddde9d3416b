/*
 * Prepares, shows and scores one deal of call bridge. The hands go through FairDeal before the
 * seats get them, and a deal without bids shows its rule first. Scoring reads each seat's bid and
 * winCount, not the list of tricks.
 */
using VELTO_KIT;

namespace ZoroVozazo;

/// <summary>One deal of call bridge.</summary>
public sealed class ZoroVozazoGame : TrumpGame
{
    ZorovozazoUIManager Ui => (ZorovozazoUIManager)uiManager;

    public static void CheckAceTrumpHighCard(List<List<ICard>> hands) => FairDeal.Mend(hands);

    public override Dictionary<int, int> CalculateScore(List<RoundData> rounds)
    {
        Dictionary<int, int> scores = [];
        foreach (var seat in players.Cast<ZoroVozazoPlayer>())
        {
            var score = ZoroVozazoRules.Score(seat.Call, seat.winCount);
            Log.Info($"Player {seat.indexInPlayerPool} Scored {score}");
            scores[seat.indexInPlayerPool] = score;
            seat.total += score;
            // The bid is cleared only after Score has used it: a bid of 4 gives 4 with five
            // tricks, but -4 with six.
            seat.Call = ZoroVozazoRules.NoBid;
        }

        // Shows each seat's total, so the loop above must have added this game first.
        Ui.ShowScoredGame(scores);
        Ui.RevealAllBid();
        return scores;
    }

    protected override List<List<ICard>> HandsForSeats(List<List<ICard>> hands)
    {
        CheckAceTrumpHighCard(hands);
        return hands;
    }

    protected override void DistributeCardsInUI(Action done)
    {
        if (!ZoroVozazoRules.HasBids(currentGameIndex))
            Ui.PlaceMessage(isMiddleFree: gameData.Rounds.All(trick => trick.IsEmpty));
        ShowDeal(done);
    }
}
