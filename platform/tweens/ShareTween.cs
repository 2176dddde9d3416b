namespace Tavo.Platform;

/// <summary>Every tween but a sequence: a way from share 0 to share 1.</summary>
sealed class ShareTween : Tween
{
    readonly Func<float>? measure;
    readonly Action<float> show;
    bool actedAtOnce, isBroken;

    /// <param name="measure">Takes the values to start from and gives the length of the way.</param>
    public ShareTween(SceneObject target, float seconds, Func<float>? measure, Action<float> show) : base(target)
    {
        this.measure = measure;
        this.show = show;
        Duration = MathF.Max(0, seconds);
        if (Duration > 0 || !target.IsAlive)
            return;
        // Without duration the end state shows in this call. The callbacks, not yet chained on, follow with the tweens.
        measure?.Invoke();
        show(1);
        actedAtOnce = true;
    }

    /// <summary>For a punch or shake, which must put its object back.</summary>
    public bool ReturnsWhenKilled { get; init; }

    private protected override void Begin()
    {
        if (actedAtOnce)
            return;
        float length = 0;
        try
        {
            length = measure?.Invoke() ?? 1;
        }
        catch (Exception error)
        {
            Break(error);
        }
        if (IsBySpeed && Duration > 0)
            Duration = length / Duration;
    }

    private protected override void Show(float time, int increments, bool silently)
    {
        if (actedAtOnce)
            actedAtOnce = false;
        else
            ShowShare(increments + (Duration > 0 ? Eased(time / Duration) : silently ? 0 : 1));
    }

    private protected override void Postpone()
    {
        if (actedAtOnce)
            show(0);
        actedAtOnce = false;
    }

    private protected override void Abandon()
    {
        if (ReturnsWhenKilled)
            ShowShare(1);
    }

    void ShowShare(float share)
    {
        try
        {
            if (!isBroken)
                show(share);
        }
        catch (Exception error)
        {
            Break(error);
        }
    }

    /// <summary>It shows nothing any more, but its time runs on: a turn may hang on its completion.</summary>
    void Break(Exception error)
    {
        isBroken = true;
        Log.Error(error);
    }
}
