namespace Tavo.Platform;

/// <summary>Discs that slide, and bounce off each other and the sides of a square whose middle is the origin. Its owner steps it.</summary>
/// <param name="half">From the middle to each side, in canvas units.</param>
public sealed class DiscTable(float half)
{
    /// <summary>Closing speeds in units a second: slower meetings are not reported, and the slowest don't bounce.</summary>
    const float ReportedSpeed = 70, BouncingSpeed = 6;

    /// <summary>A push needs several passes to travel through a cluster, each taking this share of an overlap away.</summary>
    const int Passes = 4;
    const float Separation = .8f;

    public readonly List<Disc> Discs = [];

    /// <summary>Slowing in proportion to the speed (a second), and at a steady rate (units a second, each second).</summary>
    public float Drag = .6f, Slide = 100;

    public float Bounce = .8f, SideBounce = .7f;

    /// <summary>
    /// A disc, the one it meets (none for a side) and their closing speed.
    /// Raised in the middle of a step, before they bounce: a listener must leave the discs alone.
    /// </summary>
    public event Action<Disc, Disc?, float>? Hit;

    /// <param name="parts">Enough of them that no disc moves farther than a radius in one.</param>
    public void Step(float seconds = Clock.PhysicsStep, int parts = 8)
    {
        foreach (var disc in Discs)
            disc.before = disc.At;

        for (int part = 0; part < parts; part++)
        {
            Glide(seconds / parts);
            for (int pass = 0; pass < Passes; pass++)
                Collide();
        }
    }

    void Glide(float seconds)
    {
        float kept = MathF.Exp(-Drag * seconds);
        foreach (var disc in Discs)
        {
            if (!disc.InPlay || disc.Speed.Length() is not (> 0 and var speed))
                continue;
            disc.Speed *= MathF.Max(0, speed * kept - Slide * seconds) / speed;
            disc.At += disc.Speed * seconds;
        }
    }

    void Collide()
    {
        for (int first = 0; first < Discs.Count; first++)
        {
            if (Discs[first] is not { InPlay: true } disc)
                continue;
            for (int second = first + 1; second < Discs.Count; second++)
            {
                if (Discs[second] is { InPlay: true } other)
                    Meet(disc, other);
            }
            KeepInside(disc, ref disc.At.X, ref disc.Speed.X);
            KeepInside(disc, ref disc.At.Y, ref disc.Speed.Y);
        }
    }

    void Meet(Disc one, Disc other)
    {
        var way = other.At - one.At;
        float reach = one.Radius + other.Radius;
        if (way.LengthSquared() >= reach * reach)
            return;

        float distance = way.Length();
        var normal = distance > 0 ? way / distance : Vector2.UnitX;
        float sharedMass = 1 / (1 / one.Mass + 1 / other.Mass);
        float closing = Vector2.Dot(one.Speed - other.Speed, normal);
        if (closing > ReportedSpeed)
            Hit?.Invoke(one, other, closing);
        if (closing > 0)
        {
            var push = normal * (closing * sharedMass * (closing > BouncingSpeed ? 1 + Bounce : 1));
            one.Speed -= push / one.Mass;
            other.Speed += push / other.Mass;
        }

        var apart = normal * ((reach - distance) * Separation * sharedMass);
        one.At -= apart / one.Mass;
        other.At += apart / other.Mass;
    }

    void KeepInside(Disc disc, ref float at, ref float speed)
    {
        float limit = half - disc.Radius;
        if (MathF.Abs(at) <= limit)
            return;

        at = MathF.CopySign(limit, at);
        if (speed * at <= 0)
            return;
        if (MathF.Abs(speed) > ReportedSpeed)
            Hit?.Invoke(disc, null, MathF.Abs(speed));
        speed *= -SideBounce;
    }
}
