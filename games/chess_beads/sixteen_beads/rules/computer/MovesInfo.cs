namespace SixteenBeads.tenzo_16AI;

/// <summary>The steps that have a motive beyond their class.</summary>
public readonly record struct MovesInfo()
{
    /// <summary>Onto a point where the opponent could land after a capture.</summary>
    public readonly List<MovePoint> gotoRiskyEmpty = [];

    /// <summary>Of a bead that could be captured.</summary>
    public readonly List<MovePoint> moveRiskyBeads = [];

    public readonly List<MovePoint> gotoMostValuable = [];
    public readonly List<MovePoint> gotoImportents = [];

    /// <summary>Of the beads in the middle of the front row.</summary>
    public readonly List<MovePoint> mustMovingOppning = [];

    public List<MovePoint>[] ByUrgency => [moveRiskyBeads, gotoRiskyEmpty, gotoMostValuable, gotoImportents, mustMovingOppning];
}
