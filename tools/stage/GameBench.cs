using System.Diagnostics;
using System.Text.Json;
using TavoKit.GameManagementSystem;
using TavoKit.SceneManagementSystem;

namespace Tavo.Stage;

/// <summary>Times one game as a player meets it: how soon it opens, and its frames while a calm player plays.</summary>
sealed class GameBench
{
    /// <summary>Measured in the same run, so that figures from a busy or a slow machine can be compared.</summary>
    const string Yardstick = "hearts";

    const float YardstickSeconds = 8, LobbySeconds = 2;
    const int GlancesAtAGame = 12;
    static readonly TimeSpan TidyingTime = TimeSpan.FromSeconds(1);

    readonly Driver driver;
    readonly BenchScreen screen;
    readonly List<double> milliseconds = [];
    long frameStart;

    /// <summary>Pictures and sounds are made in the background, so up to the first touch frames keep to the wall clock.</summary>
    bool isPaced = true;

    GameBench(Driver driver, BenchScreen screen)
    {
        (this.driver, this.screen) = (driver, screen);
        driver.BeforeFrame += () => frameStart = Stopwatch.GetTimestamp();
        driver.AfterFrame += EndFrame;
    }

    public static int Run(string game, Options options)
    {
        CodeWarmUp.Start();
        using var window = GameWindow.Open("Tavo", out _);
        using var screen = new BenchScreen(window);
        using var driver = new Driver(Scenes.All, options.Seed);
        var bench = new GameBench(driver, screen);
        driver.StartApp();

        double openSeconds = bench.Open(game, LobbySeconds);
        driver.GoTo(options.Scene, options.Level);
        var frames = bench.Play(options.Number("for") ?? 20);
        bench.Open(Yardstick, lobbySeconds: 0);
        var yardstick = bench.Play(YardstickSeconds);

        Console.WriteLine(JsonSerializer.Serialize(new
        {
            game,
            drawnBy = window != null ? "GL" : "CPU",
            openSeconds = Math.Round(openSeconds, 2),
            medianMs = Math.Round(Percentile(frames, 50), 1),
            p99Ms = Math.Round(Percentile(frames, 99), 1),
            worstMs = Math.Round(frames[^1], 1),
            toHearts = Math.Round(Percentile(frames, 50) / Percentile(yardstick, 50), 2),
            errors = driver.Errors.Count,
        }));
        return driver.Errors.Count == 0 ? 0 : 1;
    }

    /// <summary>Visits every game twice. The first tour fills the caches; the second must not add to them.</summary>
    public static int Tour()
    {
        CodeWarmUp.Start();
        using var window = GameWindow.Open("Tavo", out _);
        using var screen = new BenchScreen(window);
        using var driver = new Driver(Scenes.All);
        driver.StartApp();
        for (int tour = 1; tour <= 2; tour++)
        {
            (long Bytes, string Game) most = default;
            foreach (var game in GameManager.Instance!.AllGames)
            {
                driver.ScrollToTile(game.UniqueName);
                screen.Draw();
                driver.OpenGame(game.UniqueName);
                var player = new ImpatientPlayer(driver);
                for (int glance = 0; glance < GlancesAtAGame; glance++)
                {
                    player.Play(seconds: .5f);
                    screen.Draw();
                    screen.Present();
                }
                if (Environment.WorkingSet > most.Bytes)
                    most = (Environment.WorkingSet, game.UniqueName);
            }

            driver.ScrollToTile(Yardstick);
            screen.Draw();
            Thread.Sleep(TidyingTime);
            Console.WriteLine($"After tour {tour}: {Environment.WorkingSet >> 20} MB, of which {GC.GetTotalMemory(false) >> 20} MB are objects; "
                + $"the most was {most.Bytes >> 20} MB in {most.Game}");
        }
        return driver.Errors.Count == 0 ? 0 : 1;
    }

    static double Percentile(double[] sorted, int percent) => sorted[(sorted.Length - 1) * percent / 100];

    /// <returns>The seconds from the tap on the tile until the loading overlay is gone.</returns>
    double Open(string game, float lobbySeconds)
    {
        isPaced = true;
        var tile = driver.ScrollToTile(game);
        driver.Wait(lobbySeconds);

        var watch = Stopwatch.StartNew();
        driver.Tap(tile);
        driver.Until(() => GameManager.Instance!.CurrentGame != null && SceneLoader.Instance!.IsBusy, within: 5);
        driver.Until(() => !SceneLoader.Instance!.IsBusy, within: 10);
        return watch.Elapsed.TotalSeconds;
    }

    /// <returns>The frames' times, shortest first.</returns>
    double[] Play(float seconds)
    {
        isPaced = false;
        milliseconds.Clear();
        float end = Clock.RealTime + seconds;
        new ImpatientPlayer(driver, driver.Seed).PlayCalmly(() => Clock.RealTime >= end);
        return [.. milliseconds.Order()];
    }

    void EndFrame()
    {
        screen.Draw();

        // Nobody sees the frames in which a scene is built behind the overlay.
        if (SceneLoader.Instance is not { IsBusy: true })
            milliseconds.Add(Stopwatch.GetElapsedTime(frameStart).TotalMilliseconds);
        screen.Present();

        var left = TimeSpan.FromSeconds(1.0 / Clock.FrameRate) - Stopwatch.GetElapsedTime(frameStart);
        if (isPaced && left > TimeSpan.Zero)
            Thread.Sleep(left);
    }
}
