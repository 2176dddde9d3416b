namespace CARROM;

/// <summary>The arrow from the striker's middle. It points to the right until it is turned.</summary>
public sealed class DirectionBar : Node
{
    /// <summary>The length without any width, and where shaft and head begin.</summary>
    const float Stub = 30, ShaftStart = 18, HeadLength = 36, Neck = 31;
    const float FirstChevron = 44, ChevronStep = 19;

    static readonly Shape Head = Shape.Parse("M5 14L0 0L36 26L0 52L5 38"), Chevron = Shape.Parse("M-5 -5L0 0L-5 5");
    static readonly Shape Shaft = Shape.Parse("M0 3L100 0V24L0 21Z"), ShaftSides = Shape.Parse("M0 3L100 0M100 24L0 21");

    /// <summary>What the arrow's length grows by.</summary>
    public float Width { get; set; }

    public Ramp Ramp { get; set; } = Ramp.Green;

    protected override void Draw(Painter painter)
    {
        float length = Stub + Width, shaft = length - Neck - ShaftStart;
        if (shaft > 0)
            painter.Draw(Sprite.Drawn(Ramp, new(100, 24), PaintShaft, bleed: 2), new Rect(ShaftStart, -12, shaft, 24));
        painter.Draw(Sprite.Drawn(Ramp, new(HeadLength, 52), PaintHead, bleed: 3), new Rect(length - HeadLength, -26, HeadLength, 52));

        for (float x = FirstChevron; x < length - 14; x += ChevronStep)
        {
            using (painter.At(x, 0))
                painter.Stroke(Chevron, Colour.White.WithAlpha(.85f), 3);
        }
    }

    static Brush Face(Ramp ramp, float middle) => Brush.Vertical(ramp.Light, ramp.Base, ramp.Shade).Over(new(0, middle - 26, 1, 52));

    static void PaintShaft(Painter painter, Ramp ramp)
    {
        // A little longer than its box, so that no seam shows under the head.
        painter.Fill(Shaft.Moved(1.5f, 0), Face(ramp, middle: 12));
        painter.Stroke(ShaftSides, ramp.Deep, 3.5f);
    }

    static void PaintHead(Painter painter, Ramp ramp) => painter.Fill(Head, Face(ramp, middle: 26), ramp.Deep, 3.5f);
}
