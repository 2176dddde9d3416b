namespace ParkMaster;

/// <summary>A car's route: which points it takes, and how its sharp corners are smoothed.</summary>
sealed class RouteLine
{
    /// <summary>Of every point, above the ground it was drawn on.</summary>
    public const float Lift = .15f;

    public const int PointsToDrive = 4;

    const float SamePlace = .001f;

    readonly List<Vector3> points = [];

    public IReadOnlyList<Vector3> Points => points;

    public int Count => points.Count;

    /// <summary>Grows with each change, for whoever keeps a picture of it.</summary>
    public int Version { get; private set; }

    public float Length => points.Zip(points.Skip(1), Vector3.Distance).Sum();

    public void Clear()
    {
        points.Clear();
        Version++;
    }

    /// <summary>Refuses what is too near, turns back on the route, or lies on ground of another height.</summary>
    public bool Accepts(Vector3 ground, float minDistance, float minAngle) =>
        points is [.., var last]
        && Vector3.Distance(ground, last) > minDistance
        && (Count < 2 || (int)Maths3.Angle(ground - last, points[^2] - last) > minAngle)
        && (int)(ground.Y * 1000) == (int)((last.Y - Lift) * 1000);

    /// <summary>False for a point on the last one: two alike have no direction, and no further point would pass.</summary>
    public bool Add(Vector3 ground)
    {
        var point = ground + Vector3.UnitY * Lift;
        if (points is [.., var last] && Vector3.Distance(point, last) < SamePlace)
            return false;
        points.Add(point);
        Version++;
        return true;
    }

    /// <summary>Moves each corner no wider than the angle by a share of its way to the middle of its neighbours.</summary>
    public void Blunt(float angle, float share)
    {
        for (int i = 1; i < Count - 1; i++)
        {
            var (arriving, leaving) = (points[i] - points[i - 1], points[i] - points[i + 1]);
            if (Maths3.Angle(arriving, leaving) > angle)
                continue;
            Log.Info($"{arriving} <----> {leaving}");
            points[i] = Vector3.Lerp(points[i], (points[i - 1] + points[i + 1]) / 2, share);
            Version++;
        }
    }

    /// <summary>Drops the points that lie within the tolerance of the line through those that stay.</summary>
    public void Simplify(float tolerance)
    {
        if (Count < 3)
            return;
        Vector3[] kept = [points[0], .. KeptBetween(0, Count - 1, tolerance), points[^1]];
        Clear();
        points.AddRange(kept);
    }

    IEnumerable<Vector3> KeptBetween(int first, int last, float tolerance)
    {
        if (last - first < 2)
            return [];
        int farthest = Enumerable.Range(first + 1, last - first - 1).MaxBy(Offset);
        return Offset(farthest) <= tolerance
            ? []
            : [.. KeptBetween(first, farthest, tolerance), points[farthest], .. KeptBetween(farthest, last, tolerance)];

        float Offset(int index)
        {
            var (chord, way) = (points[last] - points[first], points[index] - points[first]);
            var along = chord.Normalised();
            return Vector3.Distance(way, along * Math.Clamp(Vector3.Dot(way, along), 0, chord.Length()));
        }
    }
}
