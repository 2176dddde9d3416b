namespace SixteenBeads.tenzo_16AI;

/// <summary>The class of a candidate move, from the most to the least wanted.</summary>
public enum MoveType { BEST, GOOD, NORMAL, BLUNDER, UNKNOWN }

/// <summary>A capture chain with what it risks.</summary>
/// <param name="path">The start, then every landing; empty when there is no capture.</param>
/// <param name="riskList">The captures of the bead at the chain's end, as pairs of attacker and landing.</param>
public readonly record struct BestPathInfo(List<int> path, List<int>? riskList = null)
{
    public int risk => (riskList?.Count ?? 0) / 2;
}

/// <summary>A move that the computer considers: a step, or the first jump of a capture.</summary>
public record struct MovePoint(int id, int from, int to, MoveType type, BeadAction action)
{
    public AfterMove afterMove;
    public PointInfo info;

    /// <summary>The best chain of this bead, which may well begin with another jump.</summary>
    public BestPathInfo pathInfo = new([]);
    public bool havePath;

    /// <summary>No more chains are searched for it.</summary>
    public bool done;

    /// <summary>A bait: it offers the bead so as to capture the taker.</summary>
    public bool selectForAggressive;

    public readonly bool IsStep => action == BeadAction.MOVE;

    public readonly bool IsCapture => action == BeadAction.CUT;

    /// <summary>The points of its chain; none while no chain is known.</summary>
    public readonly int ChainLength => havePath ? pathInfo.path.Count : 0;
}
