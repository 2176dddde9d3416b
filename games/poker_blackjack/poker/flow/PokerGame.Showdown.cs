/*
 * Pays out a finished hand and leads on to the next. SetWinning serves the case where one seat is
 * left, while OnShowDown compares hands and hands over to the side pot routine if there are side
 * pots. On each route the result is booked before chips move, and EndHand then counts the round,
 * starts the clearing and schedules the new hand.
 */
using TavoKit.Analytics;
using static TavoKit.Analytics.AnalyticsEventsExtras;

namespace PokerCardGame;

// The three ends of a hand (one pot, side pots, all but one folded), and the clearing of the table.
public sealed partial class PokerGame
{
    /// <summary>
    /// Clearing has to be over before the next hand resets the cards. With five seats it takes 11 +
    /// .6 + 5 * .3 = 13.1 seconds, within the 14 of NextHandSeconds.
    /// </summary>
    const float HighlightSeconds = 2, AfterFoldsSeconds = 5, BeforeClearingSeconds = 11, NextHandSeconds = 14;
    const float PotSeconds = 2, ShareSeconds = 1.5f, AfterPotsSeconds = 10, AfterBoardSeconds = .6f, BetweenSeatsSeconds = .3f;

    public void SetWinning() => StartRoutine(SetWinniCoroutine());

    public void SetWinnersForSidePots() => StartRoutine(SetWinnersForSidePotsCouroutine());

    void OnShowDown()
    {
        Betting.InHand.ForEach(seat => PlayerOn(seat).ShowCards());
        if (Pot.HasSidePot())
        {
            SetWinnersForSidePots();
            return;
        }

        var winners = handEvaluator.GetWinner(Betting.InHand);
        BookHand(HasWon(winners));
        Pot.SendChipsToMultipleWinner(winners.ConvertAll(PlayerOn));
        foreach (var winner in winners.Select(PlayerOn))
        {
            winner.ShowWinnerDetails();
            winner.EmoteManager("happy");
        }
        DisableTableCardsExcept(winners[^1].WinningBoardCards);
        DisableAllExceptWinner(winners);
        SendCompleteEvent(winners);
        EndHand(NextHandSeconds);
    }

    IEnumerable<Wait> SetWinniCoroutine()
    {
        // Everyone else has folded, so the first seat in hand is the winner and no cards are
        // compared.
        var winner = Betting.InHand[0];
        // ShowWinner later puts this name on the seat as its word.
        winner.winningRankName = "No Showdown";
        PlayerOn(winner).ShowWinnerDetails();
        BookHand(HasWon([winner]));
        Pot.SendChipsToWinner(PlayerOn(winner));
        SendCompleteEvent([winner]);
        yield return Wait.Seconds(AfterFoldsSeconds);
        EndHand(NextHandSeconds);
    }

    IEnumerable<Wait> SetWinnersForSidePotsCouroutine()
    {
        var pots = Pot.GetPotList();
        List<PokerSeat> winners = [], winnersOfAnyPot = [];
        // The person has won if any contested pot is theirs. A pot with a single seat does not
        // count, since nobody played against it.
        BookHand(pots.Exists(pot => pot.PlayersInthisPot.Count > 1 && HasWon(handEvaluator.GetWinner(pot.PlayersInthisPot))));
        foreach (var (index, pot) in pots.Index())
        {
            // A pot with one seat goes back to it whole, without a comparison or a statistics row.
            // Its word is cleared only if it has won no earlier pot, so that a celebration is not
            // wiped.
            if (pot.PlayersInthisPot is [var uncalled])
            {
                PlayerOn(uncalled).AddChipsToPlayer(pot.SidePotAmount);
                if (!winnersOfAnyPot.Contains(uncalled))
                    PlayerOn(uncalled).ResetStatus();
            }
            else
            {
                winners = handEvaluator.GetWinner(pot.PlayersInthisPot);
                winnersOfAnyPot.AddRange(winners);
                foreach (var (place, (winner, share)) in pot.SplitAmong(winners).Index())
                {
                    Pot.SendChips(PlayerOn(winner), share);
                    PlayerOn(winner).ShowWinnerDetails();
                    DisableTableCardsExcept(winner.WinningBoardCards);
                    // The list is copied because the dimming runs two seconds later, when
                    // winnersOfAnyPot may already hold the winners of further pots.
                    DisableAllExceptWinner([.. winnersOfAnyPot]);
                    if (winners.Count > 1)
                        yield return Wait.Seconds((place + 1) * ShareSeconds);
                }
                SendCompleteEvent(winners);
            }
            // The pause grows with the pot's place: 2 seconds after the first, 4 after the second.
            // A first pot split between two winners takes 1.5 + 3 + 2 = 6.5 seconds in all.
            yield return Wait.Seconds((index + 1) * PotSeconds);
        }

        Pot.ResetPot();
        // Here winners are those of the last contested pot. Two pots and one such winner give 2 *
        // 2 + 1 * 1.5 + 10 = 15.5 seconds.
        EndHand(pots.Count * PotSeconds + winners.Count * ShareSeconds + AfterPotsSeconds);
    }

    void DisableTableCardsExcept(ICollection<int> bright) => After(HighlightSeconds, () => Table.m_MidPool.DimAllExcept(bright));

    /// <summary>Leaves bright only the hole cards with which the winners won.</summary>
    void DisableAllExceptWinner(List<PokerSeat> winners) => After(HighlightSeconds, () =>
    {
        // Folded seats are not in hand; their cards were dimmed when they folded.
        foreach (var seat in Betting.InHand)
        {
            PlayerOn(seat).DisablePlayerCards(won: winners.Contains(seat));
            if (!winners.Contains(seat))
                PlayerOn(seat).EmoteManager("sad");
        }
    });

    bool HasWon(List<PokerSeat> winners) => winners.Contains(Person.Seat);

    /// <summary>Once a hand, and before the first pot is paid, so that a person who leaves meanwhile has the result.</summary>
    static void BookHand(bool isWon) => SystemAnalyticsHandler.OnGameDecided(isWon ? 1 : -1, GameModes.GMODE_1P, -1);

    /// <summary>The statistics have a row for each pot.</summary>
    void SendCompleteEvent(List<PokerSeat> winners) => MatchStats.End(StatisticsName, _matchId, HasWon(winners) ? 1 : -1);

    /// <summary>
    /// Has to run once for each hand, because every call counts a round and schedules another deal.
    /// </summary>
    void EndHand(float secondsToNext)
    {
        RoundsFinished++;
        SystemAnalyticsHandler.OnLeadComplete();
        StartRoutine(TakeAwayCards());
        After(secondsToNext, InitializeNewGameCards);
    }

    /// <summary>
    /// Runs beside the timer for the next hand, not before it, so longer waits here call for longer
    /// ones there.
    /// </summary>
    IEnumerable<Wait> TakeAwayCards()
    {
        yield return Wait.Seconds(BeforeClearingSeconds);
        Notify("Taking away cards");
        Person.DisableAllHandStrengthPieces();
        Table.m_MidPool.TakeAwayPokerCards();
        yield return Wait.Seconds(AfterBoardSeconds);
        foreach (var visual in Table.playerVisuals)
        {
            visual.m_Cardpool.TakeAwayPokerCards();
            yield return Wait.Seconds(BetweenSeatsSeconds);
        }
    }
}
