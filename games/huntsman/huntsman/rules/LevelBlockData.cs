namespace Huntsman2D;

/// <summary>Eases from key to key, and is level before the first and after the last.</summary>
sealed class Curve(params (float At, float Value)[] keys)
{
    public static Curve Between(float first, float last) => new((0, first), (1, last));

    public float Evaluate(float at)
    {
        int next = Array.FindIndex(keys, key => key.At > at);
        if (next <= 0)
            return keys[next == 0 ? 0 : ^1].Value;
        var (from, to) = (keys[next - 1], keys[next]);
        float share = (at - from.At) / (to.At - from.At);
        return from.Value + (to.Value - from.Value) * share * share * (3 - 2 * share);
    }
}

/// <summary>The ranges of one block of generated levels. A pair is least and most; curves go by the place within the block.</summary>
sealed class LevelBlockData
{
    public string title = "";
    public Vector2 levelLength;
    public int maxEnemyCount;
    public Vector2 greenEnemyCount, yellowEnemyCount, redEnemyCount;
    public required Curve greenEnemyCurve, greenEnemyFOV, greenEnemyAwarnessRadius;
    public required Curve yellowEnemyCurve, yellowEnemyFOV, yelllowEnemyAwarnessRadius;
    public required Curve redEnemyCurve, redEnemyFOV, redEnemyAwarnessRadius;

    /// <summary>Names the block after its levels, and brings its ranges onto the grid and to whole guards.</summary>
    public void Tidy(int index, int blockLength)
    {
        title = $"Level {blockLength * index + 1}-{blockLength * (index + 1)}";
        levelLength = MathHelpers.RoundTransform(levelLength);
        (greenEnemyCount, yellowEnemyCount, redEnemyCount) =
            (Vector2.Truncate(greenEnemyCount), Vector2.Truncate(yellowEnemyCount), Vector2.Truncate(redEnemyCount));
        maxEnemyCount = (int)(greenEnemyCount + yellowEnemyCount + redEnemyCount).Y;
    }
}
