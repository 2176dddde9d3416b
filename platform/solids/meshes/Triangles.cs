namespace Tavo.Platform;

/// <summary>How finely a mesh is cut: lean for what is drawn in every frame, generously for the still picture.</summary>
/// <param name="Level">One unit covers about two to this power of pixels.</param>
readonly record struct MeshDetail(int Level, bool IsLean)
{
    public static MeshDetail For(float pixelsPerUnit, bool lean) => new(Math.Clamp((int)MathF.Round(MathF.Log2(pixelsPerUnit)), 2, 11), lean);

    /// <summary>The corners of a circle; an even number.</summary>
    public int Segments(float radius, int least = 8) =>
        Math.Clamp(2 * (int)MathF.Round(MathF.PI * MathF.Sqrt(Pixels(radius)) * (IsLean ? .5f : 1)), least, 96);

    public int BevelSteps(float radius) => !IsLean ? 4 : Pixels(radius) < 5 ? 1 : 2;

    float Pixels(float length) => length * (1 << Level);
}

/// <summary>A mesh's corners and faces. The cross product of a face's first two edges points outwards.</summary>
sealed class Triangles
{
    const float WeldsPerUnit = 1e4f;

    readonly Dictionary<(Vector3 Place, int Patch), uint> known = [];
    int patch;

    public List<Vector3> Points { get; } = [];

    public List<uint> Corners { get; } = [];

    /// <summary>Corners on one spot become one, and so share their normal.</summary>
    public void Add(Vector3 a, Vector3 b, Vector3 c)
    {
        var (first, second, third) = (IndexOf(a), IndexOf(b), IndexOf(c));
        if (first != second && second != third && third != first)
            Corners.AddRange(first, second, third);
    }

    /// <summary>Spans a skin over rows of equal length.</summary>
    public Triangles Skin(IEnumerable<IEnumerable<Vector3>> rows)
    {
        Vector3[]? last = null;
        foreach (var row in rows.Select(row => row.ToArray()))
        {
            for (int i = 0; last != null && i < row.Length - 1; i++)
            {
                Add(last[i], row[i], row[i + 1]);
                Add(last[i], row[i + 1], last[i + 1]);
            }
            last = row;
        }
        return this;
    }

    /// <summary>What follows meets what came before in a hard edge.</summary>
    public void Crease() => patch++;

    /// <summary>Turns a closed body inside out if its faces look inwards.</summary>
    public Triangles Outwards()
    {
        if (Corners.Chunk(3).Sum(face => Vector3.Dot(Points[(int)face[0]], NormalOf(face))) < 0)
            Corners.Reverse();
        return this;
    }

    /// <summary>Each point followed by its normal. Faces count by their area, so large ones stay flat beside a bevel.</summary>
    public Vector3[] Vertices()
    {
        var normals = new Vector3[Points.Count];
        foreach (uint[] face in Corners.Chunk(3))
        {
            foreach (uint corner in face)
                normals[corner] += NormalOf(face);
        }
        return [.. Points.SelectMany((point, i) => new[] { point, normals[i] == default ? Vector3.UnitY : Vector3.Normalize(normals[i]) })];
    }

    Vector3 NormalOf(uint[] face) => Vector3.Cross(Points[(int)face[1]] - Points[(int)face[0]], Points[(int)face[2]] - Points[(int)face[0]]);

    uint IndexOf(Vector3 point)
    {
        var key = (Vector3.Round(point * WeldsPerUnit) + Vector3.Zero, patch);
        if (known.TryGetValue(key, out uint index))
            return index;
        Points.Add(point);
        return known[key] = (uint)Points.Count - 1;
    }
}
