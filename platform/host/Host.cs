using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Tavo.Platform;

/// <summary>Runs the engine in a window, on the wall clock, until the window is closed or the app quits.</summary>
public static class Host
{
    /// <returns>The program's exit code.</returns>
    public static int Run(string title, IReadOnlyDictionary<string, Func<Scene>> scenes, string firstScene)
    {
        if (!DataFolder.TryClaim(out var claim))
        {
            string complaint = $"{title} is running already.";
            Console.Error.WriteLine(complaint);
            Desktop.ShowMessage(title, complaint);
            return 1;
        }

        using var claimed = claim;
        CodeWarmUp.Start();
        Task.Run(() => Log.Contain(SvgSheet.Prepare));
        using var window = GameWindow.Open(title, out string problem);
        if (window == null)
        {
            Console.Error.WriteLine($"{title} cannot start: {problem}");
            return 1;
        }

        using var interrupted = QuitOn(PosixSignal.SIGINT);
        using var terminated = QuitOn(PosixSignal.SIGTERM);
        SoundPlayer.OpenDevice();
        try
        {
            Engine.Start(scenes);
            if (SceneManager.Load(firstScene) == null)
                return 1;
            Loop(window);
            return 0;
        }
        finally
        {
            Engine.Stop();
            SoundPlayer.CloseDevice();
        }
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
