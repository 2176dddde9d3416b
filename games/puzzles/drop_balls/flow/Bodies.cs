namespace DropBalls;

/// <summary>How the pieces feel to each other. Nothing has friction, or balls would wedge in the vessel's neck.</summary>
static class Bodies
{
    public const float WallRadius = .06f, PinRadius = .05f, SpikeWidth = .25f;

    /// <summary>Everything but the volumes of pot and ground.</summary>
    public const uint Tangible = ~(1u << VolumeLayer);

    const int FixtureLayer = 1, VolumeLayer = 2;

    /// <summary>Walls that begin above this height go on unseen, so that a blast throws no ball over the rim.</summary>
    const float RimHeight = 2.7f, Overhead = 5;

    /// <summary>The balls are too small for the engine's margins. Pins slide through walls.</summary>
    public static Space3 Space() => new Space3 { Scale = 3, Parts = 4 }.Ignore(FixtureLayer, FixtureLayer);

    public static Body3 Loose(float radius, float mass) => new(BodyKind.Free, Shape3.Ball(radius))
    {
        Mass = mass, Friction = 0, Drag = .7f, AngularDrag = 3, StaysInPlane = true, SleepsSpinning = true,
    };

    public static Body3 Wall(Shape template)
    {
        var line = template.Line[0] is { Y: > RimHeight } top ? template.Line.Prepend(top with { Y = Overhead }) : template.Line;
        return Fixture(BodyKind.Fixed, [.. line.Zip(line.Skip(1), (from, to) => Rod(from, to, WallRadius))]);
    }

    public static Body3 Pin(float length) => Fixture(BodyKind.Moved, Rod(new(-length, 0), Vector2.Zero, PinRadius));

    /// <summary>It stands on a corner, so that no ball can come to rest on it.</summary>
    public static Body3 Spike() => Fixture(BodyKind.Fixed, Shape3.Box(SpikeWidth, SpikeWidth, SpikeWidth).Turned(Maths3.Euler(0, 0, 45)));

    public static Body3 Fixture(BodyKind kind, params Shape3[] shapes) => new(kind, shapes) { Layer = FixtureLayer, Friction = 0 };

    public static Body3 Volume(Shape3 shape) => new(BodyKind.Fixed, shape) { IsVolume = true, Layer = VolumeLayer };

    static Shape3 Rod(Vector2 from, Vector2 to, float radius)
    {
        var (way, middle) = (to - from, (from + to) / 2);
        var turn = Maths3.Euler(0, 0, way.Degrees() - 90);
        return Shape3.Capsule(radius, way.Length()).Turned(turn).Moved(middle.X, middle.Y, 0);
    }
}
