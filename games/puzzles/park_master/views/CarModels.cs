/*
 * Builds the solids of a car from blocks, drums and balls, and keeps them for later calls. Of is
 * the way in: it picks a builder by skin, scales the result and stores it under skin and paint.
 * Builders work in unscaled units, with the ground at height 0, x across the car and its front
 * towards positive z. They share wheels, lamps, cabin and roof, while Saloon and Jeep also serve
 * as the base of other cars. From the paint they take marks but no ramp, so blocks that name no
 * ramp get no colour here.
 */
using static ParkMaster.Toy;

namespace ParkMaster;

/// <summary>The ten cars. Each stands on its origin, faces z and is about two long.</summary>
static class CarModels
{
    /// <summary>
    /// Applied once, in Of, after building. A body of 1.9 comes out 2.05 long, so sizes in the
    /// builders are smaller than what is shown. ShapeOf doesn't use it: its boxes are in final
    /// units and must be adjusted by hand.
    /// </summary>
    const float Size = 1.08f;

    /// <summary>
    /// CarPaint is a record, so two paints with equal ramp and mark find the same entry. Nothing is
    /// removed, and callers share the stored array: changing its elements would change every car of
    /// that skin and paint.
    /// </summary>
    static readonly Dictionary<(CarSkin, CarPaint), Solid[]> made = [];
    static readonly Solid Lamp = Ball(.125f, Ramp.Gold) with { Contour = .6f, Dim = 0, Casts = false };

    /// <summary>
    /// The assignment both stores the new model and returns it, so building and scaling happen on
    /// the first request for a pair.
    /// </summary>
    public static Solid[] Of(CarSkin skin, CarPaint paint) =>
        made.TryGetValue((skin, paint), out var known) ? known : made[(skin, paint)] = Build(skin, paint).Scaled(Size);

    /// <summary>All but the bulldozer take the same room, so that a route suits any of them.</summary>
    public static Shape3 ShapeOf(CarSkin skin) =>
        (skin == CarSkin.BULLDOZER ? Shape3.Box(1.5f, 1, 2.2f) : Shape3.Box(1.18f, 1, 2.04f)).Moved(0, .42f, 0);

    /// <summary>
    /// A skin without a line of its own becomes the roundest saloon instead of failing, so a new
    /// skin needs an entry here to look different.
    /// </summary>
    static Solid[] Build(CarSkin skin, CarPaint paint) => skin switch
    {
        CarSkin.ATV => Quad(paint),
        CarSkin.RACE_CAR => RaceCar(paint),
        CarSkin.TRACTOR => Tractor(paint),
        CarSkin.COVERED_JEEP => CoveredJeep(paint),
        CarSkin.JEEP => OpenJeep(paint),
        CarSkin.TRUCK => Truck(paint),
        CarSkin.AMBULANCE => Ambulance(),
        CarSkin.POLICE_CAR => PoliceCar(paint),
        CarSkin.BULLDOZER => Bulldozer(paint),
        _ => Saloon(paint, rounding: .25f),
    };

    /// <summary>
    /// The body spans heights .21 to .73 and the cabin starts at .65, so they overlap and leave no
    /// gap. Passing a roof ramp also switches the roof to the coloured mark.
    /// </summary>
    static Solid[] Saloon(CarPaint paint, float rounding, Ramp? roof = null) =>
    [
        .. Axle(-.56f, .5f), .. Axle(.56f, .5f), .. Lamps(.32f, .56f, .87f, back: -.93f),
        Block(1.08f, .52f, 1.9f, rounding).Glossy().Moved(0, .47f, 0),
        .. Cabin(paint, .88f, -.12f, length: 1.2f, roof: roof),
        .. new[] { -.95f, .95f }.Select(z => Block(.9f, .14f, .14f, .07f, Ramp.White).Lined(.7f).Moved(0, .3f, z)),
    ];

    /// <summary>
    /// The white band is .04 wider than the body and so shows on both flanks. The roof's top is at
    /// 1.18 and the lights start at 1.15, sunk slightly so that they don't float.
    /// </summary>
    static Solid[] PoliceCar(CarPaint paint) =>
    [
        .. Saloon(paint, rounding: .16f, Ramp.White),
        Block(1.12f, .36f, .7f, .06f, Ramp.White).Lined(.4f).Moved(0, .5f, 0),
        Block(.34f, .18f, .2f, .07f, Ramp.Red).Glossy().Moved(-.18f, 1.24f, .26f),
        Block(.34f, .18f, .2f, .07f, Ramp.Blue).Glossy().Moved(.18f, 1.24f, .26f),
    ];

    /// <summary>
    /// The rear wheels are larger, yet both axles rest on the ground because Axle lifts each by its
    /// own radius. The mark appears twice: on the nose, at the body's top of .56, and on the rear
    /// wing.
    /// </summary>
    static Solid[] RaceCar(CarPaint paint) =>
    [
        .. Axle(-.6f, .5f, .31f, .32f), .. Axle(.6f, .48f, .24f, .24f),
        Block(.5f, .36f, 1.95f, .17f).Glossy().Moved(0, .38f, 0),
        Badge(paint, .32f).Moved(0, .56f, .5f),
        Block(1, .3f, .72f, .14f).Moved(0, .32f, -.02f),
        Block(1.1f, .08f, .26f, .04f, Ramp.White).Moved(0, .24f, .92f),
        Block(.3f, .4f, .1f, ramp: Ramp.Ink).Moved(0, .62f, -.84f),
        Block(1.16f, .09f, .36f, .04f).Marked(paint.Mark, .3f).Moved(0, .85f, -.86f),
        Ball(.22f, Ramp.White).Glossy(.9f).Moved(0, .68f, -.2f),
        Block(.3f, .12f, .14f, .05f, Ramp.Ink).Inlaid().Moved(0, .7f, -.03f),
    ];

    /// <summary>
    /// Has its own upright cabin instead of Cabin. The glass ends at 1.4 and the roof begins at
    /// 1.37, so a change of either height must keep that overlap.
    /// </summary>
    static Solid[] Tractor(CarPaint paint) =>
    [
        .. Axle(-.46f, .48f, .48f, .3f), .. Axle(.62f, .42f, .26f), .. Lamps(.18f, .7f, .9f, back: -.78f),
        Block(.62f, .5f, 1.7f, .16f).Glossy().Moved(0, .62f, .08f),
        Block(.68f, .6f, .72f, .1f, Ramp.Pane, new(.95f, .9f)).Moved(0, 1.1f, -.42f),
        Roof(paint, .86f, .88f).Moved(0, 1.44f, -.42f),
        Drum(.07f, .6f, .02f, Ramp.Slate).Moved(.14f, 1.1f, .5f),
    ];

    /// <summary>
    /// What the covered and the open jeep have in common, up to the windscreen; whatever is changed
    /// here shows on both.
    /// </summary>
    static Solid[] Jeep(CarPaint paint) =>
    [
        .. Axle(-.55f, .5f, .32f, .26f), .. Axle(.58f, .5f, .32f, .26f), .. Lamps(.3f, .66f, .88f, back: -.9f),
        Block(1, .48f, 1.8f, .11f).Glossy(.6f).Moved(0, .58f, 0),
        Badge(paint, .4f).Moved(0, .82f, .6f),
        Drum(.27f, .18f, .07f, Ramp.Ink).TurnedX(90).Moved(0, .68f, -.96f),
        Block(.92f, .44f, .09f, .04f, Ramp.Pane).TurnedX(-14).Moved(0, 1, .3f),
        Block(1, .14f, .14f, .06f, Ramp.White).Moved(0, .38f, .94f),
    ];

    /// <summary>
    /// The window blocks are 1 wide against the cover's .98, so one block shows on both sides. The
    /// cover is cream, hence the coloured mark.
    /// </summary>
    static Solid[] CoveredJeep(CarPaint paint) =>
    [
        .. Jeep(paint),
        Block(.98f, .54f, 1.14f, .16f, Ramp.Cream, new(.9f, .92f)).Marked(paint.ColouredMark, .56f).Moved(0, 1.04f, -.32f),
        .. new[] { -.56f, -.08f }.Select(z => Block(1, .22f, .36f, .06f, Ramp.Pane).Lined(.4f).Moved(0, 1.03f, z)),
    ];

    /// <summary>
    /// The crossbar is .84 long, twice the posts' .42 from the middle, and lies at 1.3, just at
    /// their tops of 1.29. Move them together.
    /// </summary>
    static Solid[] OpenJeep(CarPaint paint) =>
    [
        .. Jeep(paint),
        Block(.78f, .06f, 1, .03f, Ramp.Ink).Inlaid().Moved(0, .81f, -.3f),
        .. Block(.32f, .34f, .14f, ramp: Ramp.Cream).Pair(.2f, .96f, -.26f),
        .. Block(.32f, .1f, .32f, ramp: Ramp.Cream).Pair(.2f, .87f, -.1f),
        .. Drum(.05f, .5f, .02f, Ramp.White).Pair(.42f, 1.04f, -.62f),
        Bar(.055f, .84f, Ramp.White).Moved(0, 1.3f, -.62f),
    ];

    /// <summary>
    /// The load bed is an open rail, so the oranges stay visible from above. Their places are seen
    /// from above too: the vector's Y is used as z.
    /// </summary>
    static Solid[] Truck(CarPaint paint) =>
    [
        .. new[] { -.68f, -.14f, .66f }.SelectMany(z => Axle(z, .5f, .25f)), .. Lamps(.33f, .52f, .94f, back: -.98f),
        Block(1.04f, .4f, 1.96f, .12f).Moved(0, .48f, 0),
        .. Cabin(paint, .9f, .54f, length: .86f, width: 1, height: .52f),
        new Solid(Mesh3.Rail(Outlines.Oblong(.94f, 1.04f, .1f, steps: 2), .1f, .36f, .04f, closed: true)).Moved(0, .64f, -.42f),
        .. new Vector2[] { new(.16f, -.64f), new(-.14f, -.26f), new(-.22f, -.66f), new(.22f, -.24f) }
            .Select(place => Ball(.2f, Ramp.Orange).Glossy(.7f).Lined(.7f).Moved(place.X, .92f, place.Y)),
    ];

    static Solid[] Quad(CarPaint paint) =>
    [
        .. Axle(-.56f, .46f, .34f, .32f), .. Axle(.56f, .46f, .34f, .32f),
        Block(.52f, .34f, 1.5f, .15f).Glossy().Moved(0, .58f, 0),
        Block(1.06f, .14f, .6f, .07f).Marked(paint.Mark, .42f).Moved(0, .76f, .58f),
        Block(1.06f, .14f, .56f, .07f).Moved(0, .76f, -.6f),
        Block(.44f, .2f, .66f, .1f, Ramp.Cream).Marked(paint.ColouredMark, .36f).Moved(0, .86f, -.28f),
        Drum(.05f, .34f, .02f, Ramp.Slate).Moved(0, .88f, .08f),
        Bar(.06f, .7f, Ramp.Ink).Moved(0, 1.04f, .04f),
        Lamp.Moved(0, .7f, .9f),
    ];

    /// <summary>
    /// Takes no paint and bears no mark: two crossed blocks on the white box, whose top is at 1.34,
    /// form a cross instead. Of still stores one copy for each paint asked for.
    /// </summary>
    static Solid[] Ambulance() =>
    [
        .. Axle(-.56f, .5f), .. Axle(.6f, .5f), .. Lamps(.32f, .55f, .92f, back: -.97f),
        Block(1.06f, .46f, 1.94f, .15f).Moved(0, .47f, 0),
        Block(.96f, .46f, .8f, .12f, Ramp.Pane, new(.9f, .7f)).Moved(0, .88f, .42f),
        Block(1.08f, .72f, 1.36f, .14f, Ramp.White).Moved(0, .98f, -.28f),
        Block(.26f, .08f, .76f, .03f).Inlaid().Moved(0, 1.35f, -.42f),
        Block(.76f, .08f, .26f, .03f).Inlaid().Moved(0, 1.35f, -.42f),
        Block(.5f, .16f, .18f, .07f, Ramp.Blue).Glossy().Moved(0, 1.38f, .22f),
    ];

    /// <summary>
    /// Every part names its ramp, so the car's colour shows in the roof's mark alone. The rollers
    /// are 1.26 long and the tracks reach .61 to either side, so their ends peep out by .02. The
    /// blade is the reason for the wider box in ShapeOf.
    /// </summary>
    static Solid[] Bulldozer(CarPaint paint) =>
    [
        .. Block(.3f, .5f, 1.5f, .24f, Ramp.Ink).Pair(.46f, .25f, -.24f),
        .. Block(.1f, .1f, .7f, .04f, Ramp.Slate).Pair(.3f, .44f, .5f),
        .. new[] { -.7f, -.24f, .22f }.Select(z => Drum(.13f, 1.26f, .03f, Ramp.Slate).Inlaid().TurnedZ(90).Moved(0, .25f, z)),
        Block(.76f, .46f, 1.3f, .12f, Ramp.Orange).Glossy(.6f).Moved(0, .66f, -.2f),
        Block(.68f, .5f, .66f, .1f, Ramp.Pane, new(.95f, .9f)).Moved(0, 1.08f, -.46f),
        Roof(paint, .8f, .8f, Ramp.Cream).Moved(0, 1.36f, -.46f),
        Drum(.06f, .44f, .02f, Ramp.Ink).Moved(.16f, 1.06f, .2f),
        Block(1.4f, .6f, .13f, .05f, Ramp.White).TurnedX(-8).Moved(0, .4f, .88f),
        Block(1.4f, .1f, .3f, .04f, Ramp.Slate).TurnedX(18).Moved(0, .1f, 1),
    ];

    /// <summary>
    /// The distance along the car comes first, then the distance from its middle. Raising the
    /// wheels by their radius makes them touch height 0. The hub is .04 wider than the tyre, or it
    /// would be hidden inside.
    /// </summary>
    static Solid[] Axle(float z, float x, float radius = .27f, float width = .22f) =>
    [
        .. Drum(radius, width, .08f, Ramp.Ink).TurnedZ(90).Pair(x, radius, z),
        .. Drum(radius / 2, width + .04f, .03f, Ramp.White).Inlaid().TurnedZ(90).Pair(x, radius, z),
    ];

    /// <summary>
    /// Front and rear lamps share x and y; back is the z of the rear ones and is negative, as the
    /// car faces positive z.
    /// </summary>
    static Solid[] Lamps(float x, float y, float z, float back) =>
        [.. Lamp.Pair(x, y, z), .. (Block(.22f, .12f, .1f, .04f, Ramp.Orange) with { Contour = .5f, Casts = false }).Pair(x, y, back)];

    /// <summary>
    /// The roof is centred on the top of the glass, so half its thickness sinks in. The side posts
    /// lean by 9 degrees in opposite directions, mirroring each other.
    /// </summary>
    static Solid[] Cabin(CarPaint paint, float y, float z, float length, float width = .94f, float height = .46f, Ramp? roof = null) =>
    [
        Block(width, height, length, .14f, Ramp.Pane, new(.84f, .7f)).Glossy(.6f).Moved(0, y, z),
        Roof(paint, width * .84f, length * .68f, roof).Moved(0, y + height / 2, z),
        .. new[] { -1, 1 }.Select(side => Block(.07f, height, .1f, .03f).Lined(.4f).TurnedZ(9 * side).Moved(side * width * .45f, y, z)),
    ];

    /// <summary>
    /// No ramp means a roof in the car's own colour with the plain mark; a given ramp means the
    /// coloured one. The mark is sized by the shorter side to stay within the roof: a saloon's .79
    /// by .82 gives .55.
    /// </summary>
    static Solid Roof(CarPaint paint, float width, float length, Ramp? ramp = null) =>
        Block(width, .14f, length, .07f, ramp).Marked(ramp == null ? paint.Mark : paint.ColouredMark, Math.Min(width, length) * .7f);

    static Solid Badge(CarPaint paint, float size) => Block(size, .012f, size, rounding: 0).Inlaid().Marked(paint.Mark, size);
}
