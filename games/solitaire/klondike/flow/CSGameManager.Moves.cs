/*
 * Carries out the forward moves: taps, draws, recycling, turning up, aces and the auto-complete.
 * Taps go through SendTapped, which finds out whether the card may leave, and then through
 * Transfer, which moves it in the rules, records it for undo and starts the flight. The
 * auto-complete passes its cards without records, one flight starting the next. As the piles are
 * ahead of the faces, code here must ask the piles, not the screen, where a card is.
 */
using VELTO_KIT.Patience;

namespace ClassicSolitaire;

// The transfers: each changes the piles at once, lets the faces follow, and calls back when they have.
public sealed partial class CSGameManager
{
    const int LandingPetals = 9;

    /// <summary>
    /// Counts the visits to foundations over a whole auto-complete, and the remainder picks the
    /// pile: with four foundations, a count of 5 gives 5 % 4 = 1, the second.
    /// </summary>
    int currentGameCompleteTakeOutSlot;

    public void Transfer(Pile source, int index, Pile target, float seconds, Action? then, bool byItself = false)
    {
        // The rules move the cards first and hand back the record, so all that follows sees the
        // piles as they are after the move.
        var record = rules.Move(source, index, target) with { doAnotherStep = byItself };
        // E2L is a card going from the waste to a column.
        if (record.type == PLAYER_EVENTS_TYPE.E2L)
            uiManager.Inc5Score();
        undoManager.PushPlayerEvent(record);
        ShowTransfer(target, seconds, then);
    }

    /// <summary>A tap on the waste.</summary>
    public void EmptyGTMOC(PatienceFace _cardVisual, Action? _finishCallback) =>
        SendTapped(_cardVisual, HomeOrColumnFor(rules.emptyDeck), _finishCallback);

    /// <summary>A tap on a foundation, which never sends its card to another.</summary>
    public void UpperGTMOC(PatienceFace _cardVisual, Action? _finishCallback) =>
        SendTapped(_cardVisual, rules.GetGTMOCLowerSlotIfMatched(Table.PileOf(_cardVisual.Card)), _finishCallback);

    /// <summary>A tap on a column.</summary>
    public void LowerGTMOC(PatienceFace _cardVisual, Action? _finishCallback) =>
        SendTapped(_cardVisual, HomeOrColumnFor(Table.PileOf(_cardVisual.Card)), _finishCallback);

    /// <summary>The card turns on its way, so that the stock keeps up with the fastest clicking.</summary>
    public void AddTopMostDeckCardToEmptyDeck(Action? _finishCallback)
    {
        // Needs a card in the stock. The flag is set before the move, so the card joins the waste
        // face up.
        rules.deck[^1].FaceUp = true;
        Transfer(rules.deck, rules.deck.TopIndex, rules.emptyDeck, cardPassSpeed, then: null);
        // The callback hangs on the turn, not on the transfer. It takes the longer of the two
        // times: with .12 and .1 that is .12.
        Table.ShowSides(MathF.Max(flipSpeed, cardPassSpeed), _finishCallback);
    }

    /// <summary>Calls back without waiting for the waste to fly back.</summary>
    public void SwapCardFromEmptyDeckToDeckOneByOne(Action? _finishCallback)
    {
        soundManager.Play(Tavo.Kit.Sounds.Trick);
        undoManager.PushPlayerEvent(rules.Recycle());
        Table.ShowSides(2 * flipSpeed);
        Table.Follow(5 * cardPassSpeed);
        _finishCallback?.Invoke();
    }

    public void RearrangeEmptyDeck(Action? _finishCallback) => Table.Follow(rules.emptyDeck, cardPassSpeed, _finishCallback);

    public void DirectArrangeEmptyDeck(Action? _finishCallback) => Table.Follow(rules.emptyDeck, 0, _finishCallback);

    /// <summary>
    /// The deal passes false for pushUndoEvent, since its turned cards are no move that the player
    /// could take back.
    /// </summary>
    public void RevealAllLowerSlotsTopMost(Action? _finishCallback, bool pushUndoEvent = true) =>
        RevealTops(rules.lowerSlots, pushUndoEvent ? RecordFlip : null, _finishCallback);

    public void RevealLowerSlotTopMostByIndex(int _index, Action? _finishCallback, bool pushUndoEvent = true) =>
        RevealTop(rules.GetLowerSlotICardListByIndex(_index), pushUndoEvent ? RecordFlip : null, _finishCallback);

    /// <summary>Sends every open ace home, and does not wait for them.</summary>
    public void AutoTakeAce(Action? _finishAction)
    {
        // Each ace gets a record of its own, marked as a step that the game took by itself, and
        // buzzes when it lands.
        foreach (var pile in rules.PilesToppedByAces())
            Transfer(pile, pile.TopIndex, rules.GetLeftMostUpperSlot()!, cardPassSpeed * autoTakePassMutliplier, Buzz, byItself: true);
        _finishAction?.Invoke();

        static void Buzz() => VibrationSystem.instance?.Vibrate(VibrationSystem.DurationType.MEDIUM_SHORT);
    }

    /// <summary>Offers the auto-complete for as long as it could finish the game.</summary>
    public void UpdateGameCompleteAnimation(Action? _finishCallBack = null)
    {
        if (!rules.CanAutoComplete())
        {
            autoCompleteBtn.Active = false;
            _finishCallBack?.Invoke();
        }
        else if (!autoCompleteBtn.Active)
        {
            // Pops in only when hidden, so that the call from each Rest leaves a button that
            // already shows alone.
            autoCompleteBtn.PopIn();
        }
    }

    public void AutoCompleteButtonPress()
    {
        // The rules are asked again on the press, and only if they agree is the input asked to
        // begin a tap.
        if (!rules.CanAutoComplete() || !inputManager.BeginTap())
            return;

        // The win is kept before the first card flies, with the score for a full pack and not for
        // the cards that are home by now.
        KeepWin(uiManager.ScoreWith(KlondikeRules.PackSize));
        autoCompleteBtn.Active = false;
        currentGameCompleteTakeOutSlot = 0;
        AutoTakeGCACardsOneByOne();
    }

    public void SpawnParticle(Vector2 _pos) => Petals.Burst(Table, _pos, LandingPetals);

    /// <summary>
    /// A foundation goes before a column when both would take the card. Null means neither would,
    /// and SendTapped then refuses the tap.
    /// </summary>
    Pile? HomeOrColumnFor(Pile pile) => rules.GetGTMOCUpperSlotIfMatched(pile) ?? rules.GetGTMOCLowerSlotIfMatched(pile);

    void RecordFlip(Pile column) => undoManager.PushPlayerEvent(KlondikeRules.TurnOf(column));

    void SendTapped(PatienceFace face, Pile? target, Action? then)
    {
        var pile = Table.PileOf(face.Card);
        // A covered or face-down card stays where it is, but the callback still runs, so that
        // whoever waits for the tap can go on.
        if (face.Card != pile.Top || !face.Card.FaceUp)
        {
            then?.Invoke();
        }
        else if (target == null)
        {
            inputManager.Refuse(face, then);
        }
        else
        {
            inputManager.isSuccessfull = true;
            Transfer(pile, pile.TopIndex, target, cardPassSpeed * autoTakePassMutliplier, then);
        }
    }

    /// <summary>Serves the foundations in turn, a card a visit, until a whole round moves nothing.</summary>
    void AutoTakeGCACardsOneByOne()
    {
        // Looks at each foundation at most once per call. The counter goes on from the last call,
        // so after a card for the first foundation the search begins at the second.
        foreach (var _ in rules.upperSlots)
        {
            var home = rules.upperSlots[currentGameCompleteTakeOutSlot++ % rules.upperSlots.Length];
            if (Array.Find(rules.lowerSlots, column => column.Top is { } top && rules.Takes(home, top)) is not { } source)
                continue;

            source.PassTop(home);
            // The landing calls this method again, which is why the loop is left here: one card
            // flies at a time.
            ShowTransfer(home, cardPassSpeed * gameCompleteAutoTakePassMutliplier, AutoTakeGCACardsOneByOne);
            return;
        }

        // Reached only when no column has a card for any foundation. Rest then looks for the win.
        VibrationSystem.instance?.Vibrate(VibrationSystem.DurationType.MEDIUM);
        Rest();
    }

    void ShowTransfer(Pile target, float seconds, Action? then)
    {
        // Read now and not on landing, as another transfer may have covered the card by then.
        var card = target[^1];
        soundManager.PlaySingleCardPassSound();
        Table.Follow(seconds, () =>
        {
            if (rules.IsUpperSlot(target))
            {
                soundManager.PlayLanding(card);
                SpawnParticle(Table[target].Position);
            }
            then?.Invoke();
        });
    }
}
