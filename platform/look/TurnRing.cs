namespace Tavo.Platform;

/// <summary>What is left of a turn, round a portrait. It empties clockwise from the top and goes from green to red.</summary>
public class TurnRing : Node
{
    public static readonly Colour Plenty = Colour.Hex(0x8CF04E), Half = Colour.Hex(0xFFD23A), Little = Colour.Hex(0xFF5A4A);

    readonly float thickness;
    Tween? countdown;

    /// <param name="radius">Of the middle of the line.</param>
    public TurnRing(float radius = 40, float thickness = 9)
    {
        this.thickness = thickness;
        Size = new(2 * radius);
    }

    /// <summary>The share of the time that is left, from 1 to 0.</summary>
    public float Value { get; set => field = value > 0 ? MathF.Min(1, value) : 0; } = 1;

    /// <summary>A golden shine round the ring, as at the card tables.</summary>
    public bool HasHalo { get; init; }

    /// <summary>The line's colour for the share of the time that is left.</summary>
    public Func<float, Colour> ColourAt { get; set; } = left => left > .5f ? Plenty : left > .25f ? Half : Little;

    /// <summary>Fills the ring and empties it in game time; an earlier countdown ends without completion.</summary>
    public Tween Run(float seconds)
    {
        Stop();
        Value = 1;
        return countdown = this.TweenValue(1, 0, seconds, left => Value = left).SetEase(Ease.Linear);
    }

    public void Stop() => countdown?.Kill();

    protected override void Draw(Painter painter)
    {
        painter.Kept(Area, (thickness, HasHalo), bleed: thickness + 8, PaintTrack);
        if (Value <= 0)
            return;

        float radius = Size.X / 2, sweep = 360 * Value;
        painter.Arc(Size / 2, radius, 360 - sweep, sweep, ColourAt(Value), thickness);
        if (sweep > 5)
            painter.Arc(Size / 2, radius + thickness * .2f, 362 - sweep, sweep - 5, Colour.White.WithAlpha(.55f), thickness * .22f);
    }

    static void PaintTrack(Painter painter, Rect box, (float Thickness, bool HasHalo) look)
    {
        float radius = box.Width / 2;
        if (look.HasHalo)
        {
            var clear = Colour.Hex(0xFFE36A, 0);
            var halo = Brush.Radial((.72f, clear), (.8f, clear.WithAlpha(.65f)), (1, clear));
            painter.Circle(box.Centre, radius + look.Thickness + 5, halo);
        }

        painter.Ring(box.Centre, radius, Palette.Shadow, look.Thickness + 6);
        painter.Ring(box.Centre, radius, Colour.Hex(0x2C5C79), look.Thickness);
    }
}
