/*
 * Takes a seat through its turn, from the request for a card to the card handed back.
 * GetPlayingCards answers with a placeholder for a seat that sits out, opens the table for the
 * person, or lets BotPlay choose. Person and bot both end in the same local Play, which marks the
 * card before passing it on. Either may have trump revealed on the way, and the card is then
 * played only after the reveal calls back. If a seat can't lead a card, the game is dismissed and
 * the callback is not called.
 */
using VELTO_KIT;

namespace VavavuZido;

// A seat's turn in a trick.
public sealed partial class VavavuZidoPlayer
{
    const float ShortestTvThought = .5f, LongestTvThought = 2.5f;

    /// <summary>The person could play a card at this moment.</summary>
    public bool IsChoosing { get; private set; }

    /// <summary>Ends the person's turn, whether a card was played or not.</summary>
    public void CloseTurn()
    {
        IsChoosing = false;
        cardPool.RemoveListenersFromCards();
        uiManager.SetTurnIndicator(false);
        uiManager.SetTrumpButton(false, null);
        uiManager.SetSkipButton(false);
        uiManager.UndoButtonState(false);
    }

    protected override void GetPlayingCards(List<RoundData> finishedTricks, RoundData trick, Action<List<ICard>> played)
    {
        if (game.gameChallenges.SitsOut(indexInPlayerPool))
        {
            played([VavavuZidoCard.Placeholder()]);
            return;
        }

        if (game.isTvMatch)
            uiManager.ShowAvatarLoad(indexInPlayerPool);
        if (IsPerson)
            OpenTurn(trick, Play);
        else
            ChooseAsBot(finishedTricks, trick, Play);

        void Play(ICard card)
        {
            // Trump counts as such only when it is shown and another suit was led. With hearts led
            // and spades shown as trump, a spade is marked; when spades are led, or the card opens
            // the trick, it is not.
            var isOffSuit = !trick.IsEmpty && card.CardType != trick.LedSuit;
            ((VavavuZidoCard)card).playedAsTrump = game.hasTrumpShown && isOffSuit && card.CardType == game.TrumpSuit;
            uiManager.HideAvatarLoad(indexInPlayerPool);
            played([card]);
        }
    }

    protected override void OnCardsPlayed(List<ICard> playedCards, Action finishCallback)
    {
        if (playedCards[0].IsPlaceholder)
            finishCallback();
        else
            base.OnCardsPlayed(playedCards, finishCallback);
    }

    void OpenTurn(RoundData trick, Action<ICard> play)
    {
        // With an empty hand on the lead, there is no card to ask for, so the game is dismissed
        // instead of waiting for a choice.
        if (trick.IsEmpty && distributedCards.Count == 0)
        {
            game.Dismiss(VavavuZidoStrings.TrumpNotShown, alwaysWaits: true);
            return;
        }

        game.CheckAndSetSkipButton();
        Ask(trick.LedSuit);
        // Trump may be called for only by a seat that follows, can't serve the led suit and hasn't
        // seen trump yet.
        if (!trick.IsEmpty && !game.hasTrumpShown && distributedCards.OfSuit(trick.LedSuit).Count == 0)
        {
            uiManager.SetTrumpButton(true, CallTrump);
            uiManager.SetTrumpGlow();
        }

        // Runs first for the led suit and, if the person calls trump, again for the trump suit, so
        // the legal cards are worked out anew after the reveal.
        void Ask(CardType suit)
        {
            IsChoosing = distributedCards.Count > 0;
            uiManager.UndoButtonState(game.CanUndo);
            AskPerson(VavavuZidoRules.LegalCards(distributedCards, suit), card =>
            {
                // CloseTurn strips the listeners from the cards, so the peek at the seventh card
                // has to be offered again after it.
                CloseTurn();
                OfferPeek();
                play(card);
            });
            OfferPeek();
        }

        void CallTrump()
        {
            CloseTurn();
            game.RevealTrump(indexInPlayerPool, () => Ask(game.TrumpSuit));
            DisableAllCards();
        }
    }

    void DisableAllCards() => cardPool.AllowOnly([]);

    void ChooseAsBot(List<RoundData> finishedTricks, RoundData trick, Action<ICard> play)
    {
        // The unsafe suit is handed in and read back after Choose, so that a change made during
        // this turn lasts into the next.
        var turn = new BotPlay(indexInPlayerPool, distributedCards, game.Contract, finishedTricks, trick)
        {
            notSafeCardType = notSafeCardType,
            seventhCard = seventhCard,
        };
        var (card, callsTrump) = turn.Choose();
        notSafeCardType = turn.notSafeCardType;

        if (card == null)
            game.Dismiss(VavavuZidoStrings.TrumpNotShown, alwaysWaits: true);
        else if (callsTrump)
            game.RevealTrump(indexInPlayerPool, () => play(card));
        else if (game.isTvMatch && game.hasWaitTime)
            After(Chance.Range(ShortestTvThought, LongestTvThought), () => play(card));
        else
            play(card);
    }
}
