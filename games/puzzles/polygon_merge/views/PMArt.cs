/*
 * Draws the game's hexagon art: cells, numbered cards, the board's frame, the merge flash, and the
 * star and shield of the end screen. Hexagons start at Corner, which turns a radius and a count of
 * sixths into a point; Outline joins six such points sharply, Rounded bends them into arcs, and
 * the Hexagon extension fills the result. Each layer covers those painted before it, so the order
 * of the calls shapes the picture. Painters count y downwards, so lower moves a layer towards the
 * bottom.
 */
namespace PolygonMarge;

/// <summary>Hexagons, point up, drawn round the origin. A card or a cell has a radius of 68.</summary>
static class PMArt
{
    /// <summary>From a cell to its neighbour.</summary>
    public const float CellStep = 124;

    /// <summary>
    /// The box round a hexagon of radius 68: 2 * 68 = 136 high, and 68 times the root of 3, about
    /// 118, wide. A CellStep of 124 therefore leaves about 6 between neighbours.
    /// </summary>
    public static readonly Vector2 HexagonSize = new(118, 136);

    static readonly Ramp[] CardColors = [Ramp.Teal, Ramp.Blue, Ramp.Gold, Ramp.Red, Ramp.Purple, Ramp.Green];

    public static Sprite Cell { get; } = Sprite.Centred(HexagonSize, bleed: 4, painter =>
    {
        var sand = Colour.Hex(0xEBCD9B);
        painter.Hexagon(68, Colour.White, lower: 2.5f);
        painter.Hexagon(68, Colour.Hex(0xBE935C), lower: -1);
        painter.Hexagon(64.5f, sand, lower: 2.5f);
        painter.Fill(Shape.Flower(0, 3, 28), Colour.Hex(0xDFBB82));
        painter.Circle(0, 3, 10, sand);
    });

    /// <summary>Covers the cell that a card would land on.</summary>
    public static Sprite LitCell { get; } = Sprite.Centred(HexagonSize, bleed: 42, painter =>
    {
        var green = Ramp.Green;
        // The glow reaches 98 from the middle, 39 beyond the half width of 59, so the bleed of 42
        // has to be at least that large.
        painter.Glow(Vector2.Zero, 98, green.Light.WithAlpha(.6f), core: .5f);
        painter.Hexagon(71, green.Deep, round: 10);
        painter.Hexagon(67, green.Shade);
        painter.Hexagon(63.5f, Brush.Vertical(green.Glow, green.Light), lower: 3);
        painter.Fill(Shape.Flower(0, 3, 28), green.Base.WithAlpha(.5f));
        painter.Circle(0, 3, 10, green.Glow);
    });

    public static Sprite Flash { get; } = Sprite.Centred(new Vector2(240), bleed: 0, painter =>
    {
        painter.Glow(Vector2.Zero, 120, Colour.Hex(0xFFF3B8, .5f));
        painter.Stroke(Outline(88), Ramp.Gold.Light.WithAlpha(.7f), 16);
        painter.Stroke(Outline(88), Colour.White, 6);
    });

    /// <summary>The great star of the end screen.</summary>
    public static Sprite Star { get; } = Sprite.Centred(new Vector2(600), bleed: 0, painter =>
    {
        const float Radius = 276, Inner = .58f;
        var gold = Ramp.Gold;
        var star = Shape.Star(0, 0, Radius, inner: Inner);
        painter.Stroke(star, gold.Deep, 30);
        painter.Fill(star, gold.Base, gold.Base, 20);

        // The inner corner just left of the top point: 276 * .58 = 160 from the middle, turned
        // back by 36 degrees. The facet between middle, tip and notch lights only the left half of
        // a point, and the loop repeats it every 72 degrees.
        var notch = Vector2.Transform(new(0, -Radius * Inner), Matrix3x2.CreateRotation(-MathF.PI / 5));
        var facet = Shape.Polygon(Vector2.Zero, new(0, -Radius), notch);
        for (int point = 0; point < 5; point++)
        {
            using (painter.At(0, 0, degrees: 72 * point))
                painter.Fill(facet, gold.Light, gold.Light, 8);
        }
    });

    /// <summary>Carries the score on the end screen.</summary>
    public static Sprite Shield { get; } = Sprite.Centred(new Vector2(350, 400), bleed: 24, painter =>
    {
        var (gold, purple) = (Ramp.Gold, Ramp.Purple);
        painter.Hexagon(196, Palette.Shadow.WithAlpha(.35f), lower: 24, round: 26);
        painter.Hexagon(198, gold.Deep, lower: 10, round: 28);
        painter.Hexagon(198, gold.Deep, lower: -2, round: 28);
        painter.Hexagon(192, gold.Shade, lower: 10, round: 24);
        painter.Hexagon(192, Brush.Vertical(gold.Glow, gold.Light, gold.Base), lower: -2, round: 24);
        painter.Hexagon(170, purple.Deep, lower: -2, round: 18);
        painter.Hexagon(165, Brush.Vertical(purple.Light, purple.Base, purple.Shade), lower: -2, round: 15);
        painter.Fill(Shape.Flower(0, -2, 128, 16, .08f), purple.Glow.WithAlpha(.16f));
        painter.Highlight(-124, -70, length: 26, thickness: 10, degrees: -30);
    });

    /// <summary>From 7 on, all cards are ink.</summary>
    public static Ramp RampOf(int number) => number > CardColors.Length ? Ramp.Ink : CardColors[number - 1];

    /// <summary>
    /// Takes numbers from 1 up, because RampOf looks up number - 1. PaintCard starts at the
    /// sprite's corner and moves the origin to the middle itself.
    /// </summary>
    public static Sprite Card(int number) => Sprite.Drawn(number, HexagonSize, PaintCard, bleed: 12);

    /// <summary>Whether a point lies in the hexagon round the origin.</summary>
    public static bool HexagonHolds(float radius, Vector2 point)
    {
        // Folding the point into one quarter leaves two edges to test, the upright side and the
        // slanted one. For radius 68, x may reach 58.9, and there y may reach 68 - 34 = 34. Points
        // on the edge count as inside.
        var (x, y) = (MathF.Abs(point.X), MathF.Abs(point.Y));
        return x <= radius * MathF.Sqrt(3) / 2 && y <= radius - x / MathF.Sqrt(3);
    }

    /// <summary>The wooden frame, cut to the outline of the cells.</summary>
    public static void PaintFrame(Painter painter, IEnumerable<Vector2> cells)
    {
        var wood = Ramp.Wood;
        // A hair too large, so that neighbours melt into one outline.
        var cell = Outline(CellStep / MathF.Sqrt(3) + .2f);
        // Joins the cells into one shape, which needs at least one cell: Aggregate throws on an
        // empty sequence.
        var comb = cells.Select(middle => cell.Moved(middle.X, middle.Y)).Aggregate((whole, next) => whole.Union(next));

        // The shadow's fill and stroke overlap, so it is faded as one group. It reaches 24 + 20 =
        // 44 below the comb, within the 50 by which the bounds are grown.
        using (painter.Group(comb.Bounds.Grown(50), .38f))
            Band(24, Palette.Shadow, lower: 20);
        Band(26, wood.Deep, lower: 9);
        Band(26, wood.Deep);
        Band(23, wood.Shade, lower: 9);
        Band(23, wood.Glow);
        Band(22, Brush.Vertical(wood.Light, wood.Base), lower: 1.6f);
        Band(7, wood.Deep);
        Band(3, Colour.Hex(0xFFF6E4));

        // Half of a stroke lies outside the outline, so its width is twice the reach. Wider bands
        // must come first, or they would hide the narrower ones.
        void Band(float reach, Brush brush, float lower = 0) => painter.Fill(comb.Moved(0, lower), brush, brush, 2 * reach);
    }

    static void PaintCard(Painter painter, int number)
    {
        var ramp = RampOf(number);
        bool isInk = ramp == Ramp.Ink;
        var edge = isInk ? Ramp.Gold : ramp;

        painter.Translate(HexagonSize / 2);
        painter.Hexagon(68, Palette.Shadow.WithAlpha(.35f), lower: 10, round: 10);
        painter.Hexagon(68, edge.Deep, lower: 3, round: 10);
        painter.Hexagon(68, edge.Deep, lower: -4, round: 10);
        painter.Hexagon(64, edge.Shade, lower: 3);

        // Adds to the first shift, so the face and its number sit 4 higher, on the raised edge
        // painted above.
        painter.Translate(0, -4);
        painter.Hexagon(64, edge.Base);
        PaintFacets(painter, isInk ? ColouredFacets() : Facets(ramp));
        painter.Fill(Outline(47), Brush.Vertical(ramp.Light, ramp.Base), isInk ? edge.Light : ramp.Glow.WithAlpha(.55f), isInk ? 5 : 2);
        var style = TextStyle.Outlined(number < 10 ? 58 : 46, ramp) with { OutlineWidth = .085f, Puff = .03f };
        painter.Text($"{number}", 0, -1, style);
        painter.Highlight(-42, -31, length: 13, thickness: 6, degrees: -30);
    }

    /// <summary>Clockwise from the top.</summary>
    static Colour[] Facets(Ramp ramp) =>
        [ramp.Light, ramp.Base, ramp.Shade.WithAlpha(.8f), ramp.Shade.WithAlpha(.45f), ramp.Light.WithAlpha(.7f), ramp.Glow.WithAlpha(.8f)];

    static Colour[] ColouredFacets() =>
        [Ramp.Red.Light, Ramp.Purple.Base, Ramp.Green.Base, Ramp.Teal.Base, Ramp.Blue.Light, Ramp.Gold.Light];

    static void PaintFacets(Painter painter, Colour[] colours)
    {
        using var clipped = painter.Save();
        // The facets run out to 66 and are cut back to the rounded edge at 64, so no gap shows at
        // the rim. Facet 5 ends at corner 6, a full turn, which is the top again.
        painter.Clip(Rounded(64, 7));
        foreach (var (index, colour) in colours.Index())
            painter.Fill(Shape.Polygon(Corner(66, index), Corner(66, index + 1), Corner(47, index + 1), Corner(47, index)), colour);
    }

    static void Hexagon(this Painter painter, float radius, Brush brush, float lower = 0, float round = 7) =>
        painter.Fill(Rounded(radius, round).Moved(0, lower), brush);

    static Shape Outline(float radius) => Shape.Polygon([.. Enumerable.Range(0, 6).Select(index => Corner(radius, index))]);

    /// <summary>
    /// Each corner becomes an arc of nine points, from half a sixth before it to half a sixth
    /// after. Its centre is drawn in by round * 2 / root of 3, about 8.1 for a round of 7, which
    /// keeps the flat sides where the sharp hexagon has them.
    /// </summary>
    static Shape Rounded(float radius, float round) => Shape.Polygon(
    [
        .. from corner in Enumerable.Range(0, 6)
           from step in Enumerable.Range(-4, 9)
           select Corner(radius - round * 2 / MathF.Sqrt(3), corner) + Corner(round, corner + step / 8f),
    ]);

    /// <summary>Sixths of a turn count clockwise from the top.</summary>
    static Vector2 Corner(float radius, float sixths) => radius * new Vector2(float.SinPi(sixths / 3), -float.CosPi(sixths / 3));
}
