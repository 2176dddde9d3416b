namespace Tavo.Platform;

/// <summary>
/// The shapes of a flat game, and the questions it asks about them. Nothing here pushes or moves anything.
/// Directions may have any length. Lists that are handed in are emptied first, so asking allocates nothing.
/// </summary>
public sealed class Shapes2
{
    public const int AllLayers = ~0;

    readonly List<Shape2> shapes = [], near = [];
    readonly List<(Shape2 Mover, Shape2 Other)> entries = [];
    readonly Box2 castBox = new(default);
    readonly Circle2 probe = new(0);

    public IReadOnlyList<Shape2> All => shapes;

    public T Add<T>(T shape) where T : Shape2
    {
        shapes.Add(shape);
        return shape;
    }

    public void Remove(Shape2 shape)
    {
        shapes.Remove(shape);
        shape.Touched.Clear();
    }

    public void Clear() => shapes.Clear();

    /// <summary>The nearest shape along a ray.</summary>
    public Hit2? Ray(Vector2 from, Vector2 way, float length = float.PositiveInfinity, int layers = AllLayers)
    {
        Hit2? first = null;
        way = Unit(way);
        foreach (var shape in shapes)
        {
            if (Counts(shape, layers) && shape.Ray(from, way, length) is { } hit && !(first?.Distance <= hit.Distance))
                (first, length) = (hit, hit.Distance);
        }
        return first;
    }

    /// <summary>Every shape along a ray, nearest first.</summary>
    public void RayAll(Vector2 from, Vector2 way, float length, List<Hit2> hits, int layers = AllLayers)
    {
        hits.Clear();
        way = Unit(way);
        foreach (var shape in shapes)
        {
            if (Counts(shape, layers) && shape.Ray(from, way, length) is { } hit)
                InsertByDistance(hits, hit);
        }
    }

    /// <summary>Every shape that a turned box touches as it slides along, nearest first.</summary>
    public void BoxCast(Vector2 centre, Vector2 size, float degrees, Vector2 way, float length, List<Hit2> hits, int layers = AllLayers)
    {
        hits.Clear();
        way = Unit(way);
        (castBox.Position, castBox.Size, castBox.Rotation) = (centre, size, degrees);
        foreach (var shape in shapes)
        {
            if (Counts(shape, layers) && castBox.Cast(shape, way, length) is { } hit)
                InsertByDistance(hits, hit);
        }
    }

    /// <summary>All that touch a shape, which need not be one of these, in the order they were added.</summary>
    public void Touching(Shape2 shape, List<Shape2> found, int layers = AllLayers)
    {
        found.Clear();
        foreach (var other in shapes)
        {
            if (other != shape && Counts(other, layers) && shape.Touches(other))
                found.Add(other);
        }
    }

    public void Touching(Vector2 centre, float radius, List<Shape2> found, int layers = AllLayers)
    {
        (probe.Position, probe.Radius) = (centre, radius);
        Touching(probe, found, layers);
    }

    /// <summary>The shape under a point; of several, the one added last.</summary>
    public Shape2? At(Vector2 point, int layers = AllLayers)
    {
        for (int index = shapes.Count - 1; index >= 0; index--)
        {
            if (Counts(shapes[index], layers) && shapes[index].Contains(point))
                return shapes[index];
        }
        return null;
    }

    /// <summary>Leaves in <paramref name="picked"/> only what a fan of rays can meet, which makes hundreds of them cheap.</summary>
    public void PickForCone(Vector2 apex, Vector2 facing, float halfDegrees, float reach, Shapes2 picked, int layers = AllLayers)
    {
        picked.Clear();
        facing = Unit(facing);
        var (sin, cos) = float.SinCosPi(MathF.Min(halfDegrees, 180) / 180);
        foreach (var shape in shapes)
        {
            var offset = shape.Position - apex;
            float beyondEdge = MathF.Abs(Shape2.Cross(offset, facing)) * cos - Vector2.Dot(offset, facing) * sin;
            if (Counts(shape, layers) && offset.Length() <= reach + shape.Reach && beyondEdge <= shape.Reach)
                picked.Add(shape);
        }
    }

    /// <summary>Call after things have moved: raises <see cref="Shape2.Entered"/>. Listeners may add and remove shapes.</summary>
    public void Step()
    {
        shapes.RemoveAll(static shape => shape.Follows is { IsAlive: false });
        foreach (var shape in shapes)
        {
            if (shape.Entered != null)
                NoteEntries(shape);
        }

        foreach (var (mover, other) in entries)
        {
            if (mover.Enabled && other.Enabled && shapes.Contains(mover) && shapes.Contains(other))
                Log.Contain(mover.Entered, other);
        }
        entries.Clear();
    }

    static bool Counts(Shape2 shape, int layers) => (layers >> shape.Layer & 1) != 0 && shape.Enabled;

    static Vector2 Unit(Vector2 way) => way == default ? default : Vector2.Normalize(way);

    static void InsertByDistance(List<Hit2> hits, Hit2 hit)
    {
        int place = hits.Count;
        while (place > 0 && hits[place - 1].Distance > hit.Distance)
            place--;
        hits.Insert(place, hit);
    }

    void NoteEntries(Shape2 mover)
    {
        Touching(mover, near, mover.Enabled ? AllLayers : 0);
        foreach (var other in near)
        {
            if (!mover.Touched.Contains(other))
                entries.Add((mover, other));
        }
        mover.Touched.Clear();
        mover.Touched.AddRange(near);
    }
}
