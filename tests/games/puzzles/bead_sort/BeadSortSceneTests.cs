/*
 * Plays bead_sort in its real scene through the test driver and checks how beads are picked up,
 * carried, counted and returned. Open stores a level number, opens the game, replaces the level
 * data and loads again, then waits until the sucker's head is ready. PressOver sets the head above
 * a bead and presses. Beads with isPickable set are strays; the others lie in their holders and
 * are counted by the level manager. The last part opens the separate trial scene, which has its
 * own bead class.
 */
namespace BeadSort.Tests;

public sealed class BeadSortSceneTests : AppTest
{
    static GameManager Game => GameManager.instance;

    static LevelManager Levels => Game.levelManager;

    static MyGameManager Sucker => MyGameManager.Instance!;

    static List<Bead> Beads => [.. SceneManager.FindAll<Bead>()];

    /// <summary>
    /// The first bead that the sucker would take with its present colour. It is looked up anew at
    /// each use and throws when none is left.
    /// </summary>
    static Bead Stray => Beads.First(bead => bead.isPickable && !bead.IsHeld && bead.type == Sucker.SuckerBeadType);

    /// <summary>
    /// The stored number counts from zero and the shown one from one, and the shipped levels repeat
    /// after 25. Level 34 is stored as 33 and uses entry 33 % 25 = 8.
    /// </summary>
    [Theory, InlineData(1, 4), InlineData(2, 3), InlineData(5, 2), InlineData(4, 1), InlineData(34, 0)]
    public void ALevelIsWonThroughThePointerAndNextLeadsOn(int level, int shape)
    {
        Open(level - 1, shape);
        Assert.True(Driver.Shows($"Level {level}"));
        Assert.Equal(LevelText.Shipped[(level - 1) % 25].maxBeadCount, Beads.Count);

        new ImpatientPlayer(Driver).FinishRound();
        Assert.True(Driver.Shows("100%") && !Driver.CanTap("Retry"));

        // The last bead leaves and comes home again: the level is not won twice.
        Levels.OnBeadCountUpdate(-1);
        Levels.OnBeadCountUpdate(1);
        Assert.Equal(level, Preferences.GetInt("currentLevelKey"));

        Driver.Wait(3);
        Driver.Tap("Next");
        Driver.Until(() => Driver.Shows($"Level {level + 1}"));
    }

    [Fact]
    public void OnlyStraysOfThePickedColourAreTakenAndAWildDragLosesNone()
    {
        Open(2);
        // A bead at home is not taken even though its colour matches; the press just highlights
        // it.
        var home = Beads.First(bead => !bead.isPickable && bead.type == Sucker.SuckerBeadType);
        PressOver(home);
        Assert.Equal(Utility.GetHighlightedColorFromBeadType(home.type), home.Node3.Ramp);
        Driver.Release(default);

        PressOver(Stray);
        Driver.Wait(.5f);
        var held = Beads.FindAll(bead => bead.IsHeld);
        Assert.NotEmpty(held);
        Assert.All(held, bead => Assert.Equal(Sucker.SuckerBeadType, bead.type));
        // Sweeps from 0 to 240 in five frames and back in the next five, in steps of 60, to shake
        // the held beads hard.
        for (int frame = 0; frame < 60; frame++)
            Driver.Move(new(frame / 5 % 2 == 0 ? 60 * (frame % 5) : 240 - 60 * (frame % 5), 0));
        Assert.All(held, bead => Assert.True(bead.IsHeld));
        Assert.False(home.IsHeld);

        Driver.Release(default);
        Driver.Wait(1);
        Assert.DoesNotContain(Beads, bead => bead.IsHeld);
    }

    [Fact]
    public void BeadsHeldOrFlyingAtARetryComeBackAsNew()
    {
        Open(0);
        // A bead far off the board has to come back with the retry, as well as those in the air.
        Beads.First(bead => bead.type != Sucker.SuckerBeadType).Body.Teleport(new(7, 0, 0));
        PressOver(Stray);
        Driver.Wait(.1f);
        Assert.Contains(Beads, bead => bead.IsHeld);

        // The retry comes while the pointer is still down, so the release reaches a level that is
        // being rebuilt.
        Driver.Do(Game.uiManager!.OnRetryLevel);
        Driver.Release(default);
        Driver.Until(() => Sucker.head.Active);
        Assert.All(Beads, bead => Assert.True(bead is { IsHeld: false, Body: { GravityScale: > 0, Layer: Layers.Bubble } }));
        new ImpatientPlayer(Driver).FinishRound();
    }

    [Fact]
    public void ABeadThatSinksThroughItsHolderStopsCountingAndFliesBack()
    {
        Open(0);
        int counted = Levels.currentBeadCount;
        var bead = Beads.First(bead => !bead.isPickable);
        bead.Body.Teleport(bead.Body.Position with { Y = -2 });
        Driver.Wait(.45f);
        // The bead leaves the count as soon as it is lost. At this moment it is still high up on
        // its way back, which is why the wait is so exact.
        Assert.Equal(counted - 1, Levels.currentBeadCount);
        Assert.InRange(bead.Body.Position.Y, 6, 7);
    }

    [Fact]
    public void ABeadThatLandsWhereTheDividersCrossHopsIntoAHolder()
    {
        Open(13);
        var bead = Stray;
        bead.Body.Teleport(Boards.MiddleOf(Tray.Long).AtHeight(2));
        Driver.Wait(3);
        Assert.Contains(Levels.currentBeadHolders, holder => holder.Surrounds(bead.Body.Position));
    }

    [Fact]
    public void HoldersOfOneColourShareTheirButtonsAndTheCreatorReadsTheirLevelBack()
    {
        var level = LevelText.ReadAll("\nlevel 1 thirds\nblue rr\nred bb\nred rr")[0];
        Open(0, level: level);
        Driver.Tap(Vector2.Zero);
        Driver.Wait(.5f);
        Driver.Tap("red");
        // The buttons come in the order of the holders: blue, red, red. One tap on red must select
        // both red ones.
        Assert.Equal([false, true, true], SceneManager.FindAll<SelectionButton>().Select(button => button.isSelected));

        var saved = Levels.levelHolder.AddComponent(new LevelCreator { deviderHolder = Levels.levelHolder.Find("Deviders")! }).SaveLevel();
        Assert.Equal(level.allDeviders, saved.allDeviders);
        Assert.Equal(level.allHolderData.Select(Essence), saved.allHolderData.Select(Essence));

        // The parts of a holder that have to survive the way from text to scene and back. The
        // tuple is compared by value.
        static object Essence(BeadHolderData holder) => (holder.position, holder.beadType, holder.maxBeadCount, holder.allSpawnDivisions);
    }

    [Fact]
    public void WallsTakeTheirTintFromTheLevelLoadedBefore()
    {
        Open(50);
        // The same level number is loaded twice. Gold appears at the second load, so the tint
        // depends on what was loaded earlier and not on the number alone.
        Assert.NotEqual(Ramp.Gold, WallRamp());
        Driver.Do(Game.uiManager!.OnRetryLevel);
        Assert.Equal(Ramp.Gold, WallRamp());

        static Ramp? WallRamp() => ((Node3)Levels.levelHolder.Find("Wall")!).Ramp;
    }

    [Fact]
    public void TheLastStrayIsRingedAfterASearchAndNoLongerOnceItIsHome()
    {
        Open(0);
        var rings = SceneManager.Find<StrayRings>()!;
        Driver.Wait(4);
        Assert.Equal(0, rings.Shown);

        var last = Stray;
        // The filter runs as the loop advances, so a bead that has come home in the meantime is
        // skipped.
        foreach (var bead in Beads.Where(bead => bead.isPickable && bead != last))
            CarryHome(bead);
        Driver.Wait(4);
        Assert.Equal(1, rings.Shown);

        CarryHome(last);
        Assert.Equal((true, 0), (Levels.isLevelClear, rings.Shown));

        void CarryHome(Bead bead)
        {
            // Dropped from just above a holder of its own colour, the bead falls in and is counted
            // there, without the sucker.
            bead.Body.Teleport(Levels.currentBeadHolders.First(holder => holder.beadType == bead.type).Node3.Position with { Y = 2.5f });
            Driver.Wait(.3f);
        }
    }

    [Fact]
    public void TheHeadFollowsADragWithinItsBoundsButNoPressOnAButton()
    {
        Open(0);
        Driver.Perform(Gesture.Drag(new(-300, 300), new(300, -400)) with { Seconds = .5f, Hold = .1f });
        // The drag leads further than the head may go, so it stops at the corner of its range.
        Assert.Equal(new(4, -6.5f), Sucker.head.Position.OnGround());

        Driver.Wait(1);
        Driver.Press(SceneManager.Find("blue")!.DesignPosition);
        // The press on a button must not start the suction. The colour is chosen once the pointer
        // is released there.
        Assert.False(Sucker.SuckerActivated);
        Driver.Release(SceneManager.Find("blue")!.DesignPosition);
        Assert.Equal(BeadType.blue, Assert.Single(SceneManager.FindAll<SelectionButton>(), button => button.isSelected).beadType);
    }

    [Theory, InlineData(-7), InlineData(int.MaxValue)]
    public void ADamagedLevelNumberCountsAsTheFirst(int stored)
    {
        Open(stored);
        Assert.True(Driver.Shows("Level 1"));
    }

    [Fact]
    public void APoolKeepsItsLastBead()
    {
        Driver.OpenGame("bead_sort");
        // Puts the pool one bead short of its end: the first call still gets a bead, the second
        // gets null and logs a single error.
        Game.count = 38;
        Assert.NotNull(Game.GetBeadToUse(Game.coinBeads[..40]));
        Assert.Null(Game.GetBeadToUse(Game.coinBeads[..40]));
        Assert.Contains("Pool Overflow", Assert.Single(Driver.TakeErrors()));
    }

    [Fact]
    public void InTheTrialOnlyAPressOnTheHeadEndsTheSuction()
    {
        Driver.Do(() => SceneManager.LoadAlone("bead_sort_trial"));
        Driver.Wait(3);
        var stray = SceneManager.FindAll<MyBead>().First(bead => bead is { isPickable: true, type: BeadType.yellow });
        // The pointer presses away from the head, so this release must leave the suction running.
        PressOver(stray, from: new(-300, -400));
        Driver.Release(new(-300, -400));
        Driver.Wait(1);
        Assert.True(stray.IsHeld);

        Driver.Tap(Sucker.lvlManager.view.Camera.ToDesign(Sucker.SuckerCenterPoint.WorldPosition));
        Driver.Wait(1);
        Assert.DoesNotContain(SceneManager.FindAll<BeadBase>(), bead => bead.IsHeld);

        // Restart creates another manager, so the old one is kept for the comparison while Sucker
        // reads the current instance.
        var before = Sucker;
        Driver.Tap("Restart");
        Assert.NotSame(before, Sucker);
    }

    /// <summary>
    /// The number is stored before the game opens because loading reads it. Shape and level data
    /// belong to the opened scene's manager, so they can be set only afterwards and need a second
    /// LoadLevel to take effect.
    /// </summary>
    void Open(int number, int shape = 0, LevelData? level = null)
    {
        Preferences.SetInt("currentLevelKey", number);
        Driver.OpenGame("bead_sort");
        Levels.DrawShape = _ => shape;
        Levels.allLevelData = level == null ? LevelText.Shipped : [level];
        Driver.Do(Game.LoadLevel);
        Driver.Until(() => Sucker.head.Active && !Sucker.head.IsTweening());
    }

    void PressOver(BeadBase bead, Vector2 from = default)
    {
        // The head keeps its own height and moves just across the board. The frames before the
        // press let the scene take in the new place; the pointer itself may press anywhere.
        Sucker.head.Position = bead.Body.Position with { Y = Sucker.head.Position.Y };
        Driver.Frames(3);
        Driver.Press(from);
        Driver.Frames(3);
    }
}
