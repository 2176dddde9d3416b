using Tavo.Kit;

namespace TavoKit.Utility;

/// <summary>The round sign at the left of a toast.</summary>
public enum ToastSign { Information, Success, Failure }

/// <summary>The app's one toast: a short line at the top of the screen.</summary>
public sealed class ToastNotification : SlidingNotice<ToastNotification>
{
    const float Height = 64, TextLeft = 70, TextRight = 30, WidestText = 560;

    ToastSign shownSign;

    public ToastNotification() : base("Toast Notification", Height)
    {
        m_Text.Place = Place.LeftEdge.Right(TextLeft);
        m_Text.Align = TextAlign.Left;
        m_Text.Wrap = true;
    }

    /// <summary>From the middle of the top edge: below a portrait screen's header, above a table's trick.</summary>
    static Vector2 m_TargetPoint => new(0, Screen.IsLandscape ? -64 : -190);

    /// <param name="duration">Seconds that it rests before it hides by itself; negative means the usual time.</param>
    public void Show(string text, bool autoHide = true, float duration = -1, ToastSign sign = ToastSign.Information)
    {
        SetText(text);
        shownSign = sign;
        SlideIn(m_TargetPoint, duration, autoHide);
        Sounds.Toast.Play();
    }

    protected override void DrawPill(Painter painter, Rect area)
    {
        const float Radius = Height / 2;
        painter.Fill(area.Moved(0, 7), Radius, Palette.Shadow.WithAlpha(.38f));
        painter.Fill(area.Grown(3), Radius + 3, Surfaces.PaperContour);
        painter.Fill(area, Radius, Brush.Vertical(Surfaces.PaperTop, Ramp.Cream.Base));

        var (ramp, glyph) = shownSign switch
        {
            ToastSign.Success => (Ramp.Green, Signs.Tick),
            ToastSign.Failure => (Ramp.Red, Signs.Close),
            _ => (Ramp.Blue, Signs.Info),
        };
        DrawSign(painter, glyph, ramp, new(Radius, area.Height / 2 - 1), radius: 20.5f);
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
}
