using Tavo.Kit;

namespace TavoKit.Utility;

/// <summary>The round sign at the left of a toast.</summary>
public enum ToastSign { Information, Success, Failure }

/// <summary>The app's one toast: a short line that slides in at the top of the screen. It takes no touches.</summary>
public sealed class ToastNotification : SingletonNode<ToastNotification>
{
    const string RestingText = "Toast Notification";
    const float Height = 64, TextLeft = 70, TextRight = 30, WidestText = 560;

    static readonly TextStyle Style = TextStyle.OnCream(24);

    public float m_AnimationDuration = .25f;
    public float m_ShowDuration = 1;

    readonly Vector2 _initialPos = new(0, Height);
    readonly Label m_Text;
    readonly Node pill;
    ToastSign shownSign;
    Tween? _showSeq, _hideSeq;

    public ToastNotification()
    {
        FillsParent = true;
        LetsTouchesThrough = true;
        m_Text = new Label(RestingText, Style) { Pivot = new(0, .5f), Align = TextAlign.Left, Wrap = true };
        m_Text.Place = Place.LeftEdge.Right(TextLeft);
        pill = Add(new Drawing(DrawPill, "Toast") { Place = Place.Top.Up(_initialPos.Y), Active = false, Children = [m_Text] });
    }

    /// <summary>The text while the toast is in sight; otherwise none.</summary>
    public string? ShownText => pill.Active ? m_Text.Text : null;

    /// <summary>From the middle of the top edge: below a portrait screen's header, above a table's trick.</summary>
    static Vector2 TargetPoint => new(0, Screen.IsLandscape ? -64 : -190);

    /// <param name="duration">Seconds that it rests before it hides by itself; negative means <see cref="m_ShowDuration"/>.</param>
    public void Show(string text, bool autoHide = true, float duration = -1, ToastSign sign = ToastSign.Information)
    {
        if (_showSeq is { IsPlaying: true })
            pill.AnchoredPosition = TargetPoint;
        _showSeq?.Kill();
        _hideSeq?.Kill();

        SetText(text);
        shownSign = sign;
        pill.Active = true;
        AudioManager.Instance?.PlayAudioClip(Sounds.Toast);

        var show = this.Sequence().Append(pill.MoveAnchoredTo(TargetPoint, m_AnimationDuration).SetEase(Ease.OutBack));
        if (autoHide)
            show.AppendPause(duration < 0 ? m_ShowDuration : duration).AppendCall(Hide);
        _showSeq = show.InRealTime();
    }

    public void Hide()
    {
        _showSeq?.Kill();
        _hideSeq?.Kill();
        _hideSeq = pill.MoveAnchoredTo(_initialPos, m_AnimationDuration).SetEase(Ease.InBack).InRealTime().OnComplete(() =>
        {
            pill.Active = false;
            m_Text.Text = RestingText;
        });
    }

    /// <summary>The pill is as wide as its line; a line too long for the screen is broken.</summary>
    void SetText(string text)
    {
        m_Text.Text = text;
        m_Text.Size = default;
        if (m_Text.Size.X > WidestText)
            m_Text.Size = new(WidestText, 0);
        pill.Size = new(TextLeft + m_Text.Size.X + TextRight, MathF.Max(Height, m_Text.Size.Y + 24));
    }

    void DrawPill(Painter painter, Rect area)
    {
        const float Radius = Height / 2;
        painter.Fill(area.Moved(0, 7), Radius, Palette.Shadow.WithAlpha(.38f));
        painter.Fill(area.Grown(3), Radius + 3, Surfaces.PaperContour);
        painter.Fill(area, Radius, Brush.Vertical(Colour.Hex(0xFFFDF7), Ramp.Cream.Base));

        var (ramp, glyph) = shownSign switch
        {
            ToastSign.Success => (Ramp.Green, Signs.Tick),
            ToastSign.Failure => (Ramp.Red, Signs.Close),
            _ => (Ramp.Blue, Signs.Info),
        };
        var middle = new Vector2(Radius, area.Height / 2 - 1);
        painter.Circle(middle + Vector2.UnitY, 23, ramp.Deep);
        painter.Circle(middle, 20.5f, Brush.Vertical(ramp.Light, ramp.Base));
        painter.Sign(glyph, middle, 26, ramp.Deep);
    }
}
