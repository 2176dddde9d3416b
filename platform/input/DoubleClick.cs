namespace Tavo.Platform;

/// <summary>
/// Many people click twice where once is enough. The second half never hits what the first uncovered: a press that comes too
/// soon and too near after a button's click, or one beside a dialog, is ignored, unless it meets the same thing again.
/// </summary>
static class DoubleClick
{
    const float Distance = 10;
    const double Seconds = .35;

    readonly record struct Click(Node Button, Vector2 Position, double Moment);

    static readonly List<Click> recent = [];

    /// <summary>Heard before the button answers, for what it does may last a while or take the button away.</summary>
    public static void Note(Node button, Vector2 position) => recent.Add(new(button, position, Clock.Seconds(real: true)));

    public static void BeginFrame() => recent.RemoveAll(static click => Clock.HasReached(click.Moment + Seconds, real: true));

    public static bool HasSecondHalfAt(Vector2 position)
    {
        var met = recent.Count > 0 ? Finger.Nearest(HitTest.At(position), Gestures.Click) : null;
        return recent.Exists(click => click.Button != met && Vector2.Distance(click.Position, position) <= Distance);
    }

    public static void Reset() => recent.Clear();
}
