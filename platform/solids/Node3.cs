namespace Tavo.Platform;

/// <summary>
/// A node in space, below a <see cref="SolidView"/>: hooks, components and tweens as ever, but its pose has three dimensions.
/// It shows its <see cref="Solids"/>; flat nodes below it are not drawn. Scales must not be negative.
/// </summary>
public class Node3(string? name = null) : Node(name)
{
    internal Vector3 jolt;
    internal float swell;

    Vector3 position;
    Quaternion rotation = Quaternion.Identity;

    public new Vector3 Position
    {
        get => position;
        set => (position, Moves) = (value, Moves + 1);
    }

    public new Quaternion Rotation
    {
        get => rotation;
        set => (rotation, Moves) = (value, Moves + 1);
    }

    public new Vector3 Scale { get; set; } = Vector3.One;

    /// <summary>What it looks like. One list may serve any number of nodes.</summary>
    public IReadOnlyList<Solid> Solids { get; set; } = [];

    /// <summary>Colours the solids that have no ramp of their own, here and below.</summary>
    public Ramp? Ramp { get; set; }

    /// <summary>It and all below it go into the picture that is made once, with soft shadows. Any change there costs several frames.</summary>
    public bool IsStill { get; set; }

    /// <summary>Still, and never in front of anything that moves, so it costs nothing from frame to frame.</summary>
    public bool IsBackdrop { get; set; }

    public new Vector3 WorldPosition
    {
        get => Above is { } above ? above.ToWorld(position) : position;
        set => Position = Above?.ToLocal(value) ?? value;
    }

    public new Quaternion WorldRotation
    {
        get => Above is { } above ? above.WorldRotation * rotation : rotation;
        set => Rotation = InParent(value);
    }

    public Vector3 WorldScale => Above is { } above ? above.WorldScale * Scale : Scale;

    public Vector3 Right => Vector3.UnitX.Turned(WorldRotation);

    public Vector3 Up => Vector3.UnitY.Turned(WorldRotation);

    public Vector3 Ahead => Vector3.UnitZ.Turned(WorldRotation);

    /// <summary>Counts how often the game has set the pose, so that a body can tell that from its own doing.</summary>
    internal int Moves { get; private set; }

    /// <summary>To the parent's units, with punches and shakes.</summary>
    internal Matrix4x4 ShownMatrix
    {
        get
        {
            var matrix = Matrix4x4.CreateScale(Scale * (1 + swell));
            if (!rotation.IsIdentity)
                matrix *= Matrix4x4.CreateFromQuaternion(rotation);
            matrix.Translation = position + jolt;
            return matrix;
        }
    }

    Node3? Above => Parent as Node3;

    public Vector3 ToWorld(Vector3 local)
    {
        var inParent = (local * Scale).Turned(rotation) + position;
        return Above?.ToWorld(inParent) ?? inParent;
    }

    /// <summary>A node scaled to nothing has no inside: every point is then its origin.</summary>
    public Vector3 ToLocal(Vector3 world) => Scale is { X: not 0, Y: not 0, Z: not 0 }
        ? ((Above?.ToLocal(world) ?? world) - position).Turned(Quaternion.Conjugate(rotation)) / Scale
        : default;

    public virtual void LookAt(Vector3 worldPoint)
    {
        if (worldPoint != WorldPosition)
            WorldRotation = Maths3.Facing(worldPoint - WorldPosition);
    }

    /// <summary>Turns about one of its own axes.</summary>
    public void Turn(Vector3 axis, float degrees) => Rotation = Quaternion.Normalize(rotation * Maths3.Turn(axis, degrees));

    public override void SetParent(Node parent, bool keepPose = true)
    {
        var (place, turn, scale) = (WorldPosition, WorldRotation, WorldScale);
        base.SetParent(parent, keepPose: false);
        if (!keepPose)
        {
            Moves++;
            return;
        }
        Lead(place, turn);
        if ((Above?.WorldScale ?? Vector3.One) is { X: not 0, Y: not 0, Z: not 0 } above)
            Scale = scale / above;
    }

    /// <summary>Sets the world pose without counting as a move.</summary>
    internal void Lead(Vector3 place, Quaternion turn) => (position, rotation) = (Above?.ToLocal(place) ?? place, InParent(turn));

    Quaternion InParent(Quaternion world) => Above is { } above ? Quaternion.Conjugate(above.WorldRotation) * world : world;
}
