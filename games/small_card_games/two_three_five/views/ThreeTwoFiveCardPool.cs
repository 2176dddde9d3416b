using VELTO_KIT;

namespace ThreeTwoFive;

/// <summary>A seat's cards, which can also be spread in the tray for the person to pull from.</summary>
public sealed class ThreeTwoFiveCardPool(ExchangeTray tray) : CardPool
{
    const float SpreadSeconds = .5f, LastLookSeconds = .25f;
    const int CardsInRow = 5;

    /// <summary>From card to card in a full hand, and in a hand that is all but gone.</summary>
    public float minSpacing = 65, maxSpacing = 135;

    /// <summary>Whether the spacing follows the size of the hand.</summary>
    public bool enableSpacingMod;

    /// <summary>Half the steps of the spread, along its rows and between them.</summary>
    public Vector2 spacing = new(70, 90);

    int lastKeepBlankIdx = -1;
    bool isSpread;

    /// <summary>The place in the spread of card <paramref name="c"/> in row <paramref name="r"/>, or -1.</summary>
    public static int GetExchangeIndex(int r, int c) => r is 0 or 1 && c is >= 0 and < CardsInRow ? CardsInRow * r + c : -1;

    public static float Remap2(float value, float from1, float to1, float from2, float to2) =>
        float.Lerp(from2, to2, (value - from1) / (to1 - from1));

    public float GetMinSpacing() => minSpacing;

    public float GetMaxSpacing() => maxSpacing;

    /// <summary>The place of the card that was pulled, which the card given back takes; -1 for none.</summary>
    public int GetLastKeepBlankIdx() => lastKeepBlankIdx;

    public void CleanUpKeepBlank() => lastKeepBlankIdx = -1;

    public CardVisual GetCardVisual(ICard card) => instantiatedCards[card];

    public void SetSpacing(float step)
    {
        if (enableSpacingMod)
            CardSpacing = step;
    }

    /// <summary>Takes effect with the next layout.</summary>
    public void SpaceFor(int cardCount) => SetSpacing(Remap2(cardCount, ThreeTwoFiveRules.CardsEach, 0, GetMinSpacing(), GetMaxSpacing()));

    /// <summary>Reveals the first faces of the queue; the others stay queued.</summary>
    public new void RevealCardsFromQueue(int count)
    {
        List<CardVisual> faces = [.. CardsInQueue.Take(count)];
        CardsInQueue.RemoveRange(0, faces.Count);
        Reveal(faces);
    }

    /// <summary>Gives a face up for another pool to catch.</summary>
    public CardVisual ThroughVisual(ICard card)
    {
        var face = GetCardVisual(card);
        instantiatedCards.Remove(card);
        RevealedCards.Remove(face);
        return face;
    }

    /// <summary>The face keeps its place on the screen until the next layout.</summary>
    public void CatchVisual(ICard card, CardVisual face, bool faceUp)
    {
        face.SetParent(this);
        Register(card, face, addInQueue: false);
        RevealedCards.Add(face);

        // The person gets to see which card is leaving.
        After(faceUp ? 0 : LastLookSeconds, () => Turn(face, faceUp));
    }

    public void SyncRevealedCardsCustom(IReadOnlyList<ICard> cards) => OrderFaces(cards);

    /// <summary>Lays the hand upright into the tray, in two rows of five.</summary>
    /// <param name="keepBlankAt">A place that stays empty, or -1.</param>
    public void UpdatePosForCardExchange(bool makeSound, int keepBlankAt = -1)
    {
        (isSpread, lastKeepBlankIdx) = (true, keepBlankAt);
        tray.Present(keepBlankAt < 0 ? null : PlaceInSpread(keepBlankAt));
        foreach (var (index, face) in RevealedCards.Index())
        {
            var place = keepBlankAt >= 0 && index >= keepBlankAt ? index + 1 : index;
            (face.IsOffered, face.GlowsUnderPointer) = (false, true);
            face.Slide(DesignToLocal(tray.Middle + PlaceInSpread(place)), SpreadSeconds);
            face.Tilt(-Rotation, m_revealDuration);
            face.Grow(CardVisual.ScaleFor(ExchangeTray.CardWidth), m_revealDuration);
        }
        Flick(makeSound);
    }

    /// <summary>Lays the cards out as a hand again.</summary>
    /// <param name="caught">A card from another seat, which travels slowly enough for the eye to follow.</param>
    /// <param name="raise">The caught card stands out of the hand.</param>
    public void UpdateReveleadCardPosition2(bool makeSound, CardVisual? caught = null, bool raise = false)
    {
        if (isSpread)
            tray.Close();
        isSpread = false;

        foreach (var face in RevealedCards)
            (face.IsOffered, face.GlowsUnderPointer) = (raise && face == caught, false);
        UpdateRevealedCardPosition();
        if (caught != null)
            SendToPlace(RevealedCards.IndexOf(caught), SpreadSeconds, SpreadSeconds);
        Flick(makeSound);
    }

    static void Flick(bool makeSound)
    {
        if (makeSound)
            CommonCardGameAudioClipDB.Play(clips => clips.CARD_DEAL);
    }

    /// <summary>From the middle of the tray.</summary>
    Vector2 PlaceInSpread(int place) => spacing * new Vector2(2 * (place % CardsInRow) - 4, 1 - 2 * (place / CardsInRow));
}
