using VELTO_KIT;

namespace VavavuZido;

/// <summary>A bot's fan, which stays closed when it holds few cards.</summary>
sealed class BotsHand : CardPool
{
    const float TiltPerCard = 2;

    public override void UpdateRevealedCardPosition(bool makeSound = false, Action? callback = null)
    {
        m_LocalAngleOffset = TiltPerCard * (RevealedCards.Count - 1);
        base.UpdateRevealedCardPosition(makeSound, callback);
    }
}
