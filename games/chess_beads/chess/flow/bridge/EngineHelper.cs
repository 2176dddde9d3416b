namespace ChessGame;

/// <summary>Takes work from any thread and runs it in the next frame. What is still queued goes with the scene.</summary>
public sealed class EngineHelper : Singleton<EngineHelper>
{
    /// <summary>Also its own lock.</summary>
    readonly Queue<Action> _executionQueue = new();

    public static bool Exists() => Instance != null;

    public static IEnumerable<Wait> ActionWrapper(Action a)
    {
        a();
        yield return Wait.Frame;
    }

    public void Enqueue(IEnumerable<Wait> routine)
    {
        lock (_executionQueue)
            _executionQueue.Enqueue(() => StartRoutine(routine));
    }

    public void Enqueue(Action action) => Enqueue(ActionWrapper(action));

    /// <summary>Completes when the action has run, or with its error.</summary>
    public Task<bool> EnqueueAsync(Action action)
    {
        var done = new Task<bool>(() =>
        {
            action();
            return true;
        }, TaskCreationOptions.RunContinuationsAsynchronously);
        Enqueue(done.RunSynchronously);
        return done;
    }

    public void DropQueued()
    {
        lock (_executionQueue)
            _executionQueue.Clear();
    }

    public void MoveAI(string s)
    {
        Data.AiMoveStr = s;
        BoardScript.Instance?.MoveAiTarget(AIToProtocol.GetAIMove(s));
    }

    protected override void OnFrame()
    {
        lock (_executionQueue)
        {
            while (_executionQueue.TryDequeue(out var action))
                Log.Contain(action);
        }
    }
}
