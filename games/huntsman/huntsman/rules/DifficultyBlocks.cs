namespace Huntsman2D;

/// <summary>The five blocks of generated levels, easiest first.</summary>
static class DifficultyBlocks
{
    // Yellow guards join early in a block and the others late, so that the count rises one at a time.
    static readonly Curve Early = new((0, 0), (.4f, 1)), Late = new((0, 0), (.8f, 1));

    public static LevelScaleData Make() => new(
    [
        Block(length: new(8, 12), green: new(2, 4), yellow: new(0, 0), red: new(0, 0), angle: 40, awareness: 3),
        Block(length: new(11, 15), green: new(3, 4), yellow: new(1, 2), red: new(0, 0), angle: 45, awareness: 3.35f),
        Block(length: new(14, 18), green: new(4, 4), yellow: new(2, 3), red: new(0, 1), angle: 50, awareness: 3.7f),
        Block(length: new(17, 21), green: new(4, 4), yellow: new(3, 4), red: new(1, 2), angle: 55, awareness: 4.05f),
        Block(length: new(20, 24), green: new(4, 4), yellow: new(4, 4), red: new(2, 4), angle: 60, awareness: 4.4f),
    ]);

    /// <summary>Angle and awareness are those of the block's first green guard; the other colours are keener.</summary>
    static LevelBlockData Block(Vector2 length, Vector2 green, Vector2 yellow, Vector2 red, float angle, float awareness) => new()
    {
        levelLength = length,
        greenEnemyCount = green,
        greenEnemyCurve = Late,
        greenEnemyFOV = Curve.Between(angle, angle + 6),
        greenEnemyAwarnessRadius = Curve.Between(awareness, awareness + .4f),
        yellowEnemyCount = yellow,
        yellowEnemyCurve = Early,
        yellowEnemyFOV = Curve.Between(angle + 2, angle + 8),
        yelllowEnemyAwarnessRadius = Curve.Between(awareness + .1f, awareness + .5f),
        redEnemyCount = red,
        redEnemyCurve = Late,
        redEnemyFOV = Curve.Between(angle + 4, angle + 10),
        redEnemyAwarnessRadius = Curve.Between(awareness + .2f, awareness + .6f),
    };
}
