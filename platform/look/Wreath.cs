namespace Tavo.Platform;

/// <summary>The marigolds round a winner's portrait; the radius is that of their middles.</summary>
public sealed class Wreath : Node
{
    readonly int flowers;

    public Wreath(float radius = 118, int flowers = 20)
    {
        this.flowers = flowers;
        Size = new(2 * radius);
    }

    protected override void Draw(Painter painter) => painter.Kept(
        Area, flowers, bleed: Size.X * 2 / flowers, static (painter, box, count) => painter.Wreath(box.Centre, box.Width / 2, count));
}
