namespace Tavo.Platform;

public enum SolidFinish
{
    Plain,

    /// <summary>Each triangle is lit as the flat face that it is.</summary>
    Facets,

    /// <summary>Shines by itself: lamps, markers.</summary>
    Glow,

    /// <summary>Seen through, without contour or shadow.</summary>
    Glass,

    /// <summary>Shows nothing but the shadows of still things that fall on it.</summary>
    Catch,

    /// <summary>Lit by the view's <see cref="Lamp"/> alone, and lost in the night as far as its dim says. Only its top takes a decal.</summary>
    Lamplit,
}

/// <summary>A mesh with its look and its place in a node. Each step applies after the one before: turn first, then move.</summary>
/// <param name="Ramp">None takes the ramp of the node that shows it.</param>
public sealed record Solid(Mesh3 Mesh, Ramp? Ramp = null)
{
    public Matrix4x4 Place { get; init; } = Matrix4x4.Identity;

    public SolidFinish Finish { get; init; }

    /// <summary>A share of the view's contour width; 0 for none.</summary>
    public float Contour { get; init; } = 1;

    /// <summary>The strength of the hard white spot.</summary>
    public float Gloss { get; init; }

    /// <summary>How far shadow darkens it.</summary>
    public float Dim { get; init; } = .36f;

    public bool Casts { get; init; } = true;

    /// <summary>
    /// Flat art, laid on from above round the mesh's origin with its top towards z; it shows on the underside too.
    /// Sprites up to 128 units share one texture and one call; a larger one gets a pixel for each unit.
    /// </summary>
    public Sprite? Decal { get; init; }

    /// <summary>Along x and z, in the mesh's units.</summary>
    public Vector2 DecalSize { get; init; } = Vector2.One;

    public Solid Moved(float x, float y, float z) => Placed(Matrix4x4.CreateTranslation(x, y, z));

    public Solid TurnedX(float degrees) => Placed(Matrix4x4.CreateRotationX(float.DegreesToRadians(degrees)));

    public Solid TurnedZ(float degrees) => Placed(Matrix4x4.CreateRotationZ(float.DegreesToRadians(degrees)));

    public Solid Scaled(float factor) => Placed(Matrix4x4.CreateScale(factor));

    public Solid Placed(Matrix4x4 step) => this with { Place = Place * step };
}

/// <summary>The same steps for several solids as one model.</summary>
public static class SolidGroups
{
    extension(IEnumerable<Solid> solids)
    {
        public Solid[] Moved(float x, float y, float z) => [.. solids.Select(solid => solid.Moved(x, y, z))];

        public Solid[] TurnedX(float degrees) => [.. solids.Select(solid => solid.TurnedX(degrees))];

        public Solid[] Scaled(float factor) => [.. solids.Select(solid => solid.Scaled(factor))];
    }
}

/// <summary>The one warm light of a dark scene.</summary>
/// <param name="Reach">At this distance the night has swallowed everything.</param>
/// <param name="Fog">The density of the haze on the way there.</param>
/// <param name="Shadow">The radius of the round shadow that its bearer throws.</param>
public readonly record struct Lamp(Vector3 Position, float Reach = 12, float Fog = 0, float Shadow = 0);
