/*
 * Holds small drawings that between them use the painter's different kinds of fill, stroke, clip
 * and sprite effect. GameWindow queues Steps and runs a few before it draws a frame, each inside
 * its own painter.Save and followed by a flush. A step may therefore leave a fade, clip or turn
 * behind without spoiling the next.
 */
namespace Tavo.Platform;

/// <summary>
/// The first use of each kind of drawing compiles a shader, which would show as a stutter in play.
/// The window runs these unseen in its first frames instead.
/// </summary>
static class ShaderWarmUp
{
    /// <summary>
    /// Spans 8 to 56 on both axes, so its centre is (32, 32), the point that the circle clip and
    /// the star below repeat as plain numbers.
    /// </summary>
    static readonly Rect Box = new(8, 8, 48, 48);
    static readonly Colour Tone = Ramp.Gold.Base;
    /// <summary>
    /// Static fields are set in the order they are written, so this must stay below Box, whose size
    /// it reads.
    /// </summary>
    static readonly Sprite Dot = Sprite.Drawn(Box.Size, painter => painter.Circle(24, 24, 24, Tone));

    /// <summary>
    /// At three a frame, these 19 steps take seven frames; a new kind of drawing needs a step here
    /// to be compiled early.
    /// </summary>
    public static readonly Action<Painter>[] Steps =
    [
        DrawSprites,
        painter => DrawSprites(painter, painter => painter.Fade(.5f)),
        painter => DrawSprites(painter, painter => painter.Tint(Tone)),
        painter => DrawSprites(painter, painter => painter.Flip(Box.Centre, 40)),
        painter => DrawSprites(painter, painter => painter.Clip(Box, 12)),
        painter => DrawSprites(painter, painter => painter.Clip(Shape.Circle(32, 32, 20))),
        painter => DrawSprites(painter, painter => painter.Group(Box, .5f)),
        painter => painter.Fill(Box, Tone.WithAlpha(.5f)),
        painter => painter.Fill(Box, 12, Tone),
        painter => painter.Fill(Box, 12, Brush.Vertical(Tone, Colour.White)),
        painter => painter.Stroke(Box, 12, Tone, 3),
        painter => painter.Circle(Box.Centre, 20, Tone),
        painter => painter.Circle(Box.Centre, 20, Brush.Glow(Tone)),
        painter => painter.Ring(Box.Centre, 20, Tone, 4),
        painter => painter.Arc(Box.Centre, 20, 0, 200, Tone, 6),
        painter => painter.Line(Box.Min, Box.Max, Tone, 6),
        painter => painter.Fill(Shape.Star(32, 32, 24), Tone, Colour.White, 3),
        painter => painter.Fill(Box, new CornerColours(Tone, Tone, Colour.Clear, Colour.Clear)),
        DrawParticle,
    ];

    /// <summary>
    /// The set-up comes first so that it applies to all the draws that follow.
    /// </summary>
    static void DrawSprites(Painter painter, Action<Painter> setUp)
    {
        setUp(painter);
        DrawSprites(painter);
    }

    /// <summary>Upright, turned and shrunk: each is sampled in its own way.</summary>
    static void DrawSprites(Painter painter)
    {
        painter.Draw(Dot, Box);
        // Nothing undoes this turn, so the shrunken draw below is turned as well.
        painter.Rotate(10);
        painter.Draw(Dot, Box);
        painter.Draw(Dot, Box.Grown(-16));
    }

    static void DrawParticle(Painter painter)
    {
        var batch = new ParticleBatch(Dot);
        batch.Add(Box.Centre, 16, 30, Tone);
        painter.Draw(batch);
    }
}
