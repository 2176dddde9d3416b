namespace Huntsman2D;

/// <summary>A view cone on the ground: bright at the eyes, fading outwards, with a light rim.</summary>
sealed class ConeView(ViewCone cone) : Node
{
    const float NearOpacity = .9f, FarOpacity = .27f, RimOpacity = .7f, RimWidth = .028f, Feather = .012f;

    /// <summary>Rays to a triangle where the outline has no corner, and the sine of the least bend that is one.</summary>
    const int RaysToATriangle = 30;
    const float Corner = .1f;

    readonly FlatMesh fan = new(MeshKind.Fan), edges = new();

    public Colour Colour { get; set; }

    protected override void Draw(Painter painter)
    {
        painter.Scale(1, -1);
        if (Colour.A > 0 && painter.IsVisible(Rect.Around(cone.position, new(2 * cone.viewRadius))))
            DrawFieldOfView(painter);
    }

    void DrawFieldOfView(Painter painter)
    {
        var points = cone.Outline();
        var (apex, apexColour) = (cone.position, Colour.Lerp(Colour, Colour.White, .35f).WithAlpha(Colour.A * NearOpacity));
        fan.Clear();
        edges.Clear();
        fan.Add(apex, apexColour).Add(points[0], ColourAt(points[0]));
        for (int index = 1, kept = 0; index < points.Count; index++)
        {
            if (index < points.Count - 1 && index - kept < RaysToATriangle && !IsCorner(points, index))
                continue;
            fan.Add(points[index], ColourAt(points[index]));
            AddRim(points[kept], points[index]);
            kept = index;
        }

        // Meshes have hard edges, so a strip that fades out runs along each side.
        AddStrip(apex, points[0], apexColour, ColourAt(points[0]), Feather);
        AddStrip(points[^1], apex, ColourAt(points[^1]), apexColour, Feather);
        painter.Draw(fan);
        painter.Draw(edges);
    }

    static bool IsCorner(List<Vector2> points, int index)
    {
        var (before, after) = (points[index] - points[index - 1], points[index + 1] - points[index]);
        return MathF.Abs(before.X * after.Y - before.Y * after.X) > Corner * before.Length() * after.Length();
    }

    Colour ColourAt(Vector2 point) =>
        Colour.WithAlpha(Colour.A * float.Lerp(NearOpacity, FarOpacity, Vector2.Distance(cone.position, point) / cone.viewRadius));

    void AddRim(Vector2 from, Vector2 to)
    {
        var light = Colour.Lerp(Colour, Colour.White, .6f).WithAlpha(Colour.A * RimOpacity);
        AddStrip(from, to, light, light, RimWidth / 2);
        AddStrip(to, from, light, light, RimWidth);
    }

    /// <summary>Fades to nothing on the right of the way.</summary>
    void AddStrip(Vector2 from, Vector2 to, Colour fromColour, Colour toColour, float width)
    {
        if (from == to)
            return;
        var way = Vector2.Normalize(to - from);
        var aside = new Vector2(way.Y, -way.X) * width;
        edges.Add(from, fromColour).Add(to, toColour).Add(to + aside, toColour.WithAlpha(0));
        edges.Add(from, fromColour).Add(to + aside, toColour.WithAlpha(0)).Add(from + aside, fromColour.WithAlpha(0));
    }
}
