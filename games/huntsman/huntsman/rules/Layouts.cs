/*
 * Produces random layouts by trial: Make calls Draw until IsPlayable accepts the result. Draw
 * takes its points from ProceduralLevel and adds template indices, while IsPlayable rebuilds the
 * obstacles as a Terrain and tests the places on its path graph.
 */
namespace Huntsman2D;

/// <summary>Makes generated layouts, and tells those that can be played from those that can't.</summary>
static class Layouts
{
    public static readonly RadiusData Radius = new(1.5f);

    /// <summary>
    /// Small obstacles draw only the indices 0 to 2, the two walls and the crate, which leaves out
    /// the fountain at 3.
    /// </summary>
    const int SamplesBeforeRejection = 50, SmallTemplates = 3;

    /// <summary>Draws layouts until one is playable; most first draws are.</summary>
    public static SaveLoad.GameData Make(LevelData level, Random chance)
    {
        while (true)
        {
            var layout = Draw(level, chance);
            if (IsPlayable(layout, level))
                return layout;
            Log.Info("Level is not valid");
        }
    }

    /// <summary>It fits the level, and has one player, who stands free and can reach every guard.</summary>
    public static bool IsPlayable(SaveLoad.GameData layout, LevelData level)
    {
        var (players, guards) = (layout.PlacesOf(SpawnType.PLAYER), layout.PlacesOf(SpawnType.ENEMY));
        // A level 8 wide and 10 long spans -4 to 4 across and 0 to 10 upwards, with a quarter unit
        // of tolerance on each side.
        var area = Rect.Around(new(0, level.levelLength / 2), level.Size).Grown(MathHelpers.Snap);
        if (players is not [var player] || guards.Count != level.enemyCount || !layout.spawnables.All(point => area.Contains(point.Point)))
            return false;

        var terrain = new Terrain { Size = level.Size };
        foreach (var (template, place) in layout.Obstacles())
            terrain.AddObstacle(template.ShapeAt(place, template.Size));
        // A place that is its own nearest graph node is not blocked by an obstacle.
        return guards.Append(player).All(place => terrain.Graph.Nearest(place) == place && terrain.Graph.Connects(player, place));
    }

    static SaveLoad.GameData Draw(LevelData level, Random chance)
    {
        int ground = chance.Range(0, PropsData.groundSprites.Length);
        var center = new Vector2(0, level.levelLength / 2);
        var points = ProceduralLevel.GeneratePoints(center, Radius, level.Size, level.enemyCount, SamplesBeforeRejection, chance)!;
        var layout = new SaveLoad.GameData { spawnables = points, groundSpriteIndex = ground };
        foreach (var point in points)
        {
            // Each index is added in the order of the points, so the nth entry of a list belongs
            // to the nth obstacle of that size.
            if (point.Type == SpawnType.OBSTACLE)
                layout.objSmall.Add(chance.Range(0, SmallTemplates));
            else if (point.Type == SpawnType.OBSTACLE_BIG)
                layout.objBig.Add(chance.Range(0, PropsData.obstacle_BigPrefabs.Length));
        }
        return layout;
    }
}
