/*
 * Runs one action after a delay, counted by calls to Advance: RunAfter arms it, and the first
 * Advance past the delay runs the action and stops the ticker.
 */
namespace CARROM;

/// <summary>A small timer that its owner advances.</summary>
public class Ticker
{
    float frequencyTime, currentPassedTime;
    Action? actionToRun;

    public bool isRunning { get; private set; }

    public virtual void Reset() => (isRunning, currentPassedTime) = (false, 0);

    public void Start() => isRunning = true;

    public void UpdateTick(float dt) => currentPassedTime += dt;

    /// <summary>
    /// The time must be exceeded, not just reached, so even a delay of 0 needs a frame with some
    /// time in it.
    /// </summary>
    public bool HasEnoughTimePassed() => frequencyTime < currentPassedTime;

    public void QueAction(Action action) => actionToRun = action;

    public void SetFrequency(float seconds) => frequencyTime = seconds;

    public float GetFrequency() => frequencyTime;

    public void Execute(bool willPersist)
    {
        if (actionToRun == null)
            return;

        // The action runs before the clearing and the Reset below, so a follow-up has to be armed
        // on another ticker.
        actionToRun();
        if (!willPersist)
            actionToRun = null;
        Reset();
    }

    /// <summary>Starts anew, in place of what was waiting.</summary>
    public void RunAfter(float seconds, Action action)
    {
        Reset();
        SetFrequency(seconds);
        QueAction(action);
        Start();
    }

    /// <summary>For the owner's frame.</summary>
    public void Advance()
    {
        if (!isRunning)
            return;

        UpdateTick(Clock.Delta);
        if (HasEnoughTimePassed())
            Execute(willPersist: false);
    }
}
