/*
 * Switches the controls below the table between betting and playing, and passes the dealer's words
 * to the felt. The game calls ActiveInactiveBetPanel and ShowMoves as the deal proceeds, and each
 * row keeps its own state of being in or out. Announcements are stored first and then spoken
 * through Visuals. Bind, in the other part of the class, connects the buttons.
 */
using Tavo.Kit;
using VELTO_KIT;

namespace TAVO_BlackJack;

/// <summary>The two rows of buttons that take turns below the table, for the bet and for the hand, and the refill window.</summary>
public sealed partial class BlackJackUIManager : SingletonNode<BlackJackUIManager>
{
    const float BeforePulseSeconds = 3, PulseSeconds = .5f, PulseScale = 1.6f / 1.5f;

    /// <summary>
    /// Required members are assigned after the constructor body has run, so the constructor must
    /// not use them.
    /// </summary>
    public required TableCorners Corners;
    public required BlackJackPlayerVisuals Visuals;

    public readonly Button m_decreaseButton = ButtonRow.Square("Lower bet", Signs.Minus);
    public readonly Button m_increaseButton = ButtonRow.Square("Raise bet", Signs.Plus);
    public readonly Button m_dealButton = ButtonRow.Main("Deal", Ramp.Green);
    public readonly Button m_hitButton = ButtonRow.Plain("Hit", Ramp.Green, 176);
    public readonly Button m_standButton = ButtonRow.Plain("Stand", Ramp.Red, 186);
    public readonly Button m_doubleBetButton = ButtonRow.Plain("Double", Ramp.Blue, 196);
    public readonly Button m_splitButton = ButtonRow.Plain("Split", Ramp.Purple, 176);
    public readonly Button m_insuranceButton = ButtonRow.Plain("Insurance", Ramp.Blue, 224);
    public readonly Button m_blackJackBetButton = ButtonRow.Plain("Side bet", Ramp.Orange);
    /// <summary>
    /// Offers the same sum that Stakes.Refill sets, so the two cannot drift apart.
    /// </summary>
    public readonly RefillPanel m_refillWindow = new(Stakes.FullPurse, "Out of chips", isAdded: false);

    readonly ButtonRow m_betPanelObject, actions;

    Tween? pulse;
    (string Text, bool IsGold) notification = ("", false);

    public BlackJackUIManager()
    {
        FillsParent = true;
        m_dealButton.Text = "Deal";
        m_betPanelObject = new() { Gap = 22, Children = [m_decreaseButton, m_dealButton, m_increaseButton] };
        actions = new() { Gap = 14, Children = [m_hitButton, m_standButton, m_doubleBetButton, m_splitButton, m_insuranceButton] };
        actions.Add(m_blackJackBetButton);
        // ShowMoves does not touch this button, so it stays hidden until it is asked for by name.
        ShowHideBlackjackBetButton(false);
        Children = [m_betPanelObject, actions, m_refillWindow];
    }

    /// <summary>
    /// The limits come from the caller. With a balance of 120 and a bet of 50, both buttons are
    /// off: 50 is the lowest bet, and the next step would need 100 only if the balance allowed it.
    /// </summary>
    public void SetBetText(int bet, bool canDecrease, bool canIncrease)
    {
        Corners.Line = "Bet $" + Numbers.Grouped(bet);
        (m_decreaseButton.Interactable, m_increaseButton.Interactable) = (canDecrease, canIncrease);
    }

    public void ActiveInactiveBetPanel(bool value)
    {
        // The pulse loops forever, so it is ended before either change. Otherwise a second opening
        // would lose the handle to the first loop and leave it running.
        pulse?.Kill();
        if (value)
        {
            m_betPanelObject.SlideIn();
            pulse = m_dealButton.PunchScale(PulseScale - 1, 2 * PulseSeconds).SetDelay(BeforePulseSeconds).SetLoops(Tween.Forever);
        }
        else
        {
            m_betPanelObject.SlideOut();
        }
    }

    /// <summary>The other buttons keep their places in slate.</summary>
    public void ShowMoves(Moves moves)
    {
        m_hitButton.Interactable = moves.HasFlag(Moves.Hit);
        m_standButton.Interactable = moves.HasFlag(Moves.Stand);
        ShowHideDoubleBetButton(moves.HasFlag(Moves.Double));
        ShowHideSplitButton(moves.HasFlag(Moves.Split));
        ShowHideInsuranceButton(moves.HasFlag(Moves.Insurance));
        // The row slides in only if it is out, so the turn sound is not repeated after each card.
        // Moves.None greys the buttons but leaves the row in place; ShowHideActionButtons(false)
        // removes it.
        if (moves != Moves.None && !actions.IsIn)
            ShowHideActionButtons(true);
    }

    public void ShowHideActionButtons(bool value)
    {
        if (!value)
        {
            actions.SlideOut();
            return;
        }
        CommonCardGameAudioClipDB.Play(clips => clips.CLIENT_TURN);
        actions.SlideIn();
    }

    public void ShowHideDoubleBetButton(bool value) => m_doubleBetButton.Interactable = value;

    public void ShowHideSplitButton(bool value) => m_splitButton.Interactable = value;

    public void ShowHideInsuranceButton(bool value) => m_insuranceButton.Interactable = value;

    public void ShowHideBlackjackBetButton(bool value) => m_blackJackBetButton.Active = value;

    public void SetBlackJackBetText(int value) => m_blackJackBetButton.Text = Numbers.Grouped(value);

    /// <summary>The dealer says it, and it stays until he says the next thing.</summary>
    public void Announce(string text, bool gold = false)
    {
        SetNotificatonText(text, gold);
        ShowHideNotification(true);
    }

    /// <summary>
    /// Only stores the words. They reach the felt at the next ShowHideNotification(true), which
    /// also repeats the last words after a hide.
    /// </summary>
    public void SetNotificatonText(string value, bool gold = false) => notification = (value, gold);

    public void ShowHideNotification(bool value)
    {
        // The speech is made active before it is told what to say.
        Visuals.ShowHideNotificationObject(value);
        if (value)
            Visuals.Notification.Say(notification.Text, gold: notification.IsGold);
    }

    /// <summary>
    /// A push gets the same navy as a number whose hand is not settled.
    /// </summary>
    public static void SetImageColor(Result result, Pill label) =>
        label.Ramp = result switch { Result.Won => Ramp.Green, Result.Lost => Ramp.Red, _ => Ramp.Navy };

    public void ShowHideRefillPanel(bool value)
    {
        if (value)
            m_refillWindow.ShowPanel();
        else
            m_refillWindow.HidePanel();
    }

    /// <summary>
    /// Both rows start out of sight, so the first SlideIn of either has somewhere to come from.
    /// </summary>
    protected override void OnStarted()
    {
        m_betPanelObject.Hide();
        actions.Hide();
    }
}
