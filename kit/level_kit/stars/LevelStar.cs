/*
 * Draws a star from one of three sprites that are painted once and shared by the instances. A node
 * picks its sprite in Draw from IsWon and OnPaper and stretches it over its own area; MapStop
 * draws the gold and hollow sprites directly, without a node.
 */
namespace Tavo.Kit;

/// <summary>A thick star with ten facets; not won, it is a hollow.</summary>
public sealed class LevelStar : Node
{
    static readonly Shape Outline = Shape.Star(0, 0, 44, inner: .56f);
    /// <summary>
    /// Opacities of the dark and the light half of each point, indexed by the point's number in
    /// PaintGold, so both need five entries.
    /// </summary>
    static readonly float[] ShadedFacets = [.22f, .34f, .4f, .26f, .1f], LitFacets = [.7f, .4f, .08f, .25f, .7f];

    public LevelStar(float radius) => Size = new(2 * radius);

    public static Sprite Gold { get; } = Drawn(PaintGold);

    public static Sprite Hollow { get; } = Drawn(painter => PaintHollow(painter, Palette.Track, Colour.Hex(0x2A6C88)));

    public static Sprite PaperHollow { get; } = Drawn(painter => PaintHollow(painter, Colour.Hex(0xB98D55), Colour.Hex(0xE2BE88)));

    public bool IsWon { get; set; }

    public bool OnPaper { get; init; }

    /// <summary>
    /// IsWon is tested first, so a won star is gold on paper too.
    /// </summary>
    protected override void Draw(Painter painter) => painter.Draw(IsWon ? Gold : OnPaper ? PaperHollow : Hollow, Area);

    static Sprite Drawn(Action<Painter> paint) => Sprite.Centred(new(100), bleed: 8, paint);

    static void PaintHollow(Painter painter, Colour edge, Colour floor)
    {
        painter.Fill(Outline, edge, edge, 17);
        // The rim is painted before the clip and stays whole. The floor, moved down 2.5, is cut to
        // the star shape and leaves more of the rim showing at the top.
        painter.Clip(Shape.Star(0, 0, 52, inner: .59f));
        painter.Fill(Outline.Moved(0, 2.5f), floor, floor, 8);
    }

    static void PaintGold(Painter painter)
    {
        var gold = Ramp.Gold;
        painter.Stroke(Outline.Moved(0, 10), Palette.Shadow.WithAlpha(.3f), 16);
        painter.Stroke(Outline.Moved(0, 5), gold.Deep, 16);
        painter.Stroke(Outline, gold.Deep, 16);
        painter.Fill(Outline.Moved(0, 5), gold.Shade, gold.Shade, 9);
        painter.Fill(Outline, Brush.Vertical(gold.Light, gold.Base), Brush.Vertical((0, gold.Glow), (.35f, gold.Light), (1, gold.Base)), 9);
        for (int point = 0; point < 5; point++)
        {
            // Disposed at the end of each pass, so the turns do not add up: point 2 is drawn at
            // 144 degrees, with shade .4 and light .08.
            using var turned = painter.At(0, 0, degrees: 72 * point);
            // A triangle from the centre to the tip and the notch beside it, 36 degrees away; its
            // mirror image follows, so five turns cover the star with ten facets.
            painter.Fill(Shape.Parse("M0 0V-45L14.7 -20.2Z"), gold.Shade.WithAlpha(ShadedFacets[point]));
            painter.Fill(Shape.Parse("M0 0V-45L-14.7 -20.2Z"), gold.Glow.WithAlpha(LitFacets[point]));
        }
        painter.Highlight(-30, -10, 9, 4.6f, opacity: .95f, degrees: -8);
    }
}
