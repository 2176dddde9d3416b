using Tavo.Kit;
using VELTO_KIT;
using static Rummy.RummyCard;

namespace Rummy;

/// <summary>The person's touches on the cards: a pile's card is drawn, one of the hand is moved, raised or discarded.</summary>
public sealed class RummyCardInput(RummyGameManager game)
{
    /// <summary>How near a dragged card must come to another to change places with it, as a share of the step.</summary>
    const float Reach = .8f / 1.5f;

    const float DropReach = 90, SlidingHeight = 44;

    RummyCard? pressed;

    /// <summary>The hand without the pressed card.</summary>
    List<RummyCard> PlayerCards = [];

    /// <summary>Where in <see cref="PlayerCards"/> the dragged card would go; none until it has met another card.</summary>
    int? place;

    bool isDrag, isOpenDeck;

    RummyPlayer player => game.Person;

    Rack Rack => game.ui.Rack;

    public void ListenTo(RummyCard card)
    {
        var face = card.Face;
        face.Answers = () => game.MayDraw(card) || (card.cardHolder == CardHolder.Player && game.gamePlayActive);
        face.Touch.Pressed += _ => OnPointerDown(card);
        face.Touch.Dragged += pointer => Drag(pointer.Design);
        face.OnPointerUpEvent = OnPointerUp;
    }

    /// <summary>Ends the press without a move: a dragged card goes back to where it was taken.</summary>
    public void LetGo()
    {
        var wasDragged = isDrag;
        Forget();
        if (!wasDragged)
            return;

        game.Deck.ShowPiles();
        player.UpdatePos();
    }

    void Forget()
    {
        if (isOpenDeck)
            game.Deck.Open.IsLit = false;
        (pressed, place, isDrag, isOpenDeck) = (null, null, false, false);
    }

    void OnPointerDown(RummyCard card)
    {
        if (!card.inputActive)
        {
            if (game.gamePlayActive)
                card.Face.Refuse();
            return;
        }

        pressed = card;
        PlayerCards = player.cardsList.FindAll(other => other != card);

        // Whoever touches a pile draws from it, wherever the card is let go.
        if (card.cardHolder != CardHolder.Player)
            player.PlayerAutoPlayOff();
    }

    void Drag(Vector2 pointer)
    {
        if (pressed is not { Face: var face } card)
            return;
        if (!isDrag)
        {
            isDrag = true;
            Rack.Lift(face);
        }

        face.FollowPointer();
        if (card.cardHolder == CardHolder.Player && !player.cardMoveActive)
            face.Position = face.Position with { Y = SlidingHeight };

        var isOver = game.MayDiscard && (IsOverOpenPile(face.DesignPosition) || IsOverOpenPile(pointer));
        if (isOver != isOpenDeck)
            Rack.ShowDrop(face, game.Deck.Open, isOpenDeck = isOver);
        if (!isOver)
            MakeRoom(card);
    }

    bool IsOverOpenPile(Vector2 point) => Vector2.Abs(point - game.Deck.Open.DesignPosition) is { X: < DropReach, Y: < DropReach };

    /// <summary>The card that the dragged one comes near steps aside, and the gap shows where it would land.</summary>
    void MakeRoom(RummyCard card)
    {
        if (Rack.NeighbourOf(card.Face, Reach) is not { } met)
            return;

        // It passes the card that it meets; one that is new to the row stays on the side where it came down.
        var isInRow = place != null || card.cardHolder == CardHolder.Player;
        var goesBehind = isInRow ? Rack.PlaceOf(card.Face) < Rack.PlaceOf(met) : card.Face.Position.X > Rack.PlaceOf(met);
        place = PlayerCards.FindIndex(other => other.Face == met) + (goesBehind ? 1 : 0);
        List<RummyCard> row = [.. PlayerCards[..place.Value], card, .. PlayerCards[place.Value..]];
        game.ui.ComboDeactive();
        Rack.Lay([row.Select(other => other.Face)], held: card.Face);
    }

    void OnPointerUp()
    {
        if (pressed is not { } card)
            return;
        if (GameInput.WasInterrupted)
        {
            LetGo();
            return;
        }

        var (newPlace, isDropped, wasDragged) = (card.Face.HasOnlySlipped ? null : place, isOpenDeck, isDrag);
        Forget();
        if (card.cardHolder != CardHolder.Player)
        {
            game.TakeFromPile(card);
            player.AddCardToDarg(newPlace ?? player.cardsList.Count, card);
        }
        else if (isDropped)
        {
            game.CardInput(card);
        }
        else if (newPlace is { } index)
        {
            player.SwapCard(player.cardsList[index], card);
            Sounds.DealOne.Play();
        }
        else if (game.MayDiscard || wasDragged)
        {
            game.AddDiscard(game.MayDiscard ? card : null);
            player.UpdatePos();
            Sounds.DealOne.Play();
        }
    }
}
