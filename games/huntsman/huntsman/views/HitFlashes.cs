namespace Huntsman2D;

/// <summary>White over the whole screen for a kill; red along its edges for a hit.</summary>
sealed class HitFlashes : Node
{
    const float Strength = .8f;

    static readonly Sprite RedEdges = Sprite.Drawn(new(720, 1280), painter =>
    {
        var red = Colour.Hex(0xF2303E);
        var edges = Brush.Radial(new(.5f), .72f, (.55f, red.WithAlpha(0)), (.8f, red.WithAlpha(.8f)), (1, Ramp.Red.Shade));
        painter.Fill(new Rect(0, 0, 720, 1280), edges);
    });

    bool isDamage;

    public HitFlashes()
    {
        (FillsParent, Opacity) = (true, 0);
        Sprite.Warm([RedEdges]);
    }

    public void Slash() => Flash(damage: false, seconds: .1f);

    public void Damage() => Flash(damage: true, seconds: .2f);

    protected override void Draw(Painter painter)
    {
        if (isDamage)
            painter.Draw(RedEdges);
        else
            painter.Fill(Area, Colour.White);
    }

    void Flash(bool damage, float seconds)
    {
        this.KillTweens();
        (isDamage, Opacity) = (damage, Strength);
        // In real time, or a shuriken's slow motion would hold the screen white.
        this.FadeTo(0, seconds).SetEase(damage ? Ease.InQuad : Ease.OutQuad).InRealTime();
    }
}
