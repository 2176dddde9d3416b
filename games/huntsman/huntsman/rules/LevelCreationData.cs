namespace Huntsman2D;

/// <summary>A made level.</summary>
sealed class LevelCreationData
{
    public bool hasCloud, hasRain, hasPowerup;
    public string levelName = "";

    /// <summary>Both extents: width and length.</summary>
    public Vector2 levelWidth;

    public int groundSpriteIndex;
    public Vector2 playerSpawnPosition;
    public List<PropEntityData> obstacleDataList = [], enemyData = [], decorativeItems = [];
    public PropEntityData powerupEntity;

    /// <summary>Places that a script refers to, by their letter.</summary>
    public readonly Dictionary<char, Vector2> marks = [];

    /// <param name="size">The drawn size of what is tilable, else a scale.</param>
    public readonly record struct PropEntityData(
        int typeIndex, Vector2 position, float rotation = 0, bool isTilable = false, Vector2 size = default);

    public void Save(Vector2 levelSize) => levelWidth = levelSize;
}
