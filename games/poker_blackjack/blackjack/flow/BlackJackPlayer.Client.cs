/*
 * Runs the person's side as a loop: Judge values the hand in play, the game offers moves, and a
 * press comes back as PlayerHit, PlayerStand or PlayerSplit. A hand that isn't split ends in
 * EndWithoutDealer or goes on to the dealer. After a split the same code serves both halves, with
 * isRight choosing between them: the left is played out, then the right, and DelearCheckerForSplit
 * finds out whether the dealer still has to play.
 */
using static TAVO_BlackJack.BlackJackGame;

namespace TAVO_BlackJack;

// The person's play: one hand, or after a split the left and then the right.
public sealed partial class BlackJackPlayer
{
    const float SplitSeconds = .85f, ToRightHandSeconds = .5f, ReadSeconds = 1.2f;
    const string Busted = "Player busted. Dealer Wins", Wins = "Player Wins";

    /// <summary>
    /// Picks the entry of Stakes.Hands: false is 0, the left or only hand, and true is 1, which
    /// exists only after a split. ReInitializePlayer sets it back.
    /// </summary>
    bool isRight;

    public PlayerSplits HandInPlay => Stakes.Hands[Side];

    int Side => isRight ? 1 : 0;

    /// <summary>Decides a hand that is not split, or lets it go on.</summary>
    public void PlayerHandChecker(bool isDoubleBet)
    {
        // Judge comes first because it settles a decided hand, and the IsLive test below depends
        // on that.
        var verdict = Judge();
        if (!HandInPlay.IsLive)
            StartRoutine(EndWithoutDealer());
        else if (verdict == ClientVerdict.Stands || isDoubleBet)
            PlayerStand();
        else
            game.Offer(Cards.Count == 2 ? OpeningMoves() : Moves.HitOrStand);
    }

    /// <summary>
    /// The flag reaches PlayerHandChecker, which stands right after this one card unless the card
    /// has decided the hand. Split hands ignore it.
    /// </summary>
    public void PlayerHit(bool isDoubleBet) => StartRoutine(PlayerHitCouroutine(isDoubleBet));

    public void PlayerStand()
    {
        // Clears Soft in a copy of the value, so the label shows a finished hand without it and
        // the hand itself is unchanged.
        visual.ShowHandValue(HandInPlay.Value with { Soft = 0 }, Side);
        if (Stakes.IsSplit)
        {
            // Standing on the left half starts the right one; standing on the right half ends the
            // person's turn.
            StartRoutine(isRight ? DelearCheckerForSplit() : StartAssesRightCardsCoroutine());
            return;
        }
        game.UI.ShowHideActionButtons(false);
        Round.DealerControl();
    }

    public void PlayerSplit() => StartRoutine(SplitCoroutine());

    /// <summary>
    /// Offered only while the seat has two cards; after a hit just HitOrStand is left. Insurance
    /// depends on the dealer's card 0, the one that lies face up.
    /// </summary>
    Moves OpeningMoves() => Moves.HitOrStand | Moves.Double
        | (HouseRules.CanSplit(Cards) ? Moves.Split : Moves.None)
        | (HouseRules.OffersInsurance(game.Dealer.Cards[0]) ? Moves.Insurance : Moves.None);

    /// <summary>Shows the value of the hand in play, and settles it if its own cards decide it.</summary>
    ClientVerdict Judge()
    {
        visual.ShowHandValue(HandInPlay.Value, Side);
        // The dealer reads this value back from the round when he plays against a hand that isn't
        // split.
        Round.SetPlayerValue(HandInPlay.PlayerHandValue);
        var verdict = HouseRules.JudgeClient(HandInPlay.Cards);
        (string, Result)? decided = verdict switch
        {
            ClientVerdict.Bust => (Busted, Result.Lost),
            ClientVerdict.Natural => ("Player Wins with BlackJack", Result.Won),
            ClientVerdict.SixCards => (Wins, Result.Won),
            _ => null,
        };
        // Verdicts such as Stands and PlaysOn leave this null. The pattern then fails, and the
        // hand stays unsettled.
        if (decided is var (text, result))
        {
            Round.Announce(text, result);
            Round.AddChipsToPlayer(result == Result.Won ? ClientIndex : DealerIndex, HandInPlay);
        }
        return verdict;
    }

    /// <summary>The dealer does not play, but an insurance is still owed a look at his hole card.</summary>
    IEnumerable<Wait> EndWithoutDealer()
    {
        game.UI.ShowHideActionButtons(false);
        if (Round._hasSetInsurance)
            yield return Wait.For(game.Dealer.TurnHoleCard());
        Round.DeclearWinner(HandInPlay.HasWon ? ClientIndex : DealerIndex);
    }

    IEnumerable<Wait> PlayerHitCouroutine(bool isDoubleBet)
    {
        if (Stakes.IsSplit)
        {
            yield return Wait.For(DrawForSplit(rest: DrawSeconds));
            SplitPlayerChekcer();
        }
        else
        {
            yield return Wait.For(DrawCard());
            PlayerHandChecker(isDoubleBet);
        }
    }

    IEnumerable<Wait> SplitCoroutine()
    {
        visual.HideHandValue();
        Pool.SplitCardPool();
        yield return Wait.Seconds(SplitSeconds);
        // The left half gets its second card first and rests half as long as the right.
        yield return Wait.For(DrawForSplit(rest: DrawSeconds / 2));
        // Aims HandInPlay, and with it AddPlayerCard, at the right half for its card. StartHand
        // then turns back to the left.
        isRight = true;
        yield return Wait.For(DrawForSplit(rest: DrawSeconds));
        visual.ShowHandValue(HandInPlay.Value, Side);
        StartHand(right: false);
    }

    IEnumerable<Wait> DrawForSplit(float rest)
    {
        yield return Wait.For(DrawCard());
        // The first number is the card's index among all of the seat's cards, the second the size
        // of its own half. The first draw after a split makes three cards in all, so it passes 2
        // and 2.
        if (isRight)
            Pool.MoveCardToRightSplit(Cards.Count - 1, HandInPlay.Cards.Count);
        else
            Pool.MoveCardToLeftSplit(Cards.Count - 1, HandInPlay.Cards.Count);
        yield return Wait.Seconds(rest);
    }

    void StartHand(bool right)
    {
        isRight = right;
        visual.ShowSplitmarker(right ? "Right" : "Left", Side);
        SplitPlayerChekcer();
    }

    void SplitPlayerChekcer()
    {
        // A half that is decided or stands by itself goes through PlayerStand too, which moves
        // play on without a press.
        if (Judge() == ClientVerdict.PlaysOn)
        {
            game.UI.Announce("Player Action");
            game.Offer(Moves.HitOrStand);
        }
        else
        {
            PlayerStand();
        }
    }

    IEnumerable<Wait> StartAssesRightCardsCoroutine()
    {
        yield return Wait.For(LetResultBeRead());
        game.UI.Announce("Start Playing For Right Split");
        yield return Wait.Seconds(SplitSeconds + ToRightHandSeconds);
        StartHand(right: true);
    }

    IEnumerable<Wait> DelearCheckerForSplit()
    {
        game.UI.ShowHideActionButtons(false);
        visual.HideSplitmarker();
        yield return Wait.For(LetResultBeRead());

        // The dealer is left out only if both halves won or both busted. One won and one busted
        // still goes to his turn.
        var bothWon = Stakes.Hands.TrueForAll(hand => hand.HasWon);
        if (bothWon || Stakes.Hands.TrueForAll(hand => hand.IsBusted))
        {
            Round.Announce(bothWon ? Wins : Busted, bothWon ? Result.Won : Result.Lost);
            Round.DeclearWinner(bothWon ? ClientIndex : DealerIndex);
        }
        else
        {
            game.UI.Announce("Player Action Done. Dealer Turn");
            Round.SplitDealerCheck();
        }
    }

    IEnumerable<Wait> LetResultBeRead()
    {
        // Waits only after a hand that is settled, so that its result isn't covered at once by the
        // next message.
        if (!HandInPlay.IsLive)
            yield return Wait.Seconds(ReadSeconds);
    }
}
