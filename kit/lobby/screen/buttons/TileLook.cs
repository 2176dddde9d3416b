namespace TavoLobbyV2;

/// <summary>What lies under a tile's icon and words. Tiles that look alike share one picture of it.</summary>
readonly record struct TileLook(Ramp Ramp, float Radius, float Lip, Vector2 IconMiddle, float IconHeight)
{
    public void PaintWhole(Painter painter, Rect box)
    {
        painter.Slab(box, Ramp, Radius, Lip);
        painter.Highlight(19, 14, 13, 7.5f, .8f);
        PaintLight(painter, box);
    }

    /// <summary>A pool behind the icon, and on a broad face also rays.</summary>
    public void PaintLight(Painter painter, Rect box)
    {
        painter.Clip(box with { Height = box.Height - Lip }, Radius);
        if (box.Width > 1.3f * box.Height)
            painter.Rays(IconMiddle, box.Width * .8f, Ramp.Glow.WithAlpha(.22f));

        var pool = Brush.Radial((0, Ramp.Glow.WithAlpha(.75f)), (.55f, Ramp.Light.WithAlpha(.4f)), (1, Ramp.Light.WithAlpha(0)));
        painter.Circle(IconMiddle, IconHeight * .68f, pool);
    }
}
