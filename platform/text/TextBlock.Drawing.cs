/*
 * Draws a laid-out block, either straight onto a painter or through sprites kept for each
 * combination of layers. Both ways end in DrawGlyphs, which on first use turns the lines into
 * stretches, each a glyph blob with one font and one fill, and keeps them. The glyph places come
 * from lefts and the baselines, so the layout must be finished before the first drawing.
 */
using SkiaSharp;

namespace Tavo.Platform;

/// <summary>The layers of text, from the back.</summary>
[Flags]
public enum TextLayers { Drop = 1, Outline = 2, Fill = 4, All = Drop | Outline | Fill }

public sealed partial class TextBlock
{
    const float CapitalsHeight = .74f;

    /// <summary>
    /// Indexed by the flags themselves, 0 to 7, hence one slot more than All.
    /// </summary>
    readonly Sprite?[] sprites = new Sprite?[(int)TextLayers.All + 1];
    List<Stretch>? stretches;

    /// <summary>The text as a sprite, so that it scales and fades as one piece and costs one call a frame.</summary>
    internal Sprite SpriteOf(TextLayers layers) => sprites[(int)layers] ??= MakeSprite(layers);

    /// <summary>Frees its pixels early; it can still be drawn.</summary>
    internal void Release()
    {
        // The sprites keep their slots, so SpriteOf goes on returning the same ones.
        foreach (var sprite in sprites)
            RasterStore.Release(sprite);
    }

    internal void DrawGlyphs(Painter painter, TextLayers layers)
    {
        stretches ??= [.. lines.SelectMany(StretchesOf)];
        float puff = Style.Puff * Style.Size;
        // A stroke lies half inside the glyph's edge, hence the 2, and the puff is added because
        // the fill grows by it as well. At size 100 with an outline of .09 and a puff of .02 the
        // contour is 20: it reaches 10 out, the fill 1, and 9 stay visible.
        float contour = 2 * Style.OutlineWidth * Style.Size + puff;
        bool outlined = Style.OutlineWidth > 0;

        if ((layers & TextLayers.Drop) != 0 && Style.Drop != 0)
        {
            foreach (var stretch in stretches)
                painter.Glyphs(stretch.Glyphs, Style.Drop * Style.Size, Faded(outlined ? Style.Outline : Style.DropColour), contour);
        }
        if ((layers & TextLayers.Outline) != 0 && outlined)
        {
            // Each layer goes through all stretches before the next begins, or one stretch's
            // contour would cover its neighbour's fill.
            foreach (var stretch in stretches)
                painter.Glyphs(stretch.Glyphs, 0, Faded(Style.Outline), contour);
        }
        if ((layers & TextLayers.Fill) != 0)
        {
            foreach (var stretch in stretches)
                painter.Glyphs(stretch.Glyphs, 0, stretch.Fill, puff);
        }
    }

    Colour Faded(Colour colour) => colour.WithAlpha(colour.A * Style.Colour.A);

    Sprite MakeSprite(TextLayers layers)
    {
        // Accents, tails and the contour reach beyond the lines' boxes.
        float reach = .2f + Math.Max(0, 1.35f - Style.LineHeight) / 2 + Style.OutlineWidth + Style.Puff + Math.Abs(Style.Drop);
        // The reach is a share of the largest font size. An outline of .09, a puff of .02 and a
        // drop of .06 at the usual line height give .37, so 37 at size 100.
        return Sprite.Drawn(Size, painter => DrawGlyphs(painter, layers), reach * lines.Max(line => line.FontSize));
    }

    IEnumerable<Stretch> StretchesOf(Line line)
    {
        var capitals = new Rect(0, line.Baseline - CapitalsHeight * line.FontSize, Width, CapitalsHeight * line.FontSize);
        var fill = Style.Fill?.Over(capitals).Faded(Style.Colour.A) ?? Style.Colour;
        // A blob here has one font and is painted with one brush, so glyphs are grouped by both
        // font and colour.
        var groups = Enumerable.Range(line.Start, line.End - line.Start)
            .SelectMany(i => shaped.Glyphs[i] ?? [], Placed)
            .GroupBy(glyph => (glyph.Font, glyph.Colour));

        using var builder = new SKTextBlobBuilder();
        foreach (var group in groups)
        {
            SKPoint[] places = [.. group.Select(glyph => glyph.Offset.ToSkia())];
            builder.AddPositionedRun([.. group.Select(glyph => glyph.Id)], group.Key.Font, places);
            if (builder.Build() is { } glyphs)
                yield return new Stretch(glyphs, group.Key.Colour is { } colour ? Faded(colour) : fill);
        }

        ShapedText.Glyph Placed(int index, ShapedText.Glyph glyph) =>
            glyph with { Offset = glyph.Offset + new Vector2(lefts[index], line.Baseline) };
    }

    readonly record struct Stretch(SKTextBlob Glyphs, Brush Fill);
}
