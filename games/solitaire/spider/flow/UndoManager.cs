/*
 * Keeps the history of table changes for the spider game and takes them back one at a time. The
 * base class stores each pushed event, which is then logged, and StartUndo chooses by event type
 * the game manager's opposite movement. The finish callback is handed on with that movement, or
 * called at once when there is nothing to move.
 */
using VELTO_KIT.Patience;
using static Spider.PLAYER_EVENTS_TYPE;

namespace Spider;

public sealed class UndoManager(GameManager game) : PatienceUndo<PlayerEvent>(game)
{
    readonly GameManager gameManager = game;

    public static UndoManager? instance => GameManager.instance?.undoManager;

    /// <summary>It holds nothing that needs letting go.</summary>
    public static void DestroyMan() { }

    public override void PushPlayerEvent(PlayerEvent playerEvent)
    {
        base.PushPlayerEvent(playerEvent);
        DumpLog(playerEvent);
    }

    public override void StartUndo(PlayerEvent playerEvent, Action? _finishCallback)
    {
        var (type, source, srcChildId, target, dstChildId) = playerEvent;
        switch (type)
        {
            case DECK_TO_TABLEAUS:
                gameManager.PushTop10TableauToDeck(_finishCallback);
                break;
            case TABLEAU_TO_TABLEAU:
                // SpiderRules.Move records as dstChildId the target's count before the move: a run
                // put on a pile of 5 cards has 5, the index its first card took.
                gameManager.PushCardT2T(source, srcChildId, target, dstChildId, _finishCallback);
                break;
            case TABLEAU_TO_EMPTY_DECK:
                // The caller's callback is wrapped, so that the score of the run is taken back
                // before the undo is reported as finished.
                gameManager.Push13CardsFromEmptyDeckToTableau(source, () => ForfeitRun(_finishCallback));
                break;
            case FLIP:
                gameManager.UnFlipCard(source, srcChildId, _finishCallback);
                break;
            default:
                // An event with no movement of its own, such as NAH, must still report its end.
                _finishCallback?.Invoke();
                break;
        }
    }

    protected override bool HappenedByItself(PlayerEvent playerEvent) => playerEvent.type is FLIP or TABLEAU_TO_EMPTY_DECK;

    void ForfeitRun(Action? then)
    {
        gameManager.FixEmptyDeckPos();
        gameManager.uiManager.Dec101Score();
        then?.Invoke();
    }

    void DumpLog(PlayerEvent record) => Log.Info(
        $"Type: {record.type}, srcTableauIndex: {record.srcTableauIndex}, srcChildId: {record.srcChildId}, " +
        $"dstTableauIndex: {record.dstTableauIndex}, dstChildId: {record.dstChildId} Stack Size:{Steps}");
}
