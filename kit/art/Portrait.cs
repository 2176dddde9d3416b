namespace Tavo.Kit;

/// <summary>Any picture, drawn or photographed, cut round and set in a ring. The node's size includes the ring.</summary>
public class Portrait : Node
{
    public Portrait(Sprite? sprite = null, float diameter = 120)
    {
        Sprite = sprite;
        Size = new Vector2(diameter);
    }

    /// <summary>None shows the default head.</summary>
    public Sprite? Sprite { get; set; }

    /// <summary>Gold, or the player's colour; none leaves the ring away.</summary>
    public Ramp? Ring { get; set; } = Ramp.Gold;

    /// <summary>Darkens the portrait of a player who is out of the hand.</summary>
    public bool Veiled { get; set; }

    /// <summary>The same picture as a sprite, for those who draw it themselves.</summary>
    public static Sprite Framed(Sprite? sprite, float diameter, Ramp? ring) =>
        Sprite.Drawn((Face: sprite ?? Portraits.Default, Diameter: diameter, Ring: ring), new Vector2(diameter),
            static (painter, portrait) => Paint(painter, portrait.Face, portrait.Diameter / 2, portrait.Ring),
            bleed: diameter * .05f + 1);

    protected override void Draw(Painter painter)
    {
        float diameter = Math.Min(Size.X, Size.Y);
        if (diameter <= 0)
            return;
        painter.Draw(Framed(Sprite, diameter, Ring), Size / 2, diameter);
        if (Veiled)
            painter.Circle(Size / 2, diameter / 2, Colour.Hex(0x0B2036, .5f));
    }

    static void Paint(Painter painter, Sprite face, float radius, Ramp? ring)
    {
        var centre = new Vector2(radius);
        float inner = radius;
        if (ring != null)
        {
            inner -= Math.Max(5, radius * .1f + 2);
            painter.Circle(radius, radius * 1.08f, radius, Palette.Shadow.WithAlpha(.35f));
            painter.Circle(centre, radius, ring.Deep);
            painter.Circle(centre, radius - 1.6f, Brush.Vertical((0, ring.Glow), (.3f, ring.Light), (1, ring.Shade)));
            painter.Circle(centre, inner + 1.2f, ring.Deep);
        }

        // A photo that is not square is cropped, never squeezed.
        painter.Clip(Rect.Around(centre, new Vector2(2 * inner)), inner);
        painter.Draw(face, Rect.Around(centre, face.Size * (2 * inner / Math.Min(face.Size.X, face.Size.Y))));
    }
}
