/*
 * Paints the cross, the circle and the grid's stick, both as finished sprites and as strokes in
 * progress. The finished signs use the same PaintCross and PaintCircle as a sign that is being
 * drawn, only with full shares, so the last step of an animation matches the sprite that replaces
 * it. The strokes are Lacquer values, which the private Paint colours with a ramp. The flat
 * sprites trace the same strokes in one colour, for hints and for the faint shape beneath a
 * growing sign.
 */
using Tavo.Kit;

namespace TicTacToe;

/// <summary>The signs and the sticks. Signs are painted round the origin, <see cref="SignSize"/> across.</summary>
static class TTTArt
{
    public const float SignSize = 100;

    /// <summary>How strongly a stroke shows before it is drawn.</summary>
    const float Waiting = .16f;

    /// <summary>
    /// The contour is 1.36 times as wide as the stroke, so the ring reaches 35 + 16.3 = 51.3 from
    /// the origin. That is past half of SignSize, hence the bleed in Sign.
    /// </summary>
    const float Width = 24, Reach = 34, Radius = 35, ShineWidth = 4.6f;

    public static readonly Colour crossPSColor = Colour.Hex(0x5A8AEE), circlePSColor = Colour.Hex(0xF58120);
    public static readonly Colour Shine = Colour.White.WithAlpha(.85f);

    /// <summary>
    /// The painter reads CrossRamp, which is initialised further down, so it must not run before
    /// the static fields are set.
    /// </summary>
    public static readonly Sprite Cross = Sign(painter => PaintCross(painter, 1, 1));
    public static readonly Sprite Circle = Sign(painter => PaintCircle(painter, 1));

    /// <summary>One line of the grid.</summary>
    public static readonly Sprite Stick = Sprite.Drawn(new Vector2(580, 16), PaintStick, bleed: 10);

    /// <summary>
    /// Has to stand below crossPSColor, since static fields are initialised in the order of the
    /// text.
    /// </summary>
    static readonly Ramp CrossRamp =
        Ramp.Navy with { Light = Colour.Hex(0x8DB1FF), Base = crossPSColor, Shade = Colour.Hex(0x2F5FD6) };
    static readonly Ramp CircleRamp = Ramp.Orange with { Light = Colour.Hex(0xFFC06A), Base = circlePSColor };

    static readonly Sprite FlatCross = Sign(painter =>
    {
        FirstFin(1).Trace(painter, crossPSColor, Width);
        SecondFin(1).Trace(painter, crossPSColor, Width);
    });

    static readonly Sprite FlatCircle = Sign(painter => Lacquer.Ring(Radius).Trace(painter, circlePSColor, Width));

    public static Sprite SignOf(SYMBOLS symbol) => symbol == SYMBOLS.CROSS ? Cross : Circle;

    /// <summary>The bare shape in one colour.</summary>
    public static Sprite OutlineOf(SYMBOLS symbol) => symbol == SYMBOLS.CROSS ? FlatCross : FlatCircle;

    public static void PaintWaiting(Painter painter, SYMBOLS symbol)
    {
        // Restores the painter on return, so that strokes painted afterwards are not faint as
        // well.
        using var faint = painter.Save();
        painter.Fade(Waiting);
        painter.Draw(OutlineOf(symbol), Vector2.Zero, SignSize);
    }

    /// <summary>Two strokes, each drawn up to its share.</summary>
    public static void PaintCross(Painter painter, float first, float second)
    {
        Paint(painter, FirstFin(first), CrossRamp);
        // The second share is ignored until the first stroke is complete. At a first share of .5
        // the tip, and with it the spark, is at the origin.
        if (first < 1)
        {
            PaintSpark(painter, FirstFin(first).Tip);
            return;
        }

        // Painted before the second stroke, which then covers this shine's inner end where the two
        // cross.
        painter.Line(-28.7f, -37.2f, -1.5f, -12.1f, Shine, ShineWidth);
        Paint(painter, SecondFin(second), CrossRamp);
        if (second < 1)
            PaintSpark(painter, SecondFin(second).Tip);
        else
            painter.Line(22.4f, -31.9f, 4.7f, -14.2f, Shine, ShineWidth);
    }

    public static void PaintCircle(Painter painter, float share)
    {
        // The share becomes an angle from the top, clockwise: .25 sweeps 90 degrees and puts the
        // tip at (35, 0).
        var ring = Lacquer.Ring(Radius, share);
        Paint(painter, ring, CircleRamp);
        if (share < 1)
            PaintSpark(painter, ring.Tip);
        else
            painter.Arc(Vector2.Zero, Radius + 4.5f, 292, 46, Shine, ShineWidth);
    }

    /// <summary>The light at the tip of a stroke that is being drawn.</summary>
    public static void PaintSpark(Painter painter, Vector2 tip, float radius = Width)
    {
        painter.Glow(tip, radius, Ramp.Gold.Glow.WithAlpha(.8f));
        painter.Draw(Pieces.Sparkle, tip, radius * 1.2f);
    }

    /// <summary>
    /// One number fills both coordinates, so this stroke runs from (-34, -34) at the upper left to
    /// (34, 34).
    /// </summary>
    static Lacquer FirstFin(float share) => Lacquer.Line(new(-Reach), new(Reach), share);

    static Lacquer SecondFin(float share) => Lacquer.Line(new(Reach, -Reach), new(-Reach, Reach), share);

    static void Paint(Painter painter, Lacquer stroke, Ramp ramp)
    {
        // The gradient spans the whole sign, not the stroke, so both strokes of a cross have the
        // same colour at the same height, however far they are drawn.
        var face = Brush.Vertical(ramp.Light, ramp.Base).Over(Rect.Around(Vector2.Zero, new(SignSize)));
        stroke.Paint(painter, ramp, face, Width, Vector2.UnitY);
    }

    static Sprite Sign(Action<Painter> paint) => Sprite.Centred(new(SignSize), bleed: 10, paint);

    static void PaintStick(Painter painter)
    {
        const float Lip = 3;
        var wood = Ramp.Wood;
        var face = new Rect(Stick.Size);
        // The body is taller than the face by the lip, which shows below it as the stick's edge.
        // The shadow's foot lies at 16 + 3 + 2 + 5 = 26, just within the sprite's bleed of 10.
        var body = face with { Height = face.Height + Lip };
        float round = face.Height / 2;

        painter.Fill(body.Grown(2).Moved(0, 5), round + 2, wood.Shade.WithAlpha(.3f));
        painter.Fill(body.Grown(3), round + 3, wood.Deep);
        painter.Fill(body, round, wood.Shade);
        painter.Fill(face, round, Brush.Vertical(wood.Light, wood.Base));
        painter.Line(round, 3.5f, face.Width - round, 3.5f, wood.Glow.WithAlpha(.8f), 3);
    }
}
