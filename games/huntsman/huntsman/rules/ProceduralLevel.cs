/*
 * Scatters points by Poisson-disc sampling and gives them roles. GeneratePoints has Sample fill
 * the rectangle with points that keep their distance, shuffles them, picks the player and the
 * guards by height, and moves everything to the level's place. MergeObstacles comes last, because
 * it needs the roles to tell which obstacles stand far from everybody. Too few points in a zone
 * mean no player or too few guards, which is left to the caller to check.
 */
namespace Huntsman2D;

/// <summary>Spreads points evenly over a rectangle: the player at its foot, guards in its upper half, obstacles between.</summary>
static class ProceduralLevel
{
    const float GroupRadii = 3;

    /// <returns>None when the radius is not positive.</returns>
    public static List<Spawnable>? GeneratePoints(
        Vector2 centerPos, RadiusData radiusData, Vector2 sampleRegionSize, int reqEnemyCount, int numSamplesBeforeRejection, Random chance)
    {
        float radius = radiusData.NormalRadius;
        if (radius <= 0)
        {
            Log.Error(" Radius not valid ! ");
            return null;
        }

        // The diagonal of such a cell equals the radius, so two points that keep their distance
        // can't share one, and a single number for each cell is enough. A radius of 1.5 gives
        // cells of about 1.06.
        float cell = radius / MathF.Sqrt(2);
        var points = Sample(sampleRegionSize, radius, cell, numSamplesBeforeRejection, chance);
        // Without this the picks below would follow the order in which Sample found the points.
        Shuffle(points, chance);

        // Heights still count from 0 at the foot of the rectangle here, so the roles must be given
        // before the move below.
        points.Find(point => point.Point.Y < cell)?.Type = SpawnType.PLAYER;
        // For a length of 10 and a radius of 1.5, guards stand above 5 + 2.12 = 7.12.
        foreach (var point in points.Where(point => point.Point.Y > sampleRegionSize.Y / 2 + 2 * cell).Take(reqEnemyCount))
            point.Type = SpawnType.ENEMY;
        foreach (var point in points)
            point.Position = centerPos - sampleRegionSize / 2 + point.Point;

        MergeObstacles(points, GroupRadii * radius);
        return points;
    }

    /// <param name="grid">For each cell the number of its point, counted from 1; 0 for none.</param>
    public static bool IsValid(
        Vector2 candidate, Vector2 sampleRegionSize, float cellSize, float checkingRadius, List<Spawnable> points, int[,] grid)
    {
        if (candidate.X < 0 || candidate.X >= sampleRegionSize.X || candidate.Y < 0 || candidate.Y >= sampleRegionSize.Y)
            return false;

        var (column, row) = ((int)(candidate.X / cellSize), (int)(candidate.Y / cellSize));
        // Two cells each way are enough: a point three columns or rows off is more than two cells
        // away, about 1.41 radii.
        for (int x = Math.Max(0, column - 2); x <= Math.Min(column + 2, grid.GetLength(0) - 1); x++)
        {
            for (int y = Math.Max(0, row - 2); y <= Math.Min(row + 2, grid.GetLength(1) - 1); y++)
            {
                var other = grid[x, y] > 0 ? points[grid[x, y] - 1] : null;
                // Compares squares, which spares the root: with both radii 1.5, points closer than
                // 1.5 have a squared distance below 2.25.
                if (other != null && Vector2.DistanceSquared(candidate, other.Point) < other.Radius * checkingRadius)
                    return false;
            }
        }
        return true;
    }

    /// <summary>No item keeps its place.</summary>
    public static void Shuffle<T>(IList<T> list, Random chance) => chance.Derange(list);

    static List<Spawnable> Sample(Vector2 size, float radius, float cell, int tries, Random chance)
    {
        var grid = new int[(int)MathF.Ceiling(size.X / cell), (int)MathF.Ceiling(size.Y / cell)];
        List<Spawnable> points = [];
        // The middle only starts the search and is not itself a point of the result.
        List<Vector2> spawnPoints = [size / 2];
        while (spawnPoints.Count > 0)
        {
            int index = chance.Range(0, spawnPoints.Count);
            if (FindRoomAround(spawnPoints[index]) is not { } found)
            {
                // A centre retires once all its tries fail. As the rectangle fills up, every
                // centre does, and the loop ends.
                spawnPoints.RemoveAt(index);
                continue;
            }
            points.Add(new Spawnable { Radius = radius, Position = found });
            spawnPoints.Add(found);
            // The point was just added, so the count is its number from 1, as IsValid expects.
            grid[(int)(found.X / cell), (int)(found.Y / cell)] = points.Count;
        }
        return points;

        Vector2? FindRoomAround(Vector2 centre)
        {
            for (int attempt = 0; attempt < tries; attempt++)
            {
                var (sin, cos) = MathF.SinCos(chance.Range(0f, 1f) * MathF.Tau);
                var candidate = centre + new Vector2(sin, cos) * chance.Range(radius, 2 * radius);
                if (IsValid(candidate, size, cell, radius, points, grid))
                    return candidate;
            }
            return null;
        }
    }

    /// <summary>Obstacles far from everybody fuse with their neighbours; the smallest groups first, which leaves the most cover.</summary>
    static void MergeObstacles(List<Spawnable> points, float reach)
    {
        // Each point gathers all points within reach, itself included. A group with a player or
        // guard in it is dropped, so obstacles near them stay small.
        var groups = points
            .Select(point => points.FindAll(other => Vector2.Distance(point.Point, other.Point) < reach))
            .Where(group => group.TrueForAll(member => member.Type == SpawnType.OBSTACLE))
            .OrderBy(group => group.Count)
            .ToList();
        while (groups is [var taken, ..])
        {
            // Drops the taken group too, and each one that shares a member with it, so no obstacle
            // is merged twice and the loop comes to an end.
            groups.RemoveAll(group => group.Exists(taken.Contains));
            points.RemoveAll(taken.Contains);
            // Members at (0, 0), (2, 0) and (1, 3) become one big obstacle at (1, 1). A group of
            // one becomes a big obstacle where it stood.
            var middle = taken.Aggregate(Vector2.Zero, (sum, member) => sum + member.Point) / taken.Count;
            points.Add(new Spawnable { Type = SpawnType.OBSTACLE_BIG, Position = middle });
        }
    }
}
