/*
 * Shows the solid renderer and its physics on one tray. Build joins tray, toy and the beads node
 * in a view, sends the toy along a closed route and feeds Drop from two sources: a short timed
 * rain and presses on the view. Drop takes the next look and body from the Beads table and keeps
 * the number of beads bounded. The visible meshes and the physics shapes are declared separately,
 * so a change of size has to be made in both.
 */
namespace Tavo.Kit.Gallery;

/// <summary>Every mesh and finish on a tray, with a toy that drives round it and beads that fall wherever the tray is pressed.</summary>
public sealed class SolidsScene : Scene
{
    const int MostBeads = 60;

    static readonly Ramp[] Colours = [Ramp.Red, Ramp.Green, Ramp.Gold, Ramp.Blue, Ramp.Purple];
    /// <summary>
    /// Shapes the tray's floor, its visible rim and the rim's physics body, so all three change
    /// together.
    /// </summary>
    static readonly Vector2[] Rim = Outlines.Oblong(8.4f, 13, 1, steps: 6);
    /// <summary>
    /// The last point repeats the first, which closes the loop.
    /// </summary>
    static readonly Route3 Round =
        new([new(-2.4f, 0, -4.6f), new(-2.8f, 0, -1), new(0, 0, .4f), new(2.8f, 0, -1.6f), new(1, 0, -5), new(-2.4f, 0, -4.6f)]);
    static readonly Sprite Star = Sprite.Drawn(new Vector2(100), painter => painter.Fill(Shape.Star(50, 52, 46), Colour.White));
    static readonly Sprite Inlay = Sprite.Drawn(new Vector2(600), painter =>
        painter.Stroke(Shape.Flower(300, 300, 280), Colour.White.WithAlpha(.3f), 14));

    /// <summary>
    /// Pairs each look with the body that stands in for it. The ring's body is a full cylinder:
    /// radius .29 + .15 = .44 and height 2 × .15 = .3, so nothing can fall through its hole.
    /// </summary>
    static readonly (Solid Look, Shape3 Shape)[] Beads =
    [
        (new(Mesh3.Ball(.37f)) { Gloss = .9f, Decal = Star, DecalSize = new(.4f) }, Shape3.Ball(.37f)),
        (new(Mesh3.Box(.6f, .6f, .6f, .15f)) { Gloss = .9f, Decal = Star, DecalSize = new(.4f) }, Shape3.Box(.6f, .6f, .6f)),
        (new(Mesh3.Capsule(.26f, .44f)) { Gloss = .9f }, Shape3.Capsule(.26f, .44f)),
        (new(Mesh3.Ring(.29f, .15f)) { Gloss = .9f }, Shape3.Cylinder(.44f, .3f)),
        (new(Mesh3.Pebble(.37f)) { Finish = SolidFinish.Facets }, Shape3.Ball(.36f)),
    ];

    readonly Node3 beads = new("Beads");
    int dropped;

    protected override Node Build()
    {
        var toy = Toy();
        var view = new SolidView
        {
            Camera = Camera3.Above(Vector3.Zero, pitch: 56, distance: 46, fieldOfView: 21.6f),
            FloorHeight = .02f,
            Expected = [.. Beads.Select(bead => bead.Look)],
            Components = [new Space3 { Gravity = new(0, -19.62f, 0) }],
            Children = [Tray(), toy, beads],
        };
        // Turns the route into view points when the ground is first painted and keeps the result.
        // The points hold for the camera as it is then; a camera that moved later would need a new
        // shape.
        var route = new Lazy<Shape>(() => Shape.Polyline([.. Round.Points.Select(view.PointOf)]));
        view.Ground = painter => painter.Stroke(route.Value, Ramp.Gold.Glow, 6, dash: 10, gap: 18);
        // A ray that does not meet height 0 gives null, and the bead then falls over the centre.
        view.Touch.Pressed += pointer => Drop(view.Camera.RayAt(pointer.Position).AtHeight(0) ?? default);
        // Ten beads a second until the cancel at 2.5 makes about 25, well under MostBeads. The
        // name is what CancelCalls finds the timer by.
        view.Every(.1f, () => Drop(new(Chance.Range(-3f, 3f), 0, Chance.Range(-5f, 2f))), name: "Rain");
        view.After(2.5f, () => view.CancelCalls("Rain"));
        toy.FollowPath(Round, 6, lookAhead: .02f).SetEase(Ease.InOutSine);

        var label = new Label("Toy", TextStyle.Plain(24)) { Components = [new StandsOver(view.Camera, toy, new(0, 2, 0))] };
        var lesson = new LessonPill("Press to drop a bead") { Place = Place.Bottom.Up(70) };
        return new Node("Solids") { Children = [new Background(360, 640), view, label, lesson] };
    }

    /// <summary>
    /// The floor body is 4 thick and lowered by 2, so its top lies at height 0. The rim's body is 9
    /// high where the drawn rim is .9, which keeps in beads that start at height 5. The wooden rail
    /// has a body as well and parts the beads from the ornaments at z 4.6, which have none.
    /// </summary>
    static Node3 Tray() => new("Tray")
    {
        IsStill = true,
        Solids =
        [
            new Solid(Mesh3.Box(30, .1f, 40)) { Finish = SolidFinish.Catch }.Moved(0, -.5f, 0),
            new Solid(Mesh3.Prism(Rim, .4f), Ramp.Peacock) { Contour = 0, Decal = Inlay, DecalSize = new(6) }.Moved(0, -.4f, 0),
            new Solid(Mesh3.Rail(Rim, .3f, .9f, .12f, closed: true), Ramp.Cream).Moved(0, -.4f, 0),
            new Solid(Mesh3.Sheet(Outlines.Scallop(1.1f, 8, .3f)), Ramp.Pink) { Contour = 0 }.Moved(-2.6f, .01f, 4.6f),
            new Solid(Mesh3.Lathe([new(0, 0), new(.5f, 0), new(.9f, 1), new(.7f, 1), new(.4f, .2f), new(0, .2f)], .12f), Ramp.Orange)
                .Moved(-2.6f, 0, 4.6f),
            new Solid(Mesh3.Ball(.3f), Ramp.Gold) { Finish = SolidFinish.Glow }.Moved(0, .9f, 4.6f),
            new Solid(Mesh3.Ball(.9f), Ramp.Pane) { Finish = SolidFinish.Glass, Gloss = .95f }.Moved(0, .9f, 4.6f),
            new Solid(Mesh3.Cylinder(.7f, 1.4f, top: .15f), Ramp.Green).Moved(2.6f, .7f, 4.6f),
            new(Mesh3.Rail(Outlines.Spline([new(-3, 3), new(0, 2.6f), new(3, 3.2f)]), .3f, .5f, .1f), Ramp.Wood),
        ],
        Components =
        [
            new Body3(BodyKind.Fixed, [Shape3.Box(12, 4, 16).Moved(0, -2, 0), .. Shape3.Rail(Rim, .3f, 9, closed: true)]),
            new Body3(BodyKind.Fixed, Shape3.Rail([new(-3, 3), new(0, 2.6f), new(3, 3.2f)], .3f, .5f)),
        ],
    };

    /// <summary>
    /// The query pairs two x with two z values, giving four wheels; each is turned on its side and
    /// raised by its radius of .27, so it touches the floor.
    /// </summary>
    static Node3 Toy() => new("Toy")
    {
        Ramp = Ramp.Red,
        Solids =
        [
            new Solid(Mesh3.Box(1.08f, .52f, 1.9f, .25f)) { Gloss = .8f }.Moved(0, .47f, 0),
            new Solid(Mesh3.Box(.94f, .46f, 1.2f, .14f, taper: new(.84f, .7f)), Ramp.Pane).Moved(0, .88f, -.12f),
            new Solid(Mesh3.Box(.8f, .14f, .8f, .07f)) { Decal = Star, DecalSize = new(.55f) }.Moved(0, 1.11f, -.12f),
            .. from x in new[] { -.5f, .5f }
               from z in new[] { -.56f, .56f }
               select new Solid(Mesh3.Cylinder(.27f, .22f, .08f), Ramp.Ink).TurnedZ(90).Moved(x, .27f, z),
        ],
        Components = [new Body3(BodyKind.Moved, Shape3.Box(1.1f, 1.1f, 1.9f).Moved(0, .56f, 0))],
    };

    /// <summary>
    /// At 60 beads the first child, which is the oldest, goes before a new one comes. The lower and
    /// upper limit for y are both 5, so the given height is ignored: (5, 0, 4) becomes (3.4, 5, 2).
    /// The colour is set on the node because beads of one kind share their look.
    /// </summary>
    void Drop(Vector3 onto)
    {
        if (beads.Children.Count >= MostBeads)
            beads.Children[0].Destroy();
        var (look, shape) = Beads[dropped++ % Beads.Length];
        beads.Add(new Node3("Bead")
        {
            Position = Vector3.Clamp(onto, new(-3.4f, 5, -5.6f), new(3.4f, 5, 2)),
            Rotation = Maths3.Euler(Chance.Range(0, 90), 0, Chance.Range(0, 90)),
            Ramp = Chance.Pick(Colours),
            Solids = [look],
            Components = [new Body3(BodyKind.Free, shape) { Bounce = .3f, Drag = .5f, AngularDrag = 2 }],
        });
    }
}
