/*
 * Shows a card through its LooseCard, and hands changes such as wild, opacity and touch on to it.
 * BuildFace must run first, as the other methods use Face without a null check.
 */
using VELTO_KIT;
using Suit = VELTO_KIT.CardType;

namespace IndianRummy;

// The card on the screen.
public sealed partial class IndianRummyCard
{
    const float BumpHeight = 20, BumpSeconds = .2f;

    /// <summary>Whether the card passes touches on.</summary>
    public bool cardMove = true;

    public LooseCard Face { get; private set; } = null!;

    /// <summary>
    /// A printed joker falls to the last arm, so its face is built with HEART and the value 0.
    /// </summary>
    Suit PrintedSuit => cardType switch
    {
        CardType.Spades => Suit.SPADE,
        CardType.Diamonds => Suit.DIAMOND,
        CardType.Clubs => Suit.CLUB,
        _ => Suit.HEART,
    };

    public void BuildFace(Node parent) => Face = LooseCard.Build(PrintedSuit, cardValue, parent);

    public void SetJokerCard()
    {
        jokerCard = Face.IsWild = true;
        CardHighLight();
    }

    public void ShowCard(bool _isShow) => Face.ShowFace(_isShow);

    /// <param name="_duration">Of each half of the turn.</param>
    public void CardFlip(float _duration, Action? _completeCallback, float delayTime = 0)
    {
        // The delayed call passes no delayTime, so it takes the other branch, where the two halves
        // make 2 * _duration.
        if (delayTime > 0)
            Face.After(delayTime, () => CardFlip(_duration, _completeCallback));
        else
            Face.ShowFace(true, 2 * _duration, _completeCallback);
    }

    public void CardHighLight()
    {
        if (cardHolder == CardHolder.Player)
            Face.Punch(new(0, BumpHeight), BumpSeconds, swings: 1);
    }

    public void CardHide(float alpha, bool blocksRaycasts) => (Face.Opacity, Face.LetsTouchesThrough) = (alpha, !blocksRaycasts);
}
