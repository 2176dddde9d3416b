namespace BeadSort;

/// <summary>What chance and the level's number decide about beads and holders.</summary>
static class BeadRules
{
    public const int ShapeCount = 5;

    const int CommonShapes = 3, MixedSizesFrom = 30, FewBeads = 16;

    /// <summary>Spheres, capsules and cubes come more often than coins and rings.</summary>
    public static int DrawShape(Random chance) => chance.Range(0, chance.Range(0, 2) == 1 ? CommonShapes : ShapeCount);

    public static float DrawSize(Random chance, int levelNumber, int maxBeadCount)
    {
        if (levelNumber < MixedSizesFrom)
            return 1;
        bool isLarge = chance.Range(0, 2) == 1;
        return maxBeadCount < FewBeads ? 1.25f : isLarge ? 1.1f : .85f;
    }

    /// <summary>The colour that long play earns the holders' walls.</summary>
    public static BeadType? WallColour(int levelNumber) => levelNumber switch
    {
        < 50 => null,
        < 70 => BeadType.yellow,
        < 90 => BeadType.green,
        < 120 => BeadType.cyan,
        < 150 => BeadType.red,
        _ => BeadType.white,
    };

    public static int Percent(int count, int maxBeadCount) => count * 100 / Math.Max(1, maxBeadCount);
}
