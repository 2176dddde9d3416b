/*
 * Builds the sprites, colour ramps and solids once, when the class is first used, and hands out
 * the same arrays to all users. Top draws the face of a pillar, Column puts it on a box, and Stone
 * makes the ramps. Static fields and properties are set in the order they are written, so each
 * must stand below those it uses.
 */
namespace Where_is_the_floor;

/// <summary>The game's models. A pillar's origin is the middle of its top.</summary>
static class FloorArt
{
    public const float BallRadius = .4f, PillarDepth = 5;

    /// <summary>
    /// Cells are one unit apart, so this leaves a gap of .07 between neighbouring pillars.
    /// </summary>
    const float Side = .93f;
    const int WarmthSteps = 24;

    /// <summary>
    /// Stone reads SideShade, so it has to stand above every ramp that Stone makes, Warmth being
    /// the first.
    /// </summary>
    static readonly Colour SideShade = Colour.Hex(0x0B4A66), Inlay = Colour.Hex(0x7A3A10);
    static readonly Ramp Crystal = Ramp.Of(0xFFFFFF, 0xC9F1FF, 0x4CC3FF, 0x1267D3, 0x0A3686);
    static readonly Sprite PlainTop = Top(_ => { });

    static readonly Sprite FlowerTop = Top(painter =>
    {
        painter.Fill(Shape.Flower(50, 50, 32, 8, .2f), Inlay.WithAlpha(.34f));
        painter.Circle(50, 50, 9.5f, Colour.White.WithAlpha(.5f));
    });

    static readonly Sprite RippleTop = Top(painter =>
    {
        painter.Stroke(Shape.Flower(50, 50, 31, 8, .2f), Colour.White.WithAlpha(.55f), 5);
        painter.Ring(50, 50, 12, Colour.White.WithAlpha(.55f), 5);
    });

    static readonly Sprite FramedTop = Top(painter => painter.Stroke(new Rect(16, 16, 68, 64), 8, Ramp.Red.Glow.WithAlpha(.5f), 5));

    /// <summary>
    /// The circle cut from the middle leaves a hole among the seven petals.
    /// </summary>
    static readonly Sprite BallFlower = Sprite.Drawn(new Vector2(100), painter =>
        painter.Fill(Shape.Flower(50, 50, 46, 7, .2f).Without(Shape.Circle(50, 50, 14)), Colour.White.WithAlpha(.7f)));

    /// <summary>From far and cool to near and warm, for the light and the dark squares.</summary>
    static readonly Ramp[][] Warmth = [Warming(0xFFC964), Warming(0xF7B650)];

    /// <summary>
    /// Depths picks one by whether x + z is even or odd, which gives a chequered field, so there
    /// must be two.
    /// </summary>
    public static Ramp[] DeepMaterials { get; } = [Stone(0x2FB6B8), Stone(0x239AA6)];

    public static Ramp StartingFloorMaterial { get; } = Stone(0xFFEFD2);

    public static Ramp FinishingFloorMaterial { get; } = Stone(0x86DE47);

    public static Ramp DropablePillerMaterial { get; } = Stone(0xA560F6);

    public static Ramp BorderPillerMaterial { get; } = Stone(0xE0405A);

    /// <summary>Short and without gaps: hidden sides would cost more than all that is seen.</summary>
    public static Solid[] DeepPillar { get; } = [Column(PlainTop, depth: 1.8f, side: 1)];

    public static Solid[] WayPillar { get; } = [Column(FlowerTop)];

    public static Solid[] SinkingPillar { get; } = [Column(RippleTop)];

    public static Solid[] BorderPillar { get; } = [Column(FramedTop)];

    /// <summary>It shines by itself, so that it shows from afar.</summary>
    public static Solid[] Finish { get; } =
    [
        Column(PlainTop).Moved(0, -.3f, 0),
        Column(FlowerTop, depth: .3f) with { Dim = .12f },
        new Solid(Mesh3.Rail(Outlines.Arc(default, .82f, 0, 360, 48)[1..], .06f, .04f, .02f, closed: true), Ramp.Green)
            { Finish = SolidFinish.Glow, Contour = 0 }.Moved(0, .03f, 0),
        new Solid(Mesh3.Capsule(.04f, 1.9f), Ramp.Gold) { Dim = 0 }.Moved(0, .95f, .42f),
        new Solid(Mesh3.Ball(.08f), Ramp.Gold) { Gloss = .8f, Dim = 0 }.Moved(0, 1.98f, .42f),
    ];

    /// <summary>Its origin lies on the pole; it leans back to face the camera.</summary>
    public static Solid[] Flag { get; } =
    [
        new Solid(Mesh3.Prism(FlagOutline(), .07f, .02f), Ramp.Red) { Dim = 0 }.TurnedX(-55),
    ];

    public static Solid[] Ball { get; } =
    [
        new(Mesh3.Ball(BallRadius), Ramp.Of(0xFFFBE0, 0xFFDC6A, 0xFF9A28, 0xD8530F, 0x6E1F06))
        {
            Gloss = .95f, Dim = .05f, Contour = 1.6f, Decal = BallFlower, DecalSize = new(.52f),
        },
    ];

    /// <summary>
    /// The outline gives radius and height from the bottom tip to the flat top. It begins and ends
    /// at radius 0, which closes the solid, and is widest at .29.
    /// </summary>
    public static Solid[] Diamond { get; } =
    [
        new Solid(Mesh3.Lathe([new(0, -.3f), new(.29f, .06f), new(.17f, .2f), new(0, .2f)], sides: 6), Crystal)
        {
            Finish = SolidFinish.Facets, Gloss = .5f, Dim = .1f, Contour = 1.3f,
        },
    ];

    /// <param name="warmth">From 0, out of the ball's light, to 1.</param>
    public static Ramp NonDropablePillerMaterial(bool isDark, float warmth) =>
        Warmth[isDark ? 1 : 0][(int)MathF.Round(Math.Clamp(warmth, 0, 1) * WarmthSteps)];

    /// <summary>
    /// The box is lowered by half its depth to bring its top to height 0: at a depth of 5 it
    /// reaches from 0 down to -5. Whoever places a pillar thereby sets the height of its top.
    /// </summary>
    static Solid Column(Sprite top, float depth = PillarDepth, float side = Side) => new Solid(Mesh3.Box(side, depth, side, rounding: 0))
    {
        Finish = SolidFinish.Lamplit, Contour = 0, Dim = 1, Decal = top, DecalSize = new(side),
    }.Moved(0, -depth / 2, 0);

    /// <summary>With the light line on its near edge.</summary>
    static Sprite Top(Action<Painter> inlay) => Sprite.Drawn(new Vector2(100), painter =>
    {
        // The shadowed edge and the light line come first, so that the inlay lies over them.
        // Inlays use the same square of 100 by 100.
        painter.Stroke(new Rect(0, 0, 100, 100), 0, Palette.Shadow.WithAlpha(.4f), 6);
        painter.Line(5, 95, 95, 95, Colour.White.WithAlpha(.75f), 4.5f);
        inlay(painter);
    });

    /// <summary>
    /// One ramp more than there are steps, so that both ends are included: warmth 0 finds index 0,
    /// .5 finds 12 and 1 finds 24. The cast to float matters, as whole numbers would divide to 0
    /// for all but the last step.
    /// </summary>
    static Ramp[] Warming(int warm) =>
        [.. Enumerable.Range(0, WarmthSteps + 1).Select(step => Ramp.Lerp(Stone(0x3FC7C4), Stone(warm), step / (float)WarmthSteps))];

    /// <summary>
    /// Copies the Peacock ramp and replaces only its base and its shade, which lies 35 percent of
    /// the way to SideShade.
    /// </summary>
    static Ramp Stone(int top) => Ramp.Peacock with { Base = Colour.Hex(top), Shade = Colour.Lerp(Colour.Hex(top), SideShade, .35f) };

    /// <summary>
    /// Runs along the upper edge away from the pole, in to the notch at .68, and back along the
    /// lower edge, so that the points form one loop. Both edges start at .04, the radius of the
    /// pole in Finish.
    /// </summary>
    static Vector2[] FlagOutline() =>
    [
        .. Outlines.Spline([new(.04f, .26f), new(.24f, .31f), new(.52f, .2f), new(.8f, .22f)], steps: 3),
        new(.68f, -.02f),
        .. Outlines.Spline([new(.8f, -.28f), new(.52f, -.3f), new(.24f, -.19f), new(.04f, -.24f)], steps: 3),
    ];
}
