using VELTO_KIT;

namespace VavavuZido;

/// <summary>The person's fan, which opens wider the fewer cards it holds.</summary>
sealed class PersonsHand : CardPool
{
    const float Span = 510, WidestStep = 108, TiltPerCard = .8f;

    public override void UpdateRevealedCardPosition(bool makeSound = false, Action? callback = null)
    {
        var gaps = Math.Max(1, RevealedCards.Count - 1);
        CardSpacing = MathF.Min(WidestStep, Span / gaps);
        m_LocalAngleOffset = TiltPerCard * gaps;
        base.UpdateRevealedCardPosition(makeSound, callback);
    }
}
