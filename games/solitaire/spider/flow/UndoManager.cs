using VELTO_KIT.Patience;

namespace Spider;

/// <summary>One press takes back the player's last action with all that followed from it. Each step costs a move and a point.</summary>
public sealed class UndoManager(GameManager gameManager)
{
    public readonly Stack<PlayerEvent> undoStack = new();

    SpiderRules Rules => gameManager.rules;

    PatienceTable Table => gameManager.Table;

    public void PushPlayerEvent(PlayerEvent record) => undoStack.Push(record);

    public PlayerEvent PopPlayerEvent() => undoStack.Pop();

    public void ExecuteUndo()
    {
        if (undoStack.Count == 0 || !gameManager.inputManager.IsFree)
            return;

        gameManager.inputManager.ProhibitPlayable();
        gameManager.hintManager.ResetHintAnimation();
        UndoNext();
    }

    void UndoNext()
    {
        if (undoStack.Count == 0)
        {
            gameManager.Rest();
            return;
        }

        gameManager.uiManager.IncMove();
        StartUndo(PopPlayerEvent());
    }

    void StartUndo(PlayerEvent record)
    {
        switch (record.type)
        {
            case PLAYER_EVENTS_TYPE.DECK_TO_TABLEAUS:
                PushTop10TableauToDeck();
                break;
            case PLAYER_EVENTS_TYPE.TABLEAU_TO_TABLEAU:
                PushCardT2T(record);
                break;
            case PLAYER_EVENTS_TYPE.TABLEAU_TO_EMPTY_DECK:
                Push13CardsFromEmptyDeckToTableau(Rules.GetTableauByIndex(record.srcTableauIndex));
                break;
            case PLAYER_EVENTS_TYPE.FLIP:
                UnFlipCard(Rules.GetTableauByIndex(record.srcTableauIndex)[record.srcChildId], UndoNext);
                break;
            default:
                gameManager.Rest();
                break;
        }
    }

    void PushTop10TableauToDeck()
    {
        if (Array.FindLast(Rules.tableaus, pile => pile[^1].FaceUp) is { } open)
            UnFlipCard(open[^1], PushTop10TableauToDeck);
        else
            gameManager.PassOneByOne(new(Enumerable.Reverse(Rules.tableaus).Select(pile => (pile, Rules.deck))), gameManager.Rest);
    }

    void PushCardT2T(PlayerEvent record)
    {
        gameManager.soundManager.PlaySingleCardSnapSound();
        Rules.GetTableauByIndex(record.dstTableauIndex).Pass(record.dstChildId, Rules.GetTableauByIndex(record.srcTableauIndex));
        Table.Follow(3 * gameManager.cardPassSpeed, gameManager.Rest);
    }

    void Push13CardsFromEmptyDeckToTableau(Pile pile) =>
        gameManager.PassOneByOne(new(Enumerable.Repeat((Rules.emptyDeck, pile), SpiderRules.RunLength)), () =>
        {
            gameManager.uiManager.Dec101Score();
            UndoNext();
        });

    void UnFlipCard(PatienceCard card, Action then)
    {
        card.FaceUp = false;
        Table.ShowSides(gameManager.flipSpeed, then);
    }
}
