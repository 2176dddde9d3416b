using NineCardGame;
using Tavo.Kit;

namespace VELTO_KIT;

// A dragged card changes places with each neighbour whose slot it passes.
public sealed partial class ArrangingHand
{
    const float SettleSeconds = .25f;

    NineCard? dragged;

    /// <summary>A dragged card was put down.</summary>
    public event Action? Moved;

    protected override void OnAppPaused(bool paused)
    {
        if (!paused)
            DragEndCard();
    }

    void ListenTo(NineCard card)
    {
        var face = faces[card];
        face.Answers = () => IsArranging && dragged == null;
        face.OnBeginDragEvent = () => BeginDrag(card);
        face.OnDragEvent = () => DraggingCard(card);
        face.OnEndDragEvent = DragEndCard;
    }

    void BeginDrag(NineCard card)
    {
        if (!IsArranging)
            return;

        dragged = card;
        rack.Lift(faces[card]);
    }

    void DraggingCard(NineCard card)
    {
        if (card != dragged)
            return;

        faces[card].FollowPointer();
        var (x, from) = (faces[card].Position.X, card.IndexPerHand);

        // A mouse passes several slots between two frames.
        while (card.IndexPerHand < faces.Count - 1 && x > slots.Positions[card.IndexPerHand + 1].X)
            ArrangingUtil.SwapWith(Cards, card.IndexPerHand, card.IndexPerHand + 1);
        while (card.IndexPerHand > 0 && x < slots.Positions[card.IndexPerHand - 1].X)
            ArrangingUtil.SwapWith(Cards, card.IndexPerHand, card.IndexPerHand - 1);
        if (card.IndexPerHand == from)
            return;

        Sounds.DealOne.Play(.5f);
        MoveToSlots(SettleSeconds);
    }

    void DragEndCard()
    {
        if (dragged == null)
            return;

        dragged = null;
        Sounds.DealOne.Play();
        MoveToSlots(SettleSeconds);
        Moved?.Invoke();
    }
}
