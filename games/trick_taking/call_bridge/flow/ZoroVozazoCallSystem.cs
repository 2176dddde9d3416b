using VELTO_KIT;

namespace ZoroVozazo;

/// <summary>The bids, of which the first game has none.</summary>
public sealed class ZoroVozazoCallSystem : BiddingRound
{
    public override void StartCallIteration(List<IPlayerCall> callablePlayers, int gameCount, Action callIterationComplete)
    {
        if (ZoroVozazoRules.HasBids(gameCount))
            base.StartCallIteration(callablePlayers, gameCount, callIterationComplete);
        else
            callIterationComplete();
    }
}
