using System.Collections.Concurrent;

namespace Tavo.Platform;

/// <summary>The way onto the engine's thread. What a hook or callback awaits resumes here too.</summary>
public static class MainThread
{
    static Context context = new();

    /// <summary>From any thread: runs the work at the start of a later frame, in the order posted.</summary>
    public static void Post(Action work) => context.Posted.Enqueue(work);

    /// <summary>Until the scope ends, awaits begun on this thread resume on the engine's frames.</summary>
    public static Scope Enter()
    {
        var scope = new Scope(SynchronizationContext.Current);
        SynchronizationContext.SetSynchronizationContext(context);
        return scope;
    }

    // A new queue for each run: awaits left over from the last one resume nowhere.
    internal static void Start() => context = new Context();

    internal static void RunPosted()
    {
        for (int left = context.Posted.Count; left > 0 && context.Posted.TryDequeue(out var work); left--)
            Log.Contain(work);
    }

    public readonly struct Scope(SynchronizationContext? before) : IDisposable
    {
        public void Dispose() => SynchronizationContext.SetSynchronizationContext(before);
    }

    sealed class Context : SynchronizationContext
    {
        public ConcurrentQueue<Action> Posted { get; } = new();

        public override void Post(SendOrPostCallback callback, object? state) => Posted.Enqueue(() => callback(state));

        public override SynchronizationContext CreateCopy() => this;
    }
}
