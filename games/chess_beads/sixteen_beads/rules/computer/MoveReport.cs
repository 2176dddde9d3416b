namespace SixteenBeads.tenzo_16AI;

/// <summary>All moves of a side by class. Those of unknown class count as blunders.</summary>
/// <param name="playAggressive">There are moves, and no good capture among them.</param>
public readonly record struct MoveReport(
    List<MovePoint> best, List<MovePoint> good, List<MovePoint> normal, List<MovePoint> blunder, bool playAggressive);
