using Tavo.Kit;

namespace CARROM;

/// <summary>The banner over the middle of the board. Play goes on under it.</summary>
public sealed class Notify : Node
{
    const float FadeSeconds = .14f;

    readonly Banner m_NotifyBox = new("", Ramp.Red) { Size = new(584, 110), FadesAsOne = true };
    readonly Ticker mNotifyTick = new();

    public Notify()
    {
        Children = [m_NotifyBox];
        DeactivatePanel();
    }

    public void Dress(Ramp ramp, Sprite? emblem) => (m_NotifyBox.Ramp, m_NotifyBox.Emblem) = (ramp, emblem);

    /// <summary>Takes the place of the notice that is up.</summary>
    public void NotifyNow(string title, string subText, float duration)
    {
        (m_NotifyBox.Title, m_NotifyBox.Line) = (title, subText);
        Active = true;
        m_NotifyBox.KillTweens();
        m_NotifyBox.Opacity = 1;
        m_NotifyBox.PopIn();
        m_NotifyBox.FadeTo(0, FadeSeconds).SetDelay(duration - FadeSeconds);
        mNotifyTick.RunAfter(duration, DeactivatePanel);
    }

    public void DeactivatePanel()
    {
        mNotifyTick.Reset();
        m_NotifyBox.Title = m_NotifyBox.Line = "";
        m_NotifyBox.Scale = Vector2.Zero;
        Active = false;
    }

    protected override void OnFrame() => mNotifyTick.Advance();
}
