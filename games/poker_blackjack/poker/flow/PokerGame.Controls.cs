/*
 * Connects the person's buttons to the actions of seat 0 and offers the same buttons to a program
 * that plays. BindControls is called while the game initializes, and from then on a press ends in
 * the person's PokerPlayer, which ignores it unless a turn is on offer. Raising takes two steps:
 * one button opens the panel, another confirms its amount.
 */
using Tavo.Kit;
using TavoKit.AdsSystem;

namespace PokerCardGame;

// What the person can press, and what the table tells a program that plays it.
public sealed partial class PokerGame : IPlayable
{
    const float HopelessHand = .15f;

    /// <summary>Grows with all that the table announces, since a hand goes on when the person has folded.</summary>
    public int Progress { get; private set; }

    public int RoundsFinished { get; private set; }

    public void FoldHand() => Person.PlayerFold();

    public void CheckHand() => Person.PlayerCheck();

    public void CallHand() => Person.PlayerCall();

    public void AllINHand() => Person.PlayerAllIn();

    /// <summary>
    /// Opens the panel and bets nothing. The amount is read when ConfirmRaiseHand runs.
    /// </summary>
    public void RaiseHand() => Controls.ShowRaisePanel(new RaiseAmount(m_PokerRound.GetMaxBetValue()), Pot.GetTotalPotAmount());

    public void ConfirmRaiseHand() => Person.PlayerRaise(Controls.m_raisePanel.Amount.Value);

    public IEnumerable<Gesture> SensibleMoves() => Gesture.Taps(LeadsOn);

    /// <summary>
    /// Lets the fold button through only if folding is the default and the hand is below
    /// HopelessHand: .10 passes, .15 does not. Other buttons pass if they lie in the controls or
    /// the refill panel, which leaves out those in the corners.
    /// </summary>
    bool LeadsOn(Node node) => node == Controls.m_foldButton
        ? Person.Offered?.Default == PlayerActions.FOLD && Person.Seat.handPercentage < HopelessHand
        : node is Button && (node.IsWithin(Controls) || node.IsWithin(m_getMoreChipsPanel));

    void BindControls()
    {
        BackButtonPressHandler.CustomAction = UIManager.GoToLobby;
        Corners.BackButton.Clicked += UIManager.GoToLobby;
        Corners.SettingsButton.Clicked += GameShell.ShowSettings;

        Controls.m_foldButton.Clicked += FoldHand;
        Controls.m_checkButton.Clicked += CheckHand;
        Controls.m_callButton.Clicked += CallHand;
        Controls.m_allInButton.Clicked += AllINHand;
        Controls.m_raiseButton.Clicked += RaiseHand;
        Controls.m_confirmRaiseButton.Clicked += ConfirmRaiseHand;
        SetEmoteOnClicks();

        m_getMoreChipsPanel.YesButton.Clicked += ShowRewardVideo;
        m_getMoreChipsPanel.NoButton.Clicked += ExitGame;
        AdManager.Instance?.LoadRewardedAd();
    }

    /// <summary>
    /// The chosen text has to be one of PokerPlayer.Emotes, since its index there is what ShowEmote
    /// takes.
    /// </summary>
    void SetEmoteOnClicks() => chatUi.OnChosen = emotion =>
    {
        Person.ShowEmote(Array.IndexOf(PokerPlayer.Emotes, emotion));
        // The person's own EmoteManager returns at once, so only bots answer.
        users.ForEach(user => user.EmoteManager("random"));
    };
}
