using VELTO_KIT;

namespace TAVO_BlackJack;

/// <summary>A seat's cards: a row that closes up as it grows, or after a split two hands side by side.</summary>
public sealed class BlackJackCardPool : SeatCardPool
{
    public const float PersonsCardWidth = 156, DealersCardWidth = 120, SplitCardWidth = 128;

    const float SplitDistance = 250, SplitStep = 38, SplitSeconds = .5f, JoinSeconds = .2f;

    /// <summary>The middles of the first cards of the left and the right hand.</summary>
    public static readonly IReadOnlyList<float> SplitAnchors = [-SplitDistance, SplitDistance - 50];

    public required Node m_usedCardsTarget;

    /// <summary>From the middle of the first card to that of the last, at most.</summary>
    public float WidestSpan;

    /// <summary>The tilt of the outermost cards, in degrees.</summary>
    public float Fan;

    readonly float cardWidth;

    public BlackJackCardPool(float cardWidth) =>
        (this.cardWidth, cardStyle, CardScaling) = (cardWidth, CardStyle.DETAILED, CardVisual.ScaleFor(cardWidth));

    public bool IsSplit { get; private set; }

    /// <summary>Of a row, from its middle.</summary>
    public float HalfWidth => (Span + cardWidth) / 2;

    float Span => MathF.Min(WidestSpan, CardSpacing * (RevealedCards.Count - 1));

    /// <summary>In a split the card comes to rest between the hands, until it is moved to one.</summary>
    public void RevealCardFromQueue(int index)
    {
        var face = DrawFromPack(index);
        Reveal([face]);
        if (!IsSplit)
        {
            UpdateRevealedCardPosition();
            return;
        }
        face.Tilt(0, m_revealDuration);
        face.Grow(CardVisual.ScaleFor(SplitCardWidth), m_revealDuration);
    }

    public override void UpdateRevealedCardPosition(bool makeSound = false, Action? callback = null)
    {
        foreach (var (index, face) in RevealedCards.Index())
        {
            var side = RevealedCards.Count == 1 ? 0 : Remap(index, 0, RevealedCards.Count - 1, -1, 1);
            face.Slide(new(side * Span / 2, Fan * 2 * (1 - side * side)), m_revealDuration);
            face.Tilt(-Fan * side, m_revealDuration);
        }
    }

    public void SplitCardPool()
    {
        IsSplit = true;
        CommonCardGameAudioClipDB.Play(clips => clips.CARD_SORT);
        foreach (var (side, face) in RevealedCards.Index())
        {
            face.Slide(new(SplitAnchors[side], 0), SplitSeconds);
            face.Tilt(0, SplitSeconds);
            face.Grow(CardVisual.ScaleFor(SplitCardWidth), SplitSeconds);
        }
    }

    public void MoveCardToLeftSplit(int index, int leftCardCount) => MoveCardToSplit(index, SplitAnchors[0], leftCardCount);

    public void MoveCardToRightSplit(int index, int rightCardCount) => MoveCardToSplit(index, SplitAnchors[1], rightCardCount);

    public Vector2 GetCardPoolTarget() => target.DesignPosition;

    public void TakeAwayPlayerCards() => Discard(m_usedCardsTarget);

    public void ResetPlayerCardPool()
    {
        DestroyFaces();
        IsSplit = false;
    }

    void MoveCardToSplit(int index, float anchor, int cardCount) =>
        RevealedCards[index].Slide(new(anchor + (cardCount - 1) * SplitStep, 0), JoinSeconds);
}
