using SkiaSharp;

namespace Tavo.Platform;

/// <summary>The pixels of a sprite at one scale. Can be made on any thread.</summary>
sealed class Raster
{
    const float LongestSide = 4096;

    public Raster(Sprite sprite, Vector2 scale)
    {
        Sprite = sprite;
        Scale = scale;
        Margin = new Vector2(MathF.Ceiling(sprite.Bleed * scale.X) + 1, MathF.Ceiling(sprite.Bleed * scale.Y) + 1);
        Size = new Vector2(MathF.Ceiling(sprite.Size.X * scale.X), MathF.Ceiling(sprite.Size.Y * scale.Y)) + 2 * Margin;

        using var surface = SKSurface.Create(new SKImageInfo((int)Size.X, (int)Size.Y, SKColorType.Rgba8888, SKAlphaType.Premul));
        var canvas = surface.Canvas;
        canvas.Translate(Margin.X, Margin.Y);
        canvas.ClipRect(new SKRect(1 - Margin.X, 1 - Margin.Y, Size.X - Margin.X - 1, Size.Y - Margin.Y - 1));
        canvas.Scale(scale.X, scale.Y);
        canvas.DrawPicture(sprite.Outlines);
        Image = surface.Snapshot();
    }

    public Sprite Sprite { get; }

    public SKImage Image { get; }

    /// <summary>Pixels to a unit of the sprite.</summary>
    public Vector2 Scale { get; }

    /// <summary>Pixels around the sprite's box: its bleed and one that stays clear.</summary>
    public Vector2 Margin { get; }

    public Vector2 Size { get; }

    public long Bytes => (long)Size.X * (long)Size.Y * 4;

    /// <summary>Counts up from the first picture ever kept.</summary>
    public int Number { get; set; }

    public long LastFrame { get; set; }

    public int LastScene { get; set; }

    /// <summary>The scale nearest to the wanted one whose picture any graphics card takes.</summary>
    public static Vector2 Limit(Sprite sprite, Vector2 scale) =>
        Vector2.Min(scale, new Vector2(LongestSide - 6) / (sprite.Size + new Vector2(2 * sprite.Bleed)));

    /// <summary>Whether it has the wanted size to within a third of a pixel.</summary>
    public bool Fits(Vector2 scale) => Vector2.Abs(scale - Scale) * Sprite.Size is { X: < .33f, Y: < .33f };
}
