/*
 * Holds the sprites of the board, the beads and their marks as shared static fields, drawn by
 * code. PaintBoard lays the wooden frame first, then the lines of play, then the points, so that
 * each covers the ends of what lies beneath. Lines come from Data.wayMove and places from
 * BoardLayout, which keeps the picture in step with the rules and with the beads put on top.
 */
using Tavo.Kit;
using SixteenBeads.tenzo_16AI;

namespace SixteenBeads;

/// <summary>The board and all that lies on it.</summary>
public static class BeadArt
{
    public const float BeadSize = BeadMarks.BeadSize;

    public static readonly Sprite TopBead = Pieces.Ball(PlayerColour.Blue);
    public static readonly Sprite BottomBead = Pieces.Ball(PlayerColour.Red);

    /// <summary>
    /// The shadow in PaintFrame drops 20 below the edge, so the bleed of 24 leaves room for it.
    /// </summary>
    public static readonly Sprite Board = Sprite.Drawn(BoardLayout.Size, PaintBoard, bleed: 24);

    public static readonly Sprite Glow = Sprite.Drawn(new Vector2(112), painter =>
    {
        painter.Circle(56, 56, 52, Gold.Light.WithAlpha(.6f));
        painter.Ring(56, 56, 52, Gold.Base, 7);
    });

    public static readonly Sprite CaptureTarget = Sprite.Drawn(new Vector2(88), painter =>
    {
        // The dark flower reaches down to 48 + 37 = 85 and the bright one to 44 + 36 = 80, so a
        // dark edge of 5 shows below.
        painter.Fill(Shape.Flower(44, 48, 37, 10, .1f), Gold.Deep, Gold.Deep, 3);
        painter.Fill(Shape.Flower(44, 44, 36, 10, .1f), Brush.Vertical(Gold.Glow, Gold.Light, Gold.Base), Gold.Deep, 3.5f);
        painter.Fill(Shape.Star(44, 45, 21), Colour.White, Gold.Shade, 2.5f);
    });

    /// <summary>Under a bead that has landed in the middle of a chain.</summary>
    public static readonly Sprite Landing = Sprite.Drawn(new Vector2(128), painter =>
        painter.Fill(Shape.Flower(64, 64, 59, 14, .1f), Brush.Vertical(Ramp.Orange.Light, Ramp.Orange.Base), Ramp.Orange.Deep, 3));

    /// <summary>
    /// A property, not a field: the initializers above can read it whatever the textual order, in
    /// which static fields are set.
    /// </summary>
    static Ramp Gold => Ramp.Gold;

    /// <summary>
    /// Any cell but Top gives the bottom bead, Empty included, so callers must sort out empty
    /// points first.
    /// </summary>
    public static Sprite BeadOf(int cell) => cell == Data.Top ? TopBead : BottomBead;

    static void PaintBoard(Painter painter)
    {
        PaintFrame(painter);

        var inlay = Colour.Hex(0xB5834A);
        // A link listed at both its ends is kept once: 5 to 7 passes at point 5 and is dropped at
        // point 7.
        var lines = BoardLayout.Points
            .SelectMany(point => Data.wayMove[point].Where(next => next > point), (point, next) => (From: point, To: next))
            .ToList();
        // All white lines are done before the first inlay line, or white would cut across the
        // inlay where lines meet.
        foreach (var (colour, width, drop) in new[] { (Colour.White, 8, new Vector2(0, 3)), (inlay, 7, Vector2.Zero) })
        {
            foreach (var (from, to) in lines)
                painter.Line(BoardLayout.PaintedAt(from) + drop, BoardLayout.PaintedAt(to) + drop, colour, width);
        }

        foreach (var place in BoardLayout.Points.Select(BoardLayout.PaintedAt))
        {
            // White ends at 2 + 13 = 15 below the centre and the inlay at 12, which leaves a light
            // sliver of 3 under the point.
            painter.Circle(place.X, place.Y + 2, 13, Colour.White);
            painter.Circle(place, 12, inlay);
            painter.Circle(place.X, place.Y + 1.5f, 7, Ramp.Wood.Shade);
        }
    }

    /// <summary>Layer on layer of the outline of the points, each grown by less than the one below.</summary>
    static void PaintFrame(Painter painter)
    {
        const float rim = BoardLayout.Rim;
        var wood = Ramp.Wood;
        var whole = new Rect(BoardLayout.Size);
        var face = Brush.Vertical(wood.Light, wood.Base).Over(whole);
        // The square and the two triangles, with corners in order round each edge.
        Shape[] parts = [Outline(10, 14, 34, 30), Outline(12, 1, 3), Outline(32, 41, 43)];

        using (painter.Group(whole.Grown(24), .38f))
            Layer(Palette.Shadow, rim, drop: 20);
        Layer(wood.Deep, rim + 3.5f, drop: 11);
        Layer(wood.Deep, rim + 3.5f);
        Layer(wood.Shade, rim, drop: 10);
        Layer(face, rim);
        Layer(Colour.Lerp(wood.Glow, wood.Light, .5f), rim - 2);
        Layer(face, rim - 4.5f);
        Layer(wood.Deep, rim - 10);
        Layer(Brush.Vertical(Colour.Hex(0xFFF9EA), Colour.Hex(0xFFEBC8)).Over(whole), rim - 14);

        void Layer(Brush brush, float grown, float drop = 0)
        {
            // The stroke is centred on the edge, so half of 2 * grown reaches outwards. All parts
            // get one layer before the next begins, which merges them into one outline without
            // seams.
            foreach (var part in parts)
                painter.Fill(part.Moved(0, drop), brush, brush, 2 * grown);
        }

        static Shape Outline(params int[] corners) => Shape.Polygon([.. corners.Select(BoardLayout.PaintedAt)]);
    }
}
