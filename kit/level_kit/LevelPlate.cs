namespace Tavo.Kit;

/// <summary>The bright night plate under a level's name, a score or a bar.</summary>
public class LevelPlate : Node
{
    public LevelPlate() => Size = new(264, 72);

    public float Radius { get; set; } = 26;

    protected override void Draw(Painter painter) => painter.Kept(Area, Radius, bleed: 7, static (painter, box, radius) =>
    {
        painter.Fill(box.Moved(0, 6), radius, Palette.Shadow.WithAlpha(.38f));
        painter.Fill(box, radius, Brush.Vertical(Colour.Hex(0x23899F), Colour.Hex(0x0E4C6A)));
        painter.Stroke(box.Grown(-1.5f), radius - 1.5f, Palette.RimLine.WithAlpha(.8f), 3);
    });
}
