namespace Tavo.Stage;

/// <summary>Does what a program would do exactly as a person does it: clicks last and slip, drags tremble and pause.</summary>
static class Hand
{
    const float LongestClick = .4f, LongestSlip = 14, Tremor = 1, LongestPause = .5f;

    public static Gesture Human(this Gesture exact, Random whim) =>
        exact is { Via: [], Hold: 0 } && exact.From == exact.To ? Click(exact, whim) : Stroke(exact, whim);

    static Gesture Click(Gesture exact, Random whim) =>
        exact with { To = exact.From + Towards(whim, LongestSlip), Seconds = whim.Range(0, LongestClick) };

    static Gesture Stroke(Gesture exact, Random whim)
    {
        var way = exact.PointsByFrame(Clock.FrameRate).Select(point => point + Towards(whim, Tremor)).ToList();
        if (way.Count == 0)
            return exact;

        int pausesAt = whim.Next(way.Count);
        int pause = (int)(whim.Range(0, LongestPause) * Clock.FrameRate);
        var rest = Enumerable.Range(0, pause).Select(_ => way[pausesAt] + Towards(whim, Tremor));

        // A point for each frame, so that no time is left to share out.
        return exact with { Via = [.. way[..pausesAt], .. rest, .. way[pausesAt..]], Seconds = 0 };
    }

    static Vector2 Towards(Random whim, float longest) =>
        Vector2.Transform(new(whim.Range(0, longest), 0), Matrix3x2.CreateRotation(whim.Range(0, MathF.Tau)));
}
