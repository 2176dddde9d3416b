using System.Runtime.InteropServices;
using SkiaSharp;

namespace Tavo.Platform;

/// <summary>The pixels of a sprite at one scale, cut down to those that show. Can be made on any thread.</summary>
sealed class Raster
{
    const float LongestSide = 4096;
    const int PixelsToABand = 40_000;
    const int MostBands = 8;
    const int Spare = 1;
    const uint FirstOpaquePixel = 0xFF000000;

    readonly Vector2 wanted;

    public Raster(Sprite sprite, Vector2 scale)
    {
        Sprite = sprite;
        wanted = scale;

        // What ends at its box ends on a whole pixel, so that backgrounds are opaque and neighbours have no seam.
        var box = sprite.Bleed > 0 ? sprite.Size * scale : Vector2.Max(Vector2.Round(sprite.Size * scale), Vector2.One);
        Scale = box / sprite.Size;
        var margin = WholePixels(sprite.Bleed * Scale) + Vector2.One;
        var size = WholePixels(box) + 2 * margin;

        using var bitmap = new SKBitmap(new SKImageInfo((int)size.X + Spare, (int)size.Y + Spare, SKColorType.Rgba8888, SKAlphaType.Premul));
        bitmap.Erase(SKColors.Empty);
        Paint(bitmap, margin);

        var shown = ShownPart(bitmap, out bool opaque);
        if (!opaque)
        {
            shown.Inflate(1, 1);
            shown.Size = new(OffPowerOfTwo(shown.Width), OffPowerOfTwo(shown.Height));
        }
        IsOpaque = opaque;
        Origin = margin - new Vector2(shown.Left, shown.Top);
        Size = new Vector2(shown.Width, shown.Height);
        var info = new SKImageInfo(shown.Width, shown.Height, SKColorType.Rgba8888, opaque ? SKAlphaType.Opaque : SKAlphaType.Premul);
        Image = SKImage.FromPixelCopy(info, bitmap.GetAddress(shown.Left, shown.Top), bitmap.RowBytes);
    }

    public Sprite Sprite { get; }

    public SKImage Image { get; }

    /// <summary>Pixels to a unit of the sprite.</summary>
    public Vector2 Scale { get; }

    /// <summary>Where the sprite's upper left corner lies in the image.</summary>
    public Vector2 Origin { get; }

    public Vector2 Size { get; }

    /// <summary>An opaque image is copied instead of blended. Any other has a clear rim, which smooths turned edges.</summary>
    public bool IsOpaque { get; }

    public long Bytes => (long)Size.X * (long)Size.Y * 4;

    /// <summary>Its copy in the <see cref="Atlas"/>, if it has one.</summary>
    public (SKImage Image, SKRect Part)? Page { get; set; }

    /// <summary>Counts up from the first picture ever kept.</summary>
    public int Number { get; set; }

    public long LastFrame { get; set; }

    public int LastScene { get; set; }

    /// <summary>The scale nearest to the wanted one whose picture any graphics card takes.</summary>
    public static Vector2 Limit(Sprite sprite, Vector2 scale) =>
        Vector2.Min(scale, new Vector2(LongestSide - 6) / (sprite.Size + new Vector2(2 * sprite.Bleed)));

    /// <summary>
    /// A software renderer compiles shaders of their own for textures with a side that is a power of two, and stands still
    /// for three frames each time. Such a side gets a clear pixel more.
    /// </summary>
    public static int OffPowerOfTwo(int side) => BitOperations.IsPow2(side) ? side + Spare : side;

    /// <summary>Whether it was made for this size, to within a third of a pixel.</summary>
    public bool Fits(Vector2 scale) => Vector2.Abs(scale - wanted) * Sprite.Size is { X: < .33f, Y: < .33f };

    /// <summary>A large picture is painted in bands, side by side: a table or a menu's toys take a tenth of a second on one core.</summary>
    void Paint(SKBitmap bitmap, Vector2 margin)
    {
        var outlines = Sprite.Outlines;
        int bands = Math.Clamp(bitmap.Width * bitmap.Height / PixelsToABand, 1, MostBands);
        if (bands == 1)
            PaintBand(0);
        else
            Parallel.For(0, bands, PaintBand);

        void PaintBand(int band)
        {
            using var canvas = new SKCanvas(bitmap);
            canvas.ClipRect(new SKRect(1, TopOf(band), bitmap.Width - 1 - Spare, TopOf(band + 1)));
            canvas.Translate(margin.X, margin.Y);
            canvas.Scale(Scale.X, Scale.Y);
            canvas.DrawPicture(outlines);
        }

        int TopOf(int band) => 1 + (bitmap.Height - 2 - Spare) * band / bands;
    }

    static Vector2 WholePixels(Vector2 lengths) => new(MathF.Ceiling(lengths.X), MathF.Ceiling(lengths.Y));

    static SKRectI ShownPart(SKBitmap bitmap, out bool opaque)
    {
        var pixels = MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        int width = bitmap.Width;
        var shown = new SKRectI(width, bitmap.Height, 0, 0);
        for (int y = 0; y < bitmap.Height; y++)
        {
            var row = pixels.Slice(y * width, width);
            var (first, last) = (row.IndexOfAnyExcept(0u), row.LastIndexOfAnyExcept(0u));
            if (first >= 0)
                shown = new SKRectI(Math.Min(shown.Left, first), Math.Min(shown.Top, y), Math.Max(shown.Right, last + 1), y + 1);
        }

        opaque = shown.Width > 0;
        for (int y = shown.Top; opaque && y < shown.Bottom; y++)
            opaque = !pixels.Slice(y * width + shown.Left, shown.Width).ContainsAnyInRange(0u, FirstOpaquePixel - 1);
        return shown.Width > 0 ? shown : new SKRectI(1, 1, 1, 1);
    }
}
