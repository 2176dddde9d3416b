using Tavo.Kit;

namespace ZandolMatch3;

/// <summary>The gold frame of a scored card. It fills clockwise from the top, with a spark at the tip.</summary>
public sealed class FillingFrame : Node
{
    const float Radius = 17, SparkSize = 40, SideReach = 10;

    static readonly Rect Line = new(0, 0, 110, 150);

    static readonly Vector2[] Corners =
        [new(Line.Centre.X, 0), new(Line.Width, 0), Line.Size, new(0, Line.Height), Vector2.Zero, new(Line.Centre.X, 0)];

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

        // Side by side through plain rectangles: a wedge would be a new path and a new mask in every frame.
        var tip = Corners[0];
        float left = Fill * 2 * (Line.Width + Line.Height);
        for (int next = 1; next < Corners.Length && left > 0; next++)
        {
            var from = tip;
            float length = Vector2.Distance(from, Corners[next]);
            tip = Vector2.Lerp(from, Corners[next], MathF.Min(1, left / length));
            left -= length;
            using var side = painter.Save();
            painter.Clip(Rect.Around((from + tip) / 2, Vector2.Abs(tip - from)).Grown(SideReach));
            painter.Draw(Gold);
        }
        painter.Draw(Pieces.Sparkle, tip, SparkSize);
    }
}
