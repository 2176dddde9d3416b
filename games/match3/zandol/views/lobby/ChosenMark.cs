using Tavo.Kit;

namespace ZandolMatch3;

/// <summary>The green tick on the picture or skin that is in use.</summary>
sealed class ChosenMark() : Picture(Tick)
{
    static readonly Sprite Tick = Sprite.Centred(new(50), bleed: 1, painter =>
    {
        var green = Ramp.Green;
        painter.Circle(0, 0, 25, Colour.White);
        painter.Circle(0, 0, 22, Brush.Vertical(green.Light, green.Base, green.Shade));
        painter.Sign(Signs.Tick, new(0, -1), 27, green.Deep);
    });
}
