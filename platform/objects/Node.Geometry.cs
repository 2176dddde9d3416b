namespace Tavo.Platform;

// Nodes count y up and turn anticlockwise. "Design" units are the scene's own, from the middle of the screen.
public partial class Node
{
    // Punches and shakes live apart from the pose, so that they can never leave a node displaced.
    internal Vector2 joltOffset, joltScale;
    internal float joltRotation;

    /// <summary>The point of the parent's rectangle that the node is tied to: (0, 0) lower left, (1, 1) upper right.</summary>
    public Vector2 Anchor { get; set; } = new(.5f);

    /// <summary>From the anchor to the pivot.</summary>
    public Vector2 AnchoredPosition { get; set; }

    /// <summary>The point of its own rectangle at which the node stands, turns and scales, counted like the anchor.</summary>
    public Vector2 Pivot { get; set; } = new(.5f);

    public Vector2 Size
    {
        get => ImposedSize ?? Measure(GivenSize);
        set => GivenSize = value;
    }

    /// <summary>Always as large as its parent.</summary>
    public bool FillsParent { get; set; }

    /// <summary>Degrees, anticlockwise.</summary>
    public float Rotation { get; set; }

    public Vector2 Scale { get; set; } = Vector2.One;

    /// <summary>Anchor and anchored position in words: <c>Place.Bottom.Up(120)</c>, <c>Place.At(360, 556)</c>.</summary>
    public Place Place
    {
        get => new(Anchor, AnchoredPosition);
        set => (Anchor, AnchoredPosition) = value;
    }

    /// <summary>Place and size at once, as a drawing gives them: from the parent's upper left, y down. Set the pivot first.</summary>
    public Rect Box
    {
        set
        {
            Size = value.Size;
            Place = Place.At(value.X + Pivot.X * value.Width, value.Bottom - Pivot.Y * value.Height);
        }
    }

    /// <summary>From the parent's pivot to this node's pivot.</summary>
    public Vector2 Position
    {
        get => AnchorPoint + AnchoredPosition;
        set => AnchoredPosition = value - AnchorPoint;
    }

    public Vector2 DesignPosition
    {
        get => Parent?.LocalToDesign(Position) ?? Position;
        set => Position = Parent?.DesignToLocal(value) ?? value;
    }

    /// <summary>In world units, of which the screen is ten high until the <see cref="World"/>'s camera zooms.</summary>
    public Vector2 WorldPosition
    {
        get => World.FromDesign(DesignPosition);
        set => DesignPosition = World.ToDesign(value);
    }

    public float WorldRotation
    {
        get => Rotation + (Parent?.WorldRotation ?? 0);
        set => Rotation = value - (Parent?.WorldRotation ?? 0);
    }

    /// <summary>The node's rectangle in its own units, round its pivot, y up.</summary>
    public Rect LocalBounds => new(-Pivot.X * Size.X, -Pivot.Y * Size.Y, Size.X, Size.Y);

    /// <summary>From this node's units to its parent's.</summary>
    public Matrix3x2 LocalMatrix
    {
        get
        {
            var matrix = Matrix3x2.CreateScale(Scale * (Vector2.One + joltScale) * PressZoom);
            if (Rotation + joltRotation is not 0 and var degrees)
                matrix *= Matrix3x2.CreateRotation(float.DegreesToRadians(degrees));
            matrix.Translation = Position + joltOffset;
            return matrix;
        }
    }

    /// <summary>From this node's units to design units.</summary>
    public virtual Matrix3x2 DesignMatrix => Parent == null ? LocalMatrix : LocalMatrix * Parent.DesignMatrix;

    private protected virtual float PressZoom => 1;

    private protected Vector2? GivenSize { get; private set; }

    private protected virtual Vector2? ImposedSize => FillsParent ? Parent?.Size : null;

    private protected virtual Vector2 DesignScale => Scale * (Parent?.DesignScale ?? Vector2.One);

    Vector2 AnchorPoint => Parent == null ? default : (Anchor - Parent.Pivot) * Parent.Size;

    (Vector2 Position, float Rotation, Vector2 Scale) Pose
    {
        get => (DesignPosition, WorldRotation, DesignScale);
        set
        {
            DesignPosition = value.Position;
            WorldRotation = value.Rotation;
            if (Parent?.DesignScale is { X: not 0, Y: not 0 } above)
                Scale = value.Scale / above;
        }
    }

    public Vector2 LocalToDesign(Vector2 point) => Vector2.Transform(point, DesignMatrix);

    /// <summary>A node scaled to nothing has no inside: every point is then its pivot.</summary>
    public Vector2 DesignToLocal(Vector2 point) =>
        Matrix3x2.Invert(DesignMatrix, out var inverse) ? Vector2.Transform(point, inverse) : default;

    /// <summary>Whether a point in world units lies in the node's rectangle.</summary>
    public bool Holds(Vector2 worldPoint) => LocalBounds.Contains(DesignToLocal(World.ToDesign(worldPoint)));

    /// <summary>The node's size, from the one it was given, if any. Pictures and labels fill in their content's.</summary>
    private protected virtual Vector2 Measure(Vector2? given) => given ?? default;
}
