/*
 * Builds a level from a LevelCreationData and gathers the yard back into it on saving. Loading
 * clears the previous level, paves the ground, then places guards, obstacles, decorations, the
 * power-up and the player. All of them enter the placed list, from which RemoveChilds and SaveData
 * work: a node put into the yard without it would outlive the next load and be missing from the
 * save. The LoadData without a parameter loads the current data again, so _levelCreationData must
 * be set first.
 */
using static Huntsman2D.LevelCreationData;
using static Huntsman2D.Managers;

namespace Huntsman2D;

/// <summary>Puts a level's things into the yard, and can write them back into a made level.</summary>
sealed class LevelCreationSystem(Yard yard)
{
    const float FacingUp = 90;

    public LevelCreationData? _levelCreationData;

    readonly List<Node> placed = [];

    public IEnumerable<EnemyEntity> Guards => placed.OfType<EnemyEntity>();

    public void LoadData(LevelCreationData levelData)
    {
        _levelCreationData = levelData;
        LoadData();
        FixBoundary();
    }

    public void LoadData()
    {
        var levelData = _levelCreationData!;
        // Must come first, or the old nodes and their shapes would stay among the new ones.
        RemoveChilds();
        yard.Pave(levelData.groundSpriteIndex);
        foreach (var record in levelData.enemyData)
            PlaceGuard((EnemyType)record.typeIndex, record.position, record.rotation);
        foreach (var record in levelData.obstacleDataList)
            PlaceObstacle(ObstacleEntity.From(record, PropsData.obstacle_SmallPrefabs));
        // Decorations go into the yard directly, not through PlaceObstacle, and so get no shape in
        // the terrain.
        foreach (var record in levelData.decorativeItems)
            placed.Add(yard.Decorations.Add(ObstacleEntity.From(record, PropsData.decorativeItems)));
        if (levelData.hasPowerup)
            PlacePowerUp(levelData.powerupEntity.position);
        PlacePlayer(levelData.playerSpawnPosition);
    }

    public void FixBoundary()
    {
        Level.levelSize = _levelCreationData!.levelWidth;
        Level.FixBoundary();
    }

    public void PlacePlayer(Vector2 place) =>
        placed.Add(yard.Figures.Add(new Player { Position = place, Rotation = FacingUp, moveSpeed = PropsData.playerPrefab.MoveSpeed }));

    public void PlaceGuard(EnemyType type, Vector2 place, float heading) =>
        placed.Add(yard.Figures.Add(new EnemyEntity(type) { Position = place, Rotation = heading }));

    public void PlacePowerUp(Vector2 place) => placed.Add(yard.Markers.Add(new PowerUpItem { Position = place }));

    public void PlaceObstacle(ObstacleEntity obstacle)
    {
        // Kept in col so that RemoveChilds can take this same shape out of the terrain again.
        obstacle.col = obstacle.Template.ShapeAt(obstacle.Position, obstacle.spriteRenderer.Size, obstacle.Rotation);
        Level.Terrain.AddObstacle(obstacle.col);
        placed.Add(yard.Obstacles.Add(obstacle));
    }

    public void RemoveChilds()
    {
        foreach (var node in placed)
        {
            // Decorations pass this test only if they have a shape; for obstacles the shape goes
            // before the node does.
            if (node is ObstacleEntity { col: { } shape })
                Level.Terrain.Shapes.Remove(shape);
            node.DestroyNow();
        }
        placed.Clear();
    }

    public void SaveData()
    {
        // With nothing placed the save is refused, so an empty yard cannot wipe the stored level.
        if (_levelCreationData is not { } data || placed.Count == 0)
        {
            Log.Error(_levelCreationData == null ? "No level data object selected" : "No obstacles placed");
            return;
        }

        // Splits the props in one pass: true holds the obstacles, false the rest. A lookup gives
        // an empty sequence for a missing key, so a level without decorations saves an empty list.
        var props = placed.OfType<ObstacleEntity>()
            .ToLookup(prop => prop.type == ObstacleEntity.Type.Obstacle, prop => prop.InitializeInEditor());
        (data.obstacleDataList, data.decorativeItems) = ([.. props[true]], [.. props[false]]);
        data.enemyData = [.. Guards.Select(guard => new PropEntityData((int)guard.enemyType, guard.Position, guard.Rotation))];
        // Without a player the save still goes on and keeps the spawn position stored before.
        if (placed.OfType<Player>().FirstOrDefault() is { } player)
            data.playerSpawnPosition = player.Position;
        else
            Log.Error("No player object is placed");

        // With no item the flag is false and the entity is default, which LoadData then does not
        // read.
        var item = placed.OfType<PowerUpItem>().FirstOrDefault();
        (data.hasPowerup, data.powerupEntity) = (item != null, item == null ? default : new((int)item.powerCategory, item.Position));
        data.Save(Level.levelSize);
        Log.Info($"Level asset saved: {data.levelName}");
    }
}
