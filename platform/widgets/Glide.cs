namespace Tavo.Platform;

/// <summary>A number on its way to a goal in real time. It is worked out when read, so a widget at rest costs nothing.</summary>
struct Glide
{
    float from;
    float goal;
    float seconds;
    double start;
    bool overshoots;

    public readonly float Value
    {
        get
        {
            float passed = (float)(Clock.Seconds(real: true) - start);
            return passed >= seconds ? goal : float.Lerp(from, goal, (overshoots ? Ease.OutBack : Ease.OutCubic).At(passed / seconds));
        }
    }

    public void To(float value, float duration, bool overshoot = false)
    {
        if (value != goal || duration == 0)
            (from, goal, seconds, start, overshoots) = (Value, value, duration, Clock.Seconds(real: true), overshoot);
    }

    /// <summary>Starts the way at a value of its own.</summary>
    public void FromTo(float first, float value, float duration, bool overshoot = false)
    {
        To(first, 0);
        To(value, duration, overshoot);
    }
}
