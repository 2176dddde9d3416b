/*
 * Conducts the person's turn and the look at the cards. OpenPersonsTurn forces a look when the
 * blind bets are used up and asks for a refill if chips are short; AskPerson then opens the bet
 * panel and starts the clock. The turn ends through a button's Answer or through
 * UpdateUiAfterTimesUp, and both close it first by clearing IsPersonsTurn. Prices are worked out
 * afresh by BettingOf, so a look in mid-turn changes them.
 */
namespace TeenPattie;

// The person's turn, and the look at the cards.
public sealed partial class TeenPattieUIManager
{
    const float SlideInSeconds = .6f, SlideOutSeconds = .4f, ComparePauseSeconds = 2;
    /// <summary>
    /// Any number but RefillAtStart makes YesAd go on to AskPerson after the refill, instead of
    /// running the callback directly.
    /// </summary>
    const int RefillInTurn = -1, StrengthPerBar = 100;

    /// <summary>From the moment that the bet panel comes until its one answer.</summary>
    public bool IsPersonsTurn { get; private set; }

    public void AddListeners()
    {
        bidPanel.ApplyPlusBtn(() => ChaalAmountText(true));
        bidPanel.ApplyMinusBtn(() => ChaalAmountText(false));
    }

    public void ShowBidUI(int pIndex, Action callback)
    {
        OfferSideShow();
        bidPanel.ApplyConfirmBtn(() => Answer(Chaal));
        bidPanel.ApplyPackBtn(() => Answer(PackAndPass));
        bidPanel.ApplySlideShowBtn(() => Answer(PayForShow));

        void Answer(Action action)
        {
            // Drops a second click, or one that comes after the time is up, so that a turn is not
            // answered twice.
            if (!IsPersonsTurn)
                return;
            // Closed before the action, because the action may run the callback that moves the
            // game on, and closing afterwards could shut a newly opened panel.
            ClosePersonsTurn();
            action();
        }

        void Chaal()
        {
            PlaceBet(pIndex, BettingOf(pIndex).Bet(Person.IsDouble));
            ShowDealerTitleOnUI(pIndex, null);
            if (Person.IsBlind)
                Person.BlindCounter++;
            // Cleared only after the bet is paid and announced, since both read it.
            Person.IsDouble = false;
            SetDefaultImageSizeCallEnd(pIndex);
            callback();
        }

        void PackAndPass()
        {
            Pack(pIndex);
            callback();
        }

        void PayForShow()
        {
            SideShowChaal(pIndex);
            AskForShow(pIndex, ComparePauseSeconds, callback);
        }
    }

    /// <summary>Switches the double on or off, and writes on the button what it will pay.</summary>
    public void ChaalAmountText(bool state)
    {
        var turn = BettingOf(PersonsSeat);
        // A request to double is ignored where the turn does not allow it, so the button's price
        // and the later bet agree.
        Person.IsDouble = state && turn.CanDouble;
        bidPanel.SetBidUI(turn.Bet(Person.IsDouble), Person);
        bidPanel.minusBtn.Interactable = Person.IsDouble;
        bidPanel.plusBtn.Interactable = turn.CanDouble && !Person.IsDouble;
    }

    /// <summary>The person looks at the cards, in turn or out of it. The stake stays as the last bet has set it.</summary>
    public void FlipPlayerCards()
    {
        if (!Person.IsBlind)
            return;

        Person.IsBlind = false;
        // A look between turns leaves CountsAsBlind true, so the next seat still reads the
        // person's last bet as blind.
        Person.HasLookedOutOfTurn = !IsPersonsTurn;
        Person.cardPool.FlipAllCards();
        CommonCardGameAudioClipDB.Play(clips => clips.CARD_SORT);
        EnableSeeCardBtn(false);
        ShowCardStrength();
        if (!IsPersonsTurn)
            return;

        // The price changes with the look, so the panel is rewritten and a chosen double falls
        // back to a single bet.
        ChaalAmountText(false);
        OfferSideShow();
    }

    public void EnableSeeCardBtn(bool state) => Table.ShowSeeCardsButton(state);

    public void ShowCardStrength()
    {
        Table.Meter.PopIn();
        Table.Meter.Light(teenPattieGame.GetCardStrength(PersonsSeat) / StrengthPerBar);
    }

    public void DisabaleCardStrength()
    {
        Table.Meter.Light(0);
        Table.Meter.Active = false;
    }

    public void UpdateUiAfterTimesUp(int pIndex)
    {
        // Closing first makes late clicks harmless. There is no callback here, so this method does
        // not itself pass the turn on.
        ClosePersonsTurn();
        Pack(pIndex);
    }

    public void FadeInBidHolder() => bidPanel.SlideIn(SlideInSeconds);

    public void FadeOutBidHolder() => bidPanel.SlideOut(SlideOutSeconds);

    void OpenPersonsTurn(Action callback)
    {
        if (Person.BlindCounter >= teenPattieGame.blindLimit)
            FlipPlayerCards();
        // Must follow the forced look: IsPersonsTurn is still false there, so FlipPlayerCards has
        // just set this flag.
        Person.HasLookedOutOfTurn = false;

        // While the refill panel is up the turn has not begun: IsPersonsTurn is false and the
        // clock is not running.
        if (NeedsRefill)
            EnableRewardPanel(callback, RefillInTurn);
        else
            AskPerson(callback);
    }

    void AskPerson(Action callback)
    {
        IsPersonsTurn = true;
        ChaalAmountText(false);
        ShowBidUI(PersonsSeat, callback);
        bidPanel.ShowPanel();
        FadeInBidHolder();
        ResizePicOnCall(PersonsSeat);
        ShowAvatarLoad(PersonsSeat, teenPattieCallSystem.TimesUp);
        CommonCardGameAudioClipDB.Play(clips => clips.CLIENT_TURN);
    }

    void ClosePersonsTurn()
    {
        IsPersonsTurn = false;
        FadeOutBidHolder();
        bidPanel.HidePanel();
    }

    void OfferSideShow()
    {
        var turn = BettingOf(PersonsSeat);
        // With two players left a show is on offer whatever AllowsSideShow says, and its price is
        // on the button. Otherwise the dummy button stands in when no side show is allowed.
        var isOffered = IsDownToTwo || turn.AllowsSideShow;
        if (IsDownToTwo)
            bidPanel.SetTextOnSideShowBtn("SHOW", turn.ShowPrice);
        else
            bidPanel.SetTextOnSideShowBtn(TeenPattieBidSystem.SideShowText);
        bidPanel.SetSideShowBtnState(isOffered);
        bidPanel.SetDummyBtn(!isOffered);
    }
}
