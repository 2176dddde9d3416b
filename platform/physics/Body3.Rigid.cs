/*
 * Ties the component to a rigid body of the physics engine and carries poses and speeds between
 * that body and the node. CatchUp builds the engine's body if it is missing, rescales it, or moves
 * it to where the game has put the node. TakeStep reads the engine's pose back into now, and Show
 * places a led node between before and now; AimAtNode instead steers the engine's body towards the
 * node. Changed settings go through Change, which applies them to the engine's body or drops it
 * for the next CatchUp to build anew.
 */
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;

namespace Tavo.Platform;

// The engine's body exists only while this one is enabled, and is made as late as possible: at the next step or question.
public sealed partial class Body3
{
    const float ScaleTolerance = .01f, AnySpin = 1000;

    (Vector3 Position, Quaternion Rotation) before, now;
    /// <summary>
    /// The world scale that the shapes were last built at. EnginePosition stretches the centre of
    /// mass by it, so it must be set first.
    /// </summary>
    Vector3 builtScale;
    float shownShare;
    /// <summary>
    /// Node3.Moves as it stood at the last JumpToNode. Once the two differ, the game has moved the
    /// node, and a free body stops leading until it has jumped there.
    /// </summary>
    int knownMoves;

    internal Space3? Space { get; private set; }

    internal RigidBody? Rigid { get; private set; }

    /// <summary>Who overlaps this body, and the step in which that was last seen.</summary>
    internal Dictionary<Body3, int> Inside { get; } = [];

    bool Leads => Rigid != null && Kind == BodyKind.Free && knownMoves == Node3.Moves;

    protected override void OnEnabled()
    {
        Space = Node.FindAbove<Space3>() ?? throw new InvalidOperationException($"{Node} hangs in no space");
        Space.Add(this);
    }

    protected override void OnDisabled() => Unregister();

    private protected override void Unregister()
    {
        // Hands the engine's body back through Space, so Space may be let go only afterwards.
        Unbuild();
        Inside.Clear();
        Space?.Remove(this);
        Space = null;
    }

    /// <summary>Brings the engine's body in line with what the game has done to the node.</summary>
    internal void CatchUp()
    {
        var scale = Node3.WorldScale;
        // The bar is 1% of the largest part of the built scale: built at (2, 2, 2), the scale must
        // be off by more than .02.
        if (Rigid != null && Vector3.Distance(scale, builtScale) > ScaleTolerance * builtScale.Largest())
            Rescale(scale);
        // Also true when Rescale has just dropped the body, which is then built again in the same
        // call.
        if (Rigid == null)
            Build(scale);
        else if (Kind == BodyKind.Free ? !Leads : Kind == BodyKind.Fixed && now != (Node3.WorldPosition, Node3.WorldRotation))
            JumpToNode();
    }

    /// <summary>Gives a moved body the speeds that bring it to its node within one step.</summary>
    internal void AimAtNode()
    {
        var rigid = Rigid!;
        (before, now) = (now, (Node3.WorldPosition, Node3.WorldRotation));
        var way = EnginePosition() - rigid.Position.ToVector();
        var turn = now.Rotation * Quaternion.Conjugate(rigid.Orientation.ToTurn());
        // A quaternion and its negative are the same turn. Moving the sign of W into the axis
        // picks the shorter way: a W of -.866 gives 60 degrees about the opposite axis, not 300.
        var axis = new Vector3(turn.X, turn.Y, turn.Z) * MathF.CopySign(1, turn.W);
        float angle = 2 * MathF.Atan2(axis.Length(), MathF.Abs(turn.W));

        // Rounding would otherwise keep it, and all that lies on it, awake for ever.
        rigid.Velocity = (way.Normalised() * way.Length() / Clock.PhysicsStep).ToEngine();
        rigid.AngularVelocity = (axis.Normalised() * angle / Clock.PhysicsStep).ToEngine();

        // What sleeps on a body that slides from under it without friction would be left hanging in the air.
        if (before == now)
            return;
        foreach (var contact in rigid.Contacts)
            (contact.Body1 == rigid ? contact.Body2 : contact.Body1).SetActivationState(true);
    }

    internal void TakeStep()
    {
        before = now;
        var turn = Rigid!.Orientation.ToTurn();
        // Undoes EnginePosition: the engine's body stands at the centre of mass, the node at its
        // own origin.
        now = (Rigid.Position.ToVector() / Space!.Scale - (CentreOfMass * builtScale).Turned(turn), turn);
        Node3.Lead(now.Position, now.Rotation);
    }

    /// <summary>Fifty steps meet sixty frames, so the node is shown between the last two poses.</summary>
    internal void Show(float share)
    {
        // Kept even if the node is not led, since ShownPosition uses it for moved bodies too.
        shownShare = share;
        if (!Leads)
            return;
        if (before == now)
            Node3.Lead(now.Position, now.Rotation);
        else
            Node3.Lead(Vector3.Lerp(before.Position, now.Position, share), Quaternion.Slerp(before.Rotation, now.Rotation, share));
    }

    void Build(Vector3 scale)
    {
        var rigid = Rigid = Space!.World.CreateRigidBody();
        (rigid.Tag, rigid.AffectedByGravity, builtScale) = (this, false, scale);
        JumpToNode();
        rigid.AddShapes(Shapes.Select(shape => shape.Build(scale * Space.Scale, CentreOfMass)), MassInertiaUpdateMode.Preserve);
        if (Kind == BodyKind.Free)
            rigid.SetMassInertia(Mass);
        // Must come before the speeds are set below, as the setters of Speed and Spin reach only a
        // dynamic body.
        rigid.MotionType = Kind switch { BodyKind.Fixed => MotionType.Static, BodyKind.Moved => MotionType.Kinematic, _ => MotionType.Dynamic };
        if (SleepsSpinning)
            rigid.DeactivationThreshold = (AnySpin, rigid.DeactivationThreshold.linear);
        rigid.BeginCollide += NoteCollision;
        ApplySettings();
        (Speed, Spin) = (speed, spin);
    }

    void Unbuild()
    {
        if (Rigid is not { } rigid)
            return;
        // Asks the engine's body for its type, because Change has already overwritten Kind by now.
        // The node is left at the last step's pose, not at the blended one.
        if (rigid.MotionType == MotionType.Dynamic && knownMoves == Node3.Moves)
            Node3.Lead(now.Position, now.Rotation);
        (speed, spin) = rigid.MotionType == MotionType.Dynamic ? (Speed, Spin) : default;
        // Not earlier, since the getters of Speed and Spin read from it.
        Rigid = null;
        Space!.Discard(rigid);
    }

    /// <summary>A plain ball grows in place and keeps its contacts.</summary>
    void Rescale(Vector3 scale)
    {
        // A ball away from the centre of mass, or a turned one, is wrapped in a TransformedShape
        // and so takes the rebuild.
        if (Rigid!.Shapes.Count != 1 || Rigid.Shapes[0] is not SphereShape ball)
        {
            Unbuild();
            return;
        }
        ball.Radius = ((SphereShape)Shapes[0].Build(scale * Space!.Scale, CentreOfMass)).Radius;
        builtScale = scale;
        Rigid.SetMassInertia(Mass);
        Wake();
    }

    void JumpToNode()
    {
        // With both poses equal, Show has nothing to blend, and the node does not glide to its new
        // place.
        before = now = (Node3.WorldPosition, Node3.WorldRotation);
        knownMoves = Node3.Moves;
        Space!.ForgetContacts(Rigid!);
        Rigid!.Position = EnginePosition().ToEngine();
        Rigid.Orientation = Quaternion.Normalize(now.Rotation).ToEngine();
    }

    Vector3 EnginePosition() => (now.Position + (CentreOfMass * builtScale).Turned(now.Rotation)) * Space!.Scale;

    RigidBody? FreeRigid()
    {
        if (Space == null || Kind != BodyKind.Free)
            return null;
        // Lets an impulse given before the first step find a body to act on.
        CatchUp();
        return Rigid;
    }

    void Change<T>(ref T setting, T value, bool rebuild = false, bool forgetContacts = false)
    {
        if (EqualityComparer<T>.Default.Equals(setting, value))
            return;
        setting = value;
        if (rebuild)
            Unbuild();
        // The new value waits in its field until Build applies it.
        if (Rigid == null)
            return;
        if (forgetContacts)
            Space!.ForgetContacts(Rigid);
        ApplySettings();
        Wake();
    }

    void ApplySettings()
    {
        var rigid = Rigid!;
        (rigid.Friction, rigid.Restitution) = (Friction, Bounce);
        // The share lost in one part, so that the loss per second does not depend on the number of
        // parts: a Drag of .2 keeps exp(-.2), about 82%, after a second.
        rigid.Damping = (1 - MathF.Exp(-Drag * Space!.PartSeconds), 1 - MathF.Exp(-AngularDrag * Space.PartSeconds));
        if (Kind == BodyKind.Free)
        {
            rigid.AllowedMotion = (StaysInPlane ? MotionAxes.LinearX | MotionAxes.LinearY : MotionAxes.Linear)
                | (StaysUpright ? MotionAxes.AngularY : MotionAxes.Angular);
        }
    }

    void Wake()
    {
        if (Kind != BodyKind.Fixed)
            Rigid!.SetActivationState(true);
    }

    void NoteCollision(Arbiter contact)
    {
        if (!HearsCollisions)
            return;
        var other = contact.Body1 == Rigid ? contact.Body2 : contact.Body1;
        // The contact's point is relative to Body1, whichever of the two that is.
        Space!.NoteCollision(Rigid!, other, contact.Body1.Position + contact.Handle.Data.Contact0.RelativePosition1);
    }
}
