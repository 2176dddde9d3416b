using System.Runtime.InteropServices;

namespace Tavo.Platform;

/// <summary>
/// Throws small copies of a sprite from anywhere in its rectangle: steadily, or in bursts. Lengths are in the node's own
/// units, y up; a pair is the range that each particle draws its value from.
/// </summary>
public class ParticleEmitter(Sprite? sprite = null, string? name = null) : Node(name)
{
    static readonly Sprite Dot = Sprite.Drawn(new Vector2(32), painter => painter.Circle(16, 16, 16, Colour.White));

    readonly List<Particle> particles = [];
    readonly ParticleBatch batch = new(sprite ?? Dot);
    float owed;
    bool hasEmitted;

    /// <summary>Particles a second; 0 for bursts only.</summary>
    public float Rate { get; set; }

    public int Limit { get; set; } = 2000;

    public (float From, float To) Seconds { get; set; } = (.5f, .9f);

    public (float From, float To) Speed { get; set; } = (120, 320);

    /// <summary>Degrees anticlockwise from the right.</summary>
    public (float From, float To) Direction { get; set; } = (0, 360);

    /// <summary>The longer side at birth.</summary>
    public (float From, float To) ParticleSize { get; set; } = (10, 18);

    /// <summary>Degrees a second.</summary>
    public (float From, float To) Spin { get; set; }

    /// <summary>The share of its size that a particle ends with.</summary>
    public float EndScale { get; set; } = 1;

    /// <summary>The last share of a life, in which the particle fades away.</summary>
    public float FadeShare { get; set; } = .4f;

    public Vector2 Gravity { get; set; }

    /// <summary>How fast the air slows a particle, per second.</summary>
    public float Drag { get; set; }

    /// <summary>Each particle is tinted with one of these.</summary>
    public IReadOnlyList<Colour> Colours { get; set; } = [Colour.White];

    public bool AddsLight { get; set; }

    /// <summary>Particles stay where they are when the emitter moves on, as smoke does.</summary>
    public bool LeavesBehind { get; set; }

    /// <summary>The node ends with its last particle.</summary>
    public bool DestroysWhenDone { get; set; }

    public int Count => particles.Count;

    /// <summary>Throws particles now, around <paramref name="at"/> in the node's own units.</summary>
    public void Burst(int count, Vector2 at = default)
    {
        var box = LocalBounds;
        var toDesign = LeavesBehind ? DesignMatrix : Matrix3x2.Identity;
        hasEmitted = true;
        for (int i = 0; i < count && particles.Count < Limit; i++)
        {
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Within(Direction)));
            particles.Add(new Particle
            {
                Position = Vector2.Transform(at + box.Min + box.Size * new Vector2(Chance.Value, Chance.Value), toDesign),
                Velocity = new Vector2(cos, sin) * Within(Speed),
                Seconds = Within(Seconds),
                Size = Within(ParticleSize),
                Degrees = Spin == default ? 0 : Chance.Range(0f, 360f),
                Spin = Within(Spin),
                Colour = Chance.Pick(Colours),
            });
        }
    }

    public void Clear() => particles.Clear();

    protected override void OnFrame()
    {
        Advance(Clock.Delta);
        owed += Rate * Clock.Delta;
        if (owed >= 1)
        {
            Burst((int)owed);
            owed %= 1;
        }
        if (DestroysWhenDone && hasEmitted && Rate <= 0 && particles.Count == 0)
            Destroy();
    }

    protected override void Draw(Painter painter)
    {
        var toLocal = Matrix3x2.Identity;
        if (LeavesBehind && !Matrix3x2.Invert(DesignMatrix, out toLocal))
            return;

        var pivot = PainterPoint(default);
        batch.Clear();
        foreach (ref readonly var particle in CollectionsMarshal.AsSpan(particles))
        {
            float share = particle.Age / particle.Seconds;
            float opacity = FadeShare > 0 ? Math.Min(1, (1 - share) / FadeShare) : 1;
            var local = Vector2.Transform(particle.Position, toLocal);
            batch.Add(
                pivot + local with { Y = -local.Y },
                particle.Size * float.Lerp(1, EndScale, share),
                -particle.Degrees,
                particle.Colour.WithAlpha(particle.Colour.A * opacity));
        }
        if (AddsLight)
            painter.AddLight();
        painter.Draw(batch);
    }

    void Advance(float seconds)
    {
        if (particles.Count == 0)
            return;

        var toDesign = LeavesBehind ? DesignMatrix : Matrix3x2.Identity;
        float slowed = MathF.Exp(-Drag * seconds);
        foreach (ref var particle in CollectionsMarshal.AsSpan(particles))
        {
            particle.Age += seconds;
            particle.Velocity = (particle.Velocity + Gravity * seconds) * slowed;
            particle.Position += Vector2.TransformNormal(particle.Velocity * seconds, toDesign);
            particle.Degrees += particle.Spin * seconds;
        }
        particles.RemoveAll(static particle => particle.Age >= particle.Seconds);
    }

    static float Within((float From, float To) range) => Chance.Range(range.From, range.To);

    struct Particle
    {
        public Vector2 Position, Velocity;
        public float Age, Seconds, Size, Degrees, Spin;
        public Colour Colour;
    }
}
