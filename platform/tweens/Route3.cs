/*
 * Samples a curve through the corners, or copies them as they are, and sums up the distances from
 * point to point. At looks up a share of the whole length in those sums and interpolates between
 * the two points around it. Later changes to the caller's list have no effect. At least one corner
 * is needed.
 */
namespace Tavo.Platform;

/// <summary>A line through points of space, straight or as a Catmull-Rom curve, that can be walked by a share of its length.</summary>
public sealed class Route3
{
    readonly Vector3[] points;
    readonly float[] reached;

    public Route3(IReadOnlyList<Vector3> corners, bool smooth = true, int stepsPerCurve = 16)
    {
        points = smooth ? Curve(corners, stepsPerCurve) : [.. corners];
        reached = new float[points.Length];
        for (int index = 1; index < points.Length; index++)
            reached[index] = reached[index - 1] + Vector3.Distance(points[index - 1], points[index]);
    }

    public IReadOnlyList<Vector3> Points => points;

    public float Length => reached[^1];

    /// <summary>
    /// The direction is the whole piece's step, not of unit length, and zero if the route has no
    /// length.
    /// </summary>
    public (Vector3 Position, Vector3 Direction) At(float share)
    {
        if (Length == 0)
            return (points[0], default);
        float distance = Math.Clamp(share, 0, 1) * Length;
        int end = 1;
        // Passes over pieces without length, which would divide by zero below.
        while (end < points.Length - 1 && (reached[end] < distance || reached[end] == 0))
            end++;
        var (from, to) = (points[end - 1], points[end]);
        float within = (distance - reached[end - 1]) / (reached[end] - reached[end - 1]);
        return (share >= 1 ? points[^1] : Vector3.Lerp(from, to, within), to - from);
    }

    static Vector3[] Curve(IReadOnlyList<Vector3> corners, int steps)
    {
        var curve = new Vector3[(corners.Count - 1) * steps + 1];
        for (int index = 0; index < corners.Count - 1; index++)
        {
            var (from, to) = (corners[index], corners[index + 1]);
            // The limit on both tangents. For corners at 0, 10 and 11 on a line, the tangent
            // leaving 10 would be 5.5 and carry the curve to 11.125 halfway; cut to 2, it gives
            // 10.6875. Where two corners coincide the limit is 0, and the curve stays put.
            float longest = 2 * Vector3.Distance(from, to);
            var leaving = AtMost(longest, (to - corners[Math.Max(0, index - 1)]) / 2);
            var arriving = AtMost(longest, (corners[Math.Min(corners.Count - 1, index + 2)] - from) / 2);
            // With these factors the cubic starts at one corner along the leaving tangent and ends
            // at the next along the arriving one.
            var bend = 3 * (to - from) - 2 * leaving - arriving;
            var twist = 2 * (from - to) + leaving + arriving;
            for (int step = 0; step < steps; step++)
            {
                float share = step / (float)steps;
                curve[index * steps + step] = from + share * (leaving + share * (bend + share * twist));
            }
        }
        // The loop stops short of each curve's end, so this last slot is still unfilled.
        curve[^1] = corners[^1];
        return curve;
    }

    /// <summary>A short step beside a long one would otherwise overshoot and run back, and spin whoever faces along it.</summary>
    static Vector3 AtMost(float length, Vector3 way) => way.Length() > length ? way * (length / way.Length()) : way;
}
