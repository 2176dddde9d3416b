/*
 * Defines the ready-made five-tone ramps and finds the one that suits a given colour. Nearest
 * reduces the colour with HueOf and compares it with the Base of each ramp in hues, or chooses a
 * neutral ramp by brightness when there is no clear hue.
 */
namespace Tavo.Platform;

/// <summary>The five tones of one toy: rim light, face from top to bottom, lip, contour.</summary>
public sealed record Ramp(Colour Glow, Colour Light, Colour Base, Colour Shade, Colour Deep)
{
    public static readonly Ramp Blue = Of(0xC9F1FF, 0x4CC3FF, 0x1C93F7, 0x1267D3, 0x0A3686);
    public static readonly Ramp Green = Of(0xE4FFB0, 0x86DE47, 0x43B92D, 0x238B2B, 0x0C4F25);
    public static readonly Ramp Purple = Of(0xF0D3FF, 0xC07DFF, 0x9149EE, 0x6A2BC4, 0x3B127E);
    public static readonly Ramp Red = Of(0xFFD9CC, 0xFF7B68, 0xF03C48, 0xC01C3E, 0x6E0A2C);
    public static readonly Ramp Gold = Of(0xFFF8C2, 0xFFDC4E, 0xFFB41C, 0xDF7A0B, 0x843A06);
    public static readonly Ramp Orange = Of(0xFFE6BC, 0xFFAE4E, 0xFF8122, 0xD8530F, 0x7E270A);
    public static readonly Ramp Teal = Of(0xCBFFF1, 0x52E2CB, 0x17B9A7, 0x0B8585, 0x054A54);
    public static readonly Ramp Pink = Of(0xFFDCEC, 0xFF90C2, 0xF3529B, 0xBF2D77, 0x6F1045);
    public static readonly Ramp Wood = Of(0xFBE0B2, 0xDDA562, 0xB9773B, 0x87502A, 0x4A2716);
    public static readonly Ramp Cream = Of(0xFFFFFF, 0xFFFAEE, 0xFFEFD2, 0xEDD0A0, 0x96683F);
    public static readonly Ramp Slate = Of(0xEEF2FB, 0xC3CDE3, 0x95A2C2, 0x6B789F, 0x363F66);
    public static readonly Ramp Navy = Of(0xBFD4FF, 0x4C7DF0, 0x2350CC, 0x173896, 0x0A1D5C);
    public static readonly Ramp Ink = Of(0x8A86C8, 0x4A4590, 0x2F2A66, 0x221D4E, 0x151136);
    public static readonly Ramp Peacock = Of(0x8DEBE6, 0x2A9DB0, 0x14708A, 0x0D486A, 0x082445);
    public static readonly Ramp White = Of(0xFFFFFF, 0xFFFFFF, 0xEEF2FB, 0xB4C2E4, 0x363F66);
    public static readonly Ramp Pane = Of(0xFFFFFF, 0xE2F8FF, 0x9FE0FF, 0x4CB4F5, 0x0A3686);

    /// <summary>
    /// Must stay below the ramps it lists: static fields are filled in textual order, and an
    /// earlier place would collect nulls. Each Base here needs a spread of at least .1, because
    /// Nearest takes its hue without a null check.
    /// </summary>
    static readonly Ramp[] hues = [Red, Orange, Gold, Green, Teal, Blue, Navy, Purple, Pink];

    /// <summary>The ramp of the closest hue; for a colour without one cream, slate or ink.</summary>
    public static Ramp Nearest(Colour colour)
    {
        // Green alone stands for brightness here: a mid grey of 0x808080 has G of about .5 and
        // gets Slate.
        if (HueOf(colour) is not { } hue)
            return colour.G > .8f ? Cream : colour.G > .25f ? Slate : Ink;
        return hues.MinBy(ramp => Vector3.DistanceSquared(hue, HueOf(ramp.Base)!.Value))!;
    }

    public static Ramp Lerp(Ramp from, Ramp to, float share) => new(
        Colour.Lerp(from.Glow, to.Glow, share),
        Colour.Lerp(from.Light, to.Light, share),
        Colour.Lerp(from.Base, to.Base, share),
        Colour.Lerp(from.Shade, to.Shade, share),
        Colour.Lerp(from.Deep, to.Deep, share));

    static Vector3? HueOf(Colour colour)
    {
        float least = MathF.Min(colour.R, MathF.Min(colour.G, colour.B));
        float spread = MathF.Max(colour.R, MathF.Max(colour.G, colour.B)) - least;
        // Taking off the least channel and dividing by the spread removes lightness and
        // saturation, leaving 0 for the lowest channel and 1 for the highest. Blue's Base,
        // 0x1C93F7, becomes about (0, .54, 1). The early null also keeps a pure grey from dividing
        // by zero.
        return spread < .1f ? null : new Vector3(colour.R - least, colour.G - least, colour.B - least) / spread;
    }

    public static Ramp Of(int glow, int light, int middle, int shade, int deep) =>
        new(Colour.Hex(glow), Colour.Hex(light), Colour.Hex(middle), Colour.Hex(shade), Colour.Hex(deep));
}
