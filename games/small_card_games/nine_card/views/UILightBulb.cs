/*
 * Shows up to three lights by laying a lit picture over a dark one at each place and changing only
 * the lit one's opacity. Lights come on by fading in and go off at once. The count in lastIndexOn
 * moves only with TurnOnNextLight and TurnAllOff, while TurnOnLights and TurnOffLight change the
 * pictures alone.
 */
namespace NineCardGame;

/// <summary>A seat's three bulbs, which turn green from the left.</summary>
public sealed class UILightBulb : Pill
{
    const float Step = 32, Radius = 11.5f, LightSeconds = .75f;

    static readonly Sprite lit = Sprite.Drawn(new Vector2(44), painter => PaintBulb(painter, isLit: true));
    static readonly Sprite dark = Sprite.Drawn(new Vector2(44), painter => PaintBulb(painter, isLit: false));

    readonly Picture[] allSprites;

    public UILightBulb() : base("", Ramp.Peacock)
    {
        Size = new(112, 40);
        // The outer sprites reach 32 + 22 = 54 from the middle, inside the pill's half width of
        // 56.
        Vector2[] places = [new(-Step, 0), new(0, 0), new(Step, 0)];
        allSprites = [.. places.Select(place => new Picture(lit) { Size = lit.Size, Position = place, Opacity = 0 })];
        Children = [.. places.Select(place => new Picture(dark) { Size = dark.Size, Position = place }), .. allSprites];
    }

    /// <summary>How many are lit.</summary>
    public int lastIndexOn { get; private set; }

    public void TurnOnNextLight()
    {
        TurnOnLights(++lastIndexOn);
        this.Pop(.15f);
    }

    public void TurnOnLights(int count)
    {
        // Take stops at the end of the array, so a count above three lights all three.
        foreach (var bulb in allSprites.Take(count))
            bulb.FadeTo(1, LightSeconds);
    }

    public void TurnOffLight(int index)
    {
        // A fade still running would raise the opacity again after it is set to 0.
        allSprites[index].KillTweens();
        allSprites[index].Opacity = 0;
    }

    public void TurnAllOff()
    {
        for (var index = 0; index < allSprites.Length; index++)
            TurnOffLight(index);
        lastIndexOn = 0;
    }

    static void PaintBulb(Painter painter, bool isLit)
    {
        var (green, middle) = (Ramp.Green, new Vector2(22));
        if (isLit)
            painter.Circle(middle, 22, Brush.Glow(green.Glow.WithAlpha(.8f)));
        var glass = isLit ? Brush.Radial(new(.36f, .3f), .8f, green.Glow, green.Light, green.Base) : Colour.Hex(0x2C5C79);
        painter.Circle(middle, Radius, glass);
        painter.Ring(middle, Radius, isLit ? green.Deep : Palette.TextDrop, 3);
        painter.Circle(middle - new Vector2(3.5f, 4), 2.6f, Colour.White.WithAlpha(isLit ? .9f : .35f));
    }
}
