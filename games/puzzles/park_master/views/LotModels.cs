/*
 * Makes the scenery as lists of solids: lot, walls, coin, crate and the surrounding fairs. Things
 * of fixed size are built once as static properties and shared, while Lot and Wall are built to
 * the measures they are given. Static initialisers run from top to bottom, so sprites and ramps
 * must stay above the models that use them. The lot's surface is height 0, and the lawn with its
 * trees and stalls lies lower, at LawnHeight.
 */
using Tavo.Kit;
using static ParkMaster.Toy;

namespace ParkMaster;

/// <summary>The lot, what stands on it, and the fair around it.</summary>
static class LotModels
{
    /// <summary>
    /// LawnHeight also sets the thickness of the lot's slab, which reaches from the lawn up to 0.
    /// Wall's body takes its depth from WallThickness, so model and body change together.
    /// </summary>
    public const float LawnHeight = -.4f, WallThickness = .6f;

    public static readonly Ramp Tar = Ramp.Of(0xC3CDE3, 0x7482B8, 0x6674AC, 0x454F86, 0x232A55);
    public static readonly Ramp Grass = Ramp.Of(0x8DEBE6, 0x178467, 0x147760, 0x0A4F3B, 0x06332E);

    static readonly Colour Paint = Colour.White.WithAlpha(.09f);

    /// <summary>
    /// Twenty stripes over 800, laid on a lawn 40 deep, make each stripe one unit wide.
    /// </summary>
    static readonly Sprite MownStripes = Sprite.Drawn(new Vector2(150, 800), painter =>
    {
        for (int y = 0; y < 800; y += 40)
            painter.Fill(new Rect(0, y, 150, 20), Grass.Shade.WithAlpha(.16f));
    });

    static readonly Sprite CoinFace = Sprite.Drawn(new Vector2(100), painter =>
    {
        painter.Ring(50, 50, 36, Ramp.Gold.Shade, 5);
        painter.Fill(Shape.Flower(50, 50, 23, 8, .2f), Ramp.Gold.Glow);
    });

    static readonly Sprite CrateLid = Sprite.Drawn(new Vector2(100), painter =>
    {
        var cross = Shape.Parse("M20 20L80 80M80 20L20 80");
        painter.Fill(Shape.Rectangle(new Rect(14, 14, 72, 72), 3), Ramp.Wood.Base, Ramp.Wood.Shade, 4.5f);
        // The same cross twice: the wider dark stroke leaves an edge of 3.5 on both sides of the
        // pale one.
        painter.Stroke(cross, Ramp.Wood.Shade, 17);
        painter.Stroke(cross, Ramp.Wood.Glow, 10);
    });

    /// <summary>What may be painted in the middle of a lot.</summary>
    public static Sprite[] Inlays { get; } =
    [
        Inlay(painter =>
        {
            painter.Tint(Paint);
            painter.Draw(Grounds.Rangoli, new Vector2(300), 590);
        }),
        Inlay(painter =>
        {
            painter.Stroke(Shape.Flower(300, 300, 280, 20, .08f), Paint, 18);
            // The inner flower is cut out rather than painted over, since the paint is translucent
            // and couldn't hide what lies beneath.
            painter.Fill(Shape.Flower(300, 300, 200).Without(Shape.Flower(300, 300, 130)), Paint);
            painter.Fill(Shape.Flower(300, 300, 72, 8, .2f), Paint);
        }),
    ];

    public static Solid[] Coin { get; } =
    [
        Drum(.34f, .13f, .05f, Ramp.Of(0xFFF8C2, 0xFFE97A, 0xFFDC4E, 0xFFB41C, 0x843A06)).Marked(CoinFace, .7f) with { Dim = .1f },
    ];

    public static Solid[] StandIn { get; } = [new Solid(Mesh3.Cylinder(.8f, .1f)).Inlaid()];

    /// <summary>One unit each way.</summary>
    public static Solid[] Crate { get; } =
    [
        Block(1, 1, 1, .08f, Ramp.Wood).Marked(CrateLid, 1),
        .. new[] { -.36f, .32f }.Select(y => Block(1.07f, .18f, 1.07f, .05f, Ramp.Wood).Lined(.5f).Moved(0, y, 0)),
    ];

    /// <summary>
    /// Half the block's height is taken off so that its top, not its middle, lies at LawnHeight.
    /// </summary>
    public static Solid Lawn { get; } =
        (Block(30, .4f, 40, .1f, Grass) with { Contour = 0, Decal = MownStripes, DecalSize = new(30, 40) }).Moved(0, LawnHeight - .2f, 0);

    /// <summary>
    /// Has to stay below Lawn, which every fair puts in its list; placed above, it would take Lawn
    /// before it is set.
    /// </summary>
    public static Solid[][] Fairs { get; } =
    [
        Fair(Ramp.Green, Ramp.Teal, Ramp.Pink, Ramp.Purple, Ramp.Orange),
        Fair(Ramp.Teal, Ramp.Green, Ramp.Orange, Ramp.Teal, Ramp.Red),
        Fair(Ramp.Green, Ramp.Pink, Ramp.Purple, Ramp.Red, Ramp.Blue),
    ];

    /// <summary>Its top lies at height 0.</summary>
    public static Solid[] Lot(float width, float depth, Sprite? inlay) =>
    [
        new Solid(Mesh3.Prism(Outlines.Oblong(width, depth, .9f), -LawnHeight), Tar) { Contour = 0, Dim = .45f, Decal = inlay, DecalSize = new(6.2f) }
            .Moved(0, LawnHeight, 0),
        new Solid(Mesh3.Rail(Outlines.Oblong(width + .2f, depth + .2f, 1), .3f, .56f, .12f, closed: true), Ramp.Cream).Moved(0, LawnHeight, 0),
    ];

    /// <summary>
    /// The striped cap starts at .47 and the base ends at .5, so no gap shows between them. The
    /// base is .08 shorter and .1 thinner, which lets the cap overhang.
    /// </summary>
    public static Solid[] Wall(float length) =>
    [
        Block(length - .08f, .5f, WallThickness - .06f, .08f, Ramp.Wood).Moved(0, .25f, 0),
        (Block(length, .22f, WallThickness + .04f, .1f, Ramp.Cream) with { Decal = Stripes(length), DecalSize = new(length, .7f) }).Moved(0, .58f, 0),
    ];

    /// <summary>
    /// Built around its own foot, then scaled, then moved: in another order the size would also
    /// scale its place. The fruit sits at negative z, the side on which the usual camera stands.
    /// </summary>
    public static Solid[] Tree(float x, float z, float size, Ramp leaves) => new Solid[]
    {
        Drum(.16f, .9f, .04f, Ramp.Wood).Moved(0, .45f, 0),
        Crown(.68f, leaves).Moved(0, 1.5f, 0), Crown(.5f, leaves).Moved(-.46f, 1.1f, -.2f),
        Crown(.52f, leaves).Moved(.46f, 1.12f, -.16f), Crown(.46f, leaves).Moved(0, 1.05f, -.5f),
        Fruit.Moved(-.2f, 2.08f, -.24f), Fruit.Moved(.42f, 1.8f, -.36f), Fruit.Moved(-.6f, 1.46f, -.46f), Fruit.Moved(.06f, 1.42f, -.8f),
    }.Scaled(size).Moved(x, LawnHeight, z);

    static Solid Fruit => Ball(.11f, Ramp.Orange) with { Contour = .6f, Dim = .1f };

    static Solid Crown(float radius, Ramp leaves) => Ball(radius, leaves) with { Dim = .25f };

    /// <summary>
    /// Stalls stand 2.9 apart, with the second in the middle, so three awnings give -2.9, 0 and
    /// 2.9. A fourth would land at 5.8 and unbalance the row.
    /// </summary>
    static Solid[] Fair(Ramp trees, Ramp bushes, params Ramp[] awnings) =>
    [
        Lawn,
        .. Tree(-5.2f, 7.9f, 1.1f, trees), .. Tree(5.3f, 7.8f, 1.05f, trees), .. Tree(-5.6f, 4.8f, .9f, bushes), .. Tree(5.6f, 4.5f, .9f, bushes),
        .. Tree(-3.7f, -9.6f, .85f, trees), .. Tree(-2.4f, -9.7f, .62f, bushes), .. Tree(-1.3f, -9.9f, .5f, trees),
        .. awnings.SelectMany((awning, i) => Stall(awning).Moved(2.9f * (i - 1), LawnHeight, 8.3f)),
    ];

    static IEnumerable<Solid> Stall(Ramp awning)
    {
        Ramp[] wares = [Ramp.Gold, Ramp.Pink, Ramp.Orange];
        List<Solid> stall = [Block(2.3f, .8f, 1.2f, .08f, Ramp.Wood).Moved(0, .4f, 0), .. Drum(.06f, 1.7f, .02f, Ramp.Cream).Pair(1.08f, .9f, -.52f)];
        // Five wares centred on the counter, from -.76 to .76; the three ramps repeat, so the last
        // two are gold and pink again.
        for (int i = 0; i < 5; i++)
            stall.Add(Ball(.17f, wares[i % wares.Length]).Glossy(.7f).Lined(.7f).Moved(.38f * (i - 2), .94f, -.45f));
        for (int i = 0; i < 7; i++)
        {
            // With seven strips, the even ones put the awning's colour at both ends. Each drum has
            // a radius of .19, half a strip's width, and so rounds off the strip's front edge.
            var cloth = i % 2 == 0 ? awning : Ramp.Cream;
            stall.Add(Block(.38f, .16f, 1.4f, .08f, cloth).Lined(.7f).TurnedX(-16).Moved(.38f * (i - 3), 1.95f, .25f));
            stall.Add(Drum(.19f, .08f, .03f, cloth).Lined(.7f).TurnedX(-70).Moved(.38f * (i - 3), 1.72f, -.42f));
        }
        return stall;
    }

    static Sprite Inlay(Action<Painter> paint) => Sprite.Drawn(new Vector2(600), paint);

    /// <summary>
    /// The sprite is 100 per unit of length, so stripes keep their width on walls of any length.
    /// </summary>
    static Sprite Stripes(float length) => Sprite.Drawn(length, new Vector2(length * 100, 70), static (painter, length) =>
    {
        // The stripes slant, their foot lying 26 left of their top, so the loop runs 26 past the
        // end. At length 1 the stripe at 108 starts outside the 100-wide canvas, but its foot
        // begins at 82 and fills the corner.
        for (float x = 4; x < length * 100 + 26; x += 52)
            painter.Fill(Shape.Polygon(new(x, 0), new(x + 28, 0), new(x + 2, 70), new(x - 26, 70)), Ramp.Red.Base);
    });
}
