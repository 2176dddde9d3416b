/*
 * Offers the player more of one booster and reports the answer through two events. Open stores the
 * booster's type and puts its name and picture on the panel before opening it. The main button
 * then raises OnBoosterBuy with the stored type, while the close button and the back key raise
 * Declined. This class adds no boosters itself; that is left to the subscriber.
 */
using Tavo.Kit;

namespace CandyMatch;

/// <summary>Three more of a booster for a video.</summary>
sealed class BoosterShop : Node
{
    public readonly VideoOfferPanel Offer;

    readonly Picture m_BoosterShopImage = new() { Size = new(200), Position = new(-14, 6) };

    public BoosterShop()
    {
        FillsParent = true;
        var art = new Node { Children = [m_BoosterShopImage, new Rosette("+3", "more", Ramp.Green, 56) { Position = new(118, -58) }] };
        Offer = Add(new VideoOfferPanel("", art) { Reward = "3 more", Silent = true, OpenSeconds = .2f });
        Offer.Veil.Darkness = .9f;
        Offer.Stall.AddCloseButton(() => Declined?.Invoke());
        Offer.Buttons.Main.Clicked += () => OnBoosterBuy?.Invoke(_buyBoosterButtonType);
    }

    public event Action<BoosterButtonType>? OnBoosterBuy;

    public event Action? Declined;

    public BoosterButtonType _buyBoosterButtonType { get; private set; } = BoosterButtonType.NONE;

    public void Open(BoosterButton booster)
    {
        _buyBoosterButtonType = booster.ButtonType;
        (Offer.Stall.Title, m_BoosterShopImage.Sprite) = (booster.Button.Name, CandyArt.GetSprite(booster.ButtonType));
        Offer.Open();
    }

    /// <summary>
    /// The condition keeps the back key from raising Declined while the offer is closed.
    /// </summary>
    protected override void OnCreated() => BackKey.Register(this, BackRank.Dialog, () => Declined?.Invoke(), when: () => Offer.IsOpen);
}
