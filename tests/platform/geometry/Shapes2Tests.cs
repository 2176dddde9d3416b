/*
 * Checks ray, point, box-cast and cone queries on plane shapes, and the entry calls of a moving
 * one. Simple layouts are compared with values worked out by hand; the cast and the cone are
 * compared with a slower or fuller search over random shapes. AnyShape, AnySize and AnyWay draw
 * from one source with a fixed seed, so runs repeat, but a change in the order of calls changes
 * the shapes.
 */
namespace Tavo.Tests;

public sealed class Shapes2Tests
{
    readonly Shapes2 shapes = new();
    readonly Random chance = new(5);

    [Fact]
    public void ARayMeetsTheNearestEnabledShapeOfItsLayers()
    {
        var far = shapes.Add(new Circle2(1) { Position = new(9, 0) });
        var diamond = shapes.Add(new Box2(new(2)) { Position = new(5, -.5f), Rotation = 45, Layer = 3 });
        shapes.Add(new Circle2(1) { Position = new(2, 0), Enabled = false });

        // The direction is 7 long, yet distances come out in plain units. At y 0 the ray meets the
        // diamond's upper left side, √2 - .5 before its centre at x 5.
        var hit = shapes.Ray(default, new(7, 0))!.Value;
        Assert.Same(diamond, hit.Shape);
        Assert.Equal(5.5f - MathF.Sqrt(2), hit.Distance, 1e-4f);
        Assert.True(Vector2.Distance(Vector2.Normalize(new(-1, 1)), hit.Normal) < 1e-4f);
        Assert.Equal(new Hit2(far, 8, new(8, 0), new(-1, 0)), shapes.Ray(default, Vector2.UnitX, layers: 1));
        // The nearest hit is about 4.09 away, just past this length.
        Assert.Null(shapes.Ray(default, Vector2.UnitX, length: 4));

        List<Hit2> hits = [];
        shapes.RayAll(default, Vector2.UnitX, 20, hits);
        Assert.Equal([diamond, far], hits.Select(each => each.Shape));
    }

    [Fact]
    public void TheNotchOfAPolygonIsOutside()
    {
        var arrow = shapes.Add(new Polygon2(new(0, 2), new(2, -2), new(0, 0), new(-2, -2)) { Position = new(10, 10) });

        Assert.Same(arrow, shapes.At(new(10, 11)));
        Assert.Null(shapes.At(new(10, 9)));
        // At x 11 the slanting edge of the notch is 1 below the polygon's centre, so the ray
        // enters at y 9.
        Assert.Equal(new Vector2(11, 9), shapes.Ray(new(11, 0), Vector2.UnitY)!.Value.Point);
        Assert.True(shapes.Ray(new(11, 0), Vector2.UnitY)!.Value.Normal is { X: < 0, Y: < 0 });
    }

    [Fact]
    public void ABoxCastEndsWhereTheSlidingBoxFirstTouches()
    {
        const float Length = 8, Step = .01f;
        for (int trial = 0; trial < 600; trial++)
        {
            var (target, box, way) = (AnyShape(trial), new Box2(AnySize()) { Rotation = chance.Range(0f, 360) }, AnyWay());
            // The cast has to come before the loop, which moves the box. Contact at the start
            // leaves slid at 0, and a miss ends with slid above Length.
            float? cast = box.Cast(target, way, Length)?.Distance;

            float slid = 0;
            while (slid <= Length && !box.Touches(target))
                box.Position = way * (slid += Step);
            Assert.Equal(slid <= Length, cast != null);
            Assert.Equal(slid, cast ?? slid, 2 * Step);
        }
    }

    [Fact]
    public void PickingForAConeLosesNoHit()
    {
        for (int index = 0; index < 20; index++)
            shapes.Add(AnyShape(index)).Position *= 3;
        var picked = new Shapes2();
        shapes.PickForCone(default, Vector2.UnitY, halfDegrees: 40, reach: 8, picked);

        // The upper bound rules out a pick that simply keeps everything, which the comparison of
        // rays would not notice.
        Assert.InRange(picked.All.Count, 1, 10);
        for (int degrees = 50; degrees <= 130; degrees++)
        {
            var way = new Vector2(float.CosPi(degrees / 180f), float.SinPi(degrees / 180f));
            Assert.Equal(shapes.Ray(default, way, 8), picked.Ray(default, way, 8));
        }
    }

    [Fact]
    public void AMoverHearsOfEachEntryOnce()
    {
        int entries = 0;
        shapes.Add(new Box2(new(2)));
        var mover = shapes.Add(new Circle2(.5f) { Entered = _ => entries++ });
        // Circle and box touch up to 1 + .5 = 1.5, so the mover enters at 1.4, stays inside at 0,
        // leaves at 3 and enters again at 1.
        foreach (float x in new[] { 3, 1.4f, 0, 3, 1 })
        {
            mover.Position = new(x, 0);
            shapes.Step();
        }
        Assert.Equal(2, entries);
    }

    Shape2 AnyShape(int kind)
    {
        Shape2 shape = (kind % 3) switch
        {
            0 => new Circle2(chance.Range(.3f, 1.5f)),
            1 => new Box2(AnySize()),
            _ => new Polygon2(new(0, 1), new(1, -1), new(0, 0), new(-1, -1)),
        };
        (shape.Position, shape.Rotation) = (AnyWay() * chance.Range(1f, 5), chance.Range(0f, 360));
        return shape;
    }

    Vector2 AnySize() => new(chance.Range(.5f, 3), chance.Range(.5f, 3));

    Vector2 AnyWay() => Vector2.Transform(Vector2.UnitX, Matrix3x2.CreateRotation(chance.Range(0, MathF.Tau)));
}
