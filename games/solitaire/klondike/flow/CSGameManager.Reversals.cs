/*
 * Takes back recorded moves. The indices are those of the move as it was made, so a reversal takes
 * from the pile at dstIndex and gives back to the one at srcIndex. Moves of cards share
 * ShowReversal, while a turned card and a recycled stock run their two animations one after the
 * other in an order of their own.
 */
using VELTO_KIT.Patience;

namespace ClassicSolitaire;

// One reversal for each kind of record. A record that no longer matches the table moves nothing, and still calls back.
public sealed partial class CSGameManager
{
    /// <summary>
    /// A factor above 1 makes the undo slower than the move: .1 * 1.5 gives .15.
    /// </summary>
    float UndoPassSeconds => cardPassSpeed * undoPassMutiplier;

    float UndoFlipSeconds => flipSpeed * undoPassMutiplier;

    /// <summary>
    /// dstChild tells the rules which card to expect on the foundation. There is one waste, so
    /// srcIndex is not needed.
    /// </summary>
    public void PushCardForE2U(int srcIndex, int dstIndex, int srcChildId, int dstChild, Action? _finishCallback) =>
        ShowReversal(KlondikeRules.TakeBackCard(Upper(dstIndex), dstChild, rules.emptyDeck), _finishCallback);

    public void PushCardForE2L(int srcIndex, int dstIndex, int srcChildId, int dstChild, Action? _finishCallback) =>
        ShowReversal(KlondikeRules.TakeBackCard(Lower(dstIndex), dstChild, rules.emptyDeck), _finishCallback);

    public void PushCardForU2U(int srcIndex, int dstIndex, int srcChildId, int dstChild, Action? _finishCallback) =>
        ShowReversal(KlondikeRules.TakeBackCard(Upper(dstIndex), dstChild, Upper(srcIndex)), _finishCallback);

    public void PushCardForU2L(int srcIndex, int dstIndex, int srcChildId, int dstChild, Action? _finishCallback) =>
        ShowReversal(KlondikeRules.TakeBackCard(Lower(dstIndex), dstChild, Upper(srcIndex)), _finishCallback);

    /// <summary>
    /// A move between columns can carry several cards, so the run is taken back from dstChild on.
    /// </summary>
    public void PushCardForL2L(int srcIndex, int dstIndex, int srcChildId, int dstChild, Action? _finishCallback) =>
        ShowReversal(KlondikeRules.TakeBackRun(Lower(dstIndex), dstChild, Lower(srcIndex)), _finishCallback);

    public void PushCardForL2U(int srcIndex, int dstIndex, int srcChildId, int dstChild, Action? _finishCallback) =>
        ShowReversal(KlondikeRules.TakeBackCard(Upper(dstIndex), dstChild, Lower(srcIndex)), _finishCallback);

    public void PushCardForD2E(int srcIndex, int dstIndex, int srcChildId, int dstChild, Action? _finishCallback) =>
        ShowReversal(rules.TakeBackDraw(dstChild), _finishCallback);

    /// <summary>
    /// A turn stays within one column, so srcIndex and srcChildId name the card. The faces follow
    /// once the turn has been shown, and the callback comes after both.
    /// </summary>
    public void PushCardForFLIP2L(int srcIndex, int dstIndex, int srcChildId, int dstChild, Action? _finishCallback)
    {
        if (KlondikeRules.TakeBackTurn(Lower(srcIndex), srcChildId))
            soundManager.PlaySingleCardPassSound();
        Table.ShowSides(UndoFlipSeconds, () => Table.Follow(UndoPassSeconds, _finishCallback));
    }

    public void PushCardForE2D(int srcIndex, int dstIndex, int srcChildId, int dstChild, Action? _finishCallback)
    {
        // The stock must still have the recorded card on top and the waste must be empty.
        // Otherwise the recycling is not the last thing that happened to them.
        if (rules.GetTopMostDeckChildId() == dstChild && !rules.IsEmptyDeckHasCards())
            PushCardForE2DOneByOne(_finishCallback);
        else
            _finishCallback?.Invoke();
    }

    /// <summary>The whole stock goes back to the waste.</summary>
    public void PushCardForE2DOneByOne(Action? _finishCallback)
    {
        soundManager.PlaySingleCardPassSound();
        rules.TakeBackRecycling();
        Table.Follow(UndoPassSeconds, () => Table.ShowSides(UndoFlipSeconds, _finishCallback));
    }

    Pile Upper(int number) => rules.GetUpperSlotICardListByIndex(number);

    Pile Lower(int number) => rules.GetLowerSlotICardListByIndex(number);

    /// <summary>
    /// Only the sound depends on hasHappened. The animations run either way, and the callback comes
    /// through Follow.
    /// </summary>
    void ShowReversal(bool hasHappened, Action? then)
    {
        if (hasHappened)
            soundManager.PlaySingleCardPassSound();

        // A drawn card turns on its way back, as it did on its way out.
        Table.ShowSides(UndoPassSeconds);
        Table.Follow(UndoPassSeconds, then);
    }
}
