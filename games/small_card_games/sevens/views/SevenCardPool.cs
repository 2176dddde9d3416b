using VELTO_KIT;

namespace Sevens;

/// <summary>A seat's cards, which are played onto the spots of their suits.</summary>
/// <param name="m_Targets">By suit.</param>
public sealed class SevenCardPool(IReadOnlyList<TargetUITransform> m_Targets) : CardPool
{
    // The earlier ones lie under other cards by now.
    protected override IEnumerable<CardVisual> WinningFaces => playedCardVisual.TakeLast(1);

    public void PlayCardsForSeven(SevenCard _playedCard, Action _finishCallback)
    {
        if (instantiatedCards.TryGetValue(_playedCard, out var face))
        {
            playedCards.Add(_playedCard);
            playedCardVisual.Add(face);
            RevealedCards.Remove(face);
            m_Targets[(int)_playedCard.CardType].SpotOf(_playedCard).Take(face, m_UpdatePosMoveDuration);
            Turn(face, faceUp: true);
        }

        CommonCardGameAudioClipDB.Play(clips => clips.CARD_DEAL);
        UpdateRevealedCardPosition();
        After(m_UpdatePosMoveDuration, _finishCallback);
    }
}
