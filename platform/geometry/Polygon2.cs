/*
 * Answers containment, distance and ray queries by walking the sides, which Side pairs up from
 * neighbouring corners, the last joining the first. Most of the work happens in unrotated local
 * coordinates, while OutlineMeets uses placed corners because it asks another shape. Corners may
 * run either way round.
 */
namespace Tavo.Platform;

/// <summary>Any outline that does not cross itself, with its corners counted from the shape's position.</summary>
public class Polygon2 : Shape2
{
    private protected readonly Vector2[] corners;
    /// <summary>
    /// Must stay the largest corner distance whenever corners change, since Touches rejects pairs
    /// by it first.
    /// </summary>
    private protected float reach;

    public Polygon2(params ReadOnlySpan<Vector2> corners)
    {
        if (corners.Length < 3)
            throw new ArgumentException("A polygon needs three corners");

        this.corners = corners.ToArray();
        reach = this.corners.Max(corner => corner.Length());
    }

    public sealed override float Reach => reach;

    public int CornerCount => corners.Length;

    /// <summary>Where a corner is now. The count goes on round the outline.</summary>
    public Vector2 Corner(int index) => Position + Turned(corners[index % corners.Length]);

    /// <summary>0 inside.</summary>
    public float DistanceTo(Vector2 point)
    {
        point = ToLocal(point);
        if (ContainsLocal(point))
            return 0;

        float nearest = float.PositiveInfinity;
        for (int index = 0; index < corners.Length; index++)
        {
            var (start, side) = Side(index);
            // A side of no length counts as its start point, which avoids dividing zero by zero.
            float along = side == default ? 0 : Math.Clamp(Vector2.Dot(point - start, side) / side.LengthSquared(), 0, 1);
            nearest = MathF.Min(nearest, Vector2.Distance(point, start + side * along));
        }
        return nearest;
    }

    internal bool OutlineMeets(Shape2 other)
    {
        for (int index = 0; index < corners.Length; index++)
        {
            var side = Corner(index + 1) - Corner(index);
            // A ray starting inside the other shape hits at 0, so this also finds a polygon lying
            // wholly within it. The reverse case is left to Touches.
            if (side != default && other.Ray(Corner(index), Vector2.Normalize(side), side.Length()) != null)
                return true;
        }
        return false;
    }

    private protected override bool ContainsLocal(Vector2 point)
    {
        bool inside = false;
        for (int index = 0; index < corners.Length; index++)
        {
            var (start, side) = Side(index);
            // Strict on both ends, so a corner level with the point counts for one side only, and
            // level sides never reach the division.
            bool spansHeight = start.Y > point.Y != corners[(index + 1) % corners.Length].Y > point.Y;
            if (spansHeight && point.X < start.X + side.X * (point.Y - start.Y) / side.Y)
                inside = !inside;
        }
        return inside;
    }

    private protected override (float, Vector2)? EnterLocal(Vector2 from, Vector2 way)
    {
        (float Distance, Vector2 Normal)? first = null;
        for (int index = 0; index < corners.Length; index++)
        {
            var (start, side) = Side(index);
            float slant = Cross(way, side);
            // A parallel side has slant 0, making along infinite or NaN, which fails the range
            // test below.
            float distance = Cross(start - from, side) / slant, along = Cross(start - from, way) / slant;
            // The slant's sign turns the normal against the ray: way (1, 0) and side (0, 2) give
            // slant 2 and normal (-1, 0).
            if (distance >= 0 && along is >= 0 and <= 1 && !(first?.Distance <= distance))
                first = (distance, Vector2.Normalize(new(-side.Y, side.X)) * MathF.Sign(slant));
        }
        return first;
    }

    (Vector2 Start, Vector2 Side) Side(int index) => (corners[index], corners[(index + 1) % corners.Length] - corners[index]);
}
