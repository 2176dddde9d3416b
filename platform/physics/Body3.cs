using Jitter2.Dynamics;

namespace Tavo.Platform;

public enum BodyKind
{
    /// <summary>Stands where its node is. If that moves, it jumps there and pushes nothing.</summary>
    Fixed,

    /// <summary>Follows its node and pushes what is in the way.</summary>
    Moved,

    /// <summary>Falls, bounces and leads its node. Setting the node's pose puts it there at once.</summary>
    Free,
}

/// <param name="Speed">The body's own against the other's.</param>
public readonly record struct Collision3(Body3 Other, Vector3 Point, Vector3 Speed);

/// <summary>
/// Gives a <see cref="Node3"/> a place in the <see cref="Space3"/> above it. Its shapes grow with the node's scale. Disabled or
/// hidden it is out of the space, and leaves volumes unnoticed. Events come after the step, in an order that a seed repeats,
/// and may change anything.
/// </summary>
public sealed partial class Body3(BodyKind kind, params Shape3[] shapes) : Component
{
    Vector3 speed, spin;

    /// <summary>It began to touch another solid body. A moved body hears of fixed and moved ones too.</summary>
    public event Action<Collision3>? Collided;

    /// <summary>A moved or free body and a volume began to overlap; both hear it, with the other.</summary>
    public event Action<Body3>? Entered;

    /// <summary>In each step of that overlap, the first included.</summary>
    public event Action<Body3>? Staying;

    public event Action<Body3>? Exited;

    public BodyKind Kind { get; set => Change(ref field, value, rebuild: true); } = kind;

    public IReadOnlyList<Shape3> Shapes { get; set => Change(ref field, value, rebuild: true); } = shapes;

    /// <summary>Stops nothing and only notices who is inside.</summary>
    public bool IsVolume { get; init; }

    /// <summary>Off, it passes through everything, but volumes and rays still find it.</summary>
    public bool IsSolid { get; set => Change(ref field, value, forgetContacts: true); } = true;

    /// <summary>From 0 to 31; see <see cref="Space3.Ignore"/>.</summary>
    public int Layer { get; set => Change(ref field, value, forgetContacts: true); }

    public float Mass { get; set => Change(ref field, value, rebuild: true); } = 1;

    /// <summary>In the node's units.</summary>
    public Vector3 CentreOfMass { get; set => Change(ref field, value, rebuild: true); }

    public float GravityScale { get; set => Change(ref field, value); } = 1;

    /// <summary>Of two bodies the larger counts, as with friction.</summary>
    public float Bounce { get; set => Change(ref field, value); }

    public float Friction { get; set => Change(ref field, value); } = .2f;

    /// <summary>How fast its speed dies away, per second.</summary>
    public float Drag { get; set => Change(ref field, value); } = .2f;

    public float AngularDrag { get; set => Change(ref field, value); } = .5f;

    /// <summary>It may fall asleep while it spins. Without friction the solver's noise keeps a ball in a heap spinning for ever.</summary>
    public bool SleepsSpinning { get; init; }

    /// <summary>Keeps its z, while it may still turn every way.</summary>
    public bool StaysInPlane { get; set => Change(ref field, value); }

    /// <summary>Turns only about the upright axis.</summary>
    public bool StaysUpright { get; set => Change(ref field, value); }

    /// <summary>For a vehicle, in a space of four parts.</summary>
    public IReadOnlyList<Wheel3> Wheels { get; set; } = [];

    /// <summary>Its node's.</summary>
    public string Name => Node.Name;

    /// <summary>Its node's.</summary>
    public string? Tag => Node.Tag;

    /// <summary>Where the last step left a free body; its node is shown up to a step behind.</summary>
    public Vector3 Position => Leads ? now.Position : Node3.WorldPosition;

    /// <summary>Between its last two steps, as free bodies are shown: where to draw a moved body that carries them.</summary>
    public Vector3 ShownPosition => Rigid == null ? Node3.WorldPosition : before.Position + (now.Position - before.Position) * shownShare;

    /// <summary>Units a second. Only a free body keeps what is set.</summary>
    public Vector3 Speed
    {
        get => Rigid is { } rigid ? rigid.Velocity.ToVector() / Space!.Scale : speed;
        set
        {
            speed = value;
            if (Rigid is { MotionType: MotionType.Dynamic } rigid)
                rigid.Velocity = (value * Space!.Scale).ToEngine();
        }
    }

    /// <summary>Radians a second about each axis.</summary>
    public Vector3 Spin
    {
        get => Rigid?.AngularVelocity.ToVector() ?? spin;
        set
        {
            spin = value;
            if (Rigid is { MotionType: MotionType.Dynamic } rigid)
                rigid.AngularVelocity = value.ToEngine();
        }
    }

    /// <summary>Whether a free body has come to rest.</summary>
    public bool IsAsleep => Rigid is { IsActive: false };

    public void Stop() => (Speed, Spin) = (default, default);

    /// <summary>An impulse on a free body, at its centre of mass unless a point of the world is given.</summary>
    public void Push(Vector3 impulse, Vector3? at = null)
    {
        if (FreeRigid() is { } rigid)
            rigid.ApplyImpulse((impulse * Space!.Scale).ToEngine(), at is { } point ? (point * Space.Scale).ToEngine() : rigid.Position);
    }

    /// <summary>A turning impulse on a free body.</summary>
    public void Turn(Vector3 impulse)
    {
        if (FreeRigid() is not { } rigid)
            return;
        rigid.SetActivationState(true);
        rigid.Torque += (impulse * Space!.Scale * Space.Scale / Space.PartSeconds).ToEngine();
    }

    /// <summary>A blast on the nearest point of a free body, fading to nothing at <paramref name="radius"/>.</summary>
    /// <param name="lift">It throws as if it came from so much lower.</param>
    public void Explode(float impulse, Vector3 centre, float radius, float lift = 0)
    {
        if (FreeRigid() is not { } rigid)
            return;
        var nearest = Space!.NearestPoint(rigid, centre);
        var source = centre - Vector3.UnitY * lift;
        var way = (nearest - source).Normalised() is var away && away != default ? away : (Position - source).Normalised();
        if (1 - Vector3.Distance(nearest, centre) / radius is > 0 and var share)
            Push(way * impulse * share, nearest);
    }

    /// <summary>Puts node and body somewhere without pushing anything on the way.</summary>
    public void Teleport(Vector3 position, Quaternion? rotation = null)
    {
        (Node3.WorldPosition, Node3.WorldRotation) = (position, rotation ?? Node3.WorldRotation);
        if (Rigid != null)
            JumpToNode();
    }

    internal bool HearsCollisions => Collided != null;

    internal void Tell(Collision3 collision) => Log.Contain(Collided, collision);

    internal void Tell(Overlap news, Body3 other) =>
        Log.Contain(news switch { Overlap.Ended => Exited, Overlap.Began => Entered, _ => Staying }, other);
}
