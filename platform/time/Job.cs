namespace Tavo.Platform;

/// <summary>
/// A long computation off the main thread. It answers on the main thread in a later frame, unless it was cancelled or its owner
/// destroyed. Driven runs wait for it, so work that counts its budget in steps, not seconds, repeats with its seed.
/// </summary>
public sealed class Job
{
    static readonly List<Job> running = [];

    readonly CancellationTokenSource cancellation = new();
    readonly SceneObject owner;
    readonly Task<Action> work;

    Job(SceneObject owner, Func<CancellationToken, Action> work)
    {
        this.owner = owner;
        var token = cancellation.Token;
        this.work = Task.Factory.StartNew(() => work(token), token, TaskCreationOptions.LongRunning, TaskScheduler.Default);
    }

    /// <summary>Until it answers or is cancelled.</summary>
    public bool IsRunning => owner.IsAlive && running.Contains(this);

    /// <param name="work">Must touch neither nodes nor <see cref="Chance"/>, and should look at the token now and then.</param>
    public static Job Run<T>(SceneObject owner, Func<CancellationToken, T> work, Action<T> answer)
    {
        var job = new Job(owner, token => Answering(work(token)));
        running.Add(job);
        return job;

        Action Answering(T result) => () => answer(result);
    }

    /// <summary>No answer comes after this, even one that is ready.</summary>
    public void Cancel()
    {
        running.Remove(this);
        cancellation.Cancel();
    }

    internal static void AnswerFinished()
    {
        if (running.Count == 0)
            return;

        CancelOrphans();
        foreach (var job in running.FindAll(job => job.work.IsCompleted))
        {
            // An earlier answer may have ended this job or its owner.
            if (running.Remove(job) && job.owner.IsAlive)
                Log.Contain(job.Answer);
        }
    }

    internal static void WaitForAll()
    {
        CancelOrphans();
        foreach (var job in running)
            Task.WaitAny(job.work);
    }

    internal static void Reset()
    {
        while (running is [.., var last])
            last.Cancel();
    }

    static void CancelOrphans()
    {
        while (running.Find(static job => !job.owner.IsAlive) is { } orphan)
            orphan.Cancel();
    }

    /// <summary>Throws what the work threw.</summary>
    void Answer() => work.GetAwaiter().GetResult()();
}
