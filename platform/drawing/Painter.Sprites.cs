using SkiaSharp;

namespace Tavo.Platform;

/// <summary>How a painter gets the pixels of sprites.</summary>
enum SpriteMode
{
    /// <summary>One frame of many: what changes its size is stretched from the nearest kept picture.</summary>
    Moving,

    /// <summary>A single picture: everything is made at its very size.</summary>
    Still,

    /// <summary>Nothing is shown; the pictures that a frame would lack are noted.</summary>
    Rehearsal,

    /// <summary>Inside another sprite, which keeps the outlines themselves.</summary>
    Outlines,
}

public sealed partial class Painter
{
    static readonly SKSamplingOptions Nearest = new(SKFilterMode.Nearest);
    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);
    static readonly SKSamplingOptions Shrunk = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    /// <summary>Draws a sprite at its own size with its upper left corner at the origin.</summary>
    public void Draw(Sprite sprite) => Draw(sprite, new Rect(sprite.Size));

    /// <summary>Draws a sprite around a point, its longer side <paramref name="size"/> long.</summary>
    public void Draw(Sprite sprite, Vector2 centre, float size) =>
        Draw(sprite, sprite.FitInto(Rect.Around(centre, new Vector2(size))));

    /// <summary>Stretches a sprite over a rectangle; <see cref="Sprite.FitInto"/> gives one that keeps its proportions.</summary>
    public void Draw(Sprite sprite, Rect rect)
    {
        var stretch = rect.Size / sprite.Size;
        var bleed = Vector2.Abs(stretch) * sprite.Bleed;
        if (state.Tint.A <= 0 || !IsVisible(rect.Grown(Math.Max(bleed.X, bleed.Y))))
            return;

        var scale = AxisScales * stretch;
        if (!(scale.X > 0 && scale.Y > 0 && float.IsFinite(scale.X + scale.Y)))
            return;

        if (Mode == SpriteMode.Outlines)
            DrawOutlines(sprite, rect.Min, stretch);
        else if (RasterStore.Find(sprite, scale, state.RestScale, Mode) is { } raster)
            DrawRaster(raster, rect.Min, stretch, scale);
    }

    /// <summary>Fills a rectangle with copies of a sprite, each of the size <paramref name="tile"/>.</summary>
    public void Tile(Sprite sprite, Rect rect, Vector2 tile, Vector2 offset = default)
    {
        var scale = tile / sprite.Size;
        var origin = rect.Min + new Vector2(offset.X % tile.X, offset.Y % tile.Y);
        var from = (rect.Min - origin) / scale;
        var to = (rect.Max - origin) / scale;
        using (At(origin))
        {
            Scale(scale.X, scale.Y);
            Note(rect);
            canvas.DrawRect(new SKRect(from.X, from.Y, to.X, to.Y), UseTint(shader: sprite.Pattern));
        }
    }

    /// <summary>Multiplies what the enclosing group holds by the corners' colours.</summary>
    internal void Shade(Rect rect, CornerColours corners)
    {
        UseTint().BlendMode = SKBlendMode.Modulate;
        canvas.DrawVertices(corners.Over(rect).Vertices, SKBlendMode.Modulate, paint);
    }

    /// <summary>Stretches a part of a sprite over a rectangle, with hard edges so that neighbours join without a seam.</summary>
    internal void DrawPart(Sprite sprite, Rect part, Rect rect)
    {
        if (part.Width <= 0 || part.Height <= 0)
            return;
        var stretch = rect.Size / part.Size;
        using (Save())
        {
            Clip(rect);
            DrawOutlines(sprite, rect.Min - part.Min * stretch, stretch);
        }
    }

    void DrawOutlines(Sprite sprite, Vector2 corner, Vector2 stretch)
    {
        var matrix = SKMatrix.CreateScaleTranslation(stretch.X, stretch.Y, corner.X, corner.Y);
        canvas.DrawPicture(sprite.Outlines, in matrix, state.Tint == Colour.White && !state.Additive ? null : UseTint());
    }

    void DrawRaster(Raster raster, Vector2 corner, Vector2 stretch, Vector2 scale)
    {
        var matrix = state.Matrix;
        var pixel = stretch / raster.Scale;
        var sampling = scale.X < raster.Scale.X * .6f ? Shrunk : Smooth;
        bool onPixels = IsUpright && raster.Fits(scale);
        if (onPixels)
        {
            // Pixel on pixel: anything else would blur the picture.
            var onScreen = Vector2.Transform(corner, matrix);
            var axes = new Vector2(matrix.M11, matrix.M22);
            corner += (Vector2.Round(onScreen) - onScreen) / axes;
            pixel = Vector2.One / Vector2.Abs(axes);
            sampling = Nearest;
        }

        var from = corner - raster.Origin * pixel;
        var to = from + raster.Size * pixel;

        NoteBits((uint)raster.Number);
        Note(from.X, from.Y, to.X, to.Y);
        UseTint().IsAntialias = raster.IsOpaque && !onPixels;
        var target = new SKRect(from.X, from.Y, to.X, to.Y);

        // A page shrunk as a whole would bleed neighbours into each other.
        if (raster.Page is { } page && sampling != Shrunk)
            canvas.DrawImage(page.Image, page.Part, target, sampling, paint);
        else
            canvas.DrawImage(raster.Image, target, sampling, paint);
    }
}
