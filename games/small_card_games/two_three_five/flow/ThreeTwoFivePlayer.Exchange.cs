/*
 * Carries out one pull between two seats. PullCard has the other seat hand over a card by
 * ThroughCard, the puller's CatchCard takes it in, and after a pause GiveBack sends a card the
 * other way along the same path. Only then does finishCallback run. pullerType stays that of the
 * pulling seat in both directions, so it tells who chooses the card, not who hands it over.
 */
using VELTO_KIT;

namespace ThreeTwoFive;

// One pull: a card is taken from another seat, and one is given back.
public sealed partial class ThreeTwoFivePlayer
{
    const float CatchPauseSeconds = .7f;

    /// <summary>
    /// Holds a single callback, so a seat must not catch another card before the pause has ended.
    /// </summary>
    Action? lilDelayCallback;

    /// <param name="cardCount">The size of the other seat's hand.</param>
    /// <param name="ifNextExist">The next pull is again this seat's, from the same one.</param>
    public void PullCard(ThreeTwoFivePlayer player, int cardCount, Action finishCallback, bool ifNextExist)
    {
        if (IsPerson)
            uIManager.AskToPull(player.indexInPlayerPool);
        else
            uIManager.AnnouncePull(indexInPlayerPool, player.indexInPlayerPool);
        // The random index counts only when a bot pulls. When the person pulls, the tap decides
        // and the index is ignored.
        player.ThroughCard(this, Chance.Range(0, cardCount), playerType, GiveBack, ifNextExist);

        void GiveBack()
        {
            if (IsPerson)
                uIManager.AskToGive(player.indexInPlayerPool);
            // The pulled card is already in the hand, so a bot may choose that same card to give
            // back. For the person, the tap decides again.
            ThroughCard(player, GetLowestNonTrumpCard(), playerType, finishCallback, ifNextExist);
        }
    }

    public void MoveAvaterToMiddle(Action? done = null) => Marks.SlideTo(middle: true, done);

    public void MoveAvaterToParentOrigin(Action? done = null) => Marks.SlideTo(middle: false, done);

    int GetLowestNonTrumpCard() => ThreeTwoFiveBot.GetLowestNonTrumpCard(distributedCards, ThreeTwoFiveGame.selectedTrump, Chance.Source);

    /// <summary>Hands a card over: the one that the person taps, or, when a bot pulls, the one at the index.</summary>
    void ThroughCard(ThreeTwoFivePlayer player, int cardIndex, PlayerType pullerType, Action finishCallback, bool ifNextExist)
    {
        if (pullerType == PlayerType.AI)
        {
            HandOver(distributedCards[cardIndex]);
            return;
        }

        // The person is pulling from this bot, so its hand is spread out for the tap. When the
        // person gives back, the own hand needs no spreading.
        if (!IsPerson)
            SpreadHand();
        Pool.GetPlayedCardsFromPlayerInput(cards => HandOver(cards[0]), dragToPlay: false);

        void HandOver(ICard card)
        {
            // The place is read before the removal, since it marks the gap that
            // UpdatePosForCardExchange keeps open for the card given back.
            var place = distributedCards.IndexOf(card);
            distributedCards.RemoveAt(place);
            var face = Pool.ThroughVisual(card);
            if (pullerType == PlayerType.CLIENT && !IsPerson)
                Pool.UpdatePosForCardExchange(makeSound: false, keepBlankAt: place);
            else
                Pool.UpdateReveleadCardPosition2(makeSound: true);
            player.CatchCard(card, face, pullerType, finishCallback, ifNextExist);
        }
    }

    void CatchCard(ICard card, CardVisual face, PlayerType pullerType, Action finishCallback, bool ifNextExist)
    {
        var blank = Pool.GetLastKeepBlankIdx();
        // A gap at 3 puts the card at index 3, and a negative value means no gap, so the card goes
        // to the end. The gap must be read before CleanUpKeepBlank.
        distributedCards.Insert(blank < 0 ? distributedCards.Count : blank, card);
        Pool.CleanUpKeepBlank();
        Pool.CatchVisual(card, face, faceUp: IsPerson);
        UpdateCardSpacing();
        if (IsPerson)
            SortDistributedCard();
        // Comes after the sorting, so that the pool receives the final order of the hand.
        Pool.SyncRevealedCardsCustom(distributedCards);

        // A bot's hand stays spread only when it has just got its card back and the person pulls
        // from it again. Otherwise the avatar returns and the hand closes up.
        if (pullerType == PlayerType.CLIENT && !IsPerson && ifNextExist)
        {
            SpreadHand();
        }
        else
        {
            MoveAvaterToParentOrigin();
            Pool.UpdateReveleadCardPosition2(makeSound: false, caught: face, raise: IsPerson);
        }
        lilDelayCallback = finishCallback;
        After(CatchPauseSeconds, ExecuteLilDelay);
    }

    /// <summary>
    /// The field is emptied before the call, because the callback can start the next pull, which
    /// may store a new one here.
    /// </summary>
    void ExecuteLilDelay()
    {
        (var callback, lilDelayCallback) = (lilDelayCallback, null);
        callback?.Invoke();
    }

    void SpreadHand()
    {
        MoveAvaterToMiddle();
        Pool.UpdatePosForCardExchange(makeSound: true);
    }
}
