/*
 * Lets a seat choose three cards, hand them over and take three in. A bot chooses in one go. The
 * person picks in a loop: GetThreeCardsFromClientPlayer waits for a card, Pick sets it aside, and
 * PauseBeforeNextPick leads back to the start. Cards tapped during the pause wait in tappedAhead.
 * Choosing moves a card from distributedCards to cardsToPass, and PutBack moves it back.
 */
using VELTO_KIT;

namespace Hearts;

// Choosing three cards, handing them on and taking three in.
public sealed partial class HeartsPlayer
{
    const float NextPickSeconds = .5f;
    const float PutBackSortSeconds = .05f;
    const float ArrivalSeconds = 1;

    public readonly List<ICard> cardsToPass = [];

    /// <summary>Cards that a quick hand tapped in the pause between two picks.</summary>
    readonly Queue<ICard> tappedAhead = [];

    /// <summary>Where the pointer last chose a card. The hand closes up at once, so a second click there would meet a neighbour.</summary>
    Vector2 chosenAt;

    HeartsCardPool Pool => (HeartsCardPool)cardPool;

    public void ChooseThreeCardsToPass()
    {
        if (IsPerson)
        {
            GetThreeCardsFromClientPlayer();
            return;
        }

        cardsToPass.AddRange(HeartsBot.ChoosePass(distributedCards));
        distributedCards.RemoveAll(cardsToPass.Contains);
        Pool.PickCards(cardsToPass);
    }

    public void PassCardsTo(HeartsPlayer receiver)
    {
        // The receiver needs the picked visuals, so this pool gives them up only afterwards.
        receiver.AddCards(cardsToPass, Pool.pickedCardVisual);
        Pool.TakeAwayPickedCards();
    }

    /// <summary>Takes passed cards in, unless the hand is full. The person's stand out until play begins.</summary>
    public void AddCards(List<ICard> cards, List<CardVisual> faces)
    {
        Log.Info(indexInPlayerPool + " Adding cards to distributed cards");
        // A seat that set three of its thirteen cards aside holds ten and has room for three.
        if (distributedCards.Count >= HeartsRules.CardsEach)
            return;

        distributedCards.AddRange(cards);
        Pool.AddPassedCards(cards, faces);
        if (IsPerson)
        {
            Pool.FlipAllCards();
            faces.ForEach(face => face.IsOffered = true);
        }

        // Only the hand is sorted now; the sync waits until the cards have had their second to
        // arrive.
        SortCards(addInPool: false);
        DelayedAction(SyncCards, ArrivalSeconds);
    }

    public void SettleReceivedCards()
    {
        EnableAllCardsInUI();
        SyncCards();
    }

    void GetThreeCardsFromClientPlayer()
    {
        Log.Info("Get PICKED CARDS");
        uiManager.SetPassIndicator(true);
        uiManager.SetPassButton(false);
        // Drops the click handlers that noted taps during the pause, before a card is picked or
        // new input is awaited.
        Pool.RemoveListenersFromAllCards();

        // A card tapped ahead is picked without waiting for input, and the pause after it brings
        // up the next in the queue.
        if (tappedAhead.TryDequeue(out var card))
        {
            Pick(card);
            return;
        }

        EnableAllCardsInUI();
        Pool.GetPlayedCardsFromPlayerInput(cards =>
        {
            chosenAt = Pointer.Position;
            Pick(cards[0]);
        }, dragToPlay: true);
    }

    void Pick(ICard card)
    {
        cardsToPass.Add(card);
        distributedCards.Remove(card);
        Pool.PickCard(card, PutBack);
        // After one or two cards the loop goes round again; the third ends it and brings the Pass
        // button.
        if (cardsToPass.Count < HeartsRules.CardsPassed)
        {
            PauseBeforeNextPick();
            return;
        }

        uiManager.SetPassIndicator(false);
        uiManager.SetPassButton(true);
        // An empty list leaves no card of the hand to choose, but a picked one can still return
        // through PutBack.
        Pool.AllowOnly([]);
    }

    void PutBack(ICard card)
    {
        chosenAt = Pointer.Position;
        // Fewer than three cards remain chosen, so passing is withdrawn. The pause below restarts
        // the loop that the third pick had ended.
        uiManager.SetPassButton(false);
        cardsToPass.Remove(card);
        distributedCards.Add(card);
        SortCards(addInPool: false);
        DelayedAction(SyncCards, PutBackSortSeconds);
        PauseBeforeNextPick();
    }

    void PauseBeforeNextPick()
    {
        // During the pause a click only notes the card, as the next pick is not yet open.
        foreach (var card in distributedCards)
            Pool.InstantiatedCards[card].OnPointerClickEvent = () => NoteTapAhead(card);
        DelayedAction(GetThreeCardsFromClientPlayer, NextPickSeconds);
    }

    void NoteTapAhead(ICard card)
    {
        var isSecondClick = Vector2.Distance(Pointer.Position, chosenAt) < CardVisual.SlipDistance;
        // Picked and waiting cards together stop at three: with one picked, two can wait and a
        // further tap is ignored.
        if (isSecondClick || tappedAhead.Contains(card) || cardsToPass.Count + tappedAhead.Count == HeartsRules.CardsPassed)
            return;

        chosenAt = Pointer.Position;
        tappedAhead.Enqueue(card);
        // The card stands out at once, though Pick takes it only after the pause.
        Pool.InstantiatedCards[card].IsOffered = true;
        Pool.UpdateRevealedCardPosition();
    }
}
