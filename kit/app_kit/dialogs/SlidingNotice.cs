namespace TavoKit.Utility;

/// <summary>A line on a pill that slides in from above the screen, rests and leaves, in real time. It takes no touches.</summary>
public abstract class SlidingNotice<T> : SingletonNode<T> where T : SlidingNotice<T>
{
    public float m_AnimationDuration = .25f;
    public float m_ShowDuration = 1;

    protected readonly Label m_Text;
    protected readonly Node pill;

    readonly Vector2 _initialPos;
    readonly string restingText;
    Tween? _showSeq, _hideSeq;

    /// <param name="restingText">What the label reads while the notice is out of sight.</param>
    /// <param name="height">How far above the screen it waits.</param>
    protected SlidingNotice(string restingText, float height)
    {
        this.restingText = restingText;
        FillsParent = true;
        LetsTouchesThrough = true;
        _initialPos = new(0, height);
        m_Text = new Label(restingText, TextStyle.OnCream(24)) { Pivot = new(0, .5f) };
        pill = Add(new Drawing(DrawPill, "Notice") { Place = Place.Top.Up(height), Active = false, Children = [m_Text] });
    }

    /// <summary>The text while the notice is in sight; otherwise none.</summary>
    public string? ShownText => pill.Active ? m_Text.Text : null;

    public void Hide()
    {
        StopSliding();
        _hideSeq = pill.MoveAnchoredTo(_initialPos, m_AnimationDuration).SetEase(Ease.InBack).InRealTime().OnComplete(() =>
        {
            pill.Active = false;
            m_Text.Text = restingText;
        });
    }

    /// <param name="target">From the pill's anchor on the top edge.</param>
    /// <param name="duration">Seconds that it rests before it hides by itself; negative means <see cref="m_ShowDuration"/>.</param>
    protected void SlideIn(Vector2 target, float duration, bool autoHide = true)
    {
        if (_showSeq is { IsPlaying: true })
            pill.AnchoredPosition = target;
        StopSliding();
        pill.Active = true;

        var show = this.Sequence().Append(pill.MoveAnchoredTo(target, m_AnimationDuration).SetEase(Ease.OutBack));
        if (autoHide)
            show.AppendPause(duration < 0 ? m_ShowDuration : duration).AppendCall(Hide);
        _showSeq = show.InRealTime();
    }

    protected abstract void DrawPill(Painter painter, Rect area);

    protected static void DrawSign(Painter painter, Sprite sign, Ramp ramp, Vector2 middle, float radius)
    {
        painter.Circle(middle + Vector2.UnitY, radius + 2.5f, ramp.Deep);
        painter.Circle(middle, radius, Brush.Vertical(ramp.Light, ramp.Base));
        painter.Sign(sign, middle, 1.25f * radius, ramp.Deep);
    }

    void StopSliding()
    {
        _showSeq?.Kill();
        _hideSeq?.Kill();
    }
}
