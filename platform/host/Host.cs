using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Tavo.Platform;

/// <summary>Runs the engine in a window, on the wall clock, until the window is closed or the app quits.</summary>
public static class Host
{
    /// <returns>The program's exit code.</returns>
    public static int Run(string title, IReadOnlyDictionary<string, Func<Scene>> scenes, string firstScene)
    {
        try
        {
            if (Play(title, scenes, firstScene) is not { } problem)
                return 0;
            Tell(title, problem);
        }
        catch (Exception error)
        {
            Log.Error(error);
            string cause = error.GetBaseException().Message.Split(". ")[0].TrimEnd('.');
            Desktop.ShowMessage(title, $"{title} has to close because of an error: {cause}.");
        }
        return 1;
    }

    /// <summary>What kept the program from starting, or none at its end.</summary>
    static string? Play(string title, IReadOnlyDictionary<string, Func<Scene>> scenes, string firstScene)
    {
        if (!DataFolder.TryClaim(out var claim))
            return $"{title} is running already.";

        using var claimed = claim;
        if (claim == null)
            Tell(title, $"{title} can't write to its folder, so nothing will be kept: {DataFolder.Root}");

        CodeWarmUp.Start();
        Task.Run(() => Log.Contain(SvgSheet.Prepare));
        using var window = GameWindow.Open(title, out string problem);
        if (window == null)
            return $"{title} cannot start: {problem}";

        using var interrupted = QuitOn(PosixSignal.SIGINT);
        using var terminated = QuitOn(PosixSignal.SIGTERM);
        SoundPlayer.OpenDevice();
        try
        {
            Engine.Start(scenes);
            if (SceneManager.Load(firstScene) == null)
                return $"{title} cannot start: its first screen is missing.";
            Loop(window);
            return null;
        }
        finally
        {
            Engine.Stop();
            SoundPlayer.CloseDevice();
        }
    }

    /// <summary>Also in a box: whoever starts the program with a click sees no console.</summary>
    static void Tell(string title, string message)
    {
        Console.Error.WriteLine(message);
        Desktop.ShowMessage(title, message);
    }

    static void Loop(GameWindow window)
    {
        using var events = new WindowEvents(window);
        var pace = new Pace();
        long last = Stopwatch.GetTimestamp();
        while (!Engine.QuitRequested)
        {
            if (Engine.IsPaused)
            {
                events.Await();
                last = Stopwatch.GetTimestamp();
                continue;
            }

            events.Pump();
            if (Engine.IsPaused)
                continue;

            long now = Stopwatch.GetTimestamp();
            Engine.Step((float)Stopwatch.GetElapsedTime(last, now).TotalSeconds);
            last = now;

            window.FollowOrientation();
            events.ShowInputState();
            bool shown = window.ShowIfChanged();

            // Where the display beats at our rate, it sets the pace and the limiter stays just out of its way.
            bool displayLeads = shown && window.WaitsForDisplay && Math.Abs(window.RefreshRate - Clock.FrameRate) < 1;
            pace.Wait(Clock.FrameRate + (displayLeads ? 2 : 0), precisely: shown && !displayLeads);
        }
    }

    static PosixSignalRegistration QuitOn(PosixSignal signal) => PosixSignalRegistration.Create(signal, context =>
    {
        // Asked a second time, the program is stuck and may be ended the hard way.
        context.Cancel = !Engine.QuitRequested;
        Engine.Quit();
    });
}
