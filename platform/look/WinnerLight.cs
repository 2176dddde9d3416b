namespace Tavo.Platform;

/// <summary>All the light behind a winner's portrait: a halo, two sets of rays that turn against each other, a golden core.</summary>
public sealed class WinnerLight : Node
{
    public WinnerLight(float radius = 345)
    {
        Size = new(2 * radius);
        Add(new Glow(radius, Colour.Hex(0xA6F3EC, .64f)));
        Add(new Rays(radius) { Rotation = -4 });
        Add(new Rays(radius * .84f) { Colour = Colour.White.WithAlpha(.2f), Rotation = -14, DegreesPerSecond = -8 });
        Add(new Glow(radius * .6f, Colour.Hex(0xFFE482)) { Core = .62f, Place = Place.Centre.Down(8) });
    }
}
