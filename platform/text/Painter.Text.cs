using SkiaSharp;

namespace Tavo.Platform;

public sealed partial class Painter
{
    // Taller text lies in a scroll view, where most of a kept picture would never show.
    const float TallestKeptText = 900;

    static readonly RecentCache<(string Text, TextStyle Style, float Width, TextAlign Align), TextBlock> blocks = new(512);

    /// <summary>
    /// Draws plain text with the middle of its capitals at <paramref name="y"/>, and its left end, middle or right end
    /// at <paramref name="x"/>. What is wider than <paramref name="maxWidth"/> is made to fit.
    /// </summary>
    public void Text(
        string text, float x, float y, TextStyle style, TextAlign align = TextAlign.Centre, float maxWidth = float.PositiveInfinity)
    {
        var block = BlockOf(text, style, maxWidth, align);
        Draw(block, new Vector2(x - block.Width * TextBlock.Share(align), y - block.Height / 2));
    }

    public void Text(
        string text, Vector2 point, TextStyle style, TextAlign align = TextAlign.Centre, float maxWidth = float.PositiveInfinity) =>
        Text(text, point.X, point.Y, style, align, maxWidth);

    /// <summary>
    /// Draws a block with its upper left corner at a point. Single letters that touch are drawn layer by layer,
    /// so that no contour covers a neighbour's face.
    /// </summary>
    public void Draw(TextBlock block, Vector2 corner = default, TextLayers layers = TextLayers.All)
    {
        if (block.Width <= 0)
            return;
        if (block.Height <= TallestKeptText)
        {
            Draw(block.SpriteOf(layers), new Rect(corner.X, corner.Y, block.Width, block.Height));
            return;
        }
        using (At(corner))
            block.DrawGlyphs(this, layers);
    }

    internal static TextBlock BlockOf(string text, TextStyle style, float maxWidth, TextAlign align) => blocks.Get(
        (text, style, maxWidth, align),
        static key => TextBlock.Fit(key.Text, key.Style, new Vector2(key.Width, float.PositiveInfinity), key.Align));

    internal void Glyphs(SKTextBlob glyphs, float lower, Brush brush, float stroke)
    {
        NoteIdentity(glyphs);

        // Stroke and fill in one pass leave holes where the outlines of a glyph overlap.
        if (stroke > 0)
            canvas.DrawText(glyphs, 0, lower, Use(brush, default, stroke));
        canvas.DrawText(glyphs, 0, lower, Use(brush, default));
    }
}
