using SkiaSharp;

namespace Tavo.Platform;

public enum MeshKind
{
    /// <summary>Every three corners are a triangle.</summary>
    Triangles,

    /// <summary>Every corner makes a triangle with the two before it: ribbons, trails.</summary>
    Strip,

    /// <summary>Every corner makes a triangle with the one before it and the first: view cones.</summary>
    Fan,
}

/// <summary>Triangles whose colours blend between their corners. Keep it, and clear and refill it when it changes.</summary>
public sealed class FlatMesh(MeshKind kind = MeshKind.Triangles)
{
    SKPoint[] points = new SKPoint[4];
    SKColor[] colours = new SKColor[4];
    SKVertices? vertices;

    public int Count { get; private set; }

    internal SKVertices Vertices => vertices ??= Build();

    public FlatMesh Add(Vector2 point, Colour colour)
    {
        if (Count == points.Length)
        {
            Array.Resize(ref points, Count * 2);
            Array.Resize(ref colours, Count * 2);
        }
        points[Count] = point.ToSkia();
        colours[Count++] = colour.ToSkia();
        Forget();
        return this;
    }

    public void Clear()
    {
        Count = 0;
        Forget();
    }

    void Forget()
    {
        vertices?.Dispose();
        vertices = null;
    }

    SKVertices Build()
    {
        // Skia takes whole arrays: the spare corners fall on the last one and so cover nothing.
        points.AsSpan(Count).Fill(points[Count - 1]);
        var mode = kind switch
        {
            MeshKind.Strip => SKVertexMode.TriangleStrip,
            MeshKind.Fan => SKVertexMode.TriangleFan,
            _ => SKVertexMode.Triangles,
        };
        return SKVertices.CreateCopy(mode, points, colours);
    }
}
