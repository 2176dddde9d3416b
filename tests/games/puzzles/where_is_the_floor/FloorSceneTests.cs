/*
 * Rolls the ball through real levels by press, drag and release, and checks winning, losing, the
 * pillars, the sound and the flag. Open stores the level index, starts the game and waits until
 * the ball takes input. The tests reach the ball, the pillars and the result through static
 * instances, which are looked up anew at each use because the next level or a retry may replace
 * them.
 */
using Tavo.Kit;
using TavoKit.SceneManagementSystem;
using TavoKit.UI;

namespace Where_is_the_floor.Tests;

public sealed class FloorSceneTests : AppTest
{
    static floor_SphereMovement Ball => floor_SphereMovement.instance!;

    static floor_GridManager Pillars => floor_GridManager.instance!;

    static GameResult? Result => floor_UIManager.instance!.LevelEndScreen.Result;

    /// <summary>
    /// The stored index counts from 0, so winning level 1 stores 1, and winning the 25th starts
    /// again at 0.
    /// </summary>
    [Theory, InlineData(1, 1), InlineData(16, 16), InlineData(25, 0)]
    public void ALevelIsWonByItsWayAndATapAnywhereLeadsToTheNext(int level, int nextIndex)
    {
        Open(level - 1);
        int diamonds = Diamonds();
        new ImpatientPlayer(Driver).FinishRound();
        Assert.Equal((GameResult.Win, nextIndex), (Result, Preferences.GetInt("level")));
        Assert.True(Diamonds() < diamonds);

        Driver.Wait(1.5f);
        Assert.True(Vector2.Distance(Ball.Node3.Position.OnGround(), Pillars.FinishingFloor.Position.OnGround()) < .001f);
        Driver.Tap(new Vector2(-300, 300));
        Driver.Settle();
        Assert.True(Driver.Shows($"Level {nextIndex + 1}") && Result == null);

        // Inactive pillars are counted too, so a lower number means collected diamonds and not
        // hidden pillars.
        static int Diamonds() => SceneManager.ActiveScene!.Root.FindAll<floor_Piller>(includeInactive: true).Count(piller => piller.Diamond != null);
    }

    [Fact]
    public void OnlyATapGoesOnFromAWonLevelAndNoStrokeWheneverItBegan()
    {
        Open(0);
        Driver.Press(Vector2.Zero);
        // The ball is set above the finish while the press is still held, so its later release
        // belongs to a stroke begun before the win.
        Driver.Do(() => Ball.Node3.Position = Pillars.FinishingFloor.Position with { Y = Ball.Node3.Position.Y });
        Driver.Until(() => Driver.CanTap("Tap To Continue"), within: 3);
        Driver.Release(Vector2.Zero);
        Driver.Drag(new(0, -300), new(70, -300));
        Driver.Drag(floor_UIManager.instance!.LevelEndButton.DesignPosition, new(70, -450));
        // This stroke ends where it began, so the distance between its ends alone would make it
        // look like a tap.
        Driver.Perform(Gesture.Route([new(0, -300), new(0, 0), new(0, -300)], seconds: .5f));
        Driver.Settle();
        Assert.Equal(GameResult.Win, Result);

        // A slip of 20 still counts as a tap, unlike the strokes of 70 before.
        Driver.Drag(new(0, -300), new(20, -300));
        Driver.Settle();
        Assert.True(Driver.Shows("Level 2") && Result == null);
    }

    /// <summary>
    /// A drag along the screen's y rolls the ball along z. The tolerance of .4 leaves room for the
    /// physics of three frames.
    /// </summary>
    [Theory, InlineData(60, 0, 1.3f, 0), InlineData(-340, 0, -6, 0), InlineData(0, 340, 0, 6)]
    public void TheBallRollsTheWayOfTheDragAndFasterTheLongerItIs(float dragX, float dragY, float speedX, float speedZ)
    {
        Open(17);
        Driver.Press(Vector2.Zero);
        Driver.Move(new(dragX, dragY));
        Driver.Frames(3);
        Assert.True(Vector2.Distance(new(speedX, speedZ), Ball.body.Speed.OnGround()) < .4f, $"{Ball.body.Speed}");
    }

    [Fact]
    public void ABallThatFliesFarBeyondTheGridIsLostAndTheLevelIsPlayedAgain()
    {
        Open(17);
        Driver.Perform(Gesture.Drag(new(0, 300), new(0, -300)) with { Hold = 4 });
        // A loss leaves the stored index at 17, so Retry brings back Level 18.
        Assert.Equal((GameResult.Lose, 17), (Result, Preferences.GetInt("level")));

        Driver.TapAndSettle("Retry");
        Assert.True(Driver.Shows("Level 18") && Result == null);
    }

    [Fact]
    public void BordersHoldTheBallAndOnlyThePillarsNextToItCarry()
    {
        Open(0);
        Driver.Perform(Gesture.Drag(new(0, -300), new(0, 300)) with { Hold = 3 });

        Assert.Null(Result);
        var (row, column) = Pillars.SphereGridPosition;
        Assert.True(Pillars.PillerAt(row + 1, column) is { isBorder: true, hasLifted: true });
        // World x is the negative column and z the row. 1.5 takes in the ball's own cell and its
        // neighbours, also the diagonal ones at 1.41, but not a cell two steps away.
        Assert.All(SceneManager.FindAll<floor_Piller>().Where(piller => !piller.isFloor), piller => Assert.Equal(
            Vector2.Distance(piller.Position.OnGround(), new(-column, row)) < 1.5f, piller.boxCollider.Enabled));
    }

    [Theory, InlineData(-3), InlineData(25)]
    public void AStoredIndexOutsideTheLevelsCountsAsTheFirst(int stored)
    {
        Open(stored);
        Assert.True(Driver.Shows("Level 1"));
    }

    [Fact]
    public void TheBallRumblesWhileItRollsAndTheFlagHangsStillOnceThePlayerIsAway()
    {
        Open(0);
        var rumble = Ball.Node.Get<SoundSource>()!;
        Driver.Press(Vector2.Zero);
        Driver.Move(new(0, 200));
        Driver.Wait(.3f);
        Assert.True(rumble.Volume > .3f);

        Driver.Do(GameShell.ShowSettings);
        Driver.Wait(.5f);
        // Opening the settings has to silence the ball although the press was never released.
        Assert.False(rumble.IsPlaying);
        Driver.Do(SettingsPopup.Instance!.Hide);
        Driver.Wait(.5f);

        Driver.Release(new(0, 200));
        // After 13 seconds without input the flag must stand still, which two equal rotations .3
        // seconds apart show.
        Driver.Wait(13);
        var hanging = Pillars.FinishingFloor.Flag!.Rotation;
        Driver.Wait(.3f);
        Assert.Equal((false, hanging), (rumble.IsPlaying, Pillars.FinishingFloor.Flag.Rotation));
    }

    [Fact]
    public void APressOnAButtonDoesNotRollTheBall()
    {
        Open(0);
        Driver.Press(floor_UIManager.instance!.header.SettingsButton.DesignPosition);
        // The press began on the button, so moving to the open middle must not turn it into a drag
        // of the ball.
        Driver.Move(Vector2.Zero);
        Assert.False(Ball.isDragging);
    }

    void Open(int index)
    {
        Preferences.SetInt("level", index);
        Driver.OpenGame("where_is_the_floor");
        // Input is locked while the level comes in, so a press made earlier could be lost.
        Driver.Until(() => !Ball.isTouchLocked && !SceneLoader.Instance!.IsBusy);
    }
}
