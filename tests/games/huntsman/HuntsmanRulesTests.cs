/*
 * Calls the hunting game's rules directly, without playing a scene: cell snapping, difficulty by
 * level number, guard sight, path finding and the version check. Sight and path tests first build
 * a Terrain, add obstacles to it, and then question a ViewCone or the terrain's Graph. Generated
 * levels come from LevelOf, which counts past the made levels, and fixed random seeds make a
 * failing layout repeatable.
 */
using Huntsman2D;

namespace Tavo.Tests.Huntsman;

public sealed class HuntsmanRulesTests : SceneTest
{
    /// <summary>
    /// The expected values fit rounding to the nearest half and then going a quarter towards zero,
    /// with 0 itself going to -.25. So .6 becomes .5 and then .25, although .75 is the nearer
    /// middle.
    /// </summary>
    [Theory]
    [InlineData(1, .75f)]
    [InlineData(1.5f, 1.25f)]
    [InlineData(1.3f, 1.25f)]
    [InlineData(.6f, .25f)]
    [InlineData(0, -.25f)]
    [InlineData(-1, -.75f)]
    [InlineData(-.5f, -.25f)]
    [InlineData(.25f, .25f)]
    [InlineData(-.75f, -.75f)]
    public void PointsSnapToTheMiddlesOfCells(float value, float snapped) =>
        Assert.Equal(new Vector2(snapped), MathHelpers.RoundTransform(new Vector2(value)));

    [Fact]
    public void TheSmallHelpersKeepTheirCorners()
    {
        // A single number 0 stays 0, unlike the vector above. Points 1 and 2 are both one unit
        // away, so the tie goes to the earlier index, and straight down reads as 270 rather than
        // -90.
        Assert.Equal(0, MathHelpers.RoundTransform(0f));
        Assert.Equal(new Vector2(1, 0), MathHelpers.RoundTransform(new Vector2(1, 0), fixEdges: false));
        Assert.Equal(1, MathHelpers.GetClosestEntity(default, [new(3, 0), new(0, 1), new(1, 0)]));
        Assert.Equal(270, MathHelpers.GetAngleFromVectorFloat(new(0, -1)));
    }

    /// <summary>
    /// Blocks are twenty levels long and start after the ten made ones: 45 - 10 = 35, which is all
    /// of block 0 and 15 of the 20 in block 1, hence the ratio .75.
    /// </summary>
    [Theory]
    [InlineData(11, 0, .05f, 2, 4)]
    [InlineData(20, 0, .5f, 3, 5)]
    [InlineData(30, 0, 1, 4, 6)]
    [InlineData(31, 1, .05f, 4, 6)]
    [InlineData(45, 1, .75f, 5, 8)]
    [InlineData(110, 4, 1, 12, 8)]
    public void TheLevelNumberPicksBlockGuardsAndWidth(int level, int block, float ratio, int guards, float width)
    {
        var scale = DifficultyBlocks.Make();
        scale.levelIndex = level;
        var data = scale.GetLevelData(premadeLevels: 10);

        Assert.Equal((block, ratio, guards, width), (scale.index, scale.indexRatio, data.enemyCount, data.levelWidth));
    }

    [Fact]
    public void PastTheLastBlockTheUpperTwoComeAgainByTheNumberAlone()
    {
        // Forty numbers cover two blocks. Comparing sets lets the levels come back in another
        // order, but no new kind may appear and none may be missing.
        var upper = Enumerable.Range(73, 40).Select(LevelOf).ToHashSet();

        Assert.Equal(upper, Enumerable.Range(113, 40).Select(LevelOf).ToHashSet());
        Assert.Equal(LevelOf(500), LevelOf(500));
    }

    [Theory]
    [InlineData(4.6f, 0, false)]
    [InlineData(4.4f, 0, true)]
    [InlineData(3, 21.9f, true)]
    [InlineData(3, -22.01f, false)]
    public void AGuardNoticesLessThanHisConeShows(float distance, float degrees, bool noticed)
    {
        // The cone keeps its default place and heading. The cases bracket the limits of noticing:
        // between 4.4 and 4.6 units straight ahead, and between 21.9 and 22.01 degrees to the
        // side.
        var cone = new ViewCone(new Terrain { Size = new(20, 20) });

        Assert.Equal(noticed, cone.NoticesPlayer(MathHelpers.GetVectorFromAngle(degrees) * distance));
    }

    [Fact]
    public void AnObstacleHidesThePlayerAndCutsTheCone()
    {
        var terrain = new Terrain { Size = new(20, 20) };
        var cone = new ViewCone(terrain);
        Assert.Equal(451, cone.Outline().Count);

        terrain.AddObstacle(new Box2(new(.5f)) { Position = new(2, 0) });

        Assert.False(cone.NoticesPlayer(new(3, 0)));
        Assert.InRange(cone.Outline().Count, 453, 455);
        // The box is .5 wide around X 2, so its near face lies at 1.75. The guard's own place is
        // not among the outline's points, or the minimum would be smaller.
        Assert.Equal(1.75f, cone.Outline().Min(point => point.X), tolerance: .001f);
    }

    [Fact]
    public void EveryGeneratedLevelHasAPlayerWhoReachesAllItsGuardsUnseen()
    {
        for (int level = 13; level < 120; level += 3)
        {
            var data = LevelOf(level);
            var layout = Layouts.Make(data, new Random(level));
            var terrain = new Terrain { Size = data.Size };
            foreach (var (template, place) in layout.Obstacles())
                terrain.AddObstacle(template.ShapeAt(place, template.Size));

            var player = Assert.Single(layout.PlacesOf(SpawnType.PLAYER));
            var guards = layout.PlacesOf(SpawnType.ENEMY);
            Assert.Equal(data.enemyCount, guards.Count);
            // A path counts as complete when its last point is the guard's own place.
            Assert.All(guards, guard => Assert.Equal(guard, terrain.Graph.FindPath(player, guard)[^1]));
            // Distance alone is tested here, so the result holds whichever way a guard looks and
            // whatever stands between.
            Assert.All(guards, guard => Assert.True(Vector2.Distance(guard, player) > PropsData.enemyPrefabs[^1].ViewRadius));
        }
    }

    [Fact]
    public void NoGuardOfAMadeLevelSeesThePlayerAtTheStart() => Assert.All(LevelText.Made, level =>
    {
        var terrain = new Terrain { Size = level.levelWidth };
        foreach (var obstacle in level.obstacleDataList)
            terrain.AddObstacle(PropsData.obstacle_SmallPrefabs[obstacle.typeIndex].ShapeAt(obstacle.position, obstacle.size));

        foreach (var guard in level.enemyData)
        {
            var kind = PropsData.enemyPrefabs[guard.typeIndex];
            var cone = new ViewCone(terrain) { position = guard.position, heading = guard.rotation, viewAngle = kind.ViewAngle };
            Assert.False(cone.NoticesPlayer(level.playerSpawnPosition), level.levelName);
            Assert.Equal(guard.position, terrain.Graph.FindPath(level.playerSpawnPosition, guard.position)[^1]);
        }
    });

    /// <summary>
    /// ToList runs the checks in this order, and the answers fit a comparison with the version
    /// before: 1.20 after 1.2 is the same number, so it is no new build.
    /// </summary>
    [Fact]
    public void OnlyAVersionThatReadsAsAnotherNumberIsANewBuild() => Assert.Equal(
        [true, false, true, false],
        new[] { "1.0.0", "1.1.0", "1.2", "1.20" }.Select(SaveLoad.CheckIfNewUpdateInstalled).ToList());

    static LevelData LevelOf(int level)
    {
        var scale = DifficultyBlocks.Make();
        scale.levelIndex = level;
        return scale.GetLevelData(LevelText.Made.Count);
    }
}
