/*
 * Plays the same seeded round in two processes and compares their pictures. Run starts this
 * program again as a child, which lands in PlayInWindow and saves a PNG for each moment; once the
 * child has ended well, Run plays the round itself without a window and measures its own pictures
 * against the saved ones. Both go through PlayRound, so the moments and touches match, and PathOf
 * lets one process find what the other wrote. Pairs that are close enough are deleted, the others
 * stay in the folder.
 */
using System.Diagnostics;

namespace Tavo.Stage;

/// <summary>Plays a round in the program's window, and the same round again without one. Where their pictures differ is a fault.</summary>
static class Comparison
{
    /// <summary>So small that a softer edge doesn't count, but a missing word does.</summary>
    const float Shrinking = .08f;

    const int MostPercentApart = 12;
    const int MovesToTheMiddle = 3, TouchesOfTheNextRound = 4;
    const float SecondsToSettle = 2;

    public static int Run(string game, Options options)
    {
        // Checked before the child starts, because PlayInWindow takes the folder for granted.
        string folder = options["out"] ?? throw new ArgumentException("Where to? Give --out DIR");

        // What is painted for one of them must not serve the other, so each has a process of its own.
        string[] words = ["compare", game, "--seed", $"{options.Seed}", "--out", folder, "--window", "only"];
        using var inWindow = Process.Start(Environment.ProcessPath!, words);
        // The pictures are read only after the child has written them all; if it fails, its exit
        // code is passed on and nothing is compared.
        inWindow.WaitForExit();
        if (inWindow.ExitCode != 0)
            return inWindow.ExitCode;

        List<string> apart = [];
        OffscreenGl.IsAllowed = true;
        using var driver = new Driver(Scenes.All, options.Seed);
        PlayRound(driver, game, moment =>
        {
            string shownPath = PathOf(folder, game, moment), drawnPath = PathOf(folder, game, $"{moment}-stage");
            var shown = Sprite.FromBytes(File.ReadAllBytes(shownPath))!;
            using var drawn = SceneRenderer.Photograph(shown.Size);
            int percent = PercentApart(shown, Sprite.FromBytes(drawn.ToPng())!);
            apart.Add($"{percent} % at the {moment}");
            if (percent > MostPercentApart)
            {
                drawn.SavePng(drawnPath);
                Log.Error($"{game} differs at the {moment}: the window shows {shownPath}, the stage draws {drawnPath}");
                return;
            }
            File.Delete(shownPath);
            // Nothing was drawn to this path in this run, but an earlier run that differed may
            // have left a picture there.
            File.Delete(drawnPath);
        });
        Console.WriteLine($"{game}: the window differs by {string.Join(", ", apart)}");
        return driver.Errors.Count == 0 ? 0 : 1;
    }

    public static int PlayInWindow(string game, Options options)
    {
        using var window = GameWindow.Open("Tavo", out string problem) ?? throw new InvalidOperationException(problem);
        using var driver = new Driver(Scenes.All, options.Seed);
        driver.AfterFrame += () =>
        {
            window.FollowOrientation();
            window.ShowIfChanged();
        };
        PlayRound(driver, game, moment =>
        {
            using var picture = window.Photograph();
            picture.SavePng(PathOf(options["out"]!, game, moment));
        });
        return driver.Errors.Count == 0 ? 0 : 1;
    }

    static void PlayRound(Driver driver, string game, Action<string> takePicture)
    {
        driver.StartApp();
        driver.OpenGame(game);
        Take("opening");

        var player = new ImpatientPlayer(driver, driver.Seed);
        // Escape comes next and must not leave the game, so this waits for a state in which the
        // back key stays. A finished round also counts, for games that end in fewer than three
        // moves.
        player.PlayCalmly(() => SceneManager.Find<IPlayable>() is { BackKeyLeaves: false } table
            && (table.Progress >= MovesToTheMiddle || player.RoundsFinished > 0));
        Take("middle");
        driver.Key(Key.Escape);
        Take("exit question");
        // The second Escape puts the question away again, so that the round can go on.
        driver.Key(Key.Escape);

        // Some games praise a win for a moment and go on, others show their panel only then.
        player.FinishRound();
        Take("end of play", SecondsToSettle / 2);
        Take("ending", SecondsToSettle / 2);
        // Touches runs on from the first round, so the goal is set relative to it.
        int touches = player.Touches + TouchesOfTheNextRound;
        player.PlayCalmly(() => player.Touches >= touches);
        Take("next round");

        void Take(string moment, float after = SecondsToSettle)
        {
            driver.Wait(after);
            takePicture(moment);
        }
    }

    static string PathOf(string folder, string game, string moment) => Path.Combine(folder, $"{game}-{moment.Replace(' ', '-')}.png");

    /// <summary>In the pixel that differs the most.</summary>
    static int PercentApart(Sprite shown, Sprite drawn)
    {
        using var left = Shrunk(shown);
        using var right = Shrunk(drawn);
        int most = 0;
        for (int i = 0; i < left.Pixels.Length; i++)
            most = Math.Max(most, Math.Abs(left.Pixels[i] - right.Pixels[i]));
        // Whole percents, rounded down: a difference of 33 gives 12 and passes, 34 gives 13 and
        // fails.
        return most * 100 / byte.MaxValue;
    }

    static ImageTarget Shrunk(Sprite picture)
    {
        // Taken from the screen and not from the picture, so both shrink to the same size and an
        // index means the same place in each; 720x1280 becomes 58x102.
        var size = Vector2.Round(Screen.Size * Shrinking);
        var small = new ImageTarget((int)size.X, (int)size.Y);
        small.Painter.Draw(picture, new Rect(size));
        return small;
    }
}
