using SkiaSharp;

namespace Tavo.Platform;

/// <summary>Many copies of one sprite, each with its own place, size, turn and colour. Keep it; refill it every frame.</summary>
public sealed class ParticleBatch(Sprite sprite)
{
    readonly List<(Vector2 Centre, float Size, float Degrees)> copies = [];
    SKRect[] sources = new SKRect[16];
    SKRotationScaleMatrix[] places = new SKRotationScaleMatrix[16];
    SKColor[] colours = new SKColor[16];

    public Sprite Sprite => sprite;

    public int Count => copies.Count;

    internal float LargestSize { get; private set; }

    /// <summary>Adds a copy whose longer side is <paramref name="size"/> long.</summary>
    public void Add(Vector2 centre, float size, float degrees, Colour colour)
    {
        if (Count == colours.Length)
        {
            int room = Count + Count / 2;
            Array.Resize(ref sources, room);
            Array.Resize(ref places, room);
            Array.Resize(ref colours, room);
        }
        colours[Count] = colour.ToSkia();
        copies.Add((centre, size, degrees));
        LargestSize = Math.Max(LargestSize, size);
    }

    public void Clear()
    {
        copies.Clear();
        LargestSize = 0;
    }

    internal (SKRect[] Sources, SKRotationScaleMatrix[] Places, SKColor[] Colours) Arrange(Raster raster)
    {
        var pixels = sprite.Size * raster.Scale;
        var middle = raster.Origin + pixels / 2;
        float longSide = Math.Max(pixels.X, pixels.Y);
        for (int i = 0; i < Count; i++)
        {
            var (centre, size, degrees) = copies[i];
            places[i] = SKRotationScaleMatrix.CreateDegrees(size / longSide, degrees, centre.X, centre.Y, middle.X, middle.Y);
        }

        // Skia takes whole arrays: the spare copies are parked at no size.
        places.AsSpan(Count).Clear();
        Array.Fill(sources, new SKRect(0, 0, raster.Size.X, raster.Size.Y));
        return (sources, places, colours);
    }
}
