namespace Tavo.Kit;

/// <summary>
/// A way of levels that climbs a landscape and scrolls under a fixed title with lamps. Children are added over the title:
/// the map's buttons.
/// </summary>
public sealed class LevelMap : Node
{
    const float TopHeight = 210;
    const int Lamps = 18;

    static readonly Ramp[] LampRamps = [Ramp.Gold, Ramp.Pink, Ramp.Teal, Ramp.Orange];

    readonly Sprite ground;

    /// <param name="ground">As wide as the screen. It is repeated upwards, so its top must meet its foot.</param>
    public LevelMap(string title, Ramp ramp, Sprite ground, float titleSize = 56)
    {
        this.ground = ground;
        FillsParent = CatchesTouches = true;
        View = Add(new ScrollView { FillsParent = true, IsElastic = false, ShowsThumb = false, Content = new Drawing(DrawGround, "Way") });
        Add(new Drawing(PaintTop, "Lamps") { Box = new(0, 0, ground.Size.X, TopHeight), Cached = true, Bleed = 0 });
        Title = Add(new Lettering(title, ramp, titleSize) { Place = Place.Top.Down(54), Arch = titleSize * .1f });
    }

    public ScrollView View { get; }

    public Lettering Title { get; }

    /// <summary>For a program that plays: the stops that it can tap now.</summary>
    public IEnumerable<MapStop> OpenInSight =>
        FindAll<MapStop>().Where(stop => stop.State != MapStopState.Locked && stop.DesignPosition.Y is > -600 and < 480);

    /// <summary>A tap on each of these stops; without any, a pull towards the first levels.</summary>
    public static IEnumerable<Gesture> MovesTo(IEnumerable<MapStop> stops) =>
        stops.Select(Gesture.Tap).DefaultIfEmpty(Gesture.Drag(new(0, -500), new(0, 400)));

    /// <summary>Points at equal distances along a line of short pieces.</summary>
    public static IEnumerable<Vector2> Spaced(IEnumerable<Vector2> line, float step, float first = 0)
    {
        float ahead = first;
        foreach (var (from, to) in line.Zip(line.Skip(1)))
        {
            float length = Vector2.Distance(from, to);
            for (; ahead < length; ahead += step)
                yield return Vector2.Lerp(from, to, ahead / length);
            ahead -= length;
        }
    }

    /// <summary>Puts these stops in place of all others. The map ends where the highest stands clear of the title.</summary>
    /// <param name="stops">Each with its place, from the left edge and up from the foot of the map.</param>
    public void Lay(IEnumerable<(MapStop Stop, Vector2 At)> stops)
    {
        View.Content.DestroyChildren();
        float height = Screen.Size.Y;
        foreach (var (stop, at) in stops.OrderBy(each => each.Stop.State == MapStopState.Current).ThenByDescending(each => each.At.Y))
        {
            View.Content.Add(stop).Place = Place.BottomLeft.Right(at.X).Up(at.Y);
            height = MathF.Max(height, at.Y + TopHeight + MapStop.HeadRoom);
        }
        View.Content.Size = new(ground.Size.X, height);
    }

    /// <summary>Brings a stop to the middle of the screen at once, as far as the map's ends allow.</summary>
    public void FocusOn(MapStop stop) =>
        View.Offset = new(0, Math.Clamp(View.Content.Size.Y - stop.AnchoredPosition.Y - Size.Y / 2, 0, View.Range.Y));

    static void PaintTop(Painter painter, Rect area)
    {
        var night = Colour.Hex(0x062545);
        painter.Fill(area, Brush.Vertical((0, night), (.55f, night.WithAlpha(.92f)), (1, night.WithAlpha(0))));

        Vector2[] wire = [.. Enumerable.Range(0, Lamps + 1).Select(index => (float)index / Lamps)
            .Select(along => new Vector2(float.Lerp(-20, area.Width + 20, along), 100 + 136 * along * (1 - along)))];
        painter.Stroke(Shape.Polyline(wire), Colour.Hex(0x06263F), 3);
        foreach (var (index, hook) in wire[1..^1].Index())
        {
            var ramp = LampRamps[index % LampRamps.Length];
            painter.Circle(hook.X, hook.Y + 8, 15, ramp.Light.WithAlpha(.2f));
            painter.Circle(hook.X, hook.Y + 8, 7, ramp.Light);
            painter.Circle(hook.X - 1, hook.Y + 7, 3.6f, ramp.Glow);
        }
    }

    void DrawGround(Painter painter, Rect area)
    {
        for (float foot = area.Height; foot > 0; foot -= ground.Size.Y)
            painter.Draw(ground, new Rect(ground.Size).Moved(0, foot - ground.Size.Y));
    }
}
