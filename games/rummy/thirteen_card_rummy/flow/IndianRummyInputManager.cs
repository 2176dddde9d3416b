using Tavo.Kit;
using VELTO_KIT;
using static IndianRummy.IndianRummyCard;

namespace IndianRummy;

/// <summary>The person's touches on the cards: a tap draws or selects, a drag draws, rearranges the hand or discards.</summary>
public sealed class IndianRummyInputManager : Singleton<IndianRummyInputManager>
{
    /// <summary>How near a dragged card must come to another to take the place beside it, as a share of the step.</summary>
    const float Reach = .5f / .75f;

    const float DropRadius = 90, ArrivalSeconds = .3f;

    public IndianRummyGameManager game = null!;

    /// <summary>The card that is pressed.</summary>
    public IndianRummyCard? inputCard;

    /// <summary>The person may draw.</summary>
    public bool inputCardActive;

    /// <summary>A drawn card is on its way into the hand.</summary>
    public bool isCardMoving;

    /// <summary>The groups as they would be if the dragged card were let go; none while nothing is dragged.</summary>
    List<List<IndianRummyCard>>? _allCards;

    bool isOverOpenPile;

    public static IndianRummyInputManager? instance => Instance;

    IndianRummyPlayer player => game.Person;

    Rack Rack => game.ui.Rack;

    public void SetInputActive(bool active) => inputCardActive = active;

    public bool MayDraw(IndianRummyCard card) => inputCardActive && game.Deck.TopCards.Contains(card);

    public void ListenTo(IndianRummyCard card)
    {
        var face = card.Face;
        face.Answers = () => MayArrange(card) || MayDraw(card);
        face.Touch.Pressed += _ => OnPointerDown(card);
        face.Touch.Dragged += pointer => OnDrag(pointer.Design);
        face.OnPointerClickEvent = () => OnPointerUp(card);
        face.OnEndDragEvent = OnEndDrag;
    }

    /// <summary>Ends a press or drag as it stands, without a discard.</summary>
    public void LetGo()
    {
        isOverOpenPile = false;
        OnEndDrag();
    }

    bool MayArrange(IndianRummyCard card) =>
        card is { cardHolder: CardHolder.Player, cardMove: true } && !isCardMoving && !game.isGameOver;

    void OnPointerDown(IndianRummyCard card) => inputCard = isCardMoving ? null : card;

    /// <summary>It was no drag, or only a slip of the hand.</summary>
    void OnPointerUp(IndianRummyCard card)
    {
        if (MayDraw(card))
        {
            Draw(card);
        }
        else if (MayArrange(card))
        {
            player.AddSelectCard(card);
            Sounds.DealOne.Play();
        }
        else if (game.IsGameStart && card.cardHolder != CardHolder.Player)
        {
            card.Face.Refuse();
        }
    }

    void Draw(IndianRummyCard card)
    {
        if (card.cardHolder == CardHolder.HideDeck)
            game.Deck.RemoveHideCard(card);
        else
            game.Deck.RemoveOpenCard(card);

        (inputCardActive, isCardMoving, inputCard) = (false, true, null);
        game.menu.CardGlowActive(false);
        player.AddCard(card);
        game.Deck.ShowPiles();
        After(ArrivalSeconds, () => isCardMoving = false);
    }

    void OnDrag(Vector2 pointer)
    {
        if (inputCard is not { Face.AnswersTaps: true } card)
            return;
        if (_allCards == null)
            PickUp(card);
        if (player.selectCards.Count > 0 && !card.Face.HasOnlySlipped)
        {
            player.ClearSelection();
            player.ProfileButtonUpdate();
        }

        card.Face.FollowPointer();
        CardInOpenDeck(card, pointer);
        if (MoveBesideNeighbour(card, _allCards!))
            CardPositionUpdate(_allCards!, card);
    }

    void PickUp(IndianRummyCard card)
    {
        _allCards = player.allCards.ConvertAll(group => group.ToList());
        Rack.Lift(card.Face);
        if (card.cardHolder == CardHolder.Player)
            CardPositionUpdate(_allCards, card);
    }

    /// <summary>The card goes behind the last one within reach; only a group's first card also has a place before it.</summary>
    bool MoveBesideNeighbour(IndianRummyCard card, List<List<IndianRummyCard>> groups)
    {
        var met = Rack.NeighbourOf(card.Face, Reach);
        if (player.playerCards.Find(other => other.Face == met) is not { } neighbour)
            return false;

        // A pile's card comes from no group.
        var (from, to) = (groups.Find(group => group.Contains(card)) ?? [], groups[neighbour.groupIndex]);
        var was = from.IndexOf(card);
        from.Remove(card);
        var place = neighbour == to[0] && card.Face.Position.X < Rack.PlaceOf(neighbour.Face) ? 0 : to.IndexOf(neighbour) + 1;
        to.Insert(place, card);
        return to != from || place != was;
    }

    /// <summary>All lies as it did before the drag.</summary>
    void PutBack()
    {
        if (isOverOpenPile)
            game.Deck.Open.IsLit = isOverOpenPile = false;
        game.Deck.ShowPiles();
        var selected = player.selectCards.ToList();
        player.CardPositionUpdate(player.allCards);
        selected.ForEach(player.AddSelectCard);
    }

    void CardPositionUpdate(List<List<IndianRummyCard>> groups, IndianRummyCard held)
    {
        game.ui.AllComboHide();
        Rack.Lay(groups.Select(group => group.Select(card => card.Face)), held: held.Face);
    }

    void CardInOpenDeck(IndianRummyCard card, Vector2 pointer)
    {
        var pile = game.Deck.Open.DesignPosition;
        var openDeckDistance = MathF.Min(Vector2.Distance(pile, card.Face.DesignPosition), Vector2.Distance(pile, pointer));
        var isOver = player.HasDrawn && openDeckDistance < DropRadius;
        if (isOver != isOverOpenPile)
            Rack.ShowDrop(card.Face, game.Deck.Open, isOverOpenPile = isOver);
    }

    void OnEndDrag()
    {
        var (card, groups) = (inputCard, _allCards);
        (inputCard, _allCards) = (null, null);
        if (card == null || groups == null)
            return;

        if (card.Face.HasOnlySlipped || GameInput.WasInterrupted)
        {
            PutBack();
            return;
        }

        if (MayDraw(card))
        {
            // Wherever it is let go, the card is drawn; without a gap of its own it joins the last group.
            Draw(card);
            if (!groups.Exists(group => group.Contains(card)))
                return;
        }
        else if (isOverOpenPile)
        {
            game.Deck.Open.IsLit = isOverOpenPile = false;
            groups.ForEach(group => group.Remove(card));
            player.DiscardByDrop(card);
        }
        else
        {
            Sounds.DealOne.Play();
        }
        player.CardPositionUpdate(groups);
    }
}
