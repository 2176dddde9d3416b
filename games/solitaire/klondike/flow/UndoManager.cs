/*
 * Records klondike's moves and plays them backwards. PushPlayerEvent stamps each event with the
 * score's balance and tells the hints about it. StartUndo picks the reversal by the event's type
 * and hands it the callback, which runs at once for a type that has none.
 */
using VELTO_KIT.Patience;
using static ClassicSolitaire.PLAYER_EVENTS_TYPE;

namespace ClassicSolitaire;

public sealed class UndoManager(CSGameManager game) : PatienceUndo<PlayerEvent>(game)
{
    readonly CSGameManager gameManager = game;

    delegate void Reversal(int srcIndex, int dstIndex, int srcChildId, int dstChild, Action? then);

    public static UndoManager? instance => CSGameManager.instance?.undoManager;

    public override void PushPlayerEvent(PlayerEvent playerEvent)
    {
        // Push only after the cards have moved: Balance counts the cards on the foundations, and
        // the hints check the changed table.
        base.PushPlayerEvent(playerEvent with { balance = gameManager.uiManager.Balance });
        gameManager.hintManager.NoteMove(playerEvent);
    }

    public override void StartUndo(PlayerEvent playerEvent, Action? _finishCallback)
    {
        gameManager.hintManager.NoteUndo();
        var (type, srcIndex, dstIndex, srcChildId, dstChildId, _, _) = playerEvent;
        // Foundation points need no such line, as Balance counts them from the cards lying there.
        if (type == E2L)
            gameManager.uiManager.Dec5Score();

        if (ReversalOf(type) is { } reversal)
            reversal(srcIndex, dstIndex, srcChildId, dstChildId, _finishCallback);
        else
            _finishCallback?.Invoke();
    }

    protected override void CountStep() => gameManager.uiManager.IncMoveOnly();

    /// <summary>
    /// After an earlier balance of 0 or more, 12 becomes 11, 0 stays and -4 rises to 0. An empty
    /// stack counts as 0.
    /// </summary>
    protected override void OnTakenBack() =>
        gameManager.uiManager.PayForUndo(undoStack.TryPeek(out var last) ? last.balance : 0);

    protected override bool HappenedByItself(PlayerEvent playerEvent) => playerEvent.doAnotherStep || playerEvent.type == FLIP2L;

    Reversal? ReversalOf(PLAYER_EVENTS_TYPE type) => type switch
    {
        E2U => gameManager.PushCardForE2U,
        E2L => gameManager.PushCardForE2L,
        U2U => gameManager.PushCardForU2U,
        U2L => gameManager.PushCardForU2L,
        L2L => gameManager.PushCardForL2L,
        L2U => gameManager.PushCardForL2U,
        D2E => gameManager.PushCardForD2E,
        E2D => gameManager.PushCardForE2D,
        FLIP2L => gameManager.PushCardForFLIP2L,
        _ => null,
    };
}
