/*
 * Tests drop_balls with small levels written as text and with the shipped ones. Load adds pieces
 * to a fixed vessel with two pins, registers a scene that holds this single level and goes to it.
 * Pins are then pulled by a swipe or by the automatic player, and the tests look at balls, bombs,
 * pot and the recorded result.
 */
using DropBalls;

namespace Tavo.Tests.DropBallsGame;

public sealed class DropBallsTests() : BoardGameTest("drop_balls")
{
    /// <summary>
    /// Larger y lies lower: pieces at 300 rest on the first pin, pieces at 600 on the second. The
    /// closing line break matters because Load appends the pieces directly.
    /// </summary>
    const string Tower = "level\nvessel 210,176 210,740 282,846 282,896\npin 188,420 524,420\npin 188,752 524,752\n";

    static DB_LevelManager Levels => DB_LevelManager.instance!;

    [Theory]
    [InlineData(20, true)]
    [InlineData(30, false)]
    [InlineData(180, false)]
    public void OnlyASwipeAlongThePinPullsItAndEachPressIsJudgedOnce(float degrees, bool pulls)
    {
        Load("colour 3 360,300");
        var ring = SceneManager.Find<DropBallsPlayable>()!.Pull(Levels.puller.Pins[0]).From;
        // Turns a swipe of 70 to the left by the given angle. Twenty degrees still pass and thirty
        // do not.
        var way = Vector2.Transform(new(-70, 0), Matrix3x2.CreateRotation(float.DegreesToRadians(degrees)));

        // The route ends straight left of the ring in all cases. A press that began at a wrong
        // angle must not be saved by this end, since it has been judged already.
        Driver.Perform(Gesture.Route([ring, ring + way, ring - new Vector2(150, 0)], seconds: .3f));

        Assert.Equal(pulls, Levels.puller.Pins[0].isUnpinned);
    }

    /// <summary>
    /// In order: grey balls reach the pot, a bomb falls on the coloured balls, a bomb falls into
    /// the pot, and a ball starts outside the vessel. The last needs no pin, hence null.
    /// </summary>
    [Theory]
    [InlineData("grey 5 360,600", 1)]
    [InlineData("colour 12 360,600\nbomb 360,360", 0)]
    [InlineData("colour 5 360,300\nbomb 360,690", 1)]
    [InlineData("colour 1 60,600\ncolour 5 360,300", null)]
    public void AGreyBallInThePotABlastABrokenPotAndAFallEachLoseOnce(string pieces, int? pin)
    {
        Load(pieces);
        if (pin is { } index)
            Driver.Perform(SceneManager.Find<DropBallsPlayable>()!.Pull(Levels.puller.Pins[index]));
        Driver.Wait(6);

        Assert.True(Driver.CanTap("Retry"));
        // Exactly one game_end row with -1 may exist, even when several balls are lost. The stored
        // level must not advance.
        Assert.Equal(-1, Assert.Single(Counted("drop_balls"), row => row.counter == "game_end").count);
        Assert.Equal(0, Preferences.GetInt(DB_LevelManager.LevelKey));
    }

    /// <summary>A crowded level, in which the exit question opens as soon as it can.</summary>
    [Fact]
    public void NoBallIsThrownOutWhenTimeStandsStillWhileTheyArePouredIn()
    {
        Driver.GoTo(level: 9);
        Driver.Key(Key.Escape);
        // The second Escape closes the question again after a pause, and the balls then get time
        // to settle. A ball pushed out meanwhile would have ended the match.
        Driver.Wait(2);
        Driver.Key(Key.Escape);
        Driver.Wait(4);

        Assert.False(DB_GameManager.instance!.isMatchCompleted);
    }

    [Fact]
    public void AHeapFallsAsleepAndWakesWhenItsPinGoes()
    {
        // The pull line numbers the pins from 1, while Pins counts from 0.
        Load("colour 12 360,300\ngrey 12 360,600\npull 1 2");
        Driver.Wait(8);
        Assert.All(SceneManager.FindAll<DB_Ball>(), ball => Assert.True(ball.rigidBody.IsAsleep));

        new ImpatientPlayer(Driver).FinishRound();
        Driver.Wait(1.5f);
        Assert.True(Driver.Shows(DB_UIManager.instance!.NewMsg.Text));
    }

    [Fact]
    public void ABlastWarmsUpABombThatNothingTouchesAndABigBallColoursAGreyOne()
    {
        Load("bomb 300,370\nbomb 430,370\nbig 330,560\ngrey 1 360,720");
        var bombs = SceneManager.FindAll<DB_Bomb>();
        Driver.Wait(1);
        // The big ball is not found as a DB_Ball, so the single one is the grey ball, coloured by
        // now. The second bomb must still be whole, or the blast below would prove nothing.
        Assert.Equal((true, false), (Assert.Single(SceneManager.FindAll<DB_Ball>()).IsColored, bombs[1].isDestroyed));

        Driver.Do(bombs[0].Explode);
        Assert.True(bombs[1].isDestroyed);
    }

    [Fact]
    public void ThePotCountsUpAndSinks()
    {
        Load("colour 3 360,600\npull 2");
        var pot = Levels.PotObject;
        HashSet<string> shown = [];
        // Collects the text after every frame, because the steps between 0% and 100% are
        // short-lived.
        Driver.AfterFrame += () => shown.Add(pot._percentageText.Text);

        new ImpatientPlayer(Driver).FinishRound();
        Driver.Wait(1);

        // With three balls the shares are cut off, not rounded: two of three show 66%. A step may
        // be missed when balls land together, but no other text may appear.
        Assert.Subset(new HashSet<string> { "0%", "33%", "66%", "100%" }, shown);
        Assert.Equal(("100%", -2.22f), (pot._percentageText.Text, MathF.Round(pot.Position.Y, 2)));
    }

    [Theory]
    [InlineData(9)]
    [InlineData(16)]
    [InlineData(21)]
    [InlineData(30)]
    public void TheSolutionWinsAndLeadsToTheNextLevel(int level)
    {
        Driver.GoTo(level: level);
        new ImpatientPlayer(Driver).FinishRound();
        Driver.Wait(2);
        Driver.TapAndSettle("Tap to Continue");

        // After level 30 the count starts over: 30 % 30 + 1 = 1.
        Assert.True(Driver.Shows($"Level {level % 30 + 1}"));
    }

    [Fact]
    public void EveryLevelFitsThePools() => Assert.All(LevelText.Shipped, level =>
        Assert.True(level is { TotalBallCount: >= 10 and <= DB_BallManager.PoolSize, PinInfos.Count: >= 1 and <= 5 }));

    void Load(string pieces)
    {
        // The scene has to be registered before GoTo opens it by this name.
        SceneManager.Register("drop_balls_game_scene", () => new DropBallsScene { Levels = LevelText.Read(Tower + pieces) });
        Driver.GoTo(level: 1);
    }
}
