namespace QV;

/// <summary>
/// Runs all of the SDK's blocking work off the main thread, and ends it at quit: after <see cref="Stop"/> nothing of this
/// run touches a file or the network, and whoever still awaits a result is never resumed.
/// </summary>
sealed class SdkWorkers
{
    /// <summary>How long a quit waits for replies. A post cut off without its reply has to be sent again.</summary>
    static readonly TimeSpan grace = TimeSpan.FromSeconds(1);

    static readonly TimeSpan windDown = TimeSpan.FromSeconds(5);
    static readonly PerRun<SdkWorkers> current = new(() => new SdkWorkers());

    readonly CancellationTokenSource stopping = new();
    readonly Lock gate = new();
    readonly List<Task> running = [];
    volatile bool stopped;

    public static SdkWorkers Current => current.Value;

    /// <summary>The wall clock behind the SDK's stamps, timers and time-outs, which go on while no frames come.</summary>
    public static TimeProvider Time { get; set; } = TimeProvider.System;

    public static long UnixSeconds => Time.GetUtcNow().ToUnixTimeSeconds();

    /// <summary>Cuts off requests and waits at quit.</summary>
    public CancellationToken Stopping => stopping.Token;

    public HttpOptions HttpOptions => new() { Cancellation = Stopping };

    /// <summary>True from the start of the quit, while the last replies are still awaited.</summary>
    public bool IsStopped => stopped;

    public bool IsIdle
    {
        get
        {
            lock (gate)
                return running.TrueForAll(task => task.IsCompleted);
        }
    }

    /// <summary>For work whose result nobody awaits: an error in it is logged.</summary>
    public void Start(Action work)
    {
        lock (gate)
        {
            if (stopped)
                return;

            // The work waits for servers, so it gets a thread of its own and leaves the pool to the replies.
            running.RemoveAll(task => task.IsCompleted);
            running.Add(Task.Factory.StartNew(
                () => Log.Contain(work), CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default));
        }
    }

    public Task<T> Run<T>(Func<T> work)
    {
        var result = new TaskCompletionSource<T>(TaskCreationOptions.RunContinuationsAsynchronously);
        Start(() =>
        {
            try
            {
                var value = work();
                if (!stopped)
                    result.SetResult(value);
            }
            catch (Exception error)
            {
                if (!stopped)
                    result.SetException(error);
            }
        });
        return result.Task;
    }

    public void Stop()
    {
        Task[] unfinished;
        lock (gate)
        {
            stopped = true;
            unfinished = [.. running];
            running.Clear();
        }

        Task.WaitAll(unfinished, grace);
        stopping.Cancel();
        Task.WaitAll(unfinished, windDown);
    }
}
