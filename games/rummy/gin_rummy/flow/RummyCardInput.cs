using Tavo.Kit;
using VELTO_KIT;
using static Rummy.RummyCard;

namespace Rummy;

/// <summary>The person's touches on the cards: a pile's card is drawn, one of the hand is moved, raised or discarded.</summary>
public sealed class RummyCardInput(RummyGameManager game)
{
    /// <summary>How near a dragged card must come to another to change places with it, as a share of the step.</summary>
    const float Reach = .8f / 1.5f;

    const float DropReach = 90, SlidingHeight = 44, DroppingWidth = 118;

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
        var isInHand = card.cardHolder == CardHolder.Player;
        if (isInHand && !player.cardMoveActive)
            face.Position = face.Position with { Y = SlidingHeight };

        var isOver = IsOverOpenPile(face.DesignPosition) || IsOverOpenPile(pointer);
        if (isInHand && game.MayDiscard)
            OfferDrop(face, isOver);
        if (!isOver || (isInHand && !game.MayDiscard))
            MakeRoom(card);
    }

    bool IsOverOpenPile(Vector2 point) => Vector2.Abs(point - game.Deck.Open.DesignPosition) is { X: < DropReach, Y: < DropReach };

    /// <summary>The card shrinks, and the pile lights up, while letting go would discard it.</summary>
    void OfferDrop(LooseCard face, bool isOver)
    {
        if (isOver == isOpenDeck)
            return;

        game.Deck.Open.IsLit = isOpenDeck = isOver;
        if (isOver)
            face.GrowTo(DroppingWidth, .2f);
        else
            Rack.Lift(face);
    }

    /// <summary>The card that the dragged one comes near steps aside, and the gap shows where it would land.</summary>
    void MakeRoom(RummyCard card)
    {
        // A quick hand may be past the end of the row before it was seen over its last card.
        var x = Math.Clamp(card.Face.Position.X, Rack.Layout.Cards[0], Rack.Layout.Cards[^1]);
        var target = PlayerCards.FindLastIndex(other => MathF.Abs(Rack.PlaceOf(other.Face) - x) < Reach * Rack.Layout.Step);
        if (target < 0)
            return;

        var gap = place ?? (card.cardHolder == CardHolder.Player ? player.cardsList.IndexOf(card) : PlayerCards.Count);
        place = target >= gap ? target + 1 : target;
        List<RummyCard> row = [.. PlayerCards[..place.Value], card, .. PlayerCards[place.Value..]];
        game.ui.ComboDeactive();
        Rack.Lay([row.Select(other => other.Face)], held: card.Face);
    }

    void OnPointerUp()
    {
        if (pressed is not { } card)
            return;

        var (newPlace, isDropped, wasDragged) = (place, isOpenDeck, isDrag);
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
            AudioManager.instance?.PlayAudioClip(Sounds.DealOne);
        }
        else if (game.MayDiscard || wasDragged)
        {
            game.AddDiscard(game.MayDiscard ? card : null);
            player.UpdatePos();
            AudioManager.instance?.PlayAudioClip(Sounds.DealOne);
        }
    }
}
