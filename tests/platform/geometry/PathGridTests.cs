/*
 * Checks path finding on small maps of open, walled and penalised cells, and a node that walks
 * along a path under a world's camera.
 */
namespace Tavo.Tests.Geometry;

public sealed class PathGridTests : SceneTest
{
    static readonly string[] Rows = [".#.#.", ".#.##", "....."];

    /// <summary>
    /// The rectangle starts at -.5 so that cell centres fall on whole numbers, which index Rows by
    /// y and then x.
    /// </summary>
    readonly PathGrid grid = new(new Rect(-.5f, -.5f, 5, 3), 1, point => Rows[(int)point.Y][(int)point.X] == '.');

    [Fact]
    public void AWayGoesRoundAWallWithoutCuttingItsCorner() => Assert.Equal(
        [new(.1f, 0), new(0, 1), new(0, 2), new(1, 2), new(2, 2), new(2, 1), new(2.2f, 0)],
        grid.FindPath(new(.1f, 0), new(2.2f, 0), endsAtPoint: true));

    [Fact]
    public void AGoalOutOfReachEndsAtTheNearestCell()
    {
        Assert.False(grid.Connects(new(0, 0), new(4, 0)));
        // Walls shut (4, 0) in. Both (2, 0) and (4, 2) are 2 away, so the distance is compared and
        // not the cell.
        Assert.Equal(2, Vector2.Distance(new(4, 0), grid.FindPath(new(0, 0), new(4, 0))[^1]));
        Assert.Equal(new Vector2(2, 1), grid.Nearest(new(1.2f, 1)));
    }

    [Fact]
    public void APenaltyIsWalkedRound()
    {
        var field = new PathGrid(new Rect(-.5f, -.5f, 3, 2), 1, _ => true);
        field.SetPenalty(new(1, 0), 5);

        // Two diagonals cost about 2.8, less than two straight steps and the penalty.
        Assert.Equal([new(0, 0), new(1, 1), new(2, 0)], field.FindPath(new(0, 0), new(2, 0)));
    }

    [Fact]
    public void AWalkerTurnsBeforeTheCornerAndKeepsItsWorldPositionUnderTheCamera()
    {
        var walker = new Node();
        var world = new World { Children = [walker], Centre = new(1, 0), HalfHeight = 2.5f };
        Driver.Show(new Node { Children = [world] });

        walker.FollowPath([new(2, 0), new(2, 2)], 4, facing: 0, lookAhead: .5f).SetEase(Ease.Linear);
        Driver.Wait(59 / 60f);
        // This frame completes one second of four, so the walker is 1 along a path of 4. Looking
        // ahead by half the path, to (2, 1), gives 45 degrees. A unit is 640 / 2.5 = 256 wide, so
        // the pointer is one unit from the centre each way.
        Driver.Move(new(256, 256));

        Assert.Equal(45, walker.Rotation, tolerance: .1f);
        Assert.Equal(1, walker.WorldPosition.X, tolerance: .001f);
        Assert.Equal(0, walker.DesignPosition.X, tolerance: .1f);
        Assert.Equal(new Vector2(2, 1), Pointer.WorldPosition);
    }
}
