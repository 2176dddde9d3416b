namespace PolygonMarge;

/// <summary>The game's name between two cards.</summary>
sealed class PMTitle : Node
{
    public PMTitle() => Children =
    [
        Ornament(1, new(-202, -50), scale: .62f, degrees: 14),
        Ornament(2, new(204, -52), scale: .62f, degrees: -12),
        new Lettering("Polygon", Ramp.Purple, 88) { Arch = 10, Position = new(0, 40) },
        new Lettering("Merge", Ramp.Purple, 88) { Arch = 6, Position = new(0, -52) },
    ];

    /// <summary>A card that is only there to be looked at.</summary>
    public static Picture Ornament(int number, Vector2 position, float scale, float degrees) =>
        new(PMArt.Card(number)) { Size = PMArt.HexagonSize * scale, Position = position, Rotation = degrees };
}
