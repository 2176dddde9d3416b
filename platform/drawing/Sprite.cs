using System.Collections.Concurrent;
using System.Reflection;
using SkiaSharp;

namespace Tavo.Platform;

/// <summary>
/// A picture that never changes. It costs nothing until it is first drawn;
/// then its pixels are made at the size it has on the screen, and kept.
/// </summary>
public sealed class Sprite
{
    const long MostDecodedPixels = 4096 * 4096;

    static readonly ConcurrentDictionary<string, Sprite> loaded = new();

    readonly Lazy<SKPicture> outlines;
    readonly bool drawnByCode;
    SKShader? pattern;

    Sprite(Vector2 size, float bleed, bool drawnByCode, Func<SKPicture> trace)
    {
        (Size, Bleed, this.drawnByCode) = (size, bleed, drawnByCode);
        outlines = new Lazy<SKPicture>(trace);
    }

    /// <summary>Its own size in units: an SVG's view box, a photo's pixels.</summary>
    public Vector2 Size { get; }

    /// <summary>How far contours and shadows may reach beyond <see cref="Size"/>.</summary>
    public float Bleed { get; }

    /// <summary>The path that it was loaded from; empty for other sprites.</summary>
    public string Name { get; private init; } = "";

    internal List<Raster> Rasters { get; } = [];

    internal SKPicture Outlines => outlines.Value;

    internal SKShader Pattern => pattern ??= Outlines.ToShader(
        SKShaderTileMode.Repeat, SKShaderTileMode.Repeat, SKFilterMode.Linear, SKMatrix.Identity, new Rect(Size).ToSkia());

    /// <summary>
    /// An SVG asset, or with "sheet.svg#name" one symbol of a sheet; the same path gives the same sprite.
    /// A <c>data-bleed</c> attribute on the symbol or the root lets it draw beyond its view box.
    /// What is missing or broken is logged and shows nothing.
    /// </summary>
    public static Sprite Load(string path) => loaded.GetOrAdd(path, Read);

    /// <summary>Whether <see cref="Load"/> would find something.</summary>
    public static bool Exists(string path) => SvgSheet.Find(path) != null;

    /// <summary>A drawing in a box from (0, 0) to <paramref name="size"/>. The callback runs once, when it is first needed.</summary>
    public static Sprite Drawn(Vector2 size, Action<Painter> paint, float bleed = 0) =>
        new(size, bleed, drawnByCode: true, () => Record(size, bleed, canvas => paint(new Painter(canvas, SpriteMode.Outlines))));

    /// <summary>A drawing whose origin is the middle of its box.</summary>
    public static Sprite Centred(Vector2 size, float bleed, Action<Painter> paint) => Drawn(size, painter =>
    {
        painter.Translate(size / 2);
        paint(painter);
    }, bleed);

    /// <summary>Calls from one place with equal key and size share one sprite. With a static callback it allocates nothing.</summary>
    public static Sprite Drawn<TKey>(TKey key, Vector2 size, Action<Painter, TKey> paint, float bleed = 0)
    {
        var identity = (key, size, bleed, paint.Method);
        return Shared<TKey>.Sprites.TryGet(identity, out var sprite)
            ? sprite
            : Shared<TKey>.Sprites.Add(identity, Drawn(size, Bind(paint, key), bleed));

        static Action<Painter> Bind(Action<Painter, TKey> paint, TKey key) => painter => paint(painter, key);
    }

    /// <summary>Decodes a PNG, JPEG or WebP file, on any thread. None when it is damaged or absurdly large.</summary>
    public static Sprite? FromBytes(ReadOnlySpan<byte> file)
    {
        if (file.IsEmpty)
            return null;
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        if (codec == null || (long)codec.Info.Width * codec.Info.Height > MostDecodedPixels)
            return null;

        var format = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var bitmap = new SKBitmap(format);
        if (codec.GetPixels(bitmap.Info, bitmap.GetPixels()) != SKCodecResult.Success)
            return null;

        bitmap.SetImmutable();
        var image = SKImage.FromBitmap(bitmap);
        var size = new Vector2(image.Width, image.Height);
        var sampling = new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear);
        return new Sprite(size, 0, drawnByCode: false, () => Record(size, 0, canvas => canvas.DrawImage(image, 0, 0, sampling)));
    }

    /// <summary>
    /// Makes the pixels of sprites that will soon be shown in a box of <paramref name="size"/> (else at their own size)
    /// on other threads, so that nothing is made in the middle of play. Without a window it does nothing.
    /// </summary>
    public static void Warm(IEnumerable<Sprite> sprites, Vector2? size = null)
    {
        if (Desktop.HasWindow)
            RasterStore.Warm(sprites.Select(sprite => (sprite, sprite.FitInto(new Rect(size ?? sprite.Size)).Size / sprite.Size)));
    }

    /// <summary>Reads an SVG's curves now instead of when it is first drawn; on any thread.</summary>
    public void ReadAhead()
    {
        if (!drawnByCode)
            _ = Outlines;
    }

    /// <summary>The largest rectangle of this sprite's proportions in the middle of a box.</summary>
    public Rect FitInto(Rect box) => Rect.Around(box.Centre, Size * Math.Min(box.Width / Size.X, box.Height / Size.Y));

    public override string ToString() => Name;

    internal static Sprite Of(SvgSheet.Entry drawing, string name = "") =>
        new(drawing.Size, drawing.Bleed, drawnByCode: false, () => Record(drawing.Size, drawing.Bleed, drawing.Draw)) { Name = name };

    /// <summary>Runs a drawing's callback now, so that other threads never do.</summary>
    internal void TraceOnThisThread()
    {
        if (drawnByCode)
            _ = Outlines;
    }

    internal Sprite Shaded(CornerColours corners) => Drawn((Sprite: this, Corners: corners), Size, static (painter, key) =>
    {
        var box = new Rect(key.Sprite.Size).Grown(key.Sprite.Bleed);
        using var group = painter.Group(box);
        painter.Draw(key.Sprite);
        painter.Shade(box, key.Corners);
    }, Bleed);

    internal Sprite Sliced(Vector2 size, Vector2 border) => Drawn((this, size, border), size, static (painter, key) =>
    {
        var (sprite, size, border) = key;
        var corner = Vector2.Min(border, size / 2);
        var bleed = new Vector2(sprite.Bleed);
        ReadOnlySpan<Vector2> from = [-bleed, border, sprite.Size - border, sprite.Size + bleed];
        ReadOnlySpan<Vector2> to = [-bleed, corner, size - corner, size + bleed];
        for (int cell = 0; cell < 9; cell++)
            painter.DrawPart(sprite, Cell(from, cell % 3, cell / 3), Cell(to, cell % 3, cell / 3));
    }, Bleed);

    static Rect Cell(ReadOnlySpan<Vector2> lines, int column, int row) =>
        new(lines[column].X, lines[row].Y, lines[column + 1].X - lines[column].X, lines[row + 1].Y - lines[row].Y);

    static Sprite Read(string path)
    {
        if (SvgSheet.Find(path) is { } drawing)
            return Of(drawing, path);
        Log.Error($"No picture {path}");
        return Drawn(Vector2.One, _ => { });
    }

    static SKPicture Record(Vector2 size, float bleed, Action<SKCanvas> draw)
    {
        using var recorder = new SKPictureRecorder();
        Log.Contain(draw, recorder.BeginRecording(new Rect(size).Grown(bleed).ToSkia()));
        return recorder.EndRecording();
    }

    static class Shared<TKey>
    {
        public static readonly RecentCache<(TKey, Vector2, float, MethodInfo), Sprite> Sprites = new(512);
    }
}
