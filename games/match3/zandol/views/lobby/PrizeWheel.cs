/*
 * Draws a prize wheel and turns it to an angle that the caller has chosen; nothing here picks the
 * prize. The disc is cached and only rotated, while stand and hub keep still and the lamp ring
 * steps between two angles. SpinTo runs the turn, flicks the pointer as dividing lines pass and
 * hands the final angle to its callback. Angles grow anticlockwise, so a growing angle brings the
 * prizes under the pointer in list order.
 */
using Tavo.Kit;

namespace ZandolMatch3;

/// <summary>The wheel on its stand. Its prizes run clockwise from the top, the first centred under the pointer.</summary>
public sealed class PrizeWheel : Node
{
    const float Radius = 284, LampSeconds = .3f, FlickDegrees = 15, FlickSeconds = .12f;
    /// <summary>
    /// Has to be even, or two lamps of one colour would meet and the blinking in OnFrame would not
    /// come out. The rim's flower shape takes its count from here too.
    /// </summary>
    const int Lamps = 24;

    static readonly Ramp[] Ramps = [Ramp.Red, Ramp.Blue, Ramp.Green, Ramp.Purple, Ramp.Pink, Ramp.Teal, Ramp.Orange, Ramp.Navy];
    static readonly Sprite Stand = Sprite.Centred(new(2 * Radius + 104, 2 * Radius + 250), bleed: 10, PaintStand);
    static readonly Sprite LampRing = Sprite.Centred(new(2 * Radius + 76), bleed: 0, PaintLamps);
    static readonly Sprite Hub = Sprite.Centred(new(124), bleed: 24, PaintHub);
    static readonly Sprite Needle = Sprite.Centred(new(72, 160), bleed: 12, PaintNeedle);

    readonly IReadOnlyList<int> prizes;
    readonly Drawing spinningWheel;
    readonly Picture lamps = new(LampRing);
    /// <summary>
    /// The needle's tip is 78 below its centre, so from Radius + 52 it reaches 26 inside the disc's
    /// edge.
    /// </summary>
    readonly Picture pointer = new(Needle) { Position = new(0, Radius + 52) };

    public PrizeWheel(IReadOnlyList<int> prizes)
    {
        this.prizes = prizes;
        spinningWheel = new Drawing(PaintDisc, "Disc") { Size = new(2 * Radius), Cached = true };
        // Back to front: hub and pointer come after the disc so that they lie over it.
        Children = [new Picture(Stand), lamps, spinningWheel, new Picture(Hub), pointer];
    }

    /// <summary>Anticlockwise, from 0 to 360 while it stands.</summary>
    public float Angle => spinningWheel.Rotation;

    float SegmentDegrees => 360f / prizes.Count;

    /// <summary>Turns through every degree up to an angle, and answers where it has come to stand.</summary>
    public void SpinTo(float degrees, float seconds, Action<float> stopped)
    {
        int spoke = Spoke();
        // The target is absolute and may hold whole turns: from 90, a target of 1125 turns the
        // disc by 1035, and the remainder taken at the end leaves it at 45.
        spinningWheel.RotateBy(degrees - Angle, seconds).OnUpdate(_ => Flick()).OnComplete(() =>
        {
            // Whole turns are dropped only now, since Spoke has to count on through them during
            // the spin, and before the callback, which receives the wrapped angle.
            spinningWheel.Rotation %= 360;
            Petals.Burst(this, new(0, Radius * .8f), count: 14, scale: 1.4f);
            Sounds.Homecoming.Play();
            stopped(Angle);
        });

        // Dividing lines lie half a segment away from the prizes, hence the .5: with 8 prizes of
        // 45 degrees the count goes from 0 to 1 at 22.5.
        int Spoke() => (int)(Angle / SegmentDegrees + .5f);

        void Flick()
        {
            if (spoke == Spoke())
                return;
            spoke = Spoke();
            // Ends the swing back from the previous line, which would otherwise pull the pointer
            // against this flick.
            pointer.KillTweens();
            // Negative is clockwise, which throws the downward tip to the left, the way the top of
            // the disc is moving.
            pointer.Rotation = -FlickDegrees;
            pointer.RotateTo(0, FlickSeconds);
            Sounds.ClockTick.Play();
        }
    }

    /// <summary>
    /// Alternates between 0 and 15 degrees every .3 seconds. That is one lamp's step, so the two
    /// colours trade places without a repaint.
    /// </summary>
    protected override void OnFrame() => lamps.Rotation = (int)(Clock.Time / LampSeconds) % 2 * 360f / Lamps;

    void PaintDisc(Painter painter, Rect box)
    {
        painter.Translate(box.Centre);
        foreach (var (index, prize) in prizes.Index())
        {
            // Colours repeat after eight: a ninth prize would be red like the first, which is its
            // neighbour.
            var ramp = Ramps[index % Ramps.Length];
            using var turned = painter.At(0, 0, degrees: index * SegmentDegrees);
            var paint = Brush.Radial((.2f, ramp.Shade), (.6f, ramp.Base), (1, ramp.Light));
            painter.Sector(Vector2.Zero, Radius, -SegmentDegrees / 2, SegmentDegrees, paint);
            painter.Text(Numbers.Grouped(prize), 0, -Radius * .8f, TextStyle.Outlined(50, ramp), maxWidth: 140);
            // Warm segments get blue chips and the others red, so that the stack stands out.
            // Whole-number division adds a chip for each full 250: a prize of 500 shows three.
            bool isWarm = ramp.Base.R > ramp.Base.B;
            ChipArt.Stack(painter, 0, -Radius * .46f, 58, isWarm ? Ramp.Blue : Ramp.Red, 1 + prize / 250);
        }
        // A second pass after all the segments, so that no segment covers half of a line.
        for (int spoke = 0; spoke < prizes.Count; spoke++)
        {
            using var turned = painter.At(0, 0, degrees: (spoke + .5f) * SegmentDegrees);
            painter.Line(0, 0, 0, 2 - Radius, Ramp.Gold.Glow, 5);
        }
        painter.Ring(0, 0, Radius - 5, Palette.Shadow.WithAlpha(.22f), 10);
    }

    static void PaintStand(Painter painter)
    {
        var (wood, gold) = (Ramp.Wood, Ramp.Gold);
        // The stand is painted back to front: the rim and the disc's bed come later and hide the
        // top of the post.
        var post = Shape.Polygon(new(-60, 0), new(-150, Radius + 96), new(150, Radius + 96), new(60, 0));
        painter.Fill(post, Brush.Vertical(wood.Shade, wood.Base), wood.Deep, 5);
        painter.Slab(new Rect(-200, Radius + 72, 400, 50), wood, radius: 20, lip: 10);
        var rim = Shape.Flower(0, 0, Radius + 46, Lamps, .06f);
        painter.Fill(rim.Moved(0, 20), Palette.Shadow.WithAlpha(.35f));
        painter.Stroke(rim.Moved(0, 10), gold.Deep, 9);
        painter.Stroke(rim, gold.Deep, 9);
        painter.Fill(rim.Moved(0, 10), gold.Shade);
        painter.Fill(rim, Brush.Vertical(gold.Light, gold.Base));
        painter.Circle(0, 0, Radius + 5, gold.Deep);
    }

    static void PaintLamps(Painter painter)
    {
        for (int lamp = 0; lamp < Lamps; lamp++)
        {
            using var turned = painter.At(0, 0, degrees: (lamp + .5f) * 360 / Lamps);
            painter.Fill(Shape.Circle(0, Radius + 24, 10), lamp % 2 == 0 ? Ramp.Orange.Base : Colour.White, Ramp.Gold.Shade, 2.5f);
        }
    }

    static void PaintHub(Painter painter)
    {
        Rosette.DrawBody(painter, new Rect(-62, -66, 124, 124), Ramp.Gold);
        painter.Draw(Signs.Chip, new Vector2(0, -4), 76);
    }

    static void PaintNeedle(Painter painter)
    {
        var tip = Shape.Parse("M0 78L-32 8H32Z");
        painter.Fill(tip.Moved(3, 8), Palette.Shadow.WithAlpha(.35f));
        painter.Fill(tip, Brush.Vertical(Colour.White, Ramp.Cream.Base), Ramp.Gold.Deep, 6);
        Rosette.DrawBody(painter, new Rect(-34, -34, 68, 68), Ramp.Red);
    }
}
