/*
 * Makes the beads' collision shapes and one model for each pair of shape and colour, and draws the
 * colours' marks for beads, floors and labels. Forms and Meshes go by shape number, Marks and
 * Stamps by BeadType, so a new shape or colour needs an entry at the same index in each. Static
 * fields are filled from top to bottom: Models reads Meshes and Stamps and must stay below them.
 */
namespace BeadSort;

/// <summary>The five shapes of a bead, and the mark that tells each colour without its colour.</summary>
static class BeadArt
{
    const float BallRadius = .37f;
    /// <summary>
    /// Indices into Forms and Meshes; 0 is the ball.
    /// </summary>
    const int Capsule = 1, Cube = 2, Coin = 3, Torus = 4;

    /// <summary>
    /// The ring, last, collides as a full disc, so nothing can pass through its hole.
    /// </summary>
    public static readonly Shape3[] Forms =
    [
        Shape3.Ball(BallRadius),
        Shape3.Capsule(.26f, .44f),
        Shape3.Box(.58f, .58f, .58f),
        Shape3.Cylinder(.4f, .24f),
        Shape3.Cylinder(.42f, .28f),
    ];

    static readonly Mesh3[] Meshes =
    [
        Mesh3.Ball(BallRadius),
        Mesh3.LyingCapsule(.26f, .44f),
        Mesh3.Box(.6f, .6f, .6f, .15f),
        Mesh3.Cylinder(.4f, .24f, .09f),
        Mesh3.Ring(.29f, .15f),
    ];

    /// <summary>By colour, 100 across round the origin.</summary>
    static readonly Shape[] Marks =
    [
        Enumerable.Range(0, 5).Select(petal => Boards.Way(72 * petal - 90) * 30)
            .Aggregate(Shape.Circle(0, 0, 22), (flower, petal) => flower.Union(Shape.Circle(petal.X, petal.Y, 20))),
        Shape.Parse("M0 50C-46 34 -44 -26 0 -52C44 -26 46 34 0 50Z"),
        Shape.Parse("M0 -54L50 0L0 54L-50 0Z"),
        Shape.Parse("M-3 -49Q0 -53 3 -49L52 37Q53 42 48 42H-48Q-53 42 -52 37Z"),
        Shape.Circle(0, 0, 47).Without(Shape.Circle(0, 0, 25)),
        Shape.Star(0, 4, 56, 5, .5f),
        Shape.Parse("M0 45C-12 28-47 8-47-17C-47-35-34-44-22-44C-11-44-3-37 0-28C3-37 11-44 22-44C34-44 47-35 47-17C47 8 12 28 0 45Z"),
        Shape.Parse("M14 -46A48 48 0 1 0 46 16A38 38 0 0 1 14 -46Z"),
    ];

    /// <summary>
    /// One stamp for each colour in the enum's order, which lets Model index by the colour's
    /// number.
    /// </summary>
    static readonly Sprite[] Stamps =
    [
        .. Enum.GetValues<BeadType>().Select(type => Sprite.Drawn(new Vector2(100), painter =>
            painter.Mark(type, new(50), 72, type == BeadType.white ? Ramp.Slate.Shade : Utility.GetColorFromBeadType(type).Glow))),
    ];

    /// <summary>
    /// Five shapes by eight colours, each an array of one solid.
    /// </summary>
    static readonly Solid[][][] Models = [.. Meshes.Select(mesh => Stamps.Select(stamp => new[] { Stamped(mesh, stamp) }).ToArray())];

    public static Solid[] All => [.. Models.SelectMany(shape => shape.SelectMany(model => model))];

    /// <summary>
    /// Hands out the stored array itself, so a change to it would show wherever that model is used.
    /// </summary>
    public static Solid[] Model(int shape, BeadType type) => Models[shape][(int)type];

    /// <summary>The ramp for what bears white words or marks.</summary>
    public static Ramp PlateOf(BeadType type) => type == BeadType.white ? Ramp.Slate : Utility.GetColorFromBeadType(type);

    /// <summary>
    /// Marks are drawn 100 across, so a size of 72 scales by .72. The move to the centre comes
    /// before the scale, or the centre would be scaled too.
    /// </summary>
    public static void Mark(this Painter painter, BeadType type, Vector2 centre, float size, Colour colour)
    {
        using var placed = painter.At(centre);
        painter.Transform(Matrix3x2.CreateScale(size / 100));
        painter.Fill(Marks[(int)type], colour);
    }

    static Solid Stamped(Mesh3 mesh, Sprite stamp) => new Solid(mesh)
    {
        // A flat face takes the glint all over, and would pass for a white bead.
        Gloss = mesh == Meshes[Cube] || mesh == Meshes[Coin] ? .25f : .9f,
        Dim = .3f, Contour = .9f, Decal = mesh == Meshes[Torus] ? null : stamp, DecalSize = new(.5f),
    }.TurnedZ(mesh == Meshes[Capsule] ? 90 : 0);
}
