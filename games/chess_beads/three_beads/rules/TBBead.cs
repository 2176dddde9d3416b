namespace ThreeBeads;

/// <summary>One of a side's three beads.</summary>
public sealed partial class TBBead
{
    public readonly TBPlayerType PlayerType;

    /// <summary>Where it stands, or is on its way to.</summary>
    public Point AssignedPoint { get; private set; }

    public bool isPlayer => PlayerType == TBPlayerType.Player;

    public bool isEnemy => PlayerType == TBPlayerType.Enemy;

    public void StandOn(Point point)
    {
        AssignedPoint.AssignedBead = null;
        (AssignedPoint, point.AssignedBead) = (point, this);
    }
}
