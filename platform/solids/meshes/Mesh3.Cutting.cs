/*
 * Cuts the forms of Mesh3 into triangles when a mesh is drawn, at the detail it is asked for. Most
 * methods lay out rows of points and let Skin join neighbouring rows into a grid, so the rows of
 * one form must be equally long. Pebbles and sheets add their triangles one by one. Each call
 * builds new Triangles and shares no state, which lets LyingCapsule turn the points in place.
 */
namespace Tavo.Platform;

public sealed partial class Mesh3
{
    static Triangles Spin(Vector2[] profile, MeshDetail detail, int? sides = null)
    {
        // The widest point sets the number of segments for all rings. A point at radius 0 draws
        // its ring together and so closes the end.
        var circle = Outlines.Arc(default, 1, 0, 360, sides ?? detail.Segments(profile.Max(point => point.X)));
        return new Triangles().Skin(profile.Select(point => circle.Select(way => (way * point.X).AtHeight(point.Y)))).Outwards();
    }

    /// <summary>Each side is a grid whose outer lines bend half way round the edges.</summary>
    static Triangles CutBox(Vector3 size, float radius, Vector2 taper, int steps)
    {
        var triangles = new Triangles();
        // Tangents of equal angles up to 45 degrees, where the next side takes over: three steps
        // give 0, .268, .577 and 1. No steps leave a single 0, and Max keeps the division valid.
        var bends = Enumerable.Range(0, steps + 1).Select(step => float.TanPi(step / 4f / Math.Max(steps, 1))).ToArray();
        (float End, float Bend)[] lines = [.. Enumerable.Reverse(bends).Select(bend => (-1f, -bend)), .. bends.Select(bend => (1f, bend))];
        Vector3[] axes = [Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ];
        for (int side = 0; side < 6; side++)
        {
            var normal = axes[side % 3] * (side < 3 ? 1 : -1);
            var across = axes[(side + 1) % 3];
            // Turns over along with the normal, so that opposite sides both wind outwards.
            var along = Vector3.Cross(normal, across);
            // A flat core plus a rounding: a side of 2 with radius .1 is flat up to .9, and the
            // bend reaches 1.
            triangles.Skin(lines.Select(u => lines.Select(v => Tapered(
                (normal + across * u.End + along * v.End) * (size / 2 - new Vector3(radius))
                + Vector3.Normalize(normal + across * u.Bend + along * v.Bend) * radius))));
            if (steps == 0)
                triangles.Crease();
        }
        return triangles;

        // The share runs from 0 at the bottom to 1 at the top, so a taper of .5 leaves .75 at half
        // height.
        Vector3 Tapered(Vector3 point) => point * Vector2.Lerp(Vector2.One, taper, point.Y / size.Y + .5f).AtHeight(1);
    }

    /// <summary>The twenty faces between twelve points, each cut in four.</summary>
    static Triangles CutPebble(float radius)
    {
        // Neighbouring points lie about 2 apart and the next nearest about 3.2, so Edge picks out
        // neighbours alone.
        const float Golden = 1.618f, Edge = 2.1f;
        Vector3[] points =
        [
            .. from a in new[] { -1f, 1 }
               from b in new[] { -Golden, Golden }
               from point in new Vector3[] { new(0, a, b), new(a, b, 0), new(b, 0, a) }
               select point,
        ];
        // The highest index always comes first, so each face turns up in just two windings, and
        // the dot product keeps the outward one.
        var faces =
            from i in Enumerable.Range(0, points.Length)
            from j in Enumerable.Range(0, i)
            from k in Enumerable.Range(0, i)
            let face = (A: points[i], B: points[j], C: points[k])
            where Vector3.Distance(face.A, face.B) < Edge && Vector3.Distance(face.B, face.C) < Edge && Vector3.Distance(face.C, face.A) < Edge
            where j != k && Vector3.Dot(face.A, Vector3.Cross(face.B, face.C)) > 0
            select face;

        var triangles = new Triangles();
        foreach (var (a, b, c) in faces)
        {
            // The sum of two corners points to the middle of their edge, and Add pushes it out to
            // the radius.
            Add(a, a + b, a + c);
            Add(a + b, b, b + c);
            Add(a + c, b + c, c);
            Add(a + b, b + c, a + c);
        }
        return triangles;

        void Add(Vector3 a, Vector3 b, Vector3 c) => triangles.Add(a.Normalised() * radius, b.Normalised() * radius, c.Normalised() * radius);
    }

    static Triangles CutRail(IReadOnlyList<Vector2> line, float width, float height, float rounding, bool closed, MeshDetail detail)
    {
        float half = width / 2;
        int steps = detail.BevelSteps(rounding);
        var section = Outlines.Softened([new(-half, 0), new(half, 0), new(half, height), new(-half, height)], rounding, closed: true, steps);
        // The first point comes again to close the section.
        section = [.. section, section[0]];
        var sideways = Outlines.Sideways(line, closed);
        var rows = Enumerable.Range(0, line.Count).Select(i => RowAt(i, new(1, 0)));
        // The first bend is dropped because the line's own end row already stands there. At 60
        // degrees the section is half as wide and .866 of half the width further on; at 90 it
        // closes.
        var end = Outlines.Arc(default, 1, 0, 90, steps + 1)[1..];
        var head = Enumerable.Reverse(end).Select(bend => RowAt(0, bend with { Y = -bend.Y }));
        var tail = end.Select(bend => RowAt(line.Count - 1, bend));
        return new Triangles().Skin(closed ? rows.Append(rows.First()) : [.. head, .. rows, .. tail]).Outwards();

        // At the ends the section narrows by the bend's x while it moves on by its y.
        IEnumerable<Vector3> RowAt(int i, Vector2 bend) => section.Select(point =>
            (line[i] + sideways[i] * point.X * bend.X + new Vector2(-sideways[i].Y, sideways[i].X) * half * bend.Y).AtHeight(point.Y));
    }

    static Triangles CutPrism(IReadOnlyList<Vector2> outline, float height, float rounding, MeshDetail detail)
    {
        // The lids begin 2.2 roundings inside the outline, which leaves each bevel room: .11 for a
        // rounding of .05.
        float inset = -2.2f * rounding;
        var edge = Outlines.Softened([new(inset, 0), new(0, 0), new(0, height), new(inset, height)], rounding, steps: detail.BevelSteps(rounding));
        var middle = outline.Aggregate(Vector2.Add) / outline.Count;
        var sideways = Outlines.Sideways(outline, closed: true);
        // Lets the outline run either way round.
        float outwards = MathF.Sign(Outlines.Winding(outline));
        return new Triangles().Skin(Enumerable.Range(0, outline.Count + 1).Select(i => RowAt(i % outline.Count))).Outwards();

        IEnumerable<Vector3> RowAt(int i) =>
            [middle.AtHeight(0), .. edge.Select(point => (outline[i] + sideways[i] * point.X * outwards).AtHeight(point.Y)), middle.AtHeight(height)];
    }

    /// <summary>Snips off one corner after the other that holds no other point.</summary>
    static Triangles CutSheet(IReadOnlyList<Vector2> outline)
    {
        var triangles = new Triangles();
        // Corners are found as left turns, so the outline must run that way. Remove below goes by
        // value, which is why repeated points are dropped first.
        var left = (Outlines.Winding(outline) > 0 ? outline : outline.Reverse()).Distinct().ToList();
        // Stops once a whole round has refused every corner. A square loses one corner, then
        // another, and yields two triangles; fewer than three points yield none.
        for (int i = 0, refused = 0; left.Count >= 3 && refused < left.Count; i++, refused++)
        {
            var (a, b, c) = (left[i % left.Count], left[(i + 1) % left.Count], left[(i + 2) % left.Count]);
            // A point on the edge of a corner counts as inside, so that corner has to wait.
            if (!IsLeftOf(a, b, c) || left.Exists(p => p != a && p != b && p != c && IsLeftOf(a, b, p) && IsLeftOf(b, c, p) && IsLeftOf(c, a, p)))
                continue;
            // The last two are swapped so that the face looks up.
            triangles.Add(a.AtHeight(0), c.AtHeight(0), b.AtHeight(0));
            left.Remove(b);
            // The loop's own step brings this back to 0.
            refused = -1;
        }
        return triangles;

        static bool IsLeftOf(Vector2 from, Vector2 to, Vector2 point) => Vector2.Cross(to - from, point - from) >= 0;
    }
}
