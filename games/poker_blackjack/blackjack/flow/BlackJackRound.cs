using VELTO_KIT;

namespace TAVO_BlackJack;

/// <summary>Settles the hands and the insurance, each when its result is announced, and ends the deal.</summary>
public sealed class BlackJackRound : Round
{
    const float BeforeTakingSeconds = 1.5f, ToNextHandSeconds = 6;

    public BlackJackGame m_blackJackGame = null!;

    public int HandsEnded { get; private set; }

    public bool _hasSetInsurance => Stakes.IsInsured;

    Stakes Stakes => m_blackJackGame.Stakes;

    TableChips Chips => m_blackJackGame.Visuals.Chips;

    public void StartPlayerHandPlay()
    {
        m_blackJackGame.Dealer.DealerCheck();
        m_blackJackGame.Client.PlayerHandChecker(isDoubleBet: false);
    }

    public void DealerControl()
    {
        m_blackJackGame.UI.HideActionButtons();
        m_blackJackGame.Dealer.DealerHand();
    }

    public void Announce(string text, Result result, bool isDealersNatural = false)
    {
        m_blackJackGame.Visuals.Announce(text, gold: result == Result.Won);
        CommonCardGameAudioClipDB.Play(clips =>
            isDealersNatural ? clips.TRUMP_BREAK : result == Result.Lost ? clips.LOSE_MATCH : clips.MATCH_WIN);
    }

    /// <summary>Hands that fall together are paid in one sum.</summary>
    public void Settle(Result result, params IReadOnlyList<PlayerSplits> hands)
    {
        var paid = 0;
        foreach (var hand in hands)
        {
            paid += Stakes.Settle(hand, result);
            m_blackJackGame.Client.ChangeHandValueColor(result, Stakes.Hands.IndexOf(hand));
        }
        Chips.ShareOutPot(paid, left: Stakes.Pot);
        if (result == Result.Won)
            m_blackJackGame.Visuals.Celebrate();
    }

    /// <summary>Once the hole card lies open.</summary>
    public void SettleInsurance()
    {
        if (Stakes.IsInsured)
            Chips.ClearInsurance(Stakes.SettleInsurance(HandValue.IsNatural(m_blackJackGame.Dealer.Cards)));
    }

    public void DeclearWinner(bool isClient)
    {
        m_blackJackGame.Dealer.ChangeHandValueColor(isClient ? Result.Lost : Result.Won);
        m_blackJackGame.blackJack_Analytics.MatchComplete(won: isClient);
        EndHand();
    }

    /// <summary>By itself the end of a push or of a split with mixed results, which are not reported as games.</summary>
    public void EndHand()
    {
        HandsEnded++;
        m_blackJackGame.UI.HideActionButtons();
        After(BeforeTakingSeconds, m_blackJackGame.TakeCardsBack);
        After(ToNextHandSeconds, m_blackJackGame.ReinitializeGame);
    }

    protected override int GetWinnerPlayerIndex() => throw new NotImplementedException("Blackjack has no tricks");
}
