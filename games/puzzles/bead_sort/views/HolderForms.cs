namespace BeadSort;

/// <summary>One shape of holder: a pale floor with the colour's mark, a light wall and a coloured rim, and what beads meet of them.</summary>
sealed class HolderForms
{
    public const float FloorTop = .12f, WallHeight = .95f;

    const float WallWidth = .16f, SliceGap = .36f, BowlRadius = 2, MarkSize = 2.8f;

    /// <summary>Floor and walls reach far down, so that no fast bead is pushed out on their other side.</summary>
    const float Depth = 6;

    /// <summary>From a wall's inner face to the middle of the gap between two holders.</summary>
    const float Ridge = .44f;

    const float CountsUpTo = 2.1f;

    static readonly Dictionary<BeadHolderType, HolderForms> known = [];

    readonly Mesh3 floor;
    readonly Vector2[] corners;
    readonly bool isBowl;

    HolderForms(BeadHolderType type)
    {
        isBowl = type == BeadHolderType.bati;
        (var outline, corners) = type switch
        {
            BeadHolderType.squareHalf => Oblong(3.6f, 7.94f),
            BeadHolderType.squareOneForth => Oblong(3.6f, 5.55f),
            BeadHolderType.bati => (Circle(BowlRadius - .3f, 48), Circle(BowlRadius - .2f, 10)),
            _ => (Outlines.Softened(Slice(type, SliceGap, 20), .55f, closed: true, 4), Slice(type, Ridge, (int)Boards.Sweep(type) / 22)),
        };
        floor = Mesh3.Prism(outline, FloorTop, .02f);
        Wall = new(isBowl ? Bowl() : Mesh3.Rail(outline, WallWidth, WallHeight, .04f, closed: true)) { Dim = isBowl ? .2f : .1f };
        Rim = isBowl
            ? new Solid(Mesh3.Ring(BowlRadius, .18f)) { Dim = .2f }.Moved(0, WallHeight + .1f, 0)
            : new Solid(Mesh3.Rail(outline, .36f, .3f, .16f, closed: true)) { Dim = .2f }.Moved(0, WallHeight - .12f, 0);
        Hollow = Shape3.Prism(corners, CountsUpTo);
        Shell =
        [
            Shape3.Prism([.. corners.Select(corner => corner + Vector2.Normalize(corner) * Ridge)], Depth).Moved(0, FloorTop - Depth, 0),
            .. corners.Zip([.. corners[1..], corners[0]], WallBetween).SelectMany(pieces => pieces),
        ];
    }

    public Solid Wall { get; }

    public Solid Rim { get; }

    public Shape3[] Shell { get; }

    /// <summary>Where a bead is inside.</summary>
    public Shape3 Hollow { get; }

    public static HolderForms Of(BeadHolderType type) => known.GetValueOrDefault(type) ?? (known[type] = new(type));

    /// <summary>Whether a point, seen from above, lies within the walls' inner faces.</summary>
    public bool Surrounds(Vector2 point)
    {
        for (int i = 0; i < corners.Length; i++)
        {
            if (Vector2.Cross(corners[(i + 1) % corners.Length] - corners[i], point - corners[i]) < 0)
                return false;
        }
        return true;
    }

    public Ramp WallRamp(BeadType type)
    {
        var ramp = BeadArt.PlateOf(type);
        var pale = Colour.Lerp(ramp.Glow, ramp.Light, .3f);
        return isBowl
            ? new(pale, ramp.Glow, pale, ramp.Light, ramp.Deep)
            : new(Colour.White, Colour.White, Colour.White, Colour.Lerp(Colour.White, ramp.Glow, .8f), ramp.Shade);
    }

    /// <param name="heading">The holder's own, which the mark turns against to stay upright.</param>
    public Solid Floor(BeadType type, float heading)
    {
        var ramp = BeadArt.PlateOf(type);
        var pale = Colour.Lerp(ramp.Glow, type == BeadType.white ? ramp.Light : Colour.White, type == BeadType.black ? .6f : .35f);
        var inlay = Sprite.Drawn((Type: type, Heading: heading), new Vector2(256), static (painter, look) =>
        {
            using var upright = painter.At(128, 128, degrees: -look.Heading);
            painter.Fill(Shape.Flower(0, 0, 117, 12, .1f), BeadArt.PlateOf(look.Type).Light.WithAlpha(.4f));
            painter.Mark(look.Type, default, 119, Colour.White);
        });
        return new(floor, new(pale, pale, pale, ramp.Glow, ramp.Base)) { Contour = 0, Dim = .26f, Decal = inlay, DecalSize = new(MarkSize) };
    }

    /// <summary>A wall outside an anticlockwise outline, under an unseen roof ridge from which beads slide to one side or the other.</summary>
    static Shape3[] WallBetween(Vector2 from, Vector2 to)
    {
        var (way, middle) = ((to - from).AtHeight(0), (from + to) / 2);
        float length = way.Length() + Ridge, beam = Ridge * MathF.Sqrt(2);
        Shape3[] pieces =
        [
            Shape3.Box(1.6f * Ridge, Depth, length).Moved(.8f * Ridge, WallHeight - Depth / 2, 0),
            Shape3.Box(beam, beam, length).Turned(Maths3.Euler(0, 0, 45)).Moved(Ridge, WallHeight, 0),
        ];
        return [.. pieces.Select(piece => piece.Turned(Maths3.Facing(way)).Moved(middle.X, 0, middle.Y))];
    }

    static (Vector2[] Outline, Vector2[] Corners) Oblong(float width, float depth) =>
        (Outlines.Oblong(width, depth, .7f, steps: 5), Outlines.Oblong(width - WallWidth, depth - WallWidth, .45f, steps: 1));

    static Vector2[] Circle(float radius, int corners) => Outlines.Arc(default, radius, 0, 360, corners)[1..];

    /// <summary>A slice of the dish that points along z, <paramref name="gap"/> away from the lines that cut it.</summary>
    static Vector2[] Slice(BeadHolderType type, float gap, int steps)
    {
        float half = Boards.Sweep(type) / 2, radius = Boards.DishRadius + SliceGap - gap;
        float reach = half - float.RadiansToDegrees(MathF.Asin(gap / radius));
        var centre = new Vector2(0, -Boards.SliceMiddle);
        var arc = Outlines.Arc(centre, radius, 90 - reach, 90 + reach, steps);
        return type == BeadHolderType.circleHalf ? arc : [.. arc, centre + new Vector2(0, gap / float.SinPi(half / 180))];
    }

    static Mesh3 Bowl() =>
        Mesh3.Lathe([new(0, 0), new(1.6f, 0), new(2, .3f), new(2.08f, 1.05f), new(1.92f, 1.05f), new(1.84f, .4f), new(1.5f, .08f), new(0, .08f)], .3f);
}
