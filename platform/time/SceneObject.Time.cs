namespace Tavo.Platform;

public abstract partial class SceneObject
{
    /// <summary>Calls once after a delay. The call goes on while the node is hidden and ends when its owner is destroyed.</summary>
    public DelayedCall After(float seconds, Action action, string? name = null, bool realTime = false) =>
        new(this, action, name, seconds, interval: null, realTime);

    /// <summary>Calls again and again, first after <paramref name="firstAfter"/> or else one interval.</summary>
    public DelayedCall Every(float seconds, Action action, float? firstAfter = null, string? name = null, bool realTime = false) =>
        new(this, action, name, firstAfter ?? seconds, seconds, realTime);

    public void CancelCalls() => DelayedCall.Of(this).ForEach(call => call.Cancel());

    public void CancelCalls(Action action) => DelayedCall.Of(this).FindAll(call => call.Action == action).ForEach(call => call.Cancel());

    public void CancelCalls(string name) => DelayedCall.Of(this).FindAll(call => call.Name == name).ForEach(call => call.Cancel());

    public bool HasCall(Action action) => DelayedCall.Of(this).Exists(call => call.Action == action);

    /// <summary>Runs the first step inside this call. The routine stops when the node is hidden, and won't start on a hidden one.</summary>
    public Routine StartRoutine(IEnumerable<Wait> steps) => Routine.Start(this, steps);

    public void StopRoutines() => Routine.StopAll(this);
}
