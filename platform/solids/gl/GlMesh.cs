/*
 * Uploads one mesh to the graphics card and draws many placed copies of it with a single instanced
 * call. The constructor sends corners and vertices once and records in a vertex array how the
 * shader reads them; Draw then sends only a fresh run of GlSolid, one for each copy. The field
 * order of GlSolid, the attribute offsets and the shader's inputs must stay in step.
 */
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Tavo.Platform;

/// <summary>One solid as the shader reads it.</summary>
[StructLayout(LayoutKind.Sequential)]
readonly struct GlSolid
{
    readonly Vector4 x, y, z;
    readonly uint glow, light, middle, shade, deep;
    readonly Vector3 look;
    readonly Vector4 art;

    public GlSolid(in ShownSolid shown, float contour, int decalLayer)
    {
        // Transposed, x, y and z each give one coordinate by a dot product with (point, 1). The
        // fourth row is dropped, so the place must be affine.
        var (solid, ramp, columns) = (shown.Solid, shown.Ramp, Matrix4x4.Transpose(shown.Place));
        (x, y, z) = (columns.X, columns.Y, columns.Z);
        (glow, light, middle, shade, deep) = (Bytes(ramp.Glow), Bytes(ramp.Light), Bytes(ramp.Base), Bytes(ramp.Shade), Bytes(ramp.Deep));
        look = new(contour, solid.Gloss, solid.Dim);
        art = new(1 / solid.DecalSize.X, -1 / solid.DecalSize.Y, decalLayer, solid.Mesh.BallRadius);
    }

    static uint Bytes(Colour colour)
    {
        var levels = colour.ToSkia();
        // Red takes the lowest byte, so that little-endian memory holds red, green, blue in turn:
        // 255, 128, 0 becomes 0x0080FF.
        return (uint)(levels.Red | levels.Green << 8 | levels.Blue << 16);
    }
}

/// <summary>A mesh on the graphics card, drawn any number of times in one call.</summary>
sealed unsafe class GlMesh : IDisposable
{
    readonly GL gl;
    readonly uint layout, vertices, corners, solids, cornerCount;
    readonly Vector3 middle, half;

    public GlMesh(GL gl, Triangles triangles)
    {
        this.gl = gl;
        cornerCount = (uint)triangles.Corners.Count;
        // Aggregate throws on an empty sequence, so an empty mesh counts as one point at the
        // origin.
        var points = triangles.Points.DefaultIfEmpty();
        var (least, most) = (points.Aggregate(Vector3.Min), points.Aggregate(Vector3.Max));
        (middle, half) = ((least + most) / 2, (most - least) / 2);

        gl.BindVertexArray(layout = gl.GenVertexArray());
        Fill<uint>(BufferTargetARB.ElementArrayBuffer, corners = gl.GenBuffer(), CollectionsMarshal.AsSpan(triangles.Corners));
        Fill<Vector3>(BufferTargetARB.ArrayBuffer, vertices = gl.GenBuffer(), triangles.Vertices());
        uint field = 0;
        int offset = 0;
        Fields(2, floats: 3, stride: 2 * sizeof(Vector3));

        gl.BindBuffer(BufferTargetARB.ArrayBuffer, solids = gl.GenBuffer());
        offset = 0;
        // Attributes 2 to 11 follow GlSolid: three rows from byte 0, five colours from 48, look at
        // 68, art at 80, 96 bytes in all.
        Fields(3, floats: 4, sizeof(GlSolid));
        Fields(5, floats: 0, sizeof(GlSolid));
        Fields(1, floats: 3, sizeof(GlSolid));
        Fields(1, floats: 4, sizeof(GlSolid));

        // A field without floats is a colour of four bytes.
        void Fields(int count, int floats, int stride)
        {
            for (int i = 0; i < count; i++, field++, offset += Math.Max(floats, 1) * sizeof(float))
            {
                var type = floats > 0 ? VertexAttribPointerType.Float : VertexAttribPointerType.UnsignedByte;
                gl.VertexAttribPointer(field, floats > 0 ? floats : 4, type, normalized: floats == 0, (uint)stride, (void*)offset);
                gl.VertexAttribDivisor(field, stride == sizeof(GlSolid) ? 1u : 0);
                gl.EnableVertexAttribArray(field);
            }
        }
    }

    /// <summary>Whether any of it may reach out in front of a plane.</summary>
    public bool RisesAbove(Plane plane, in Matrix4x4 place)
    {
        // Each slope tells how far one unit along a mesh axis climbs from the plane; weighted by
        // the half sizes they give the box's highest reach above its middle. A middle 1 below the
        // plane with a reach of 1.5 gives .5, so true. The box may be roomier than the mesh.
        var slopes = Vector3.TransformNormal(plane.Normal, Matrix4x4.Transpose(place));
        return Plane.DotCoordinate(plane, Vector3.Transform(middle, place)) + Vector3.Dot(Vector3.Abs(slopes), half) > 0;
    }

    public void Draw(ReadOnlySpan<GlSolid> copies)
    {
        gl.BindVertexArray(layout);
        Fill(BufferTargetARB.ArrayBuffer, solids, copies, BufferUsageARB.StreamDraw);
        gl.DrawElementsInstanced(PrimitiveType.Triangles, cornerCount, DrawElementsType.UnsignedInt, null, (uint)copies.Length);
    }

    public void Dispose()
    {
        gl.DeleteVertexArray(layout);
        gl.DeleteBuffers([vertices, corners, solids]);
    }

    void Fill<T>(BufferTargetARB target, uint buffer, ReadOnlySpan<T> data, BufferUsageARB usage = BufferUsageARB.StaticDraw)
        where T : unmanaged
    {
        // The buffer stays bound, which the attribute pointers set up after a Fill rely on.
        gl.BindBuffer(target, buffer);
        gl.BufferData(target, data, usage);
    }
}
