/*
 * Paints a still picture from back to front: foot, body, falling disc and board front under the
 * Slant transform, then the loose stacks in the picture's own units. Depth comes from shifting
 * flat shapes along Thickness, where 0 is the board's front and 1 its back. The front itself is
 * drawn with C4Art and C4Layout, so changes there show up here too.
 */
using Tavo.Kit;
using static Connect4.C4Layout;

namespace Connect4;

/// <summary>The menu's picture: the board at a slant, one move from a win, with spare discs lying round it.</summary>
sealed class C4MenuToy : Drawing
{
    const float Zoom = .69f;
    /// <summary>
    /// Must fit Discs: a red piece in column 4 comes to rest in row 2 and completes the diagonal
    /// with row 3 column 3, row 4 column 2 and row 5 column 1.
    /// </summary>
    const int FallingColumn = 4;

    static readonly C4Layout Layout = new(rows: 6, columns: 7);
    static readonly string[] Discs = [".......", ".......", "...y.y.", "..yrrry", ".yryyry", "rryryrr"];

    /// <summary>From the board's own units to the picture's: narrowed, rising to the right, and set on the flower.</summary>
    static readonly Matrix3x2 Slant =
        Matrix3x2.CreateTranslation(-Layout.Cells.Centre) * new Matrix3x2(.93f * Zoom, -.12f * Zoom, 0, Zoom, 316, 312);

    /// <summary>From the board's front to its back, in its own units.</summary>
    static readonly Vector2 Thickness = new(-46, -28);

    public C4MenuToy() : base(Paint)
    {
        Size = new(600, 640);
        Cached = true;
    }

    static void Paint(Painter painter)
    {
        using (painter.Save())
        {
            painter.Transform(Slant);
            PaintFoot(painter);
            PaintBody(painter);
            PaintFallingDisc(painter);
            PaintFront(painter);
        }

        PaintStack(painter, new(66, 564), 48, PlayerColour.Red, height: 3);
        PaintStack(painter, new(524, 570), 48, PlayerColour.Yellow, height: 2);
        PaintStack(painter, new(426, 602), 43, PlayerColour.Red, height: 1);
        PaintStack(painter, new(176, 604), 43, PlayerColour.Yellow, height: 1);
    }

    static void PaintFoot(Painter painter)
    {
        // Depths outside 0 to 1 make the beam stick out on both sides of the board: -0.4 shifts it
        // by (18.4, 11.2) to the front, 1.3 by (-59.8, -36.4) to the back.
        const float Corner = 18, Back = 1.3f, Front = -.4f;
        var wood = Ramp.Wood;
        var beam = new Rect(Layout.Frame.X - 26, Layout.Frame.Bottom - 24, Layout.Frame.Width + 52, 61);

        painter.Fill(AtDepth(beam.Grown(12).Moved(0, 20), .3f), 26, Palette.Shadow.WithAlpha(.3f));
        // The box grown by 5 goes first, so that its dark edge remains as a contour round the
        // lighter one.
        Extrude(painter, beam.Grown(5), Corner + 5, wood.Deep, Back, Front);
        Extrude(painter, beam, Corner, wood.Light, Back, Front);
        painter.Fill(AtDepth(beam, Front), Corner, Brush.Vertical(wood.Base, wood.Shade));
    }

    static void PaintBody(Painter painter)
    {
        var blue = Ramp.Blue;
        var side = Brush.Vertical((0, blue.Glow), (.05f, blue.Light), (.3f, blue.Base), (1, blue.Shade));
        Extrude(painter, Layout.Frame.Grown(5), C4Art.Corner + 5, blue.Deep, back: 1, front: 0);
        Extrude(painter, Layout.Frame, C4Art.Corner, side, back: 1, front: 0);

        for (int column = 0; column < Layout.columns; column++)
        {
            var slot = Rect.Around(SlotOf(column), new Vector2(Cell * .8f, 7));
            painter.Fill(slot, 3.5f, column == FallingColumn ? blue.Deep : blue.Shade);
        }
    }

    static void PaintFallingDisc(Painter painter)
    {
        using var inSlot = painter.At(SlotOf(FallingColumn));
        // The clip ends at the slot's middle. The disc reaches from -65 to 25, so its lowest 25
        // units vanish as if already inside the board.
        painter.Clip(new Rect(-Cell, -2 * Cell, 2 * Cell, 2 * Cell));
        painter.Draw(Pieces.Disc(PlayerColour.Red), new Vector2(0, -20), Cell);

        var trail = Colour.White.WithAlpha(.85f);
        painter.Line(-31, -82, -31, -108, trail, 8);
        painter.Line(0, -90, 0, -132, trail, 8);
        painter.Line(31, -82, 31, -108, trail, 8);
    }

    static void PaintFront(Painter painter)
    {
        // The discs go between back and face, because they are wider than the holes (82.8 against
        // 72.9) and the face has to cover their edges.
        painter.Draw(C4Art.Back(Layout));
        foreach (var cell in Layout.AllCells())
        {
            char letter = Discs[cell.row][cell.column];
            var colour = letter == 'r' ? PlayerColour.Red : PlayerColour.Yellow;
            if (letter != '.')
                painter.Draw(Pieces.Disc(colour), Layout.CentreOf(cell), DiscSize);
        }
        painter.Draw(C4Art.Face(Layout));
    }

    /// <summary>Discs lying flat, seen from the side and above.</summary>
    static void PaintStack(Painter painter, Vector2 foot, float radius, PlayerColour colour, int height)
    {
        const float Flattening = .42f;
        var ramp = Pieces.RampOf(colour);
        // Divided by Flattening because the scale below shrinks heights again: radius 48 gives
        // 38.9 here and 16.3 in the picture.
        float thickness = radius * .34f / Flattening;
        var rim = Shape.Circle(0, 0, radius).Union(Shape.Rectangle(new Rect(-radius, -thickness, 2 * radius, thickness)));

        using var onTable = painter.At(foot);
        painter.Scale(1, Flattening);
        painter.Circle(6, 14, radius * 1.12f, Palette.Shadow.WithAlpha(.34f));
        for (int disc = 0; disc < height; disc++)
        {
            painter.Fill(rim, Brush.Horizontal(ramp.Shade, ramp.Base, ramp.Shade), ramp.Deep, 7);
            // The shifts add up, so after the loop the origin lies on top of the last disc, where
            // the face is drawn.
            painter.Translate(0, -thickness);
        }
        painter.Draw(Pieces.Disc(colour), Vector2.Zero, 2 * radius + 7);
    }

    /// <summary>Gives a rounded box thickness by repeating it from one depth to another.</summary>
    static void Extrude(Painter painter, Rect box, float corner, Brush brush, float back, float front)
    {
        const int Layers = 32;
        // Runs from back to front, so that nearer copies cover farther ones, and includes both
        // ends. The board's depth of about 54 units is split into steps of 1.7, small enough to
        // look solid.
        for (int layer = 0; layer <= Layers; layer++)
            painter.Fill(AtDepth(box, float.Lerp(back, front, layer / (float)Layers)), corner, brush);
    }

    static Rect AtDepth(Rect box, float depth) => box.Moved(Thickness.X * depth, Thickness.Y * depth);

    /// <summary>
    /// Half the thickness leads from the front edge to the middle of the top side: column 4 gives
    /// (430, 0) + (-23, -14) = (407, -14).
    /// </summary>
    static Vector2 SlotOf(int column) => new Vector2(Layout.MiddleOf(column), Layout.Frame.Y) + Thickness / 2;
}
