namespace Tavo.Platform;

/// <summary>A press, a way and a release, in design units like <see cref="Node.DesignPosition"/>.</summary>
public readonly record struct Gesture(Vector2 From, Vector2 To)
{
    const float FlickSeconds = 8f / Clock.MaxFrameRate;

    /// <summary>The points that the pointer passes between press and release, each of them exactly.</summary>
    public IReadOnlyList<Vector2> Via { get; init; } = [];

    /// <summary>How long the way takes, at an even pace. Each leg of it takes a frame at least.</summary>
    public float Seconds { get; init; } = FlickSeconds;

    /// <summary>Seconds that the pointer rests over the start before the press.</summary>
    public float Hover { get; init; }

    /// <summary>Seconds that the pointer stays down at the end before the release.</summary>
    public float Hold { get; init; }

    public static Gesture Tap(Vector2 place) => new(place, place);

    public static Gesture Tap(Node node) => Tap(node.LocalToDesign(node.LocalBounds.Centre));

    /// <summary>A tap on each of the wanted nodes that a finger can reach now, but none on a way out of the game.</summary>
    public static IEnumerable<Gesture> Taps(Func<Node, bool> isWanted) =>
        HitTest.Tappable().Where(one => !one.LeavesGame && isWanted(one.Node)).Select(one => Tap(Screen.ToDesign(one.Point)));

    public static Gesture Drag(Vector2 from, Vector2 to) => new(from, to);

    public static Gesture Route(IReadOnlyList<Vector2> points, float seconds) =>
        new(points[0], points[^1]) { Via = [.. points.Skip(1).SkipLast(1)], Seconds = seconds };

    /// <summary>Where the pointer is in each frame after the press.</summary>
    public IEnumerable<Vector2> PointsByFrame(int frameRate)
    {
        Vector2[] points = [From, .. Via, To];
        float length = points.Zip(points.Skip(1), Vector2.Distance).Sum();
        if (length == 0)
            yield break;

        float gone = 0;
        int framesGone = 0;
        foreach (var (start, end) in points.Zip(points.Skip(1)))
        {
            gone += Vector2.Distance(start, end);
            int frames = Math.Max(1, (int)MathF.Round(gone / length * Seconds * frameRate) - framesGone);
            for (int frame = 1; frame <= frames; frame++)
                yield return Vector2.Lerp(start, end, frame / (float)frames);
            framesGone += frames;
        }
    }
}
