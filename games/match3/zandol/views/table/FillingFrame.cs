using Tavo.Kit;

namespace ZandolMatch3;

/// <summary>The gold frame of a scored card. It fills clockwise from the top, with a spark at the tip.</summary>
public sealed class FillingFrame : Node
{
    const float Radius = 17, SparkSize = 40;

    static readonly Rect Line = new(0, 0, 110, 150);

    static readonly Sprite Track = Sprite.Drawn(Line.Size, painter =>
    {
        painter.Fill(Line.Grown(9), Radius + 9, Ramp.Gold.Deep);
        painter.Stroke(Line, Radius, Colour.Hex(0xA8560A), 11);
    }, bleed: 10);

    static readonly Sprite Gold = Sprite.Drawn(Line.Size, painter =>
    {
        painter.Stroke(Line, Radius, Brush.Vertical(Ramp.Gold.Light, Ramp.Gold.Base), 11);
        painter.Stroke(Line, Radius, Ramp.Gold.Glow, 3);
    }, bleed: 7);

    public FillingFrame() => Size = Line.Size;

    /// <summary>At 0 nothing shows.</summary>
    public float Fill { get; set; }

    protected override void Draw(Painter painter)
    {
        if (Fill <= 0)
            return;
        painter.Draw(Track);
        using (painter.Save())
        {
            painter.ClipSector(Line.Centre, Line.Height, 0, 360 * Fill);
            painter.Draw(Gold);
        }
        var way = new Vector2(float.SinPi(2 * Fill), -float.CosPi(2 * Fill));
        var toEdges = Line.Centre / Vector2.Abs(way);
        painter.Draw(Pieces.Sparkle, Line.Centre + way * MathF.Min(toEdges.X, toEdges.Y), SparkSize);
    }
}
