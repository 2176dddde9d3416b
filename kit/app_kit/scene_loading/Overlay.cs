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

    Tween? fadeIn, fadeOut, progressTween;

    protected Overlay()
    {
        FillsParent = true;
        View = Add(new LoadingView { Active = false, Opacity = 0 });
    }

    /// <summary>From the start of the fade-in to the end of the fade-out.</summary>
    public bool IsUp => View.Active;

    internal LoadingView View { get; }

    /// <summary>Answers the duration used; negative means the default. A fade of this kind that is running goes on.</summary>
    public virtual float TransitIn(float duration = -1, Action? callback = null)
    {
        duration = OrDefault(duration);
        if (fadeIn is { IsPlaying: true })
            return duration;

        if (!IsUp)
        {
            progressTween?.Kill();
            View.Progress = m_MinProgress;
            View.Active = true;
        }
        fadeOut?.Kill();
        fadeIn = View.FadeTo(1, duration).InRealTime().OnComplete(callback);
        return duration;
    }

    /// <inheritdoc cref="TransitIn"/>
    public float TransitOut(float duration = -1, Action? callback = null)
    {
        duration = OrDefault(duration);
        if (fadeOut is { IsPlaying: true })
            return duration;

        fadeIn?.Kill();
        fadeOut = View.FadeTo(0, duration).InRealTime().OnComplete(() =>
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
        progressTween?.Kill();
        progressTween = this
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
