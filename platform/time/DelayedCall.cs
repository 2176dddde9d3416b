namespace Tavo.Platform;

/// <summary>A call that waits for its time. Calls due in one frame run in the order they were made.</summary>
public sealed class DelayedCall
{
    static readonly List<DelayedCall> all = [];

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

    public void Cancel() => ended = true;

    internal static List<DelayedCall> Of(SceneObject owner) => all.FindAll(call => call.owner == owner && call.IsPending);

    internal static void RunDue()
    {
        for (int index = 0, count = all.Count; index < count; index++)
        {
            var call = all[index];
            if (!call.IsPending || !Clock.HasReached(call.due, call.realTime))
                continue;
            call.ended = call.interval == null;
            call.due += call.interval ?? 0;
            Log.Contain(call.Action);
        }
        all.RemoveAll(call => !call.IsPending);
    }

    internal static void Reset() => all.Clear();
}
