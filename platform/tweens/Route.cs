/*
 * Turns the corners into a chain of straight pieces and notes the length walked up to each point.
 * At finds the piece that holds the wanted distance and interpolates within it, so equal shares
 * cover equal lengths however the points are spaced. At least one corner is needed. A straight
 * route keeps the caller's array itself, which must not change afterwards, or the noted lengths no
 * longer fit.
 */
namespace Tavo.Platform;

/// <summary>A line through points, straight or as a Catmull-Rom curve, that can be walked by a share of its length.</summary>
sealed class Route
{
    const int StepsPerCurve = 16;

    readonly Vector2[] points;
    readonly float[] reached;

    public Route(Vector2[] corners, bool smooth)
    {
        points = smooth ? Curve(corners) : corners;
        reached = new float[points.Length];
        for (int index = 1; index < points.Length; index++)
            reached[index] = reached[index - 1] + Vector2.Distance(points[index - 1], points[index]);
    }

    public float Length => reached[^1];

    public (Vector2 Position, Vector2 Direction) At(float share)
    {
        if (Length == 0)
            return (points[0], default);
        float distance = Math.Clamp(share, 0, 1) * Length;
        int end = 1;
        // Skipping points at length 0 passes over repeated first corners, so the piece found has a
        // length to divide by. With lengths 0, 0, 3, 7 and share .5, distance 3.5 lies .125 along
        // the last piece.
        while (end < points.Length - 1 && (reached[end] < distance || reached[end] == 0))
            end++;
        var (from, to) = (points[end - 1], points[end]);
        return (Vector2.Lerp(from, to, (distance - reached[end - 1]) / (reached[end] - reached[end - 1])), to - from);
    }

    static Vector2[] Curve(Vector2[] corners)
    {
        List<Vector2> curve = [];
        for (int index = 0; index < corners.Length - 1; index++)
        {
            var (from, to) = (corners[index], corners[index + 1]);
            // An end corner stands in for its own missing neighbour.
            var leaving = (to - corners[Math.Max(0, index - 1)]) / 2;
            var arriving = (corners[Math.Min(corners.Length - 1, index + 2)] - from) / 2;
            var bend = 3 * (to - from) - 2 * leaving - arriving;
            var twist = 2 * (from - to) + leaving + arriving;
            for (int step = 0; step < StepsPerCurve; step++)
            {
                float share = step / (float)StepsPerCurve;
                curve.Add(from + share * (leaving + share * (bend + share * twist)));
            }
        }
        // Each curve leaves out its end, where the next one starts, so three corners give 2 * 16 +
        // 1 points.
        return [.. curve, corners[^1]];
    }
}
