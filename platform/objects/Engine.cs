namespace Tavo.Platform;

/// <summary>The frame loop without a window or a wall clock: whoever calls <see cref="Step"/> makes time pass.</summary>
public static class Engine
{
    public static bool IsRunning { get; private set; }

    public static bool IsPaused { get; private set; }

    /// <summary>Set by <see cref="Quit"/>; whoever drives the engine then stops it.</summary>
    public static bool QuitRequested { get; private set; }

    /// <summary>Raised last in <see cref="Stop"/>, for statics that must not reach into another run of the same process.</summary>
    public static event Action? Stopped;

    /// <summary>Raised by <see cref="RestoreDefaults"/>, for whatever else a scene may have changed.</summary>
    public static event Action? RestoringDefaults;

    public static void Start(IReadOnlyDictionary<string, Func<Scene>> scenes)
    {
        Stop();
        IsRunning = true;
        MainThread.Start();
        foreach (var (path, make) in scenes)
            SceneManager.Register(path, make);
    }

    /// <summary>One frame, all but its drawing, after <paramref name="seconds"/> of real time.</summary>
    public static void Step(float seconds)
    {
        if (IsPaused)
            return;
        using var context = MainThread.Enter();
        Clock.Advance(seconds);
        SoundPlayer.Advance(Clock.RealDelta);
        Input.Dispatch();
        MainThread.RunPosted();
        Job.AnswerFinished();
        while (Clock.TakePhysicsStep())
        {
            Hooks.Tick(Hook.PhysicsStep);
            Tweens.Advance(physics: true);
            Space3.StepAll();
        }
        Space3.ShowAll(Clock.PhysicsShare);
        Hooks.RunStarted();
        Hooks.Tick(Hook.Frame);
        DelayedCall.RunDue();
        Routine.ResumeDue(endOfFrame: false);
        Tweens.Advance(physics: false);
        // What was made during this frame starts before it is first seen.
        Hooks.RunStarted();
        Hooks.Tick(Hook.LateFrame);
        Routine.ResumeDue(endOfFrame: true);
        Hooks.RunDestroyed();
        Hooks.Sweep();
    }

    /// <summary>While paused no frames come and game time stands still.</summary>
    public static void SetPaused(bool paused)
    {
        if (IsPaused == paused)
            return;
        using var context = MainThread.Enter();
        IsPaused = paused;
        Hooks.TellAll(paused ? Hook.AppPaused : Hook.AppResumed);
        SoundPlayer.SetPaused(paused);
        Preferences.SaveAndWait();
    }

    /// <summary>Asks for the app to end after this frame.</summary>
    public static void Quit() => QuitRequested = true;

    /// <summary>Puts back what belongs to a scene (time scale, frame rate, multi-touch, a waking display), at a scene change.</summary>
    public static void RestoreDefaults()
    {
        Clock.TimeScale = 1;
        Clock.FrameRate = Clock.MaxFrameRate;
        Pointer.MultiTouch = true;
        Screen.StaysAwake = false;
        Log.Contain(RestoringDefaults);
    }

    /// <summary>Pause, quit, destroy; afterwards the engine can start anew.</summary>
    public static void Stop()
    {
        if (!IsRunning)
            return;
        using var context = MainThread.Enter();
        SetPaused(true);
        Hooks.TellAll(Hook.AppQuit);
        SceneManager.Reset();
        Hooks.Sweep();
        Tweens.Reset();
        DelayedCall.Reset();
        Routine.Reset();
        Job.Reset();
        Input.Reset();
        RestoreDefaults();
        Log.Contain(Stopped);
        WriteQueue.Finish();
        Clock.Reset();
        Screen.Orientation = Orientation.Portrait;
        IsRunning = IsPaused = QuitRequested = false;
    }
}
