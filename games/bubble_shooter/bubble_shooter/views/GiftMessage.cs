/*
 * A small panel that names an earned booster over a picture with rays behind it. Being non-modal,
 * it leaves the game playable.
 */
using Tavo.Kit;

namespace BubbleShooter;

/// <summary>Tells of a booster that was earned. Play goes on beneath it.</summary>
sealed class GiftMessage : Panel
{
    readonly Picture m_BombFireImage = new() { Size = new(100), Place = Place.At(360, 730) };
    readonly Ribbon m_BombFireText = new("", Ramp.Purple) { Place = Place.At(360, 826) };

    public GiftMessage() : base(PanelClip.SlideFromTop)
    {
        (Modal, OpenSeconds, CloseSeconds) = (false, .3f, .2f);
        var light = new Rays(130) { Place = m_BombFireImage.Place, Colour = Ramp.Gold.Glow.WithAlpha(.7f) };
        Content = [light, m_BombFireImage, m_BombFireText];
        // Which picture is needed is known only on opening, so both are prepared at the shown
        // size.
        Sprite.Warm([BubbleArt.Bomb, BubbleArt.FireSprite], m_BombFireImage.Size);
    }

    public void Open(string text, ShootBubbleType booster, Action opened)
    {
        m_BombFireText.Text = text;
        // Any type other than BOMB gets the fire picture.
        m_BombFireImage.Sprite = booster == ShootBubbleType.BOMB ? BubbleArt.Bomb : BubbleArt.FireSprite;
        Open(opened);
    }
}
