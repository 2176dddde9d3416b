/*
 * Tests park_master, where a route is drawn for each car and the cars then drive it. Show reads a
 * lot from text lines or takes a shipped one, replaces the opened scene with a scene made for that
 * lot, and waits briefly. Draw follows a car's own solution, Trace any chosen ground points, and
 * Finish waits until no car is driving. The tests then look at wins, crashes, coins and undo.
 */
namespace ParkMaster.Tests;

public sealed class ParkDrivingTests : AppTest
{
    /// <summary>
    /// Each car has its start before the comma and its goal after it. Left and Right swap sides on
    /// the way up, so their straight routes cross in the middle of the lot.
    /// </summary>
    const string Straight = "car 0 -5 0, 0 5 0", Left = "car -2.5 -5 0, 2.5 5 0", Right = "car 2.5 -5 0, -2.5 5 0";

    static GameController Game => GameController.instance!;

    /// <summary>
    /// Every seventh of the 120 levels, 18 in all, from 0 to 119.
    /// </summary>
    public static TheoryData<int> Sample => [.. Enumerable.Range(0, 120).Where(index => index % 7 == 0)];

    static CarPack Car(int index = 0) => Game.Cars.ElementAt(index);

    [Theory, MemberData(nameof(Sample))]
    public void ALevelIsWonByItsSolution(int index)
    {
        Show(LotText.Shipped[index]);
        var player = SceneManager.Find<ParkPlayable>()!;
        foreach (var _ in Game.Level.allCars)
            Driver.Perform(player.SensibleMoves().Single());
        // Single demands exactly one sensible move per car, and after the last car none may be
        // left.
        Assert.Empty(player.SensibleMoves());
        Finish();
        Assert.True(Game.IsWon, string.Join(", ", Game.Cars.Select(pack => $"{pack.car.Position} {pack.destructed}")));
        Assert.True(Game.Coin > 0);
    }

    [Theory, MemberData(nameof(Sample))]
    public void AHandThatTremblesAndPausesWinsToo(int index)
    {
        Show(LotText.Shipped[index]);
        var tremor = new Random(index);
        foreach (var car in Game.Level.allCars)
        {
            var way = car.Solution.Select(point => Game.view.Camera.ToDesign(point.AtHeight(0))).ToList();
            int middle = way.Count / 2;
            // Thirty copies of the middle point make the pointer linger there. As each gets its
            // own tremor of -1, 0 or 1, it trembles on the spot.
            way.InsertRange(middle, Enumerable.Repeat(way[middle], 30));
            Driver.Perform(Gesture.Route([.. way.Select(point => point + new Vector2(tremor.Next(-1, 2), tremor.Next(-1, 2)))], seconds: 1.7f));
        }
        Finish();
        Assert.True(Game.IsWon);
    }

    [Fact]
    public void AShortSlipIsForgottenAndARealTurnBackRefused()
    {
        Show("car 0 -5 0, 3 5 0");
        // The way first goes behind the start and returns, later slips back from .5 to 0 before it
        // turns right, and ends with a long return from 3 to -2.
        Trace(new(0, -5), new(0, -6.6f), new(0, -5), new(0, .5f), new(0, 0), new(3, 0), new(3, 3), new(3, -2));
        var route = Car().path.Points.Select(Maths3.OnGround).ToList();
        Assert.True(Vector2.Distance(new(3, 3), route[^1]) < .1f, $"{route[^1]}");
        // Neither the detour behind the start nor the tip of the slip may remain in the route. The
        // refused return leaves its end at (3, 3).
        Assert.DoesNotContain(route, point => point.Y < -5.1f || point is { X: < 1, Y: > .2f });
    }

    [Theory]
    [InlineData("box 0 0 0", true)]
    [InlineData("plate 0 -3 0 2.5, 0 3", true)]
    [InlineData("wall 0 0 3 0", false)]
    public void AnObstacleEndsTheDriveAndUndoTakesItsCoinsBack(string obstacle, bool crashes)
    {
        Show(Straight, "coins .25", obstacle);
        Draw();
        Finish();
        // A wall ends the drive too, but does not bring up the undo hint as the box and the plate
        // do. The coin before the obstacle has been collected in all three cases.
        Assert.Equal((true, false, crashes, 1), (Car().destructed, Game.IsWon, Game.screens.undoButton.Hint.Active, Game.Coin));

        Driver.Tap("Undo");
        Driver.Wait(.3f);
        Assert.Equal((false, false, 0), (Car().destructed, Game.screens.undoButton.Hint.Active, Game.Coin));
        // Undo puts the car back on its start, with a small tolerance for the floating-point
        // position.
        Assert.True(Vector3.Distance(new(0, .09f, -5), Car().car.Position) < .001f);
        Assert.DoesNotContain(SceneManager.FindAll<Blocker>(), blocker => blocker.isBlocked);
    }

    [Fact]
    public void APostUnderTheCarStaysDownAndTheOthersRise()
    {
        Show(Straight, "plate 0 -3.2 0 2.5, 0 -1.6, 2 -1.6");
        Draw();
        Finish();
        Assert.True(Game.IsWon);
        // The first post lies on the car's way just past the plate and stays down; the second
        // stands two units aside and rises.
        Assert.Equal([false, true], SceneManager.FindAll<Blocker>().Select(blocker => blocker.isBlocked));
    }

    [Fact]
    public void CarsThatMeetBothCrashAndDoSoAgainWhenAnotherRouteIsExtended()
    {
        Show(Left, Right, "dozer 0 5.8 180, 0 4");
        // The dozer's route is drawn first, so that the crossing cars are the last to start and
        // can meet.
        Draw(2);
        Draw(0);
        Draw(1);
        Finish();
        Assert.True(Car(0).destructed && Car(1).destructed);

        int points = Car(2).path.Count;
        // Continues from near the end of the dozer's route. The longer route sends the crashed
        // cars off again, whole, and they must collide once more.
        Trace(new(0, 3.6f), new(0, 3.2f));
        Assert.True(Car(2).path.Count > points && Car(0) is { IsDriving: true, destructed: false });
        Finish();
        Assert.True(Car(0).destructed && Car(1).destructed && !Game.IsWon);
    }

    [Fact]
    public void ARestingPointerDoesNotEndTheRouteAndAPressOnTheRoofMayDrawAnyWay()
    {
        Show("car 0 5 180, 0 -5 180");
        // The point lies above the ground, on the car's roof. On screen it falls on another ground
        // point than the car's start, and the drawing must begin all the same.
        Driver.Press(Game.view.Camera.ToDesign(new(0, 1.2f, 5.6f)));
        foreach (float z in (float[])[5, 3, 1, -1, -5])
        {
            Driver.Move(Game.view.Camera.ToDesign(new(0, 0, z)));
            Driver.Wait(.2f);
        }
        Driver.Release(Game.view.Camera.ToDesign(new(0, 0, -5)));
        Finish();
        // The five places visited give five route points; the pauses between them add none.
        Assert.Equal((5, true), (Car().path.Count, Game.IsWon));
    }

    [Fact]
    public void ACarThatIsCalledHomeDoesNotArriveAgainAndAWinCannotBeUndone()
    {
        Show("car -2 -5 0, -2 5 0", "coins .5", "car 2 -5 0, 2 5 0");
        Draw(0);
        Finish();
        Driver.Tap("Undo");
        // The arrival is taken back together with the car, otherwise the second car would complete
        // the count too early.
        Assert.Equal((0, false), (Game.m_CarReachedDestinationCounter, Car().destinationReached));

        Draw(1);
        Finish();
        // Called directly, so the refusal is tested in the handler itself and does not depend on
        // the button being within reach.
        Driver.Do(Game.screens.OnUndoClick);
        Assert.Equal((true, 1), (Game.IsWon, Game.Coin));
    }

    [Fact]
    public void AMouseThatHoversOverTheLotMakesNoGarbage()
    {
        Show(LotText.Shipped[119]);
        var (before, allocating) = (0L, 0);
        // Compares the bytes allocated by this thread before and after each frame, so garbage from
        // other threads does not disturb the count. Up to ten of the sixty frames may allocate.
        Driver.BeforeFrame += () => before = GC.GetAllocatedBytesForCurrentThread();
        Driver.AfterFrame += () => allocating += GC.GetAllocatedBytesForCurrentThread() > before ? 1 : 0;
        for (int frame = 0; frame < 60; frame++)
            Driver.Move(new(0, 6 * frame));
        Assert.InRange(allocating, 0, 10);
    }

    [Fact]
    public void ACapturedSceneHoldsWhatWasLoaded()
    {
        Show(Straight, "coins .5", "wall 3 0 2 0", "box -3 0 0", "plate 0 -3 0 2.5, 0 3, 1 3");
        var captured = new ParkMasterLevelData();
        // Reads the level back from the objects in the scene. The plate line names two posts after
        // its comma, so two blockers are expected.
        captured.SetData(
            null, Game.mainCamera!, Game.directinalLight!, Game.backgroundSprite!, Game.allBaseContainer, Game.allCarContainer,
            Game.allCoinContainer, Game.allWallContainer, Game.allBoxContainer, Game.allRoadBlockerContainer);

        Assert.Equal(Game.Level.allWalls, captured.allWalls);
        Assert.Equal((Game.Level.cameraData, 2), (captured.cameraData, captured.allBlockers.Single().blockers.Count));
    }

    void Show(params string[] lines) => Show(LotText.Read(lines));

    void Show(ParkMasterLevelData level)
    {
        Driver.OpenGame("park_master");
        Driver.Settle();
        // The scene that the game opened is removed first, so the searches by type find objects of
        // the new lot alone.
        SceneManager.Unload(SceneManager.ActiveScene!);
        Driver.Show(ParkMasterScene.Tree([level]));
        Driver.Wait(.4f);
    }

    void Draw(int car = 0) => Trace([.. Game.Level.allCars[car].Solution]);

    void Trace(params Vector2[] way) => Driver.Perform(SceneManager.Find<ParkPlayable>()!.Draw(way));

    /// <summary>
    /// The short wait after the last car stops gives the game time to settle the result.
    /// </summary>
    void Finish()
    {
        Driver.Until(() => !Game.Cars.Any(pack => pack.IsDriving));
        Driver.Wait(.1f);
    }
}
