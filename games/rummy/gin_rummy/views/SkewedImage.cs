namespace Rummy;

/// <summary>A slanted band of one colour.</summary>
public sealed class SkewedImage(Colour colour) : Node
{
    /// <summary>How far the top leans to the right, and the right end rises, from the middle.</summary>
    public float skewX, skewY;

    Shape? band;
    (Vector2 Size, Vector2 Skew) shapedFor;

    protected override void Draw(Painter painter)
    {
        if (band == null || shapedFor != (Size, new Vector2(skewX, skewY)))
        {
            shapedFor = (Size, new(skewX, skewY));
            band = Shape.Polygon(
                new(-skewX, Size.Y + skewY), new(skewX, skewY), new(Size.X + skewX, -skewY), new(Size.X - skewX, Size.Y - skewY));
        }
        painter.Fill(band, colour);
    }
}
