/*
 * Paints the menu's picture in layers: the tilted floor, a fixed position of boxes, lines and
 * dots, a pencil over them, and two tokens outside the tilt. The position comes from Sketch, where
 * the parity of the indices tells boxes, lines and dots apart; PaintSketch places each one and
 * SpriteAt picks its sprite. Every shape is drawn relative to the painter's current placement, so
 * each placement is held by a using that ends with the drawing it belongs to.
 */
using Tavo.Kit;

namespace BoxLine;

/// <summary>The menu's picture: a small board at a slant, and a pencil that is about to close a box.</summary>
sealed class BLMenuToy : Drawing
{
    const int Cells = 3;
    const float Cell = 112, Margin = 36;

    /// <summary>Dots, lines and boxes as they lie: r and b for the two players, a capital for the newest line.</summary>
    static readonly string[] Sketch =
    [
        "+r+b+b+",
        "rrb bbr",
        "+r+r+b+",
        "b r   b",
        "+b+R+ +",
        "rbb    ",
        "+b+ +r+",
    ];

    public BLMenuToy() : base(Paint)
    {
        Size = new(620, 640);
        Cached = true;
    }

    static void Paint(Painter painter)
    {
        using (painter.At(300, 312, degrees: -7))
        {
            // 3 * 112 + 2 * 36 makes 408 a side, so the outermost dots, 168 from the centre, keep
            // 36 to the edge.
            var floor = new Vector2(Cells * Cell + 2 * Margin);
            painter.Draw(BLArt.Floor(floor), Rect.Around(Vector2.Zero, floor));
            PaintSketch(painter);
            // The tip lands at about (69, 43). The middle box reaches from -56 to 56 and lacks
            // only its right side, row 3, column 4 of Sketch, so the pencil stands beside that
            // gap. A changed sketch needs a new place here.
            using (painter.At(Cell * .62f, Cell * .38f, degrees: -38))
                PaintPencil(painter, Ramp.Gold, lead: Ramp.Red);
        }

        PaintToken(painter, new(78, 548), degrees: -16, PlayerColour.Red);
        PaintToken(painter, new(512, 556), degrees: 13, PlayerColour.Blue);
    }

    static void PaintSketch(Painter painter)
    {
        // Boxes lie at two odd indices, lines at one, dots at none; that is also their order from back to front.
        var things =
            from row in Enumerable.Range(0, Sketch.Length)
            from column in Enumerable.Range(0, Sketch[row].Length)
            orderby row % 2 + column % 2 descending
            select (row, column);

        foreach (var (row, column) in things)
        {
            bool isUpright = row % 2 > column % 2;
            // Index 3 is the centre and one index is half a cell: row 4, column 3 lies at (0, 56).
            // The placement ends with each pass, so they do not add up.
            using var placed = painter.At(new Vector2(column - Cells, row - Cells) * Cell / 2, Cell / 100, isUpright ? 90 : 0);
            if (SpriteAt(row, column) is { } sprite)
                painter.Draw(sprite, Rect.Around(Vector2.Zero, sprite.Size));
        }
    }

    static Sprite? SpriteAt(int row, int column)
    {
        char letter = Sketch[row][column];
        var owner = letter == 'b' ? PlayerColour.Blue : PlayerColour.Red;
        // Boxes are tested first: a blank box still gets a tile, while a blank line gives null and
        // is not drawn. The tiles alternate like a chessboard: 1 + 1 leaves 2, ivory; 1 + 3 leaves
        // 0, sand.
        return (IsBox: row % 2 == 1 && column % 2 == 1, letter) switch
        {
            (true, ' ') => BLArt.EmptyBox((row + column) % 4 == 2 ? BLArt.Ivory : BLArt.Sand),
            (true, _) => BLArt.OwnedBox(owner),
            (_, '+') => BLArt.Stud(BLArt.Pearl),
            (_, ' ') => null,
            (_, 'R') => BLArt.NewestLine(owner),
            _ => BLArt.OlderLine(owner),
        };
    }

    /// <summary>From its point at the origin to the right.</summary>
    static void PaintPencil(Painter painter, Ramp body, Ramp lead)
    {
        var outline = Shape.Parse("M0 0L58 -25H236A18 18 0 0 1 254 -7V7A18 18 0 0 1 236 25H58Z");
        painter.Fill(outline.Moved(-4, 15), Palette.Shadow.WithAlpha(.28f));
        painter.Fill(outline, Brush.Vertical(Ramp.Wood.Glow, Ramp.Wood.Light), Ramp.Wood.Deep, 11);

        // The shapes below overrun the outline and rely on this cut: the circle becomes the
        // pointed lead, and the square end gets its round corners.
        painter.Clip(outline);
        painter.Circle(0, 0, 24, Brush.Vertical(lead.Light, lead.Shade));
        painter.Fill(new Rect(58, -25, 142, 17), 8, body.Light);
        painter.Fill(new Rect(52, -9, 148, 18), 9, body.Base);
        painter.Fill(new Rect(58, 8, 142, 17), 8, body.Shade);
        painter.Fill(new Rect(210, -25, 44, 50), Brush.Vertical(Ramp.Pink.Light, Ramp.Pink.Base, Ramp.Pink.Shade));
        // Comes last because it covers both joints, the shaft's end at 200 and the start of the
        // pink end at 210.
        painter.Fill(new Rect(190, -25, 26, 50), Brush.Vertical(Ramp.Slate.Glow, Ramp.Slate.Light, Ramp.Slate.Shade));
        painter.Highlight(78, -20, length: 34, thickness: 6);
    }

    static void PaintToken(Painter painter, Vector2 place, float degrees, PlayerColour colour)
    {
        const float Side = 96;
        using var placed = painter.At(place, degrees: degrees);
        painter.Fill(Rect.Around(new Vector2(3, 8), new Vector2(Side)), 20, Palette.Shadow.WithAlpha(.34f));
        painter.Draw(BLArt.Token(colour), Vector2.Zero, Side);
    }
}
