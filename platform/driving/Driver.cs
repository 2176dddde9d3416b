using System.Collections.Concurrent;
using System.Diagnostics;

namespace Tavo.Platform;

/// <summary>Runs the engine without a window: on the manual clock, with seeded chance, from an empty data folder.</summary>
public sealed partial class Driver : IDisposable
{
    readonly IReadOnlyDictionary<string, Func<Scene>> scenes;
    readonly ConcurrentQueue<string> errors = new();

    public Driver(IReadOnlyDictionary<string, Func<Scene>>? scenes = null, int seed = 1)
    {
        Seed = seed;
        this.scenes = scenes ?? new Dictionary<string, Func<Scene>>();
        Log.Written += Hear;
        Chance.Seed(seed);
        Start();
    }

    /// <summary>Round each frame of the manual clock, for whoever draws or times it.</summary>
    public event Action? BeforeFrame, AfterFrame;

    public string Home { get; } = Directory.CreateTempSubdirectory("tavo-").FullName;

    public int Seed { get; }

    /// <summary>Every error logged so far, from any thread.</summary>
    public IReadOnlyCollection<string> Errors => errors;

    /// <summary>Hands over the errors logged so far and forgets them.</summary>
    public List<string> TakeErrors()
    {
        List<string> taken = [];
        while (errors.TryDequeue(out var error))
            taken.Add(error);
        return taken;
    }

    /// <summary>Loads a scene made of this tree.</summary>
    public T Show<T>(T tree, Orientation orientation = Orientation.Portrait) where T : Node
    {
        SceneManager.Load(new LooseScene(tree, orientation), tree.Name);
        return tree;
    }

    /// <summary>Runs code as a hook would run it, so that what it awaits resumes on frames.</summary>
    public void Do(Action action)
    {
        using var context = MainThread.Enter();
        action();
    }

    public void Frames(int count = 1)
    {
        for (int frame = 0; frame < count; frame++)
        {
            // Frames come far faster than on the wall clock: a job would seem to take minutes, and another time in each run.
            Job.WaitForAll();
            BeforeFrame?.Invoke();
            Engine.Step(1f / Clock.FrameRate);
            AfterFrame?.Invoke();
        }
    }

    public void Wait(float seconds) => Frames((int)MathF.Ceiling(seconds * Clock.FrameRate - .01f));

    /// <summary>Steps frames until the condition holds; fails when <paramref name="within"/> seconds of the manual clock pass.</summary>
    public void Until(Func<bool> condition, float within = 60)
    {
        for (float passed = 0; !condition(); passed += 1f / Clock.FrameRate)
        {
            if (passed > within)
                throw new TimeoutException($"Still waiting after {within} s. {string.Join('\n', errors)}");
            Frames();
        }
    }

    /// <summary>For what other threads or the network bring: frames go on, at the pace of the wall clock, until it is there.</summary>
    public void UntilArrived(Func<bool> condition, float withinWallSeconds = 30)
    {
        var watch = Stopwatch.StartNew();
        while (!condition())
        {
            if (watch.Elapsed.TotalSeconds > withinWallSeconds)
                throw new TimeoutException($"Nothing arrived in {withinWallSeconds} s. {string.Join('\n', errors)}");
            Thread.Sleep(2);
            Engine.Step(.002f);
        }
    }

    /// <summary>Quits and starts again, with no scene loaded and the same data folder.</summary>
    public void Restart()
    {
        Engine.Stop();
        Start();
    }

    public void Dispose()
    {
        Engine.Stop();
        Log.Written -= Hear;
        try
        {
            Directory.Delete(Home, recursive: true);
        }
        catch (IOException)
        {
            // A worker may still be writing its last file; the folder is temporary anyway.
        }
    }

    void Start()
    {
        Engine.Start(scenes);
        DataFolder.Root = Home;
        Clock.UtcNow = DateTime.UtcNow;

        // Offline, opponents are drawn otherwise, and one seed must give one game on every machine.
        Device.IsReachable = true;
    }

    void Hear(Severity severity, string line)
    {
        if (severity == Severity.Error)
            errors.Enqueue(line);
    }

    sealed class LooseScene(Node tree, Orientation orientation) : Scene
    {
        public override Orientation? Orientation => orientation;

        protected override Node Build() => tree;
    }
}
