/*
 * Loops a pale copy of a card, with a pointing hand on it, from a hand slot to a target cell,
 * while that cell's ping mark fades again and again. Show calls Clear first, so one hint at most
 * is up, and previousHintCell remembers whose ping has to be stopped.
 */
using Tavo.Kit;

namespace ZandolMatch3;

/// <summary>A pale copy of a card that a hand carries again and again to the cell it belongs in.</summary>
public sealed class GhostHint : Node
{
    public const float HandSize = 92;
    const float PingSeconds = 1;

    public Vector2 m_StartScale = Vector2.One, m_EndScale = Vector2.One;
    public float m_Duration = 3;

    ZI_Cell? previousHintCell;

    public GhostHint() => LetsTouchesThrough = true;

    public void Show(ZI_Card card, Node slot, ZI_Cell cell)
    {
        Clear();
        var ghost = Add(new Node("Ghost") { Scale = m_StartScale });
        ghost.DesignPosition = slot.DesignPosition;
        ZI_CardData.Build(card, ghost).Node.Opacity = .75f;
        ghost.Add(new PointingHand(HandSize));
        ghost.MoveDesignTo(cell.DesignPosition, m_Duration).SetEase(Ease.InOutSine).SetLoops(Tween.Forever);
        ghost.ScaleTo(m_EndScale, m_Duration).SetEase(Ease.InOutSine).SetLoops(Tween.Forever);

        previousHintCell = cell;
        (cell.PingImage.Active, cell.PingImage.Opacity) = (true, 1);
        cell.PingImage.FadeTo(0, PingSeconds).SetEase(Ease.InCubic).SetLoops(Tween.Forever);
    }

    public void Clear()
    {
        DestroyChildren();
        // The ping picture is the cell's own child, so destroying the children here does not end
        // its endless fade.
        previousHintCell?.PingImage.KillTweens();
        previousHintCell?.PingImage.Active = false;
    }
}
