namespace Tavo.Platform;

/// <summary>A soft round light; the night's own unless a colour is given.</summary>
public class Glow : Node
{
    public Glow(float radius, Colour? colour = null)
    {
        Size = new(2 * radius);
        Colour = colour ?? Palette.NightGlow.WithAlpha(.42f);
    }

    public Colour Colour { get; set; }

    /// <summary>The share of the radius over which it keeps nearly its full strength.</summary>
    public float Core { get; init; }

    protected override void Draw(Painter painter)
    {
        painter.Fade(Colour.A);
        painter.Kept(Area, (Colour: Colour.WithAlpha(1), Core), bleed: 0,
            static (painter, box, look) => painter.Glow(box.Centre, box.Width / 2, look.Colour, look.Core));
    }
}
