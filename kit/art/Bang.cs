namespace Tavo.Kit;

/// <summary>The star of a crash or a blast: it swells, stands a moment and fades.</summary>
public sealed class Bang : Picture
{
    public static readonly Sprite Star = Sprite.Drawn(new Vector2(240), painter =>
    {
        painter.Glow(new(120), 120, Colour.Hex(0xFFC45A, .7f));
        painter.Fill(Shape.Star(120, 120, 64, 10, .56f), Ramp.Orange.Base, Ramp.Orange.Deep, 4.5f);
        painter.Fill(Shape.Star(120, 120, 48, 10, .56f), Ramp.Gold.Light);
        painter.Fill(Shape.Star(120, 120, 28, 10, .56f), Colour.White);
    });

    /// <summary>One ball of the smoke that follows.</summary>
    public static readonly Sprite Puff = Sprite.Drawn(new Vector2(64), painter =>
        painter.Fill(Shape.Circle(32, 32, 30), Brush.Vertical(Colour.White, Ramp.White.Base, Ramp.White.Shade), Ramp.Slate.Shade, 2.5f));

    public Bang() : base(Star) => Scale = new(.2f);

    protected override void OnStarted() => this.Sequence().Append(this.ScaleTo(1.15f, .12f)).AppendPause(.14f).Append(this.FadeTo(0, .14f));
}
