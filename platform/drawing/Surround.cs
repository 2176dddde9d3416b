namespace Tavo.Platform;

/// <summary>The dimmed night beside the screen, in a window of another shape.</summary>
static class Surround
{
    /// <summary>A whole number of the lattice's tiles: one kept strip serves the widest display.</summary>
    const float StripWidth = 4 * Ornaments.LatticeTile;

    const float Dimming = .55f;

    public static void Draw(Painter painter, Vector2 pixels)
    {
        var view = Viewport.Fit(pixels);
        if (view.Corner == Vector2.Zero)
            return;

        using var scope = painter.At(Vector2.Zero, view.Scale);
        var (size, margin) = (pixels / view.Scale, view.Corner / view.Scale);
        var side = new Vector2(margin.X > 0 ? margin.X : size.X, margin.Y > 0 ? margin.Y : size.Y);
        DrawSide(painter, new Rect(side), size.Y);
        DrawSide(painter, new Rect(size.X - side.X, size.Y - side.Y, side.X, side.Y), size.Y);
    }

    static void DrawSide(Painter painter, Rect side, float height)
    {
        using var saved = painter.Save();
        painter.Clip(side);
        for (float x = side.X; x < side.Right; x += StripWidth)
        {
            using var placed = painter.At(x, 0);

            // Each strip reaches under the next, so that rounding opens no seam.
            painter.Kept(new Rect(0, 0, StripWidth + 2, MathF.Ceiling(height)), Dimming, bleed: 0, static (painter, box, dimming) =>
            {
                painter.Night(box);
                painter.Fill(box, Palette.Shadow.WithAlpha(dimming));
            });
        }
    }
}
