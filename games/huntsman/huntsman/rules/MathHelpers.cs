namespace Huntsman2D;

/// <summary>The quarter grid, on which everything stands at .25 or .75: the middles of the path finder's cells.</summary>
static class MathHelpers
{
    public const float Snap = .25f;

    public static Vector2 RoundTransform(Vector2 v, float snapValue = Snap, bool fixEdges = true)
    {
        return new(Round(v.X), Round(v.Y));

        float Round(float value) => RoundTransform(value, snapValue, fixEdges) is var snapped && snapped == 0 && fixEdges ? -Snap : snapped;
    }

    /// <summary>Unlike a coordinate, a length of 0 stays 0.</summary>
    public static float RoundTransform(float value, float snapValue = Snap, bool fixEdges = true)
    {
        float snapped = MathF.Round(value / snapValue, MidpointRounding.ToEven) * snapValue;
        bool onEdge = MathF.Abs(GetFraction(snapped)) is 0 or .5f;
        return fixEdges && onEdge ? snapped - MathF.Sign(snapped) * Snap : snapped;
    }

    public static Vector2 GetRandomPositionAround(Vector2 targetPos, Vector2 levelSize, Random chance)
    {
        var limit = levelSize with { X = levelSize.X / 2 };
        return RoundTransform(Vector2.Clamp(targetPos + InsideUnitCircle(chance) * .5f, -limit, limit));
    }

    public static Vector2 InsideUnitCircle(Random chance) =>
        GetVectorFromAngle(chance.Range(0f, 360f)) * MathF.Sqrt(chance.Range(0f, 1f));

    /// <summary>The first of the nearest points; 0 when there are none.</summary>
    public static int GetClosestEntity(Vector2 center, IReadOnlyList<Vector2> points) =>
        points.Count == 0 ? 0 : points.Index().MinBy(point => Vector2.Distance(center, point.Item)).Index;

    public static float GetFraction(float value) => value % 1;

    public static Vector2 GetVectorFromAngle(float angle) => new(float.CosPi(angle / 180), float.SinPi(angle / 180));

    public static float GetAngleFromVectorFloat(Vector2 dir) =>
        float.Atan2Pi(dir.Y, dir.X) * 180 is var angle && angle < 0 ? angle + 360 : angle;

    public static int GetRandomAngleRotation(Random chance) => chance.Range(0, 4) * 90;

    /// <summary>The shorter turn from a heading to a direction, from -180 to 180 degrees.</summary>
    public static float TurnTowards(float heading, Vector2 dir) => MathF.IEEERemainder(GetAngleFromVectorFloat(dir) - heading, 360);
}
