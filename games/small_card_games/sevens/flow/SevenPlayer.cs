/*
 * Takes a seat's turn: it finds the cards that the table allows, gets a choice and reports it as a
 * list of one card or, for a pass, an empty list. Bots pick at random, or show a bubble for a
 * while before passing; the person answers by the pass button, a lit spot or the hand.
 * OnCardsPlayed then updates the hand and the shared SevenDB and moves the card's face.
 */
using VELTO_KIT;

namespace Sevens;

/// <summary>One seat: it plays a card that fits, and passes, by playing none, only when it has no such card.</summary>
public sealed class SevenPlayer(SevenDB tableState, SevenUIManager ui) : Player
{
    const float PassSeconds = 1.5f;

    List<ICard> Playable => tableState.Runs.Playable(distributedCards);

    public int GetCurrentScore() => SevenRules.Penalty(distributedCards);

    public bool IsAnyCardLeft() => distributedCards.Count > 0;

    protected override void OnCardsSet()
    {
        if (IsPerson)
            distributedCards = SevenRules.QuickSortByColor(distributedCards);
        cardPool.AddCardsInPool(distributedCards);
    }

    protected override void GetPlayingCards(
        List<RoundData> previousRoundData, RoundData currentRoundData, Action<List<ICard>> cardsPlayedCallback)
    {
        if (IsPerson)
            AskPerson(cardsPlayedCallback);
        else if (GetNextCardToPlay() is { } card)
            cardsPlayedCallback([card]);
        else
            StartRoutine(ShowPassAnim(() => cardsPlayedCallback([])));
    }

    protected override void OnCardsPlayed(List<ICard> playedCards, Action finishCallback)
    {
        // An empty list is a pass: hand and table stay as they are, but the turn must still be
        // finished.
        if (playedCards is not [SevenCard card])
        {
            finishCallback();
            return;
        }

        // The card leaves the hand before the callback runs, because the round then asks
        // IsAnyCardLeft to see whether this seat is out.
        distributedCards.Remove(card);
        tableState.UnlockCard(card);
        ((SevenCardPool)cardPool).PlayCardsForSeven(card, finishCallback);
    }

    void AskPerson(Action<List<ICard>> chosen)
    {
        var playable = Playable;
        cardPool.AllowOnly(playable);
        if (playable.Count == 0)
        {
            ui.ShowPassBtn(() => Answer([]));
            return;
        }

        VibrationSystem.instance?.Vibrate(VibrationSystem.DurationType.MINIMAL);
        CommonCardGameAudioClipDB.Play(clips => clips.CLIENT_TURN);
        ui.ShowIndicator("Your Turn");
        ui.Trays.Invite(playable, card => Answer([card]));
        cardPool.GetPlayedCardsFromPlayerInput(Answer, dragToPlay: true);

        // Every way of choosing ends here. The offers are withdrawn before the choice goes on, so
        // that a spot or card still listening cannot answer again.
        void Answer(List<ICard> cards)
        {
            ui.HideIndicator();
            ui.Trays.EndInvitations();
            cardPool.RemoveListenersFromCards();
            cardPool.AllowAll();
            chosen(cards);
        }
    }

    ICard? GetNextCardToPlay() => Playable is { Count: > 0 } cards ? Chance.Pick(cards) : null;

    IEnumerable<Wait> ShowPassAnim(Action passed)
    {
        ui.PassIconVisible(indexInPlayerPool, true);
        yield return Wait.Seconds(PassSeconds);
        ui.PassIconVisible(indexInPlayerPool, false);
        passed();
    }
}
