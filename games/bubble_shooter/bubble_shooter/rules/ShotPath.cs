namespace BubbleShooter;

/// <summary>The way of a shot: from the launcher, off the side walls, to a bubble or the top.</summary>
sealed class ShotPath(BubbleField grid)
{
    public const float DotGap = .25f;

    /// <summary>No path is made towards a point at or below this height.</summary>
    public const float LowestValue = -2.72f;

    /// <summary>How far below the top wall the middle of a shot stops.</summary>
    public const float CeilingGap = .3f;

    public static readonly Vector2 Muzzle = new(0, -3.11f);

    const float BounceClearance = .2f;
    const int ShortDotsAfterBounce = 3;

    readonly Circle2 bubble = new(BubbleField.TouchDistance);

    /// <summary>How often a path may turn at each side wall.</summary>
    public int BounceCount { get; set; } = 10;

    /// <summary>The muzzle, each bounce and the end.</summary>
    public List<Vector2> Dots { get; } = [];

    /// <summary>The bubble at which the path ends; none at the top or a wall.</summary>
    public BubbleCell? Touched { get; private set; }

    public bool EndsAtTop { get; private set; }

    /// <summary>False, and no path, for a point that is too low.</summary>
    public bool AimAt(Vector2 point)
    {
        Dots.Clear();
        (Touched, EndsAtTop) = (null, false);
        if (point.Y <= LowestValue)
            return false;

        Dots.Add(Muzzle);
        var (from, way) = (Muzzle, Vector2.Normalize(point - Muzzle));
        for (int bounces = 0; DoRayCast(from, way, mayBounce: bounces < 2 * BounceCount); bounces++)
        {
            way.X = -way.X;
            from = Dots[^1] + way * BounceClearance;
        }
        return true;
    }

    /// <summary>The dots of the aiming line; a short one ends soon after the first bounce.</summary>
    public void DrawPaths(List<Vector2> dots, bool shortRay, int most)
    {
        dots.Clear();
        for (int end = 1; end < Dots.Count && !(shortRay && end > 2); end++)
            DrawSubPath(dots, end, shortRay && end == 2 ? Math.Min(most, dots.Count + ShortDotsAfterBounce) : most);
    }

    /// <summary>The points that a fired shot follows. Each corner is there twice.</summary>
    public List<Vector2> ProgressFireBubble()
    {
        List<Vector2> points = [];
        for (int end = 1; end < Dots.Count; end++)
        {
            int steps = GapsUpTo(end) + 1;
            for (int step = 0; step <= steps; step++)
                points.Add(Vector2.Lerp(Dots[end - 1], Dots[end], (float)step / steps));
        }
        return points;
    }

    void DrawSubPath(List<Vector2> dots, int end, int most)
    {
        int steps = Math.Max(1, GapsUpTo(end) + (end == Dots.Count - 1 ? 1 : 0));
        for (int step = 0; step < steps && dots.Count < most; step++)
            dots.Add(Vector2.Lerp(Dots[end - 1], Dots[end], (float)step / steps));
    }

    int GapsUpTo(int end) => (int)MathF.Round(Vector2.Distance(Dots[end - 1], Dots[end]) / DotGap);

    /// <summary>Adds the end of one straight piece. True when the path goes on from there.</summary>
    bool DoRayCast(Vector2 from, Vector2 way, bool mayBounce)
    {
        bool isFire = grid.State.shootBubbleType == ShootBubbleType.FIRE;
        float toWall = (MathF.CopySign(CameraAdjust.Design.SideWall, way.X) - from.X) / way.X;
        float toTop = MathF.Max(0, ((isFire ? CameraAdjust.Design.FireCollider : grid.MarkY - CeilingGap) - from.Y) / way.Y);
        float length = MathF.Min(toWall, toTop);
        if (!isFire)
            length = MeetBubbles(from, way, length);

        EndsAtTop = Touched == null && toTop <= toWall;
        bool meetsWall = Touched == null && !EndsAtTop;
        if (!meetsWall || mayBounce)
            Dots.Add(from + way * length);
        return meetsWall && mayBounce && !isFire;
    }

    float MeetBubbles(Vector2 from, Vector2 way, float length)
    {
        foreach (var cell in grid.State.activeBubbleList)
        {
            bubble.Position = cell.Position;
            if (bubble.Ray(from, way, length) is { } hit)
                (Touched, length) = (cell, hit.Distance);
        }
        return length;
    }
}
