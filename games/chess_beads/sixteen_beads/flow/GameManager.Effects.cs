/*
 * Holds the manager's visual effects, which PlayGame starts and stops as beads are picked and
 * moved. The glow is driven by two clocks: OnFrame grows and fades it, and a repeating call to
 * ResetEffect starts the pulse again. The announcements run as tweens, which HideKillTexts can
 * break off.
 */
using Tavo.Kit;

namespace SixteenBeads;

// What the board asks to have shown: the glow on the picked bead, the move lines and the announcement of a chain.
public sealed partial class GameManager
{
    public const float KillTextScale = .75f;

    const float GlowPeriod = 1, GlowScale = 1.7f, GlowPace = 5;
    const float KillTextSeconds = .7f, KillTextRest = .3f;

    /// <summary>How far above their points the lines and the glow lie.</summary>
    public float BoardConst = 0, GlowConst = 0;

    public required Node m_BeadGlow;
    public required IReadOnlyList<Node> m_LineImgs;
    public required Node m_DoubleKillText, m_TripleKillText, m_MultiKillText;

    /// <summary>
    /// PlayGame.Picked relies on this to tell whether a bead's targets are on show, so the glow is
    /// state as well as decoration.
    /// </summary>
    public bool isBeadsGlowEffectRun => m_BeadGlow.Active;

    public void StartEffect(Vector2 position)
    {
        m_BeadGlow.Position = position + new Vector2(0, GlowConst);
        // A glow that already runs is only moved; starting the timer again would stack a second
        // repeating reset on the first.
        if (!isBeadsGlowEffectRun)
        {
            m_BeadGlow.Active = true;
            ResetEffect();
            Every(GlowPeriod, ResetEffect);
        }
        GrowGlow();
    }

    public void StopEffect()
    {
        m_BeadGlow.Active = false;
        CancelCalls(ResetEffect);
    }

    public void DrawLineIndicate(Vector2 from, Vector2 to, int index)
    {
        var lift = new Vector2(0, BoardConst);
        if (index < m_LineImgs.Count)
            BeadMarks.LayRod(m_LineImgs[index], from + lift, to + lift, GameData.LineWidth);
    }

    /// <summary>
    /// Lines are hidden by zero size, not by Active.
    /// </summary>
    public void ClearLindeIndicate()
    {
        foreach (var line in m_LineImgs)
            line.Size = Vector2.Zero;
    }

    /// <summary>Announces a turn of two or more captures, and starts the count anew.</summary>
    public void ShowKillText()
    {
        var text = GameData.countKillForText switch
        {
            < 2 => null,
            2 => m_DoubleKillText,
            3 => m_TripleKillText,
            _ => m_MultiKillText,
        };
        // Cleared even when nothing is announced, so a single capture can't add to the next turn's
        // count.
        GameData.countKillForText = 0;
        if (text == null)
            return;

        // Breaks off an older announcement and sets the scale to zero, from which the new one
        // grows. It then lasts .7 + .3 + .7 = 1.7 seconds.
        HideKillTexts();
        text.Active = true;
        text.Sequence()
            .Append(text.ScaleTo(KillTextScale, KillTextSeconds).SetEase(Ease.OutBack))
            .AppendPause(KillTextRest)
            .Append(text.ScaleTo(0, KillTextSeconds).SetEase(Ease.InBack))
            .OnComplete(() => text.Active = false);
    }

    protected override void OnFrame()
    {
        if (isBeadsGlowEffectRun)
            GrowGlow();
    }

    void GrowGlow()
    {
        // Each frame covers a share of the distance left, so the pulse starts fast and slows down.
        // At 60 frames a second the share is 5 / 60, about .083: the first frame takes the scale
        // from 1 to about 1.058 and the opacity from 1 to about .917.
        float share = GlowPace * Clock.Delta;
        m_BeadGlow.Scale = new(float.Lerp(m_BeadGlow.Scale.X, GlowScale, share));
        m_BeadGlow.Opacity = float.Lerp(m_BeadGlow.Opacity, 0, share);
    }

    void ResetEffect()
    {
        m_BeadGlow.Scale = Vector2.One;
        m_BeadGlow.Opacity = 1;
    }

    void HideKillTexts()
    {
        foreach (var text in new[] { m_DoubleKillText, m_TripleKillText, m_MultiKillText })
        {
            // The tweens must be stopped before the scale is set, or a running one would overwrite
            // it.
            text.KillTweens();
            text.Scale = Vector2.Zero;
            text.Active = false;
        }
    }
}
