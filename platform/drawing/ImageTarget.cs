using SkiaSharp;

namespace Tavo.Platform;

/// <summary>A picture in memory to paint on: what tests and tools have in place of a window.</summary>
public sealed class ImageTarget : IDisposable
{
    readonly SKBitmap bitmap;
    readonly SKCanvas canvas;

    /// <param name="moving">Treats sprites as the window does from frame to frame, instead of making each at its very size.</param>
    public ImageTarget(int width, int height, bool moving = false)
    {
        bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        canvas = new SKCanvas(bitmap);
        Painter = new Painter(canvas, moving ? SpriteMode.Moving : SpriteMode.Still);
        Clear();
    }

    public Painter Painter { get; }

    public Vector2 Size => new(bitmap.Width, bitmap.Height);

    public Colour this[int x, int y] => bitmap.GetPixel(x, y).ToColour();

    /// <summary>Red, green, blue and opacity of each pixel, premultiplied, row by row from the top.</summary>
    public ReadOnlySpan<byte> Pixels => bitmap.GetPixelSpan();

    public void Clear(Colour colour = default) => canvas.Clear(colour.ToSkia());

    /// <summary>Takes over a picture of its own size in blue, green, red and a byte to spare.</summary>
    internal void Copy(nint pixels)
    {
        var info = bitmap.Info.WithColorType(SKColorType.Bgra8888).WithAlphaType(SKAlphaType.Opaque);
        using var image = SKImage.FromPixels(info, pixels);
        canvas.DrawImage(image, 0, 0, SKSamplingOptions.Default);
    }

    public byte[] ToPng()
    {
        using var pixels = bitmap.PeekPixels();
        using var file = pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, zLibLevel: 3))!;
        return file.ToArray();
    }

    public void SavePng(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        File.WriteAllBytes(path, ToPng());
    }

    public void Dispose()
    {
        canvas.Dispose();
        bitmap.Dispose();
    }
}
