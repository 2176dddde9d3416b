namespace ThreeBeads;

/// <summary>Row 0 is the top one.</summary>
public record struct TBPointAddress(int row, int col)
{
    public void SetAddress(int row, int col) => this = new(row, col);
}

/// <summary>The nine points and the eight lines through them. Beads move along the same lines on which they win.</summary>
public sealed class TBGrid
{
    public const int Side = 3;

    static readonly int[][] lines = [[0, 4, 8], [6, 4, 2], [0, 1, 2], [3, 4, 5], [6, 7, 8], [0, 3, 6], [1, 4, 7], [2, 5, 8]];

    /// <summary>One step in each <see cref="SwipeDirection"/>.</summary>
    static readonly TBPointAddress[] steps =
        [new(-1, 0), new(-1, 1), new(0, 1), new(1, 1), new(1, 0), new(1, -1), new(0, -1), new(-1, -1)];

    /// <summary>In reading order.</summary>
    public readonly Point[] AllPoints = [.. Enumerable.Range(0, Side * Side).Select(index => new Point(new(index / Side, index % Side)))];

    public TBGrid()
    {
        foreach (int[] line in lines)
        {
            Link(AllPoints[line[0]], AllPoints[line[1]]);
            Link(AllPoints[line[1]], AllPoints[line[2]]);
        }
    }

    public static int HomeRow(TBPlayerType side) => side == TBPlayerType.Player ? Side - 1 : 0;

    public Point[] HomeOf(TBPlayerType side) => Array.FindAll(AllPoints, point => point.PointAddress.row == HomeRow(side));

    /// <summary>The line that a side's beads fill, from end to end, unless it is their home row.</summary>
    public Point[]? WinningLine(TBPlayerType side) => lines
        .Select(line => Array.ConvertAll(line, index => AllPoints[index]))
        .FirstOrDefault(line => line.All(point => point.Holds(side)) && Point.RowCheck(side, line[0].PointAddress, line[1].PointAddress));

    static void Link(Point from, Point to)
    {
        var (start, end) = (from.PointAddress, to.PointAddress);
        var direction = (SwipeDirection)Array.IndexOf(steps, new(end.row - start.row, end.col - start.col));
        from.NearbyPoints[(int)direction] = to;
        to.NearbyPoints[(int)Point.GetOppositeDirectionOf(direction)] = from;
    }
}
