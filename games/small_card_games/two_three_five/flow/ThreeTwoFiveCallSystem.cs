using VELTO_KIT;

namespace ThreeTwoFive;

/// <summary>The targets are given, so nobody bids.</summary>
public sealed class ThreeTwoFiveCallSystem : Call
{
    public override void StartCallIteration(List<IPlayerCall> callablePlayers, int gameCount, Action callIterationComplete) =>
        callIterationComplete();
}
