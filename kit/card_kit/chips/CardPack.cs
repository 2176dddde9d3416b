using Tavo.Kit;

namespace VELTO_KIT;

/// <summary>A small pack that lies face down on the felt, for cards to come from or go to.</summary>
public sealed class CardPack() : Picture(pack, "Pack")
{
    static readonly Sprite pack = Sprite.Drawn(new Vector2(58, 81.2f), Paint, bleed: 18);

    static void Paint(Painter painter)
    {
        var top = new Rect(0, 0, 58, 81.2f);
        painter.Fill(top.Moved(4, 14), 8, Palette.Shadow.WithAlpha(.3f));
        for (var below = 3; below >= 0; below--)
            painter.Draw(CardArt.Back(), top.Moved(below, 3 * below));
    }
}
