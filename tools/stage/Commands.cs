/*
 * Runs the app without a person: it lists what can be played, plays a game through an
 * ImpatientPlayer, photographs a scene or writes the sounds out as WAV files. The first three make
 * a Driver, bring the app up through AppDriving and end in ExitCode, which reads the driver's
 * collected errors. A check therefore fails its command by calling Log.Error, and the command
 * still runs to its end. Sounds needs no driver and works straight from the assets.
 */
using System.Diagnostics;
using System.Text.Json;
using TavoKit.GameManagementSystem;

namespace Tavo.Stage;

/// <summary>Each command gives the program's exit code.</summary>
static class Commands
{
    const int TouchesBetweenDrawings = 10;

    /// <param name="byScene">A line for each scene of a game, as <c>play</c> takes it.</param>
    public static int Games(bool byScene)
    {
        using var driver = new Driver(Scenes.All);
        driver.StartApp();
        foreach (var game in GameManager.Instance?.AllGames ?? [])
        {
            Console.WriteLine(game.UniqueName);
            // Scene 0 has no line of its own, since the plain name already leads to it. A game of
            // three scenes gives its name, then --scene 1 and --scene 2.
            for (int scene = 1; byScene && scene < game.GameScenes.Count; scene++)
                Console.WriteLine($"{game.UniqueName} --scene {scene}");
        }
        return ExitCode(driver);
    }

    public static int Play(string game, Options options)
    {
        var watch = Stopwatch.StartNew();
        using var driver = new Driver(Scenes.All, options.Seed);
        driver.StartApp();
        driver.OpenGame(game);
        driver.GoTo(options.Scene, options.Level);

        // Drawing has faults of its own, so it happens now and then, small.
        using var glimpse = new ImageTarget(240, 240, moving: true);
        var player = new ImpatientPlayer(driver, options.Seed);
        // Taken after the way into the game, so gameSeconds leaves that out, while realSeconds
        // runs from the start of the command.
        float start = Clock.RealTime;
        player.Play(float.Parse(options["for"] ?? "120"), () =>
        {
            if (player.Touches % TouchesBetweenDrawings == 0)
                SceneRenderer.Draw(glimpse);
        });

        // At most one branch runs. Having left the game comes first, because the player's state no
        // longer speaks for this game then. FinishRound is tried only if play brought no finished
        // round and no error.
        if (GameManager.Instance?.CurrentGame?.UniqueName != game)
            Log.Error("The game was left by a button that is not marked LeavesGame");
        else if (player.Fault is { } fault)
            Log.Error(fault);
        else if (player.RoundsFinished == 0 && driver.Errors.Count == 0)
            Log.Contain(player.FinishRound);
        if (options["out"] is { } folder)
            Save(driver, Path.Combine(folder, $"{game}-last.png"), null);
        Console.WriteLine(JsonSerializer.Serialize(new
        {
            game,
            gameSeconds = Math.Round(Clock.RealTime - start, 1),
            realSeconds = Math.Round(watch.Elapsed.TotalSeconds, 1),
            touches = player.Touches,
            finished = player.RoundsFinished,
            errors = driver.Errors.Count,
        }));
        return ExitCode(driver);
    }

    public static int Picture(string name, Options options)
    {
        string folder = options["out"] ?? throw new ArgumentException("Where to? Give --out DIR");
        // No option leaves the size null; "720" alone has one part and is refused.
        Vector2? size = options["size"]?.Split('x') switch
        {
            null => null,
            [var width, var height] => new(int.Parse(width), int.Parse(height)),
            _ => throw new ArgumentException("A size reads like 720x1280"),
        };
        OffscreenGl.IsAllowed = true;
        using var driver = new Driver(Scenes.All, options.Seed);
        driver.Open(name);
        driver.GoTo(options.Scene, options.Level);

        int shots = 0;
        new Script(driver, options.Seed, () => Take($"shot{++shots}")).Run(options["do"] ?? "");
        float passed = 0;
        // Moments count from the end of the script and are sorted, because time only runs forward:
        // "3,1" waits one second, takes a picture, waits two more and takes the next.
        foreach (float moment in (options["at"] ?? "1").Split(',').Select(float.Parse).Order())
        {
            driver.Wait(moment - passed);
            passed = moment;
            Take($"{moment}s");
        }
        // The comparison runs only when the option is given. It has to follow the pictures,
        // because PercentOfSolids switches GL off and leaves it off.
        if (options.Number("solids") is { } least && PercentOfSolids() is var percent && percent < least)
            Log.Error($"Solids cover only {percent} % of the picture");
        return ExitCode(driver);

        void Take(string suffix) => Save(driver, Path.Combine(folder, $"{name}-{suffix}.png"), size);
    }

    public static int Sounds(string folder)
    {
        foreach (string file in Assets.List("").Where(path => path.EndsWith(".sound")))
        {
            // One file can hold several clips, so each gets a folder named after its path without
            // the extension: "a/b.sound" goes to a/b under the target.
            var into = Directory.CreateDirectory(Path.Combine(folder, Path.ChangeExtension(file, null)));
            foreach (var clip in SoundClip.LoadAll(file))
            {
                string path = Path.Combine(into.FullName, $"{clip.Name}.wav");
                WavFile.Write(path, clip.Samples().Span);
                Console.WriteLine($"{path}  {clip.Length:0.00} s  {Synth.Loudness(clip.Samples().Span):0} dB");
            }
        }
        return 0;
    }

    /// <summary>How much of the picture looks different without GL.</summary>
    static int PercentOfSolids()
    {
        using var whole = SceneRenderer.Photograph();
        OffscreenGl.IsAllowed = false;
        using var flat = SceneRenderer.Photograph();
        var (width, height) = ((int)whole.Size.X, (int)whole.Size.Y);
        // Pixel i lies in column i % width of row i / width. Whole-number division rounds down, so
        // 399 differing pixels of 10,000 count as 3 percent.
        return Enumerable.Range(0, width * height).Count(i => whole[i % width, i / width] != flat[i % width, i / width]) * 100 / (width * height);
    }

    static void Save(Driver driver, string path, Vector2? size)
    {
        driver.Picture(path, size);
        Console.WriteLine(path);
    }

    static int ExitCode(Driver driver) => driver.Errors.Count == 0 ? 0 : 1;
}
