/*
 * Blends four corner colours over a rectangle through a grid of small triangles, cached by the
 * colours and the rectangle together.
 */
namespace Tavo.Platform;

/// <summary>A colour at each corner of a rectangle, blended in between.</summary>
public readonly record struct CornerColours(Colour TopLeft, Colour TopRight, Colour BottomRight, Colour BottomLeft)
{
    // Two triangles alone would show their diagonal.
    const int Cells = 8;

    static readonly RecentCache<(CornerColours Corners, Rect Rect), FlatMesh> meshes = new(32);

    /// <summary>
    /// Equal keys can share one mesh, so callers must not clear or refill it.
    /// </summary>
    internal FlatMesh Over(Rect rect) => meshes.Get((this, rect), static key => key.Corners.MakeMesh(key.Rect));

    FlatMesh MakeMesh(Rect rect)
    {
        var mesh = new FlatMesh();
        ReadOnlySpan<Vector2> twoTriangles = [new(0, 0), new(1, 0), new(1, 1), new(0, 0), new(1, 1), new(0, 1)];
        for (int cell = 0; cell < Cells * Cells; cell++)
        {
            foreach (var corner in twoTriangles)
            {
                // The whole-number division gives the row: cell 10 is column 2, row 1, so its
                // corner (1, 1) lies at (0.375, 0.25) of the rectangle.
                var share = (new Vector2(cell % Cells, cell / Cells) + corner) / Cells;
                var top = Colour.Lerp(TopLeft, TopRight, share.X);
                var bottom = Colour.Lerp(BottomLeft, BottomRight, share.X);
                mesh.Add(rect.Min + share * rect.Size, Colour.Lerp(top, bottom, share.Y));
            }
        }
        return mesh;
    }
}
