namespace Tavo.Platform;

/// <summary>Ramps are painted for the <see cref="Usual"/> light; any other tints them by as much as it differs.</summary>
/// <param name="Ambient">The light that also reaches what lies in shade.</param>
/// <param name="ShadowColour">Of the shadows on the floor.</param>
public readonly record struct Lighting(Colour Ambient, Colour SunColour, float SunStrength, Colour ShadowColour, float ShadowStrength)
{
    public static readonly Lighting Usual = new(new(.212f, .227f, .259f), Colour.White, 1, Colour.Hex(0x04162C), .36f);

    /// <summary>Of the sun's light, what other things throw back into the shade.</summary>
    const float Bounced = .3f;

    internal Vector3 TintInSun => Sum(1) / Usual.Sum(1);

    internal Vector3 TintInShade => Sum(Bounced) / Usual.Sum(Bounced);

    /// <summary>The shadows' colour, and how many times as dark as usual they are.</summary>
    internal Vector4 Shadow => new(Levels(ShadowColour), Math.Clamp(ShadowStrength, 0, 1) / Usual.ShadowStrength);

    static Vector3 Levels(Colour colour) => new(colour.R, colour.G, colour.B);

    Vector3 Sum(float sunShare) => Levels(Ambient) + Levels(SunColour) * SunStrength * sunShare;
}
