/*
 * Turns a level number into the length, guard counts and guard senses of a generated level.
 * GetLevelData finds the block and the place within it, then blends that block's ranges through
 * its curves into a LevelData. It leaves its intermediate results in public fields, and levelIndex
 * is both its input and its output.
 */
namespace Huntsman2D;

enum EnemyType { Green, Yellow, Red }

readonly record struct EnemyData(int count, float fov, float awarnessRadius);

sealed record LevelData(float levelLength, EnemyData greenEnemy, EnemyData yellowEnemy, EnemyData redEnemy)
{
    public int enemyCount => greenEnemy.count + yellowEnemy.count + redEnemy.count;

    public float levelWidth => enemyCount switch { <= 2 => 4, 3 => 5, 4 => 6, _ => 8 };

    public Vector2 Size => new(levelWidth, levelLength);

    public EnemyData this[EnemyType type] => type switch { EnemyType.Green => greenEnemy, EnemyType.Yellow => yellowEnemy, _ => redEnemy };
}

/// <summary>The difficulty of the generated levels, which follow the made ones in blocks.</summary>
sealed class LevelScaleData
{
    const int RepeatedBlocks = 2;

    /// <summary>Shares no factor with the number of repeated levels, so all of them come, in a mixed order.</summary>
    const int RepeatStride = 17;

    public readonly LevelBlockData[] blockData;
    public readonly int levelBlockLength;

    /// <summary>The level's number going in; afterwards its number among the generated ones.</summary>
    public int levelIndex;

    public LevelData? levelData;
    public float indexRatio;
    public int index;

    public LevelScaleData(LevelBlockData[] blockData, int levelBlockLength = 20)
    {
        (this.blockData, this.levelBlockLength) = (blockData, levelBlockLength);
        // Tidy alters the passed blocks themselves, and must run before any level is read from
        // them.
        foreach (var (number, block) in blockData.Index())
            block.Tidy(number, levelBlockLength);
    }

    public LevelData GetLevelData(int premadeLevels)
    {
        // Changes the field in place, so levelIndex must be set again before each call; a second
        // call would subtract the made levels twice.
        levelIndex -= premadeLevels;
        int last = levelBlockLength * blockData.Length;
        if (levelIndex > last)
        {
            Log.Info("Level Limit Reached!");
            int repeated = levelBlockLength * Math.Min(RepeatedBlocks, blockData.Length);
            // With five blocks of 20, the last 40 levels repeat. For 101 the remainder is 21, 21 *
            // 17 = 357 leaves 37, and 100 - 37 gives level 63; 102 gives 86. The result stays
            // within 61 to 100.
            levelIndex = last - levelIndex % repeated * RepeatStride % repeated;
        }

        (index, int within) = Math.DivRem(levelIndex - 1, levelBlockLength);
        // Level 1 gives .05 and level 20 gives 1, both in block 0; level 21 starts block 1 at .05
        // again.
        indexRatio = (within + 1f) / levelBlockLength;
        var block = blockData[index];
        return levelData = new LevelData(
            MathHelpers.RoundTransform(Blend(block.levelLength, indexRatio)),
            Guards(block.greenEnemyCount, block.greenEnemyCurve, block.greenEnemyFOV, block.greenEnemyAwarnessRadius),
            Guards(block.yellowEnemyCount, block.yellowEnemyCurve, block.yellowEnemyFOV, block.yelllowEnemyAwarnessRadius),
            Guards(block.redEnemyCount, block.redEnemyCurve, block.redEnemyFOV, block.redEnemyAwarnessRadius));
    }

    static float Blend(Vector2 range, float share) => range.X + (range.Y - range.X) * Math.Clamp(share, 0, 1);

    /// <summary>
    /// The cast drops the fraction, so the greatest count comes only when the curve reaches 1: a
    /// range of 2 to 4 gives 3 at a share of .9.
    /// </summary>
    EnemyData Guards(Vector2 count, Curve curve, Curve fov, Curve awareness) =>
        new((int)Blend(count, curve.Evaluate(indexRatio)), fov.Evaluate(indexRatio), awareness.Evaluate(indexRatio));
}
