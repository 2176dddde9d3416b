/*
 * Ends a hand in two stages. Decide works out the winners and books the result while the table
 * still looks unchanged; FinishMatch later shows the cards, moves the chips, sweeps the table and
 * then calls back. Both rely on winnerPlayerIndex, which GetWinnerIndex sets from the rankings
 * that CheckTheHighHands has filled, so these must run in that order. The routines of the second
 * stage are chained by callbacks, each starting when the one before has ended.
 */
using TavoKit.Analytics;
using static TavoKit.Analytics.AnalyticsEventsExtras;

namespace TeenPattie;

// The end of a hand: the cards are shown, the pot is paid, the table is cleared.
public sealed partial class TeenPattieGame
{
    const float BeatSeconds = 1, SplitPauseSeconds = .1f, RestartSeconds = .5f;

    /// <summary>Books the hand as soon as nobody bets any more. The cards and the chips follow at their own pace.</summary>
    public void Decide()
    {
        CheckTheHighHands();
        // The innermost call runs first and sets winnerPlayerIndex, which Winners then reads. A
        // tie is looked for only after that, so there are at most two winners.
        uiManager.KeepWinnings(totalBidAmountInARound, Winners(CheckIsThereAnySameCardHolder(GetWinnerIndex())));
        SystemAnalyticsCall();
    }

    public void FinishMatch(Action callback)
    {
        // Besides turning the cards, this refreshes the rankings that GetWinnerIndex needs on the
        // next line.
        ShowCard(null);
        var anotherWinner = CheckIsThereAnySameCardHolder(GetWinnerIndex());
        foreach (var winner in Winners(anotherWinner))
            uiManager.ShowWinnerGlow(winner, true);
        StartRoutine(StartWinningMovement(anotherWinner, () => StartRoutine(TakeAllCards(anotherWinner, callback))));
    }

    /// <summary>Turns up the hands that are still in.</summary>
    public void ShowCard(Action? callback)
    {
        CheckTheHighHands();
        foreach (var seat in SeatsInHand)
        {
            var pool = playerList[seat].teenPattieCardPool;
            // The flip waits in the callback of ShowdownCards, and the seat's cards are resized
            // only after it.
            pool.ShowdownCards(seat, () =>
            {
                pool.FlipAllCards();
                uiManager.ResizeAIPlayerCardScale(seat);
            });
        }
        uiManager.EnableSeeCardBtn(false);
        callback?.Invoke();
    }

    /// <summary>
    /// Announces the winners after one second, then sends the chips, credits them a second later
    /// and calls back after one more.
    /// </summary>
    public IEnumerable<Wait> StartWinningMovement(int anotherWinner, Action callback)
    {
        var (winner, isSplit) = (GetWinnerIndex(), anotherWinner != NoSeat);
        yield return Wait.Seconds(BeatSeconds);
        foreach (var seat in Winners(anotherWinner))
        {
            var wins = playerList[seat].Conjugate("win", "wins");
            uiManager.ShowAIPlayerMessage(seat, $"{wins} the match holding {GetPlayerCardRank(seat)}", gold: true);
        }

        yield return isSplit ? Wait.Seconds(SplitPauseSeconds) : Wait.Frame;
        // Only the amount on the board becomes zero. The pot itself keeps its value, because
        // WinnigMoney pays it out further down.
        uiManager.SetBoardAmount(0);
        // On a split the first winner's share is half, and the second winner's chips get a
        // movement of their own.
        uiManager.AnimateWinnerAmount(winner, null, share: isSplit ? .5f : 1);
        if (isSplit)
            uiManager.AnimateWinnerAmountSecond(anotherWinner, null);

        yield return Wait.Seconds(BeatSeconds);
        uiManager.WinnigMoney(totalBidAmountInARound, winner, anotherWinner, isSplit);
        yield return Wait.Seconds(BeatSeconds);
        callback();
    }

    public IEnumerable<Wait> TakeAllCards(int anotherWinner, Action callback)
    {
        yield return Wait.Seconds(BeatSeconds);
        foreach (var winner in Winners(anotherWinner))
        {
            uiManager.ShowWinnerGlow(winner, false);
            uiManager.SetDefaultImageSizeCallEnd(winner);
        }

        CommonCardGameAudioClipDB.Play(clips => clips.TRICK_SWEEP);
        playerList.ForEach(seat => seat.teenPattieCardPool.ResetCardPool(null));
        uiManager.DisabaleCardStrength();
        SystemAnalyticsHandler.OnLeadComplete();
        callback();
    }

    /// <summary>The second of two winners is reported as a loser.</summary>
    public void SystemAnalyticsCall()
    {
        // Seat 0 is the person, so the result is 1 when that seat wins and -1 when any other does.
        var result = GetWinnerIndex() == 0 ? 1 : -1;
        SystemAnalyticsHandler.OnGameDecided(result, GameModes.GMODE_1P, -1);
        MatchStats.End(StatisticsName, _matchId, result);
    }

    /// <summary>Leaves the pot alone: the boots of the next hand are in it already.</summary>
    public void RestartGame()
    {
        uiManager.DisabaleCardStrength();
        playerList.ForEach(seat => seat.teenPattieCardPool.ResetCardPoolObject(seat.indexInPlayerPool));
        // Goes straight to the start of a hand, after half a second in which the pools are already
        // reset.
        After(RestartSeconds, OnGameInitialized);
    }

    /// <summary>
    /// Reads the stored winner, so GetWinnerIndex must have run for this hand.
    /// </summary>
    int[] Winners(int anotherWinner) => anotherWinner == NoSeat ? [winnerPlayerIndex] : [winnerPlayerIndex, anotherWinner];
}
