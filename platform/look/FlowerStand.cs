namespace Tavo.Platform;

/// <summary>The great flower in a game's colour on which its toys stand in its menu.</summary>
public sealed class FlowerStand : Node
{
    readonly Ramp ramp;

    public FlowerStand(Ramp ramp, float radius = 296)
    {
        this.ramp = ramp;
        Size = new(2 * radius);
    }

    protected override void Draw(Painter painter) => painter.Kept(
        Area, ramp, MathF.Max(26, Size.X * .21f), static (painter, box, ramp) => painter.FlowerStand(box.Centre, box.Width / 2, ramp));
}
