/*
 * Puts each case of a fixed table through the same measure and prints a line for it: pixels,
 * median and worst time, and the number of frames that allocated. Run keeps one screen throughout
 * but makes a new Driver for each case, so that a case neither inherits scenes nor hides errors.
 * Time lets the case open its scene, hooks the driver's frame events and has the case act until
 * enough frames have passed. ChangeScenes comes last and prints memory instead. Logged errors
 * decide the exit code; slow frames do not.
 */
using System.Diagnostics;
using TavoKit;
using Huntsman = Huntsman2D.Managers;

namespace Tavo.Stage;

/// <summary>Times whole frames, from input to the last pixel, and watches memory over many scene changes.</summary>
static class Bench
{
    const int WarmUpFrames = 150;
    const int TimedFrames = 300;
    const int SceneChanges = 200;

    /// <summary>
    /// Open runs before the timing starts, and a case without an Act is timed with nobody touching
    /// it. The last two show the same kind of crowd, so the gap between them is the price of moving
    /// its 412 nodes.
    /// </summary>
    static readonly Case[] Cases =
    [
        new("lobby of 37 games, scrolling", OpenFullLobby, ScrollLobby),
        new("hearts, being played", driver => driver.Open("hearts"), PlayOn),
        new("dense board", OpenDenseBoard, SweepBoard),
        new("huntsman, twelve guards", OpenFullYard),
        new("park master, four cars", driver => OpenLevel(driver, "park_master", 120), PlayOn),
        new("bead sort, 120 beads", OpenFullTray, PlayOn),
        new("drop balls, the last level", driver => OpenLevel(driver, "drop_balls", 30), PlayOn),
        new("find the floor, the longest way", driver => OpenLevel(driver, "where_is_the_floor", 25), PlayOn),
        new("a win screen", OpenWinScreen),
        new("gallery", driver => driver.Open("gallery")),
        new("2,000 particles", driver => driver.Show(BenchScenes.Particles(2000))),
        new("300 sprites, 52 cards, 60 texts", driver => driver.Show(BenchScenes.Crowd(moving: true))),
        new("the same, standing still", driver => driver.Show(BenchScenes.Crowd(moving: false))),
    ];

    public static int Run()
    {
        // Without a window this is null and problem says why; BenchScreen then draws to a picture,
        // so times from the two ways can't be compared.
        using var window = GameWindow.Open("Tavo", out string problem);
        using var screen = new BenchScreen(window);
        Console.WriteLine(window != null ? "Drawn through GL in a window." : $"Drawn on the CPU picture, without solids: {problem}");
        Console.WriteLine($"{"",-34}{"pixels",12}{"median ms",11}{"worst ms",10}{"frames allocating",19}");

        int errors = 0;
        foreach (var measured in Cases)
        {
            using var driver = new Driver(Scenes.All);
            Time(measured, driver, screen);
            errors += driver.Errors.Count;
        }
        using (var driver = new Driver(Scenes.All))
        {
            ChangeScenes(driver, screen);
            errors += driver.Errors.Count;
        }
        return errors == 0 ? 0 : 1;
    }

    /// <summary>
    /// The count starts at -150, so frames -150 to -1 are drawn but not recorded, and 0 to 299 fill
    /// the array. The handlers are added after Open, which keeps the frames spent on opening out of
    /// the count.
    /// </summary>
    static void Time(Case measured, Driver driver, BenchScreen screen)
    {
        measured.Open(driver);
        var milliseconds = new double[TimedFrames];
        int frame = -WarmUpFrames, allocating = 0;
        long allocated = 0, start = 0;

        // A gesture takes many frames, and each of them is timed.
        driver.BeforeFrame += () => (allocated, start) = (GC.GetAllocatedBytesForCurrentThread(), Stopwatch.GetTimestamp());
        // The frame number moves on here and not in the loop below, because one Act may run many
        // frames. The last gesture can therefore carry it past 299, which the upper bound catches.
        // Present comes after the clock is read, so its time is left out, and allocations are
        // those of this thread alone.
        driver.AfterFrame += () =>
        {
            screen.Draw();
            if (frame is >= 0 and < TimedFrames)
            {
                milliseconds[frame] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
                allocating += GC.GetAllocatedBytesForCurrentThread() > allocated ? 1 : 0;
            }
            frame++;
            screen.Present();
        };
        while (frame < TimedFrames)
        {
            measured.Act?.Invoke(driver, frame);
            driver.Frames();
        }

        Array.Sort(milliseconds);
        string pixels = $"{screen.Pixels.X}x{screen.Pixels.Y}";
        // In the sorted times the median is entry 150 of 0 to 299, the upper of the two middle
        // ones, and the worst is the last.
        var (median, worst) = (milliseconds[TimedFrames / 2], milliseconds[^1]);
        Console.WriteLine($"{measured.Name,-34}{pixels,12}{median,11:F1}{worst,10:F1}{allocating,19}");
    }

    static void OpenFullLobby(Driver driver)
    {
        SceneManager.Load(new PersistentScene(BenchScenes.FullCatalogue(37)), Scenes.Persistent);
        driver.WaitForLobby();
        // ScrollLobby turns the wheel without moving the pointer, so the pointer is put in place
        // here.
        driver.Move(Vector2.Zero);
    }

    /// <summary>Down the whole lobby with the wheel, and up again.</summary>
    static void ScrollLobby(Driver driver, int frame)
    {
        // Nothing turns during the warm-up. A notch falls on each multiple of six: by -1 up to
        // frame 149, by 1 from 150 on, which shares the timed frames equally between the two
        // directions.
        if (frame >= 0 && frame % 6 == 0)
            Input.TurnWheel(new(0, frame < TimedFrames / 2 ? -1 : 1));
    }

    static void OpenLevel(Driver driver, string game, int level)
    {
        // Open starts the app as well. GoTo gets no scene, so the scene that the game opens with
        // must hold an ILevelled, or it throws.
        driver.Open(game);
        driver.GoTo(level: level);
    }

    /// <summary>The longest level, with a guard in place of its power-up; all twelve close in on a player who can't fall.</summary>
    static void OpenFullYard(Driver driver)
    {
        OpenLevel(driver, "huntsman", 112);
        driver.Do(() =>
        {
            var powerUp = Huntsman2D.PowerManager.Instance!.powerUpTransform!;
            powerUp.Active = false;
            Huntsman.Level.levelCreationSystem.PlaceGuard(Huntsman2D.EnemyType.Red, powerUp.Position, heading: 0);
        });
        driver.TapAndSettle("Start");

        var (guards, player) = (Huntsman.Enemies.enemyEntities, Huntsman.Game.player!);
        player.playerHealthSystem.currentHealth = player.playerHealthSystem.playerHealthMax = 1000;
        // The mean of the guards' positions may lie off the terrain's graph, so the player is put
        // on the nearest place that belongs to it.
        var middle = guards.Aggregate(Vector2.Zero, (sum, guard) => sum + guard.Position) / guards.Count;
        player.Position = Huntsman.Level.Terrain.Graph.Nearest(middle);
    }

    static void OpenFullTray(Driver driver)
    {
        OpenLevel(driver, "bead_sort", 25);
        // The warm-up should not begin while the level's buttons still can't be tapped.
        driver.Until(() => driver.CanTap("Retry"));
    }

    /// <summary>The largest board of dots and boxes, a few of its 97 lines short of the end.</summary>
    static void OpenDenseBoard(Driver driver)
    {
        const int Lines = 92;
        driver.Open("dots_and_boxes");
        driver.Settle();
        driver.TapAndSettle("Two players");
        driver.TapAndSettle("Large");
        var game = SceneManager.Find<IPlayable>()!;
        new ImpatientPlayer(driver).PlayCalmly(() => game.Progress >= Lines);
    }

    /// <summary>Round and round over the board with the mouse.</summary>
    static void SweepBoard(Driver driver, int frame) =>
        Input.MovePointer(Screen.Size / 2 + 240 * new Vector2(MathF.Cos(frame / 20f), MathF.Sin(frame / 20f)));

    /// <summary>Up to three sensible moves a second, but none that would lead on to another level.</summary>
    static void PlayOn(Driver driver, int frame)
    {
        // Negative frames count too: starting at -150, the first chance to move is frame -140.
        // Once a round is finished the pattern no longer matches and the scene is left alone; an
        // empty list of moves also lets the frame pass untouched.
        if (frame % 20 == 0 && SceneManager.Find<IPlayable>() is { RoundsFinished: 0 } game && game.SensibleMoves().ToList() is [_, ..] moves)
            driver.Perform(Chance.Pick(moves));
    }

    static void OpenWinScreen(Driver driver)
    {
        driver.Open("connect_four");
        driver.Settle();
        driver.TapAndSettle("Two players");
        var player = new ImpatientPlayer(driver);
        // The player's own count is the stop signal, so play ends with the first finished round
        // and leaves its win screen up for timing.
        player.PlayCalmly(() => player.RoundsFinished > 0);
    }

    /// <summary>The first round fills the caches; the second must not add to them.</summary>
    static void ChangeScenes(Driver driver, BenchScreen screen)
    {
        // The first figure is taken after 50 changes and the second after 200 more, 250 in all.
        // Both are only printed, so growth between them has to be judged by the reader.
        long before = MegabytesAfter(SceneChanges / 4);
        long after = MegabytesAfter(SceneChanges);
        Console.WriteLine($"{SceneChanges} scene changes: {before} MB before, {after} MB after");

        long MegabytesAfter(int changes)
        {
            for (int change = 0; change < changes; change++)
            {
                driver.Show(BenchScenes.Crowd(moving: true));
                driver.Frames();
                screen.Draw();
                screen.Present();
                SceneManager.Unload(SceneManager.ActiveScene!);
            }
            // The working set also holds garbage and freed pages that the runtime keeps. An
            // aggressive, compacting collection gives back as much as it can first, so the figure
            // comes closer to what is still in use.
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
            GC.WaitForPendingFinalizers();
            // Shifting by 20 bits turns bytes into whole megabytes, rounded down.
            return Environment.WorkingSet >> 20;
        }
    }

    /// <param name="Act">What a person does before the frame with this number.</param>
    sealed record Case(string Name, Action<Driver> Open, Action<Driver, int>? Act = null);
}
