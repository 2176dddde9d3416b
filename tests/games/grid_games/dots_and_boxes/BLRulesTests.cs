/*
 * Exercises the dots and boxes grid together with the computer's choice of lines, without a scene.
 * Lay builds both afresh, links them through AssignToBoxGroup so that the computer groups boxes by
 * their booked sides, and draws the starting lines. The tests then ask for captures or for a line;
 * the computer only names them, and the caller books them on the grid. Each test calls Lay before
 * using computer and grid, which are null until then.
 */
using BoxLine;

namespace Tavo.Tests.DotsAndBoxes;

/// <summary>Lines are written as row, column and side of a box: "01R".</summary>
public sealed class BLRulesTests
{
    /// <summary>
    /// Indexed by the number of free sides, 0 to 4.
    /// </summary>
    static readonly BLPhase[] PhaseByFreeSides =
        [BLPhase.AllBooked, BLPhase.ThreeBooked, BLPhase.TwoBooked, BLPhase.OneBooked, BLPhase.NoBooked];

    readonly List<string> completed = [];
    BLAIManager computer = null!;
    BLGrid grid = null!;

    [Fact]
    public void ALineIsBookedInBothBoxesAndBothDotsAndOnlyOnce()
    {
        // Both entries name the same line, 00R from the left box and 01L from the right. The
        // second booking must change nothing, so each box is listed once under OneBooked.
        Lay(2, 2, "00R 01L");
        var (left, right) = (grid.Boxes[0, 0], grid.Boxes[0, 1]);
        var ends = new BLDot?[2];

        right.DotsOnDir(ends, Direction.Left);

        Assert.Equal([null, null], ends);
        Assert.Equal([right, left], computer.BoxesIn(BLPhase.OneBooked));
        Assert.Equal([false, false, true, false], right.GetDot(Corner.UpLeft).BookedDirection);
        Assert.Equal([true, false, false, false], right.GetDot(Corner.DownLeft).BookedDirection);
    }

    [Fact]
    public void DotsAreSharedAndLinked()
    {
        Lay(3, 2, "");
        var inner = grid.Boxes[1, 1].GetDot(Corner.UpLeft);

        Assert.Equal(12, grid.Dots.DistinctBy(dot => dot.Location).Count());
        Assert.Equal(["0 1", "1 2", "2 1", "1 0"], Directions.All.Select(way => $"{inner.GetDot(way)!.Location}"));
        Assert.Equal(["0 1", "1 1", "1 0", "0 0"], Enum.GetValues<Corner>().Select(corner => $"{inner.GetBox(corner)!.Location}"));
    }

    [Fact]
    public void OneLineCompletesTwoBoxesTheNeighbourFirst()
    {
        Lay(1, 2, "00U 00D 00L 01U 01D 01R");

        grid.Boxes[0, 0].BookADirection(Direction.Right, out bool isAllBooked);

        Assert.True(isAllBooked);
        Assert.Equal(["0 1", "0 0"], completed);
    }

    /// <summary>
    /// Only lines that complete a box are listed, following a chain from a box with one free side.
    /// In the last case the chain runs from 01 through 11 and 10 back into 00, so three lines
    /// finish four boxes.
    /// </summary>
    [Theory]
    [InlineData(1, 1, "00U 00D 00L", "00R")]
    [InlineData(1, 2, "00U 00D 00L 01U 01D 01R", "00R")]
    [InlineData(1, 4, "00U 00D 00L 01U 01D 02U 02D", "00R 01R 02R")]
    [InlineData(1, 3, "02U 02D 02R 00U 00D 00L 01U", "02L 00R")]
    [InlineData(2, 2, "00U 00L 01U 01R 10L 10D 11D 11R 00R", "01D 11L 10U")]
    public void ChainsAreTakenBoxByBox(int rows, int columns, string drawn, string taken)
    {
        Lay(rows, columns, drawn);

        computer.FindOwnableBoxes();

        Assert.Equal(taken, string.Join(' ', computer.Captures.Select(line => Name(line.Box, line.Side))));
    }

    /// <summary>
    /// Every free line here would give a box its third side. In the second case boxes 00 and 01
    /// form a chain of two while 02 stands alone, so 02 is opened. In the first case all chains
    /// have two boxes and the first one is taken.
    /// </summary>
    [Theory]
    [InlineData(3, 2, "00U 00D 01U 01D 10D 11D 20D 21D", "00L")]
    [InlineData(1, 3, "00U 00D 01U 01R 02U", "02R")]
    [InlineData(2, 2, "00U 00L 01U 01R 10L 10D 11D 11R", "00D")]
    public void WithoutASafeLineTheFirstShortestChainIsOpened(int rows, int columns, string drawn, string opened)
    {
        Lay(rows, columns, drawn);

        computer.FindLine();

        Assert.Equal(opened, Name(computer.TurnData.Box!, computer.TurnData.direction));
    }

    [Fact]
    public void TheComputerFillsEveryBoardWithLegalLinesAndGivesNothingAwayUnforced()
    {
        for (int seed = 0; seed < 300; seed++)
        {
            var chance = new Random(seed);
            Lay(5 + seed % 3, 4 + seed % 3, "", seed);
            while (grid.FreeLines.ToList() is [_, ..] free)
            {
                var (box, side) = chance.Pick(free);
                box.BookADirection(side, out _);
                TakeAll();
                DrawOrdinaryLine();
                Assert.All(grid.AllBoxes, one => Assert.Contains(one, computer.BoxesIn(PhaseByFreeSides[one.FreeSides.Count()])));
            }
            Assert.Equal(grid.Boxes.Length, completed.Count);
            Assert.Equal(grid.Boxes.Length, computer.BoxGroups.Sum(group => group.Boxes.Count));
        }
    }

    static string Name(BLBox box, Direction side) => $"{box.Location.Row}{box.Location.Column}{side.ToString()[0]}";

    void Lay(int rows, int columns, string lines, int seed = 1)
    {
        completed.Clear();
        computer = new BLAIManager(new Random(seed));
        grid = new BLGrid(rows, columns, computer.AssignToBoxGroup) { BoxCompleted = box => completed.Add($"{box.Location}") };
        // RemoveEmptyEntries makes an empty string mean no lines; otherwise it would yield one
        // empty entry and line[0] would throw.
        foreach (string line in lines.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            grid.Boxes[line[0] - '0', line[1] - '0'].BookADirection((Direction)"URDL".IndexOf(line[2]), out _);
    }

    void TakeAll()
    {
        // One search can leave a box behind: after 02L and 00R in the one-by-three case above, the
        // middle box has only its lower side free. Searching again until no box has three sides
        // picks it up.
        while (computer.BoxesIn(BLPhase.ThreeBooked).Count > 0)
        {
            computer.FindOwnableBoxes();
            foreach (var (box, side) in computer.Captures)
            {
                box.BookADirection(side, out bool isAllBooked);
                Assert.True(isAllBooked);
            }
        }
    }

    void DrawOrdinaryLine()
    {
        if (!grid.FreeLines.Any())
            return;

        bool hasSafeLine = grid.FreeLines.Any(line =>
            line.Box.FreeSides.Count() > 2 && line.Box.GetBoxOnDir(line.Side)?.FreeSides.Count() is null or > 2);
        computer.FindLine();
        var (box, side) = computer.TurnData;
        Assert.False(box!.isDirectionBooked(side));

        box.BookADirection(side, out _);
        // TakeAll has left no box with three sides, so one found now was opened by this line. That
        // must happen exactly when there was no safe line, which is why hasSafeLine is worked out
        // before booking.
        Assert.Equal(hasSafeLine, computer.BoxesIn(BLPhase.ThreeBooked).Count == 0);
    }
}
