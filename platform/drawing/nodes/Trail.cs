namespace Tavo.Platform;

/// <summary>A ribbon that follows the node across the screen, thinning and fading with age. Hang it below what moves.</summary>
public class Trail(string? name = null) : Node(name)
{
    const float ShortestStep = 2;

    readonly List<(Vector2 Place, float Time)> marks = [];
    readonly FlatMesh[] sides = [new(MeshKind.Strip), new(MeshKind.Strip), new(MeshKind.Strip)];
    World? world;

    /// <summary>How long a stretch of it lasts.</summary>
    public float Seconds { get; set; } = .3f;

    /// <summary>In the node's own units.</summary>
    public float Width { get; set; } = 12;

    public float EndWidth { get; set; }

    public Colour Colour { get; set; } = Colour.White;

    /// <summary>By default the colour, faded away.</summary>
    public Colour? EndColour { get; set; }

    /// <summary>While false, what is there fades and nothing is added.</summary>
    public bool Emitting { get; set; } = true;

    /// <summary>Forgets the way so far: for a jump that must leave no streak.</summary>
    public void Clear() => marks.Clear();

    protected override void OnEnabled() => world = FindAbove<World>();

    protected override void OnDisabled() => Clear();

    protected override void OnLateFrame()
    {
        while (marks.Count > 0 && Clock.Time - marks[0].Time > Seconds)
            marks.RemoveAt(0);
        var here = DesignPosition;
        if (Emitting && (marks.Count == 0 || Vector2.Distance(OnScreen(marks[^1].Place), here) >= ShortestStep))
            marks.Add((world?.DesignToLocal(here) ?? here, Clock.Time));
    }

    protected override void Draw(Painter painter)
    {
        if (marks.Count < 2 || !Matrix3x2.Invert(DesignMatrix, out var toLocal))
            return;

        foreach (var side in sides)
            side.Clear();
        for (int i = 0; i < marks.Count; i++)
        {
            var way = PointAt(Math.Min(i + 1, marks.Count - 1)) - PointAt(Math.Max(i - 1, 0));
            float age = (Clock.Time - marks[i].Time) / Seconds;
            if (way != Vector2.Zero)
                AddRung(PointAt(i), Vector2.Normalize(new(-way.Y, way.X)), age, 1 / painter.PixelsPerUnit);
        }
        foreach (var side in sides)
            painter.Draw(side);

        Vector2 PointAt(int index) => PainterPoint(Vector2.Transform(OnScreen(marks[index].Place), toLocal));
    }

    /// <summary>In a world the marks lie on its ground, and stay there when the camera moves.</summary>
    Vector2 OnScreen(Vector2 place) => world?.LocalToDesign(place) ?? place;

    /// <summary>Meshes have hard edges, so a strip that fades out over one pixel runs along each side.</summary>
    void AddRung(Vector2 centre, Vector2 across, float age, float pixel)
    {
        var colour = Colour.Lerp(Colour, EndColour ?? Colour.WithAlpha(0), age);
        var half = across * float.Lerp(Width, EndWidth, age) / 2;
        sides[0].Add(centre - half - across * pixel, colour.WithAlpha(0)).Add(centre - half, colour);
        sides[1].Add(centre - half, colour).Add(centre + half, colour);
        sides[2].Add(centre + half, colour).Add(centre + half + across * pixel, colour.WithAlpha(0));
    }
}
