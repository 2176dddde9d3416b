/*
 * Checks the drawing rules of routes and the choice of later levels without opening a scene.
 * Through lays flat points on a RouteLine at height 0, which the route tests then extend, correct
 * or smooth.
 */
namespace ParkMaster.Tests;

public sealed class ParkRulesTests
{
    /// <summary>
    /// The route ends at z = 2, heading forwards. 2.2 is far enough, x = 1 makes a right angle,
    /// 2.05 is nearer than .1, 1.8 folds back, and the last row lies .002 higher.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 2.2f, true)]
    [InlineData(1, 0, 2, true)]
    [InlineData(0, 0, 2.05f, false)]
    [InlineData(0, 0, 1.8f, false)]
    [InlineData(0, .002f, 3, false)]
    public void ARouteRefusesTurningBackAndOtherGround(float x, float y, float z, bool accepted) =>
        Assert.Equal(accepted, Through(new(0, 0), new(0, 2)).Accepts(new(x, y, z), minDistance: .1f, minAngle: 45));

    [Fact]
    public void ASharpCornerMovesBetweenItsNeighboursAndStraightStretchesSimplify()
    {
        // The corner at (0, 4) is only about 14 degrees wide, below the 45 asked for, so it moves
        // to the middle of (0, 0) and (1, 0).
        var route = Through(new(0, 0), new(0, 4), new(1, 0), new(3, 0), new(3, 2));
        Utility.DoPathCorrectionV2(route, 45, 1);
        Assert.Equal(new(.5f, 0), route.Points[1].OnGround());

        route.Simplify(.0005f);
        Assert.Equal([new(0, 0), new(3, 0), new Vector2(3, 2)], route.Points.Select(Maths3.OnGround));
    }

    [Fact]
    public void TheCurveOfAnUnevenRouteNeverRunsBackwards()
    {
        var curve = new Route3(Through(new(0, 0), new(0, 2), new(0, 2.02f), new(0, 2.04f), new(0, 4)).Points).Points;
        Assert.Equal(curve.OrderBy(point => point.Z), curve);
    }

    [Theory, InlineData(119, 119, 119), InlineData(120, 20, 99), InlineData(149, 20, 99), InlineData(150, 101, 119)]
    public void LaterLevelsAreDrawnFromTheMadeOnes(int level, int lowest, int highest)
    {
        // The seed keeps the draws repeatable, and 2000 of them from at most 80 numbers let both
        // ends turn up.
        var chance = new Random(1);
        var drawn = Enumerable.Range(0, 2000).Select(_ => LevelNumbers.AssetFor(level, LotText.Shipped.Count, chance)).ToList();
        Assert.Equal((lowest, highest), (drawn.Min(), drawn.Max()));
    }

    static RouteLine Through(params Vector2[] points)
    {
        var route = new RouteLine();
        foreach (var point in points)
            route.Add(point.AtHeight(0));
        return route;
    }
}
