namespace Tavo.Platform;

public enum LoopType { Restart, BackAndForth, Incremental }

/// <summary>
/// A change over time. It plays from the moment it is made, also on hidden nodes, and ends silently with its target.
/// Its completion always runs unless it was killed. A callback may start, stop or destroy anything.
/// </summary>
public abstract partial class Tween
{
    public const int Forever = -1;

    Action? onStart, onComplete, onRewind;
    Action<float>? onUpdate;
    LoopType loopType;
    int loops = 1, loop;
    double position;
    float delayPassed;
    bool begun, killed, paused, backwards, kept;

    private protected Tween(SceneObject target)
    {
        Target = target;
        Tweens.Add(this);
    }

    /// <summary>False once it is killed, has lost its target, or has completed without being kept.</summary>
    public bool IsAlive => !killed && Target.IsAlive;

    public bool IsPlaying => IsAlive && !paused && (backwards ? position > 0 || IsComplete : !IsComplete);

    public bool IsComplete { get; private set; }

    /// <summary>Of one loop, in seconds.</summary>
    public float Duration { get; private protected set; }

    internal SceneObject Target { get; }

    internal bool HasEnded => killed;

    internal float Delay { get; private set; }

    internal double Length => loops == Forever ? double.PositiveInfinity : (double)Duration * loops;

    /// <summary>Counts the moves along the tween's time.</summary>
    private protected int Journey { get; private set; }

    public void Pause() => paused = true;

    /// <summary>Goes on from where it stands, in the direction it had.</summary>
    public void Play() => paused = false;

    public void PlayForward() => paused = backwards = false;

    /// <summary>Runs back from where it stands. A tween that has ended must have been kept.</summary>
    public void PlayBackwards() => (paused, backwards) = (false, true);

    /// <summary>Back to the start at once, paused.</summary>
    public void Rewind()
    {
        if (!IsAlive)
            return;
        Return();
        delayPassed = 0;
        paused = true;
    }

    public void Restart()
    {
        Rewind();
        PlayForward();
    }

    /// <summary>Stops where it is, without completion.</summary>
    public void Kill()
    {
        if (killed)
            return;
        killed = true;
        Abandon();
    }

    /// <summary>Jumps to the end state and runs the completion. An endless tween has no end and goes on.</summary>
    public void Complete()
    {
        if (!IsAlive || IsComplete || loops == Forever)
            return;
        backwards = false;
        Travel(double.PositiveInfinity);
    }

    internal void Advance(float seconds)
    {
        if (!IsPlaying)
            return;
        if (backwards)
        {
            Travel(position - seconds);
            return;
        }
        float waited = MathF.Min(seconds, Delay - delayPassed);
        delayPassed += waited;
        if (delayPassed + Clock.Tolerance >= Delay)
            Travel(position + seconds - waited);
    }

    /// <summary>Moves to a moment of the tween's own time, with every callback on the way.</summary>
    internal void Travel(double moment)
    {
        int journey = ++Journey;
        if (!begun)
        {
            begun = true;
            Begin();
            Log.Contain(onStart);
        }
        bool ends = moment + Clock.Tolerance >= Length && !backwards;
        if (!IsStillOn(journey) || (ends && IsComplete))
            return;
        IsComplete = false;
        Seek(ends ? Length : Math.Max(0, moment), silently: false);
        if (IsStillOn(journey))
            Log.Contain(onUpdate, Duration > 0 ? (float)(position / Duration - loop) : 1);
        if (!IsStillOn(journey))
            return;
        if (ends)
            Finish(leftOver: double.IsFinite(moment) ? moment - Length : 0);
        else if (backwards && moment <= 0)
            Log.Contain(onRewind);
    }

    /// <summary>Shows the start again, without callbacks.</summary>
    internal void Return()
    {
        Journey++;
        IsComplete = false;
        if (begun && IsAlive)
            Seek(0, silently: true);
    }

    /// <summary>False when a callback on the way has killed, finished or rewound the tween: its order is the newer one.</summary>
    private protected bool IsStillOn(int journey) => IsAlive && Journey == journey;

    /// <summary>Takes the values to start from; runs once, when the delay is over.</summary>
    private protected virtual void Begin() { }

    /// <summary>Shows a moment of one loop, after <paramref name="increments"/> whole ways.</summary>
    private protected abstract void Show(float time, int increments, bool silently);

    /// <summary>Undoes what must not stay when the tween is cut short.</summary>
    private protected virtual void Abandon() { }

    void Seek(double moment, bool silently)
    {
        int journey = Journey;
        position = moment;
        int lastLoop = loops == Forever ? int.MaxValue : loops - 1;
        int wanted = Duration > 0 ? (int)Math.Min(moment / Duration, lastLoop) : 0;
        while (loop != wanted)
        {
            bool onwards = wanted > loop;
            ShowInLoop(onwards ? Duration : 0, silently);
            if (!IsStillOn(journey))
                return;
            loop += onwards ? 1 : -1;
            if (loopType != LoopType.BackAndForth)
                ShowInLoop(onwards ? 0 : Duration, silently: true);
        }
        ShowInLoop(moment >= Length ? Duration : (float)(moment - (double)loop * Duration), silently);
    }

    void ShowInLoop(float time, bool silently) => Show(
        loopType == LoopType.BackAndForth && loop % 2 == 1 ? Duration - time : time,
        loopType == LoopType.Incremental ? loop : 0,
        silently);

    void Finish(double leftOver)
    {
        IsComplete = true;
        Tweens.CarryInto(onComplete, (float)Math.Max(0, leftOver));
        // The completion may have restarted it.
        killed |= IsComplete && !kept && !backwards;
    }
}
