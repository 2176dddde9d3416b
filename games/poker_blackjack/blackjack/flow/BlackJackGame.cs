/*
 * Drives the cycle of a hand. OnGameInitialized builds the shoe and the stakes and asks for a bet;
 * Deal closes the betting, takes the stake and starts the dealing coroutine, which ends by handing
 * control to the round. ReinitializeGame clears the table and asks for the next bet. Both seats
 * draw from the one shoe and share the one Stakes object.
 */
using Tavo.Kit;
using TavoKit.AdsSystem;
using TavoKit.Utility;
using VELTO_KIT;

namespace TAVO_BlackJack;

/// <summary>Hand after hand, without an end. This part takes the bet, deals, and prepares the next hand.</summary>
public sealed partial class BlackJackGame : EndlessGame
{
    const float BeforeDealSeconds = .35f, CardSeconds = .25f, AfterDealSeconds = 2;
    const float BeforeTakingSeconds = 1, BetweenSeatsSeconds = .3f, ResetStepSeconds = .4f;

    public required SeatedTable Table;
    public required BlackJackPlayerVisuals Visuals;
    public required BlackJackUIManager UI;
    public required BlackJackChipStore ChipStore;
    public required BlackJack_Analytics blackJack_Analytics;
    public required BlackJackRound m_BlackJackRound;

    /// <summary>
    /// Built in OnGameInitialized, as Stakes is, so nothing may draw or bet before that has run.
    /// </summary>
    Shoe shoe = null!;
    /// <summary>
    /// True only while the bet may be changed or dealt. AskForBet sets it unless the person is
    /// broke, and Deal clears it.
    /// </summary>
    bool isBetting;
    int _playerValue;

    public Stakes Stakes { get; private set; } = null!;

    /// <summary>
    /// Relies on the pool adding the person first and the dealer second.
    /// </summary>
    public BlackJackPlayer Client => (BlackJackPlayer)players[0];

    public BlackJackPlayer Dealer => (BlackJackPlayer)players[1];

    BlackJackPlayer[] Seats => [Client, Dealer];

    public int GetBetValue() => Stakes.Bet;

    /// <summary>What the person's hand counted at its last check.</summary>
    public int GetPlayerValue() => _playerValue;

    public void SetPlayerValue(int value) => _playerValue = value;

    /// <summary>Passes over cards. One that is drawn is counted by itself.</summary>
    public void AddCardCount(int value) => shoe.Skip(value);

    /// <summary>
    /// The opening deal alone raises Progress by 4, two cards for each seat.
    /// </summary>
    public ICard GetNewCard()
    {
        Progress++;
        return shoe.Draw();
    }

    public void IncreaseBet() => ChangeBet(Stakes.IncreaseBet);

    public void DecreaseBet() => ChangeBet(Stakes.DecreaseBet);

    public void Deal()
    {
        // After the first press isBetting is false, so a second one can't deal the same bet again.
        if (!isBetting || !Stakes.CanPayBet)
            return;

        isBetting = false;
        UI.ActiveInactiveBetPanel(false);
        // Opens the stakes before PlayerDeal, which expects a pot that counts the bet already and
        // sends the chips out with the pot's value.
        Stakes.Open();
        Client.PlayerDeal(Stakes.Bet);
        Client.ChangePlayerCoinPosition(getUp: true);
        InitializePlayerCards();
        blackJack_Analytics.MatchStart();
    }

    public void StartDealerHand() => Dealer.DealerHand();

    public void TakeCardsBack() => StartRoutine(TakeAwayCards());

    public void ReinitializeGame() => StartRoutine(ReinitializeGameCoroutine());

    protected override void OnGameInitialized()
    {
        base.OnGameInitialized();
        shoe = new Shoe(cards, Utilities.Shuffle);
        Stakes = new Stakes(ChipStore.GetPlayerChips());
        // From here on each change of the balance is saved and shown without further calls.
        Stakes.BalanceChanged += Client.SetPlayerChipsToPrefs;
        Stakes.BalanceChanged += Visuals.Chips.ShowBalance;
        // The opening balance was set before the handlers were attached, so it is shown by hand.
        Visuals.Chips.ShowBalance(Stakes.Balance);
        UI.Bind(this);
        AdManager.Instance?.LoadRewardedAd();
        AskForBet();
        Log.Info("BlackJack initialized");
    }

    void AskForBet()
    {
        // Fits the bet first, so that the amount shown below is the fitted one.
        Stakes.FitBet();
        ShowBet();
        isBetting = !Stakes.IsBroke;
        Visuals.Chips.ShowsBet = isBetting;
        if (isBetting)
        {
            UI.ActiveInactiveBetPanel(true);
            UI.Announce("Place your bet");
        }
        else
        {
            UI.ShowHideRefillPanel(true);
        }
    }

    void ChangeBet(Action change)
    {
        if (!isBetting)
            return;

        change();
        Sounds.Chip.Play();
        ShowBet();
    }

    void ShowBet()
    {
        UI.SetBetText(Stakes.Bet, Stakes.CanDecreaseBet, Stakes.CanIncreaseBet);
        Visuals.Chips.ShowBet(Stakes.Bet);
    }

    void InitializePlayerCards() => StartRoutine(InitializePlayerCardsCoroutine());

    IEnumerable<Wait> InitializePlayerCardsCoroutine()
    {
        foreach (var seat in Seats)
            seat.ResetPlayerCardPool();
        yield return Wait.Seconds(BeforeDealSeconds);

        UI.Announce("New Game Started");
        Visuals.Dealer.Nod();
        // Draws all four cards before any is seen to move. The shoe gives two to the person and
        // then two to the dealer, although the reveal below alternates.
        foreach (var seat in Seats)
            seat.AddPlayerCard(GetNewCard(), GetNewCard());
        yield return Wait.For(DistributeCardsToPlayers());
    }

    IEnumerable<Wait> DistributeCardsToPlayers()
    {
        // Reveals the person's first card, the dealer's first, the person's second and the
        // dealer's second, .25 seconds apart. The last one starts after 1 second, and play begins
        // 2 seconds later.
        for (var card = 0; card < 2; card++)
        {
            foreach (var seat in Seats)
            {
                yield return Wait.Seconds(CardSeconds);
                seat.RevealCard(card);
            }
        }

        yield return Wait.Seconds(AfterDealSeconds);
        m_BlackJackRound.StartPlayerHandPlay();
    }

    IEnumerable<Wait> TakeAwayCards()
    {
        yield return Wait.Seconds(BeforeTakingSeconds);
        foreach (var seat in Seats)
        {
            seat.TakeAwayCards();
            yield return Wait.Seconds(BetweenSeatsSeconds);
        }
    }

    IEnumerable<Wait> ReinitializeGameCoroutine()
    {
        if (shoe.ClearTable())
        {
            CommonCardGameAudioClipDB.Play(clips => clips.CARD_SORT);
            Visuals.ShowShuffle();
        }
        // Without this the dealer's next total would still count the cards of the last hand.
        foreach (var seat in Seats)
            seat.ReInitializePlayer();
        Visuals.Chips.ShowHideWinningObject(false);
        yield return Wait.Seconds(ResetStepSeconds);

        Client.ChangePlayerCoinPosition(getUp: false);
        HidePlayerVisual();
        yield return Wait.Seconds(ResetStepSeconds);
        AskForBet();
    }

    void HidePlayerVisual()
    {
        foreach (var seat in Seats)
            seat.HideHandValue();
    }
}
