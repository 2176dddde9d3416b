using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Tavo.Platform;

/// <summary>A convex piece of a body, in its node's units and named like the mesh that it fits. Turn first, then move.</summary>
public sealed record Shape3
{
    const float Thinnest = .001f;

    /// <summary>Makes it at a stretch along its own axes.</summary>
    readonly Func<Vector3, RigidBodyShape> make;

    Shape3(Func<Vector3, RigidBodyShape> make) => this.make = make;

    public Vector3 Position { get; init; }

    public Quaternion Rotation { get; init; } = Quaternion.Identity;

    public static Shape3 Ball(float radius) => new(stretch => new SphereShape(radius * stretch.Largest()));

    public static Shape3 Box(float x, float y, float z) => new(stretch => new BoxShape((new Vector3(x, y, z) * stretch).ToEngine()));

    /// <summary>Upright; <paramref name="length"/> lies between the middles of its two round ends.</summary>
    public static Shape3 Capsule(float radius, float length) => new(stretch => new CapsuleShape(radius * stretch.X, length * stretch.Y));

    public static Shape3 Cylinder(float radius, float height) => new(stretch => new CylinderShape(height * stretch.Y, radius * stretch.X));

    /// <summary>Stands on the ground; hollows in its outline are filled.</summary>
    public static Shape3 Prism(IReadOnlyList<Vector2> outline, float height) => new(stretch => new PointCloudShape(
        outline.SelectMany(point => new[] { point.AtHeight(0), point.AtHeight(height) }).Select(point => (point * stretch).ToEngine())));

    /// <summary>A wall standing on a line on the ground: a box for each stretch, so give it few points.</summary>
    public static Shape3[] Rail(IReadOnlyList<Vector2> line, float width, float height, bool closed = false) =>
    [
        .. line.Zip(line.Skip(1).Concat(closed ? line.Take(1) : []), (from, to) => (Middle: (from + to) / 2, Way: (to - from).AtHeight(0)))
            .Where(stretch => stretch.Way.Length() > Thinnest)
            .Select(stretch => Box(width, height, stretch.Way.Length())
                .Turned(Maths3.Facing(stretch.Way))
                .Moved(stretch.Middle.X, height / 2, stretch.Middle.Y)),
    ];

    public Shape3 Moved(float x, float y, float z) => this with { Position = Position + new Vector3(x, y, z) };

    public Shape3 Turned(Quaternion turn) => this with { Position = Position.Turned(turn), Rotation = turn * Rotation };

    /// <param name="origin">The point of the node that the engine's body stands on.</param>
    internal RigidBodyShape Build(Vector3 scale, Vector3 origin)
    {
        var stretched = Matrix4x4.CreateFromQuaternion(Rotation) * Matrix4x4.CreateScale(scale);
        var shape = make(Vector3.Max(stretched.Stretch(), new Vector3(Thinnest)));
        return Position == origin && Rotation.IsIdentity
            ? shape
            : new TransformedShape(shape, ((Position - origin) * scale).ToEngine(), JMatrix.CreateFromQuaternion(Rotation.ToEngine()));
    }
}

/// <summary>Our plain values as the physics engine's, and back.</summary>
static class EngineValues
{
    public static JVector ToEngine(this Vector3 vector) => new(vector.X, vector.Y, vector.Z);

    public static JQuaternion ToEngine(this Quaternion turn) => new(turn.X, turn.Y, turn.Z, turn.W);

    public static Vector3 ToVector(this JVector vector) => new(vector.X, vector.Y, vector.Z);

    public static Quaternion ToTurn(this JQuaternion turn) => new(turn.X, turn.Y, turn.Z, turn.W);
}
