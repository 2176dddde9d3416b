using System.Runtime.InteropServices;
using SkiaSharp;
using HarfBuzz = HarfBuzzSharp;

namespace Tavo.Platform;

/// <summary>A glyph for the characters from <paramref name="Index"/> on, and how far it moves the pen.</summary>
readonly record struct ShapedGlyph(ushort Id, int Index, Vector2 Offset, float Advance);

/// <summary>One typeface: which characters it has and which glyphs show them.</summary>
sealed class Face(SKTypeface typeface)
{
    // Below Hebrew, and apart from combining marks, a character is one glyph whatever its neighbours are.
    const char FirstShapedCharacter = '\u0590';

    readonly RecentCache<float, SKFont> fonts = new(64);
    readonly SKFont probe = new(typeface);
    HarfBuzz.Font? shaper;

    public SKTypeface Typeface => typeface;

    public bool Has(int character) => probe.ContainsGlyph(character);

    // Without hinting, widths grow exactly with the size.
    public SKFont Sized(float size) => fonts.TryGet(size, out var font)
        ? font
        : fonts.Add(size, new SKFont(typeface, size) { Subpixel = true, LinearMetrics = true, Hinting = SKFontHinting.None });

    /// <summary>The glyphs of a run in one script, from left to right.</summary>
    public ShapedGlyph[] Shape(ReadOnlySpan<char> run, float size)
    {
        if (run.ContainsAnyInRange(FirstShapedCharacter, char.MaxValue) || run.ContainsAnyInRange('\u0300', '\u036F'))
            return ShapeInContext(run, size);

        var ids = Sized(size).GetGlyphs(run);
        var widths = Sized(size).GetGlyphWidths(ids.AsSpan());
        return [.. ids.Select((id, index) => new ShapedGlyph(id, index, Vector2.Zero, widths[index]))];
    }

    ShapedGlyph[] ShapeInContext(ReadOnlySpan<char> run, float size)
    {
        using var buffer = new HarfBuzz.Buffer();
        buffer.AddUtf16(run);
        buffer.GuessSegmentProperties();
        (shaper ??= OpenShaper()).Shape(buffer);

        float unit = size / typeface.UnitsPerEm;
        return
        [
            .. buffer.GlyphInfos.Zip(buffer.GlyphPositions, (glyph, place) => new ShapedGlyph(
                (ushort)glyph.Codepoint,
                (int)glyph.Cluster,
                new Vector2(place.XOffset, -place.YOffset) * unit,
                place.XAdvance * unit)),
        ];
    }

    HarfBuzz.Font OpenShaper()
    {
        // The shaper keeps a pointer to the file, so it lies outside the collected heap for as long as the program runs.
        using var stream = typeface.OpenStream(out int index);
        nint file = Marshal.AllocHGlobal(stream.Length);
        stream.Read(file, stream.Length);
        var font = new HarfBuzz.Font(new HarfBuzz.Face(new HarfBuzz.Blob(file, stream.Length, HarfBuzz.MemoryMode.ReadOnly), index));
        font.SetScale(typeface.UnitsPerEm, typeface.UnitsPerEm);
        return font;
    }
}
