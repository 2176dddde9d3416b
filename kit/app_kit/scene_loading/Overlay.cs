namespace TavoKit.Utility;

/// <summary>
/// A loading screen with a caption and a bar. While it is up it swallows all touches and the back key.
/// It moves in real time, and starting one fade stops the other.
/// </summary>
public abstract class Overlay<T> : SingletonNode<T> where T : Overlay<T>
{
    public float m_ProgressFillSpeed = .4f;
    public float m_MinProgress = .06f;
    public float m_DefaultTransitionDuration = .25f;
    public string m_DefaultLoadingText = "Loading...";

    Tween? _transitInSequence, _transitOutSequence, _setProgressTween;

    protected Overlay()
    {
        FillsParent = true;
        View = Add(new LoadingView { Active = false, Opacity = 0 });
    }

    /// <summary>From the start of the fade-in to the end of the fade-out.</summary>
    public bool IsUp => View.Active;

    /// <summary>Whether the next fade-in is a mere dip to the night, as between two matches of one game.</summary>
    public bool IsPlain { get; set; }

    internal LoadingView View { get; }

    /// <summary>Answers the duration used; negative means the default. A fade of this kind that is running goes on.</summary>
    public virtual float TransitIn(float duration = -1, Action? callback = null)
    {
        duration = OrDefault(duration);
        if (_transitInSequence is { IsPlaying: true })
            return duration;

        if (!IsUp)
        {
            _setProgressTween?.Kill();
            View.Progress = m_MinProgress;
            View.Active = true;
        }
        View.Dress(IsPlain);
        _transitOutSequence?.Kill();
        _transitInSequence = View.FadeTo(1, duration).InRealTime().OnComplete(callback);
        return duration;
    }

    /// <inheritdoc cref="TransitIn"/>
    public float TransitOut(float duration = -1, Action? callback = null)
    {
        duration = OrDefault(duration);
        if (_transitOutSequence is { IsPlaying: true })
            return duration;

        _transitInSequence?.Kill();
        _transitOutSequence = View.FadeTo(0, duration).InRealTime().OnComplete(() =>
        {
            View.Active = false;
            ToggleProgressBar(false);
            callback?.Invoke();
        });
        return duration;
    }

    /// <summary>Leads the bar from where it stands towards a value from 0 to 1.</summary>
    public void SetProgress(float progress)
    {
        _setProgressTween?.Kill();
        _setProgressTween = this
            .TweenValue(View.Progress, Math.Clamp(progress, m_MinProgress, 1), m_ProgressFillSpeed, value => View.Progress = value)
            .SetEase(Ease.OutExpo)
            .InRealTime();
    }

    public void ToggleProgressBar(bool toggle) => View.ShowsBar = toggle;

    public void SetLoadingText(string text) => View.Caption = text;

    public void ResetLoadingText() => SetLoadingText(m_DefaultLoadingText);

    protected override void OnCreated() => ResetLoadingText();

    float OrDefault(float duration) => duration < 0 ? m_DefaultTransitionDuration : duration;
}
