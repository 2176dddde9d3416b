/*
 * Each new call joins a shared list in its constructor. RunDue copies the calls whose time has
 * come into a sorted batch, runs those still pending, then drops ended calls and those of dead
 * owners from the list. A call made by a running action joins the list but not the batch, so it
 * waits for a later RunDue.
 */
namespace Tavo.Platform;

/// <summary>A call that waits for its time. Calls due in one frame run by their times, equal ones in the order they were made.</summary>
public sealed class DelayedCall
{
    static readonly List<DelayedCall> all = [], dueNow = [];

    readonly SceneObject owner;
    readonly float? interval;
    readonly bool realTime;
    double due;
    bool ended;

    internal DelayedCall(SceneObject owner, Action action, string? name, float delay, float? interval, bool realTime)
    {
        this.owner = owner;
        this.interval = interval;
        this.realTime = realTime;
        Action = action;
        Name = name;
        due = Clock.Seconds(realTime) + delay;
        all.Add(this);
    }

    public bool IsPending => !ended && owner.IsAlive;

    internal Action Action { get; }

    internal string? Name { get; }

    double Lateness => Clock.Seconds(realTime) - due;

    public void Cancel() => ended = true;

    internal static List<DelayedCall> Of(SceneObject owner) => all.FindAll(call => call.owner == owner && call.IsPending);

    internal static void RunDue()
    {
        GatherDue();
        foreach (var call in dueNow)
        {
            // An earlier action in this batch may have cancelled this call or destroyed its owner.
            if (!call.IsPending)
                continue;
            // Set before the action runs, so that a repeating call can cancel itself from inside
            // it.
            call.ended = call.interval == null;
            // Counts from the planned time, so lateness doesn't add up: due at 1 and run at 1.02,
            // a call every .5 is next due at 1.5.
            call.due += call.interval ?? 0;
            Log.Contain(call.Action);
        }
        dueNow.Clear();
        all.RemoveAll(call => !call.IsPending);
    }

    internal static void Reset() => all.Clear();

    static void GatherDue()
    {
        foreach (var call in all)
        {
            if (!Clock.HasReached(call.due, call.realTime))
                continue;
            int place = dueNow.Count;
            // Compares lateness, not due times, since calls may follow different clocks: .03 late
            // goes before .01 late.
            while (place > 0 && call.Lateness > dueNow[place - 1].Lateness + Clock.Tolerance)
                place--;
            dueNow.Insert(place, call);
        }
    }
}
