using Tavo.Kit;

namespace CARROM;

/// <summary>The banner over the middle of the board. Play goes on under it.</summary>
public sealed class Notify : Node
{
    const float FadeSeconds = .14f, SheerOpacity = .25f;

    static readonly Vector2 BoxSize = new(584, 110);

    readonly Banner m_NotifyBox = new("", Ramp.Red) { Size = BoxSize, FadesAsOne = true };
    readonly Ticker mNotifyTick = new();

    public Notify()
    {
        (Size, FadesAsOne) = (BoxSize, true);
        Children = [m_NotifyBox];
        DeactivatePanel();
    }

    /// <summary>Lets the pieces under it be seen, for someone who is aiming.</summary>
    public bool IsSheer { get; set; }

    public void Warm(params Ramp[] ramps) =>
        SceneRenderer.WarmSamples(this, [.. ramps.Select(ramp => new Banner("", ramp) { Size = BoxSize })]);

    public void Dress(Ramp ramp, Sprite? emblem) => (m_NotifyBox.Ramp, m_NotifyBox.Emblem) = (ramp, emblem);

    /// <summary>Takes the place of the notice that is up.</summary>
    public void NotifyNow(string title, string subText, float duration)
    {
        (m_NotifyBox.Title, m_NotifyBox.Line) = (title, subText);
        (Active, Opacity) = (true, 1);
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

    protected override void OnFrame()
    {
        mNotifyTick.Advance();
        Opacity = Opacity.Towards(IsSheer ? SheerOpacity : 1, Clock.Delta / FadeSeconds);
    }
}
