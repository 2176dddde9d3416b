/*
 * Draws a banner ad's strip, taking its size and edge from the ad at each Draw and its words from
 * the poster, while Paint scales the plate and flowers with the strip's height.
 */
namespace Tavo.Platform;

/// <summary>A poster's words on a strip at the screen's edge. Touches pass through it.</summary>
sealed class HouseBanner(HousePoster poster, IBannerAd ad) : Canvas(Layer.Ad, "HouseBanner")
{
    const float AdaptiveHeight = 52;
    const float Margin = 4;

    protected override void Draw(Painter painter)
    {
        var size = ad.Size == AdSize.Adaptive ? new Vector2(Size.X - 2 * Margin, AdaptiveHeight) : new(ad.Size.Width, ad.Size.Height);
        var top = ad.Position == AdPosition.Top ? Margin : Size.Y - Margin - size.Y;
        painter.Kept(new Rect((Size.X - size.X) / 2, top, size.X, size.Y), poster, Surfaces.SlabBleed, Paint);
    }

    static void Paint(Painter painter, Rect box, HousePoster poster)
    {
        var height = box.Height;
        painter.NightPlate(box, radius: height * .32f);
        painter.Marigold(height * .6f, height / 2, height * .32f);
        painter.Marigold(box.Width - height * .6f, height / 2, height * .32f);

        // A strip 600 wide or less gets the short form. The text keeps 1.2 heights free at either
        // end for the marigolds, 62.4 at a height of 52.
        var words = box.Width > 600 ? $"{poster.Title}: {poster.Line}" : $"{poster.Title} in Tavo";
        painter.Text(words, box.Width / 2, height / 2, TextStyle.Plain(21), maxWidth: box.Width - height * 2.4f);
    }
}
