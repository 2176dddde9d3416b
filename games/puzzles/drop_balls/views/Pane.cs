/*
 * Fills the outline in Corners with pale blue and lays slanting white streaks over it, both
 * clipped to that outline. Without corners it draws nothing.
 */
using Outline = Tavo.Platform.Shape;

namespace DropBalls;

/// <summary>The pale plate behind the vessel's walls, with streaks of light.</summary>
sealed class Pane : Node
{
    /// <summary>
    /// Bounds the blue fill, so an outline that goes beyond it would stay bare there.
    /// </summary>
    static readonly Rect Reach = new(100, 160, 520, 750);

    static readonly Outline Streaks =
        Outline.Parse("M60 620L640 40h70L60 690ZM60 720L740 40h22L60 742ZM120 920L700 340v46L166 920Z");

    public Pane() => FillsParent = true;

    /// <summary>In canvas units.</summary>
    public Vector2[] Corners { get; set; } = [];

    protected override void Draw(Painter painter)
    {
        if (Corners.Length == 0)
            return;

        using var placed = painter.At(Reach.Min);
        painter.Kept(new Rect(Reach.Size), Corners, bleed: 0, static (painter, box, corners) =>
        {
            // The painter was moved to Reach.Min, so going back by (100, 160) lets corners and
            // streaks be used in canvas units.
            painter.Translate(-Reach.Min);
            painter.Clip(Outline.Polygon(corners));
            painter.Fill(Reach, Colour.Hex(0xB5E3FE));
            painter.Fill(Streaks, Colour.White.WithAlpha(.4f));
        });
    }
}
