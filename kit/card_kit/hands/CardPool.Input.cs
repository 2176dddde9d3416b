namespace VELTO_KIT;

// The person's choice of a card.
public partial class CardPool
{
    /// <summary>A dragged card is played when it is let go higher than this above the pivot.</summary>
    const float PlayHeight = 40;

    const float OfferedRise = 24;

    /// <summary>The faces that a tap would choose right now.</summary>
    public IEnumerable<CardVisual> ChoosableFaces => RevealedCards.Where(face => face.AnswersTaps);

    /// <summary>Dims the cards that may not be played and lets the others stand out. A dimmed card shakes off a tap.</summary>
    public void AllowOnly(IReadOnlyCollection<ICard> playable)
    {
        var standOut = playable.Count < RevealedCards.Count;
        foreach (var face in RevealedCards)
        {
            var isPlayable = playable.Contains(CardOf(face));
            face.SetDisabled(!isPlayable, face.Refuse);
            face.IsOffered = isPlayable && standOut;
        }
        UpdateRevealedCardPosition();
    }

    /// <summary>Undoes <see cref="AllowOnly"/>; the cards that stood out sink back with the next layout.</summary>
    public void AllowAll()
    {
        foreach (var face in RevealedCards)
        {
            face.SetDisabled(false);
            face.IsOffered = false;
        }
    }

    /// <summary>Waits for the person to tap a card that is not disabled, or to drag one up.</summary>
    public void GetPlayedCardsFromPlayerInput(Action<List<ICard>> playedCardsCallback, bool dragToPlay)
    {
        foreach (var face in RevealedCards)
        {
            face.OnPointerClickEvent = () => Choose(face);
            if (!dragToPlay)
                continue;
            face.OnDragEvent = face.FollowPointer;
            face.OnEndDragEvent = () => Drop(face);
        }

        void Choose(CardVisual face)
        {
            RemoveListenersFromCards();
            playedCardsCallback([CardOf(face)]);
        }

        void Drop(CardVisual face)
        {
            Log.Info("Drag End");
            if (!face.HasOnlySlipped && !GameInput.WasInterrupted && face.Position.Y > pivot.Position.Y + PlayHeight)
                Choose(face);
            else
                UpdateRevealedCardPosition();
        }
    }

    public void RemoveListenersFromCards() => RevealedCards.ForEach(face => face.RemoveAllListeners());

    protected ICard CardOf(CardVisual face) => instantiatedCards.First(entry => entry.Value == face).Key;
}
