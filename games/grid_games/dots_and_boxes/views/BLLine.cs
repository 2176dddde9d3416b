using Tavo.Kit;

namespace BoxLine;

/// <summary>A line between two dots, lying from left to right until it is turned. It grows behind a spark.</summary>
sealed class BLLine : Node
{
    public Sprite? Sprite { get; set; }

    /// <summary>The share that is drawn.</summary>
    public float Fill { get; set; } = 1;

    public bool GrowsBackwards { get; init; }

    protected override void Draw(Painter painter)
    {
        if (Sprite == null)
            return;

        if (Fill >= 1)
        {
            painter.Draw(Sprite, Area);
            return;
        }

        float length = Size.X * Fill;
        float tip = GrowsBackwards ? Size.X - length : length;
        using (painter.Save())
        {
            painter.Clip(new Rect(GrowsBackwards ? tip : 0, -Size.Y, length, 3 * Size.Y));
            painter.Draw(Sprite, Area);
        }

        painter.Fade(MathF.Min(1, 8 * (1 - Fill)));
        using (painter.At(tip, Size.Y / 2, degrees: 180 * Fill))
            painter.Draw(Pieces.Sparkle, Vector2.Zero, 2 * Size.Y);
    }
}
