namespace Tavo.Platform;

/// <summary>The colours, signs and frames that the small controls share.</summary>
static class ControlArt
{
    public static readonly Colour Contour = Colour.Hex(0x8A5F2E);
    public static readonly Colour Groove = Colour.Hex(0xC99E66);
    public static readonly Colour Paper = Surfaces.PaperTop;
    public static readonly Colour Hint = Colour.Hex(0xB59A78);

    public static readonly Shape Tick = Shape.Parse("M-7 .5L-2 5.5L7-5");
    public static readonly Shape Cross = Shape.Parse("M-6-6L6 6M6-6L-6 6");
    public static readonly Shape Chevron = Shape.Parse("M-7-3.5L0 3.5L7-3.5");

    static readonly Colour WellShade = Colour.Hex(0xEFD8B0);

    /// <summary>Strokes a sign of the 24 grid round a point.</summary>
    public static void Sign(Painter painter, Shape sign, float x, float y, float size, Colour colour, float degrees = 0)
    {
        using (painter.At(x, y, size / 24, degrees))
            painter.Stroke(sign, colour, 3.4f);
    }

    /// <summary>The sunken white box of fields, with a blue contour and a halo while in use.</summary>
    public static void Well(Painter painter, Rect box, float radius, float hover, float use)
    {
        if (use > 0)
            painter.Fill(box.Grown(3 + 5 * use), radius + 8, Ramp.Blue.Glow.WithAlpha(.45f * use));
        painter.Fill(box.Grown(3), radius + 3, Colour.Lerp(Colour.Lerp(Contour, Ramp.Blue.Shade, hover), Ramp.Blue.Base, use));
        painter.Fill(box, radius, WellShade);
        painter.Fill(box with { Y = box.Y + 4, Height = box.Height - 4 }, radius - 1, Paper);
    }

    /// <summary>Pale on blue, so that it shows on night and on cream.</summary>
    public static void FocusRing(Painter painter, Rect box, float radius)
    {
        painter.Stroke(box.Grown(5), radius + 5, Ramp.Blue.Glow, 4);
        painter.Stroke(box.Grown(8), radius + 8, Ramp.Blue.Base, 3);
    }
}
