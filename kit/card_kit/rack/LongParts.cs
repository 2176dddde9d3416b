namespace VELTO_KIT;

static class LongParts
{
    const float Longest = 1600;

    /// <summary>
    /// Draws a bar whose length changes from frame to frame. It is kept once at the greatest length, and each half shows
    /// one end of that image.
    /// </summary>
    public static void KeptLong<TLook>(this Painter painter, Rect box, TLook look, float bleed, Action<Painter, Rect, TLook> paint)
    {
        var half = box.Grown(bleed) with { Width = box.Width / 2 + bleed };
        using (painter.Save())
        {
            painter.Clip(half);
            painter.Kept(box with { Width = Longest }, look, bleed, paint);
        }
        using (painter.Save())
        {
            painter.Clip(half.Moved(half.Width, 0));
            painter.Kept(box with { X = box.Right - Longest, Width = Longest }, look, bleed, paint);
        }
    }
}
