/*
 * Carries a deal from the opening checks to the cleared table, and holds little state of its own:
 * stakes, cards and visuals are reached through m_blackJackGame, which must be set before use.
 * Callers announce a result, then end the deal by DeclearWinner, DeclearPush or SplitEndDeclear.
 * These three share EndHand, which has the cards taken back and later asks the game to
 * reinitialize.
 */
using VELTO_KIT;
using static TAVO_BlackJack.BlackJackGame;

namespace TAVO_BlackJack;

/// <summary>Settles the hands and the insurance, each when its result is announced, and ends the deal.</summary>
public sealed class BlackJackRound : Round
{
    /// <summary>
    /// The second delay is counted from the taking of the cards, so a new deal is prepared 6
    /// seconds after EndHand begins.
    /// </summary>
    const float BeforeTakingSeconds = 1.5f, AfterTakingSeconds = 4.5f;

    public BlackJackGame m_blackJackGame = null!;

    public int HandsEnded { get; private set; }

    public bool _hasSetInsurance => Stakes.IsInsured;

    Stakes Stakes => m_blackJackGame.Stakes;

    BlackJackPlayer Client => m_blackJackGame.Client;

    BlackJackPlayer Dealer => m_blackJackGame.Dealer;

    public ICard GetNewCard() => m_blackJackGame.GetNewCard();

    public void AddTotalCardCount(int value) => m_blackJackGame.AddCardCount(value);

    public int GetPlayerValue() => m_blackJackGame.GetPlayerValue();

    public void SetPlayerValue(int value) => m_blackJackGame.SetPlayerValue(value);

    public int GetCurrentPotValue() => m_blackJackGame.GetCurrentPotValue();

    public List<PlayerSplits> GetClientPlayerSplits() => Client.GetSplitValues();

    public void StartPlayerHandPlay()
    {
        Dealer.DealerCheck();
        Client.PlayerHandChecker(isDoubleBet: false);
    }

    public void DealerControl() => m_blackJackGame.StartDealerHand();

    public void SplitDealerCheck() => Dealer.SplitDelearCheck();

    /// <summary>
    /// The dealer's natural is tested first and overrides the sound of the result. A push shares
    /// the winning sound but is not written in gold.
    /// </summary>
    public void Announce(string text, Result result, bool isDealersNatural = false)
    {
        Log.Info(text);
        m_blackJackGame.UI.Announce(text, gold: result == Result.Won);
        CommonCardGameAudioClipDB.Play(clips =>
            isDealersNatural ? clips.TRUMP_BREAK : result == Result.Lost ? clips.LOSE_MATCH : clips.MATCH_WIN);
    }

    /// <summary>One hand's share of the pot goes to that seat.</summary>
    public void AddChipsToPlayer(int index, PlayerSplits hand) => m_blackJackGame.GiveChipsToWinner(index, hand);

    public void SplitPushChips() => m_blackJackGame.PushChipsToClient();

    public void SplitGiveChipsToClient() => m_blackJackGame.GiveChipsToWinner(ClientIndex);

    /// <summary>Once the hole card lies open.</summary>
    public void SettleInsurance()
    {
        if (!_hasSetInsurance)
            return;

        // Cleared before any chips move, so a second call stops at the guard above and cannot pay
        // again.
        Stakes.EndInsurance();
        if (HandValue.IsNatural(Dealer.Cards))
            AddChipsToPlayerForInsurance();
        else
            m_blackJackGame.Visuals.Chips.LoseInsurance();
    }

    /// <summary>
    /// Pays by the bet, not by the hand's stake, which doubling raises. A bet of 100 pays 200 even
    /// when 200 lies on the hand.
    /// </summary>
    public void AddChipsToPlayerForInsurance() => Client.AddInsuranceChipsToPlayer(2 * Stakes.Bet);

    public void DeclearWinner(int playerIndex) => StartRoutine(DeclearWinnerCouroutine(playerIndex));

    public void DeclearPush() => StartRoutine(DeclearPushCouroutine());

    /// <summary>The end of a split whose hands were settled one by one. Like a push it is not reported as a game.</summary>
    public void SplitEndDeclear() => StartRoutine(SplitEndDeclearCoroutine());

    public void ReinitializeRound() => m_blackJackGame.ReinitializeGame();

    protected override int GetWinnerPlayerIndex() => throw new NotImplementedException("Blackjack has no tricks");

    IEnumerable<Wait> DeclearWinnerCouroutine(int playerIndex)
    {
        m_blackJackGame.GiveChipsToWinner(playerIndex);
        // The colour is seen from the dealer's side, so the person's win marks the dealer's number
        // as lost.
        Dealer.ChangeHandValueColor(playerIndex == DealerIndex ? Result.Won : Result.Lost);
        m_blackJackGame.blackJack_Analytics.MatchComplete(won: playerIndex == ClientIndex);
        yield return Wait.For(EndHand());
    }

    IEnumerable<Wait> DeclearPushCouroutine()
    {
        m_blackJackGame.PushChipsToClient();
        yield return Wait.For(EndHand());
    }

    IEnumerable<Wait> SplitEndDeclearCoroutine() => EndHand();

    IEnumerable<Wait> EndHand()
    {
        HandsEnded++;
        yield return Wait.Seconds(BeforeTakingSeconds);
        m_blackJackGame.TakeCardsBack();
        // Only scheduled here, not awaited: the routine is over before the game is reinitialized.
        After(AfterTakingSeconds, ReinitializeRound);
    }
}
