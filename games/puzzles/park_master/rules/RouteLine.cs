namespace ParkMaster;

/// <summary>A car's route: which points it takes, and how its sharp corners are smoothed.</summary>
sealed class RouteLine
{
    /// <summary>Of every point, above the ground it was drawn on.</summary>
    public const float Lift = .15f;

    public const int PointsToDrive = 4;

    const float SamePlace = .001f;

    /// <summary>A shorter way tells of the hand's tremor, not of where the route is heading.</summary>
    const float HeadingReach = .4f;

    /// <summary>How far a hand may overshoot before it has turned back in earnest.</summary>
    const float LongestSlip = .7f;

    /// <summary>A hand that is back on the start after no more than this has begun anew; a loop through the start is longer.</summary>
    const float LongestFalseStart = 2;

    /// <summary>The points of a quicker hand lie farther apart, and show no tremor.</summary>
    const float SlowStep = .25f;

    const int StepsSteadied = 4;

    readonly List<Vector3> points = [];
    Vector3[] beforeStroke = [];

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

    public void BeginStroke() => beforeStroke = [.. points];

    /// <summary>Puts back the route that the stroke found.</summary>
    public void UndoStroke()
    {
        Clear();
        points.AddRange(beforeStroke);
    }

    /// <summary>Refuses what is too near, turns back on the route, or lies on ground of another height.</summary>
    public bool Accepts(Vector3 ground, float minDistance, float minAngle) => Count > 0 && LeadsOn(Count - 1, ground, minDistance, minAngle);

    /// <summary>Drops an end that the hand has overshot, if the place leads on from a point shortly before it and away from that end.</summary>
    public bool ForgetSlip(Vector3 ground, float minDistance, float minAngle)
    {
        float slipped = 0;
        for (int i = Count - 2; i > 0 && (slipped += Vector3.Distance(points[i], points[i + 1])) <= LongestSlip; i--)
        {
            if (!LeadsOn(i, ground, minDistance, minAngle) || AngleAt(i, ground, points[i + 1]) <= minAngle)
                continue;
            Keep(i + 1);
            return true;
        }
        return false;
    }

    /// <summary>Keeps only the first point, if the hand has not gone far from the start.</summary>
    public void ForgetFalseStart()
    {
        if (Count > 1 && Length - Vector3.Distance(points[0], points[1]) <= LongestFalseStart)
            Keep(1);
    }

    /// <summary>False for a point on the last one: two alike have no direction.</summary>
    public bool Add(Vector3 ground)
    {
        var point = ground + Vector3.UnitY * Lift;
        if (points is [.., var last] && Vector3.Distance(point, last) < SamePlace)
            return false;
        points.Add(point);
        Steady();
        Version++;
        return true;
    }

    /// <summary>Moves each corner no wider than the angle by a share of its way to the middle of its neighbours.</summary>
    public void Blunt(float angle, float share)
    {
        for (int i = 1; i < Count - 1; i++)
        {
            var (arriving, leaving) = (points[i] - points[i - 1], points[i] - points[i + 1]);
            if (Maths3.Angle(arriving, leaving) > angle || Vector3.Distance(arriving, leaving) < SamePlace)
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

    void Keep(int count)
    {
        points.RemoveRange(count, Count - count);
        Version++;
    }

    /// <summary>Evens out the tremor of a slow hand, which would have the car wag.</summary>
    void Steady()
    {
        for (int i = Count - 2; i > Math.Max(0, Count - 2 - StepsSteadied); i--)
        {
            var (before, after) = (points[i - 1], points[i + 1]);
            if (Vector3.Distance(before, after) < 2 * SlowStep)
                points[i] = (before + 2 * points[i] + after) / 4;
        }
    }

    /// <summary>Whether the route, cut off after this point, could go on to the place.</summary>
    bool LeadsOn(int from, Vector3 ground, float minDistance, float minAngle)
    {
        var point = points[from];
        if (Vector2.Distance(ground.OnGround(), point.OnGround()) <= minDistance || (int)(ground.Y * 1000) != (int)((point.Y - Lift) * 1000))
            return false;
        int behind = from - 1;
        while (behind > 0 && Vector3.Distance(points[behind], point) < HeadingReach)
            behind--;
        return behind < 0 || AngleAt(from, ground, points[behind]) > minAngle;
    }

    /// <summary>In whole degrees, between the ways to a place on the ground and to another point.</summary>
    int AngleAt(int corner, Vector3 ground, Vector3 other) =>
        (int)Maths3.Angle(ground + Vector3.UnitY * Lift - points[corner], other - points[corner]);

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
