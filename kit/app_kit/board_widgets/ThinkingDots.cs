/*
 * Draws a capsule and three dots on a sine wave of the clock's time, so it keeps no animation
 * state of its own.
 */
namespace TavoUI;

/// <summary>Three hopping dots in a capsule: the computer is choosing its move.</summary>
public sealed class ThinkingDots : Node
{
    const float DotRadius = 8, DotGap = 28, HopHeight = 5, HopsPerSecond = 2.5f;

    public ThinkingDots() => Size = new(132, 60);

    protected override void Draw(Painter painter)
    {
        painter.Kept(Area, Ramp.Peacock, Surfaces.SlabBleed, static (painter, box, ramp) => painter.Pill(box, ramp));
        for (int dot = -1; dot <= 1; dot++)
        {
            // One hop cycle lasts 1 / 2.5 = 0.4 s, and each dot trails its left neighbour by one
            // radian, about 0.06 s.
            float hop = MathF.Sin(Clock.Time * HopsPerSecond * MathF.Tau - dot);
            painter.Circle(Area.Centre + new Vector2(dot * DotGap, -hop * HopHeight), DotRadius, Palette.SecondText);
        }
    }
}
