/*
 * Names fixed colours by their use, so that a new value here reaches all code that reads the name.
 * They are built by Colour.Hex without an alpha and are therefore opaque; WithAlpha gives a
 * translucent copy.
 */
namespace Tavo.Platform;

/// <summary>Colours by the role they play; toys take theirs from a <see cref="Ramp"/>.</summary>
public static class Palette
{
    public static readonly Colour Shadow = Colour.Hex(0x04162C);
    public static readonly Colour Text = Colour.Hex(0xFFFFFF);
    public static readonly Colour SecondText = Colour.Hex(0xBDF3F0);
    public static readonly Colour LiveNumber = Colour.Hex(0xFFD84A);
    public static readonly Colour TextDrop = Colour.Hex(0x04243C);
    public static readonly Colour TextOnCream = Colour.Hex(0x23304F);
    public static readonly Colour SecondTextOnCream = Colour.Hex(0x6B6478);
    public static readonly Colour Caption = Colour.Hex(0x80562A);
    /// <summary>
    /// Equal to the Shade of Ramp.Red, but written separately: a change to one does not reach the
    /// other.
    /// </summary>
    public static readonly Colour Negative = Colour.Hex(0xC01C3E);
    public static readonly Colour TextOnGold = Colour.Hex(0x5A2A04);
    public static readonly Colour RedSuit = Colour.Hex(0xE01F3D);
    public static readonly Colour BlackSuit = Colour.Hex(0x1E2250);
    public static readonly Colour RimLine = Colour.Hex(0x7FE3E2);
    public static readonly Colour Track = Colour.Hex(0x062B45);
    public static readonly Colour NightGlow = Colour.Hex(0x4FD3D6);
}
