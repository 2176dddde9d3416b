namespace Tavo.Kit;

/// <summary>The cloth of a table, from under the lamp to the rim.</summary>
public sealed record Felt(Colour Centre, Colour Middle, Colour Edge)
{
    public static readonly Felt Emerald = Of(0x2FA36B, 0x14774F, 0x0A4F3B);
    public static readonly Felt Ruby = Of(0xC9405C, 0x93213F, 0x5A1029);
    public static readonly Felt Royal = Of(0x3F74D8, 0x2449A6, 0x13296A);
    public static readonly Felt Plum = Of(0x9353BE, 0x612F8F, 0x38175C);

    static Felt Of(int centre, int middle, int edge) => new(Colour.Hex(centre), Colour.Hex(middle), Colour.Hex(edge));
}
