using Outline = Tavo.Platform.Shape;

namespace DropBalls;

/// <summary>The toys, seen from the front. Those with a decal are built lying down and then stood up.</summary>
static class Models
{
    /// <summary>How far behind the plane of play the shadows fall.</summary>
    public const float WallDepth = .12f;

    const float WallThickness = .14f, PotRim = .15f;

    /// <summary>A pin is drawn so much shorter, or two that meet in a wall would pass for one.</summary>
    const float TipGap = .07f;

    /// <summary>Degrees towards the viewer, who would otherwise hardly see into it.</summary>
    const float PotLean = 6;

    static readonly Ramp Porcelain = Ramp.Of(0xFFFFFF, 0xFFFFFF, 0xE6EEFC, 0x9FB2DE, 0x363F66);
    static readonly Ramp Stone = Ramp.Of(0xEEF2FB, 0xB4BED6, 0x8792B2, 0x5C698F, 0x363F66);
    static readonly Ramp PotInside = Ramp.Of(0xD8530F, 0xA83C0C, 0x9A340B, 0x7E270A, 0x7E270A);
    static readonly Dictionary<Shape, Solid[]> walls = [];

    static readonly Sprite Dots = Sprite.Drawn(new Vector2(128), painter =>
    {
        Ramp[] colours = [Ramp.Gold, Ramp.Green, Ramp.Blue, Ramp.Gold, Ramp.Purple, Ramp.Teal];
        foreach (var (place, ramp) in Outlines.Arc(new(64), 40, 17, 377, colours.Length).Zip(colours))
            painter.Fill(Outline.Circle(place.X, place.Y, 12), ramp.Light, Colour.White, 3.2f);
        painter.Fill(Outline.Flower(64, 64, 19, 8, .2f), Colour.White);
    });

    static readonly Sprite BombStar = Sprite.Drawn(new Vector2(128), painter => painter.Fill(Outline.Star(64, 68, 30), Ramp.Red.Light));

    public static readonly Ramp LitGold = Ramp.Lerp(Ramp.Gold, Ramp.White, .3f) with { Deep = Ramp.Gold.Deep };

    /// <summary>From cold to about to burst.</summary>
    public static readonly Ramp[] BombHeat = [.. Enumerable.Range(0, 12).Select(step => Ramp.Lerp(Ramp.Ink, Ramp.Red, step / 11f))];

    public static readonly Vector3 FuseTip = new Vector3(.4f, 1.72f, 0) * DB_Bomb.Radius;

    public static readonly Solid[] ColouredBall = [new(Mesh3.Ball(.5f)) { Gloss = .95f, Contour = .65f, Dim = .12f }];

    /// <summary>The pot reaches behind the plane that takes the shadows.</summary>
    public static readonly Solid[] PottedBall = [ColouredBall[0] with { Casts = false }];

    public static readonly Solid[] GreyBall = [new(Mesh3.Pebble(.515f), Stone) { Finish = SolidFinish.Facets, Contour = .65f, Dim = .12f }];

    public static readonly Solid[] BigBall = [Painted(DB_BigBall.Radius, Dots) with { Ramp = Ramp.Pink }];

    public static readonly Solid[] Bomb =
    [
        Painted(DB_Bomb.Radius, BombStar),
        new Solid(Mesh3.Cylinder(.34f, .4f, .08f), Ramp.Slate).Moved(0, 1.05f, 0).Scaled(DB_Bomb.Radius),
        new Solid(Mesh3.Rail(Outlines.Spline([new(0, 1.25f), new(.05f, 1.55f), new(.4f, 1.72f)], 4), .14f, .14f, .06f), Ramp.Cream)
            { Contour = .6f }.TurnedX(-90).Scaled(DB_Bomb.Radius),
    ];

    public static readonly Solid[] Spike =
    [
        new(Mesh3.Ball(.09f), Ramp.Red) { Gloss = .8f },
        .. Enumerable.Range(0, 8).Select(index =>
            new Solid(Mesh3.Cylinder(.052f, .135f, .006f, top: .006f), Stone) { Contour = .7f }.Moved(0, .14f, 0).TurnedZ(45 * index)),
    ];

    public static readonly Solid[] Pot = new Solid[]
    {
        new(Mesh3.Lathe([new(0, -.66f), new(.42f, -.66f), new(.62f, -.4f), new(.68f, 0), new(.6f, 0), new(.54f, -.36f), new(0, -.56f)], .14f),
            Ramp.Orange) { Casts = false },
        new Solid(Mesh3.Cylinder(.6f, .02f, .005f), PotInside) { Contour = 0, Casts = false }.Moved(0, -.11f, 0),
        new(Mesh3.Lathe([new(.58f, -.08f), new(.76f, -.08f), new(.76f, .08f), new(.58f, .08f), new(.58f, -.079f)], .06f), Ramp.Orange)
            { Gloss = .4f, Casts = false },
    }.TurnedX(-PotLean).Moved(0, PotRim, 0);

    public static readonly Solid[] Coil = [new(Mesh3.Ring(.2f, .03f), Ramp.Slate) { Gloss = .6f, Contour = .7f, Casts = false }];

    public static readonly Solid[] Foot = [new(Mesh3.Cylinder(.42f, .1f), Ramp.Wood) { Casts = false }];

    public static readonly Solid[] ShadowCatcher =
        [new Solid(Mesh3.Box(8, 4.8f, .1f, .02f)) { Finish = SolidFinish.Catch }.Moved(0, 1, WallDepth + .05f)];

    public static Solid[] Wall(Shape template)
    {
        if (!walls.TryGetValue(template, out var wall))
        {
            // The line has only as many corners as the balls need, and two on nearly one spot would crease the wall.
            var apart = template.Line.Where((corner, i) => i == 0 || Vector2.Distance(corner, template.Line[i - 1]) > .025f);
            var line = Outlines.Spline(apart, steps: 3);
            var rail = new Solid(Mesh3.Rail(line, 2 * Bodies.WallRadius, WallThickness, .058f), Porcelain) { Dim = .15f };
            walls[template] = wall = [rail.Moved(0, -WallThickness / 2, 0).TurnedX(-90)];
        }
        return wall;
    }

    /// <summary>It lies so far in front of the walls that its contour clears them.</summary>
    public static Solid[] Pin(float length) => new[]
    {
        new Solid(Mesh3.LyingCapsule(.052f, length - TipGap)) { Gloss = .8f }.Moved((TipGap - length) / 2, 0, 0),
        new Solid(Mesh3.Ring(.15f, .058f)) { Gloss = .9f }.TurnedX(90).Moved(.22f, 0, 0),
        new Solid(Mesh3.Cylinder(.078f, .07f, .025f)).TurnedZ(90).Moved(.03f, 0, 0),
    }.Moved(0, 0, -.13f);

    static Solid Painted(float radius, Sprite decal) =>
        new Solid(Mesh3.Ball(radius)) { Gloss = .9f, Dim = .15f, Decal = decal, DecalSize = new(2 * radius) }.TurnedX(-90);
}
