/*
 * Draws the flat signs of the lot: a car's start, its bay, the bay's sign and the pressure plate.
 * Every painter is a static lambda that captures nothing, so whatever a drawing depends on must go
 * into the key passed to Sprite.Drawn. Each moves the origin to the middle of its canvas first and
 * draws around it.
 */
namespace ParkMaster;

/// <summary>What is painted on the lot, in hundredths of a unit.</summary>
static class LotMarks
{
    public const float StartRadius = 1.18f, SlotWidth = 1.64f, SlotLength = 2.44f, PlateDepth = .68f;

    /// <summary>
    /// The slot of 164 by 244 with 8 to spare on every side, which leaves room for the outer half
    /// of the 11-wide outline. The numbers in Bay must follow if the slot's size changes.
    /// </summary>
    static readonly Vector2 BaySize = new(180, 260);

    public static Sprite Start(CarPaint paint) => Sprite.Drawn(paint, new Vector2(250), static (painter, paint) =>
    {
        painter.Translate(125, 125);
        painter.Fill(Shape.Flower(0, 0, StartRadius * 100 - 3, 12, .1f), paint.Ramp.Base, Colour.White, 8);
        painter.Fill(Shape.Circle(0, 0, 84), paint.Ramp.Shade, paint.Ramp.Light, 5);
        paint.DrawMark(painter, default, 86, paint.Ramp.Glow);
    });

    /// <summary>Open at its foot.</summary>
    public static Sprite Bay(CarPaint paint) => Sprite.Drawn(paint.Ramp, BaySize, static (painter, ramp) =>
    {
        painter.Translate(BaySize / 2);
        painter.Fill(new Rect(-82, -122, 164, 244), 22, ramp.Base);
        painter.Fill(new Rect(-64, -104, 128, 208), 12, ramp.Shade.WithAlpha(.55f));
        painter.Stroke(Shape.Parse("M-82 122V-100Q-82 -122 -60 -122H60Q82 -122 82 -100V122"), Colour.White, 11);
    });

    /// <summary>
    /// Shows the paint's mark at the foot and above it either a letter P or a car seen from the
    /// front.
    /// </summary>
    public static Sprite BaySign(CarPaint paint, bool isLetter) => Sprite.Drawn((paint, isLetter), new Vector2(110, 200), static (painter, sign) =>
    {
        painter.Translate(55, 100);
        sign.paint.DrawMark(painter, new(0, 68), 50, sign.paint.Ramp.Glow);
        if (sign.isLetter)
        {
            painter.Text("P", 2, -26, new TextStyle(128, Colour.White, FontWeight.ExtraBold) { Puff = .04f });
            return;
        }
        painter.Translate(0, -30);
        foreach (float y in (float[])[-42, 20])
            painter.Fill(new Rect(-42, y, 84, 26), 5, Colour.White);
        painter.Fill(new Rect(-34, -62, 68, 124), 26, Colour.White);
        painter.Fill(Shape.Parse("M-25 -16Q0 -34 25 -16L20 0H-20ZM-20 30H20L23 42Q0 52 -23 42Z"), sign.paint.Ramp.Shade);
    });

    /// <summary>
    /// The canvas is 10 larger than the plate each way, so the 6-wide outline isn't cut off; hence
    /// the shift by 5 and by 39, half of 78.
    /// </summary>
    public static Sprite Plate(float width, bool isPressed) =>
        Sprite.Drawn((Half: width * 50, isPressed), new Vector2(width, PlateDepth) * 100 + new Vector2(10), static (painter, plate) =>
        {
            painter.Translate(plate.Half + 5, 39);
            var face = Shape.Rectangle(new Rect(-plate.Half, -34, 2 * plate.Half, 68), 14);
            painter.Fill(face, plate.isPressed ? Ramp.Gold.Base : Ramp.Slate.Deep, Ramp.Gold.Light, 6);
            // One arrow for every 56 of width, centred as a row. A width of 2 gives a half of 100,
            // so three arrows at -56, 0 and 56; a plate narrower than .56 gets none.
            int arrows = (int)(plate.Half / 28);
            for (int i = 0; i < arrows; i++)
            {
                var arrow = Shape.Parse("M-17 11L0 -11L17 11").Moved(56 * i - 28 * (arrows - 1), 0);
                painter.Stroke(arrow, plate.isPressed ? Colour.White : Ramp.Gold.Light, 10);
            }
        });
}
