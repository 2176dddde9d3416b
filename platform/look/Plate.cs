namespace Tavo.Platform;

/// <summary>The ground under a name or a number: night, or gold for the player to move.</summary>
public class Plate : Node
{
    Tween? pop, pulse;

    public Plate() => Size = new(248, 100);

    /// <summary>Gold lands with a pop and then pulses.</summary>
    public bool Gold
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            pop?.Kill();
            pulse?.Kill();
            if (value)
                pop = this.Pop().OnComplete(() => pulse = Pulses ? this.Pulse() : null);
        }
    }

    /// <summary>Only one thing on a screen should pulse; false leaves that to another.</summary>
    public bool Pulses { get; set; } = true;

    /// <summary>The brighter night plate of the card tables.</summary>
    public bool Bright { get; set; }

    public float Radius { get; set; } = 24;

    protected override void Draw(Painter painter) =>
        painter.Kept(Area, (Gold, Bright, Radius), Surfaces.SlabBleed, static (painter, box, look) =>
        {
            if (look.Gold)
                painter.Slab(box, Ramp.Gold, look.Radius, lip: 7);
            else
                painter.NightPlate(box, look.Radius, look.Bright);
        });
}
