/*
 * Draws the slider with which the striker is moved along its baseline. Draw lays the ready sprites
 * Rail and Knob over the area, and the knob's place comes from the Slider's Share. It starts
 * inactive with the knob in the middle, and fades in whenever it is enabled.
 */
using Tavo.Kit;

namespace CARROM;

/// <summary>A wooden rail as long as the baseline: its knob stays straight below or above the striker.</summary>
public sealed class StrikeMeter : Slider
{
    const float Radius = 48, ArriveSeconds = .18f;

    /// <summary>
    /// Has to stand above Rail, whose initialiser reads it.
    /// </summary>
    static readonly Vector2 RailSize = new(2 * Measures.HalfBaseline + 132, 40);

    public static readonly Sprite Rail = Sprite.Drawn(RailSize, PaintRail, bleed: 34);
    public static readonly Sprite Knob = Sprite.Drawn(new Vector2(2 * Radius), PaintKnob, bleed: 10);

    public StrikeMeter()
    {
        Size = new(2 * Measures.HalfBaseline + TrackHeight, 2 * Radius);
        Value = .5f;
        Active = false;
    }

    protected override float KnobRadius => Radius;

    /// <summary>Where on the screen the knob stands while the striker is at <paramref name="x"/>.</summary>
    public Vector2 KnobAt(float x) => LocalToDesign(new(x, 0));

    /// <summary>
    /// Goes by the painted rail and not by Size: 16 units more at either end, and the knob's full
    /// height above and below.
    /// </summary>
    protected override bool IsHitAt(Vector2 point) => MathF.Abs(point.X) <= RailSize.X / 2 + 16 && MathF.Abs(point.Y) <= Radius;

    protected override void OnEnabled()
    {
        Opacity = 0;
        this.FadeTo(1, ArriveSeconds);
    }

    protected override void Draw(Painter painter)
    {
        // The tint is set before both sprites are drawn, so rail and knob turn dull together.
        if (!Interactable)
            painter.Tint(Colour.Hex(0x9FB0C8));
        painter.Draw(Rail, Rect.Around(Area.Centre, RailSize));
        // With both shares at 1 the knob is a tenth larger, 105.6 units instead of 96.
        painter.Draw(Knob, Area.Centre with { X = XOf(Share) }, 2 * Radius * (1 + .04f * HoverShare + .06f * PressDepth));
    }

    static void PaintRail(Painter painter)
    {
        const float reach = Measures.HalfBaseline;
        var (wood, floor) = (Ramp.Wood, new Rect(RailSize));
        Grounds.PaintFrame(painter, floor, radius: 20, rim: 13);
        painter.Fill(floor, 20, Brush.Vertical(Colour.Hex(0x6E3E1F), wood.Shade));
        painter.Translate(floor.Centre);
        painter.Line(-reach, 1, reach, 1, wood.Deep, 12);
        painter.Line(-reach, 8, reach, 8, wood.Light.WithAlpha(.7f), 2);
        foreach (int side in new[] { -1, 1 })
        {
            // The chevrons stand beyond the groove and point outwards: multiplying by side mirrors
            // both their place and their tip.
            float x = side * (reach + 38);
            painter.Stroke(Shape.Polyline(new(x, -9), new(x + side * 10, 1), new(x, 11)), wood.Glow, 5.5f);
        }
    }

    static void PaintKnob(Painter painter)
    {
        var gold = Ramp.Gold;
        painter.Translate(Radius, Radius);
        // The shadow reaches about 6 + 49 = 55 units down, within the 48 + 10 that radius and
        // bleed allow.
        painter.Fill(Shape.Flower(0, 6, Radius + 1, 12, .1f), Palette.Shadow.WithAlpha(.3f));
        painter.Fill(Shape.Flower(0, 0, Radius, 12, .1f), Brush.Vertical(gold.Glow, gold.Light, gold.Base), gold.Deep, 3.5f);
        painter.Draw(CarromArt.Striker, new Vector2(0, -2), 70);
    }
}
