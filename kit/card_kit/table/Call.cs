namespace VELTO_KIT;

/// <summary>The bidding that comes between the deal and the first round.</summary>
public abstract class Call : Component
{
    /// <param name="gameCount">The games finished before this one.</param>
    public abstract void StartCallIteration(List<IPlayerCall> callablePlayers, int gameCount, Action callIterationComplete);
}
