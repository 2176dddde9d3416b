/*
 * Holds the sprites of the pucks, the striker and its signs, drawn in code. Round centres the
 * origin, and PaintPawn and PaintStriker work in a box of 100 units that the views scale to the
 * size they need. Glow, NoRoom and DragRing have sizes of their own, and NoRoom shrinks the
 * striker to fit. Of picks a piece's sprite, and HoleOf turns a pocket of the match into the place
 * where its hole is painted.
 */
namespace CARROM;

/// <summary>The pucks, and the signs round the striker.</summary>
public static class CarromArt
{
    /// <summary>The ring is drawn at its largest scale and shrunk from there.</summary>
    public const float DragRingScale = 2;

    /// <summary>The holes are drawn a little inside the corners in which they catch.</summary>
    public const float HoleOffset = 270;

    public static readonly Sprite White = Round(100, painter => PaintPawn(
        painter, Tones(0xE2BC84, 0xFFFFFF, 0xFFEFD2, 0xDDB078, 0x5A3A22), Shape.Flower(0, 1, 19, 5, .34f), Colour.Hex(0xC9995E)));

    public static readonly Sprite Black = Round(100, painter => PaintPawn(
        painter, Tones(0x1D1846, 0x5E58A8, 0x2F2A66, 0x221D4E, 0x151136), Shape.Star(0, 1, 20, 2, inner: .95f), Colour.Hex(0xA9A5E4)));

    public static readonly Sprite Red = Round(100, painter => PaintPawn(
        painter, Tones(0xC01C3E, 0xFF7B68, 0xF03C48, 0xC01C3E, 0x6E0A2C), Shape.Star(0, 2.5f, 21, inner: .5f), Colour.Hex(0xFFF3B8)));

    /// <summary>
    /// The shadow reaches 16 + 50 = 66 units down, past the half size of 50 but within the bleed of
    /// 18 that Round adds. A longer shadow needs more bleed.
    /// </summary>
    public static readonly Sprite Shadow = Round(100, painter => painter.Circle(8, 16, 50, Colour.Hex(0x5A2E10, .35f)));

    public static readonly Sprite Striker = Round(100, painter => PaintStriker(painter, Ramp.Blue));

    public static readonly Sprite StrikerOnBoard = Round(100, painter =>
    {
        painter.Circle(7, 15, 51, Colour.Hex(0x3A1C08, .35f));
        PaintStriker(painter, Ramp.Blue);
    });

    public static readonly Sprite Glow = Round(112, painter =>
    {
        PaintHalo(painter, 56, Ramp.Gold.Light.WithAlpha(.95f));
        // The white ring covers radii 29 to 33 and the gold one 33 to 36, so they meet without a
        // gap.
        painter.Ring(0, 1, 31, Colour.White, 4);
        painter.Ring(0, 1, 34.5f, Ramp.Gold.Base, 3);
    });

    public static readonly Sprite NoRoom = Round(108, painter =>
    {
        PaintHalo(painter, 54, Ramp.Red.Base.WithAlpha(.8f));
        // PaintStriker counts in hundredths of a striker, while the rest of this sign is in board
        // units.
        using (painter.At(0, 0, Measures.StrikerWidth / 100))
            PaintStriker(painter, Ramp.Slate);
        // White goes under both ring and bar before any red is painted, so the red parts join and
        // 2.5 units of white stay as an edge on either side.
        foreach (var (colour, width) in new[] { (Colour.White, 11), (Ramp.Red.Base, 6) })
        {
            painter.Ring(0, 1, 29, colour, width);
            // The bar is centred on the ring at (0, 1), and its half length of about 28.3 brings
            // its ends onto the ring's radius of 29.
            painter.Line(-20, -19, 20, 21, colour, width);
        }
    });

    public static readonly Sprite DragRing = Round(96 * DragRingScale, painter =>
    {
        const float radius = 48 * DragRingScale;
        const int petals = 16;
        var (blue, edge) = (Ramp.Blue, Shape.Flower(0, 0, radius, petals, .06f));
        var light = Brush.Radial((0, blue.Glow.WithAlpha(.1f)), (.55f, blue.Glow.WithAlpha(.35f)), (1, blue.Light.WithAlpha(.65f)));
        painter.Fill(edge, light, blue.Deep, 10);
        painter.Stroke(edge, Colour.White, 4.6f);
        for (int petal = 0; petal < petals; petal++)
        {
            // The half step puts the dots at 11.25, 33.75 degrees and so on, 16 in all, at four
            // fifths of the radius.
            using (painter.At(0, 0, degrees: (petal + .5f) * 360 / petals))
                painter.Circle(0, -.8f * radius, .04f * radius, Colour.White);
        }
    });

    public static Sprite Of(PawnType type) => type switch
    {
        PawnType.WHITE => White,
        PawnType.BLACK => Black,
        _ => Red,
    };

    /// <summary>
    /// Scaling keeps the signs, so a pocket at (PotOffset, -PotOffset) gets its hole at (270,
    /// -270).
    /// </summary>
    public static Vector2 HoleOf(Vector2 pot) => pot * (HoleOffset / Measures.PotOffset);

    /// <summary>A square picture that is painted round its middle.</summary>
    static Sprite Round(float size, Action<Painter> paint) => Sprite.Centred(new(size), bleed: 18, paint);

    /// <summary>
    /// Five bare numbers are easy to swap: they go in the order ring, top, low, lip, line.
    /// </summary>
    static PawnTones Tones(int ring, int top, int low, int lip, int line) =>
        new(Colour.Hex(ring), Colour.Hex(top), Colour.Hex(low), Colour.Hex(lip), Colour.Hex(line));

    static void PaintPawn(Painter painter, PawnTones tones, Shape mark, Colour markColour)
    {
        var shine = Colour.White.WithAlpha(.85f);
        painter.Fill(Shape.Circle(0, 7, 47), tones.Lip, tones.Line, 7);
        painter.Fill(Shape.Circle(0, 0, 47), Brush.Vertical(tones.Top, tones.Low), tones.Line, 7);
        // The gradient runs the other way round from the one on the face, which makes the middle
        // look hollow.
        painter.Fill(Shape.Circle(0, 1, 30), Brush.Vertical(tones.Low, tones.Top), tones.Ring, 6);
        painter.Fill(mark, markColour);
        painter.Stroke(Shape.Parse("M-37 -12A39 39 0 0 1 -14 -36"), shine, 6);
        painter.Circle(-3, -39, 3, shine);
    }

    static void PaintStriker(Painter painter, Ramp ramp)
    {
        painter.Fill(Shape.Circle(0, 7, 47), ramp.Shade, ramp.Deep, 6);
        painter.Fill(Shape.Circle(0, 0, 47), Brush.Vertical(ramp.Light, ramp.Base), ramp.Deep, 6);
        painter.Fill(Shape.Circle(0, 1, 30), Brush.Vertical(ramp.Shade, ramp.Base), ramp.Glow, 3);
        painter.Fill(Shape.Flower(0, 1, 21, 8, .2f), Colour.White);
        // Ten dots, from 15 to 285 degrees. Those at 315 and 345 are left out, where the shine is
        // painted.
        for (int degrees = 15; degrees < 290; degrees += 30)
        {
            using (painter.At(0, 0, degrees: degrees))
                painter.Circle(0, -38, 2.6f, ramp.Glow);
        }
        painter.Stroke(Shape.Parse("M-35 -16A38 38 0 0 1 -15 -35"), Colour.White.WithAlpha(.9f), 6);
    }

    static void PaintHalo(Painter painter, float radius, Colour colour) =>
        painter.Circle(0, 0, radius, Brush.Radial(colour, colour.WithAlpha(.55f * colour.A), colour.WithAlpha(0)));

    readonly record struct PawnTones(Colour Ring, Colour Top, Colour Low, Colour Lip, Colour Line);
}
