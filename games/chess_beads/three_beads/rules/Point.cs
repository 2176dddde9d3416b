using static ThreeBeads.SwipeDirection;

namespace ThreeBeads;

/// <summary>One point of the board: its neighbours, its bead, and what a bead could do from here.</summary>
public sealed partial class Point
{
    static readonly SwipeDirection[] directions = Enum.GetValues<SwipeDirection>()[..(int)None];

    public readonly Point?[] NearbyPoints = new Point?[directions.Length];
    public readonly TBPointAddress PointAddress;
    public TBBead? AssignedBead;

    IEnumerable<SwipeDirection> OpenWays => directions.Where(IsOpen);

    public static SwipeDirection GetOppositeDirectionOf(SwipeDirection d) => (SwipeDirection)(((int)d + 4) % directions.Length);

    /// <summary>False when two points of a line show it to be that side's home row.</summary>
    public static bool RowCheck(TBPlayerType playerType, TBPointAddress pointAddress1, TBPointAddress pointAddress2) =>
        pointAddress1.row != TBGrid.HomeRow(playerType) || pointAddress2.row != pointAddress1.row;

    /// <summary>The computer likes down better than sideways, and that better than up.</summary>
    public static List<T> Downmost<T>(IEnumerable<T> choices, Func<T, SwipeDirection> directionOf) =>
    [
        .. choices.GroupBy(choice => directionOf(choice) switch
        {
            DownRightSwipe or DownSwipe or DownLeftSwipe => 0,
            RightSwipe or LeftSwipe => 1,
            _ => 2,
        }).MinBy(group => group.Key)?.AsEnumerable() ?? [],
    ];

    public Point? GetPointOnDir(SwipeDirection d) => NearbyPoints.ElementAtOrDefault((int)d);

    public bool Holds(TBPlayerType side) => AssignedBead?.PlayerType == side;

    public bool IsOpen(SwipeDirection d) => GetPointOnDir(d) is { AssignedBead: null };

    public bool ShouldHighLight() => OpenWays.Any();

    public List<Point> FindNearbyEmptyPoints() => [.. OpenWays.Select(d => GetPointOnDir(d)!)];

    /// <summary>Whether a bead that arrives here from <paramref name="root"/> completes a line; the list gets the other two.</summary>
    public bool CheckForMatch(Point? root, TBPlayerType playerType, List<TBBead>? beadsTobeMatched = null)
    {
        beadsTobeMatched?.Clear();
        var bothSides = directions.Select(d => (GetPointOnDir(d), GetPointOnDir(GetOppositeDirectionOf(d))));
        var oneSide = directions.Select(d => (GetPointOnDir(d), GetPointOnDir(d)?.GetPointOnDir(d)));
        foreach (var (one, other) in bothSides.Concat(oneSide))
        {
            if (one == null || other == null || one == root || other == root)
                continue;

            if (one.Holds(playerType) && other.Holds(playerType) && RowCheck(playerType, one.PointAddress, other.PointAddress))
            {
                beadsTobeMatched?.AddRange(one.AssignedBead!, other.AssignedBead!);
                return true;
            }
        }
        return false;
    }

    /// <summary>The first way in which the bead here would complete a line.</summary>
    public SwipeDirection Find3Match(TBPlayerType playerType) =>
        OpenWays.FirstOrDefault(d => GetPointOnDir(d)!.CheckForMatch(root: this, playerType), None);

    /// <summary>The move of the first enemy bead that can come here.</summary>
    public TBMatchData? BlockPlayerFromWinning() =>
        directions.FirstOrDefault(d => GetPointOnDir(d)?.Holds(TBPlayerType.Enemy) == true, None) is not None and var way
            ? new TBMatchData(GetPointOnDir(way)!.AssignedBead!, GetOppositeDirectionOf(way))
            : null;

    /// <summary>Whether a bead of the player other than those listed stands next to this point.</summary>
    public bool CheckPointRisk(List<TBBead> beadsTobeMatched) =>
        NearbyPoints.Any(point => point?.AssignedBead is { isPlayer: true } bead && !beadsTobeMatched.Contains(bead));

    public SwipeDirection RandomBestDirToMove(Random random) => Downmost(OpenWays, d => d) is [_, ..] best ? random.Pick(best) : None;

    /// <summary>The first open way.</summary>
    public SwipeDirection MakeRandomTurn() => OpenWays.FirstOrDefault(None);
}
