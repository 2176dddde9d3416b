/*
 * Builds a snake's head from two stacked pictures, the tongue behind and the face in front, and
 * animates them. The face has an awake and an asleep sprite, and blinking swaps them for a moment.
 * Shapes are written for a head that looks right, around the middle of a square grid, and are
 * mirrored for one that looks left.
 */
namespace SnakeLudo;

/// <summary>A snake's upright head. It can blink, flick its tongue and bite.</summary>
sealed class SnakeHead : Node
{
    const float BlinkSeconds = .14f, BiteSeconds = .2f, Grid = 140;

    static readonly Shape Skull = Shape.Parse("M-46 2C-46 -22 -26 -32 0 -32C30 -32 54 -18 54 6C54 28 30 38 2 38C-28 38 -46 26 -46 2Z");
    static readonly Vector2[] Eyes = [new(-13, -27), new(22, -29)];

    static readonly Sprite forkedTongue = Sprite.Drawn(new Vector2(Grid), painter =>
    {
        var fork = Shape.Parse("M30 22Q46 36 58 36M58 36L70 28M58 36L68 46").Moved(Grid / 2, Grid / 2);
        painter.Stroke(fork, Ramp.Red.Deep, 12);
        painter.Stroke(fork, Ramp.Red.Light, 6);
    }, bleed: 8);

    readonly Picture tongue, face;
    readonly Sprite awake, asleep;
    readonly float flickReach;

    public SnakeHead(Ramp ramp, float width, bool looksLeft)
    {
        // The skull spans 100 of the grid's 140 units, from -46 to 54, so width is that of the
        // skull and the node is larger: 65.8 for a width of 47.
        Size = new(width * Grid / 100);
        flickReach = width * (looksLeft ? -.14f : .14f);
        (awake, asleep) = (Face(isAwake: true), Face(isAwake: false));
        tongue = Add(new Picture(forkedTongue) { FillsParent = true, Mirrored = looksLeft });
        face = Add(new Picture(awake) { FillsParent = true });
        // The awake face shows at once; the sleeping one is prepared here, ahead of the first
        // blink.
        Sprite.Warm([asleep], Size);

        Sprite Face(bool isAwake) => Sprite.Drawn((ramp, looksLeft, isAwake), new Vector2(Grid), PaintFace);
    }

    public void Blink()
    {
        face.Sprite = asleep;
        After(BlinkSeconds, () => face.Sprite = awake);
    }

    public void Flick() => tongue.Punch(new(flickReach, -MathF.Abs(flickReach) / 3), .6f, swings: 5);

    public void Bite()
    {
        // Swells, holds and returns to scale 1 in .38 seconds altogether; the flick starts at the
        // same time, not after the sequence.
        this.Sequence().Append(this.ScaleTo(1.3f, .06f)).AppendPause(BiteSeconds).Append(this.ScaleTo(1, .12f));
        Flick();
    }

    static void PaintFace(Painter painter, (Ramp Ramp, bool LooksLeft, bool IsAwake) look)
    {
        var ramp = look.Ramp;
        int side = look.LooksLeft ? -1 : 1;
        painter.Translate(Grid / 2, Grid / 2);
        using (painter.Save())
        {
            // Only skull and mouth are mirrored by scaling. The shadow's offset is multiplied by
            // side as well, so the two flips cancel and it falls to the right either way. The eyes
            // are placed by hand below, which keeps their glints on the same side.
            painter.Scale(side, 1);
            PaintSkull(painter, ramp, shadowX: 7 * side);
            PaintMouth(painter, ramp);
        }

        foreach (var eye in Eyes)
        {
            using var placed = painter.At(eye.X * side, eye.Y);
            if (!look.IsAwake)
            {
                painter.Stroke(Shape.Parse("M-12 0Q0 11 12 0"), ramp.Deep, 5);
                continue;
            }

            painter.Fill(Shape.Ellipse(new Rect(-14, -16, 28, 32)), Colour.White, ramp.Deep, 3);
            painter.Ellipse(4 * side, 2, 7.6f, 9.4f, Palette.BlackSuit);
            painter.Circle(4 * side - 2.6f, -2, 3, Colour.White);
        }
    }

    static void PaintSkull(Painter painter, Ramp ramp, float shadowX)
    {
        painter.Fill(Skull.Moved(shadowX, 12), Palette.Shadow.WithAlpha(.25f));
        painter.Stroke(Skull, ramp.Deep, 12);
        // The brows bulge behind the eyes: the dark circles are 6 larger than the light ones,
        // matching the visible half of the skull's stroke, and the skull, filled last, covers
        // their lower parts.
        painter.Circle(-14, -30, 26, ramp.Deep);
        painter.Circle(22, -32, 25, ramp.Deep);
        painter.Circle(-14, -30, 20, ramp.Light);
        painter.Circle(22, -32, 19, ramp.Light);
        var lit = Brush.Radial(new Vector2(.4f, .22f), .9f, (0, ramp.Glow), (.25f, ramp.Light), (.75f, ramp.Base), (1, ramp.Shade));
        painter.Fill(Skull, lit);
    }

    static void PaintMouth(Painter painter, Ramp ramp)
    {
        painter.Fill(Shape.Parse("M-20 16Q14 30 53 12C50 30 28 38 2 38C-10 38 -20 30 -20 16Z"), ramp.Glow);
        painter.Stroke(Shape.Parse("M-22 14Q14 31 52 12M-26 19Q-24 12 -18 10"), ramp.Deep, 4.6f);
        painter.Fill(Shape.Parse("M-4 21L0 32L6 23ZM28 21L34 30L37 19Z"), Colour.White, ramp.Deep, 2.6f);
        painter.Circle(30, 0, 2.8f, ramp.Deep);
        painter.Circle(42, -2, 2.8f, ramp.Deep);
        painter.Ellipse(-30, 4, 8, 5.5f, Colour.Hex(0xFF7B9A, .55f));
    }
}
