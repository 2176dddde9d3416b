using VELTO_KIT.Patience;

namespace ClassicSolitaire;

// The transfers: each changes the piles at once, lets the faces follow, and calls back when they have.
public sealed partial class CSGameManager
{
    const int LandingPetals = 9;

    int currentGameCompleteTakeOutSlot;

    public void Transfer(Pile source, int index, Pile target, float seconds, Action? then, bool byItself = false)
    {
        var card = source[index];
        undoManager.PushPlayerEvent(rules.Move(source, index, target) with { doAnotherStep = byItself });
        ShowTransfer(card, target, seconds, then);
    }

    public void AddTopMostDeckCardToEmptyDeck(Action then)
    {
        rules.deck[^1].FaceUp = true;
        Transfer(rules.deck, rules.deck.TopIndex, rules.emptyDeck, cardPassSpeed, () => Table.ShowSides(flipSpeed, then));
    }

    /// <summary>Nothing waits for the waste to fly back.</summary>
    public void SwapCardFromEmptyDeckToDeckOneByOne()
    {
        soundManager.Play(Tavo.Kit.Sounds.Trick);
        undoManager.PushPlayerEvent(rules.Recycle());
        Table.ShowSides(2 * flipSpeed);
        Table.Follow(5 * cardPassSpeed);
    }

    public void RevealAllLowerSlotsTopMost(Action then, bool pushUndoEvent = true)
    {
        if (Array.Find(rules.lowerSlots, column => column.Top is { FaceUp: false }) is not { } covered)
        {
            then();
            return;
        }

        var record = rules.TurnUp(covered);
        if (pushUndoEvent)
            undoManager.PushPlayerEvent(record);
        Table.ShowSides(flipSpeed, () => RevealAllLowerSlotsTopMost(then, pushUndoEvent));
    }

    /// <summary>Sends every open ace home, and does not wait for them.</summary>
    public void AutoTakeAce()
    {
        foreach (var pile in rules.PilesToppedByAces())
        {
            var seconds = cardPassSpeed * autoTakePassMutliplier;
            Transfer(pile, pile.TopIndex, rules.GetLeftMostUpperSlot()!, seconds, Buzz, byItself: true);
        }

        static void Buzz() => VibrationSystem.instance?.Vibrate(VibrationSystem.DurationType.MEDIUM_SHORT);
    }

    public void AutoCompleteButtonPress()
    {
        if (!inputManager.IsFree || !rules.CanAutoComplete())
            return;

        inputManager.ProhibitPlayable();
        hintManager.ResetHintAnimation();
        autoCompleteBtn.Active = false;
        currentGameCompleteTakeOutSlot = 0;
        AutoTakeGCACardsOneByOne();
    }

    /// <summary>Serves the foundations in turn, a card a visit, until a whole round moves nothing.</summary>
    void AutoTakeGCACardsOneByOne()
    {
        foreach (var _ in rules.upperSlots)
        {
            var home = rules.upperSlots[currentGameCompleteTakeOutSlot++ % rules.upperSlots.Length];
            if (Array.Find(rules.lowerSlots, column => column.Top is { } top && rules.Takes(home, top)) is not { } source)
                continue;

            source.PassTop(home);
            ShowTransfer(home[^1], home, cardPassSpeed * gameCompleteAutoTakePassMutliplier, AutoTakeGCACardsOneByOne);
            return;
        }

        VibrationSystem.instance?.Vibrate(VibrationSystem.DurationType.MEDIUM);
        Rest();
    }

    void UpdateGameCompleteAnimation()
    {
        if (!rules.CanAutoComplete())
            autoCompleteBtn.Active = false;
        else if (!autoCompleteBtn.Active)
            autoCompleteBtn.PopIn();
    }

    void ShowTransfer(PatienceCard card, Pile target, float seconds, Action? then)
    {
        soundManager.PlaySingleCardPassSound();
        Table.Follow(seconds, () =>
        {
            if (rules.IsUpperSlot(target))
                SpawnParticle(card, target);
            then?.Invoke();
        });
    }

    void SpawnParticle(PatienceCard card, Pile foundation)
    {
        soundManager.PlayLanding(card);
        Petals.Burst(Table, Table[foundation].Position, LandingPetals);
    }
}
