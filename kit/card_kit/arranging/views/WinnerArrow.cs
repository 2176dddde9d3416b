/*
 * Springs up at a given place, turned towards the winner, and shrinks away by itself: the growing
 * tween's completion starts the hiding one, about .85 seconds in all.
 */
namespace VELTO_KIT;

/// <summary>A gold medal with a point, which shows for a moment who has won a round.</summary>
public sealed class WinnerArrow : Node
{
    const float Radius = 42, ShownScale = .85f, GrowSeconds = .25f, RestSeconds = .5f, LeaveSeconds = .1f;

    /// <summary>
    /// The base lies at y = 6 - 42 = -36, within the medal's radius, so the medal painted over it
    /// hides the joint.
    /// </summary>
    static readonly Shape tip = Shape.Polygon(new(-19, 6 - Radius), new(0, -30 - Radius), new(19, 6 - Radius));
    static readonly Shape sign = Shape.Parse("M0 17V-15M-13 -3L0 -17L13 -3");

    /// <summary>The point turns; the medal's light and shadow do not.</summary>
    float degrees;

    public WinnerArrow() => (Size, Scale) = (new(160), Vector2.Zero);

    public void ShowWinningIndictor(Vector2 position, float turn)
    {
        (Position, degrees) = (position, turn);
        this.ScaleTo(ShownScale, GrowSeconds).SetEase(Ease.OutBack).OnComplete(HideWinningIndicator);
    }

    /// <summary>
    /// The rest is part of this tween's delay, so a direct call also waits half a second before
    /// shrinking.
    /// </summary>
    public void HideWinningIndicator() => this.ScaleTo(0, LeaveSeconds).SetDelay(RestSeconds);

    protected override void Draw(Painter painter) => painter.Kept(Area, degrees, bleed: 0, static (painter, box, degrees) =>
    {
        var gold = Ramp.Gold;
        painter.Translate(box.Centre);
        painter.Circle(0, 6, Radius, Palette.Shadow.WithAlpha(.35f));
        using (painter.At(0, 0, degrees: -degrees))
            painter.Fill(tip, Brush.Vertical(gold.Light, gold.Base), gold.Deep, 5);
        painter.Fill(Shape.Flower(0, 0, Radius, 12, .08f), Brush.Vertical(gold.Glow, gold.Light, gold.Base), gold.Deep, 5);

        // The tip's turn ended with its using block, so the sign needs its own.
        painter.Rotate(-degrees);
        painter.Stroke(sign, gold.Deep, 13);
        painter.Stroke(sign, Colour.White, 6.5f);
    });
}
