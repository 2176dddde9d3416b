namespace Tavo.Platform;

/// <summary>Looks along its own z. Screen points are as <see cref="Pointer.Position"/> gives them.</summary>
public class Camera3(string? name = null) : Node3(name)
{
    /// <summary>Degrees from the view's top to its bottom.</summary>
    public float FieldOfView { get; set; } = 60;

    /// <summary>Moves the picture within the view without changing its perspective; y up.</summary>
    public Vector2 Shift { get; set; }

    public float Near { get; set; } = .5f;

    public float Far { get; set; } = 500;

    /// <summary>How far away the things of interest are, which decides how finely meshes are cut. <see cref="LookAt"/> sets it.</summary>
    public float Focus { get; set; } = 10;

    /// <summary>Without perspective: everything is as large as it would be at <see cref="Focus"/>.</summary>
    public bool IsOrthographic { get; set; }

    /// <summary>Where the lines of sight meet; parallel ones do so far behind.</summary>
    internal Vector3 Eye => IsOrthographic ? WorldPosition - Ahead * 100 * Far : WorldPosition;

    /// <summary>The view's units that one unit of space covers at distance 1.</summary>
    internal float Focal => ViewSize.Y / 2 / MathF.Tan(float.DegreesToRadians(FieldOfView) / 2);

    SolidView? View
    {
        get
        {
            var above = Parent;
            while (above is not (null or SolidView))
                above = above.Parent;
            return above as SolidView;
        }
    }

    Vector2 ViewSize => View?.Size is { X: > 0, Y: > 0 } size ? size : Screen.Size;

    /// <summary>A camera that looks down on a point by <paramref name="pitch"/> degrees, from the viewer's side.</summary>
    public static Camera3 Above(Vector3 target, float pitch, float distance, float fieldOfView)
    {
        var turn = Maths3.Euler(pitch, 0, 0);
        return new Camera3
        {
            Position = target - Vector3.UnitZ.Turned(turn) * distance,
            Rotation = turn,
            FieldOfView = fieldOfView,
            Focus = distance,
        };
    }

    public void SetHorizontalView(float degrees) =>
        FieldOfView = float.RadiansToDegrees(2 * MathF.Atan(MathF.Tan(float.DegreesToRadians(degrees) / 2) * ViewSize.Y / ViewSize.X));

    public override void LookAt(Vector3 worldPoint)
    {
        base.LookAt(worldPoint);
        Focus = Vector3.Distance(worldPoint, WorldPosition);
    }

    /// <summary>How far in front of the camera a point lies.</summary>
    public float DepthOf(Vector3 world) => Vector3.Dot(world - WorldPosition, Ahead);

    /// <summary>The view's units that one unit of space covers at a point.</summary>
    public float ScaleAt(Vector3 world) => Focal / Shrinking(Math.Max(DepthOf(world), Near));

    /// <summary>Where a point shows, like <see cref="Node.DesignPosition"/>: for flat nodes and gestures.</summary>
    public Vector2 ToDesign(Vector3 world) => View is { } view ? view.LocalToDesign(view.LocalBounds.Centre + Project(world)) : Project(world);

    public Vector2 ToScreen(Vector3 world) => Screen.FromDesign(ToDesign(world));

    /// <summary>From (0, 0) at the view's lower left to (1, 1), and the depth as z.</summary>
    public Vector3 ToViewport(Vector3 world) => new(Project(world) / ViewSize + new Vector2(.5f), DepthOf(world));

    /// <summary>The point at a depth that shows at a screen point.</summary>
    public Vector3 FromScreen(Vector2 screenPoint, float depth)
    {
        var point = Screen.ToDesign(screenPoint);
        if (View is { } view)
            point = view.DesignToLocal(point) - view.LocalBounds.Centre;
        return WorldPosition + new Vector3((point - Shift) / Focal * Shrinking(depth), depth).Turned(WorldRotation);
    }

    public Ray3 RayAt(Vector2 screenPoint)
    {
        var from = FromScreen(screenPoint, 0);
        return new(from, (FromScreen(screenPoint, Focus) - from).Normalised());
    }

    /// <summary>From the view's middle, y up.</summary>
    internal Vector2 Project(Vector3 world)
    {
        var seen = (world - WorldPosition).Turned(Quaternion.Conjugate(WorldRotation));
        return new Vector2(seen.X, seen.Y) * Focal / Shrinking(Math.Max(seen.Z, 1e-3f)) + Shift;
    }

    /// <summary>From space to GL's cube, upside down, so that the first row of a picture is its top.</summary>
    internal Matrix4x4 Projection()
    {
        var (zoom, shift) = (2 * Focal * Vector2.One / ViewSize, 2 * Shift / ViewSize);
        var middle = new Vector4(shift.X, -shift.Y, 0, 1);
        var deep = Vector4.UnitZ / (Far - Near);
        var (byDepth, always) = IsOrthographic
            ? (2 * deep * Focus, (middle - (Far + Near) * deep) * Focus)
            : (middle + (Far + Near) * deep, -2 * Far * Near * deep);
        return Matrix4x4.CreateTranslation(-WorldPosition - jolt)
            * Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(WorldRotation))
            * Matrix4x4.Create(zoom.X * Vector4.UnitX, -zoom.Y * Vector4.UnitY, byDepth, always);
    }

    /// <summary>By how much perspective divides what lies at a depth.</summary>
    float Shrinking(float depth) => IsOrthographic ? Focus : depth;
}
