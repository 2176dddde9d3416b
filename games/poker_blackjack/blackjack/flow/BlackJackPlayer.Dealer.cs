/*
 * Plays the dealer's hand as timed coroutines, on the dealer's own seat. The hole card is turned
 * and insurance settled, then he draws for as long as the rules answer Draws. DealerHand does this
 * against a single hand, and SplitDelearCheck against the halves in turn with the same dealer
 * cards. Announce turns the final verdict into a message and a Result, by which the chips move.
 */
using VELTO_KIT;
using static TAVO_BlackJack.BlackJackGame;

namespace TAVO_BlackJack;

// The dealer's play.
public sealed partial class BlackJackPlayer
{
    const float HoleCardSeconds = .5f, BeforeDrawSeconds = 1.5f;

    /// <summary>Shows what the up-card counts.</summary>
    public void DealerCheck() => visual.ShowHandValue(new HandValue(GetSingleCardValue(0)));

    public void DealerHand() => StartRoutine(DealerHandCouroutine());

    public void SplitDelearCheck() => StartRoutine(DelearTurnCoroutine());

    public void FlipDealerCardAndCalculate() => StartRoutine(TurnHoleCard());

    /// <summary>
    /// Card 1 is the one dealt face down. Insurance is settled in here, so it is also settled when
    /// EndWithoutDealer turns the card and the dealer draws nothing.
    /// </summary>
    IEnumerable<Wait> TurnHoleCard()
    {
        CommonCardGameAudioClipDB.Play(clips => clips.CARD_DEAL);
        Pool.FlipCard(1);
        yield return Wait.Seconds(HoleCardSeconds);
        visual.ShowHandValue(GetLegitValue());
        Round.SettleInsurance();
    }

    IEnumerable<Wait> DealerHandCouroutine()
    {
        yield return Wait.For(TurnHoleCard());
        // The verdict is asked again after each card, as it depends on all that the dealer holds
        // by then.
        while (VerdictAgainst(Round.GetPlayerValue()) == DealerVerdict.Draws)
            yield return Wait.For(DealerHitCorroutine());

        var result = Announce(VerdictAgainst(Round.GetPlayerValue()));
        if (result == Result.Push)
            Round.DeclearPush();
        else
            Round.DeclearWinner(result == Result.Won ? ClientIndex : DealerIndex);
    }

    IEnumerable<Wait> DelearTurnCoroutine()
    {
        yield return Wait.For(TurnHoleCard());
        yield return Wait.For(DealerHandChecker());
    }

    /// <summary>Against the halves of a split, from left to right.</summary>
    IEnumerable<Wait> DealerHandChecker()
    {
        // Looks up the live hands on each pass, because settling one takes it out of the list.
        // Every verdict but Draws must therefore settle a hand or leave, or the loop would not
        // end. Cards drawn against the left half still count against the right.
        while (Stakes.LiveHands is [var next, ..])
        {
            var verdict = VerdictAgainst(next.PlayerHandValue);
            if (verdict == DealerVerdict.Draws)
            {
                yield return Wait.For(DealerHitCorroutine());
                continue;
            }

            Announce(verdict);
            switch (verdict)
            {
                case DealerVerdict.Bust:
                    // A bust decides all halves still live, so the routine leaves here and skips
                    // SplitEndDeclear.
                    Round.DeclearWinner(ClientIndex);
                    yield break;
                case DealerVerdict.Natural:
                    // Settles all live hands at once, so the next pass finds none and the loop
                    // ends.
                    game.GiveChipsToWinner(DealerIndex);
                    break;
                case DealerVerdict.Push:
                    Round.SplitPushChips();
                    break;
                default:
                    // Takes only this half; the other, if live, gets its own verdict on the next
                    // pass.
                    Round.AddChipsToPlayer(DealerIndex, next);
                    break;
            }
            // Chips left in the pot mean that another half is still to be judged, so this result
            // gets time to be read.
            if (Round.GetCurrentPotValue() > 0)
                yield return Wait.Seconds(ReadSeconds);
        }
        Round.SplitEndDeclear();
    }

    IEnumerable<Wait> DealerHitCorroutine()
    {
        Log.Info("Dealer Takes one more card");
        yield return Wait.Seconds(BeforeDrawSeconds);
        yield return Wait.For(DrawCard());
        visual.ShowHandValue(GetLegitValue());
    }

    DealerVerdict VerdictAgainst(int clientValue) => HouseRules.JudgeDealer(Cards, clientValue, Stakes.IsSplit);

    Result Announce(DealerVerdict verdict)
    {
        var (text, result) = Outcome(verdict);
        Round.Announce(text, result, isDealersNatural: verdict == DealerVerdict.Natural);
        return result;
    }

    (string Text, Result Result) Outcome(DealerVerdict verdict) => verdict switch
    {
        DealerVerdict.Bust => (Stakes.IsSplit ? "Dealer busted. Player Wins" : "Dealer Busted. Player Wins", Result.Won),
        DealerVerdict.Natural => ("Dealer Won with BlackJack", Result.Lost),
        DealerVerdict.TwentyOne => ("Dealer Won", Result.Lost),
        DealerVerdict.Push => ("Pushing Chips", Result.Push),
        _ => ("Dealer Wins", Result.Lost),
    };
}
