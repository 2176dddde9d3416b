namespace Tavo.Kit;

/// <summary>A timer that its owner drives in each frame. A period lasts at least its time: what is over is dropped.</summary>
public class Ticker
{
    float frequencyTime, currentPassedTime;
    Action? actionToRun;

    public bool isRunning { get; private set; }

    public virtual void Reset() => (isRunning, currentPassedTime) = (false, 0);

    public void Start() => isRunning = true;

    public void UpdateTick(float dt) => currentPassedTime += dt;

    public void QueAction(Action action) => actionToRun = action;

    public void SetFrequency(float seconds) => frequencyTime = seconds;

    public float GetFrequency() => frequencyTime;

    public bool HasEnoughTimePassed() => frequencyTime < currentPassedTime;

    /// <summary>The ticker is reset first, so that its action may start it again.</summary>
    public void Execute(bool willPersist = false)
    {
        if (actionToRun is not { } action)
            return;

        actionToRun = willPersist ? action : null;
        Reset();
        action();
    }

    /// <summary>Counts from nothing, towards one run of <paramref name="action"/>.</summary>
    public void RunAfter(float seconds, Action action)
    {
        Reset();
        SetFrequency(seconds);
        QueAction(action);
        Start();
    }

    /// <summary>The owner's part of a frame.</summary>
    public void Advance()
    {
        if (!isRunning)
            return;

        UpdateTick(Clock.Delta);
        if (HasEnoughTimePassed())
            Execute();
    }
}
