/*
 * Keeps the wedges as an image and turns the whole node each frame, so that turning needs no new
 * drawing.
 */
namespace Tavo.Platform;

/// <summary>Wedges of light that turn slowly behind what has won.</summary>
public sealed class Rays : Node
{
    public Rays(float radius = 345) => Size = new(2 * radius);

    public Colour Colour { get; set; } = Colour.Hex(0xD6FFF6, .34f);

    public int Count { get; init; } = 18;

    /// <summary>Anticlockwise, in real time.</summary>
    public float DegreesPerSecond { get; set; } = 8;

    protected override void OnFrame() => Rotation = (Rotation + DegreesPerSecond * Clock.RealDelta) % 360;

    protected override void Draw(Painter painter)
    {
        // The alpha is applied outside the kept image, whose key holds the opaque colour, so
        // fading makes no new one.
        painter.Fade(Colour.A);
        painter.Kept(Area, (Colour: Colour.WithAlpha(1), Count), bleed: 0,
            static (painter, box, look) => painter.Rays(box.Centre, box.Width / 2, look.Colour, look.Count));
    }
}
