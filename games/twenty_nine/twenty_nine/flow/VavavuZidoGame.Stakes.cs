/*
 * Leads from the auction to the first trick as a chain of callbacks, each step starting the next
 * when its question is answered. The bidder picks a trump, the opponents may double, the bidder
 * may redouble and the opponents may call a full set. A refusal at any of these goes to
 * ShowBidResult, and from there the second packets and the single-hand offer lead to
 * PreGameCallBack. Choosing the seventh card as trump moves the second deal ahead of the
 * challenges.
 */
using Tavo.Kit;

namespace VavavuZido;

// From the auction to the first trick: the choice of the trump, the challenges, the second deal and the single hand.
public sealed partial class VavavuZidoGame
{
    const float PauseSeconds = .5f, AnswerSeconds = 1;

    VavavuZidoPlayer BeforeBidder => Seat(Seats.Before(highestBidder));

    VavavuZidoPlayer AfterBidder => Seat(Seats.After(highestBidder));

    /// <summary>
    /// The order matters because the flags add up. After a full set, calldouble, callredouble and
    /// callset are all true, and the first match must be the strongest.
    /// </summary>
    Offer? StrongestChallenge => gameChallenges switch
    {
        { playSingleHand: true } => Offer.SingleHand,
        { callset: true } => Offer.FullSet,
        { callredouble: true } => Offer.Redouble,
        { calldouble: true } => Offer.Double,
        _ => null,
    };

    void StartAuction()
    {
        var auction = (VavavuZidoCallSystem)m_CallSystemObject!;
        auction.StartCallIteration([.. AllSeats], gameStarterIndex, () =>
        {
            (highestBidder, highestBid) = auction.largestCallData;
            Bidder.SetTrumpCard(SetTrumpAndStopBidding);
        });
    }

    void SetTrumpAndStopBidding(TNCardType trump)
    {
        trumpCardType = Bidder.Bidding.preferedTrumpCardType = trump;
        if (trump != TNCardType.SEVENTH)
        {
            AssignTrumpCard();
            CloseAuction(() => After(PauseSeconds, CheckForDoubleChallenges));
            return;
        }

        // The suit is still unknown here. TrumpSuit stays NONE until DealSeventhCard replaces
        // SEVENTH with the suit of the dealt card.
        gameChallenges.seventhCardPlayerIndex = highestBidder;
        VibrationSystem.instance?.Vibrate(VibrationSystem.DurationType.MEDIUM_SHORT);
        uiManager.AnnounceSeventhCard(highestBidder, () => CloseAuction(DealSeventhCard));
    }

    void CloseAuction(Action then) => uiManager.HandleBidSequence(Seats.Nobody, VavavuZidoRules.LowestBid, then, isTvMatch, hasWaitTime);

    /// <summary>The second packets stay face down until the challenges are over.</summary>
    void DealSeventhCard()
    {
        // Must come first, since the bidder has no seventh card to read before the second packet
        // is added.
        DistributeMoreCards();
        var seventh = Bidder.seventhCard!;
        // The two enums are cast into each other by number, so their suits must keep equal values.
        trumpCardType = (TNCardType)seventh.CardType;
        AssignTrumpCard();
        DistributeCardInUI(OnDealt, _shouldFlip: false);

        void OnDealt()
        {
            // A person sees which card became trump before the challenges go on; for a bot they
            // follow at once.
            if (Bidder.IsPerson)
                uiManager.SetSeventhCardInPanel(seventh.Value, seventh.CardType, CheckForDoubleChallenges);
            else
                CheckForDoubleChallenges();
        }
    }

    void CheckForDoubleChallenges()
    {
        SetInfoInUI();
        // At most one opponent is asked, the seat before the bidder first. A person always gets
        // the question, a bot only if it would double. If the bot before the bidder declines and
        // the person sits after, the person is asked.
        if (new[] { BeforeBidder, AfterBidder }.FirstOrDefault(seat => seat.IsPerson || seat.ShouldChallengeDouble()) is { } opponent)
            opponent.ChallengeDouble(SetDoubleChallenge, ShowBidResult);
        else
            ShowBidResult();
    }

    void SetDoubleChallenge()
    {
        gameChallenges.calldouble = true;
        After(AnswerSeconds, CheckForReDoubleChallenges);
    }

    void CheckForReDoubleChallenges()
    {
        if (Bidder.IsPerson || Bidder.ShouldChallengeReDouble())
            Bidder.ChallengeReDouble(SetRedoubleChallenge, ShowBidResult);
        else
            ShowBidResult();
    }

    void SetRedoubleChallenge()
    {
        gameChallenges.callredouble = true;
        After(AnswerSeconds, CheckForSetChallenges);
    }

    void CheckForSetChallenges()
    {
        if (BeforeBidder.IsPerson || BeforeBidder.ShouldChallengeSet())
            BeforeBidder.ChallengeSet(SetSetChallenge, ShowBidResult);
        else if (AfterBidder.IsPerson)
            AfterBidder.ChallengeSet(SetSetChallenge, ShowBidResult);
        else
            ShowBidResult();
    }

    void SetSetChallenge()
    {
        gameChallenges.callset = true;
        ShowBidResult();
    }

    void ShowBidResult()
    {
        if (StrongestChallenge is not { } challenge)
        {
            // Without a challenge there is no banner to close, so a short pause leads on instead.
            After(PauseSeconds, OnAllFinished);
            return;
        }

        challenge.Sound.Play();
        SetGamePlayState();
        var worth = $"Round is worth {gameChallenges.Stake} points";
        uiManager.ShowDRSS_panel(challenge.Title, worth, challenge.Kind, OnAllFinished, false);
    }

    void OnAllFinished()
    {
        SetTopBidderIndication();
        // A bidder with a seventh card already got the second packets in DealSeventhCard, along
        // with everyone else. Dealing here again would hand them out twice.
        if (!Bidder.hasSeventhCard)
        {
            DistributeMoreCards();
            DistributeCardInUI(OnDealt, _shouldFlip: true);
            return;
        }

        SortFaces();
        After(PauseSeconds, () => Bidder.CheckSeventhCardDismissal(OfferSingleHand));

        void OnDealt()
        {
            SortFaces();
            OfferSingleHand(dismissal: null);
        }

        // The second argument runs when the person declines. Without a dismissal to handle, the
        // offer passes on to the bots.
        void OfferSingleHand(Action? dismissal) => Person.PlaySingleHand(SetSingleHandPlay, dismissal ?? AISingleHand);
    }

    void SortFaces()
    {
        CommonCardGameAudioClipDB.Play(clips => clips.CARD_SORT);
        AllSeats.ForEach(seat => seat.SortCards(syncsFaces: true));
    }

    void AISingleHand()
    {
        // Walks round the table from the seat after the person and stops on coming back to the
        // person, who has already been asked. The first bot to accept ends the walk through
        // SetSingleHandPlay.
        AskFrom(Seats.After(Seats.Person));

        void AskFrom(int seat)
        {
            if (seat == Seats.Person)
                PreGameCallBack();
            else
                Seat(seat).PlaySingleHand(SetSingleHandPlay, () => AskFrom(Seats.After(seat)));
        }
    }

    void SetSingleHandPlay(int _pindex)
    {
        // Must precede the change of highestBidder: Bidder is looked up through it, and the
        // seventh card belongs to the former bidder.
        Bidder.AddSeventhCardBackAgain();
        gameChallenges = gameChallenges with
        {
            playSingleHand = true,
            singleHandPlayerIndex = _pindex,
            seventhCardPlayerIndex = Seats.Nobody,
        };
        highestBidder = _pindex;
        // Bidder now means the single-hand player, whose call becomes all the points.
        highestBid = Bidder.Call = VavavuZidoRules.AllPoints;
        trumpCardType = TNCardType.NONE;

        // All marks are cleared first, because AssignTrumpCard sets the one of the new bidder
        // right after.
        UnsetTopBidderIndicator();
        AssignTrumpCard();
        uiManager.AnnounceOffer(_pindex, Offer.SingleHand);
        SetInfoInUI();
        SetGamePlayState();
        PreGameCallBack();
    }

    void PreGameCallBack()
    {
        // The single-hand player leads the first trick, so this must be set before StartGame can
        // start it.
        if (gameChallenges.playSingleHand)
            tnRound.SetStarter(gameChallenges.singleHandPlayerIndex);
        StartGame();
    }

    void SetTopBidderIndication() => uiManager.SetTopBidderIndicator(highestBidder, true, Seats.Count);

    void UnsetTopBidderIndicator() =>
        players.ForEach(seat => uiManager.SetTopBidderIndicator(seat.indexInPlayerPool, false, Seats.Count));

    void SetGamePlayState()
    {
        if (StrongestChallenge is not { } challenge)
            return;
        // Both teams are told, but only the bidders' side gets true.
        uiManager.SetStateInTopDownTeam(challenge.State, Seats.IsTopDown(highestBidder));
        uiManager.SetStateInLeftRightTeam(challenge.State, !Seats.IsTopDown(highestBidder));
    }
}
