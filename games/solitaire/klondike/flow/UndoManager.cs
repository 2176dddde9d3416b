using static ClassicSolitaire.PLAYER_EVENTS_TYPE;

namespace ClassicSolitaire;

/// <summary>One press takes back the player's last move with all that followed from it. Each step costs a move and a point.</summary>
public sealed class UndoManager(CSGameManager gameManager)
{
    public readonly Stack<PlayerEvent> undoStack = new();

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
        var record = PopPlayerEvent();
        gameManager.uiManager.IncMove();
        if (record.type is E2L or L2L)
            gameManager.uiManager.Dec5Score();

        var goesOn = (record.doAnotherStep || record.type == FLIP2L) && undoStack.Count > 0;
        StartUndo(record, goesOn ? UndoNext : gameManager.Rest);
    }

    void StartUndo(PlayerEvent record, Action then)
    {
        var table = gameManager.Table;
        var pass = gameManager.cardPassSpeed * gameManager.undoPassMutiplier;
        var flip = gameManager.flipSpeed * (record.type == D2E ? 1 : gameManager.undoPassMutiplier);
        gameManager.soundManager.PlaySingleCardPassSound();
        gameManager.rules.TakeBack(record);
        if (record.type == E2D)
            table.Follow(pass, () => table.ShowSides(flip, then));
        else
            table.ShowSides(flip, () => table.Follow(pass, then));
    }
}
