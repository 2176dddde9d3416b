namespace Tavo.Platform;

/// <summary>
/// Tweens, pauses and calls on one time line. Each tween takes its start values when its turn first comes, so the loops of a
/// sequence never add up.
/// </summary>
public sealed class Sequence : Tween
{
    readonly List<Entry> entries = [];
    float lastStart;

    internal Sequence(SceneObject target) : base(target) => SetEase(Ease.Linear);

    /// <summary>After all that is in the sequence.</summary>
    public Sequence Append(Tween tween) => Insert(lastStart = Duration, tween);

    /// <summary>Together with what was appended last.</summary>
    public Sequence Join(Tween tween) => Insert(lastStart, tween);

    public Sequence Insert(float at, Tween tween)
    {
        if (double.IsInfinity(tween.Length))
            throw new ArgumentException("An endless tween can't be part of a sequence");
        tween.Nest();
        return Add(new Entry(at + tween.Delay, (float)tween.Length, tween, null));
    }

    public Sequence AppendPause(float seconds)
    {
        lastStart = Duration;
        Duration += seconds;
        return this;
    }

    public Sequence AppendCall(Action call) => InsertCall(lastStart = Duration, call);

    public Sequence InsertCall(float at, Action call) => Add(new Entry(at, 0, null, call));

    private protected override void Show(float time, int increments, bool silently)
    {
        if (Duration > 0)
            time = Eased(time / Duration) * Duration;
        bool atStart = silently && time <= 0;
        int journey = Journey;

        // What lies ahead is undone last to first, so that each value returns to what its earliest tween found.
        for (int index = entries.Count - 1; index >= 0; index--)
        {
            var entry = entries[index];
            if (!entry.Reached || (entry.IsDueAt(time) && !atStart))
                continue;
            entry.Reached = false;
            entry.Tween?.Return();
        }
        for (int index = 0; index < entries.Count && IsStillOn(journey) && !atStart && entries[index].IsDueAt(time); index++)
        {
            var entry = entries[index];
            bool first = !entry.Reached;
            entry.Reached = true;
            if (entry.Tween is { IsAlive: true } tween)
                tween.Travel(time >= Duration ? tween.Length : time - entry.Start);
            else if (first && !silently)
                Log.Contain(entry.Call);
        }
    }

    private protected override void Abandon()
    {
        foreach (var entry in entries)
            entry.Tween?.Kill();
    }

    Sequence Add(Entry entry)
    {
        entries.Insert(entries.FindLastIndex(other => other.Start <= entry.Start) + 1, entry);
        Duration = MathF.Max(Duration, entry.Start + entry.Length);
        return this;
    }

    sealed record Entry(float Start, float Length, Tween? Tween, Action? Call)
    {
        public bool Reached { get; set; }

        public bool IsDueAt(float time) => time + Clock.Tolerance >= Start;
    }
}
