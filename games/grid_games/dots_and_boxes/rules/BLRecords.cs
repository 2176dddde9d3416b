namespace BoxLine;

/// <summary>How many sides of a box are drawn: their number less one, and the last member for none.</summary>
enum BLPhase { OneBooked, TwoBooked, ThreeBooked, AllBooked, NoBooked }

/// <summary><c>Enemy</c> is the computer or the second person.</summary>
enum BLPlayerType { Player, Enemy, None }

/// <summary>Counted from the upper left.</summary>
readonly record struct BLLocation(int m_row, int m_column)
{
    public int Row => m_row;
    public int Column => m_column;

    public BLLocation Up => this with { m_row = m_row - 1 };
    public BLLocation Down => this with { m_row = m_row + 1 };
    public BLLocation Left => this with { m_column = m_column - 1 };
    public BLLocation Right => this with { m_column = m_column + 1 };

    // The generated text would print the neighbours of the neighbours without end.
    public override string ToString() => $"{Row} {Column}";
}

/// <summary>One move: a side of a box.</summary>
record struct BLTurnData(BLBox? Box, Direction direction)
{
    public static BLTurnData None => new(null, Direction.None);

    public void Reset() => this = None;
}

/// <summary>The boxes of one phase, in the order in which they reached it.</summary>
readonly struct BLBoxGroup()
{
    public List<BLBox> Boxes { get; } = [];
}

/// <summary>A chain of boxes that the computer can take, or would have to give away.</summary>
readonly struct MatchingBoxGroup()
{
    public List<BLBox> MatchingBoxes { get; } = [];

    /// <summary>Of a chain to take: the side that completes each box. The last line may complete two.</summary>
    public List<Direction> Directions { get; } = [];

    /// <summary>Of a chain to give away: the free sides of its first box that lead out of it.</summary>
    public List<Direction> StartingDirection { get; } = [];
}
