using SkiaSharp;

namespace Tavo.Platform;

public sealed partial class Painter
{
    /// <summary>Only painters whose pixels are seen have one; all others note the same and never touch GL.</summary>
    internal Func<SolidRenderer?>? Solids { get; set; }

    /// <summary>Pixels to a design unit. Unlike <see cref="PixelsPerUnit"/> it stays the same while a view shakes or pops.</summary>
    internal float ScreenScale { get; set; } = 1;

    internal void Draw(SolidView view, Rect rect)
    {
        var pixels = Vector2.Round(rect.Size * ScreenScale);
        var renderer = pixels is { X: >= 1, Y: >= 1 } ? Solids?.Invoke() : null;
        renderer?.Prepare(view, pixels);

        var sight = view.Look();
        NoteBits((uint)(sight.MovingHash >> 32));
        NoteBits((uint)sight.MovingHash);
        Note(rect);
        var layers = renderer?.Render(view, sight);

        DrawLayer(sight.Still.Count > 0 ? layers?.Back.Image : null, rect);
        using (Save())
            view.Ground?.Invoke(this);
        DrawLayer(sight.Moving.Count > 0 ? layers?.Front.Image : null, rect);
    }

    void DrawLayer(SKImage? image, Rect rect)
    {
        UseTint().IsAntialias = false;
        bool onPixels = IsUpright && Math.Abs(PixelsPerUnit - ScreenScale) < 1e-4f;
        if (image != null)
            canvas.DrawImage(image, rect.ToSkia(), onPixels ? Nearest : Smooth, paint);
    }
}
