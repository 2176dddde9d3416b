/*
 * Plays iterators of waits, with a stack for each routine so that nested steps run on top of those
 * that yielded them. Start runs the first step at once; later ResumeDue resumes each routine whose
 * wait is over, in one pass for ordinary waits and another for the end of the frame. Stopping only
 * sets a flag, and the next ResumeDue drops the routine from the list.
 */
namespace Tavo.Platform;

/// <summary>Steps spread over frames. Routines due in one frame resume in the order they were started.</summary>
public sealed class Routine
{
    static readonly List<Routine> all = [];

    readonly SceneObject owner;
    readonly Stack<IEnumerator<Wait>> nested = new();
    Wait wait;
    double due;
    long waitingSinceFrame;
    bool stopped;

    Routine(SceneObject owner) => this.owner = owner;

    public bool IsRunning => !stopped && owner.IsAlive;

    /// <summary>
    /// Called from inside the routine's own steps, it lets them run on to their next yield.
    /// </summary>
    public void Stop() => stopped = true;

    internal static Routine Start(SceneObject owner, IEnumerable<Wait> steps)
    {
        var routine = new Routine(owner) { stopped = !owner.Holder.IsActiveInScene };
        if (routine.stopped)
        {
            Log.Warning($"A routine was not started: {owner.Holder} is hidden");
            return routine;
        }
        all.Add(routine);
        routine.nested.Push(steps.GetEnumerator());
        routine.Resume();
        return routine;
    }

    internal static void StopAll(SceneObject owner)
    {
        foreach (var routine in all)
            routine.stopped |= routine.owner == owner;
    }

    internal static void ResumeDue(bool endOfFrame)
    {
        // The count is taken beforehand because a resumed routine may start others, which join the
        // end of the list and have already run their first step.
        for (int index = 0, count = all.Count; index < count; index++)
            if (all[index].IsDue(endOfFrame))
                all[index].Resume();
        all.RemoveAll(routine => !routine.IsRunning);
    }

    internal static void Reset() => all.Clear();

    /// <summary>
    /// A plain frame wait has no duration and is due at once, so the frame count is what holds it
    /// back until the next frame. A condition wait passes here on each later frame, and Resume then
    /// tests it.
    /// </summary>
    bool IsDue(bool endOfFrame) =>
        IsRunning && wait.AtEndOfFrame == endOfFrame
        && (endOfFrame || (waitingSinceFrame < Clock.FrameCount && Clock.HasReached(due, wait.RealTime)));

    void Resume()
    {
        try
        {
            while (IsRunning && wait.Condition?.Invoke() != false && Step()) { }
        }
        catch (Exception error)
        {
            stopped = true;
            Log.Error(error);
            // An error in nested steps unwinds the outer ones too, through their finally blocks.
            while (nested.TryPop(out var outer))
                Log.Contain(outer.Dispose);
        }
    }

    /// <summary>Runs up to the next yield and says whether the routine may be able to go on at once.</summary>
    bool Step()
    {
        // Clears a condition already met, so that it isn't tested again when nested steps end and
        // the outer ones go on.
        wait = default;
        if (!nested.Peek().MoveNext())
        {
            nested.Pop().Dispose();
            stopped |= nested.Count == 0;
            return true;
        }
        wait = nested.Peek().Current;
        due = Clock.Seconds(wait.RealTime) + wait.Duration;
        waitingSinceFrame = Clock.FrameCount;
        if (wait.Steps != null)
            nested.Push(wait.Steps.GetEnumerator());
        // Nested steps begin, and a condition is first tested, within the same Resume; other waits
        // end it.
        return wait.Steps != null || wait.Condition != null;
    }
}
