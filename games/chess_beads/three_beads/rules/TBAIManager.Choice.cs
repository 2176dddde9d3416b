namespace ThreeBeads;

/// <summary>A move: which bead, and which way.</summary>
public readonly record struct TBMatchData(TBBead MatcingBead, SwipeDirection MovingDirection);

// The computer's choice: win, else block, else head down the board without opening a line, else anything.
public sealed partial class TBAIManager
{
    public TBBead[] AIBeads = [], PlayerBeads = [];

    /// <summary>None only when no bead can move, and then the player has a line already.</summary>
    public TBMatchData? Choose(Random random) =>
        Find3MatchOfEnemy() ?? Find3MatchOfPlayer() ?? TryToMake3Match(FindRiskyPoint(), random) ?? MakeRandomTurn();

    static IEnumerable<TBMatchData> Moves(IEnumerable<TBBead> beads, Func<Point, SwipeDirection> way) => beads
        .Select(bead => new TBMatchData(bead, way(bead.AssignedPoint)))
        .Where(move => move.MovingDirection != SwipeDirection.None);

    static TBMatchData? FirstMove(IEnumerable<TBBead> beads, Func<Point, SwipeDirection> way) =>
        Moves(beads, way).Cast<TBMatchData?>().FirstOrDefault();

    TBMatchData? Find3MatchOfEnemy() => FirstMove(AIBeads, point => point.Find3Match(TBPlayerType.Enemy));

    /// <summary>Only the first threat is looked at.</summary>
    TBMatchData? Find3MatchOfPlayer() => FirstMove(PlayerBeads, point => point.Find3Match(TBPlayerType.Player)) is var (bead, way)
        ? bead.AssignedPoint.GetPointOnDir(way)!.BlockPlayerFromWinning()
        : null;

    /// <summary>The beads on whose points the player would complete a line, if they left.</summary>
    TBBead[] FindRiskyPoint() => Array.FindAll(AIBeads, bead =>
    {
        List<TBBead> pair = [];
        return bead.AssignedPoint.CheckForMatch(root: null, TBPlayerType.Player, pair) && bead.AssignedPoint.CheckPointRisk(pair);
    });

    TBMatchData? TryToMake3Match(TBBead[] BeadsWithRisk, Random random)
    {
        var candidates = Moves(AIBeads.Except(BeadsWithRisk), point => point.RandomBestDirToMove(random));
        return Point.Downmost(candidates, move => move.MovingDirection) is [_, ..] best ? random.Pick(best) : null;
    }

    TBMatchData? MakeRandomTurn() => FirstMove(AIBeads, point => point.MakeRandomTurn());
}
