using VELTO_KIT;

namespace Hearts;

/// <summary>A seat's cards, with three slots before the hand for those that leave and those that arrive.</summary>
/// <param name="slotWidth">The width of a card in a slot.</param>
/// <param name="step">From one slot to the next.</param>
/// <param name="before">From the hand to the slots.</param>
public sealed class HeartsCardPool(float slotWidth, float step, float before) : CardPool
{
    const float PickSeconds = .1f;
    const float BotPickSeconds = .25f;
    const float PutBackAfterSeconds = .5f;
    const float ArriveSeconds = .75f;

    public readonly List<CardVisual> pickedCardVisual = [];

    readonly List<ICard> pickedCards = [];
    readonly Vector2[] pickedTargets = [new(-step, before), new(0, before), new(step, before)];
    readonly float pickScale = slotWidth / CardVisual.TableSize.X;
    DelayedCall? allowPuttingBack;

    /// <summary>Lifts a card of the person's. A later tap puts it back and tells <paramref name="putBack"/>.</summary>
    public void PickCard(ICard card, Action<ICard> putBack)
    {
        Lift(card, instantiatedCards[card]);
        CardPickingAnimation(putBack, updatePos: true);
    }

    /// <summary>Lifts a bot's cards, face down.</summary>
    public void PickCards(List<ICard> cards)
    {
        Log.Info($"PICK CARDS CALLED {cards.Count} {pickedCards.Count} {pickedCardVisual.Count}");
        foreach (var card in cards)
        {
            Log.Info($"{card.CardType} ... {card.Value}");
            if (!instantiatedCards.TryGetValue(card, out var face))
            {
                Log.Info("Card visual is Null");
                continue;
            }

            Lift(card, face);
            MoveToSlot(face, pickedCardVisual.Count - 1, BotPickSeconds);
        }
        UpdateRevealedCardPosition(makeSound: true);
    }

    /// <summary>Takes over the faces that another seat has lifted. They arrive face down, side by side.</summary>
    public void AddPassedCards(List<ICard> cards, List<CardVisual> cardsVis)
    {
        Log.Info("Adding passed cards");
        foreach (var (slot, face) in cardsVis.Index())
        {
            face.RemoveAllListeners();
            Turn(face, faceUp: false);
            face.SetParent(this);
            instantiatedCards[cards[slot]] = face;
            RevealedCards.Add(face);
            MoveToSlot(face, slot, ArriveSeconds);
        }
    }

    /// <summary>Forgets the lifted cards, which belong to another seat by now.</summary>
    public void TakeAwayPickedCards(Action? finishCallback = null)
    {
        Log.Info("TAKING AWAY PICKED CARDS");
        pickedCards.ForEach(card => instantiatedCards.Remove(card));
        pickedCards.Clear();
        pickedCardVisual.Clear();
        finishCallback?.Invoke();
    }

    public void RemoveListenersFromAllCards() => RemoveListenersFromCards();

    void Lift(ICard card, CardVisual face)
    {
        pickedCards.Add(card);
        pickedCardVisual.Add(face);
        RevealedCards.Remove(face);
        face.IsOffered = false;
        face.BringToFront();
    }

    void CardPickingAnimation(Action<ICard> putBack, bool updatePos)
    {
        foreach (var (slot, face) in pickedCardVisual.Index())
        {
            face.RemoveAllListeners();
            MoveToSlot(face, slot, PickSeconds);
        }
        if (updatePos)
            UpdateRevealedCardPosition(makeSound: true);

        allowPuttingBack?.Cancel();
        allowPuttingBack = After(PutBackAfterSeconds, () =>
        {
            foreach (var face in pickedCardVisual)
                face.OnPointerClickEvent = () => ReturnToHand(face, putBack);
        });
    }

    void ReturnToHand(CardVisual face, Action<ICard> putBack)
    {
        var card = CardOf(face);
        pickedCards.Remove(card);
        pickedCardVisual.Remove(face);
        RevealedCards.Add(face);
        RemoveListenersFromAllCards();
        CardPickingAnimation(putBack, updatePos: false);
        putBack(card);
    }

    void MoveToSlot(CardVisual face, int slot, float seconds)
    {
        face.Slide(pickedTargets[slot], seconds);
        face.Tilt(0, seconds);
        face.Grow(new Vector2(pickScale), seconds);
    }
}
