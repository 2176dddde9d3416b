/*
 * Draws the vertical thumb from the state of the down axis, fading it by the time since
 * OnLateFrame last saw that axis move.
 */
namespace Tavo.Platform;

public partial class ScrollView
{
    const float ThumbWidth = 7;
    const float ThumbMargin = 8;
    const float ShortestThumb = 48;
    const float ThumbStaySeconds = .6f;
    const float ThumbFadeSeconds = .25f;

    /// <summary>
    /// Minus infinity counts as fully faded, until the first move.
    /// </summary>
    float lastMoveTime = float.NegativeInfinity;

    protected override void DrawOver(Painter painter)
    {
        // Full for .6 seconds after the last move, then down to 0 at .85.
        float opacity = KeepsThumb ? 1 : MathF.Min(1, 1 - (Clock.RealTime - lastMoveTime - ThumbStaySeconds) / ThumbFadeSeconds);
        if (!ShowsThumb || down.Range <= 0 || opacity <= 0)
            return;

        // The thumb is squeezed while an end is stretched.
        float lane = Size.Y - 2 * ThumbMargin;
        float within = Math.Clamp(down.Offset, 0, down.Range);
        float length = MathF.Max(ShortestThumb, lane * Size.Y / (Size.Y + down.Range));
        // Stretched by 20, a thumb of 60 shrinks to 40, but never below 14.
        length = MathF.Max(2 * ThumbWidth, length - MathF.Abs(down.Offset - within));
        var thumb = new Rect(Size.X - ThumbWidth - 5, ThumbMargin + (lane - length) * within / down.Range, ThumbWidth, length);
        painter.Fade(opacity);
        painter.Fill(thumb.Grown(1.5f), ThumbWidth / 2 + 1.5f, ControlArt.Contour);
        painter.Fill(thumb, ThumbWidth / 2, Ramp.Cream.Shade);
    }
}
