/*
 * Draws an arrow at the screen's edge for each counted guard, and for the power-up, when its point
 * lies outside the area. SetupIndicatorsOnStart waits Delay seconds, then ShowIndicators takes the
 * guard count and checks for an active power-up. From then on RemoveIndicator and
 * HidePowerUpIndicator take arrows away, while Draw reads the live positions.
 */
using static Huntsman2D.Managers;

namespace Huntsman2D;

/// <summary>Arrows along the screen's edges, towards the guards and the power-up that are out of sight.</summary>
sealed class OffscreenIndicator : SingletonNode<OffscreenIndicator>
{
    const float Delay = 2;

    /// <summary>Where the arrows stand: clear of the edges, and below the header.</summary>
    static readonly Rect Track = new(30, 190, 660, 1056);

    public bool showIndicators, showPowerupIndicator;

    int indicatorCount;

    public OffscreenIndicator() => FillsParent = true;

    public void SetupIndicatorsOnStart() => After(Delay, ShowIndicators);

    public void RemoveIndicator() => indicatorCount = Math.Max(0, indicatorCount - 1);

    public void HidePowerUpIndicator() => showPowerupIndicator = false;

    protected override void Draw(Painter painter)
    {
        if (!showIndicators || Game.isLevelComplete || !Game.gameStarted)
            return;
        // Bounded by both numbers, so the index stays in range whether the count or the list
        // shrinks first.
        for (int index = 0; index < Math.Min(indicatorCount, Enemies.enemyEntities.Count); index++)
            PointAt(painter, Enemies.enemyEntities[index], Art.GuardArrow);
        // Relies on powerUpTransform being set for as long as the flag is true; ShowIndicators
        // raises it only for an active one.
        if (showPowerupIndicator)
            PointAt(painter, PowerManager.Instance!.powerUpTransform!, Art.PowerArrow);
    }

    void ShowIndicators()
    {
        (showIndicators, indicatorCount) = (true, Enemies.enemyEntities.Count);
        showPowerupIndicator = PowerManager.Instance!.powerUpTransform is { Active: true };
    }

    void PointAt(Painter painter, Node target, Sprite arrow)
    {
        var place = PainterPoint(target.DesignPosition);
        if (Area.Contains(place))
            return;
        // Height is tested first, so a corner counts as above or below. A target at (-40, -10)
        // gets 0 degrees and is clamped to (30, 190); one at (-40, 300) gets -90 and stands at
        // (30, 300).
        float degrees = place.Y <= 0 ? 0 : place.Y >= Size.Y ? 180 : place.X < 0 ? -90 : 90;
        using (painter.At(Vector2.Clamp(place, Track.Min, Track.Max), degrees: degrees))
            painter.Put(arrow);
    }
}
