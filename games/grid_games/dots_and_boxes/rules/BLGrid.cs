/*
 * Builds a board of boxes that share their corner dots, and answers what lies where and which
 * lines are free. The constructor goes row by row from the upper left, so each new box finds its
 * upper and left neighbours in place and links itself to them in both directions. Later moves go
 * through BLBox.BookADirection, which reports back through the two callbacks held here.
 */
namespace BoxLine;

/// <summary>The board on paper: boxes and dots, linked to each other.</summary>
sealed class BLGrid
{
    /// <summary>
    /// The callback takes booked sides less one, so none is 0 - 1 = -1.
    /// </summary>
    const int NoSideBooked = -1;

    /// <summary>
    /// In order of creation, not by rows: the first box adds its upper right, lower right, lower
    /// left and upper left dots.
    /// </summary>
    readonly List<BLDot> dots = [];

    /// <param name="assignToBoxGroup">Hears of each new box and each booked side, with the box's booked sides less one.</param>
    public BLGrid(int rows, int columns, Action<int, BLBox> assignToBoxGroup)
    {
        // Set before the loop, because AddBox already calls it for each new box.
        AssignToBoxGroup = assignToBoxGroup;
        Boxes = new BLBox[rows, columns];
        for (int row = 0; row < rows; row++)
        {
            for (int column = 0; column < columns; column++)
                AddDots(AddBox(new BLLocation(row, column)));
        }
    }

    /// <summary>Without boxes.</summary>
    public static BLGrid Empty => new(0, 0, (_, _) => { });

    public Action<int, BLBox> AssignToBoxGroup { get; }

    /// <summary>
    /// Called once for each completed box, so a line that closes two boxes calls it twice.
    /// </summary>
    public Action<BLBox>? BoxCompleted { get; init; }

    public BLBox[,] Boxes { get; }

    public IReadOnlyList<BLDot> Dots => dots;

    /// <summary>Row by row from the top.</summary>
    public IEnumerable<BLBox> AllBoxes => Boxes.Cast<BLBox>();

    /// <summary>Each line that can still be drawn, once.</summary>
    public IEnumerable<(BLBox Box, Direction Side)> FreeLines =>
        from box in AllBoxes
        from side in box.FreeSides
        where side is Direction.Up or Direction.Left || box.GetBoxOnDir(side) == null
        select (box, side);

    /// <summary>
    /// Null outside the board, which lets AddBox ask for neighbours beyond the edge without a
    /// check.
    /// </summary>
    public BLBox? GetBox(BLLocation location)
    {
        var (row, column) = location;
        bool isOnBoard = row >= 0 && row < Boxes.GetLength(0) && column >= 0 && column < Boxes.GetLength(1);
        return isOnBoard ? Boxes[row, column] : null;
    }

    /// <summary>
    /// A line between two boxes is linked once from each; as both hold the same dots, the second
    /// time changes nothing.
    /// </summary>
    static void Link(BLDot from, Direction way, BLDot to)
    {
        from.SetDot(to, way);
        to.SetDot(from, way.Inverse());
    }

    BLBox AddBox(BLLocation location)
    {
        var box = Boxes[location.Row, location.Column] = new BLBox(location, this);
        AssignToBoxGroup(NoSideBooked, box);
        Meet(Direction.Left, GetBox(location.Left));
        Meet(Direction.Up, GetBox(location.Up));
        return box;

        void Meet(Direction side, BLBox? neighbour)
        {
            box.AssignNearbyBox(side, neighbour);
            neighbour?.AssignNearbyBox(side.Inverse(), box);
        }
    }

    /// <summary>Takes over the dots of the boxes above and to the left, and makes the others.</summary>
    void AddDots(BLBox box)
    {
        var above = box.GetBoxOnDir(Direction.Up);
        var left = box.GetBoxOnDir(Direction.Left);
        var upRight = Pin(Corner.UpRight, box.Location.Right, above?.GetDot(Corner.DownRight));
        // No earlier box touches this corner, so its dot is always new. On a board of two by two
        // the boxes add 4, 2, 2 and 1 dots, nine in all.
        var downRight = Pin(Corner.DownRight, box.Location.Right.Down, null);
        var downLeft = Pin(Corner.DownLeft, box.Location.Down, left?.GetDot(Corner.DownRight));
        var upLeft = Pin(Corner.UpLeft, box.Location, above?.GetDot(Corner.DownLeft) ?? left?.GetDot(Corner.UpRight));

        Link(upLeft, Direction.Right, upRight);
        Link(upRight, Direction.Down, downRight);
        Link(downRight, Direction.Left, downLeft);
        Link(downLeft, Direction.Up, upLeft);

        BLDot Pin(Corner corner, BLLocation location, BLDot? shared)
        {
            var dot = shared ?? new BLDot(location);
            if (shared == null)
                dots.Add(dot);

            // Seen from the dot, the box lies the other way: the dot at its UpRight (0) has the
            // box at DownLeft (2).
            var opposite = (Corner)(((int)corner + 2) % 4);
            box.SetDot(dot, corner);
            dot.SetBox(box, opposite);
            return dot;
        }
    }
}
