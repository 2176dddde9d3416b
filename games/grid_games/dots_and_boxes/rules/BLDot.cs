namespace BoxLine;

/// <summary>A corner of up to four boxes. It stands at the upper left of the box that has its location.</summary>
sealed partial class BLDot(BLLocation location)
{
    readonly BLDot?[] NearbyDots = new BLDot?[4];
    readonly BLBox?[] NearbyBoxes = new BLBox?[4];

    /// <summary>Where a line leaves the dot. For its highlight only: the rules ask the boxes.</summary>
    public bool[] BookedDirection { get; } = new bool[4];

    public BLLocation Location => location;

    public static Direction GetInverseDirection(Direction direction) => direction.Inverse();

    /// <param name="corner">Where the box lies as seen from the dot.</param>
    public BLBox? GetBox(Corner corner) => NearbyBoxes[(int)corner];

    public void SetBox(BLBox box, Corner corner) => NearbyBoxes[(int)corner] = box;

    public BLDot? GetDot(Direction direction) => NearbyDots[(int)direction];

    public void SetDot(BLDot dot, Direction direction) => NearbyDots[(int)direction] = dot;

    public bool isDirectionBooked(Direction direction) => BookedDirection[(int)direction];

    /// <summary>No line can leave the dot this way: one does already, or the board ends.</summary>
    public bool IsClosed(Direction way) => GetDot(way) == null || isDirectionBooked(way);

    public void BookADiretion(Direction direction) => BookedDirection[(int)direction] = true;
}
