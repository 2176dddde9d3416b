/*
 * Carries a request to compare hands from its payment to its result. AskForShow settles the whole
 * hand when two seats are left; otherwise it starts SideShowing, which waits for an answer, packs
 * the loser if the request is accepted, and calls back so that play goes on. A bot answers at once
 * from its cards and chance, while the person answers through the panel's buttons, which set the
 * two flags that AwaitPersonsAnswer waits on.
 */
namespace TeenPattie;

// Side show and show.
public sealed partial class TeenPattieUIManager
{
    const float BotsAnswerSeconds = 2.5f, ShowSeconds = 3;
    const int CountdownFrom = 8;

    bool clientPlayerAccept, clientPressedTheButton;

    /// <summary>The seat pays for its side show or show.</summary>
    public void SideShowChaal(int pIndex)
    {
        playerList[pIndex].IsDouble = false;
        // The price is worked out before PlaceBet replaces the stake. At a stake of 200 a blind
        // seat pays 200, and a seen seat after a blind one pays 400.
        PlaceBet(pIndex, BettingOf(pIndex).ShowPrice);
    }

    /// <param name="currentIndex">The seat that asks.</param>
    /// <param name="wishingIndex">The seat that is asked.</param>
    /// <param name="delay">How long a bot keeps another bot waiting.</param>
    public IEnumerable<Wait> SideShowing(int currentIndex, int wishingIndex, float delay, Action callback)
    {
        int[] seats = [currentIndex, wishingIndex];
        foreach (var seat in seats)
            SingleOut(seat);

        var asksPerson = wishingIndex == PersonsSeat;
        yield return asksPerson
            ? Wait.For(AwaitPersonsAnswer(currentIndex))
            : Wait.Seconds(currentIndex == PersonsSeat ? BotsAnswerSeconds : delay);

        var isAccepted = asksPerson ? clientPlayerAccept : ShouldAcceptShowInvitation(wishingIndex);
        // Cards are flipped only when the person is one of the two seats; two bots compare without
        // showing theirs.
        var isInTheOpen = isAccepted && seats.Contains(PersonsSeat);
        if (isInTheOpen)
        {
            CommonCardGameAudioClipDB.Play(clips => clips.CARD_SORT);
            foreach (var seat in seats)
                playerList[seat].cardPool.FlipAllCards();
            if (asksPerson)
                yield return Wait.Seconds(ComparePauseSeconds);
        }

        if (isAccepted)
            Compare(currentIndex, wishingIndex);
        else
            ShowDealerTitleOnUI(wishingIndex, "rejected the side show");

        // Play goes on at once, but cards that were only just turned up stay large for long enough to be read.
        foreach (var seat in seats)
            LetBe(seat, cardsAfter: isInTheOpen && !asksPerson ? ComparePauseSeconds : 0);
        // Compare has run by now, so a loser is already packed when the turn moves on.
        callback();
    }

    public bool ShouldAcceptShowInvitation(int pIndex) => TeenPattieBot.AcceptsSideShow(teenPattieGame.CategoryOf(pIndex), Chance.Source);

    public void SideShowAccept() => (clientPlayerAccept, clientPressedTheButton) = (true, true);

    public void SideShowReject() => (clientPlayerAccept, clientPressedTheButton) = (false, true);

    public IEnumerable<Wait> ShowCalled() => Pauses.Before(teenPattieRound.FinishRound, ShowSeconds);

    void AskForShow(int pIndex, float delay, Action callback)
    {
        var seat = playerList[pIndex];
        (seat.IsShow, seat.IsSideShow) = (IsDownToTwo, !IsDownToTwo);
        // The callback stays uncalled on this path, because FinishRound ends the hand after
        // ShowSeconds instead of another turn opening.
        if (seat.IsShow)
        {
            ShowDealerTitleOnUI(pIndex, "called SHOW");
            SetDefaultImageSizeCallEnd(pIndex);
            teenPattieGame.Decide();
            StartRoutine(ShowCalled());
            return;
        }

        ShowDealerTitleOnUI(pIndex, $"{seat.Conjugate("request", "requests")} a side show for {Numbers.Grouped(seat.Call)}");
        StartRoutine(SideShowing(pIndex, WishedPlayerIndex(pIndex), delay, callback));
    }

    /// <summary>No answer is a no.</summary>
    IEnumerable<Wait> AwaitPersonsAnswer(int asking)
    {
        // Without this reset, the answer to an earlier question would end the wait at once.
        clientPlayerAccept = clientPressedTheButton = false;
        SideShowPanel.Ask($"{NameOf(asking)} requested a side show", AvatarOf(asking).AvatarImage.Sprite, seconds: CountdownFrom + 1);
        CommonCardGameAudioClipDB.Play(clips => clips.CLIENT_TURN);

        var left = CountdownFrom;
        var countdown = Every(1, () => SideShowPanel.TimeText.Text = $"{left--}s");
        // The panel opens at 9s and the ticks write 8 down to 0. The tick that writes 0 leaves the
        // counter at -1, which ends the wait with clientPlayerAccept still false.
        yield return Wait.Until(() => clientPressedTheButton || left < 0);
        countdown.Cancel();
        SideShowPanel.Close();
    }

    /// <summary>The weaker hand packs, and of equal hands the one that asked.</summary>
    void Compare(int asking, int asked)
    {
        // The asked seat goes first in the comparison, so a result of 0 counts as its win.
        var (winner, loser) = teenPattieGame.CompareHands(asked, asking) >= 0 ? (asked, asking) : (asking, asked);
        Pack(loser);
        ShowDealerTitleOnUI(winner, playerList[winner].Conjugate("have", "has") + " won the side show");
    }

    void SingleOut(int seat)
    {
        SideShowGlowing(seat, true);
        ResizePicOnCall(seat);
        ResizeCard(seat);
    }

    void LetBe(int seat, float cardsAfter)
    {
        SideShowGlowing(seat, false);
        SetDefaultImageSizeCallEnd(seat);
        SetCardDefaultSize(seat, cardsAfter);
    }
}
