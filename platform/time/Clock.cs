namespace Tavo.Platform;

/// <summary>The one clock. Game time is real time scaled; both pass only with frames. All in seconds.</summary>
public static class Clock
{
    public const float PhysicsStep = .02f;
    public const int MaxFrameRate = 60;

    /// <summary>Sums of frames fall a hair short of round numbers; a wait that close to its end is over.</summary>
    internal const double Tolerance = 1e-5;

    const float LongestFrame = .1f;

    static double gameSeconds, realSeconds, physicsSeconds;
    static DateTime? manualStart;

    public static float Time => (float)gameSeconds;

    public static float RealTime => (float)realSeconds;

    /// <summary>The game time that this frame added.</summary>
    public static float Delta { get; private set; }

    public static float RealDelta { get; private set; }

    public static long FrameCount { get; private set; }

    public static float TimeScale { get; set => field = MathF.Max(0, value); } = 1;

    /// <summary>A scene may ask for fewer frames a second, never for more.</summary>
    public static int FrameRate { get; set => field = value is > 0 and < MaxFrameRate ? value : MaxFrameRate; } = MaxFrameRate;

    /// <summary>The date and time of day. Once set by hand, it moves with the frames.</summary>
    public static DateTime UtcNow
    {
        get => manualStart?.AddSeconds(realSeconds) ?? DateTime.UtcNow;
        set => manualStart = value.AddSeconds(-realSeconds);
    }

    public static DateTime Now => UtcNow.ToLocalTime();

    /// <summary>How many ads and windows make game time stand still, whatever scale the scene has set.</summary>
    internal static int Holds { get; set; }

    /// <summary>How much of the next physics step has passed.</summary>
    internal static float PhysicsShare => Math.Clamp((float)(gameSeconds - physicsSeconds) / PhysicsStep, 0, 1);

    internal static double Seconds(bool real) => real ? realSeconds : gameSeconds;

    internal static bool HasReached(double moment, bool real) => Seconds(real) + Tolerance >= moment;

    internal static void Advance(float seconds)
    {
        RealDelta = Math.Clamp(seconds, 0, LongestFrame);
        Delta = Holds > 0 ? 0 : RealDelta * TimeScale;
        realSeconds += RealDelta;
        gameSeconds += Delta;
        FrameCount++;
    }

    internal static bool TakePhysicsStep()
    {
        if (!HasReached(physicsSeconds + PhysicsStep, real: false))
            return false;
        physicsSeconds += PhysicsStep;
        return true;
    }

    internal static void Reset()
    {
        gameSeconds = realSeconds = physicsSeconds = FrameCount = 0;
        Delta = RealDelta = 0;
        Holds = 0;
        manualStart = null;
    }
}
