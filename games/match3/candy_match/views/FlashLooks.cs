/*
 * Draws the board's short effects, each as a method that fits FlashLook and works out its whole
 * look from the share of life passed, keeping no state between frames. Measures are for a cell 80
 * wide with the effect at the origin, since FlashLayer moves, turns and scales the painter first.
 * Beam, Sparkle and Flower share the Spread and Fading curves. The costlier shapes are sprites
 * made once, which Warm prepares at the size of the real cell.
 */
namespace CandyMatch;

/// <summary>How the board's short effects look.</summary>
static class FlashLooks
{
    /// <summary>
    /// Points turns its share back into seconds with PointsSeconds, and SpreadShare is worked out
    /// from BlastSeconds. A Flash given another length therefore has those phases stretched or
    /// squeezed.
    /// </summary>
    public const float BurstSeconds = .18f, BlastSeconds = .45f, RaySeconds = .3f, PointsSeconds = 1.5f, HighlightSeconds = .45f;

    const float Cell = FlashLayer.DrawnCell, BeamWidth = 104, BeamLength = 10 * Cell;

    /// <summary>The share of a blast's life in which it spreads; then it fades.</summary>
    const float SpreadShare = .25f / BlastSeconds;

    /// <summary>
    /// Clear is pink without alpha, so the beam's edge keeps its hue while it fades out.
    /// </summary>
    static readonly Colour Clear = Ramp.Pink.Base.WithAlpha(0), Rose = Ramp.Pink.Base.WithAlpha(.7f);

    static readonly Brush BeamLight = Brush.Vertical(
        (0, Clear), (.18f, Rose), (.3f, Ramp.Orange.Base), (.38f, Ramp.Gold.Light), (.46f, Colour.White),
        (.54f, Colour.White), (.62f, Ramp.Gold.Light), (.7f, Ramp.Orange.Base), (.82f, Rose), (1, Clear));

    // As pictures: a gradient of a new kind would have the graphics card compile a shader in the middle of a cascade.
    static readonly Sprite Band = Sprite.Drawn(new Vector2(BeamLength, BeamWidth), painter =>
        painter.Fill(new Rect(0, 0, BeamLength, BeamWidth), BeamWidth / 4, BeamLight));

    static readonly Sprite Arrowhead = Sprite.Drawn(new Vector2(44, 60), bleed: 6, paint: painter =>
        painter.Fill(Shape.Parse("M10 0L44 30L10 60L20 30Z"), Brush.Vertical(Ramp.Gold.Glow, Ramp.Gold.Light), Ramp.Gold.Deep, 4));

    static readonly Sprite Spark = Sprite.Drawn(new Vector2(240), painter =>
    {
        var middle = new Vector2(120);
        painter.Glow(middle, 116, Ramp.Gold.Light, core: .3f);
        painter.Rays(middle, 120, Ramp.Gold.Glow.WithAlpha(.8f), count: 12);
        painter.Stroke(Shape.Flower(120, 120, 62), Colour.White, 6);
        painter.Fill(Shape.Star(120, 120, 50, points: 8, inner: .42f), Colour.White, Ramp.Gold.Light, 5);
    });

    static readonly Sprite Bloom = Sprite.Drawn(new Vector2(3 * Cell), bleed: 8, paint: painter =>
        painter.Fill(Shape.Flower(120, 120, 120), Brush.Radial(Colour.White, Ramp.Gold.Light.WithAlpha(.8f)), Colour.White, 10));

    public static void Warm(float cell)
    {
        // Each sprite has its own size, given for a cell of 80: at a cell of 64, the Spark of 240
        // is warmed at 192.
        foreach (var sprite in (ReadOnlySpan<Sprite>)[Band, Arrowhead, Spark, Bloom])
            Sprite.Warm([sprite], sprite.Size * cell / Cell);
    }

    /// <summary>A piece swells for a third of the time and is gone in the rest.</summary>
    public static void Burst(Painter painter, in Flash flash, float share)
    {
        // Stays 0 for the first third and then runs to 1. The swelling ends at 1 + .45 / 3 = 1.15,
        // just where the shrinking begins, so the scale does not jump.
        float going = MathF.Max(0, share * 1.5f - .5f);
        painter.Scale(going == 0 ? 1 + .45f * share : float.Lerp(1.15f, .3f, going * going));
        painter.Fade(1 - going * going);
        painter.Draw(flash.Sprite!, Vector2.Zero, Cell * CandyArt.SweetShare);
    }

    /// <summary>A cherry or a hazelnut drops out of the box.</summary>
    public static void Leave(Painter painter, in Flash flash, float share)
    {
        // InBack first pulls a little the other way, so the piece lifts before it drops by one
        // cell. It stays opaque for two thirds of the time.
        painter.Translate(0, Cell * Ease.InBack.At(share));
        painter.Fade(MathF.Min(1, 3 * (1 - share)));
        painter.Draw(flash.Sprite!, Vector2.Zero, Cell * CandyArt.SweetShare);
    }

    /// <summary>A booster comes down on a cell.</summary>
    public static void Strike(Painter painter, in Flash flash, float share)
    {
        // The fall ends at a share of about .71. The booster then rests upright at 1.2 cells, and
        // fades in the last fifth.
        float falling = Ease.InQuad.At(MathF.Min(1, share * 1.4f));
        painter.Rotate(50 * (1 - falling));
        painter.Scale(float.Lerp(1, .6f, falling));
        painter.Fade(MathF.Min(1, 5 * (1 - share)));
        painter.Draw(flash.Sprite!, Vector2.Zero, 2 * Cell);
    }

    /// <summary>A ribbon's beam opens, and two arrowheads run to the edges.</summary>
    public static void Beam(Painter painter, in Flash flash, float share)
    {
        // The beam opens in length and width together; later Fading makes it thinner but not
        // shorter. Reach is measured in drawn units, 80 to a cell.
        float spread = Spread(share), width = BeamWidth * spread * Fading(share);
        float left = flash.Reach.Left * spread, right = flash.Reach.Right * spread;
        painter.Draw(Band, new Rect(-left, -width / 2, left + right, width));
        painter.Fade(Fading(share));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // A scale of -1 turns the arrowhead, drawn pointing right, to face the left edge.
            using (painter.At(side < 0 ? -left : right, 0, scale: side))
                painter.Draw(Arrowhead, Vector2.Zero, Arrowhead.Size.Y);
        }
    }

    public static void Sparkle(Painter painter, in Flash flash, float share) => Grow(painter, Spark, share);

    public static void Flower(Painter painter, in Flash flash, float share) => Grow(painter, Bloom, share);

    /// <summary>From a colour bomb to one of its sweets.</summary>
    public static void Ray(Painter painter, in Flash flash, float share)
    {
        // The tip arrives after a third of the time. The ray is drawn along the x axis; its
        // direction comes from the flash's Degrees, which FlashLayer applies.
        var tip = new Vector2(flash.Reach.Right * MathF.Min(1, share * 3), 0);
        painter.Fade(Fading(share));
        painter.Line(default, tip, flash.Colour.WithAlpha(.7f), 11);
        painter.Line(default, tip, Colour.White, 4);
        painter.Ring(tip, 34 * share + 8, Colour.White, 4);
    }

    public static void Points(Painter painter, in Flash flash, float share)
    {
        // The text rises by .3 of a cell in the first .6 seconds, stays opaque until 1 second and
        // fades over the last half second.
        float seconds = share * PointsSeconds;
        painter.Fade(MathF.Min(1, 2 * (PointsSeconds - seconds)));
        painter.Translate(0, -.3f * Cell * Ease.OutQuad.At(MathF.Min(1, seconds / .6f)));
        painter.Text(flash.Text, 0, 0, TextStyle.Outlined(30, Ramp.Ink) with { Colour = flash.Colour, OutlineWidth = .13f });
    }

    /// <summary>Under a swapped sweet: it grows, rests and shrinks, a third of the time each.</summary>
    public static void Highlight(Painter painter, in Flash flash, float share)
    {
        // Taking the smaller of share and 1 - share mirrors the growth into the shrinking. At rest
        // the flower is .42 * 240, about 101 units or 1.26 cells wide.
        painter.Scale(Ease.OutQuad.At(MathF.Min(1, 3 * MathF.Min(share, 1 - share))) * .42f);
        painter.Fade(.7f);
        painter.Draw(Bloom, Vector2.Zero, 3 * Cell);
    }

    static void Grow(Painter painter, Sprite sprite, float share)
    {
        painter.Scale(float.Lerp(.2f, 1, Spread(share)));
        painter.Rotate(30 * share);
        painter.Fade(Fading(share));
        painter.Draw(sprite, Vector2.Zero, 3 * Cell);
    }

    /// <summary>
    /// With SpreadShare at .25 / .45, about .56, spreading is complete just when Fading starts to
    /// fall from 1. At a share of .75, Spread gives 1 and Fading about .56.
    /// </summary>
    static float Spread(float share) => Ease.OutQuad.At(MathF.Min(1, share / SpreadShare));

    static float Fading(float share) => MathF.Min(1, (1 - share) / (1 - SpreadShare));
}
