namespace Tavo.Platform;

/// <summary>A thick enamel toy that is not pressed: a tile, a step, a chosen tab. The lip lies inside its size.</summary>
public class Slab(Ramp ramp) : Node
{
    public Ramp Ramp { get; set; } = ramp;

    public float Radius { get; set; } = 26;

    public float Lip { get; set; } = 10;

    public bool HasHighlight { get; set; } = true;

    protected override void Draw(Painter painter) =>
        painter.Kept(Area, (Ramp, Radius, Lip, HasHighlight), Surfaces.SlabBleed, static (painter, box, look) =>
        {
            painter.Slab(box, look.Ramp, look.Radius, look.Lip);
            if (look.HasHighlight)
                painter.Highlight(19, 15);
        });
}
