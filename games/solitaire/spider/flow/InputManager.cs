/*
 * Turns taps and drops into moves. A tap on the stock deals a row, a tap on a column's top card
 * sends it to the target that the rules choose, and a dragged run goes to the nearest column if it
 * fits. Each successful way records an undo event, lets the table follow and ends in
 * CountAndSettle, while a refused one goes straight to Settle, so it costs no move.
 */
using VELTO_KIT.Patience;

namespace Spider;

/// <summary>Taps and drops in spider. A deal, a tap that moves a card and a drop on another pile each cost a move.</summary>
public sealed class InputManager(GameManager game) : PatienceInput(game)
{
    const float DropSeconds = .2f;

    readonly GameManager gameManager = game;

    public static InputManager? instance => GameManager.instance?.inputManager;

    /// <summary>The pile from which the cards in the hand come; -1 without any.</summary>
    public int previousTableau => dragParent.Lead is { } lead ? Table.PileOf(lead.Card).Number : -1;

    /// <summary>The current tap has dealt a row.</summary>
    public bool isSuccessful { get; private set; }

    SpiderRules Rules => gameManager.rules;

    public void CreateMan() => Init();

    /// <summary>It holds nothing that needs letting go.</summary>
    public static void DestroyMan() { }

    public void GrandPlayable() => GrantPlayable();

    public void OnDragBeginEvent(PatienceFace cardVisual) => OnBeginDragEvent(cardVisual);

    public void OnDragEndEvent(PatienceFace cardVisual) => OnEndDragEvent(cardVisual);

    public void ReconstructDragableCards(PatienceFace cardVisual) => ReconstructCardDrag(cardVisual);

    /// <summary>
    /// Finished runs take no taps. The stock is not excluded here, because UpdateAllCardClicks
    /// deals with it before it asks.
    /// </summary>
    protected override bool IsWorthTapping(Pile pile, PatienceCard card) => card == pile.Top && pile != Rules.emptyDeck;

    protected override void UpdateAllCardClicks(PatienceFace face)
    {
        var pile = Table.PileOf(face.Card);
        // Cleared at every tap, so that a deal from an earlier tap isn't taken for this one's.
        isSuccessful = false;
        gameManager.uiManager.StartClock();
        if (pile == Rules.deck)
            UpdateDeckCardClick();
        else if (IsWorthTapping(pile, face.Card))
            UpdateTableauCardClick(face, pile);
        else
            gameManager.Settle();
    }

    /// <summary>
    /// If a column's run starts at index 5, the cards from 5 to the top can be picked up, each with
    /// all that lies on it, and those below 5 can't.
    /// </summary>
    protected override bool MayPickUp(Pile pile, int index) => Rules.tableaus.Contains(pile) && index >= SpiderRules.RunStart(pile);

    protected override Pile? DropTarget(PatienceFace lead)
    {
        // Only the horizontal distance decides, and only the nearest column is tried: if it
        // doesn't take the card, no neighbour is asked.
        var nearest = Rules[gameManager.GetNerestTableauSnapIndex(lead.Position)];
        return SpiderRules.IsSnapValid(nearest, lead.Card) ? nearest : null;
    }

    protected override void SnapTo(Pile pile, int index, Pile? target)
    {
        gameManager.soundManager.PlaySingleCardSnapSound();
        if (target == null)
        {
            // The piles have not changed, so following them brings the cards back to where they
            // came from.
            Table.Follow(DropSeconds, gameManager.Settle);
            return;
        }

        gameManager.uiManager.StartClock();
        // Move changes the piles and returns the event that undo needs, so it must run before the
        // table follows. The card uncovered by it is turned later, in Settle.
        gameManager.undoManager.PushPlayerEvent(Rules.Move(pile, index, target));
        Table.Follow(DropSeconds, CountAndSettle);
    }

    void UpdateDeckCardClick()
    {
        // A row is dealt only when no column is empty.
        isSuccessful = Rules.IsAllTableauIsNotEmpty();
        if (isSuccessful)
        {
            // Recorded once for the whole row, before the first card leaves. The turning that
            // follows is therefore kept out of the undo stack.
            gameManager.undoManager.PushPlayerEvent(new(PLAYER_EVENTS_TYPE.DECK_TO_TABLEAUS));
            gameManager.Push10CardsToTableau(() => gameManager.RevealAllTopMostTableauCard(CountAndSettle, recordFlipToUndoStack: false));
            return;
        }

        // The gaps shake with the stock: they are why it won't deal.
        foreach (var gap in Rules.tableaus.Where(pile => pile.IsEmpty))
            Table[gap].Refuse();
        // The tapped card lies in the stock, so there is a last one to shake.
        Refuse(Table.FaceOf(Rules.deck[^1]), gameManager.Settle);
    }

    void UpdateTableauCardClick(PatienceFace face, Pile pile)
    {
        if (Rules.TapTarget(pile) is not { } target)
        {
            Refuse(face, gameManager.Settle);
            return;
        }

        gameManager.soundManager.PlaySingleCardPassSound();
        gameManager.undoManager.PushPlayerEvent(Rules.Move(pile, pile.TopIndex, target));
        // The uncovered card turns before the move is counted, and its turn is recorded as an
        // event after the move's own.
        Table.Follow(4 * gameManager.cardPassSpeed, () => gameManager.RevealAllTopMostTableauCard(CountAndSettle));
    }

    void CountAndSettle()
    {
        // Counts first, because Settle can end the game, and the move that wins has to be in the
        // count by then.
        gameManager.uiManager.IncMove();
        gameManager.Settle();
    }
}
