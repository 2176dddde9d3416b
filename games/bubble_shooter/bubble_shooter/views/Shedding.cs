namespace BubbleShooter;

/// <summary>A bubble's cover comes off: it breaks into slices that fly apart, or slides down whole. Then the node ends.</summary>
sealed class Shedding(Sprite cover, int pieces) : Node
{
    const float Seconds = .3f, Spread = 30, Sink = 52, Turn = 24;

    float share;

    protected override void OnCreated() => this.Animate(Seconds, gone => share = gone).SetEase(Ease.Linear).OnComplete(Destroy);

    protected override void Draw(Painter painter)
    {
        float size = BubbleArt.Size * Screen.UnitsPerWorld, slice = 360f / pieces;
        painter.Fade(MathF.Min(1, 3 * (1 - share)));
        for (int piece = 0; piece < pieces; piece++)
        {
            var (sin, cos) = float.SinCosPi((piece + .5f) * slice / 180);
            var way = pieces > 1 ? new Vector2(sin, -cos) : default;
            using var moved = painter.At(way * Spread * share + new Vector2(0, Sink * share * share), degrees: Turn * way.X * share);
            painter.ClipSector(default, size, piece * slice, slice);
            painter.Draw(cover, Vector2.Zero, size);
        }
    }
}
