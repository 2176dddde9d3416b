namespace Tavo.Platform;

/// <summary>The small burst of a match, a popped bubble or a pawn that comes home.</summary>
public static class Petals
{
    /// <summary>White, to be tinted.</summary>
    public static Sprite Petal { get; } = Sprite.Drawn(new Vector2(100), painter =>
        painter.Fill(Shape.Parse("M50 96C14 66 16 22 38 6L50 16L62 6C84 22 86 66 50 96Z"), Colour.White));

    /// <summary>Throws petals from a position in a node, marigold ones unless a ramp is given. They clear up themselves.</summary>
    public static void Burst(Node parent, Vector2 position, int count = 5, Ramp? ramp = null, float scale = 1)
    {
        var emitter = parent.Add(new ParticleEmitter(Petal, nameof(Petals))
        {
            Scale = new(scale),
            Seconds = (.45f, .7f),
            Speed = (320, 560),
            ParticleSize = (18, 28),
            Spin = (-420, 420),
            Gravity = new(0, -620),
            Drag = 4,
            EndScale = .6f,
            Colours = ramp == null ? [Ramp.Orange.Base, Ramp.Orange.Light, Ramp.Gold.Light] : [ramp.Glow, ramp.Light, ramp.Base],
            DestroysWhenDone = true,
        });
        emitter.Position = position;

        // One petal to each slice of the circle, so that a few never fly off in a clump.
        float slice = 360f / Math.Max(1, count);
        for (int petal = 0; petal < count; petal++)
        {
            emitter.Direction = (petal * slice, (petal + .7f) * slice);
            emitter.Burst(1);
        }
    }
}
