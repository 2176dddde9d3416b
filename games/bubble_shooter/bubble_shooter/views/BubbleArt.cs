/*
 * Makes and draws the bubble pictures. A BubbleLook goes through Body to PaintBody, which paints
 * shadow, ball, mark and cover into a still sprite; Draw shows that sprite and adds what moves or
 * counts on top. Warm works out through Fates which looks a level can reach and has their sprites
 * made beforehand. Colours index Ramps and Marks by their number less one, so both tables must
 * follow the order of BubbleColor.
 */
using Tavo.Kit;
using Outline = Tavo.Platform.Shape;

namespace BubbleShooter;

/// <summary>The bubbles of every kind and colour. Each is drawn on a grid of 100, in which its ball is 93 across.</summary>
static class BubbleArt
{
    /// <summary>Of a bubble in the grid, in world units.</summary>
    public const float Size = .5f;

    const string Folder = "games/bubble_shooter/bubble_shooter/art";
    const float BallSize = 93, HoleTurnSeconds = 3;

    static readonly Vector2 Grid = new(100), Middle = new(50);

    /// <summary>With a mark, even an empty one, a ball keeps its highlight clear of the middle.</summary>
    static readonly Sprite NoMark = Sprite.Drawn(Vector2.One, _ => { });

    /// <summary>
    /// RightHalf clips the second colour along an S-shaped edge, and Seam is the white line over
    /// that edge.
    /// </summary>
    static readonly Outline RightHalf = Outline.Parse("M50 2C28 30 72 70 50 98H100V2Z"), Seam = Outline.Parse("M47 8C33 33 67 67 53 92");

    /// <summary>
    /// Outlines centred on the origin, so that PaintBall can move and scale them. The flower is
    /// five circles at steps of .4 half-turns, which is 72 degrees.
    /// </summary>
    static readonly Outline[] Marks =
    [
        Enumerable.Range(0, 5)
            .Select(petal => Outline.Circle(14.5f * float.SinPi(petal * .4f), -14.5f * float.CosPi(petal * .4f), 9.5f))
            .Aggregate((flower, petal) => flower.Union(petal)),
        Outline.Parse("M-19 19C-26 -10 -4 -22 20 -20C22 4 10 26 -19 19Z"),
        Outline.Parse("M6 -21A21.5 21.5 0 1 0 21 7A17 17 0 0 1 6 -21Z"),
        Outline.Star(0, 2, 24),
        Outline.Parse("M0 21C-30 2 -24 -19 -11 -19C-5 -19 -1 -15 0 -11C1 -15 5 -19 11 -19C24 -19 30 2 0 21Z"),
        Outline.Parse("M0 -24L20 0L0 24L-20 0Z"),
    ];

    static readonly Ramp[] Ramps = [Ramp.Red, Ramp.Green, Ramp.Purple, Ramp.Gold, Ramp.Pink, Ramp.Blue];

    /// <summary>
    /// NORMAL and COUNTER_BUBBLE have no entry, so CoverOf gives null for them.
    /// </summary>
    static readonly Dictionary<BubbleType, Sprite> Covers = new()
    {
        [BubbleType.CHAINED] = Symbol("chain"),
        [BubbleType.DOUBLE_CHAINED] = Symbol("lock-chain"),
        [BubbleType.STONE] = Symbol("stone"),
        [BubbleType.DIAMOND] = Symbol("diamond"),
        [BubbleType.BLACK_HOLE] = Symbol("black-hole"),
        [BubbleType.WATER_BUBBLE] = Symbol("water"),
        [BubbleType.SLIME] = Symbol("slime"),
        [BubbleType.ICE] = Symbol("ice"),
    };

    public static Sprite Bomb { get; } = Symbol("bomb");

    public static Sprite FireSprite { get; } = Symbol("fire-ball");

    public static Sprite Flame { get; } = Symbol("flame");

    public static Sprite Aim { get; } = Symbol("aim");

    public static Sprite SwapArrows { get; } = Symbol("swap");

    public static Sprite Sky { get; } = Symbol("sky", "evening");

    public static Sprite LotusBack { get; } = Symbol("lotus-back", "evening");

    public static Sprite LotusFront { get; } = Symbol("lotus-front", "evening");

    public static Sprite Symbol(string name, string sheet = "bubbles") => Sprite.Load($"{Folder}/{sheet}.svg#{name}");

    /// <summary>
    /// NONE has no place in the table and gets slate; colours 1 to 6 take positions 0 to 5.
    /// </summary>
    public static Ramp RampOf(BubbleColor color) => color == BubbleColor.NONE ? Ramp.Slate : Ramps[(int)color - 1];

    /// <summary>What lies over the ball of a kind, or takes its place.</summary>
    public static Sprite? CoverOf(BubbleType type) => Covers.GetValueOrDefault(type);

    /// <summary>Draws a bubble with what moves on it: water sways, a diamond glints, a black hole turns.</summary>
    public static void Draw(Painter painter, BubbleLook look, Vector2 centre, float size)
    {
        if (look.Type == BubbleType.BLACK_HOLE)
        {
            // A black hole has no ball, just its turning picture. The remainder keeps the angle
            // within one turn: after 4 seconds -480 becomes -120.
            using (painter.At(centre, degrees: -360 * Clock.Time / HoleTurnSeconds % 360))
                painter.Draw(Covers[look.Type], Vector2.Zero, size);
            return;
        }

        painter.Draw(Body(look), centre, size);
        // The position shifts the phase, so bubbles side by side don't move in step: one size
        // further right is one radian ahead.
        float wave = MathF.Sin(Clock.Time * 2.4f + centre.X / size);
        if (look.Type == BubbleType.COUNTER_BUBBLE)
        {
            // The number is a sprite of its own, so a countdown changes it without repainting the
            // ball.
            painter.Draw(CounterSprite(look.Count, look.Color), centre, size);
        }
        else if (look.Type == BubbleType.WATER_BUBBLE)
        {
            using (painter.At(centre, degrees: 7 * wave))
                painter.Draw(Covers[look.Type], Vector2.Zero, size);
        }
        else if (look.Type == BubbleType.DIAMOND && wave > 0)
        {
            using var faded = painter.Save();
            // The cube makes the glint brief: half a wave gives an opacity of just .125. The saved
            // state is restored at the end of the block, so the fade doesn't reach later bubbles.
            painter.Fade(wave * wave * wave);
            painter.Draw(Pieces.Sparkle, centre + new Vector2(.2f, .14f) * size, size * .45f);
        }
    }

    /// <summary>Has the pictures of a level's bubbles made, of all that they can turn into, and of the shots.</summary>
    public static void Warm(IReadOnlyList<BubbleLook> level)
    {
        var plain = Enumerable.Range(1, Ramps.Length).Select(color => new BubbleLook(BubbleType.NORMAL, (BubbleColor)color));
        Sprite[] shots = [.. plain.Select(Body), Bomb, FireSprite];
        // Water and ice count as possible fates only if the level holds them, which keeps the list
        // of sprites short.
        BubbleType[] spreading = [.. level.Select(look => look.Type).Intersect([BubbleType.WATER_BUBBLE, BubbleType.ICE])];
        var bodies = level.Concat(plain).Distinct().SelectMany(look => Fates(look, spreading)).Select(Body);
        // A counter that starts at 3 needs the numbers 3, 2 and 1; a count of 0 adds none.
        var numbers = level.SelectMany(look => Enumerable.Range(1, look.Count).Select(count => CounterSprite(count, look.Color)));
        Sprite.Warm(bodies.Concat(numbers).Concat(Covers.Values).Concat(shots).Distinct(), new(Size * Screen.UnitsPerWorld));
        // The shots also appear at two other sizes, loaded and waiting, and are made for those
        // too.
        Sprite.Warm(shots, new(ShootBubbleScript.LoadedSize * Screen.UnitsPerWorld));
        Sprite.Warm(shots, new(ShootBubbleScript.WaitingSize * Screen.UnitsPerWorld));
    }

    /// <summary>A bubble as it is, and as hits, water, frost and time may leave it.</summary>
    static IEnumerable<BubbleLook> Fates(BubbleLook look, BubbleType[] spreading)
    {
        yield return look;
        // Without a colour, as with stone, a bubble is given no further looks.
        if (look.Color == BubbleColor.NONE)
            yield break;

        // In a level with water, a red double-chained bubble yields itself, red water, red normal
        // and, below, red chained.
        foreach (var type in spreading.Append(BubbleType.NORMAL))
            yield return look with { Type = type };
        if (look.Type == BubbleType.DOUBLE_CHAINED)
            yield return look with { Type = BubbleType.CHAINED };
        // A counter may also end as a diamond, which has no colour.
        if (look.Type == BubbleType.COUNTER_BUBBLE)
            yield return new(BubbleType.DIAMOND, BubbleColor.NONE);
    }

    /// <summary>
    /// Clearing the count lets counters of one colour share a body, whatever number they show.
    /// </summary>
    static Sprite Body(BubbleLook look) => Sprite.Drawn(look with { Count = 0 }, Grid, PaintBody, bleed: 10);

    static Sprite CounterSprite(int count, BubbleColor color) =>
        Sprite.Drawn((count, color), Grid, static (painter, key) => PaintNumber(painter, key.count, RampOf(key.color)));

    static void PaintBody(Painter painter, BubbleLook look)
    {
        painter.Circle(51.5f, 57, 45, Palette.Shadow.WithAlpha(.22f));
        // Tested first, because a two-coloured bubble has its first colour set as well. With no
        // colour at all, just the shadow and the cover are painted.
        if (look.Color2 != BubbleColor.NONE)
            SetMulticolorBubbleSprite(painter, look);
        else if (look.Color != BubbleColor.NONE)
            SetSingleColor(painter, look);
        // Water's cover is left out because Draw adds it swaying; painted here too, it would show
        // twice.
        if (look.Type != BubbleType.WATER_BUBBLE && CoverOf(look.Type) is { } cover)
            painter.Draw(cover);
    }

    /// <summary>
    /// Under ice the ball shrinks to .89, about 83 across instead of 93, which leaves a rim for the
    /// frost.
    /// </summary>
    static void SetSingleColor(Painter painter, BubbleLook look) =>
        PaintBall(painter, look.Color, look.Type == BubbleType.ICE ? .89f : 1, MarkPlace(look.Type));

    static void SetMulticolorBubbleSprite(Painter painter, BubbleLook look)
    {
        // The first colour is painted as a whole ball and the second over its right half. The clip
        // ends with the block, so the seam is stroked at full width.
        PaintBall(painter, look.Color, 1, (-19, 9, .64f));
        using (painter.Save())
        {
            painter.Clip(RightHalf);
            PaintBall(painter, look.Color2, 1, (20, -6, .64f));
        }
        painter.Stroke(Seam, Colour.White, 3);
    }

    /// <summary>The mark makes way for what covers the middle.</summary>
    static (float X, float Y, float Scale) MarkPlace(BubbleType type) => type switch
    {
        BubbleType.CHAINED => (11, 21, .62f),
        BubbleType.DOUBLE_CHAINED or BubbleType.COUNTER_BUBBLE => (0, 28, .52f),
        BubbleType.WATER_BUBBLE => (-3, -13, .8f),
        BubbleType.SLIME => (-7, 16, .76f),
        _ => (0, 2, 1),
    };

    /// <summary>
    /// The colour must not be NONE, which has no mark. The second transform works inside the first,
    /// so a mark shrinks with its ball: in a two-coloured bubble it is .64 * .88, about .56 of its
    /// drawn size.
    /// </summary>
    static void PaintBall(Painter painter, BubbleColor color, float scale, (float X, float Y, float Scale) place)
    {
        var (ramp, mark) = (RampOf(color), Marks[(int)color - 1]);
        using var centred = painter.At(Middle, scale);
        painter.Draw(Pieces.Ball(ramp, NoMark), Vector2.Zero, BallSize);

        using var placed = painter.At(place.X, place.Y, place.Scale * .88f);
        // A dark copy 3 lower, painted first, shows as an edge beneath the light mark.
        painter.Fill(mark.Moved(0, 3), ramp.Deep.WithAlpha(.3f));
        painter.Fill(mark, Colour.Lerp(ramp.Light, Colour.White, .34f));
    }

    static void PaintNumber(Painter painter, int count, Ramp ramp)
    {
        // The larger disc leaves a rim of 3.5 around the pale one.
        painter.Circle(50, 40, 25.5f, ramp.Deep);
        painter.Circle(50, 40, 22, Brush.Vertical(Colour.White, Ramp.Cream.Base));
        // Two digits get smaller type, to stay inside the disc of 44 across.
        painter.Text($"{count}", 50, 40, new TextStyle(count < 10 ? 35 : 29, ramp.Deep, FontWeight.ExtraBold) { Puff = .02f });
    }
}
