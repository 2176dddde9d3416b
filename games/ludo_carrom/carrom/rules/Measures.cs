namespace CARROM;

/// <summary>The board in canvas units from its middle, y up.</summary>
public static class Measures
{
    public const float BoardSize = 690, Border = 45, HalfField = BoardSize / 2 - Border;
    public const float BaselineY = 207, HalfBaseline = 190;
    public const float PotOffset = 276, PotReach = 26;
    public const float StrikerWidth = 44, StrikerMass = 1;

    /// <summary>A piece collides a hair inside its picture, because the opening formation overlaps by that much.</summary>
    public const float PawnWidth = 34, PawnRadius = 16.75f;

    /// <summary>The striker follows lighter pieces into the pocket far too often.</summary>
    public const float PawnMass = .7f;

    /// <summary>Pulls, forces and the speeds that decide loudness count in world units.</summary>
    public const float WorldUnit = 128;

    /// <summary>In the order of <see cref="PotType"/>.</summary>
    public static readonly Vector2[] Pots =
        [new(-PotOffset, PotOffset), new(-PotOffset, -PotOffset), new(PotOffset, PotOffset), new(PotOffset, -PotOffset)];
}
