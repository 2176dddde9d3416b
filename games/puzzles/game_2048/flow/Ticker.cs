/*
 * Holds one action until the owner, who feeds in the passed seconds and checks them, calls
 * Execute.
 */
namespace Two048;

/// <summary>An action that waits for its time, and can be run early.</summary>
class Ticker
{
    float frequencyTime, currentPassedTime;
    Action? actionToRun;

    public bool isRunning { get; private set; }

    public void QueAction(Action action) => actionToRun = action;

    public void SetFrequency(float seconds) => frequencyTime = seconds;

    public float GetFrequency() => frequencyTime;

    public void Start() => isRunning = true;

    public void UpdateTick(float seconds) => currentPassedTime += seconds;

    public bool HasEnoughTimePassed() => currentPassedTime > frequencyTime;

    /// <summary>
    /// With nothing queued this only resets. The action runs before the field is cleared, so unless
    /// willPersist is set, one that it queues itself is dropped.
    /// </summary>
    public void Execute(bool willPersist = false)
    {
        actionToRun?.Invoke();
        if (!willPersist)
            actionToRun = null;
        Reset();
    }

    public virtual void Reset() => (isRunning, currentPassedTime) = (false, 0);
}
