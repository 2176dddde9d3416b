/*
 * Carries the person's hand from the deal to the discard. Dealt cards are held until the hand is
 * full, then slide in, flip and are sorted, which lets the game go on to the joker. After that,
 * changes to the groups go through CardPositionUpdate, which lays out the rack, rescores and
 * refreshes the buttons. Selection lives in selectCards and is cleared by each new layout of the
 * person's hand.
 */
using VELTO_KIT;

namespace IndianRummy;

// The person's hand on the rack: how it is dealt in, laid out, selected from and grouped.
public sealed partial class IndianRummyPlayer
{
    const float DealWaitPerSeat = .2f, DealMoveSeconds = .05f, DealHalfFlipSeconds = .03f, DealPause = .3f;
    const float LayoutSeconds = .2f;

    static readonly RackSteps dealSteps = new(Step: 84);

    /// <summary>Until the dealt cards are arranged by suit.</summary>
    public bool isFirstDistribution = true;

    Rack Rack => game.ui.Rack;

    /// <summary>Makes these groups the hand's and scores them; the person's are laid out too.</summary>
    public void CardPositionUpdate(List<List<IndianRummyCard>> groups, float seconds = LayoutSeconds)
    {
        Arrange(groups);
        if (AI)
        {
            CheckCard();
            return;
        }

        // The flat list is rebuilt from the groups, so its order matches the rack from left to
        // right.
        playerCards = [.. allCards.SelectMany(group => group)];
        ClearSelection();
        Rack.Lay(allCards.Select(group => group.Select(card => card.Face)), seconds);
        game.ui.AllComboHide();
        // Lay must have run first, because each group is paired by order with its new place in the
        // layout.
        foreach (var (group, place) in allCards.Zip(Rack.Layout.Groups))
        {
            game.ui.AddComboCardCount(group.Count);
            game.ui.AddComboPosX(place.Middle);
        }
        // A winning score ends the game in here, and the button update below then returns at once.
        CheckCard();
        ProfileButtonUpdate();
    }

    public void SortCard()
    {
        CardPositionUpdate(IndianRummyUtility.SortCard(playerCards));
        // Undoes the lock set while dealing; until then the cards can't be selected or rearranged.
        playerCards.ForEach(card => card.cardMove = true);
        if (isFirstDistribution)
            game.CardDistributionEnd();
        isFirstDistribution = false;
    }

    /// <summary>The selected cards become the first group; a discarded one just leaves its own.</summary>
    public void CreateGroup()
    {
        if (selectCards.Count > 0)
            CardPositionUpdate(GroupsWithSelection());
    }

    /// <summary>Selects a card, or puts a selected one back.</summary>
    public void AddSelectCard(IndianRummyCard card)
    {
        // Remove returns true for a card already selected, so that one is lowered and stays out;
        // otherwise the card is raised and added.
        card.Face.IsOffered = !selectCards.Remove(card);
        if (card.Face.IsOffered)
            selectCards.Add(card);
        Rack.Settle(card.Face);
        ProfileButtonUpdate();
    }

    public void ClearSelection()
    {
        foreach (var face in selectCards.Select(card => card.Face))
        {
            face.IsOffered = false;
            // A face that has left the rack must not be pulled back to a place on it.
            if (face.Parent == Rack.Cards)
                Rack.Settle(face);
        }
        selectCards.Clear();
    }

    public void ProfileButtonUpdate()
    {
        if (game.isGameOver)
            return;

        var menu = game.menu;
        var mayDiscard = selectCards.Count == 1 && isTurn && HasDrawn;
        menu.DiscardActive(mayDiscard);
        menu.ShowActive(mayDiscard && DiscardWins);
        menu.GroupActive(selectCards.Count > 1);
        menu.DropActive(true);
        menu.SayWhatToDo(this);
    }

    /// <summary>The card that the person has dropped on the open pile.</summary>
    public void DiscardByDrop(IndianRummyCard card)
    {
        // The turn ends first, so the layout that follows the drop no longer offers a discard.
        EndTurn();
        RemoveCard(card);
        game.Deck.AddDragCardOpenDeck(card);
    }

    void TakeIntoRack(IndianRummyCard card)
    {
        if (isFirstDistribution)
        {
            card.cardMove = false;
            // The wait grows with the table: three seats give .6 seconds.
            if (playerCards.Count == Size)
                game.After(game.players.Count * DealWaitPerSeat, FirstDistributionAnimation);
            return;
        }

        CommonCardGameAudioClipDB.Play(clips => clips.CARD_DEAL);
        card.Face.ShowFace(true, FlightSeconds);
        // A drawn card joins the last group, so at least one group must exist.
        CardPositionUpdate([.. allCards[..^1], [.. allCards[^1], card]], FlightSeconds);
    }

    void FirstDistributionAnimation()
    {
        CommonCardGameAudioClipDB.Play(clips => clips.CARD_DEALONEBYONE);
        // Sets the places and card width that each DistributionCardMove step reads.
        Rack.Fit(RackLayout.Of([Size], dealSteps), FlightSeconds);
        DistributionCardMove(0);
    }

    void DistributionCardMove(int index)
    {
        if (index == Size)
        {
            game.After(DealPause, () => DistributionCardFlip(0));
            return;
        }

        var face = playerCards[index].Face;
        face.SetParent(Rack.Cards);
        face.Active = true;
        face.Slide(new(Rack.Layout.Cards[index], 0), LayoutSeconds);
        face.GrowTo(Rack.Layout.CardWidth, FlightSeconds);
        // The next card starts after .05 seconds while a slide takes .2, so about four move at
        // once.
        game.After(DealMoveSeconds, () => DistributionCardMove(index + 1));
    }

    void DistributionCardFlip(int index)
    {
        if (index < Size)
        {
            // Each flip starts the next when it is done, so these never overlap.
            playerCards[index].CardFlip(DealHalfFlipSeconds, () => DistributionCardFlip(index + 1));
            return;
        }

        CommonCardGameAudioClipDB.Play(clips => clips.CARD_SORT);
        game.After(DealPause, SortCard);
    }
}
