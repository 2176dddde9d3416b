namespace Tavo.Platform;

/// <summary>A sprung wheel of a free body that drives along its z: a ray to the ground, and the grip found there.</summary>
/// <param name="mount">The top of its spring, in the body's units.</param>
public sealed class Wheel3(Vector3 mount, float radius = .35f, float springLength = .45f)
{
    // For each unit of mass that the wheel carries.
    const float Stiffness = 70, Damping = 4.5f;
    const float Grip = 1.1f, SlipTakenAtOnce = .8f;

    float squeezed, rolled;

    /// <summary>Degrees to the right.</summary>
    public float Steer { get; set; }

    /// <summary>A torque, as is the brake.</summary>
    public float Motor { get; set; }

    public float Brake { get; set; }

    /// <summary>Where to show it, in the body's units.</summary>
    public Vector3 Position => mount - Vector3.UnitY * (springLength - squeezed);

    public Quaternion Rotation => Maths3.Euler(rolled, Steer, 0);

    internal void Roll(Body3 car, float seconds)
    {
        var (turn, centre) = (car.Rigid!.Orientation.ToTurn(), car.Rigid.Position.ToVector() / car.Space!.Scale);
        var up = Vector3.UnitY.Turned(turn);
        var top = centre + (mount - car.CentreOfMass).Turned(turn);
        squeezed = 0;
        if (GroundBelow(car, new Ray3(top, -up)) is not { } ground)
            return;

        squeezed = springLength + radius - ground.Distance;
        var speed = car.Speed + Vector3.Cross(car.Spin, ground.Point - centre);
        float mass = car.Mass / car.Wheels.Count;
        float load = mass * Math.Max(0, squeezed * Stiffness - Vector3.Dot(speed, up) * Damping) * seconds;
        car.Push(ground.Normal * load, top);

        var ahead = Vector3.UnitZ.Turned(turn * Maths3.Euler(0, Steer, 0));
        ahead = (ahead - ground.Normal * Vector3.Dot(ahead, ground.Normal)).Normalised();
        var side = Vector3.Cross(ground.Normal, ahead);
        float rolling = Vector3.Dot(speed, ahead), hold = Brake / radius * seconds;
        rolled = (rolled + float.RadiansToDegrees(rolling / radius * seconds)) % 360;

        var push = side * (-SlipTakenAtOnce * mass * Vector3.Dot(speed, side))
            + ahead * (hold > 0 ? Math.Clamp(-SlipTakenAtOnce * mass * rolling, -hold, hold) : Motor / radius * seconds);
        car.Push(push.Normalised() * Math.Min(push.Length(), Grip * load), ground.Point + up * (.6f * radius));
    }

    Hit3? GroundBelow(Body3 car, Ray3 down)
    {
        foreach (var hit in car.Space!.Cast(down, springLength + radius))
        {
            if (hit.Body != car && hit.Body is { IsSolid: true, IsVolume: false })
                return hit;
        }
        return null;
    }
}
