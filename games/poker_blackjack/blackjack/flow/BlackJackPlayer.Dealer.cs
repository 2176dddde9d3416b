using VELTO_KIT;

namespace TAVO_BlackJack;

// The dealer's play, against the person's live hands from left to right.
public sealed partial class BlackJackPlayer
{
    const float HoleCardSeconds = .5f, BeforeDrawSeconds = 1.5f;

    /// <summary>Shows what the up-card counts.</summary>
    public void DealerCheck() => visual.ShowHandValue(new HandValue(GetSingleCardValue(0)));

    public void DealerHand() => StartRoutine(DealerHandCouroutine());

    IEnumerable<Wait> TurnHoleCard()
    {
        CommonCardGameAudioClipDB.Play(clips => clips.CARD_DEAL);
        Pool.FlipCard(1);
        yield return Wait.Seconds(HoleCardSeconds);
        visual.ShowHandValue(HandValue.Of(Cards));
        Round.SettleInsurance();
    }

    IEnumerable<Wait> DealerHandCouroutine()
    {
        yield return Wait.For(TurnHoleCard());
        while (Stakes.Hands.FindAll(hand => hand.IsLive) is [var next, ..] live)
        {
            var verdict = HouseRules.JudgeDealer(Cards, next.PlayerHandValue, Stakes.IsSplit);
            if (verdict == DealerVerdict.Draws)
            {
                yield return Wait.For(DealerHitCorroutine());
                continue;
            }

            var (text, result) = Outcome(verdict);
            Round.Announce(text, result, isDealersNatural: verdict == DealerVerdict.Natural);
            Round.Settle(result, verdict is DealerVerdict.Bust or DealerVerdict.Natural ? live : [next]);
            if (verdict == DealerVerdict.Bust || (result == Result.Lost && !Stakes.IsSplit))
            {
                Round.DeclearWinner(isClient: result == Result.Won);
                yield break;
            }
            if (Stakes.Pot > 0)
                yield return Wait.Seconds(ReadSeconds);
        }
        Round.EndHand();
    }

    IEnumerable<Wait> DealerHitCorroutine()
    {
        yield return Wait.Seconds(BeforeDrawSeconds);
        yield return Wait.For(DrawCard());
        visual.ShowHandValue(HandValue.Of(Cards));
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
