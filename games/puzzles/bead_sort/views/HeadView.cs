/*
 * Holds the head's measures and collision shapes, and draws the head from the same numbers, so a
 * change to the bulb moves glass and shapes together. HeadView is moved by Show, which also steps
 * the marker's spin and size by Clock.Delta and so expects one call a frame. Wear changes the
 * colour.
 */
namespace BeadSort;

/// <summary>The head's measures from the middle of its mouth, and what beads meet of it.</summary>
static class HeadForms
{
    /// <summary>Degrees that it leans away from the viewer, who would otherwise see it only from above.</summary>
    public const float Lean = 24;

    /// <summary>
    /// The height is measured along the leaning axis: at 24 degrees the bulb's middle is about 1.69
    /// up and .75 to the side.
    /// </summary>
    public const float BulbHeight = 1.85f, BulbRadius = 1.14f;

    /// <summary>
    /// Room is the distance from the bulb's middle to the plates' inner faces, Plate their
    /// thickness. In Cage, plates 0 to 5 go once round in steps of 60 degrees, tilted by 25, and 6
    /// to 11 go round again, tilted the other way.
    /// </summary>
    const float Room = .9f, Plate = .6f;

    /// <summary>
    /// Must stay above the shapes: BulbMiddle needs Axis, and InBulb reads BulbMiddle while the
    /// fields below are being filled.
    /// </summary>
    public static readonly Vector3 Axis = Vector3.UnitY.Turned(Maths3.Euler(Lean, 0, 0));
    public static readonly Vector3 BulbMiddle = Axis * BulbHeight;

    public static readonly Shape3 Inside = InBulb(Shape3.Ball(BulbRadius));
    public static readonly Shape3 Barrier = InBulb(Shape3.Box(2, Plate, 2).Moved(0, -Room - Plate / 2, 0));

    /// <summary>A roof and twelve plates that lie just within the glass.</summary>
    public static readonly Shape3[] Cage =
    [
        InBulb(Shape3.Box(2, Plate, 2).Moved(0, Room - .05f + Plate / 2, 0)),
        .. Enumerable.Range(0, 12).Select(plate => InBulb(
            Shape3.Box(1.5f, 1.1f, Plate).Moved(0, 0, Room + Plate / 2).Turned(Maths3.Euler(plate < 6 ? 25 : -25, 60 * plate, 0)))),
    ];

    /// <summary>
    /// Only moves a shape and does not lean it, so the roof and the barrier stay level.
    /// </summary>
    static Shape3 InBulb(Shape3 shape) => shape.Moved(BulbMiddle.X, BulbMiddle.Y, BulbMiddle.Z);
}

/// <summary>A flared mouth, a glass bulb that shows the catch, a cap and a hose; under them the flower that marks its reach.</summary>
sealed class HeadView : Node3
{
    const float MarkerHeight = 1.35f, MarkerNearer = .35f, CapHeight = 3.1f;
    const float SuckingSpin = 80, SuckingScale = 1.08f, RestingScale = .92f;

    /// <summary>
    /// Built upright and then leaned as a whole, which brings the glass to BulbMiddle.
    /// </summary>
    static readonly Solid[] Model = new Solid[]
    {
        new(Mesh3.Lathe([new(0, .3f), new(.6f, 0), new(.92f, 0), new(.92f, .2f), new(.56f, .5f), new(.56f, .9f), new(0, .9f)], .09f)) { Gloss = .7f },
        new Solid(Mesh3.Ring(.66f, .14f), Ramp.Cream) { Casts = false }.Moved(0, .9f, 0),
        new Solid(Mesh3.Ball(HeadForms.BulbRadius), Ramp.Pane) { Finish = SolidFinish.Glass, Gloss = .95f }.Moved(0, HeadForms.BulbHeight, 0),
        new Solid(Mesh3.Cylinder(.56f, .34f, .14f, top: .44f)) { Gloss = .7f, Casts = false }.Moved(0, 3, 0),
    }.TurnedX(HeadForms.Lean);

    static readonly Solid[] GlassEdge =
        [new Solid(Mesh3.Ring(HeadForms.BulbRadius + .01f, .045f), Ramp.White) { Casts = false, Dim = 0, Contour = 1.3f }.TurnedX(90)];

    static readonly Solid[] Flower =
    [
        new(Mesh3.Rail(Outlines.Scallop(1.25f, 12, .1f, steps: 4), .17f, .06f, .03f, closed: true))
        {
            Finish = SolidFinish.Glow, Contour = 1.2f, Casts = false,
        },
    ];

    readonly Node3 edge = new("GlassEdge") { Position = HeadForms.BulbMiddle, Solids = GlassEdge };
    readonly Node3 marker = new("Marker") { Solids = Flower };
    readonly Hose hose = new();
    /// <summary>
    /// From 0 at rest to 1 at full suction; at 8 a second the change takes an eighth of a second.
    /// </summary>
    float suction;

    public HeadView()
    {
        Solids = Model;
        Children = [edge, marker, hose];
    }

    /// <summary>
    /// Looked up once and kept, so the head must be under a SolidView before the first Show.
    /// </summary>
    Camera3 Camera => field ??= Parent!.FindAbove<SolidView>()!.Camera;

    public void Wear(Ramp colour)
    {
        Ramp = colour;
        edge.PunchScale(.1f, .22f);
        marker.PunchScale(.2f, .22f);
    }

    public void Show(Vector3 mouth, bool isSucking)
    {
        // Comes first, since moving the head carries its children along; the marker's world
        // position is set afterwards and keeps its fixed height.
        WorldPosition = mouth;
        edge.LookAt(Camera.WorldPosition);
        hose.Hang(mouth + HeadForms.Axis * CapHeight, Camera);

        suction = Math.Clamp(suction + (isSucking ? 8 : -8) * Clock.Delta, 0, 1);
        marker.WorldPosition = new(mouth.X, MarkerHeight, mouth.Z - MarkerNearer);
        marker.Scale = new(float.Lerp(RestingScale, SuckingScale, suction));
        // The spin slows down with the suction and ends at 0.
        if (suction > 0)
            marker.Turn(Vector3.UnitY, SuckingSpin * suction * Clock.Delta);
    }
}
