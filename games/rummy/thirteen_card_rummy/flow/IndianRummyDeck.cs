using VELTO_KIT;

namespace IndianRummy;

/// <summary>The piles on the table: discards land here, and the first open card and the cut joker are turned up.</summary>
public sealed class IndianRummyDeck : IndianRummyPiles
{
    const float FlightSeconds = .3f, HalfFlipSeconds = .05f;
    const float PauseAfterDiscard = .8f, PauseAfterDrop = .5f;
    const float JokerOutX = -140, JokerRestX = -58, JokerAngle = 30;

    public required CardPile Closed, Open;
    public required Node Air;

    /// <summary>Gives the turn to the next seat.</summary>
    public Action PlayerTurn = () => { };

    /// <summary>Of the closed pile, and of the open one if it has any.</summary>
    public IEnumerable<IndianRummyCard> TopCards => hideCardDeck.TakeLast(1).Concat(openCardDeck.TakeLast(1));

    /// <summary>Brings both piles on the screen in line with their lists.</summary>
    public void ShowPiles()
    {
        var closed = hideCardDeck.FindAll(card => card != fixedJokerCard);
        closed.ForEach(card => card.ShowCard(false));
        Closed.Stack(closed.Select(card => card.Face));
        Open.Stack(openCardDeck.Select(card => card.Face));
    }

    public void AddCardOpenDeck(IndianRummyCard card) => Discard(card, FlightSeconds, PauseAfterDiscard);

    /// <summary>The card is over the pile already, and only snaps into place.</summary>
    public void AddDragCardOpenDeck(IndianRummyCard card) => Discard(card, flight: .08f, PauseAfterDrop);

    /// <summary>Turns a card that was taken off the closed pile up onto the open one.</summary>
    public void HideDackToOpenDeck(IndianRummyCard card, Action callback, float delayTime)
    {
        if (card.cardHolder != IndianRummyCard.CardHolder.HideDeck)
            return;

        PutOnOpenPile(card);
        Open.After(delayTime, () =>
        {
            CommonCardGameAudioClipDB.Play(clips => clips.CARD_DEAL);
            card.Face.FlyTo(Open, Air, 1.1f * CardVisual.TableSize.X, FlightSeconds, () => card.CardFlip(HalfFlipSeconds, Sink));
            ShowPiles();
        });

        void Sink() => card.Face.ScaleTo(1, FlightSeconds).OnComplete(() =>
        {
            ShowPiles();
            callback();
        });
    }

    /// <summary>The bottom card slides out, turns up, makes its value wild, and stays half under the pile.</summary>
    public void MakeJokerCard(Action action, float delayTime)
    {
        var joker = fixedJokerCard = hideCardDeck[0];
        var face = Closed.Beneath.Add(joker.Face);
        (face.Active, joker.cardMove) = (true, false);
        joker.CardHide(1, blocksRaycasts: false);
        joker.SetJokerCard();
        face.MoveXTo(JokerOutX, .2f).SetDelay(delayTime).OnComplete(() => joker.CardFlip(HalfFlipSeconds, TuckIn, delayTime: .3f));

        void TuckIn()
        {
            MakeAllJokerCard();
            Petals.Burst(Air, face.DesignPosition, count: 8, Ramp.Purple);
            face.Sequence()
                .AppendPause(.08f)
                .Append(face.RotateTo(JokerAngle, .3f))
                .Append(face.MoveXTo(JokerRestX, .3f))
                .OnComplete(action);
        }
    }

    public override void MakeAllJokerCard()
    {
        base.MakeAllJokerCard();
        CommonCardGameAudioClipDB.Play(clips => clips.CLIENT_TURN);
        allCards.FindAll(card => card.jokerCard).ForEach(card => card.SetJokerCard());
    }

    void Discard(IndianRummyCard card, float flight, float pause)
    {
        PutOnOpenPile(card);
        CommonCardGameAudioClipDB.Play(clips => clips.CARD_DEAL);
        card.Face.ShowFace(true, flight);
        card.Face.FlyTo(Open, Air, CardVisual.TableSize.X, flight, () =>
        {
            ShowPiles();
            card.Face.Pop();
            Open.After(pause, PlayerTurn);
        });
    }
}
