namespace BoxLine;

/// <summary>One box: its links and which of its sides are drawn ("booked").</summary>
sealed partial class BLBox(BLLocation location, BLGrid grid)
{
    readonly BLBox?[] NearbyBoxes = new BLBox?[4];
    readonly BLDot[] Dots = new BLDot[4];
    readonly Direction[] engagedDirections = [Direction.None, Direction.None, Direction.None, Direction.None];

    public BLLocation Location => location;

    public BLPhase Phase { get; set; } = BLPhase.NoBooked;

    /// <summary>All four sides are drawn and somebody owns the box.</summary>
    public bool isBooked { get; private set; }

    public IEnumerable<Direction> FreeSides => Directions.All.Where(side => !isDirectionBooked(side));

    public static Direction GetInverseDirection(Direction direction) => direction.Inverse();

    public BLDot GetDot(Corner corner) => Dots[(int)corner];

    public void SetDot(BLDot dot, Corner corner) => Dots[(int)corner] = dot;

    public BLBox? GetBoxOnDir(Direction direction) => direction == Direction.None ? null : NearbyBoxes[(int)direction];

    public void AssignNearbyBox(Direction direction, BLBox? box) => NearbyBoxes[(int)direction] = box;

    public bool isDirectionBooked(Direction direction) => Array.IndexOf(engagedDirections, direction) >= 0;

    public void GetCopyOfDirections(Direction[] directions) => engagedDirections.CopyTo(directions, 0);

    /// <summary>Fills in the two ends of a free side; for a booked side both entries are empty.</summary>
    public void DotsOnDir(BLDot?[] dots, Direction direction)
    {
        dots[0] = dots[1] = null;
        if (direction != Direction.None && !isDirectionBooked(direction))
            (dots[0], dots[1], _) = EndsOf(direction);
    }

    /// <summary>Draws a side, also for the neighbour that shares it. Of two completed boxes the neighbour comes first.</summary>
    /// <param name="isAllBooked">Whether the line completed this box, the neighbour or both.</param>
    public void BookADirection(Direction direction, out bool isAllBooked)
    {
        isAllBooked = false;
        if (engagedDirections[(int)direction] == direction)
            return;

        engagedDirections[(int)direction] = direction;
        BookDotDirection(direction);
        int phase = engagedDirections.Count(side => side != Direction.None) - 1;

        GetBoxOnDir(direction)?.BookADirection(direction.Inverse(), out isAllBooked);
        grid.AssignToBoxGroup(phase, this);
        if (phase == (int)BLPhase.AllBooked)
        {
            OnAllDirectionBooked();
            isAllBooked = true;
        }
    }

    public void BookDotDirection(Direction direction)
    {
        var (from, to, way) = EndsOf(direction);
        from.BookADiretion(way);
        to.BookADiretion(way.Inverse());
    }

    public void OnAllDirectionBooked()
    {
        isBooked = true;
        grid.BoxCompleted?.Invoke(this);
    }

    (BLDot From, BLDot To, Direction Way) EndsOf(Direction side) => side switch
    {
        Direction.Up => (GetDot(Corner.UpRight), GetDot(Corner.UpLeft), Direction.Left),
        Direction.Right => (GetDot(Corner.UpRight), GetDot(Corner.DownRight), Direction.Down),
        Direction.Down => (GetDot(Corner.DownRight), GetDot(Corner.DownLeft), Direction.Left),
        Direction.Left => (GetDot(Corner.UpLeft), GetDot(Corner.DownLeft), Direction.Down),
        _ => throw new ArgumentOutOfRangeException(nameof(side)),
    };
}
