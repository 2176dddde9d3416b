using Jitter2;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;

namespace Tavo.Platform;

/// <summary>
/// The physics of one scene, for all <see cref="Body3"/>s below its node. It steps after the physics hooks, and the same doings
/// give the same outcome. Keep bodies 0.3 to 3 units wide after <see cref="Scale"/>.
/// </summary>
public sealed partial class Space3 : Component
{
    public const uint AllLayers = uint.MaxValue;

    static readonly List<Space3> spaces = [];
    static bool isWarm;

    readonly List<Body3> bodies = [];
    readonly List<Arbiter> oldContacts = [];
    readonly uint[] meets = [.. Enumerable.Repeat(AllLayers, 32)];
    Jitter2.World? world;

    public Vector3 Gravity { get; set; } = new(0, -9.81f, 0);

    /// <summary>Enlarges everything for the engine, whose margins are fixed. The game never sees it.</summary>
    public float Scale { get; init; } = 1;

    /// <summary>Each step is made in so many parts; more of them for fast or small bodies.</summary>
    public int Parts { get; init; } = 2;

    internal float PartSeconds => Clock.PhysicsStep / Parts;

    internal Jitter2.World World => world ??= new()
    {
        Gravity = default,
        SolveMode = SolveMode.Deterministic,
        SolverIterations = (6, 4),
        BroadPhaseFilter = new PairFilter(this),
    };

    /// <summary>Bodies of these two layers neither collide nor notice each other. Say so before they meet.</summary>
    public Space3 Ignore(int layer, int other)
    {
        meets[layer] &= ~(1u << other);
        meets[other] &= ~(1u << layer);
        return this;
    }

    internal static void StepAll()
    {
        for (int i = 0; i < spaces.Count; i++)
        {
            if (spaces[i].IsActiveInScene)
                Log.Contain(static space => space.Step(), spaces[i]);
        }
    }

    /// <param name="share">Of a step, the time that has passed since the last one.</param>
    internal static void ShowAll(float share)
    {
        foreach (var space in spaces)
        {
            foreach (var body in space.bodies)
                body.Show(share);
        }
    }

    internal void Add(Body3 body) => bodies.Add(body);

    internal void Remove(Body3 body)
    {
        if (!IsAlive)
            return;
        bodies.Remove(body);
        foreach (var other in bodies)
            other.Inside.Remove(body);
    }

    internal void Discard(RigidBody rigid)
    {
        if (!IsAlive)
            return;
        ForgetContacts(rigid);
        World.Remove(rigid);
    }

    /// <summary>Contacts outlive a jump or a changed filter, and what slept on them would hang in the air.</summary>
    internal void ForgetContacts(RigidBody rigid)
    {
        foreach (var contact in rigid.Contacts)
            oldContacts.Add(contact);
        foreach (var contact in oldContacts)
        {
            contact.Body1.SetActivationState(true);
            contact.Body2.SetActivationState(true);
            World.Remove(contact);
        }
        oldContacts.Clear();
    }

    private protected override void Register()
    {
        spaces.Add(this);
        if (Desktop.HasWindow && !isWarm)
            WarmUp();
    }

    private protected override void Unregister() => spaces.Remove(this);

    protected override void OnDestroyed()
    {
        foreach (var body in bodies.ToArray())
            body.Destroy();
        world?.Dispose();
    }

    void Step()
    {
        CatchUp();
        foreach (var body in bodies)
        {
            if (body.Kind == BodyKind.Moved)
                body.AimAtNode();
        }
        for (int part = 0; part < Parts; part++)
        {
            for (int i = 0; i < bodies.Count; i++)
                Pull(bodies[i]);
            World.Step(PartSeconds, multiThread: false);
        }
        foreach (var body in bodies)
        {
            if (body.Kind == BodyKind.Free)
                body.TakeStep();
        }
        Report();
    }

    void Pull(Body3 body)
    {
        if (body.Kind != BodyKind.Free)
            return;
        for (int i = 0; i < body.Wheels.Count; i++)
            body.Wheels[i].Roll(body, PartSeconds);

        // Its own weight must not keep a body awake.
        if (body.Rigid!.IsActive)
            body.Rigid.AddForce((Gravity * Scale * body.GravityScale * body.Mass).ToEngine(), false);
    }

    void CatchUp()
    {
        foreach (var body in bodies)
            body.CatchUp();
    }

    bool Meet(Body3 one, Body3 other) => one != other && (meets[one.Layer] >> other.Layer & 1) != 0;

    /// <summary>Compiles the engine while the scene loads, by dropping one of each shape.</summary>
    static void WarmUp()
    {
        isWarm = true;
        using var trial = new Jitter2.World { SolveMode = SolveMode.Deterministic };
        foreach (var shape in (Shape3[])[Shape3.Ball(1), Shape3.Box(1, 1, 1).Moved(0, .1f, 0), Shape3.Capsule(1, 1), Shape3.Cylinder(1, 1)])
            trial.CreateRigidBody().AddShape(shape.Build(Vector3.One, default));
        for (int step = 0; step < 4; step++)
            trial.Step(Clock.PhysicsStep, multiThread: false);
    }

    static Body3? BodyOf(IDynamicTreeProxy? proxy) => (proxy as RigidBodyShape)?.RigidBody?.Tag as Body3;

    sealed class PairFilter(Space3 space) : IBroadPhaseFilter
    {
        public bool Filter(IDynamicTreeProxy first, IDynamicTreeProxy second) =>
            BodyOf(first) is { IsSolid: true, IsVolume: false } one && BodyOf(second) is { IsSolid: true, IsVolume: false } other
            && space.Meet(one, other);
    }
}
