/*
 * Answers two questions about one viewpoint, with angles in degrees. Noticing goes through Covers,
 * which tests distance, angle and a clear line in the terrain. Outline first gathers the obstacles
 * near the cone into inReach, then casts a fan of rays at them and narrows down each jump between
 * neighbouring rays with FindEdge. Position and heading must be set before either is asked.
 */
namespace Huntsman2D;

/// <summary>What somebody sees from a place: whether a point is noticed, and the outline of the view between the obstacles.</summary>
sealed class ViewCone(Terrain terrain)
{
    /// <summary>A guard notices less far than his cone is drawn, so that its faint rim forgives.</summary>
    const float BlindRim = .5f;

    public Vector2 position;
    public float heading;
    /// <summary>
    /// With these values the player is noticed within 4.5 units and 22 degrees to either side,
    /// another guard within 5 units and 22.5 degrees.
    /// </summary>
    public float viewRadius = 5, viewAngle = 45, detectionOffset = 1;

    /// <summary>Rays for each degree.</summary>
    public float meshResolution = 10;

    /// <summary>
    /// Each halving doubles the precision: five of them narrow a gap of .1 degree to about .003.
    /// </summary>
    public int edgeResolveIteration = 5;
    public float edgeDistanceThreshold = 1;

    readonly List<Vector2> viewPoints = [];
    readonly Shapes2 inReach = new();

    public readonly record struct ViewCastInfo(bool hit, Vector2 point, float dst, float angle);

    /// <summary>
    /// A side stays null when no halving fell on it.
    /// </summary>
    public readonly record struct EdgeInfo(Vector2? pointA, Vector2? pointB);

    public bool NoticesPlayer(Vector2 place) => Covers(place, viewRadius - BlindRim, viewAngle - detectionOffset);

    public bool NoticesGuard(Vector2 place) => Covers(place, viewRadius, viewAngle);

    public Vector2 DirectionFromAngle(float angle, bool isGlobal) => MathHelpers.GetVectorFromAngle(isGlobal ? angle : angle + heading);

    /// <summary>The far ends of the rays from right to left, valid until the next call.</summary>
    public List<Vector2> Outline()
    {
        // Must come before the rays, since ViewCast looks only at inReach.
        terrain.Shapes.PickForCone(position, DirectionFromAngle(0, false), viewAngle / 2, viewRadius, inReach, Terrain.ObstacleMask);
        viewPoints.Clear();
        // 45 degrees at 10 rays each make 450 steps, thus 451 rays, as both rims get one.
        int steps = (int)MathF.Round(viewAngle * meshResolution);
        ViewCastInfo previous = default;
        for (int step = 0; step <= steps; step++)
        {
            var cast = ViewCast(heading - viewAngle / 2 + viewAngle / steps * step);
            // The first ray has no predecessor to be compared with.
            if (step > 0 && Differ(previous, cast))
            {
                // The near side is added before the far one, which keeps the outline in the order
                // of its angles.
                var edge = FindEdge(previous, cast);
                if (edge.pointA is { } near)
                    viewPoints.Add(near);
                if (edge.pointB is { } far)
                    viewPoints.Add(far);
            }
            viewPoints.Add(cast.point);
            previous = cast;
        }
        return viewPoints;
    }

    ViewCastInfo ViewCast(float globalAngle)
    {
        var direction = DirectionFromAngle(globalAngle, true);
        return inReach.Ray(position, direction, viewRadius) is { } hit
            ? new(true, hit.Point, hit.Distance, globalAngle)
            : new(false, position + direction * viewRadius, viewRadius, globalAngle);
    }

    /// <summary>
    /// Halves the angle between two differing rays. A middle ray unlike the first moves the upper
    /// end down, one like it moves the lower end up, so the two points close in on the obstacle's
    /// corner.
    /// </summary>
    EdgeInfo FindEdge(ViewCastInfo minViewCast, ViewCastInfo maxViewCast)
    {
        var (least, most) = (minViewCast.angle, maxViewCast.angle);
        EdgeInfo edge = default;
        for (int halving = 0; halving < edgeResolveIteration; halving++)
        {
            var cast = ViewCast((least + most) / 2);
            if (Differ(minViewCast, cast))
                (most, edge) = (cast.angle, edge with { pointB = cast.point });
            else
                (least, edge) = (cast.angle, edge with { pointA = cast.point });
        }
        return edge;
    }

    /// <summary>
    /// Hits at 2 and 3.5 differ by more than 1 and so lie on separate surfaces; 2 and 2.8 count as
    /// the same one.
    /// </summary>
    bool Differ(ViewCastInfo one, ViewCastInfo other) => one.hit != other.hit || MathF.Abs(one.dst - other.dst) > edgeDistanceThreshold;

    /// <summary>
    /// The ray through the terrain comes last, so it is cast only for places within distance and
    /// angle.
    /// </summary>
    bool Covers(Vector2 place, float radius, float angle) =>
        Vector2.Distance(position, place) < radius
        && MathF.Abs(MathHelpers.TurnTowards(heading, place - position)) < angle / 2
        && terrain.IsClear(position, place);
}
