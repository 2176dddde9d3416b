/*
 * Draws the hose by laying a fixed set of discs along a curve that Hang works out anew at each
 * call. The curve leaves the cap along the head's axis and ends at a fixed point of the screen;
 * only the lagging point is kept between calls.
 */
namespace BeadSort;

/// <summary>A chain of discs on a curve from the head's cap to the left edge of the screen. Its bow lags behind the head.</summary>
sealed class Hose : Node3
{
    /// <summary>
    /// 96 discs at .21 cover about 20 units; a longer curve would stay bare at its end.
    /// </summary>
    const int Discs = 96, CurveSteps = 48, ColouredEvery = 5;
    const float Gap = .21f, LagSeconds = .12f, EndHeight = 7, Stiffness = 2.4f, Bow = 2.2f;

    static readonly Vector2 EndOnScreen = new(-30, 1090);
    static readonly Solid Disc = new Solid(Mesh3.Cylinder(.25f, .23f, .07f)) { Contour = .6f, Casts = false, Dim = .15f }.TurnedX(90);
    static readonly Solid[] Coloured = [Disc], White = [Disc with { Ramp = Ramp.White }];

    /// <summary>
    /// Null before the first Hang and after disabling, so the hose then starts without lag.
    /// </summary>
    Vector3? lagging;

    public Hose() =>
        Children = [.. Enumerable.Range(1, Discs).Select(number => new Node3 { Solids = number % ColouredEvery == 0 ? Coloured : White })];

    public void Hang(Vector3 cap, Camera3 camera)
    {
        // After LagSeconds about 37% of the distance is left, whatever the frame rate. Within .002
        // it snaps to the cap.
        var behind = lagging is { } last && Vector3.Distance(last, cap) > .002f ? Vector3.Lerp(cap, last, MathF.Exp(-Clock.Delta / LagSeconds)) : cap;
        lagging = behind;
        var end = camera.RayAt(EndOnScreen).AtHeight(EndHeight) ?? cap;
        var rise = cap + HeadForms.Axis * Stiffness;
        var bow = behind with { Y = EndHeight, Z = Math.Max(behind.Z + Bow, end.Z) };

        var (from, laid, ahead) = (cap, 0, 0f);
        for (int step = 1; step <= CurveSteps; step++)
        {
            var to = OnCurve(cap, rise, bow, end, step / (float)CurveSteps);
            float length = Vector3.Distance(from, to);
            // ahead is the way to the next disc. What is left over passes to the next step, so
            // gaps stay even: in a step of .5, discs lie at 0, .21 and .42, and the next one .13
            // into the following step.
            for (; ahead < length && laid < Discs; ahead += Gap)
            {
                var disc = (Node3)Children[laid++];
                (disc.Active, disc.WorldPosition, disc.Rotation) = (true, Vector3.Lerp(from, to, ahead / length), Maths3.Facing(to - from));
            }
            (from, ahead) = (to, ahead - length);
        }
        while (laid < Discs)
            Children[laid++].Active = false;
    }

    protected override void OnDisabled() => lagging = null;

    static Vector3 OnCurve(Vector3 from, Vector3 first, Vector3 second, Vector3 to, float share)
    {
        // A cubic Bézier curve: it starts at from, ends at to, and is only pulled towards first
        // and second.
        float rest = 1 - share;
        return rest * rest * (rest * from + 3 * share * first) + share * share * (3 * rest * second + share * to);
    }
}
