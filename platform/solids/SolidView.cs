namespace Tavo.Platform;

/// <summary>
/// A window into space: it shows the <see cref="Node3"/>s below it in three layers, still things, then <see cref="Ground"/>,
/// then moving things. Its flat children lie over them. Where there is no GL, as in tests, it shows no solids.
/// Shake the view, not its camera: a camera that moves has the still picture made anew in each frame.
/// </summary>
public class SolidView : Node
{
    readonly Sight sight = new();

    public SolidView(string? name = null) : base(name) => FillsParent = true;

    /// <summary>One that hangs nowhere yet becomes a child of the view.</summary>
    public required Camera3 Camera
    {
        get;
        set => field = value.Parent == null ? Add(value) : value;
    }

    /// <summary>The way towards the sun.</summary>
    public Vector3 Sun { get; set; } = new(-.44f, .86f, .2f);

    public Lighting Lighting { get; set; } = Lighting.Usual;

    /// <summary>Still things throw shadows within <see cref="Reach"/> of this point.</summary>
    public Vector3 Middle { get; set; }

    public float Reach { get; set; } = 14;

    /// <summary>Moving things press their shadows onto this plane. What lies behind it must not cast.</summary>
    public Plane? Floor { get; set; }

    /// <summary>A level <see cref="Floor"/>: give a hair more than the ground's own height.</summary>
    public float FloorHeight
    {
        set => Floor = new Plane(Vector3.UnitY, -value);
    }

    public Lamp Lamp { get; set; }

    /// <summary>In the view's units, at any depth.</summary>
    public float ContourWidth { get; set; } = 2.4f;

    /// <summary>Off, a machine without a graphics card leaves the edges of moving meshes unsmoothed, at half the cost.</summary>
    public bool SmoothsInSoftware { get; set; } = true;

    /// <summary>Paints routes and marks over the still things and under the moving ones; see <see cref="PointOf"/>.</summary>
    public Action<Painter>? Ground { get; set; }

    /// <summary>Solids that will come later. Like those of hidden nodes, they are prepared with the first frame.</summary>
    public IReadOnlyList<Solid> Expected { get; set; } = [];

    internal SolidLayers? Layers { get; set; }

    /// <summary>Where a point of space lies for this view's painter.</summary>
    public Vector2 PointOf(Vector3 world) => Size / 2 + Camera.Project(world) * new Vector2(1, -1);

    /// <summary>Saves, then lets the painter draw flat on the ground round a point, with its top towards z.</summary>
    /// <param name="unit">The length in space of one of the painter's units.</param>
    public Painter.Scope LayFlat(Painter painter, Vector3 world, float unit = .01f)
    {
        var (across, down) = (SpanOf(Vector3.UnitX), SpanOf(-Vector3.UnitZ));
        var scope = painter.At(PointOf(world));
        painter.Transform(new Matrix3x2(across.X, across.Y, down.X, down.Y, 0, 0));
        return scope;

        Vector2 SpanOf(Vector3 axis) => (PointOf(world + axis / 2) - PointOf(world - axis / 2)) * unit;
    }

    protected override void Draw(Painter painter) => painter.Draw(this, Area);

    /// <summary>What there is to see just now.</summary>
    internal Sight Look(bool everything = false)
    {
        sight.Gather(this, everything);
        return sight;
    }

    private protected override void Unregister() => Layers?.Dispose();
}

/// <summary>Keeps a flat node, such as a label or an emitter, over a point of space.</summary>
public sealed class StandsOver(Camera3 camera, Node3 target, Vector3 offset = default) : Component
{
    protected override void OnStarted() => OnLateFrame();

    protected override void OnLateFrame()
    {
        if (target.IsAlive)
            Node.DesignPosition = camera.ToDesign(target.WorldPosition + offset);
    }
}
