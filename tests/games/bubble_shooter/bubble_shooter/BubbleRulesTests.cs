/*
 * Pins down what single shots do to small fields written as text, along with the boosters, stars,
 * aiming and scrolling around them. Most tests build a HeadlessGame from a row string, let a shot
 * land with Put or fly with Shoot, and then compare Text, Score and the counters in State. Text
 * writes the notation that the constructor reads, so the field before and after can be set side by
 * side.
 */
using BubbleShooter;
using static BubbleShooter.BubbleColor;

namespace Tavo.Tests.Bubbles;

public sealed class BubbleRulesTests
{
    // A red shot comes to rest in the second row's first cell, under the first two of the top row.
    [Theory]
    [InlineData("r r r g", ". . . g", 40)]
    [InlineData("r g g", "r g g / r", 0)]
    [InlineData("g r r y / . b b / . . b", "g . . y / . b b / . . b", 30)]
    [InlineData("g r r . y / . b b / . . b", "g . . . y", 120)]
    [InlineData("g gr r g", "g . . g", 30)]
    [InlineData("r- r= r g", "r r- . g", 40)]
    [InlineData("r r O r", ". . O r", 30)]
    [InlineData("r r D r", ". . D r", 30)]
    [InlineData("r r @ / . @", "r r @ / . @", 0)]
    [InlineData("g r% r r", "g r% r r / r", 0)]
    [InlineData("r r% r% g", ". . . g", 40)]
    [InlineData("r r~ g", ". r g", 30)]
    [InlineData("g g b~ y y", "g g~ b~ y y / r", 0)]
    [InlineData("r r* g y / . b y", ". . g* y / . b* y", 30)]
    [InlineData("g g b5 / . y2 y1", "g g b4 / r y1 D", 0)]
    [InlineData("r r3 g20", ". . g16", 30)]
    public void AShotMeetsEachKindByItsRule(string before, string after, int score)
    {
        var game = new HeadlessGame(before);
        game.Put(RED, 1, 0);
        Assert.Equal((after, score), (game.Text, game.Score));
    }

    /// <summary>
    /// The bomb lies in column 3 of the second row. The b in column 5, two steps off, is gone and
    /// the y in column 6 stays, while b= loses one layer and keeps its place. The stock starts at
    /// 0, so -1 means that one bomb was spent.
    /// </summary>
    [Fact]
    public void ABombReachesTwoStepsAndOnlyUncoversTheCovered()
    {
        var game = new HeadlessGame("g O D b= y% s~ p g / . . r . p* b y");
        game.Put(RED, 1, 3, ShootBubbleType.BOMB);

        Assert.Equal(("g O D b- y s p g / . . . . p . y", 140, -1), (game.Text, game.Score, game.State._bombCount));
    }

    [Theory]
    [InlineData("g g g g g r- g / g g g g O D g / g g g g g y% g", "g g g g g r g / g g g g . D g / g g g g g y g", 0)]
    [InlineData("g g g g g r g / . . . . . r / . . . . . . y y", "g g g g g . g", 20)]
    [InlineData("g g g g g r g / . . . . @ / . . . . . y", "g g g g g r g / . . . . @", 0)]
    public void AFireBallBurnsItsWayAndScoresWhatFalls(string before, string after, int score)
    {
        var game = new HeadlessGame(before);
        // A tally set beforehand must not reach the score: in the second case two y bubbles fall
        // and bring 20, and the burnt ones bring nothing.
        game.State.totalDestroyedBubblesForCurrentShoot = 9;
        game.Shoot(RED, new Vector2(-.02f, 3), ShootBubbleType.FIRE);
        Assert.Equal((after, score, -1), (game.Text, game.Score, game.State._fireBallCount));
    }

    [Fact]
    public void AFireBallEndsAtASideWall()
    {
        var game = new HeadlessGame("g g / g / g / g / y / y / y");
        var end = game.Shoot(RED, game.Field[3, 0].Position, ShootBubbleType.FIRE);

        Assert.Equal((FlightState.BurntOut, -1), (end, game.State._fireBallCount));
        Assert.DoesNotContain('y', game.Text);
    }

    [Fact]
    public void AShotInTheTopRowHoldsOnHoweverItGotThere()
    {
        var game = new HeadlessGame("r r");
        // Green is set in the top row as the neighbour of a bubble, with isTop false. Once the
        // reds pop it touches no other bubble and must still not fall.
        game.Field[0, 1].SetNearestBubble(GREEN, game.Field[0, 2].Position, isTop: false);
        game.Put(RED, 1, 0);
        Assert.Equal(". . g", game.Text);
    }

    [Fact]
    public void TheOnlyShotOfALevelIsPlaced()
    {
        var game = new HeadlessGame(HeadlessGame.Level("r", shots: 1));
        game.Shoot(GREEN, new Vector2(0, 3));
        Assert.Equal("r . . . . g", game.Text);
    }

    [Fact]
    public void EightPopsInARowEarnAFireBallThreeTimes()
    {
        var game = new HeadlessGame(HeadlessGame.Level(". . . . . g", shots: 99));
        for (int pops = 1; pops <= 33; pops++)
        {
            game.Field.SetActiveNewBubble(RED, game.Field[0, 0]);
            game.Field.SetActiveNewBubble(RED, game.Field[0, 1]);
            game.Put(RED, 1, 0);
            // The fifteenth pop gives (1, 7) and the sixteenth (2, 0). From the 24th on the stock
            // stays at 3 and the sequence at 0; 33 rounds go past the 32nd, where a fourth ball
            // would be due.
            Assert.Equal((Math.Min(3, pops / 8), pops < 24 ? pops % 8 : 0), (game.State._fireBallCount, game.State._popbubbleSequence));
        }
    }

    [Fact]
    public void EightFallenBubblesEarnABombThreeTimes()
    {
        var game = new HeadlessGame("g");
        int[] held = [.. new[] { 7, 8, 9, 20, 8 }.Select(fallen =>
        {
            game.Field.EndDrop(fallen);
            return game.State._bombCount;
        })];
        Assert.Equal([0, 1, 2, 3, 3], held);
    }

    [Theory]
    [InlineData(3, 30)]
    [InlineData(5, 100)]
    [InlineData(8, 240)]
    [InlineData(13, 520)]
    [InlineData(16, 800)]
    public void BigShotsMultiplyTheirPoints(int bubbles, int points)
    {
        var state = new Database { totalDestroyedBubblesForCurrentShoot = bubbles };
        var score = new BubbleShooterScoreManager(state);
        Assert.Equal(points, score.AddCurrentbubblePopAndDropScore());
    }

    [Theory]
    [InlineData(new[] { 899, 1, 1600, 399, 1 }, new[] { 0, 1, 2, 2, 3 })]
    [InlineData(new[] { 2500, 0, 0 }, new[] { 1, 2, 2 })]
    public void StarsComeAHundredEarlyAndOneAtATime(int[] points, int[] stars)
    {
        var game = new HeadlessGame("g");
        // The points add up to 899, 900, 2500, 2899 and 2900 against stars at 1000, 2000 and 3000.
        // In the second case 2500 is enough for two stars at once, yet the second comes with the
        // next call, even one that adds 0.
        Assert.Equal(stars, points.Select(added =>
        {
            game.Field.Score.AddRemainingBubbleScore(added);
            return game.State.currentLevelStarCount;
        }).ToArray());
    }

    [Fact]
    public void APathBouncesUpToItsLimitAndAShortLineStopsAfterTheFirst()
    {
        var path = new ShotPath(new HeadlessGame("g").Field) { BounceCount = 2 };
        List<Vector2> dots = [];
        path.AimAt(new Vector2(2, -2.7f));
        path.DrawPaths(dots, shortRay: true, most: 80);

        Assert.Equal([0, 1, -1, 1, -1], path.Dots.Select(point => MathF.Sign(point.X)));
        Assert.Equal(10 + 3, dots.Count);
        Assert.False(path.AimAt(new Vector2(2, ShotPath.LowestValue)));
    }

    [Fact]
    public void TheGridFollowsItsLowestRowButNeverSinksBelowItsRest()
    {
        var game = new HeadlessGame("g / g / g / " + string.Join(" / ", Enumerable.Repeat("r", 10)));
        float first = game.Field.HolderY;
        game.Put(BLUE, 13, 0);
        // Thirteen rows lie two row heights of .41 above the rest at -1.17, and the blue shot
        // opens a fourteenth. The red one then pops the red column and the blue falls. Three rows
        // are left, too few to reach down that far, and the grid stops at its rest.
        Assert.Equal(-1.17f + 2 * .41f, first, 1e-4f);
        Assert.Equal(first + .41f, game.Field.HolderY, 1e-4f);

        game.Put(RED, 12, 1);
        Assert.Equal(-1.17f, game.Field.HolderY, 1e-4f);
    }

    [Fact]
    public void TheEditorGivesBackTheLevelThatItLoaded()
    {
        var level = HeadlessGame.Level("r by O gs7 / . p= @", shots: 1);
        var editor = new Grid2 { gridCol = 3 };
        editor.LoadLevel(level);
        var saved = new LevelData();
        saved.SetData(editor.GenerateColors(), editor.GenerateTypes(), editor.GenerateCounter(), 1, 3000, [1000, 2000, 3000]);

        Assert.True(editor.AllBubbles[3, 0] is { mColor: DOUBLE_COLOR, mColor1: GREEN, mColor2: SKYBLUE, mCount: 7 });
        Assert.Equal(Records.ToJson(level), Records.ToJson(saved));
    }
}
