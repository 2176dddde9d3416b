/*
 * Carries out spider's transfers between stock, columns and finished runs, forwards and for undo.
 * A method changes the piles at once or card by card, lets the table move the faces after them,
 * and goes on in a callback, so whatever depends on the finished step belongs in that callback.
 * UpdateMatch and HideAllTopCards repeat themselves this way until nothing is left to do.
 */
using VELTO_KIT.Patience;

namespace Spider;

// The transfers and their reversals: each changes the piles, lets the faces follow, and calls back.
public sealed partial class GameManager
{
    const int LandingPetals = 12;

    // How far the steps that are taken card by card have come; each is 0 while its step rests.
    public int tableauTempCardCounter => PassCounter;

    public int tableauTempE2T => PassCounter;

    /// <summary>
    /// Piles count from 1, so 0 means that no pass is under way.
    /// </summary>
    public int currentTableau => Math.Max(0, PassTarget?.Number ?? 0);

    public int tableauTempRevealCounter => RevealCounter;

    public int tableauTempHideCounter { get; private set; }

    public int collectorTemp { get; private set; }

    /// <summary>The cards land face down.</summary>
    public void Push10CardsToTableau(Action? callback) => PassOneByOne(rules.tableaus.Select(pile => (rules.deck, pile)), () =>
    {
        FixDeckPos();
        callback?.Invoke();
    });

    /// <summary>
    /// A deal passes false, because it is already recorded as one event; otherwise each turned card
    /// gets a FLIP event of its own.
    /// </summary>
    public void RevealAllTopMostTableauCard(Action? callback, bool recordFlipToUndoStack = true) =>
        RevealTops(rules.tableaus, recordFlipToUndoStack ? RecordFlip : null, callback);

    /// <summary>Collects every finished run, one after the other.</summary>
    public void UpdateMatch(Action? callback)
    {
        // Each collected run calls back into this method, so the callback runs once, after the
        // last finished run has landed.
        if (rules.FinishedPile() is { } pile)
            Collect13ToEmptyDeck(pile, () => UpdateMatch(callback));
        else
            callback?.Invoke();
    }

    public void PushTop10TableauToDeck(Action? callback) => HideAllTopCards(() =>
    {
        MakeARoomToDeck();
        // The last column gives its card back first, so the first column's card ends on top of the
        // stock and the next deal hands out the same cards to the same columns.
        PassOneByOne(Enumerable.Reverse(rules.tableaus).Where(pile => !pile.IsEmpty).Select(pile => (pile, rules.deck)), callback);
    });

    /// <summary>
    /// Takes a move back: the cards from dstChildId upwards return to the source pile. That pile
    /// must hold exactly srcChildId cards, so a run taken from index 4 needs 4 cards there;
    /// otherwise no card moves, but the callback still runs.
    /// </summary>
    public void PushCardT2T(int srcTableauIndex, int srcChildId, int dstTableauIndex, int dstChildId, Action? callback)
    {
        soundManager.PlaySingleCardSnapSound();
        if (rules[srcTableauIndex].Count == srcChildId)
            rules[dstTableauIndex].Pass(dstChildId, rules[srcTableauIndex]);
        else
            Log.Info("Nop!");
        Table.Follow(3 * cardPassSpeed, callback);
    }

    /// <summary>
    /// Cards come off the top of emptyDeck, so this brings back the run that was collected last.
    /// </summary>
    public void Push13CardsFromEmptyDeckToTableau(int tableauIndex, Action? callback) =>
        PassOneByOne(Enumerable.Repeat((rules.emptyDeck, rules[tableauIndex]), SpiderRules.RunLength), callback);

    public void UnFlipCard(int srcTableauIndex, int srcChildId, Action? callback)
    {
        rules[srcTableauIndex][srcChildId].FaceUp = false;
        Table.ShowSides(flipSpeed, callback);
    }

    void RecordFlip(Pile pile) => undoManager.PushPlayerEvent(new(PLAYER_EVENTS_TYPE.FLIP, pile.Number, pile.TopIndex));

    // The ways are long: each card is still in the air when the next two leave.
    void PassOneByOne(IEnumerable<(Pile, Pile)> passes, Action? then) => PassOneByOne([.. passes], cardPassSpeed, 3 * cardPassSpeed, then);

    void HideAllTopCards(Action then)
    {
        // Goes from the last column to the first: each turned card no longer matches, so the next
        // search finds the one before it, and the counter falls to 0 when none is open.
        var open = Array.FindLast(rules.tableaus, pile => pile.Top is { FaceUp: true });
        tableauTempHideCounter = open?.Number ?? 0;
        if (open == null)
            then();
        else
            UnFlipCard(open.Number, open.TopIndex, () => HideAllTopCards(then));
    }

    void Collect13ToEmptyDeck(Pile pile, Action then)
    {
        soundManager.PlayRunLeaving();
        // Has to come before Collect, since the room is reckoned as the present count plus the run
        // to come.
        MakeARoomToEmptyDeck();
        undoManager.PushPlayerEvent(rules.Collect(pile));
        // The score line gets this run's points only when the king lands, so they are added here
        // by hand.
        if (IsGameWin())
            KeepWin(uiManager.GetScoreValue() + PatienceHud.PointsPerRun);
        foreach (var card in rules.emptyDeck[^SpiderRules.RunLength..])
        {
            // The run has already left the pile, so its count is what remains. The king adds 0 to
            // it and the ace 12.
            collectorTemp = pile.Count + PatienceCard.KingRank - card.Rank;
            CollectSingleToEmptyDeck(card, collectorTemp - pile.Count).OnComplete(card.IsKing ? Landed : null);
        }
        collectorTemp = 0;
        Table.Follow(5 * cardPassSpeed);

        void Landed()
        {
            uiManager.Inc101Score();
            soundManager.PlayRunLanded();
            Petals.Burst(Table, Table.FaceOf(rules.emptyDeck[^1]).Position, LandingPetals);
            then();
        }
    }

    Tween CollectSingleToEmptyDeck(PatienceCard card, int cardsUnderIt)
    {
        // Higher ranks take longer. With the scene's values the king needs .84 + 1/30, about .87
        // seconds, and the ace .84 - 11/30, about .47. The king thus lands last, which is why it
        // alone carries the callback.
        var seconds = cardPassSpeed * emptyDumpMultiplier + (1 - cardsUnderIt) / emptyDumpSinDivider;
        var face = Table.Claim(card, out var goal);
        face.Slide(face.Position, 0);
        face.Grow(goal.Scale, seconds);
        return SinTween.DOSinTween(face, goal.Position, seconds, localScaleSinMultiplier);
    }
}
