namespace Tavo.Platform;

/// <summary>The night behind a screen, in either orientation. Scenes with the same glow share one image.</summary>
public sealed class Background : Node
{
    readonly Vector2 glowCentre;
    readonly float glowRadius;

    public Background() => FillsParent = true;

    /// <summary>With a glow behind the screen's hero, counted from the upper left.</summary>
    public Background(float glowX, float glowY, float glowRadius = 560) : this() =>
        (glowCentre, this.glowRadius) = (new(glowX, glowY), glowRadius);

    protected override void Draw(Painter painter) =>
        painter.Kept(Area, (Centre: glowCentre, Radius: glowRadius), bleed: 0, static (painter, box, glow) =>
        {
            painter.Clip(box);
            painter.Night(box);
            if (glow.Radius > 0)
                painter.Glow(glow.Centre, glow.Radius, Palette.NightGlow.WithAlpha(.42f));
        });
}
