namespace Tavo.Platform;

// Settings are chained onto the call that makes the tween. Each callback replaces an earlier one of its kind.
public abstract partial class Tween
{
    Ease ease = Ease.OutQuad;
    float? easeStrength;

    internal bool UsesRealTime { get; private set; }

    internal bool UsesPhysicsTime { get; private set; }

    /// <summary>Whether a sequence plays it, in place of the clock.</summary>
    internal bool IsNested { get; private set; }

    /// <summary>Time to start with, when it was made by a callback in the middle of a frame's tweens.</summary>
    internal float HeadStart { get; set; }

    private protected bool IsBySpeed { get; private set; }

    /// <inheritdoc cref="Easing.At"/>
    public Tween SetEase(Ease curve, float? strength = null)
    {
        (ease, easeStrength) = (curve, strength);
        return this;
    }

    public Tween SetDelay(float seconds)
    {
        Delay = MathF.Max(0, seconds);
        if (Delay > 0)
            Postpone();
        return this;
    }

    /// <summary>Plays <paramref name="count"/> times in all, or <see cref="Forever"/>.</summary>
    public Tween SetLoops(int count, LoopType type = LoopType.Restart)
    {
        (loops, loopType) = (count < 0 ? Forever : Math.Max(1, count), type);
        return this;
    }

    /// <summary>Goes back and forth until it is killed.</summary>
    public Tween Sway(Ease curve = Ease.InOutSine) => SetEase(curve).SetLoops(Forever, LoopType.BackAndForth);

    /// <summary>Reads the duration as units a second. Not within a sequence, which needs its times beforehand.</summary>
    public Tween BySpeed()
    {
        IsBySpeed = true;
        return this;
    }

    public Tween InRealTime()
    {
        UsesRealTime = true;
        return this;
    }

    public Tween InPhysicsTime()
    {
        UsesPhysicsTime = true;
        return this;
    }

    /// <summary>Waits for <see cref="Play"/>.</summary>
    public Tween Paused()
    {
        paused = true;
        Postpone();
        return this;
    }

    /// <summary>Stays after its end, to be restarted or played backwards.</summary>
    public Tween Keep()
    {
        kept = true;
        return this;
    }

    public Tween OnStart(Action? callback)
    {
        onStart = callback;
        return this;
    }

    /// <summary>After each step, with the elapsed share of the loop.</summary>
    public Tween OnUpdate(Action<float>? callback)
    {
        onUpdate = callback;
        return this;
    }

    public Tween OnComplete(Action? callback)
    {
        onComplete = callback;
        return this;
    }

    /// <summary>When it has run back to its start.</summary>
    public Tween OnRewind(Action? callback)
    {
        onRewind = callback;
        return this;
    }

    internal void Nest()
    {
        IsNested = kept = true;
        Postpone();
    }

    private protected float Eased(float share) => ease.At(share, easeStrength);

    /// <summary>Told that the tween is not to act at the moment it was made.</summary>
    private protected virtual void Postpone() { }
}
