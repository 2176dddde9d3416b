/*
 * Dragging rewrites IndexPerHand while the pointer moves, so the new order already stands when the
 * card is put down. AddTouchIdInPlayerCard wires the faces after the deal; from then on BeginDrag
 * sets dragged, DraggingCard shifts the slots and DragEndCard clears dragged. While it is set,
 * MoveToSlots leaves that card to the pointer.
 */
using NineCardGame;
using Tavo.Kit;

namespace VELTO_KIT;

// A dragged card changes places with each neighbour whose slot it passes.
public sealed partial class ArrangingHand
{
    const float SettleSeconds = .25f;

    NineCard? dragged;

    /// <summary>The dragged card's slot before the drag.</summary>
    int takenFrom;

    /// <summary>A dragged card was put down.</summary>
    public event Action? Moved;

    /// <summary>A card was clicked, which moves nothing.</summary>
    public event Action? Tapped;

    protected override void OnAppPaused(bool paused)
    {
        // Closes a drag that was still open when the app comes back; with none open, DragEndCard
        // returns at once.
        if (!paused)
            DragEndCard();
    }

    void AddTouchIdInPlayerCard()
    {
        foreach (var (card, face) in faces)
            AddTouchAndID(face, card);
    }

    void AddTouchAndID(LooseCard face, NineCard card)
    {
        face.OnPointerClickEvent = () => Tapped?.Invoke();
        face.Answers = () => IsArranging && dragged == null;
        face.OnBeginDragEvent = () => BeginDrag(card);
        face.OnDragEvent = () => DraggingCard(card);
        face.OnEndDragEvent = DragEndCard;
    }

    void BeginDrag(NineCard card)
    {
        if (!IsArranging)
            return;

        (dragged, takenFrom) = (card, card.IndexPerHand);
        rack.Lift(faces[card]);
    }

    void DraggingCard(NineCard card)
    {
        if (card != dragged)
            return;

        faces[card].FollowPointer();
        var (x, reached) = (faces[card].Position.X, card.IndexPerHand);

        // A mouse passes several slots between two frames.
        while (reached < faces.Count - 1 && x > slots.Positions[reached + 1].X)
            reached++;
        while (reached > 0 && x < slots.Positions[reached - 1].X)
            reached--;
        if (reached != card.IndexPerHand)
            ShiftCardsToNewIndex(card.IndexPerHand, reached);
    }

    void ShiftCardsToNewIndex(int index, int newIndex)
    {
        // Swapping neighbour by neighbour keeps the others in order: from 2 to 4, the cards in 3
        // and 4 end in 2 and 3. With equal slots nothing swaps, but the cards still slide home.
        var step = Math.Sign(newIndex - index);
        for (var slot = index; slot != newIndex; slot += step)
            SwapCardGO(slot, slot + step);
        Sounds.DealOne.Play(.5f);
        MoveToSlots(SettleSeconds);
    }

    void SwapCardGO(int a, int b)
    {
        var (first, second) = (GetCardsByUniqeID(a), GetCardsByUniqeID(b));
        (first.IndexPerHand, second.IndexPerHand) = (b, a);
    }

    /// <summary>
    /// Throws when no card has the slot, so the indices must run from 0 without gaps.
    /// </summary>
    NineCard GetCardsByUniqeID(int slot) => faces.Keys.First(card => card.IndexPerHand == slot);

    void DragEndCard()
    {
        if (dragged is not { } card)
            return;

        // Must come before MoveToSlots, which would otherwise skip this card and leave it off its
        // slot.
        dragged = null;
        if (GameInput.WasInterrupted)
        {
            // Puts the old order back, so Moved is not raised.
            ShiftCardsToNewIndex(card.IndexPerHand, takenFrom);
            return;
        }

        Sounds.DealOne.Play();
        MoveToSlots(SettleSeconds);
        Moved?.Invoke();
    }
}
