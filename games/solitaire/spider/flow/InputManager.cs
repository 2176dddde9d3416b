using VELTO_KIT.Patience;

namespace Spider;

/// <summary>Taps and drops in spider. A deal, a tap that moves a card and a drop on another pile each cost a move.</summary>
public sealed class InputManager(GameManager gameManager) : PatienceInput(gameManager.Table)
{
    const float DropSeconds = .2f;

    SpiderRules Rules => gameManager.rules;

    PatienceTable Table => gameManager.Table;

    protected override void ResetHint() => gameManager.hintManager.ResetHintAnimation();

    protected override bool IsWorthTapping(Pile pile, PatienceCard card) => card == pile.Top && pile != Rules.emptyDeck;

    protected override void Tap(Pile pile, PatienceCard card)
    {
        gameManager.uiManager.StartClock();
        if (pile == Rules.deck)
            UpdateDeckCardClick();
        else if (pile != Rules.emptyDeck && card == pile.Top)
            UpdateTableauCardClick(pile);
        else
            gameManager.Settle();
    }

    protected override bool MayPickUp(Pile pile, int index) => Rules.tableaus.Contains(pile) && index >= SpiderRules.RunStart(pile);

    protected override Pile? DropTarget(Pile pile, int index, Vector2 place)
    {
        var nearest = Table.NearestByX(Rules.tableaus, place);
        return SpiderRules.IsSnapValid(nearest, pile[index]) ? nearest : null;
    }

    protected override void Drop(Pile pile, int index, Pile? target)
    {
        gameManager.soundManager.PlaySingleCardSnapSound();
        if (target == null)
        {
            Table.Follow(DropSeconds, gameManager.Settle);
            return;
        }

        gameManager.uiManager.StartClock();
        gameManager.undoManager.PushPlayerEvent(Rules.Move(pile, index, target));
        Table.Follow(DropSeconds, () => gameManager.UpdateMatch(CountAndSettle));
    }

    void UpdateDeckCardClick()
    {
        if (Rules.IsAllTableauIsNotEmpty())
        {
            gameManager.undoManager.PushPlayerEvent(new(PLAYER_EVENTS_TYPE.DECK_TO_TABLEAUS));
            gameManager.Push10CardsToTableau(() => gameManager.RevealAllTopMostTableauCard(CountAndSettle, recordFlipToUndoStack: false));
            return;
        }

        // The gaps shake with the stock: they are why it won't deal.
        foreach (var gap in Rules.tableaus.Where(pile => pile.IsEmpty))
            Table[gap].Refuse();
        Refuse(Rules.deck[^1], gameManager.Settle);
    }

    void UpdateTableauCardClick(Pile pile)
    {
        if (Rules.TapTarget(pile) is not { } target)
        {
            Refuse(pile[^1], gameManager.Settle);
            return;
        }

        gameManager.soundManager.PlaySingleCardPassSound();
        gameManager.undoManager.PushPlayerEvent(Rules.Move(pile, pile.TopIndex, target));
        Table.Follow(4 * gameManager.cardPassSpeed, () => gameManager.RevealAllTopMostTableauCard(CountAndSettle));
    }

    void CountAndSettle()
    {
        gameManager.uiManager.IncMove();
        gameManager.Settle();
    }
}
